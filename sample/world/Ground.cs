using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.World;

/// <summary>The valley: a lake, a village on its terrace, meadows between them and mountains around. Answers heights and makes the meshes.</summary>
public sealed class Ground
{
    public const float WaterHeight = 0;

    private const float Reach = 900;
    private const int Cells = 240;
    private const int CellsInPiece = 24;

    private static readonly Vector2 s_lake = new(46, 58);
    private static readonly Vector2 s_village = new(-34, 52);

    // The way from the meadow in front to the village gate.
    private static readonly Vector2[] s_path = [new(6, -60), new(3, -30), new(-4, -8), new(-3, 12), new(-14, 26), new(-26, 38), new(-34, 52), new(-40, 70)];

    public static float HeightAt(float x, float z)
    {
        var place = new Vector2(x, z);
        float height = 2.6f + Noise.Layers(x / 70, z / 70, 3) * 5 + Noise.Layers(x / 14, z / 14, 2) * 0.7f;

        float village = Vector2.Distance(place, s_village);
        height = float.Lerp(5.2f, height, Noise.Step(20, 44, village));

        var toLake = (place - s_lake) / new Vector2(1.35f, 1);
        float shore = toLake.Length() + Noise.Layers(x / 22, z / 22, 2) * 9;
        height = float.Lerp(-5, height, Noise.Step(16, 44, shore));

        // The lake runs out between the hills on the right.
        float outflow = MathF.Abs(z - 66 - MathF.Sin(x / 40) * 12) + MathF.Max(40 - x, 0) * 2;
        height = float.Lerp(-3, height, Noise.Step(6, 26, outflow));

        float away = Vector2.Distance(place, new Vector2(0, 40));
        float mountains = Noise.Step(120, 420, away) * (0.25f + 0.75f * Noise.Step(-0.5f, 0.4f, Noise.At(x / 210 + 5, z / 210)));
        height += mountains * (Noise.Ridges(x / 230 + 3, z / 230, 5) * 230 - 20);
        return float.Lerp(height, MathF.Min(height, 3 + Noise.Layers(x / 20, z / 20, 2)), 1 - Noise.Step(1.5f, 6, PathDistance(place)));
    }

    public static Vector3 PlaceAt(float x, float z) => new(x, HeightAt(x, z), z);

    public static Vector3 NormalAt(float x, float z, float span = 0.8f) => Vector3.Normalize(new Vector3(
        HeightAt(x - span, z) - HeightAt(x + span, z), span * 2, HeightAt(x, z - span) - HeightAt(x, z + span)));

    public static float PathDistance(Vector2 place)
    {
        float nearest = float.MaxValue;
        for (int i = 1; i < s_path.Length; i++)
        {
            var along = s_path[i] - s_path[i - 1];
            float part = Math.Clamp(Vector2.Dot(place - s_path[i - 1], along) / along.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(place, s_path[i - 1] + along * part));
        }
        return nearest;
    }

    /// <summary>A place on the way, from 0 in the meadow to 1 behind the village.</summary>
    public static Vector2 AlongPath(float part)
    {
        float at = Math.Clamp(part, 0, 0.9999f) * (s_path.Length - 1);
        int index = (int)at;
        return Vector2.Lerp(s_path[index], s_path[index + 1], at - index);
    }

    /// <summary>The whole land in pieces, fine in the middle and coarse towards the mountains.</summary>
    public static void Make(Material material, Transform parent)
    {
        var kinds = new Dictionary<(bool, bool, bool), Material>();
        for (int z = 0; z < Cells; z += CellsInPiece)
            for (int x = 0; x < Cells; x += CellsInPiece)
            {
                var piece = new SceneObject("Ground", parent).AddComponent<MeshRenderer>();
                piece.Mesh = MakePiece(x, z);
                piece.SharedMaterial = ForCover(material, piece.Mesh, kinds);
            }
    }

    // Each piece reads only the pictures that it shows.
    private static Material ForCover(Material material, Mesh mesh, Dictionary<(bool, bool, bool), Material> kinds)
    {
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
                var place = new Vector2(float.Lerp(-20, 330, x / (float)Count), float.Lerp(0, 150, z / (float)Count));
                float depth = WaterHeight - HeightAt(place.X, place.Y);
                builder.Color = new Color32((byte)Math.Clamp(depth * 60, 0, 255), 0, 0);
                int corner = builder.Add(new Vector3(place.X, WaterHeight, place.Y), Vector3.UnitY, place / 10);
                if (x < Count && z < Count)
                    builder.Quad(corner, corner + Count + 1, corner + Count + 2, corner + 1);
            }

        var water = new SceneObject("Water", parent).AddComponent<MeshRenderer>();
        water.Mesh = builder.Build("Water");
        water.SharedMaterial = material;
        water.Shadows = ShadowCasting.Off;
    }

    private static Mesh MakePiece(int startX, int startZ)
    {
        var builder = new MeshBuilder();
        const int Row = CellsInPiece + 1;
        for (int z = 0; z < Row; z++)
            for (int x = 0; x < Row; x++)
            {
                float worldX = Spread(startX + x), worldZ = Spread(startZ + z) + 30;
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

    // Red: rock, green: trodden earth, blue: sand at the shore, alpha: how open the place is to the sky.
    private static Color32 Cover(float x, float z, Vector3 normal)
    {
        float height = HeightAt(x, z);
        float rock = Noise.Step(0.82f, 0.66f, normal.Y + Noise.Layers(x / 9, z / 9, 2) * 0.08f);
        float path = Noise.Step(2.6f, 1.1f, PathDistance(new Vector2(x, z)) + Noise.Layers(x / 3, z / 3, 2) * 1.2f);
        path = MathF.Max(path, Noise.Step(17, 12, Vector2.Distance(new Vector2(x, z), s_village) + Noise.Layers(x / 4, z / 4, 2) * 5) * 0.85f);
        float sand = Noise.Step(1.3f, 0.35f, height + Noise.Layers(x / 6, z / 6, 2) * 0.5f);
        float around = (HeightAt(x - 4, z) + HeightAt(x + 4, z) + HeightAt(x, z - 4) + HeightAt(x, z + 4)) / 4;
        float open = Math.Clamp(1 - (around - height) * 0.35f, 0.55f, 1);
        return (Color32)new Color(rock, path, sand, open);
    }
}
