/*
 * Fills a TerrainGrass component with the ground heights of square cells, one height per square
 * metre, and a texture that tints the grass. SowGrass asks GrassCellAt for each cell and drops
 * those without free ground. IsFree looks at the places taken so far, so call SowGrass after
 * everything that reserves ground.
 */
using System.Numerics;
using Client.Scene;
using Engine;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Places;

// The part that covers all free areas with grass.
internal abstract partial class Place
{
    private const int GrassCell = 10;

    protected void SowGrass()
    {
        var grass = Add("Grass", "SmallObject", default).AddComponent<TerrainGrass>();
        (grass.m_TerrainSize, grass.m_GridSize, grass.m_GrassInfoTexture) = (width, GrassCell, GrassLight());
        (grass.m_GrassMesh, grass.m_GrassMesh_Mid, grass.m_GrassMesh_Low) = (kit.Tufts[0], kit.Tufts[1], kit.Tufts[2]);
        grass.m_GrassMat = grass.m_GrassMat_Mid = grass.m_GrassMat_Low = kit.Grass;
        // Whole division: a width of 140 gives 14 * 14 cells. If the width isn't a multiple of
        // GrassCell, the rest at the far edges stays bare.
        int cells = width / GrassCell;
        grass.m_SavedGrids = [.. Enumerable.Range(0, cells * cells).Select(i => GrassCellAt(i / cells, i % cells)).OfType<TerrainGrassGrid>()];
    }

    private TerrainGrassGrid? GrassCellAt(int x, int z)
    {
        float[] heights = new float[GrassCell * GrassCell];
        for (int i = 0; i < heights.Length; i++)
        {
            // Samples the middle of each square metre, with z running fastest. Index 23 is 2.5 m
            // along x and 3.5 m along z from the cell's corner.
            var spot = new Vector2(x * GrassCell + i / GrassCell + 0.5f, z * GrassCell + i % GrassCell + 0.5f);
            heights[i] = IsFree(spot, 0) ? HeightAt(spot.X, spot.Y) : TerrainGrass.GrassHeightInvalid;
        }

        // Leaves the marker for bare spots out of the minimum and maximum. This needs real heights
        // to be above GrassHeightInvalid.
        float[] grown = Array.FindAll(heights, height => height > TerrainGrass.GrassHeightInvalid);
        return grown.Length == 0 ? null
            : new TerrainGrassGrid { x = (ushort)x, z = (ushort)z, heights = heights, height_min = grown.Min(), height_max = grown.Max() };
    }

    // A texture with drier and greener areas.
    private Texture2D GrassLight()
    {
        var light = new Texture2D(width, width, name: "grass light") { Wrap = TextureWrap.Clamp };
        for (int i = 0; i < light.Pixels.Length; i++)
        {
            // One pixel covers one metre. The whole division i / width gives the row before 8f
            // turns the result into a fraction.
            float dry = Noise.Step(-0.3f, 0.3f, Noise.Layers(i % width / 8f, i / width / 8f, 2));
            light.Pixels[i] = (Color32)Color.Lerp(new Color(0.78f, 0.9f, 0.86f), Color.White, dry);
        }

        light.Apply();
        return light;
    }
}
