// Haze that fills valleys and thins out above, warm towards the sun: its light, and how much of it there is.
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
    return vec4(FogColor.rgb + SunColor.rgb * (0.16 * sunward * sunward * sunward), amount);
}
