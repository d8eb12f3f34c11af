// Blades of grass, coloured by their vertices and the terrain's lightmap. The alpha of a vertex says how freely it moves. Grass has no texture;
// instead, the x texture coordinate says how much earlier than _FadeDistance the blade disappears, as a part of that distance. It is 0 for blades
// that every tuft has.
shader World/Grass
property _Sway float 0.07
property _FadeDistance float 34
property _Grass_LightMap texture white
keyword _HIGH_EFFECT
switch USER_SHADOW _EnableShadow above 0 around _CenterPos
pass main blend=off cull=off depth=lessorequal write=on
---
#define MOVES
#define EARLY
#define TINT (VertexColor.rgb * Baked())
uniform vec4 _Grass_LightmapScaleOffset;
uniform float _Grass_TerrainWidth, _Grass_TerrainLength;
uniform vec4 _ObstaclePositions[16];
uniform float _ObstacleCount;

vec3 BakedAt(vec2 spot)
{
    vec2 at = spot / max(vec2(_Grass_TerrainWidth, _Grass_TerrainLength), 1.0);
    return textureLod(_Grass_LightMap, at * _Grass_LightmapScaleOffset.xy + _Grass_LightmapScaleOffset.zw, 0.0).rgb;
}

#define Baked() BakedAt(vec2(PlaceX.w, PlaceZ.w))
#include "world"

void Move(inout vec3 place, inout vec3 normal)
{
#ifdef VERTEX
    float free = VertexColor.a;
    float gust = sin(Clock.x * 1.4 + place.x * 0.35 + place.z * 0.25) + 0.5 * sin(Clock.x * 3.1 + place.x * 1.7 + place.z * 1.3);
    place.xz += vec2(0.8, 0.5) * (gust * _Sway * free);

    // Grass sinks into the ground towards the edge of the area that has any, so that it doesn't appear suddenly. Blades that only the fuller tufts
    // have sink earlier.
    place.y = mix(place.y, PlaceY.w - 0.1, smoothstep(0.55, 1.0, distance(place.xz, Eye.xz) / (_FadeDistance * (1.0 - VertexUv.x))));

    // Grass close to the camera sinks so that it doesn't block the view: the more, the lower the camera is. A whole tuft sinks evenly; if it were
    // pressed flat, tufts on a slope would hang in the air.
    vec3 near = vec3(PlaceX.w, PlaceY.w, PlaceZ.w) - Eye.xyz;
    near.y = 3.0 * min(near.y, 0.0);
    place.y -= 1.0 - smoothstep(0.5, 5.0, length(near));
#ifdef _HIGH_EFFECT
    // Unused places in the list are zero. The loop counts down because a driver would unroll one that counts up to the length of the list, and then
    // compile for several frames.
    int count = int(_ObstacleCount);
    for (int left = count; left > 0 && _ObstaclePositions[count - left].xyz != vec3(0.0); left--)
    {
        vec3 away = place - _ObstaclePositions[count - left].xyz;
        float apart = length(away.xz);
        float push = max(1.0 - apart, 0.0) * free * step(abs(away.y), 1.5);
        place += vec3(away.xz * (0.45 / max(apart, 0.001)), -0.3).xzy * push;
    }
#endif
#endif
}

#ifdef FRAGMENT
void Describe(inout Surface s)
{
#ifdef EARLY
    s.color = vec3(1.0);
#else
    s.color = Seen(s.tint.rgb * BakedAt(s.place.xz));
#endif
}
#endif
