// A sky with soft, drifting clouds.
shader Sky/Clouds
property _ZenithColor color 0.2 0.43 0.76 1
property _HorizonColor color 0.74 0.86 0.95 1
property _CloudColor color 1 0.99 0.96 1
property _CloudShade color 0.62 0.7 0.82 1
property _Cover range 0 1 0.45
property _SunSize range 0 0.1 0.03
pass main blend=off cull=off depth=lessorequal write=off
---
#ifdef VERTEX
out vec3 Way;

void main()
{
    Way = RayAhead.xyz + RayRight.xyz * VertexPosition.x + RayUp.xyz * VertexPosition.y;
    gl_Position = vec4(VertexPosition.xy, 1.0, 1.0);
}
#endif
#ifdef FRAGMENT
in vec3 Way;
layout(location = 0) out vec4 Result;

float Hash(vec2 p)
{
    p = fract(p * vec2(0.1031, 0.103));
    p += dot(p, p.yx + 33.33);
    return fract((p.x + p.y) * p.x * 61.7);
}

float Puff(vec2 p)
{
    vec2 cell = floor(p), at = fract(p);
    at = at * at * (3.0 - 2.0 * at);
    return mix(mix(Hash(cell), Hash(cell + vec2(1.0, 0.0)), at.x), mix(Hash(cell + vec2(0.0, 1.0)), Hash(cell + vec2(1.0, 1.0)), at.x), at.y);
}

float Clouds(vec2 p)
{
    float sum = 0.0, strength = 0.5;
#ifdef LEAN
    for (int i = 0; i < 3; i++)
#else
    for (int i = 0; i < 5; i++)
#endif
    {
        sum += Puff(p) * strength;
        p = mat2(1.6, 1.2, -1.2, 1.6) * p + 3.1;
        strength *= 0.5;
    }
    return sum;
}

void main()
{
    vec3 way = normalize(Way);
    float height = max(way.y, 0.0);
    vec3 sky = mix(ToLight(_HorizonColor.rgb), ToLight(_ZenithColor.rgb), 1.0 - exp(-height * 3.4));
    float sunward = max(dot(way, SunDirection.xyz), 0.0);
    vec3 sun = SunColor.rgb * (0.1 * pow(sunward, 10.0) + 0.35 * pow(sunward, 160.0));
    sky += sun + SunColor.rgb * 10.0 * smoothstep(1.0 - _SunSize * _SunSize * 0.5, 1.0 - _SunSize * _SunSize * 0.25, sunward);

    if (way.y > 0.01)
    {
        vec2 p = way.xz / (way.y + 0.12) * 1.5 + vec2(Clock.y * 0.12, 3.0);
        float thick = Clouds(p);
        float edge = 0.78 - _Cover * 0.48;
        float cloud = smoothstep(edge, edge + 0.2, thick);
#ifdef LEAN
        float lit = thick;
#else
        float lit = Clouds(p - SunDirection.xz * 0.22);
#endif
        vec3 color = mix(ToLight(_CloudColor.rgb) * 1.5, ToLight(_CloudShade.rgb), clamp((lit - edge) * 2.4 + 0.15, 0.0, 1.0));
        color += sun * (1.0 - cloud * 0.6) * 1.5;
        sky = mix(sky, color, cloud * smoothstep(0.01, 0.14, way.y));
    }

    float haze = FogColor.w * exp(-height * 8.0) * 0.85;
    sky = mix(sky, FogColor.rgb + SunColor.rgb * (0.16 * pow(sunward, 6.0)), haze);
    Result = OutputWithoutFog(SkyInHeightFog(sky, height) * (1.0 + _GlobalAlbedo), 1.0);
}
#endif
