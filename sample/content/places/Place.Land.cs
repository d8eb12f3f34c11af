using System.Numerics;
using Client.Scene;
using Engine;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Places;

// The part for the ground, the mountains around it and the water.
internal abstract partial class Place
{
    /// <summary>No navigation area has this name. So objects that are marked with it are only obstacles.</summary>
    protected const string NoArea = "Blocked";

    private const int PieceSize = 20;
    private const float FineLandDistance = 55;
    private const float SkirtDepth = 3;
    private static readonly float[] s_ringsOutside =
        [0, 4, 8, 13, 19, 26, 34, 43, 53, 64, 76, 88, 100, 113, 126, 140, 155, 170, 186, 203, 221, 240, 262, 290, 330];

    private void AddLand()
    {
        int row = width + 1;
        float[] heights = [.. Enumerable.Range(0, row * row).Select(i => HeightAt(i % row, i / row))];
        Add("Ground", "Terrain", default).AddComponent<HeightFieldCollider>().SetHeights(heights, row, 1);

        for (int z = 0; z < width; z += PieceSize)
            for (int x = 0; x < width; x += PieceSize)
            {
                Mesh near = LandMesh(Lines(x, PieceSize, 1), Lines(z, PieceSize, 1)), far = LandMesh(Lines(x, PieceSize, 2.5f), Lines(z, PieceSize, 2.5f));
                Show(Add("Land", "Terrain", default), new Form(near, far, FineLandDistance, kit.LandFor(near)));
            }
    }

    /// <summary>
    /// The mountains consist of eight pieces around the land, so that those behind the camera needn't be drawn. Optionally, a ninth piece lies below
    /// the land itself.
    /// </summary>
    protected void AddMountains(bool alsoBuried = false)
    {
        float[][] bands = [[.. s_ringsOutside.Reverse().Select(ring => -ring)], Lines(0, width, 4), [.. s_ringsOutside.Select(ring => width + ring)]];
        for (int i = 0; i < 9; i++)
        {
            if (i == 4 && !alsoBuried)
                continue;
            Mesh mesh = LandMesh(bands[i % 3], bands[i / 3]);
            Show(Add("Mountains", "Terrain", new Vector3(0, i == 4 ? -SkirtDepth : 0, 0)), new Form(mesh, null, 0, kit.LandFor(mesh))).Shadows = ShadowCasting.Off;
        }
    }

    private void AddBorder()
    {
        const float Height = 120;
        float middle = width / 2f;
        foreach (float side in (ReadOnlySpan<float>)[0.5f, width - 0.5f])
        {
            AirWall(new Vector3(side, Height / 2, middle), new Vector3(1, Height, width));
            AirWall(new Vector3(middle, Height / 2, side), new Vector3(width, Height, 1));
        }
    }

    protected void AirWall(Vector3 middle, Vector3 size)
    {
        SceneObject wall = Add("AirWall", "AirWall", middle);
        wall.AddComponent<BoxCollider>().Size = size;
        wall.AddComponent<NavigationMark>().Area = NoArea;
    }

    /// <summary>
    /// Adds water wherever the land in a rectangle is below the water level. Characters can swim on its surface as far as the land goes.
    /// </summary>
    protected void Water(Vector2 from, Vector2 to, float cell)
    {
        float[] xs = Lines(from.X, to.X - from.X, cell), zs = Lines(from.Y, to.Y - from.Y, cell);
        var builder = new MeshBuilder();
        float[] depths = [.. zs.SelectMany(z => xs.Select(x => WaterLevel - HeightAt(x, z)))];
        for (int i = 0; i < depths.Length; i++)
        {
            builder.Color = new Color32((byte)Math.Clamp(depths[i] * 90, 0, 255), 0, 0);
            builder.Add(new Vector3(xs[i % xs.Length], 0, zs[i / xs.Length]), Vector3.UnitY, default);
        }

        // The surface for swimming only covers cells with water. Otherwise a search for the ground of a hill could find the surface below it.
        var surface = new MeshBuilder();
        for (int i = 0, row = xs.Length; i < depths.Length - row; i++)
        {
            if (i % row == row - 1 || MathF.Max(MathF.Max(depths[i], depths[i + 1]), MathF.Max(depths[i + row], depths[i + row + 1])) <= 0)
                continue;
            builder.Quad(i, i + row, i + row + 1, i + 1);
            float x = xs[i % row], z = zs[i / row];
            if (MathF.Min(x, z) >= 0 && MathF.Max(x, z) + cell <= width)
                surface.Face(new(x, 0, z), new(x, 0, z + cell), new(x + cell, 0, z + cell), new(x + cell, 0, z));
        }

        SceneObject water = Add("Water", "Water", new Vector3(0, WaterLevel, 0));
        Show(water, new Form(builder.Build("water"), null, 0, kit.Water)).Shadows = ShadowCasting.Off;
        var reflection = water.AddComponent<WaterReflection>();
        (reflection.m_TextureSize, reflection.m_ClipPlaneOffset) = (512, 0);
        reflection.m_ReflectLayers = Layers.Mask("Default_IgnoreCam", "Skybox", "Terrain", "Building", "Object", "NPC", "SPC", "User");

        water.AddComponent<MeshCollider>().Mesh = surface.Build("surface");
        water.AddComponent<NavigationMark>().Area = "Water";

        // Removes the ground below deep water from the navigation. Otherwise it would be nearer to a swimmer than the surface.
        const float WadingDepth = 0.9f, Deepest = 20;
        Vector2 low = Vector2.Max(from, Vector2.Zero), high = Vector2.Min(to, new Vector2(width)), middle = (low + high) / 2;
        Hole(new(middle.X, WaterLevel - WadingDepth - Deepest / 2, middle.Y), new(high.X - low.X, Deepest, high.Y - low.Y));
    }

