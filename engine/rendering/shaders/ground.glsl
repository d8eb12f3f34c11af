// What falls on the ground: the player's own shadow, and rain.
#ifdef USER_SHADOW
uniform sampler2D _ShadowMapTex;
uniform mat4 _LightViewProj;
uniform float _ShadowAltitude;
uniform vec4 _CenterPos;

// 0 in the shadow. The map knows no depth, so nothing above the player or far from it may be darkened.
float UserShadow(vec3 place)
{
    vec2 at = (_LightViewProj * vec4(place, 1.0)).xy;
    float inside = step(max(abs(at.x - 0.5), abs(at.y - 0.5)), 0.5) * step(place.y, _ShadowAltitude + 0.7);
    float near = clamp((_CenterPos.w - distance(place, _CenterPos.xyz)) * 0.4, 0.0, 1.0);
    return 1.0 - texture(_ShadowMapTex, at).r * inside * near;
}
#else
#define UserShadow(place) 1.0
#endif

#ifdef _ENABLE_RAIN
uniform sampler2D _RippleTex;
uniform float _RippleDensity, _RippleNormalThreshold;

float Shadow(vec3 place, vec3 normal);

// The light of a rainy day falls as steeply as the drops do: there are no rings in its shadow. Nor are there on walls with soft edges.
void Wet(inout Surface s)
{
    vec3 face = normalize(cross(dFdx(s.place), dFdy(s.place)));
    float level = step(_RippleNormalThreshold, min(s.normal.y, abs(face.y))) * clamp(1.5 - distance(s.place, Eye.xyz) * 0.07, 0.0, 1.0);
    level *= Shadow(s.place, s.normal);
    vec3 rings = texture(_RippleTex, s.place.xz * _RippleDensity).rgb;
    s.normal = normalize(s.normal + vec3(rings.x - 0.5, 0.0, rings.y - 0.5) * level);
    s.color *= 0.8;
    s.glow += AmbientSky.rgb * (rings.z * level * 0.3);
}
#endif
