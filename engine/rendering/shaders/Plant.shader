// Leaves and grass: cut out by the alpha of their texture, moving in the wind, with sunlight shining through.
shader World/Plant
queue 2450
property _MainTex texture white
property _Color color 1 1 1 1
property _Cutoff range 0 1 0.45
property _Cull float 0
property _Sway float 0.1
property _Wight float 0
property _Through range 0 1 0.5
property _Alpha range 0 1 1
keyword BENDS ZK_ALPHA_ON
pass main blend=off cull=[_Cull] depth=lessorequal write=on
pass shadow cull=off depth=lessorequal write=on offset=1
---
#define MOVES
#define CUTOUT
#define EARLY
#define TINT VertexColor.rgb
#define WRAP 0.5
#define OCCLUSION (0.65 + 0.35 * VertexColor.a)
uniform vec4 _ObstaclePositions[16];
uniform float _ObstacleCount;
#include "world"

#ifdef VERTEX
out float Shown;
#else
in float Shown;
#endif

// The alpha of a vertex says how freely it moves.
void Move(inout vec3 place, inout vec3 normal)
{
#ifdef VERTEX
    float free = VertexColor.a;
    float gust = sin(Clock.x * 1.1 + place.x * 0.12 + place.z * 0.09) * 0.6 + sin(Clock.x * 2.7 + place.x * 0.7 + place.z * 0.5) * 0.4;
    place.xz += vec2(0.8, 0.5) * (gust + 0.35) * _Sway * free;
    // Leaves also scatter light downwards, so turning their normals upwards keeps the underside of a treetop from being black.
    normal = normalize(normal) + vec3(0.0, 0.7, 0.0);

    // Shakes the plant after someone has touched it.
    place.xz += sin(Clock.x * vec2(11.0, 13.0) + place.y * 3.0) * (_Wight * 0.012 * free);
#ifdef BENDS
    // The loop counts down for the same reason as in Grass.shader.
    int count = int(_ObstacleCount);
    for (int left = count; left > 0; left--)
    {
        // Unused places in the list are zero.
        if (_ObstaclePositions[count - left].xyz == vec3(0.0))
            continue;
        vec3 away = place - _ObstaclePositions[count - left].xyz;
        float push = max(1.0 - length(away.xz) / 0.9, 0.0) * free * step(abs(away.y), 2.0);
        place += vec3(normalize(away.xz + 0.001) * 0.5, -0.35).xzy * push;
    }
#endif
    // Fades plants that are very close to the camera, because they would hide everything.
    Shown = smoothstep(1.0, 3.0, distance(place, Eye.xyz));
#endif
}

#ifdef FRAGMENT
void Describe(inout Surface s)
{
    vec4 texel = texture(_MainTex, s.uv);
    if (texel.a < _Cutoff)
        discard;
#ifndef PASS_SHADOW
    Dither(Shown);
    s.color = Seen(texel.rgb * _Color.rgb * s.tint.rgb);
    s.wrap = 0.5;
    s.occlusion = 0.65 + 0.35 * s.tint.a;
#ifndef LEAN
    vec3 view = normalize(s.place - Eye.xyz);
    float through = max(dot(view, SunDirection.xyz), 0.0);
    s.through = through * through * through * _Through;
#endif
#endif
}
#endif
