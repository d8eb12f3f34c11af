// The usual surface: a texture multiplied by a colour, lit by the scene.
shader World/Lit
property _MainTex texture white
property _Color color 1 1 1 1
property _BumpMap texture bump
property _Gloss range 0 1 0.3
property _Shine range 0 1 0
property _Wrap range 0 1 0
property _Rim range 0 1 0
property _GlowColor color 0 0 0 0
property _Cutoff range 0 1 0.5
property _Cull float 2
property _Alpha range 0 1 1
property _SrcBlend float 1
property _DstBlend float 0
property _ZWrite float 1
property _IsRoomPart float 0
keyword NORMAL_MAP CUTOUT ZK_ALPHA_ON _ALPHAPREMULTIPLY_ON _ROOMCLIP _ENABLE_RAIN
switch USER_SHADOW _EnableShadow above 0 around _CenterPos
switch ROOM_PART _IsRoomPart above 0
switch RIMS _Rim above 0
switch SHINES _Shine above 0
pass main blend=[_SrcBlend,_DstBlend] cull=[_Cull] depth=lessorequal write=[_ZWrite]
pass shadow cull=[_Cull] depth=lessorequal write=on offset=1
---
#define EARLY
#define WRAP _Wrap
#ifdef RIMS
#define RIM _Rim
#endif
#include "world"
#ifdef FRAGMENT
void Describe(inout Surface s)
{
    vec4 texel = texture(_MainTex, s.uv * _MainTex_ST.xy + _MainTex_ST.zw);
#ifdef CUTOUT
    if (texel.a * _Color.a < _Cutoff)
        discard;
#endif
#ifdef NORMAL_MAP
    vec3 bump = texture(_BumpMap, s.uv * _MainTex_ST.xy + _MainTex_ST.zw).xyz * 2.0 - 1.0;
    vec3 across = cross(s.normal, s.tangent.xyz) * s.tangent.w;
    s.normal = normalize(s.tangent.xyz * bump.x + across * bump.y + s.normal * bump.z);
#endif
    s.color = Seen(texel.rgb * _Color.rgb * s.tint.rgb);
#ifdef _ALPHAPREMULTIPLY_ON
    s.alpha = texel.a * _Color.a;
#endif
    s.gloss = _Gloss;
    s.shine = _Shine;
    s.wrap = _Wrap;
    s.rim = _Rim;
    s.glow = Seen(_GlowColor.rgb * s.tint.rgb) * _GlowColor.a;
}
#endif
