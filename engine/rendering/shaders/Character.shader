// People and creatures: soft light around the form, a rim from the sky, and the states that the game shows on them.
shader World/Character
property _MainTex texture white
property _Color color 1 1 1 1
property _AddColor color 0 0 0 0
property _Grey range 0 1 0
property _DissolveThreshold range 0 1 0
property _Alpha range 0 1 1
property _Rim range 0 1 0.6
property _Shine range 0 1 0.08
switch DISSOLVES _Alpha below 0.999
switch DISSOLVES _DissolveThreshold above 0
pass main blend=off cull=back depth=lessorequal write=on
pass shadow cull=back depth=lessorequal write=on offset=1
---
#define RIMS
#define EARLY
#define TINT VertexColor.rgb
#define WRAP 0.35
#define RIM _Rim
#include "world"
#ifdef FRAGMENT
void Describe(inout Surface s)
{
    vec4 texel = texture(_MainTex, s.uv);
#ifdef DISSOLVES
    LeaveOut(_Alpha);
    {
        float grain = fract(sin(dot(floor(s.place.xy * 40.0 + s.place.z * 23.0), vec2(12.9898, 78.233))) * 43758.5453);
        if (grain < _DissolveThreshold)
            discard;
    }
#endif
    vec3 color = texel.rgb * _Color.rgb * s.tint.rgb;
    color = mix(color, vec3(dot(color, vec3(0.3, 0.59, 0.11))), _Grey);
    s.color = Seen(color);
    s.wrap = 0.35;
    s.rim = _Rim;
    s.shine = _Shine;
    s.gloss = 0.35;
    s.glow = Seen(_AddColor.rgb) * _AddColor.a;
}
#endif
