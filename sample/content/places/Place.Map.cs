/*
 * Paints a picture of the place from above, pixel by pixel, from the same heights, ways and
 * reserved circles that the land and plants use. MapColorAt lays things, ways, light and water
 * over the grass colour in that order, so water hides what lies under it. Call PaintMap after the
 * place is furnished, since objects show up through _taken.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.Content.Places;

// The part that paints the place for the minimap. North is at the top, and the light comes from the north-west.
internal abstract partial class Place
{
    private const int MapPixelsPerMetre = 3;

    private static readonly Color s_mapGrass = new(0.47f, 0.6f, 0.4f), s_mapWay = new(0.87f, 0.8f, 0.62f);
    private static readonly Color s_mapWater = new(0.36f, 0.6f, 0.72f), s_mapThing = new(0.27f, 0.36f, 0.3f);

    public Texture2D PaintMap()
    {
        int size = Width * MapPixelsPerMetre;
        var map = new Texture2D(size, size, name: "map_" + Name) { Wrap = TextureWrap.Clamp };
        // Each pixel goes through all of _taken. A width of 140 already means 420 * 420 pixels.
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
                map.SetPixel(x, y, (Color32)MapColorAt(new Vector2(x + 0.5f, y + 0.5f) / MapPixelsPerMetre));
        return map;
    }

    private Color MapColorAt(Vector2 spot)
    {
        float height = HeightAt(spot.X, spot.Y);
        // Compares with a point to the south-east. If that is higher, the ground here faces
        // north-west and is brightened.
        float slope = HeightAt(spot.X + 0.5f, spot.Y - 0.5f) - height;
        // Negative inside a circle shrunk to 70% of its radius. The default of 1 means "not at a
        // thing" and keeps Min from throwing when nothing is taken.
        float toThing = _taken.Select(taken => Vector2.Distance(spot, taken.Item1) - taken.Item2 * 0.7f).DefaultIfEmpty(1).Min();

        var color = Color.Lerp(s_mapGrass, s_mapThing, Math.Clamp(-toThing * 3, 0, 0.6f));
        // Full colour up to about 1.5 m from the middle of the way, fading out at 1.8 m.
        color = Color.Lerp(color, s_mapWay, Math.Clamp((1.8f - WayDistance(spot)) * 3, 0, 1));
        color = Color.Lerp(color, slope > 0 ? Color.White : Color.Black, MathF.Min(MathF.Abs(slope) * 0.6f, 0.35f));
        return Color.Lerp(color, s_mapWater, Math.Clamp((WaterLevel - height) * 6, 0, 1));
    }
}
