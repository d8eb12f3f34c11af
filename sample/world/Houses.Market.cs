using System.Numerics;
using Engine;

namespace Sample.World;

// The part for things on a square: market stalls, benches, a well and a ring around a tree.
public sealed partial class Houses
{
    private static readonly Color32 s_plank = new(104, 72, 50);
    private static readonly Color32 s_canvas = new(240, 228, 204);

    /// <summary>A market stall with a striped roof of cloth. Its counter faces the stall's own -z direction.</summary>
    public static Houses Stall(Color32 stripes)
    {
        const float Width = 3, Depth = 1.6f, Front = -Depth / 2, Back = Depth / 2;
        var stall = new Houses { IsFurniture = true, Cover = new(0, 3, -0.1f, 1.6f) };
        stall.Solids.Add((new Vector3(0, 0.5f, -0.3f), new Vector3(Width, 1, 0.9f)));
        stall._wood.Color = s_plank;
        foreach (float x in (ReadOnlySpan<float>)[-Width / 2, Width / 2])
        {
            stall._wood.Box(new Vector3(x, 1.45f, Front), new Vector3(0.09f, 2.9f, 0.09f));
            stall._wood.Box(new Vector3(x, 1.7f, Back), new Vector3(0.09f, 3.4f, 0.09f));
        }
        stall._wood.Box(new Vector3(0, 0.45f, -0.3f), new Vector3(Width - 0.2f, 0.9f, 0.7f));
        stall._wood.Color = new Color32(128, 90, 62);
        stall._wood.Box(new Vector3(0, 0.94f, -0.3f), new Vector3(Width, 0.08f, 0.9f));
        stall.Awning(Width + 0.5f, new Vector2(Front - 0.5f, 2.8f), new Vector2(Back + 0.15f, 3.5f), stripes);
        stall.Wares(Width);
        stall.Lamp(new Vector3(Width / 2 - 0.35f, 2.5f, Front - 0.1f), 0.17f);
        return stall;
    }

    /// <summary>A low round wall filled with earth. The paving around it has two rings of darker stones.</summary>
    public static Houses TreeRing(float radius)
    {
        const float SlabHeight = 0.015f;
        var ring = new Houses { IsFurniture = true };

        // Three crossing boxes, whose corners lie on the edge of the wall.
        foreach (float turn in (ReadOnlySpan<float>)[22.5f, 45, 67.5f])
        {
            var (z, x) = MathF.SinCos(Angles.ToRadians(turn));
            ring.Solids.Add((new Vector3(0, 0.25f, 0), new Vector3(x, 0, z) * (radius + 0.08f) * 2 + new Vector3(0, 0.5f, 0)));
        }

        ring._stone.Color = new Color32(122, 116, 118);
        ring._stone.Lathe(20, [new(radius, -0.3f), new(radius, 0.36f)]);
        ring._wall.Lathe(20, [new(radius + 0.08f, 0.36f), new(radius + 0.08f, 0.5f)]);
        ring._wall.Lathe(20, [new(radius + 0.08f, 0.5f), new(radius - 0.3f, 0.5f)]);
        ring._stone.Color = new Color32(150, 146, 142);
        ring._stone.Lathe(28, [new(radius * 1.9f, SlabHeight), new(radius * 1.62f, SlabHeight)]);
        ring._stone.Lathe(28, [new(radius * 2.9f, SlabHeight), new(radius * 2.72f, SlabHeight)]);
        ring._wood.Color = new Color32(96, 72, 50);
        ring._wood.Lathe(20, [new(radius - 0.3f, 0.46f), new(0, 0.56f)]);
        return ring;
    }

