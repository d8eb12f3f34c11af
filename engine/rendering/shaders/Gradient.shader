// A sky that is mixed from three colours and shows the sun.
shader Sky/Gradient
property _ZenithColor color 0.24 0.46 0.78 1
property _HorizonColor color 0.75 0.86 0.94 1
property _GroundColor color 0.55 0.6 0.62 1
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

void main()
{
    vec3 way = normalize(Way);
    float height = max(way.y, 0.0);
    vec3 sky = mix(ToLight(_HorizonColor.rgb), ToLight(_ZenithColor.rgb), 1.0 - exp(-height * 3.2));
    sky = mix(sky, ToLight(_GroundColor.rgb), smoothstep(0.0, 0.25, -way.y));
    float sunward = max(dot(way, SunDirection.xyz), 0.0);
    sky += SunColor.rgb * (0.12 * pow(sunward, 12.0) + 0.3 * pow(sunward, 180.0));
    sky += SunColor.rgb * 12.0 * smoothstep(1.0 - _SunSize * _SunSize * 0.5, 1.0 - _SunSize * _SunSize * 0.25, sunward);
    float haze = FogColor.w * exp(-height * 9.0) * 0.7;
    sky = mix(sky, FogColor.rgb + SunColor.rgb * (0.16 * pow(sunward, 6.0)), haze);
    Result = OutputWithoutFog(SkyInHeightFog(sky, height), 1.0);
}
#endif