    private static float[] Lines(float from, float length, float step) => [.. Enumerable.Range(0, (int)(length / step) + 1).Select(i => from + i * step)];

    private Mesh LandMesh(float[] xs, float[] zs)
    {
        var builder = new MeshBuilder();
        int row = xs.Length, last = row * (zs.Length - 1);
        var earth = new byte[row * zs.Length];
        for (int i = 0; i < earth.Length; i++)
        {
            AddCorner(i, 0);
            earth[i] = builder.Color.G;
        }

        // Each cell is divided into two triangles. Large cells are divided along the path that crosses them, so that its edges don't look like
        // stairs. Small cells are divided in the same way as the colliders.
        bool isWide = xs[1] - xs[0] > 1;
        for (int i = 0; i < last; i++)
        {
            if (i % row == row - 1)
                continue;
            if (isWide && Math.Abs(earth[i + row] - earth[i + 1]) < Math.Abs(earth[i] - earth[i + row + 1]))
                builder.Quad(i + row, i + row + 1, i + 1, i);
            else
                builder.Quad(i, i + row, i + row + 1, i + 1);
        }

        Skirt(0, 1, row);
        Skirt(row - 1, row, zs.Length);
        Skirt(last + row - 1, -1, row);
        Skirt(last, -row, zs.Length);
        return builder.Build("land");

        int AddCorner(int index, float below)
        {
            float x = xs[index % row], z = zs[index / row];
            Vector3 normal = NormalAt(x, z);
            builder.Color = CoverAt(x, z, normal);
            return builder.Add(At(x, z, -below), normal, new Vector2(x, z) / 4);
        }

        // Adds a vertical strip at an edge. It closes the gaps to neighbouring pieces with other cell sizes.
        void Skirt(int first, int step, int count)
        {
            int lower = AddCorner(first, SkirtDepth);
            for (int i = 1; i < count; i++)
            {
                int next = AddCorner(first + i * step, SkirtDepth);
                builder.Quad(lower, first + (i - 1) * step, first + i * step, next);
                lower = next;
            }
        }
    }

    private Vector3 NormalAt(float x, float z)
    {
        float span = 0.8f + DistanceOutside(x, z) / 30;
        return Vector3.Normalize(new Vector3(HeightAt(x - span, z) - HeightAt(x + span, z), span * 2, HeightAt(x, z - span) - HeightAt(x, z + span)));
    }

    // Red is rock, green is earth, blue is sand at the shore. Alpha says how much light from the sky arrives there.
    private Color32 CoverAt(float x, float z, Vector3 normal)
    {
        float rock = Noise.Step(0.62f, 0.4f, normal.Y + Noise.Layers(x / 16, z / 16, 3) * 0.34f);
        float earth = Noise.Step(2.6f, 1.1f, WayDistance(new Vector2(x, z)) + Noise.Layers(x / 3, z / 3, 2) * 1.2f);

        // Far outside, the vertices are too far apart for such a narrow strip.
        float sand = Noise.Step(0.35f, 0.1f, HeightAt(x, z) - WaterLevel + Noise.Layers(x / 6, z / 6, 2) * 0.05f) * Noise.Step(20, 4, DistanceOutside(x, z));
        return (Color32)new Color(rock, earth, sand, 0.85f + Noise.Layers(x / 9, z / 9, 2) * 0.25f);
    }
}
