// People and creatures: soft light, a bright rim from the sky, and the effects that the game shows on them (grey, faded, dissolved). Each channel of
// _DyeMask says where one of the four dyes is applied. A dye replaces the vertex colour, whose alpha says how bright the dye is there, and keeps the
// light and dark parts of the texture. A shadow can move down over the face from the forehead: _guodu says how far, _toumingdu how dark it is.
shader World/Character
property _MainTex texture white
property _Color color 1 1 1 1
property _AddColor color 0 0 0 0
property _GrayFactor range 0 1 0
property _GrayWeaponFactor range 0 1 0
property _IsWeapon range 0 1 0
property _DissolveThreshold range 0 1 0
property _IsFace range 0 1 0
property _guodu range 0 1 0
property _toumingdu range 0 1 0
property _Alpha range 0 1 1
property _Rim range 0 1 0.6
property _Shine range 0 1 0.08
property is_avatar float 0
property _DyeMask texture white
property _DyeColor1 color 1 1 1 1
property _DyeColor2 color 1 1 1 1
property _DyeColor3 color 1 1 1 1
property _DyeColor4 color 1 1 1 1
property _DYE_GRAY_VLUE1 float 0
property _DYE_GRAY_VLUE2 float 0
property _DYE_GRAY_VLUE3 float 0
property _DYE_GRAY_VLUE4 float 0
switch DISSOLVES _Alpha below 0.999
switch DISSOLVES _DissolveThreshold above 0
switch RECOLORS _GrayFactor above 0
switch RECOLORS _GrayWeaponFactor above 0
switch RECOLORS _DYE_GRAY_VLUE1 above 0
switch RECOLORS _DYE_GRAY_VLUE2 above 0
switch RECOLORS _DYE_GRAY_VLUE3 above 0
switch RECOLORS _DYE_GRAY_VLUE4 above 0
switch FACE_SHADOW _toumingdu above 0
switch PLAYER_CUBE _EnablePlayerAmbient above 0
switch NO_FOG is_avatar above 0
pass main blend=off cull=back depth=lessorequal write=on
pass shadow cull=back depth=lessorequal write=on offset=1
---
#ifndef NO_FOG
#define PLAYER_LIT
#endif
#define RIMS
#define EARLY
#ifndef RECOLORS
#define TINT VertexColor.rgb
#endif
#ifdef DISSOLVES
#define CUTOUT
#endif
#define WRAP 0.35
#define RIM _Rim
#include "world"

#ifdef FRAGMENT
#ifdef RECOLORS
float Brightness(vec3 color)
{
    return dot(color, vec3(0.3, 0.59, 0.11));
}

vec3 Recolor(vec3 color, float shade, vec2 uv)
{
    vec4 covered = texture(_DyeMask, uv) * vec4(_DYE_GRAY_VLUE1, _DYE_GRAY_VLUE2, _DYE_GRAY_VLUE3, _DYE_GRAY_VLUE4);
    color = mix(color, _DyeColor1.rgb * shade, covered.r);
    color = mix(color, _DyeColor2.rgb * shade, covered.g);
    color = mix(color, _DyeColor3.rgb * shade, covered.b);
    color = mix(color, _DyeColor4.rgb * shade, covered.a);
    return mix(color, vec3(Brightness(color)), max(_GrayFactor, _GrayWeaponFactor * _IsWeapon));
}
#endif

void Describe(inout Surface s)
{
#ifdef DISSOLVES
    Dither(_Alpha);
    float grain = fract(sin(dot(floor(s.place.xy * 40.0 + s.place.z * 23.0), vec2(12.9898, 78.233))) * 43758.5453);
    if (grain < _DissolveThreshold)
        discard;
#endif
    vec3 texel = texture(_MainTex, s.uv).rgb * _Color.rgb;
    vec3 color = texel * s.tint.rgb;
#ifdef RECOLORS
    // The square root brightens dark cloth, so that its dye can be seen too.
    color = Recolor(color, sqrt(Brightness(texel)) * s.tint.a, s.uv);
#endif
#ifdef FACE_SHADOW
    float edge = mix(1.2, -1.2, _guodu);
    color *= 1.0 - 0.65 * _IsFace * _toumingdu * smoothstep(edge - 0.2, edge + 0.2, s.normal.y);
#endif
    s.color = Seen(color);
    s.wrap = 0.35;
    s.rim = _Rim;
    s.shine = _Shine;
    s.gloss = 0.35;
    s.glow = Seen(_AddColor.rgb) * _AddColor.a;
}
#endif
