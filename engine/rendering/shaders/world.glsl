// Lights all surfaces of the world. A shader includes this file and describes its surface; light, shadow and fog are added here.
//
// A shader writes these functions:
//   void Describe(inout Surface s)                   always; sets the colour and other properties of the surface
//   void Move(inout vec3 place, inout vec3 normal)   with #define MOVES; moves the vertices, for example in the wind
//
// A shader can set these before the include:
//   #define NORMAL_MAP             fills s.tangent
//   #define SHINES, RIMS           adds highlights, or light along the outline
//   #define EARLY                  at the lowest quality, lights the vertices instead of the pixels. Describe must then set colours with Seen().
//   #define WRAP, OCCLUSION, RIM   with EARLY: the same values that Describe sets for the surface, because lighting comes before it
//   #define TINT                   with EARLY: the factor by which the vertex changes the surface's colour. Describe then finds white in s.tint.
//
// A shader can list these keywords:
//   NO_FOG                     no fog, for models that the interface shows
//   ZK_ALPHA_ON                shows only a part of the pixels, as many as _Alpha says (0 to 1)
//   _ALPHAPREMULTIPLY_ON       multiplies the colour by its alpha
//   _ENABLE_RAIN               looks wet, with rings from raindrops on horizontal surfaces
//   USER_SHADOW                shows the shadow of the player's character
//   PLAYER_CUBE                with #define PLAYER_LIT: characters get their surrounding light from _SceneCubeMap
//   _ROOMCLIP with ROOM_PART   shows only what lies inside _RoomClipRect (smallest x and z, greatest x and z)

struct Surface
{
    vec2 uv;
    vec2 uv2;
    vec3 place;
    vec3 normal;
    vec4 tangent;
    vec4 tint;       // colour of the vertex
    vec3 color;      // part of the light that the surface reflects, 0 to 1
    float alpha;
    float gloss;     // from 0 (rough) to 1 (like a mirror)
    float shine;     // strength of the highlight
    float wrap;      // how far light reaches around the shape, for skin, leaves and cloth
    float through;   // sunlight that shines through from behind, for leaves
    float rim;       // light along the outline, for characters
    vec3 glow;       // light that the surface itself emits
    float occlusion;
};

#if defined(EARLY) && (!defined(LEAN) || !defined(FINISHES) || defined(LIGHTMAPPED) || defined(PASS_SHADOW))
#undef EARLY
#endif

// Converts a colour as it looks (sRGB) to the form that s.color needs.
vec3 Seen(vec3 color)
{
#ifdef EARLY
    return color;
#else
    return ToLight(color);
#endif
}

void Describe(inout Surface s);
void Move(inout vec3 place, inout vec3 normal);

#include "light"
#include "ground"

#ifdef LAMPS
vec3 LampLight(vec3 place, vec3 normal, float wrap, int bits)
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < int(LampCount.x); i++)
    {
        if ((bits & (2 << i)) == 0)
            continue;
        vec3 way = LampPlaces[i].xyz - place;
        float square = dot(way, way);
        float fall = 1.0;
        vec3 to = LampDirections[i].xyz;
        if (LampPlaces[i].w > 0.0)
        {
            fall = clamp(1.0 - square * LampPlaces[i].w, 0.0, 1.0);
            fall *= fall / (1.0 + square * LampPlaces[i].w * 8.0);
            to = way * inversesqrt(max(square, 1e-6));
            float edge = LampDirections[i].w;
            if (edge > -1.5)
                fall *= smoothstep(edge, mix(edge, 1.0, 0.3), dot(to, LampDirections[i].xyz));
        }
        float facing = clamp((dot(normal, to) + wrap) / (1.0 + wrap), 0.0, 1.0);
        sum += LampColors[i].rgb * (fall * facing);
    }
    return sum;
}
#endif

#ifdef VERTEX
#ifdef EARLY
out vec4 LightHere;
#ifdef SHADOWED
out vec4 ShadowHere;
#endif

#ifndef WRAP
#define WRAP 0.0
#endif
#ifndef TINT
#define TINT 1.0
#endif
#ifndef OCCLUSION
#define OCCLUSION 1.0
#endif

