// Fog. Every shader that writes linear light has this file, so its light only needs to end in Output().

// Extra fog that a scene can put into its low parts (height fog). There is none while _FogEnd is 0. No "if" skips the calculation then, because on a
// software renderer that would cost more than it saves.
uniform float _FogStart, _FogEnd, _FogHeightBase, _FogHeightLine, _FogHeight;
uniform vec4 _HFogColor;

// Lightning: how much brighter than usual everything is.
uniform float _GlobalAlbedo;

vec4 WithHeightFog(vec4 fog, float away, float height)
{
    float far = clamp((away - _FogStart) / max(_FogEnd - _FogStart, 0.01), 0.0, 1.0);
    float low = clamp((_FogHeightLine + _FogHeight - height) / max(_FogHeight - _FogHeightBase, 0.01), 0.0, 1.0);
    float extra = _FogEnd > 0.0 ? far * (2.0 - far) * low * _HFogColor.a * Picture.z : 0.0;
    float both = fog.a + extra - fog.a * extra;
    return vec4(mix(fog.rgb, ToLight(_HFogColor.rgb), extra / max(both, 0.001)), both);
}

// Puts the height fog in front of the sky. "up" says how far up the camera looks there: 0 at the horizon, 1 straight up.
vec3 SkyInHeightFog(vec3 sky, float up)
{
    if (_FogEnd <= 0.0)
        return sky;
    vec4 fog = WithHeightFog(vec4(0.0), _FogEnd, Eye.y + up * _FogEnd);
    return mix(sky, fog.rgb, fog.a);
}

// Returns the fog between the camera and a place: its colour, and in a its density. It fills valleys, thins out above and is warmer towards the sun.
vec4 Fog(vec3 place)
{
#ifdef NO_FOG
    return vec4(0.0);
#else
    vec3 way = place - Eye.xyz;
    float away = length(way);
    float amount = clamp((away - FogRange.x) * FogRange.y, 0.0, 1.0);
    amount = 1.0 - exp(-2.6 * amount * amount - 0.5 * amount);
    float height = max((place.y + Eye.y) * 0.5 - FogRange.z, 0.0) * FogRange.w;
    amount *= exp(-height) * FogColor.w;
    float sunward = max(dot(way, SunDirection.xyz) / max(away, 1e-4), 0.0);
    sunward *= sunward;
    vec4 fog = vec4(FogColor.rgb + SunColor.rgb * (0.16 * sunward * sunward * sunward), amount);
    fog = WithHeightFog(fog, away, place.y);

    // What is behind has its own fog. So what only adds light to it fades to black, and what multiplies it fades to white.
#if defined(BLEND_ADD) || defined(BLEND_SCREEN)
    fog.rgb = vec3(0.0);
#elif defined(BLEND_MULTIPLY)
    fog.rgb = vec3(1.0);
#endif
    return fog;
#endif
}

// Mixing screen colours gives a darker result than mixing light. A little more fog makes up for it.
float AmongScreenColors(float density)
{
    return density * (1.35 - 0.35 * density);
}

#ifdef FRAGMENT
// The place in the world that this pixel shows, for cameras with perspective.
vec3 PlaceHere()
{
    vec2 at = (gl_FragCoord.xy - Picture.xy) * Screen.zw * 2.0 - 1.0;
    return Eye.xyz + (RayAhead.xyz + RayRight.xyz * at.x + RayUp.xyz * at.y) / gl_FragCoord.w;
}

// The end of every shader in the world: puts the fog in front of the light. What has no fog, such as the sky, ends in OutputWithoutFog().
vec4 Output(vec3 light, float alpha)
{
    vec4 fog = Fog(PlaceHere());
#ifdef BLEND_PREMULTIPLIED
    fog.rgb *= alpha;
#endif
#if defined(BLEND_ADD) || defined(BLEND_CHOSEN)
    return OutputWithoutFog(light, alpha * (1.0 - fog.a));
#elif defined(LEAN) && defined(FINISHES) && !defined(BLEND_MULTIPLY)
    return vec4(mix(ToScreen(light), ToScreen(fog.rgb), AmongScreenColors(fog.a)), alpha);
#else
    return OutputWithoutFog(mix(light, fog.rgb, fog.a), alpha);
#endif
}
#endif
