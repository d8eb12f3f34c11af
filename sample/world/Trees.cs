using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.World;

/// <summary>Creates trees with a trunk, some branches, and leaves on flat rectangles that are lit as if the treetop were round.</summary>
public static class Trees
{
    private const int MostBlades = 26, FewerBlades = 11, LeastBlades = 6;

    /// <summary>Creates a broad-leaved tree. Sub-mesh 0 is the wood, sub-mesh 1 the leaves.</summary>
    /// <param name="isFar">Creates a simpler trunk with fewer sides, for trees that are only seen from a distance.</param>
    public static Mesh Broad(int seed, float height, int cards, bool isFar = false)
    {
        var random = new Random(seed);
        var builder = new MeshBuilder { Color = new Color32(255, 255, 255, 0) };
        float trunk = height * 0.45f;
        var lean = new Vector3(random.NextSingle() - 0.5f, 0, random.NextSingle() - 0.5f) * height * 0.12f;
        Limb(builder, Vector3.Zero, lean + new Vector3(0, trunk, 0), height * 0.045f, height * 0.028f, isFar ? 4 : 7, isFar);

        var crowns = new List<(Vector3 Middle, float Size)> { (lean * 0.2f + new Vector3(0, height * 0.74f, 0), height * 0.27f) };
        for (int i = 0; i < 5; i++)
        {
            float angle = i * MathF.Tau / 5 + random.NextSingle();
            var bough = lean + new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * height * 0.24f + new Vector3(0, height * (0.5f + random.NextSingle() * 0.16f), 0);
            Limb(builder, lean * 0.8f + new Vector3(0, trunk * (0.7f + random.NextSingle() * 0.25f), 0), bough, height * 0.02f, height * 0.008f, isFar ? 3 : 5, isFar);
            crowns.Add((bough, height * (0.15f + random.NextSingle() * 0.06f)));
        }

        builder.NextPart();
        var heart = new Vector3(lean.X, height * 0.55f, lean.Z);
        float total = crowns.Sum(c => c.Size * c.Size);
        foreach (var (middle, size) in crowns)
            Crown(builder, random, middle, size, (int)(cards * size * size / total), heart, height, isFar);
        return builder.Build("Tree");
    }

    /// <summary>Creates a slim conifer with several layers of hanging branches.</summary>
    public static Mesh Conifer(int seed, float height, int tiers)
    {
        var random = new Random(seed);
        var builder = new MeshBuilder { Color = new Color32(255, 255, 255, 0) };
        Limb(builder, Vector3.Zero, new Vector3(0, height * 0.95f, 0), height * 0.025f, height * 0.004f, 5);
        builder.NextPart();
        float toNext = height * 0.8f / tiers;
        for (int tier = 0; tier < tiers; tier++)
        {
            float part = tier / (float)tiers;
            float radius = height * 0.2f * (1.05f - part), y = height * (0.16f + part * 0.8f);
            for (int i = 0; i < 6; i++)
            {
                float angle = (i + (tier & 1) * 0.5f + random.NextSingle() * 0.3f) * MathF.Tau / 6;
                var outwards = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
                var across = new Vector3(-outwards.Z, 0, outwards.X) * radius * 0.62f;
                var normal = (outwards * 0.7f + Vector3.UnitY * 0.6f).Normalized();
                byte shade = (byte)(150 + 90 * part + random.Next(15));
                Vector3 inner = new(0, y + MathF.Max(radius * 0.35f, toNext), 0), outer = outwards * radius + new Vector3(0, y - radius * 0.28f, 0);
                Card(builder, inner - across, inner + across, outer + across, outer - across, normal, normal, new Color32(shade, shade, shade, 120));
            }
        }
        return builder.Build("Conifer");
    }

    /// <summary>Creates a bush with leaves close to the ground.</summary>
    public static Mesh Bush(int seed, float size, int cards)
    {
        var builder = new MeshBuilder();
        Crown(builder, new Random(seed), new Vector3(0, size * 0.3f, 0), size * 0.5f, cards, Vector3.Zero, size);
        return builder.Build("Bush");
    }

    /// <summary>Returns tufts of grass for near to far. The fewer blades they have, the wider these are.</summary>
    public static Mesh[] Tufts() => [Blades(MostBlades, 0.04f), Blades(FewerBlades, 0.055f), Blades(LeastBlades, 0.07f)];

    /// <summary>
    /// Creates single blades of grass on a square metre. Alpha says how freely a vertex moves. The simpler tufts consist of the first blades of the
    /// full one. The other blades disappear earlier at a distance; the x texture coordinate says how much earlier, as a part of that distance.
    /// </summary>
    private static Mesh Blades(int count, float halfWidth)
    {
        var random = new Random(5);
        var builder = new MeshBuilder();
        for (int i = 0; i < count; i++)
        {
            // With this formula the first blades are always evenly spread, whatever their number is.
            Vector3 foot = Level(i * 0.75488f % 1 * MathF.Tau) * (0.62f * MathF.Sqrt((i + 0.5f) * 0.56984f % 1)) - new Vector3(0, 0.06f, 0);
            Vector3 side = Level(random.NextSingle() * MathF.Tau) * halfWidth;
            Vector3 tip = foot + Level(random.NextSingle() * MathF.Tau) * 0.11f + new Vector3(0, 0.24f + random.NextSingle() * 0.2f, 0);
            var uv = new Vector2(i < LeastBlades ? 0 : i < FewerBlades ? 0.25f : 0.5f, 0);
            builder.Color = new Color32(66, 95, 42, 0);
            int left = builder.Add(foot - side, Vector3.UnitY, uv), right = builder.Add(foot + side, Vector3.UnitY, uv);
            builder.Color = new Color32((byte)random.Next(112, 160), (byte)random.Next(146, 172), 72);
            builder.Triangle(left, builder.Add(tip, Vector3.UnitY, uv), right);
        }
        return builder.Build("Blades");

        static Vector3 Level(float angle) => new(MathF.Cos(angle), 0, MathF.Sin(angle));
    }

