// Extra fog that a scene can put into its low parts. There is none while _FogEnd is 0. No "if" skips the calculation then, because on a software
// renderer that would cost more than it saves.
uniform float _FogStart, _FogEnd, _FogHeightBase, _FogHeightLine, _FogHeight;
uniform vec4 _HFogColor;

// Lightning: how much brighter than usual everything is.
uniform float _GlobalAlbedo;

vec4 WithHeightFog(vec4 air, float away, float height)
{
    float far = clamp((away - _FogStart) / max(_FogEnd - _FogStart, 0.01), 0.0, 1.0);
    float low = clamp((_FogHeightLine + _FogHeight - height) / max(_FogHeight - _FogHeightBase, 0.01), 0.0, 1.0);
    float fog = _FogEnd > 0.0 ? far * (2.0 - far) * low * _HFogColor.a : 0.0;
    float both = air.a + fog - air.a * fog;
    return vec4(mix(air.rgb, ToLight(_HFogColor.rgb), fog / max(both, 0.001)), both);
}

// Returns the fog between the camera and a place: its colour, and in a its density. It fills valleys, thins out above and is warmer towards the sun.
vec4 Air(vec3 place)
{
    vec3 way = place - Eye.xyz;
    float away = length(way);
    float amount = clamp((away - FogRange.x) * FogRange.y, 0.0, 1.0);
    amount = 1.0 - exp(-2.6 * amount * amount - 0.5 * amount);
    float height = max((place.y + Eye.y) * 0.5 - FogRange.z, 0.0) * FogRange.w;
    amount *= exp(-height) * FogColor.w;
    float sunward = max(dot(way, SunDirection.xyz) / max(away, 1e-4), 0.0);
    sunward *= sunward;
    vec4 air = vec4(FogColor.rgb + SunColor.rgb * (0.16 * sunward * sunward * sunward), amount);
    return WithHeightFog(air, away, place.y);
}
