// Text with a line around it, for materials with an _OutlineColor and an _OutlineWidth, and the switch WIDE for widths above 2. Belongs to "flat".
#ifdef FRAGMENT
#ifdef LEAN
const float RingGap = 2.0, TurnsPerUnit = 1.0, LeastTurns = 2.0;
#else
const float RingGap = 1.0, TurnsPerUnit = 2.0, LeastTurns = 3.0;
#endif
const float MostRings = 12.0;

// A line as strong as this gains nothing from more looks.
const float Full = 0.99;

#if defined(LEAN) && !defined(WIDE)
#define THIN
#endif

// How much of the glyph lies at a place; nothing beyond its bounds. For thin lines all is in texels: the nearest one costs half of a filtered look.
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

// The strongest of four looks, crosswise around a point.
float Crosswise(vec2 at, vec2 way, vec2 reach, vec4 bounds)
{
    vec2 along = way * reach, across = vec2(-way.y, way.x) * reach;
    return max(max(Strength(at + along, bounds), Strength(at - along, bounds)), max(Strength(at + across, bounds), Strength(at - across, bounds)));
}

#ifdef THIN
// One ring of eight looks. Corners that are only a texel away count for less, which keeps them round.
float Line(vec2 at, vec2 size, float texelsPerUnit, float line)
{
    float reach = _OutlineWidth * texelsPerUnit;
    vec4 bounds = Uv2 * size.xyxy - vec4(0.0, 0.0, 0.01, 0.01);
    float straight = Crosswise(at * size, vec2(1.0, 0.0), vec2(reach), bounds);
    float slanting = Crosswise(at * size, vec2(0.70710678), vec2(reach), bounds);
    return max(line, max(straight, slanting * min(reach * 0.6, 1.0)));
}
#else
// Rings so close to each other that no stroke slips through, from the outermost inwards. Most points near a stroke need only a few looks.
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

// A line around glyphs: the strongest of many looks around each point. The second and third texture places bound the glyph; the first also tells how
// many texels a unit has.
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