    /// <summary>A plank on two stone feet.</summary>
    public static Houses Bench()
    {
        var bench = new Houses { IsFurniture = true };
        bench.Solids.Add((new Vector3(0, 0.24f, 0), new Vector3(1.8f, 0.48f, 0.45f)));
        foreach (float x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            bench._stone.Box(new Vector3(x, 0.18f, 0), new Vector3(0.22f, 0.4f, 0.4f), 0.5f);
        bench._wood.Color = s_plank;
        bench._wood.Box(new Vector3(0, 0.43f, 0), new Vector3(1.8f, 0.1f, 0.45f));
        return bench;
    }

    /// <summary>
    /// A round well with a beam and a bucket. It has no roof, because a roof at this height would be between the camera and the people on the square.
    /// </summary>
    public static Houses Well()
    {
        var well = new Houses { IsFurniture = true, IsOpen = true };
        well.Solids.Add((new Vector3(0, 0.45f, 0), new Vector3(1.7f, 0.9f, 1.7f)));
        well._stone.Color = new Color32(196, 190, 180);
        well._stone.Lathe(14, [new(1, -0.2f), new(0.95f, 0.8f), new(1.04f, 0.8f), new(1.04f, 0.92f), new(0.78f, 0.92f), new(0.76f, 0.1f)]);
        well._wood.Color = new Color32(34, 62, 76);
        well._wood.Lathe(14, [new(0.78f, 0.34f), new(0, 0.34f)]);
        foreach (float x in (ReadOnlySpan<float>)[-0.91f, 0.91f])
            well.Post(new Vector3(x, 0.9f, 0), 1.5f, 0.08f);
        well._wood.Color = s_plank;
        well._wood.Box(new Vector3(0, 2.4f, 0), new Vector3(2.3f, 0.14f, 0.2f));
        well._wood.Box(new Vector3(0.2f, 1.8f, 0), new Vector3(0.03f, 1.2f, 0.03f));
        well._wood.Place = Matrix4x4.CreateTranslation(0.2f, 0.98f, 0);
        well._wood.Lathe(8, [new(0.13f, 0), new(0.17f, 0.28f), new(0.14f, 0.24f), new(0, 0.2f)]);
        well._wood.Place = Matrix4x4.Identity;
        return well;
    }

    // Adds a sloping roof of striped cloth, from its front edge to its back edge (z and height of each). A short strip of cloth hangs down in front.
    private void Awning(float width, Vector2 front, Vector2 back, Color32 stripes)
    {
        const int Stripes = 7;
        const float Fall = 0.24f;
        for (int i = 0; i < Stripes; i++)
        {
            _wood.Color = i % 2 == 0 ? stripes : s_canvas;
            float left = (i / (float)Stripes - 0.5f) * width, right = left + width / Stripes;
            Vector3 frontLeft = new(left, front.Y, front.X), frontRight = new(right, front.Y, front.X);
            Cloth(frontLeft, new(left, back.Y, back.X), new(right, back.Y, back.X), frontRight);
            Cloth(frontLeft - new Vector3(0, Fall, 0), frontLeft, frontRight, frontRight - new Vector3(0, Fall, 0));
        }
    }

    // Sunlight shines through the cloth, so its underside is lit like the top.
    private void Cloth(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        int top = _wood.VertexCount;
        _wood.Face(a, b, c, d);
        _wood.Quad(top + 3, top + 2, top + 1, top);
    }

    // Adds baskets of fruit and jars on the counter, and boxes next to it.
    private void Wares(float width)
    {
        ReadOnlySpan<Color32> fruit = [new(222, 92, 48), new(236, 176, 62), new(126, 166, 70)];
        for (int i = 0; i < fruit.Length; i++)
        {
            var basket = new Vector3(-width / 2 + 0.45f + i * 0.58f, 0.98f, -0.42f);
            _wood.Color = new Color32(186, 144, 88);
            _wood.Place = Matrix4x4.CreateTranslation(basket);
            _wood.Lathe(8, [new(0.18f, 0), new(0.25f, 0.15f), new(0, 0.12f)]);
            _wood.Color = fruit[i];
            foreach (var (x, y, z) in (ReadOnlySpan<(float, float, float)>)[(-0.1f, 0.17f, -0.06f), (0.09f, 0.17f, -0.08f), (0, 0.17f, 0.1f), (0, 0.27f, -0.01f)])
            {
                _wood.Place = Matrix4x4.CreateTranslation(basket + new Vector3(x, y, z));
                _wood.Lathe(6, [new(0, -0.09f), new(0.09f, 0), new(0, 0.09f)]);
            }
        }

        for (int i = 0; i < 3; i++)
        {
            _wood.Color = i % 2 == 0 ? s_blue : new Color32(150, 78, 52);
            _wood.Place = Matrix4x4.CreateTranslation(width / 2 - 0.35f - i * 0.34f, 0.98f, -0.2f);
            _wood.Lathe(8, [new(0.07f, 0), new(0.15f, 0.14f), new(0.12f, 0.28f), new(0.06f, 0.32f), new(0.09f, 0.38f), new(0, 0.36f)]);
        }

        _wood.Place = Matrix4x4.Identity;
        _wood.Color = s_plank;
        _wood.Box(new Vector3(width / 2 + 0.45f, 0.28f, -0.1f), new Vector3(0.6f, 0.56f, 0.6f));
        _wood.Color = new Color32(122, 86, 58);
        _wood.Box(new Vector3(width / 2 + 0.42f, 0.74f, -0.05f), new Vector3(0.45f, 0.36f, 0.45f));
    }
}
