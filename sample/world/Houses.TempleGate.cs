/*
 * Builds the meshes of a temple gate, lanterns with their post, and a round terrace from boxes,
 * turned profiles and flat rings. Each public method creates a Houses, adds shapes to its
 * builders, partly through private helpers, and returns it. A builder's current Color and Place
 * count for the shapes added next, so the order of assignments and calls matters. The helpers
 * reset a Place they changed to identity, but leave Color at the last value they set.
 */
using System.Numerics;
using Engine;

namespace Sample.World;

// The part for the large gate in front of a temple, and for lanterns.
public sealed partial class Houses
{
    /// <summary>
    /// The training equipment uses red, blue and gold too, so a change here also recolours targets,
    /// spears and banners.
    /// </summary>
    private static readonly Color32 s_red = new(168, 46, 34);
    private static readonly Color32 s_blue = new(38, 74, 104);
    private static readonly Color32 s_green = new(44, 104, 84);
    private static readonly Color32 s_gold = new(232, 186, 98);

    /// <summary>Four posts with three roofs on a terrace at height 0. Stairs lead down to the front.</summary>
    public static Houses TempleGate(int steps)
    {
        var gate = new Houses();
        gate.Terrace(steps);
        // Posts and beams must move together: the middle beams are 4.6 wide and span the inner
        // posts at -2.3 and 2.3, and the side beams, 2.8 wide around 3.7, span 2.3 to 5.1.
        foreach (float x in (ReadOnlySpan<float>)[-5.1f, -2.3f, 2.3f, 5.1f])
            gate.GatePost(x, MathF.Abs(x) < 3 ? 5.3f : 3.9f);
        gate.GateBeams(0, 4.6f, 4.1f);
        gate.GateBeams(-3.7f, 2.8f, 2.95f);
        gate.GateBeams(3.7f, 2.8f, 2.95f);
        gate.GateRoof(0, 5.55f, 7.2f, 1.75f, 2.2f);
        gate.GateRoof(-4.15f, 4.25f, 3.9f, 1.15f, 0.9f);
        gate.GateRoof(4.15f, 4.25f, 3.9f, 1.15f, 0.9f);
        return gate;
    }

    /// <summary>A round lantern that hangs down from the origin.</summary>
    public static Houses Lantern()
    {
        var lantern = new Houses();
        lantern._wood.Color = new Color32(70, 40, 26);
        lantern._wood.Box(new Vector3(0, -0.14f, 0), new Vector3(0.03f, 0.28f, 0.03f));
        lantern.Paper(Matrix4x4.CreateTranslation(0, -0.62f, 0), sides: 14);
        // Paper has reset Place, so the tassel must set it again. Its tip is at -0.62 - 0.95 =
        // -1.57.
        lantern._wood.Place = Matrix4x4.CreateTranslation(0, -0.62f, 0);
        lantern._wood.Color = new Color32(190, 40, 30);
        lantern._wood.Lathe(6, [new(0.07f, -0.95f), new(0.05f, -0.6f), new(0.02f, -0.36f)]);
        return lantern;
    }

    // Adds the round body of a lantern between two golden rings. It is 0.74 wide.
    private void Paper(Matrix4x4 place, int sides)
    {
        _lamp.Place = _wood.Place = place;
        // Colours go by profile point: 0 and 5 are the dark ends, 2 and 3 the bright middle.
        // Another point needs new indices here.
        _lamp.Lathe(sides, [new(0.16f, -0.31f), new(0.29f, -0.22f), new(0.37f, -0.06f), new(0.37f, 0.06f), new(0.29f, 0.22f), new(0.16f, 0.31f)],
            colors: ring => ring is 0 or 5 ? new Color32(214, 66, 34) : ring is 1 or 4 ? new Color32(246, 108, 52) : new Color32(255, 168, 92));
        _wood.Color = s_gold;
        foreach (float y in (ReadOnlySpan<float>)[-0.36f, 0.31f])
            _wood.Lathe(sides - 4, [new(0.14f, y), new(0.19f, y), new(0.19f, y + 0.06f), new(0, y + 0.07f)]);
        _lamp.Place = _wood.Place = Matrix4x4.Identity;
    }

