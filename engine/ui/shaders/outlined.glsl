// Text with an outline, for materials with _OutlineColor and _OutlineWidth. Widths above 2 need the switch WIDE. Include "flat" first.
#ifdef FRAGMENT
#ifdef LEAN
const float RingGap = 2.0, TurnsPerUnit = 1.0, LeastTurns = 2.0;
#else
const float RingGap = 1.0, TurnsPerUnit = 2.0, LeastTurns = 3.0;
#endif
const float MostRings = 12.0;

// When the outline is this opaque, reading further points of the texture wouldn't change it.
const float Full = 0.99;

#if defined(LEAN) && !defined(WIDE)
#define THIN
#endif

// Returns how opaque the glyph is at a point, and 0 outside the glyph's rectangle. For thin outlines all positions are in texels, because reading the
// nearest texel costs half as much as a filtered one.
float Strength(vec2 place, vec4 bounds)
{
    vec2 kept = clamp(place, bounds.xy, bounds.zw);
#ifdef THIN
    float found = texelFetch(_MainTex, ivec2(kept), 0).a;
#else
    float found = textureLod(_MainTex, kept, 0.0).a;
#endif
    return found * float(place == kept);
}

// Returns the most opaque of four points around a position, arranged like a cross.
float Crosswise(vec2 at, vec2 way, vec2 reach, vec4 bounds)
{
    vec2 along = way * reach, across = vec2(-way.y, way.x) * reach;
    return max(max(Strength(at + along, bounds), Strength(at - along, bounds)), max(Strength(at + across, bounds), Strength(at - across, bounds)));
}

#ifdef THIN
// Reads a single ring of eight points. The diagonal points count less when they are only about a texel away, which keeps corners round.
float Line(vec2 at, vec2 size, float texelsPerUnit, float line)
{
    float reach = _OutlineWidth * texelsPerUnit;
    vec4 bounds = Uv2 * size.xyxy - vec4(0.0, 0.0, 0.01, 0.01);
    float straight = Crosswise(at * size, vec2(1.0, 0.0), vec2(reach), bounds);
    float slanting = Crosswise(at * size, vec2(0.70710678), vec2(reach), bounds);
    return max(line, max(straight, slanting * min(reach * 0.6, 1.0)));
}
#else
// Reads several rings of points, from the outermost inwards. They are so close to each other that no part of a letter is missed. Near a letter, a few
// points are usually enough.
float Line(vec2 at, vec2 size, float texelsPerUnit, float line)
{
    float gap = max(RingGap, _OutlineWidth / MostRings);
    for (float ring = _OutlineWidth; ring > 0.0 && line < Full; ring -= gap)
    {
        float turns = max(LeastTurns, ceil(min(ring, MostRings) * TurnsPerUnit));
        float angle = 1.5707963 / turns;
        vec2 turn = vec2(cos(angle), sin(angle)), way = vec2(1.0, 0.0);
        for (float done = 0.0; done < turns && line < Full; done++)
        {
            line = max(line, Crosswise(at, way, ring * texelsPerUnit / size, Uv2));
            way = vec2(way.x * turn.x - way.y * turn.y, way.x * turn.y + way.y * turn.x);
        }
    }
    return line;
}
#endif

// Draws a glyph with its outline: a pixel belongs to the outline if one of many points around it belongs to the glyph. Uv2 holds the glyph's
// rectangle in the texture, and Uv.z the number of texels per unit.
vec4 Outlined(vec2 at)
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    vec4 glyph = texture(_MainTex, at);
    float inside = step(Uv2.x, at.x) * step(Uv2.y, at.y) * step(at.x, Uv2.z) * step(at.y, Uv2.w);
    glyph.a *= inside;
    float line = Line(at, size, max(Uv.z, 1.0), glyph.a);
    float cover = max(glyph.a, line * _OutlineColor.a);
    vec3 color = mix(_OutlineColor.rgb, glyph.rgb * Tint.rgb, glyph.a);
    return vec4(color, cover * Tint.a);
}
#endif
