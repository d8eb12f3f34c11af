// Outlined text in a mask with soft edges.
shader zk/UI/SoftClipOutline
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
property _SoftClipL float 0
property _SoftClipR float 0
property _SoftClipT float 0
property _SoftClipB float 0
property _OutlineColor color 0 0 0 1
property _OutlineWidth float 1
switch WIDE _OutlineWidth above 2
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
const float RingGap = 2.0, LooksPerUnit = 4.0, LeastLooks = 8.0;
#else
const float RingGap = 1.0, LooksPerUnit = 8.0, LeastLooks = 12.0;
#endif
const float MostRings = 12.0;

// How much of the glyph lies so far away in a direction.
float Strength(vec2 at, float angle, vec2 reach)
{
    vec2 near = at + vec2(cos(angle), sin(angle)) * reach;
    vec2 kept = clamp(near, Uv2.xy, Uv2.zw);
    return texture(_MainTex, kept).a * float(near == kept);
}

// A line around glyphs: the strongest of many looks around each point, on rings so close to each other that no stroke slips through. The second and
// third texture places bound the glyph; the first also tells how many texels a unit has.
vec4 Outlined(vec2 at)
{
    vec2 unit = max(Uv.z, 1.0) / vec2(textureSize(_MainTex, 0));
    vec4 glyph = texture(_MainTex, at);
    float inside = step(Uv2.x, at.x) * step(Uv2.y, at.y) * step(at.x, Uv2.z) * step(at.y, Uv2.w);
    glyph.a *= inside;
    float line = 0.0;
#if defined(LEAN) && !defined(WIDE)
    // The usual line is one ring. Its directions are known beforehand, which halves the work.
    for (int look = 0; look < int(LeastLooks); look++)
        line = max(line, Strength(at, float(look) * 6.2831853 / LeastLooks, _OutlineWidth * unit));
#else
    float gap = max(RingGap, _OutlineWidth / MostRings);
    for (float ring = _OutlineWidth; ring > 0.0; ring -= gap)
    {
        float looks = max(LeastLooks, ceil(min(ring, MostRings) * LooksPerUnit));
        for (float look = 0.0; look < looks; look++)
            line = max(line, Strength(at, look * 6.2831853 / looks, ring * unit));
    }
#endif
    float cover = max(glyph.a, line * _OutlineColor.a);
    vec3 color = mix(_OutlineColor.rgb, glyph.rgb * Tint.rgb, glyph.a);
    return vec4(color, cover * Tint.a);
}

// Fades towards the edges of the mask, over so many units on each side.
float Softly()
{
    vec4 edges = clamp(Inside / max(vec4(_SoftClipL, _SoftClipB, _SoftClipR, _SoftClipT), vec4(0.001)), 0.0, 1.0);
    return edges.x * edges.y * edges.z * edges.w;
}

void main()
{
    vec4 color = Outlined(Uv.xy) * _Color;
    Result = vec4(color.rgb, color.a * Softly());
}
#endif
