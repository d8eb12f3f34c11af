// Effects on the ground: the shadow of the player's character, and rain.
#ifdef USER_SHADOW
uniform sampler2D _ShadowMapTex;
uniform mat4 _LightViewProj;
uniform float _ShadowAltitude;
uniform vec4 _CenterPos;

// Returns the place in the player's shadow map (xy), how far it lies behind the player as seen from the light (z), and how far below the height up to
// which the shadow may fall (w). All of these change evenly over a triangle, so they are calculated per vertex.
vec4 InUserShadow(vec3 place)
{
    vec3 along = normalize(vec3(_LightViewProj[0].z, _LightViewProj[1].z, _LightViewProj[2].z));
    return vec4((_LightViewProj * vec4(place, 1.0)).xy, dot(place - _CenterPos.xyz, along), _ShadowAltitude + 0.7 - place.y);
}

// Returns 0 in the shadow and 1 outside. The shadow map has no depth, so places above the player or far away must be excluded.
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

// On a rainy day the light falls as steeply as the drops, so there are no rings where there is shadow. There are none on walls either, even if their
// edges have smooth normals.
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
