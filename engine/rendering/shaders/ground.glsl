// What falls on the ground: the player's own shadow, and rain.
#ifdef USER_SHADOW
uniform sampler2D _ShadowMapTex;
uniform mat4 _LightViewProj;
uniform float _ShadowAltitude;
uniform vec4 _CenterPos;

// Where a place lies in the map, how far behind the player in the light, and how far below what may be darkened. All of it changes evenly over a
// triangle, so that it is worked out at the vertices.
vec4 InUserShadow(vec3 place)
{
    vec3 along = normalize(vec3(_LightViewProj[0].z, _LightViewProj[1].z, _LightViewProj[2].z));
    return vec4((_LightViewProj * vec4(place, 1.0)).xy, dot(place - _CenterPos.xyz, along), _ShadowAltitude + 0.7 - place.y);
}

// 0 in the shadow. The map knows no depth, so nothing above the player or far from it may be darkened.
float UserShadow(vec4 at)
{
    vec2 aside = abs(at.xy - 0.5);
    float shade = texture(_ShadowMapTex, at.xy).r * clamp((_CenterPos.w - abs(at.z)) * 0.4, 0.0, 1.0);
    return max(aside.x, aside.y) < 0.5 && at.w > 0.0 ? 1.0 - shade : 1.0;
}
#else
#define UserShadow(at) 1.0
#endif

#if defined(_ENABLE_RAIN) && defined(FRAGMENT) && !defined(PASS_SHADOW)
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
