// Text with a line around it, for materials with an _OutlineColor and an _OutlineWidth, and the switch WIDE for widths above 2. Belongs to "flat".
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
#endif
