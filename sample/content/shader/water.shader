// Open water with small waves that reflect the light. The ground is visible where one looks straight down.
shader Nature/Water
queue 3000
property _Color color 0.1 0.35 0.45 1
property _ShallowColor color 0.3 0.6 0.6 1
property _WaveSize range 0 1 0.6
property _Speed float 1
pass main blend=alpha cull=back depth=lessorequal write=off
---
#include "world"
#ifdef FRAGMENT
vec2 Wave(vec2 place, vec2 way, float length, float speed)
{
    // All speeds are multiples of 0.1 radians per second. So the waves don't jump when the clock for waves restarts.
    float k = 6.2832 / length, pace = round(speed * _Speed * k * 10.0) * 0.1;
    return way * cos(dot(place, way) * k + Clock.x * pace);
}

void Describe(inout Surface s)
{
    vec2 p = s.place.xz;
    vec2 slope = Wave(p, vec2(0.8, 0.6), 5.3, 0.9) + Wave(p, vec2(-0.6, 0.8), 3.1, 0.7)
        + 0.6 * Wave(p + 0.3 * sin(p.yx), vec2(0.3, -0.95), 1.7, 0.5) + 0.4 * Wave(p, vec2(-0.95, -0.3), 0.9, 0.4);

    // At a distance, the waves are smaller than a pixel.
    slope *= _WaveSize * 0.1 / (1.0 + distance(s.place, Eye.xyz) * 0.02);
    s.normal = normalize(vec3(-slope.x, 1.0, -slope.y));
    float down = clamp(dot(normalize(Eye.xyz - s.place), s.normal), 0.0, 1.0);
    s.color = ToLight(mix(_Color.rgb, _ShallowColor.rgb, down));
    s.alpha = mix(0.92, 0.55, down);
    s.gloss = 0.92;
    s.shine = 0.8;
}
#endif
