// The ground: four textures, mixed by the vertex colour (red for rock, green for earth, blue for sand, the rest is grass). Alpha says how much light
// from the sky arrives there.
shader World/Terrain
queue 2100
property _GrassTex texture grey
property _RockTex texture grey
property _EarthTex texture grey
property _SandTex texture grey
property _EarthColor color 0.55 0.45 0.33 1
property _SandColor color 0.73 0.65 0.49 1
property _RockColor color 0.48 0.47 0.46 1
property _Tiles float 0.25
property _Wetness range 0 1 0
keyword ROCK EARTH SAND _ENABLE_RAIN
switch USER_SHADOW _EnableShadow above 0 around _CenterPos
switch SHINES _Wetness above 0
pass main blend=off cull=back depth=lessorequal write=on
pass shadow cull=back depth=lessorequal write=on offset=1
---
#define EARLY
#define OCCLUSION VertexColor.a
#include "world"
#ifdef FRAGMENT
void Describe(inout Surface s)
{
    vec2 at = s.place.xz * _Tiles;
    vec3 grass = texture(_GrassTex, at).rgb;
#ifdef LEAN
    // One texture gives the light and dark pattern for all kinds of ground, whose colours are otherwise plain.
    float grain = grass.g * 2.0 + 0.1;
    vec3 color = grass;
#ifdef EARTH
    color = mix(color, _EarthColor.rgb * grain, smoothstep(0.15, 0.75, s.tint.g));
#endif
#ifdef SAND
    color = mix(color, _SandColor.rgb * grain, s.tint.b);
#endif
#ifdef ROCK
    color = mix(color, _RockColor.rgb * grain, s.tint.r);
#endif
#else
    float away = distance(s.place, Eye.xyz);
    grass = mix(grass, texture(_GrassTex, at * 0.137).rgb, clamp(away * 0.02, 0.25, 0.75));
    float broad = texture(_SandTex, at * 0.031).g;
    grass *= 0.55 + broad * 0.72;
    vec3 color = mix(grass, grass * vec3(1.18, 1.05, 0.72), smoothstep(0.62, 0.8, broad));
#ifdef EARTH
    color = mix(color, texture(_EarthTex, at * 1.3).rgb, smoothstep(0.15, 0.75, s.tint.g));
#endif
#ifdef SAND
    color = mix(color, texture(_SandTex, at * 1.3).rgb, s.tint.b);
#endif
#ifdef ROCK
    vec3 rock = texture(_RockTex, vec2(s.place.x + s.place.z, s.place.y * 1.4) * _Tiles * 0.35).rgb;
    rock *= 0.75 + 0.5 * texture(_RockTex, vec2(s.place.x - s.place.z, s.place.y) * _Tiles * 0.06).g;
    color = mix(color, rock, s.tint.r);
#endif
#endif
    s.color = Seen(color);
#ifdef SHINES
    float wet = _Wetness * (0.5 + 0.5 * s.tint.g);
    s.color *= 1.0 - wet * 0.45;
    s.shine = wet * 0.5;
    s.gloss = 0.6;
#endif
#ifdef SAND
    s.color *= 1.0 - 0.45 * s.tint.b * smoothstep(0.5, 0.1, s.place.y);
#endif
    s.occlusion = s.tint.a;
}
#endif