    /// <summary>A post with an arm to its right. A lantern can hang from (0.62, 2.72, 0).</summary>
    public static Houses LanternPost()
    {
        var post = new Houses();
        post._stone.Lathe(8, [new(0.26f, -0.2f), new(0.26f, 0.12f), new(0.16f, 0.26f)]);
        post._wood.Color = new Color32(96, 44, 32);
        post._wood.Lathe(8, [new(0.09f, 0.1f), new(0.07f, 3), new(0, 3.05f)]);
        // The lower side of the arm is at 2.76 - 0.04 = 2.72, the height where a lantern hangs.
        post._wood.Box(new Vector3(0.3f, 2.76f, 0), new Vector3(0.9f, 0.08f, 0.08f), 0.5f);
        post._wood.Color = s_gold;
        post._wood.Box(new Vector3(0.76f, 2.76f, 0), new Vector3(0.04f, 0.1f, 0.1f), 0.5f);
        return post;
    }

    /// <summary>A round stone terrace at height 0. The low wall is at its back, and it faces its own -z direction.</summary>
    public static Houses RoundTerrace(float radius)
    {
        const float Width = 1.5f, Reach = 1.25f;
        var terrace = new Houses();
        terrace._stone.Color = new Color32(150, 150, 158);
        terrace._stone.Lathe(64, [new(radius + 0.5f, -3), new(radius + 0.5f, 0)]);
        float outer = radius + 0.5f;
        // Each ring starts where the last one ended, so the radii must fall and end at 0. With
        // radius 10 the edges are 10.5, 9.3, 9, 5, 4.7 and 0.
        foreach (var (inner, shade) in (ReadOnlySpan<(float, byte)>)[(radius * 0.93f, 176), (radius * 0.9f, 112), (radius * 0.5f, 160), (radius * 0.47f, 112), (0, 168)])
        {
            terrace._stone.Color = new Color32(shade, shade, (byte)(shade + 10));
            terrace.Pave(outer, inner);
            outer = inner;
        }

        terrace._stone.Color = new Color32(206, 202, 194);
        // Angle 0 is at (0, 0, -radius) and positive angles turn towards +x, so the wall is
        // centred on -z.
        Vector3 Foot(float angle) => new(MathF.Sin(angle) * radius, 0, -MathF.Cos(angle) * radius);
        // A step is the angle of one rail, and Reach the largest angle to each side. With radius
        // 10 the step is 0.15, and 1.25 / 0.15 = 8.3 is cut to 8, so there are 17 posts and 16
        // rails.
        float step = Width / radius;
        int count = (int)(Reach / step);
        for (int i = -count; i <= count; i++)
        {
            terrace.RailPost(Foot(i * step));
            if (i == count)
                break;
            float middle = (i + 0.5f) * step;
            // The rail is turned along the circle first and then moved. It is slightly longer than
            // the straight gap between its posts, so its ends stay inside them.
            terrace._stone.Place = Matrix4x4.CreateRotationY(-middle) * Matrix4x4.CreateTranslation(Foot(middle));
            terrace._stone.Box(new Vector3(0, 0.52f, 0), new Vector3(Width, 0.13f, 0.16f), 0.5f);
            terrace._stone.Box(new Vector3(0, 0.2f, 0), new Vector3(Width, 0.34f, 0.1f), 0.5f);
            terrace._stone.Place = Matrix4x4.Identity;
        }
        return terrace;
    }

