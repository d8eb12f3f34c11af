// The light of the sun and the sky on a surface. With #define PLAYER_LIT, the scene can set another light for characters.
uniform vec4 _SceneShadowColor;

#ifdef PLAYER_LIT
uniform vec4 _PlayerLight_Dir, _PlayerLightColor, _AmbientLightColor;
uniform float _PlayerLight_Enable, _EnablePlayerLightColor, _EnableUserLightProbe, _UserLPIntensity;
uniform samplerCube _SceneCubeMap;

vec3 SunWay()
{
    return mix(SunDirection.xyz, _PlayerLight_Dir.xyz, _PlayerLight_Enable);
}

// The colour was multiplied by the intensity, which is in alpha, so it is divided first.
vec3 SunLight()
{
    return mix(SunColor.rgb, ToLight(_PlayerLightColor.rgb / max(_PlayerLightColor.a, 0.001)) * _PlayerLightColor.a, _EnablePlayerLightColor);
}
#else
#define SunWay() SunDirection.xyz
#define SunLight() SunColor.rgb
#endif

vec3 SunInShadow()
{
    return ToLight(_SceneShadowColor.rgb);
}

vec3 Ambient(vec3 normal)
{
    vec3 upper = mix(AmbientEquator.rgb, AmbientSky.rgb, max(normal.y, 0.0));
    vec3 light = mix(upper, AmbientGround.rgb, max(-normal.y, 0.0));
#ifdef PLAYER_LIT
#ifdef PLAYER_CUBE
    light = ToLight(_AmbientLightColor.rgb) * (0.6 + ToLight(textureLod(_SceneCubeMap, normal, 4.0).rgb));
#endif
    light *= mix(1.0, _UserLPIntensity, _EnableUserLightProbe);
#endif
    return light * (1.0 + _GlobalAlbedo);
}
