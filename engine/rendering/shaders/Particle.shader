// Particles, trails and lines: a picture times the colour of the vertex, with a light of its own.
shader Effects/Particle
queue 3000
property _MainTex texture white
property _Color color 1 1 1 1
property _Alpha range 0 1 1
property _Brightness float 1
property _Blend float 1
property _Cull float 0
pass main blend=[_Blend] cull=[_Cull] depth=lessorequal write=off
---
#include "flat"
#include "air"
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
    vec4 color = texture(_MainTex, Uv.xy * _MainTex_ST.xy + _MainTex_ST.zw) * Tint * _Color;
    Result = Output(ToLight(color.rgb) * _Brightness, color.a * _Alpha * (1.0 - Air(Place).a));
}
#endif