// Lights a vertex. The light is calculated for a surface of medium brightness, and the pixel shader only multiplies its own colour by the result.
// Alpha says how much of the light is left in the shadow.
void LightEarly(vec3 place, vec3 normal, vec4 fog)
{
    const float Middle = 0.2149;
    normal = normalize(normal);
    int bits = int(ObjectNumbers.y);
    vec3 light = Ambient(normal) * OCCLUSION;
#ifdef LAMPS
    light += LampLight(place, normal, WRAP, bits);
#endif
#ifdef RIM
    float edge = 1.0 - max(dot(normal, normalize(Eye.xyz - place)), 0.0);
    light += (AmbientSky.rgb + SunLight() * 0.35) * (edge * edge * edge * (0.5 + 0.5 * normal.y) * RIM);
#endif
    float facing = clamp((dot(normal, SunWay()) + WRAP) / (1.0 + WRAP), 0.0, 1.0) * float(bits & 1);
    vec3 all = ToScreen((light + SunLight() * facing) * Middle) * 2.0;
    LightHere = vec4(all * (1.0 - fog.a) * TINT, 1.0);
#if defined(SHADOWED) || defined(USER_SHADOW)
    LightHere.a = ToScreen((light + SunLight() * facing * SunInShadow()) * Middle).g * 2.0 / max(all.g, 0.001);
#endif
#ifdef SHADOWED
    ShadowHere.xyz = (ShadowMatrix * vec4(place + normal * 0.04, 1.0)).xyz * 0.5 + 0.5;
    ShadowHere.z -= 0.0006;
    ShadowHere.w = (1.0 - distance(place, Eye.xyz) * ShadowInfo.z) * 6.0;
#endif
}
#endif
#ifdef LEAN
out vec4 FogHere;
#endif
out vec2 Uv;
out vec4 Uv2;
out vec3 Place;
out vec3 Normal;
out vec4 Tint;
flat out vec4 Object;
#ifdef USER_SHADOW
out vec4 InShadow;
#endif
#ifdef NORMAL_MAP
out vec4 Tangent;
#endif

void main()
{
    vec4 x, y, z;
    ReadPlace(x, y, z);
    vec4 from = vec4(VertexPosition, 1.0);
    vec3 place = vec3(dot(x, from), dot(y, from), dot(z, from));
    vec3 normal = vec3(dot(x.xyz, VertexNormal.xyz), dot(y.xyz, VertexNormal.xyz), dot(z.xyz, VertexNormal.xyz));
#ifdef MOVES
    Move(place, normal);
#endif
#ifdef NORMAL_MAP
    Tangent = vec4(dot(x.xyz, VertexTangent.xyz), dot(y.xyz, VertexTangent.xyz), dot(z.xyz, VertexTangent.xyz), VertexTangent.w);
#endif
    gl_Position = ViewProjection * vec4(place, 1.0);
    Uv = VertexUv.xy;
    Uv2 = vec4(VertexUv2.xy * LightmapPlace.xy + LightmapPlace.zw, VertexUv2.xy);
    Place = place;
    Normal = normal;
    Tint = VertexColor;
    Object = vec4(ObjectNumbers.yzw, LightmapPlace.x);
#ifdef USER_SHADOW
    InShadow = InUserShadow(place);
#endif
#ifdef LEAN
    FogHere = Fog(place);
#endif
#ifdef EARLY
    FogHere.a = AmongScreenColors(FogHere.a);
    LightEarly(place, normal, FogHere);
    FogHere.rgb = ToScreen(FogHere.rgb) * FogHere.a;
#endif
}
#endif

#ifdef FRAGMENT
#ifdef EARLY
in vec4 LightHere;
#ifdef SHADOWED
in vec4 ShadowHere;
#endif
#endif
#ifdef LEAN
in vec4 FogHere;
#endif
in vec2 Uv;
in vec4 Uv2;
in vec3 Place;
in vec3 Normal;
in vec4 Tint;
flat in vec4 Object;
#ifdef USER_SHADOW
in vec4 InShadow;
#endif
#ifdef NORMAL_MAP
in vec4 Tangent;
#endif
layout(location = 0) out vec4 Result;

uniform sampler2DShadow _ShadowMap;
uniform sampler2D _Lightmap;
#ifdef REFLECTS
uniform samplerCube _Surroundings;
#endif

// Fades the surface by leaving out single pixels in a fine, even pattern.
void Dither(float shown)
{
    vec2 p = floor(gl_FragCoord.xy);
    float pattern = fract(52.9829189 * fract(dot(p, vec2(0.06711056, 0.00583715))));
    if (pattern >= shown)
        discard;
}

#if defined(_ROOMCLIP) && defined(ROOM_PART)
uniform vec4 _RoomClipRect;
#endif

// Leaves out pixels for the effects that every surface can have: fading and clipping to a room.
void Thin()
{
#ifdef FADES
    Dither(Object.y);
#endif
#if defined(ZK_ALPHA_ON) && !defined(PASS_SHADOW)
    Dither(_Alpha);
#endif
#if defined(_ROOMCLIP) && defined(ROOM_PART)
    if (any(lessThan(Place.xz, _RoomClipRect.xy)) || any(greaterThan(Place.xz, _RoomClipRect.zw)))
        discard;
#endif
}

Surface Start()
{
    Surface s;
    s.uv = Uv;
    s.uv2 = Uv2.zw;
    s.place = Place;
    s.normal = normalize(Normal);
#ifdef NORMAL_MAP
    s.tangent = Tangent;
#else
    s.tangent = vec4(1.0, 0.0, 0.0, 1.0);
#endif
#if defined(EARLY) && defined(TINT)
    s.tint = vec4(1.0);
#else
    s.tint = Tint;
#endif
    s.color = vec3(0.5);
    s.alpha = 1.0;
    s.gloss = 0.2;
    s.shine = 0.0;
    s.wrap = 0.0;
    s.through = 0.0;
    s.rim = 0.0;
    s.glow = vec3(0.0);
    s.occlusion = 1.0;
    return s;
}

