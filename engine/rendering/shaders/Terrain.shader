// The ground: four pictures mixed by the colour of the vertices (red rock, green earth, blue sand, the rest grass; alpha is how open the place is).
shader World/Terrain
property _GrassTex texture grey
property _RockTex texture grey
property _EarthTex texture grey
property _SandTex texture grey
property _Tiles float 0.25
property _Wetness range 0 1 0
pass main blend=off cull=back depth=lessorequal write=on
pass shadow cull=back depth=lessorequal write=on offset=1
---
#include "world"
#ifdef FRAGMENT
void Describe(inout Surface s)
{
    vec2 at = s.place.xz * _Tiles;
    float away = distance(s.place, Eye.xyz);
    vec3 grass = texture(_GrassTex, at).rgb;
    vec3 far = texture(_GrassTex, at * 0.137).rgb;
    float broad = texture(_SandTex, at * 0.031).g;
    grass = mix(grass, far, clamp(away * 0.02, 0.25, 0.75)) * (0.55 + broad * 0.72);
    grass = mix(grass, grass * vec3(1.18, 1.05, 0.72), smoothstep(0.62, 0.8, broad));

    vec3 color = grass;
    if (s.tint.g > 0.02)
        color = mix(color, texture(_EarthTex, at * 1.3).rgb, smoothstep(0.15, 0.75, s.tint.g));
    if (s.tint.b > 0.02)
        color = mix(color, texture(_SandTex, at * 1.3).rgb, s.tint.b);
    if (s.tint.r > 0.02)
    {
        vec3 rock = texture(_RockTex, vec2(s.place.x + s.place.z, s.place.y * 1.4) * _Tiles * 0.35).rgb;
        rock *= 0.75 + 0.5 * texture(_RockTex, vec2(s.place.x - s.place.z, s.place.y) * _Tiles * 0.06).g;
        color = mix(color, rock, s.tint.r);
    }

    float wet = max(_Wetness * (0.5 + 0.5 * s.tint.g), s.tint.b * smoothstep(0.5, 0.1, s.place.y));
    s.color = ToLight(color) * (1.0 - wet * 0.45);
    s.shine = wet * 0.5;
    s.gloss = 0.6;
    s.occlusion = s.tint.a;
}
#endif
