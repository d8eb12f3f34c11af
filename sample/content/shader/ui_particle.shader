// Particles in a panel that are only visible inside an area of the world. If the area is empty, all are visible.
shader zk/UI/Particle
queue 3000
property _MainTex texture white
property _Color color 1 1 1 1
property _MinX float 0
property _MinY float 0
property _MaxX float 0
property _MaxY float 0
pass main blend=alpha cull=off depth=lessorequal write=off
---
#include "flat"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
}
#endif
#ifdef FRAGMENT
void main()
{
    Clip();
    if (_MaxX > _MinX && (Place.x < _MinX || Place.x > _MaxX || Place.y < _MinY || Place.y > _MaxY))
        discard;
    vec4 color = texture(_MainTex, Uv.xy * _MainTex_ST.xy + _MainTex_ST.zw) * Tint * _Color;
    Result = OutputWithoutFog(ToLight(color.rgb), color.a);
}
#endif