    // Adds a flat ring. The stone texture lies straight instead of following the circle.
    private void Pave(float outer, float inner)
    {
        const int Sides = 64;
        int first = _stone.VertexCount;
        // The last pair of points repeats the first position, so 65 pairs make 64 quads without
        // wrapping the index. Outer points have even offsets from first, inner ones odd.
        for (int i = 0; i <= Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            foreach (float away in (ReadOnlySpan<float>)[outer, inner])
                _stone.Add(new Vector3(sin * away, 0, cos * away), Vector3.UnitY, new Vector2(sin, cos) * away * 0.3f);
        }
        for (int corner = first; corner < first + Sides * 2; corner += 2)
            _stone.Quad(corner, corner + 2, corner + 3, corner + 1);
    }

    private void Terrace(int steps)
    {
        const float Rise = 0.2f, Tread = 0.42f, Front = -2.6f;
        float drop = steps * Rise;
        _stone.Color = new Color32(226, 222, 214);
        _stone.Box(new Vector3(0, -0.12f, 0), new Vector3(15.4f, 0.24f, -Front * 2 + 0.3f), 0.35f);
        _stone.Color = new Color32(176, 174, 172);
        // The body runs from -0.1, inside the slab above it, to 1.3 below the foot of the stairs.
        _stone.Box(new Vector3(0, -drop / 2 - 0.7f, 0), new Vector3(15, drop + 1.2f, -Front * 2), 0.3f);
        for (int i = 0; i < steps; i++)
        {
            byte shade = (byte)(214 - i % 2 * 16);
            _stone.Color = new Color32(shade, shade, (byte)(shade - 6));
            float top = -(i + 1) * Rise;
            // Each step is a block 1.2 high, so no gap opens beneath it, and 0.06 deeper than its
            // tread, so neighbours overlap.
            _stone.Box(new Vector3(0, top - 0.6f, Front - (i + 0.5f) * Tread), new Vector3(4.4f, 1.2f, Tread + 0.06f), 0.45f);
        }

        // The sloping sides of the stairs, with a low wall of posts and rails that continues along the edge.
        _stone.Color = new Color32(206, 202, 194);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i <= steps; i += 3)
                RailPost(new Vector3(side * 2.45f, -i * Rise, Front - i * Tread));
            float length = MathF.Sqrt(drop * drop + steps * Tread * steps * Tread);
            // The stairs fall towards -z, so the negative angle lifts the +z end. With 10 steps
            // the slope drops 2 over 4.2, and length is 4.65.
            _stone.Place = Matrix4x4.CreateRotationX(-MathF.Atan2(drop, steps * Tread)) * Matrix4x4.CreateTranslation(side * 2.45f, -drop / 2 + 0.42f, Front - steps * Tread / 2);
            _stone.Box(Vector3.Zero, new Vector3(0.16f, 0.3f, length), 0.5f);
            _stone.Box(new Vector3(0, -0.55f, 0), new Vector3(0.34f, 0.5f, length), 0.5f);
            _stone.Place = Matrix4x4.Identity;
            for (int i = 0; i < 4; i++)
                RailPost(new Vector3(side * (3.9f + i * 1.15f), 0, Front));
            _stone.Box(new Vector3(side * 5, 0.42f, Front), new Vector3(5, 0.3f, 0.14f), 0.5f);
        }
    }

    /// <summary>
    /// Uses the stone colour the caller has set. Place must be identity on entry, because the shaft
    /// is placed by foot alone; it is identity again on return.
    /// </summary>
    private void RailPost(Vector3 foot)
    {
        _stone.Box(foot + new Vector3(0, 0.36f, 0), new Vector3(0.24f, 0.92f, 0.24f), 0.6f);
        _stone.Place = Matrix4x4.CreateTranslation(foot + new Vector3(0, 0.82f, 0));
        _stone.Lathe(8, [new(0.09f, 0), new(0.15f, 0.08f), new(0.13f, 0.2f), new(0, 0.3f)]);
        _stone.Place = Matrix4x4.Identity;
    }

    private void GatePost(float x, float height)
    {
        _stone.Color = new Color32(196, 192, 186);
        _stone.Place = Matrix4x4.CreateTranslation(x, 0, 0);
        _stone.Lathe(12, [new(0.52f, 0), new(0.58f, 0.12f), new(0.5f, 0.3f), new(0.56f, 0.5f), new(0.4f, 0.62f), new(0.2f, 0.63f)]);
        _stone.Place = Matrix4x4.Identity;
        _wood.Color = s_red;
        // The shaft starts 0.03 inside the stone base, and 0.6 + height - 0.6 puts its top exactly
        // at height.
        _wood.Place = Matrix4x4.CreateTranslation(x, 0.6f, 0);
        _wood.Lathe(14, [new(0.3f, 0), new(0.29f, height * 0.5f), new(0.27f, height - 0.6f)]);
        _wood.Color = s_gold;
        _wood.Lathe(14, [new(0.31f, 0.02f), new(0.32f, 0.06f), new(0.32f, 0.14f), new(0.3f, 0.18f)]);
        _wood.Place = Matrix4x4.Identity;
    }

    // Adds painted beams with blue and green areas and golden edges, and the brackets that carry the roof.
    private void GateBeams(float x, float width, float y)
    {
        foreach (float at in (ReadOnlySpan<float>)[0, 0.78f])
        {
            _wood.Color = at == 0 ? s_green : s_blue;
            _wood.Box(new Vector3(x, y + at, 0), new Vector3(width, 0.34f, 0.34f), 0.5f);
            _wood.Color = s_gold;
            // The golden strips are 0.03 deeper than the beam, so their faces don't share a plane
            // with it.
            foreach (float edge in (ReadOnlySpan<float>)[-0.15f, 0.15f])
                _wood.Box(new Vector3(x, y + at + edge, 0), new Vector3(width, 0.035f, 0.37f), 0.5f);
            _wood.Color = s_red;
            foreach (float part in (ReadOnlySpan<float>)[-0.3f, 0.3f])
                _wood.Box(new Vector3(x + part * width, y + at, 0), new Vector3(width * 0.07f, 0.24f, 0.36f), 0.5f);
        }
        _wood.Color = new Color32(120, 36, 28);
        _wood.Box(new Vector3(x, y + 0.39f, 0), new Vector3(width, 0.46f, 0.1f), 0.5f);

        // A width of 2.8 gives 6, so 7 brackets spread over 3.1. The width must be at least 0.46,
        // or the division below would be 0 / 0.
        int brackets = (int)(width / 0.46f);
        for (int i = 0; i <= brackets; i++)
        {
            float at = x + (i / (float)brackets - 0.5f) * (width + 0.3f);
            for (int tier = 0; tier < 3; tier++)
            {
                _wood.Color = tier % 2 == 0 ? s_green : s_blue;
                float reach = 0.4f + tier * 0.36f;
                _wood.Box(new Vector3(at, y + 1.03f + tier * 0.13f, 0), new Vector3(0.13f, 0.1f, reach), 0.5f);
                _wood.Color = s_gold;
                _wood.Box(new Vector3(at, y + 1.03f + tier * 0.13f, -reach / 2), new Vector3(0.15f, 0.12f, 0.05f), 0.5f);
            }
        }
    }

    private void GateRoof(float x, float eaves, float width, float height, float ridge)
    {
        // Roof gets no x, so the builders carry the shift.
        _roof.Place = _ridges.Place = _wall.Place = _wood.Place = Matrix4x4.CreateTranslation(x, 0, 0);
        Roof(width, 2.9f, eaves, height, ridge);
        _wood.Color = s_gold;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            _wood.Place = Matrix4x4.CreateTranslation(x + side * (ridge + 0.3f), eaves + height, 0);
            _wood.Lathe(6, [new(0.16f, 0), new(0.2f, 0.2f), new(0.1f, 0.42f), new(0, 0.62f)]);
        }
        _roof.Place = _ridges.Place = _wall.Place = _wood.Place = Matrix4x4.Identity;
    }
}
