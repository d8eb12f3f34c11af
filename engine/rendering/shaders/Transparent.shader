// A surface that is lit by the scene and partly transparent.
shader World/Transparent
queue 3000
property _MainTex texture white
property _Color color 1 1 1 1
property _Gloss range 0 1 0.3
property _Shine range 0 1 0
property _Cull float 2
switch SHINES _Shine above 0
pass main blend=alpha cull=[_Cull] depth=lessorequal write=off
---
#include "world"
#ifdef FRAGMENT
void Describe(inout Surface s)
{
    vec4 texel = texture(_MainTex, s.uv * _MainTex_ST.xy + _MainTex_ST.zw) * _Color;
    s.color = ToLight(texel.rgb * s.tint.rgb);
    s.alpha = texel.a * s.tint.a;
    s.gloss = _Gloss;
    s.shine = _Shine;
}
#endif