#ifdef PASS_SHADOW
void main()
{
#ifdef CUTOUT
    Surface s = Start();
    Describe(s);
#endif
    Thin();
}
#else

float Shadow(vec3 place, vec3 normal)
{
#ifdef SHADOWED
    vec4 at = ShadowMatrix * vec4(place + normal * 0.04, 1.0);
    vec3 p = at.xyz * 0.5 + 0.5;
    p.z = min(p.z - 0.0006, 0.9999);
#ifdef LEAN
    float lit = texture(_ShadowMap, p);
#else
    float texel = ShadowInfo.y;
    float lit = texture(_ShadowMap, p + vec3(-0.6, -0.3, 0.0) * texel)
        + texture(_ShadowMap, p + vec3(0.3, -0.6, 0.0) * texel)
        + texture(_ShadowMap, p + vec3(0.6, 0.3, 0.0) * texel)
        + texture(_ShadowMap, p + vec3(-0.3, 0.6, 0.0) * texel);
    lit *= 0.25;
#endif
    float away = distance(place, Eye.xyz) * ShadowInfo.z;
    return mix(1.0, lit, ShadowInfo.x * clamp((1.0 - away) * 6.0, 0.0, 1.0));
#else
    return 1.0;
#endif
}

vec3 Shade(Surface s)
{
#ifdef LIGHTMAPPED
    vec3 light = ToLight(texture(_Lightmap, Uv2.xy).rgb) * 2.0 * s.color;
#else
    vec3 light = Ambient(s.normal) * s.occlusion * s.color;
#endif

    float sunlit = float(int(Object.x) & 1);
    float facing = (dot(s.normal, SunWay()) + s.wrap) / (1.0 + s.wrap);
    float direct = (clamp(facing, 0.0, 1.0) + s.through) * sunlit;
    float lit = direct * min(Shadow(s.place, s.normal), UserShadow(InShadow));
    light += SunLight() * mix(SunInShadow() * direct, vec3(direct), lit / max(direct, 0.001)) * s.color;
#if (defined(SHINES) && !defined(LEAN)) || defined(RIMS)
    vec3 view = normalize(Eye.xyz - s.place);
#endif
#if defined(SHINES) && !defined(LEAN)
    float power = exp2(2.0 + s.gloss * 8.0);
    float highlight = pow(max(dot(s.normal, normalize(SunWay() + view)), 0.0), power);
    light += SunLight() * (highlight * lit * s.shine * (0.25 + power * 0.02));
#ifdef REFLECTS
    // Rough surfaces use a small, soft mipmap level of the reflection. At flat angles every surface reflects more.
    float flatness = 1.0 - max(dot(s.normal, view), 0.0);
    float amount = clamp(s.shine, 0.0, 1.0) * (0.25 + 0.75 * flatness * flatness * flatness) * AmbientSky.w;
    vec3 around = ToLight(textureLod(_Surroundings, reflect(-view, s.normal), (1.0 - s.gloss) * 6.0).rgb);
    light = mix(light, around, clamp(amount, 0.0, 1.0));
#endif
#endif
#ifdef LAMPS
    light += LampLight(s.place, s.normal, s.wrap, int(Object.x)) * s.color;
#endif
#ifdef RIMS
    float edge = 1.0 - max(dot(s.normal, view), 0.0);
    float above = 0.5 + 0.5 * s.normal.y;
    light += (AmbientSky.rgb + SunLight() * 0.35) * (edge * edge * edge * above * s.rim);
#endif
    return light + s.glow;
}

void main()
{
    Surface s = Start();
    Describe(s);
    Thin();
#ifdef _ENABLE_RAIN
    Wet(s);
#endif
#ifdef EARLY
    float shade = 1.0 - UserShadow(InShadow);
#ifdef SHADOWED
    float lit = texture(_ShadowMap, vec3(ShadowHere.xy, min(ShadowHere.z, 0.9999)));
    shade = max(shade, (1.0 - lit) * ShadowInfo.x * clamp(ShadowHere.w, 0.0, 1.0));
#endif
    s.color *= mix(1.0, LightHere.a, shade) * LightHere.rgb;
#ifdef RIMS
    // Colours that are too bright for the screen become whiter but keep part of their hue. If they were only cut off, skin would turn yellow.
    float over = max(max(s.color.r, s.color.g), max(s.color.b, 1.0));
    s.color = mix(s.color / over, min(s.color, 1.0), 0.4);
#endif
    Result = vec4(s.color + s.glow * (1.0 - FogHere.a) + FogHere.rgb, s.alpha);
#else
#ifdef LEAN
    vec4 fog = FogHere;
#else
    vec4 fog = Fog(s.place);
#endif
    Result = OutputWithoutFog(mix(Shade(s), fog.rgb, fog.a), s.alpha);
#endif
#ifdef _ALPHAPREMULTIPLY_ON
    Result.rgb *= Result.a;
#endif
}
#endif
#endif
