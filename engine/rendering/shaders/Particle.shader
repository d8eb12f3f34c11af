// Particles, trails and lines: a texture multiplied by the vertex colour, not lit by the scene. With SHELTERED they are only visible where sunlight
// would arrive, so that it doesn't rain under roofs.
shader Effects/Particle
queue 3000
property _MainTex texture white
property _Color color 1 1 1 1
property _Alpha range 0 1 1
property _Brightness float 1
property _Blend float 1
property _Cull float 0
property _DepthTest float 4
keyword SHELTERED
switch IGNORES_ALPHA _Blend above 3.5
pass main blend=[_Blend] cull=[_Cull] depth=[_DepthTest] write=off
---
#include "flat"
#ifdef VERTEX
#ifdef LEAN
out float Clear;
#endif

void main()
{
    FLAT_VERTEX
#ifdef LEAN
    Clear = 1.0 - Fog(Place).a;
#endif
}
#endif
#ifdef FRAGMENT
#ifdef LEAN
in float Clear;
#else
#define Clear (1.0 - Fog(Place).a)
#endif
#if defined(SHELTERED) && defined(SHADOWED)
uniform sampler2DShadow _ShadowMap;
#endif

void main()
{
    Clip();
    vec4 color = texture(_MainTex, Uv.xy * _MainTex_ST.xy + _MainTex_ST.zw) * Tint * _Color;
    float alpha = color.a * _Alpha * Clear;
#if defined(SHELTERED) && defined(SHADOWED)
    alpha *= texture(_ShadowMap, (ShadowMatrix * vec4(Place, 1.0)).xyz * 0.5 + 0.5);
#endif
#if defined(LEAN) && defined(FINISHES)
    Result = vec4(color.rgb * _Brightness, alpha);
#else
    Result = OutputWithoutFog(ToLight(color.rgb) * _Brightness, alpha);
#endif
#ifdef IGNORES_ALPHA
    // The blend modes Multiply (4) and Screen (5). In fog, the one fades to white and the other to black.
    Result.rgb = mix(vec3(_Blend < 4.5), Result.rgb, Clear);
#endif
}
#endif
