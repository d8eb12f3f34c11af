// A picture in the world that isn't lit by the scene.
shader Sprites/Default
queue 3000
property _MainTex texture white
property _Color color 1 1 1 1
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
    vec4 color = texture(_MainTex, Uv.xy) * Tint * _Color;
    Result = Output(ToLight(color.rgb), color.a);
}
#endif
