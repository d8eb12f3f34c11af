/*
 * Shapes a landscape from a height function and turns it into meshes. HeightAt depends on nothing
 * but x and z, and the normals, the cover colours, the water depth and the corners of the meshes
 * are all derived from it, so a change there moves everything together. Make divides the land into
 * square pieces, has MakePiece build each one and lets ForCover choose a material by the colours
 * found in the mesh. MakeWater lays a separate flat sheet over the lake and its outflow.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.World;

/// <summary>
/// The ground of the valley: a lake, a village on flat ground, meadows between them and mountains around. It calculates heights and creates the
/// meshes.
/// </summary>
public sealed class Ground
{
    public const float WaterHeight = 0;

    private const float Reach = 900;
    private const int Cells = 264;
    /// <summary>
    /// Cells must be a multiple of this, or the last pieces would run past the edge. Here 264 / 24
    /// gives 11 by 11 pieces.
    /// </summary>
    private const int CellsInPiece = 24;

    private static readonly Vector2 s_lake = new(50, 34);
    private static readonly Vector2 s_village = new(-34, 52);

    // The path from the meadow in front to the village gate.
    private static readonly Vector2[] s_path = [new(6, -60), new(3, -30), new(-4, -8), new(-3, 12), new(-14, 26), new(-26, 38), new(-34, 52), new(-40, 70)];

    /// <summary>
    /// The steps work on the result of the ones before, so their order decides what wins: village,
    /// mountains, lake, outflow and finally the path.
    /// </summary>
    public static float HeightAt(float x, float z)
    {
        var place = new Vector2(x, z);
        float height = 3.4f + Noise.Layers(x / 70, z / 70, 3) * 5 + Noise.Layers(x / 14, z / 14, 2) * 0.6f;
        height = float.Lerp(6.4f, height, Noise.Step(20, 46, Vector2.Distance(place, s_village)));

        float away = Vector2.Distance(place, new Vector2(0, 40));
        if (away > 110)
            height += Noise.Step(110, 260, away) * (Noise.Layers(x / 90, z / 90, 3) * 16 + 8) + Peaks(x, z) * Noise.Step(130, 240, away);

        // The lake is to the right of the path, and its outflow leads between the mountains.
        float shore = Vector2.Distance(place * new Vector2(0.8f, 1), s_lake * new Vector2(0.8f, 1)) + Noise.Layers(x / 20, z / 20, 2) * 7;
        height = float.Lerp(-5, height, Noise.Step(24, 40, shore));
        // Measures the distance from a winding line around z = 74. West of x = 50 the second term
        // grows quickly: at x = 35 it is already 30, so no channel is cut there.
        float outflow = MathF.Abs(z - 74 - MathF.Sin(x / 60) * 18) * 0.55f + MathF.Max(50 - x, 0) * 2;
        height = float.Lerp(-4, height, Noise.Step(12, 30, outflow));

        // Comes last so that neither water nor mountains can cut the path. On its middle a height
        // of -4 becomes 1.6 and a height of 10 becomes 6.4.
        float onWay = 1 - Noise.Step(1.5f, 7, PathDistance(place));
        return float.Lerp(height, Math.Clamp(height, 1.6f, 6.4f), onWay);
    }

    /// <summary>Steep green mountains with rounded tops, single or in rows.</summary>
    public static float Peaks(float x, float z)
    {
        const float Spacing = 105;
        // Floor is needed for negative places: x = -10 belongs to cell -1, while a plain cast
        // would give 0.
        int cellX = (int)MathF.Floor(x / Spacing), cellZ = (int)MathF.Floor(z / Spacing);
        float bent = Noise.Layers(x / 26, z / 26, 3) * 15, highest = 0;
        for (int j = cellZ - 1; j <= cellZ + 1; j++)
            for (int i = cellX - 1; i <= cellX + 1; i++)
            {
                // These values depend only on the cell, so all places near a mountain agree on its
                // position and size.
                float chance = Noise.At(i * 3 + 0.5f, j * 5 + 0.5f) * 0.5f + 0.5f, other = Noise.At(i * 7 + 0.3f, j * 2 + 0.7f);
                var middle = new Vector2(i + 0.5f + other * 0.6f, j + 0.5f + (chance - 0.5f) * 0.7f) * Spacing;
                // Squaring makes high mountains rare: a chance of 0.5 gives a height of 99, a
                // chance of 1 gives 294.
                float radius = 34 + chance * 34, height = 34 + chance * chance * 260;
                float part = Math.Clamp((Vector2.Distance(new Vector2(x, z), middle) + bent) / radius, 0, 1);
                // Taking the maximum joins neighbours into a row without piling them up. The cube
                // keeps the top round: halfway out, 0.875 of the height is left.
                highest = MathF.Max(highest, height * (1 - part * part * part) * (1 - Noise.Step(0.55f, 1, part)));
            }
        // The roughness grows with the mountain up to a limit of 7 and is 0 where there is none,
        // so flat land stays smooth.
        return highest + Noise.Layers(x / 11, z / 11, 2) * MathF.Min(highest * 0.12f, 7);
    }

    public static Vector3 PlaceAt(float x, float z) => new(x, HeightAt(x, z), z);

    /// <summary>
    /// Compares the heights on both sides of the place. Level ground gives (0, 1, 0), and a larger
    /// span smooths out small bumps.
    /// </summary>
    public static Vector3 NormalAt(float x, float z, float span = 0.8f) => Vector3.Normalize(new Vector3(
        HeightAt(x - span, z) - HeightAt(x + span, z), span * 2, HeightAt(x, z - span) - HeightAt(x, z + span)));

    public static float PathDistance(Vector2 place)
    {
        float nearest = float.MaxValue;
        for (int i = 1; i < s_path.Length; i++)
        {
            var along = s_path[i] - s_path[i - 1];
            // Projects the place onto the section and clamps it to its ends. Two equal neighbours
            // in s_path would cause a division by zero.
            float part = Math.Clamp(Vector2.Dot(place - s_path[i - 1], along) / along.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(place, s_path[i - 1] + along * part));
        }
        return nearest;
    }

    /// <summary>Returns a place on the path, from 0 in the meadow to 1 behind the village.</summary>
    public static Vector2 AlongPath(float part)
    {
        // The limit below 1 keeps index + 1 inside the array. With 8 points, a part of 0.5 gives
        // 3.5, halfway between the points 3 and 4; sections count equally, whatever their length.
        float at = Math.Clamp(part, 0, 0.9999f) * (s_path.Length - 1);
        int index = (int)at;
        return Vector2.Lerp(s_path[index], s_path[index + 1], at - index);
    }

    /// <summary>Creates the whole ground in pieces. The cells are small in the middle and larger towards the mountains.</summary>
    public static void Make(Material material, Transform parent)
    {
        // Shared by all pieces, so that at most eight copies of the material exist, one for each
        // combination.
        var kinds = new Dictionary<(bool, bool, bool), Material>();
        for (int z = 0; z < Cells; z += CellsInPiece)
            for (int x = 0; x < Cells; x += CellsInPiece)
            {
                var piece = new SceneObject("Ground", parent).AddComponent<MeshRenderer>();
                piece.Mesh = MakePiece(x, z);
                piece.SharedMaterial = ForCover(material, piece.Mesh, kinds);
            }
    }

    // Returns a material that only uses the textures which this piece shows.
    private static Material ForCover(Material material, Mesh mesh, Dictionary<(bool, bool, bool), Material> kinds)
    {
        // The limits ignore faint traces, so a piece with hardly any rock, earth or sand counts as
        // having none.
        bool rock = false, earth = false, sand = false;
        foreach (var color in mesh.Colors)
        {
            rock |= color.R > 4;
            earth |= color.G > 38;
            sand |= color.B > 4;
        }

        if (kinds.TryGetValue((rock, earth, sand), out var known))
            return known;
        var own = material.Copy();
        own.SetKeyword("ROCK", rock);
        own.SetKeyword("EARTH", earth);
        own.SetKeyword("SAND", sand);
        return kinds[(rock, earth, sand)] = own;
    }

    public static void MakeWater(Material material, Transform parent)
    {
        var builder = new MeshBuilder();
        const int Count = 60;
        for (int z = 0; z <= Count; z++)
            for (int x = 0; x <= Count; x++)
            {
                // Squaring x packs the columns near the lake: the first is about 0.12 wide, the
                // last about 14.
                var place = new Vector2(float.Lerp(-10, 420, x * x / (float)(Count * Count)), float.Lerp(-20, 150, z / (float)Count));
                float depth = WaterHeight - HeightAt(place.X, place.Y);
                // Red stores the depth and is full from 4.25 down. Where the land is above the
                // water, the clamp gives 0.
                builder.Color = new Color32((byte)Math.Clamp(depth * 60, 0, 255), 0, 0);
                int corner = builder.Add(new Vector3(place.X, WaterHeight, place.Y), Vector3.UnitY, place / 10);
                if (x < Count && z < Count)
                    builder.Quad(corner, corner + Count + 1, corner + Count + 2, corner + 1);
            }

        var water = new SceneObject("Water", parent).AddComponent<MeshRenderer>();
        water.Mesh = builder.Build("Water");
        water.SharedMaterial = material;
        water.Shadows = ShadowCasting.Off;
        water.Owner.Layer = 4;
    }

    private static Mesh MakePiece(int startX, int startZ)
    {
        var builder = new MeshBuilder();
        // One more corner than cells. Neighbouring pieces calculate their common edge from the
        // same places, so heights and normals meet without a seam.
        const int Row = CellsInPiece + 1;
        for (int z = 0; z < Row; z++)
            for (int x = 0; x < Row; x++)
            {
                float worldX = Spread(startX + x), worldZ = Spread(startZ + z) + 30;
                // The span is 0.8 up to 48 from the middle in x and grows to 15 at 900, where the
                // cells are coarse too.
                var normal = NormalAt(worldX, worldZ, MathF.Max(0.8f, MathF.Abs(worldX) / 60));
                builder.Color = Cover(worldX, worldZ, normal);
                int corner = builder.Add(PlaceAt(worldX, worldZ), normal, new Vector2(worldX, worldZ) / 4);
                if (x < CellsInPiece && z < CellsInPiece)
                    builder.Quad(corner, corner + Row, corner + Row + 1, corner + 1);
            }
        return builder.Build("Ground");
    }

    private static float Spread(int line)
    {
        float u = line * 2f / Cells - 1;
        return u * 110 + u * u * u * (Reach - 110);
    }

    // Red is rock, green is earth, blue is sand at the shore. Alpha says how much light from the sky arrives there.
    private static Color32 Cover(float x, float z, Vector3 normal)
    {
        float height = HeightAt(x, z);
        float rock = Noise.Step(0.62f, 0.4f, normal.Y + Noise.Layers(x / 16, z / 16, 3) * 0.34f);
        float path = Noise.Step(2.6f, 1.1f, PathDistance(new Vector2(x, z)) + Noise.Layers(x / 3, z / 3, 2) * 1.2f);
        // The village square counts as trodden earth too, but only up to 0.85.
        path = MathF.Max(path, Noise.Step(17, 12, Vector2.Distance(new Vector2(x, z), s_village) + Noise.Layers(x / 4, z / 4, 2) * 5) * 0.85f);
        float sand = Noise.Step(0.95f, 0.3f, height + Noise.Layers(x / 6, z / 6, 2) * 0.5f);
        float around = (HeightAt(x - 4, z) + HeightAt(x + 4, z) + HeightAt(x, z - 4) + HeightAt(x, z + 4)) / 4;
        // Places lower than their surroundings get less light: 1 below the average gives 0.65, and
        // 0.55 is the least. Hilltops stay at 1.
        float open = Math.Clamp(1 - (around - height) * 0.35f, 0.55f, 1);
        return (Color32)new Color(rock, path, sand, open);
    }
}