    /// <summary>Creates a boulder that is half in the ground.</summary>
    public static Mesh Boulder(int seed)
    {
        var builder = new MeshBuilder();
        const int Around = 14, Rings = 9;
        for (int ring = 0; ring <= Rings; ring++)
            for (int i = 0; i <= Around; i++)
            {
                float up = MathF.PI * (ring / (float)Rings - 0.5f), angle = i % Around * MathF.Tau / Around;
                var way = new Vector3(MathF.Cos(up) * MathF.Sin(angle), MathF.Sin(up), MathF.Cos(up) * MathF.Cos(angle));
                float size = 0.62f + Noise.Layers(way.X * 1.7f + seed * 9, way.Z * 1.7f + way.Y * 1.3f, 3) * 0.55f;
                int corner = builder.Add(way * size * new Vector3(1.25f, 0.85f, 1), way, new Vector2(i / (float)Around * 2, ring / (float)Rings));
                if (ring < Rings && i < Around)
                    builder.Quad(corner, corner + 1, corner + Around + 2, corner + Around + 1);
            }
        return builder.Build("Boulder", ownNormals: false);
    }

    private static void Crown(MeshBuilder builder, Random random, Vector3 middle, float size, int cards, Vector3 heart, float height, bool isFar = false)
    {
        // The fewer rectangles there are, the larger they must be to fill the ball. They are limited so that none sticks out of it.
        float reach = size * Math.Clamp(2.3f / MathF.Sqrt(cards), 0.55f, 0.85f), spread = size, ruffle = 0.5f, steepness = 1;

        // For distant trees there are too few rectangles for that. They stand upright around the middle, so that one always faces the camera and
        // covers those that are seen from the side.
        if (isFar)
            (reach, spread, ruffle, steepness) = (size * 0.95f, size * 0.48f, 0.2f, 0.5f);
        for (int i = 0; i < cards; i++)
        {
            // They are spread evenly over the ball, so that there are no gaps.
            float y = (1 - (i + 0.5f) * 2 / cards) * steepness, around = MathF.Sqrt(1 - y * y), angle = i * 2.39996f;
            var away = new Vector3(MathF.Cos(angle) * around, y, MathF.Sin(angle) * around);
            var place = middle + away * spread * new Vector3(1, 0.78f, 1) * (0.7f + random.NextSingle() * 0.25f);
            var normal = (place - heart).Normalized();
            var facing = (away + new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * ruffle).Normalized();

            // Their fronts point outwards, so that those on the far side needn't be drawn.
            if (Vector3.Dot(facing, away) > 0)
                facing = -facing;
            var right = Vector3.Cross(MathF.Abs(facing.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, facing).Normalized();
            var turn = Quaternion.CreateFromAxisAngle(facing, random.NextSingle() * MathF.Tau);
            right = Vector3.Transform(right, turn) * reach;
            var up = Vector3.Cross(facing, right);
            float open = Math.Clamp(0.62f + (place.Y - height * 0.45f) / height * 0.75f + y * 0.12f, 0.55f, 1);
            byte shade = (byte)(255 * open);
            Card(builder, place - right - up, place - right + up, place + right + up, place + right - up, normal, normal, new Color32(shade, shade, shade, (byte)(90 + 100 * open)));
        }
    }

    private static void Card(MeshBuilder builder, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 inner, Vector3 outer, Color32 color)
    {
        builder.Color = color;
        builder.Quad(builder.Add(a, inner, new Vector2(0, 0)), builder.Add(b, inner, new Vector2(0, 1)), builder.Add(c, outer, new Vector2(1, 1)), builder.Add(d, outer, new Vector2(1, 0)));
    }

    private static void Limb(MeshBuilder builder, Vector3 from, Vector3 to, float thick, float thin, int around, bool isStraight = false)
    {
        var along = to - from;
        float length = along.Length();
        var turn = Rotations.Look(along, MathF.Abs(along.Normalized().Y) > 0.95f ? Vector3.UnitZ : Vector3.UnitY) * Rotations.FromEuler(90, 0, 0);
        builder.Place = Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(from);
        builder.Lathe(around, isStraight
            ? [new(thick * 1.15f, -0.1f * length), new(thin, length)]
            : [new(thick * 1.5f, -0.1f * length), new(thick, 0.12f * length), new((thick + thin) / 2, 0.55f * length), new(thin, length)]);
        builder.Place = Matrix4x4.Identity;
    }
}
