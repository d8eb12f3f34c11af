// Text with a line around it, in one draw.
shader zk/UI/OutlineEx
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
property _OutlineColor color 0 0 0 1
property _OutlineWidth float 1
pass main blend=alpha cull=off depth=[_DepthTest] write=off mask=[_ColorMask]
---
#include "flat"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
}
#endif
#ifdef FRAGMENT
#ifdef LEAN
const int Looks = 8;
#else
const int Looks = 18;
#endif

// A line around glyphs: the strongest of many looks around each point. The second and third texture places bound the glyph;
// the first also tells how many texels a unit has.
vec4 Outlined(vec2 at)
{
    vec2 reach = _OutlineWidth * max(Uv.z, 1.0) / vec2(textureSize(_MainTex, 0));
    vec4 glyph = texture(_MainTex, at);
    float inside = step(Uv2.x, at.x) * step(Uv2.y, at.y) * step(at.x, Uv2.z) * step(at.y, Uv2.w);
    glyph.a *= inside;
    float line = 0.0;
    for (int i = 0; i < Looks; i++)
    {
        float angle = float(i) * (6.2831853 / float(Looks));
        vec2 near = at + vec2(cos(angle), sin(angle)) * reach * (Looks > 8 && i % 3 == 2 ? 0.5 : 1.0);
        vec2 kept = clamp(near, Uv2.xy, Uv2.zw);
        line = max(line, texture(_MainTex, kept).a * float(near == kept));
    }
    float cover = max(glyph.a, line * _OutlineColor.a);
    vec3 color = mix(_OutlineColor.rgb, glyph.rgb * Tint.rgb, glyph.a);
    return vec4(color, cover * Tint.a);
}

void main()
{
    Clip();
    Result = Outlined(Uv.xy) * _Color;
}
#endif
