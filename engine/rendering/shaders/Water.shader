// Still water: clear at the shore, darker where it is deep, and reflecting the sky. The red vertex colour holds the depth.
shader World/Water
queue 2950
property _ReflectionTex texture clear
property _ShallowColor color 0.35 0.6 0.58 1
property _DeepColor color 0.06 0.2 0.27 1
property _Ripples range 0 1 0.4
property _Rain range 0 1 0
keyword CAMERA_MATRICES _ENABLE_RAIN
pass main blend=alpha cull=back depth=lessorequal write=off
---
#include "world"
#ifdef FRAGMENT
uniform mat4 MatrixVP, MatrixInvVP;

// Waves that cross each other. Only their slope is calculated, because lighting needs nothing else.
vec2 Slope(vec2 p)
{
    vec2 slope = vec2(0.0);
    float time = Clock.x;
    slope += cos(dot(p, vec2(0.9, 0.35)) * 1.3 + time * 0.9) * vec2(0.9, 0.35);
    slope += cos(dot(p, vec2(-0.5, 0.8)) * 2.3 + time * 1.3) * vec2(-0.5, 0.8) * 0.7;
#ifndef LEAN
    slope += cos(dot(p, vec2(0.2, -1.0)) * 4.1 + time * 1.9) * vec2(0.2, -1.0) * 0.45;
    slope += cos(dot(p, vec2(1.0, 0.6)) * 7.7 - time * 2.6) * vec2(1.0, 0.6) * 0.3;
#endif
    return slope;
}

void Describe(inout Surface s)
{
    float away = distance(s.place, Eye.xyz);
    vec2 slope = Slope(s.place.xz) * (0.05 * _Ripples) / (1.0 + away * 0.02);
    if (_Rain > 0.0)
        slope += Slope(s.place.zx * 6.0 + sin(s.place.xz * 3.0)) * 0.03 * _Rain;
    vec3 normal = normalize(vec3(-slope.x, 1.0, -slope.y));
#ifdef CAMERA_MATRICES
    vec4 clip = MatrixVP * vec4(s.place, 1.0);
    vec4 near = MatrixInvVP * vec4(clip.xy / clip.w, -1.0, 1.0);
    vec2 onScreen = clip.xy / clip.w * 0.5 + 0.5;
    vec3 view = normalize(near.xyz / near.w - s.place);
#else
    vec2 onScreen = gl_FragCoord.xy * Screen.zw;
    vec3 view = normalize(Eye.xyz - s.place);
#endif
    float edge = 1.0 - max(dot(normal, view), 0.0);
    float mirror = 0.03 + 0.97 * edge * edge * edge * edge;

    vec3 up = reflect(-view, normal);
    vec3 sky = mix(FogColor.rgb, AmbientSky.rgb * 1.25, clamp(up.y * 1.6, 0.0, 1.0));

    // Without a reflected picture the texture is transparent.
    vec4 mirrored = texture(_ReflectionTex, onScreen + slope * 0.7);
    sky = mix(sky, mirrored.rgb, mirrored.a);
    mirror = mix(mirror, 0.15 + 0.85 * edge * edge * edge, mirrored.a);

    float depth = s.tint.r;
    vec3 body = mix(ToLight(_ShallowColor.rgb), ToLight(_DeepColor.rgb), smoothstep(0.0, 0.75, depth));
    body *= AmbientSky.rgb + SunColor.rgb * 0.45 * Shadow(s.place, normal);

    // These waves are too small to be seen in the reflection. They only break up the reflected sun, so that the water glitters.
    vec2 fine = (Slope(s.place.zx * 7.0 + sin(s.place.xz * 2.3)) + Slope(s.place.xz * 17.0)) * (0.06 * _Ripples) / (1.0 + away * 0.02);
    vec3 glance = reflect(-view, normalize(normal - vec3(fine.x, 0.0, fine.y)));
    float sparkle = pow(max(dot(glance, SunDirection.xyz), 0.0), 2500.0);

    float foam = smoothstep(0.1, 0.02, depth + slope.x * 0.25) * 0.35;
    s.color = vec3(0.0);
    s.glow = mix(body, sky, mirror) + SunColor.rgb * sparkle * 5.0 + foam * (AmbientSky.rgb + SunColor.rgb * 0.4);
    s.alpha = clamp(smoothstep(0.0, 0.35, depth) * 0.9 + mirror * 0.6 + foam, 0.0, 1.0);
}
#endif
