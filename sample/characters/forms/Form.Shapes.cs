using System.Numerics;
using Engine;

namespace Sample.Characters;

/// <summary>
/// A horizontal cut through an upright shape: its height, half its width, half its depth, and how far its centre is shifted forwards. A paint is used
/// from this ring on.
/// </summary>
public readonly record struct Ring(float Y, float Width, float Depth, Paint? Paint = null, float Ahead = 0);

/// <summary>A point on the centre line of a limb, with the radius there. A paint is used from this point on.</summary>
public readonly record struct Knot(float X, float Y, float Z, float Radius, Paint? Paint = null)
{
    public Vector3 Place => new(X, Y, Z);
}

// The basic shapes that models consist of.
public sealed partial class Form
{
    /// <summary>-1 for the left side and 1 for the right side.</summary>
    public static readonly int[] Sides = [-1, 1];

    /// <summary>Adds an upright shape that goes through the given rings.</summary>
    /// <param name="pleats">How far every second side sticks out at the last ring, as a part of the radius.</param>
    public void Lathe(int sides, Ring[] rings, float x = 0, float pleats = 0, Paint? lining = null)
    {
        int count = pleats > 0 ? Fewer(sides / 2) * 2 : Fewer(sides);
        Vector3 At(Ring ring, int side)
        {
            float fold = 1 + pleats * (side % 2 * 2 - 1) * Skin.Ramp(ring.Y, rings[0].Y, rings[^1].Y + 1e-4f);
            return Around(ring, side * 360f / count, fold) + Vector3.UnitX * x;
        }
        Net(Grid(rings.Length, count, (r, c) => At(rings[r], c)), band => PaintOf(rings.Select(ring => ring.Paint), band),
            new() { IsClosed = true, Lining = lining });
    }

    /// <summary>
    /// Adds a piece of cloth that goes partly around the body. The angles are in degrees, from straight ahead to the right. They can be different at
    /// each height.
    /// </summary>
    public void Panel(int columns, Ring[] rings, Func<float, (float From, float To)> angles, Paint? lining = null)
    {
        int count = Fewer(columns) + 1;
        Vector3 At(int row, int column)
        {
            var (from, to) = angles(Skin.Ramp(rings[row].Y, rings[0].Y, rings[^1].Y));
            return Around(rings[row], float.Lerp(from, to, column / (count - 1f)));
        }
        var style = new NetStyle { Inside = new Vector3(0, rings[^1].Y, rings[0].Ahead), Lining = lining };
        Net(Grid(rings.Length, count, At), band => PaintOf(rings.Select(ring => ring.Paint), band), style);
    }

    /// <summary>Adds a round shape along a line.</summary>
    /// <param name="flat">The direction in which the shape is flattened. Its length is the part of the radius that remains in this direction.</param>
    public void Limb(int sides, Knot[] knots, Vector3? flat = null)
    {
        int count = Fewer(sides);
        var thin = flat ?? Vector3.Normalize(Vector3.Cross(knots[^1].Place - knots[0].Place, new Vector3(0.02f, 0.31f, 0.95f)));
        Vector3 At(int row, int side)
        {
            var along = Vector3.Normalize(knots[Math.Min(row + 1, knots.Length - 1)].Place - knots[Math.Max(row - 1, 0)].Place);
            var wide = Vector3.Normalize(Vector3.Cross(along, thin));
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / count);
            return knots[row].Place + (wide * cos + Vector3.Cross(wide, along) * sin * thin.Length()) * knots[row].Radius;
        }
        Net(Grid(knots.Length, count, At), band => PaintOf(knots.Select(knot => knot.Paint), band), new() { IsClosed = true });
    }

    /// <summary>Adds a curved leaf with a pointed end. Used for locks of hair, feathers, ears and petals.</summary>
    /// <param name="bend">The point towards which the leaf is curved.</param>
    /// <param name="root">The width at the start, as a part of the greatest width.</param>
    public void Leaf(Vector3 from, Vector3 bend, Vector3 to, float width, Vector3 flat, Paint paint, float root = 0.45f, int steps = 4, int sides = 4)
    {
        int count = isCoarse ? Math.Max(steps * 2 / 3, 2) : steps;
        Knot At(int step)
        {
            float t = step / (float)count;
            var place = Vector3.Lerp(Vector3.Lerp(from, bend, t), Vector3.Lerp(bend, to, t), t);
            float swell = step == count ? 0 : MathF.Pow(MathF.Sin(t * MathF.PI), 0.8f) * (1 - root / 2) + root * (1 - t);
            return new Knot(place.X, place.Y, place.Z, width * swell, paint);
        }
        Limb(sides, [.. Enumerable.Range(0, count + 1).Select(At)], flat);
    }

    public void Ball(Vector3 middle, float radius, Paint paint, int sides = 6) => Ball(middle, new Vector3(radius), paint, sides);

    /// <param name="turn">The rotation as Euler angles.</param>
    public void Ball(Vector3 middle, Vector3 radii, Paint paint, int sides = 8, Vector3 turn = default)
    {
        int count = Fewer(sides), bands = Math.Max(count * 2 / 3, 3);
        Vector3 At(int row, int side)
        {
            float radius = row == 0 || row == bands ? 0 : MathF.Sin(row * MathF.PI / bands);
            var unit = Around(new Ring(MathF.Cos(row * MathF.PI / bands), radius, radius), side * 360f / count);
            return middle + Vector3.Transform(unit * radii, Rotations.FromEuler(turn));
        }
        Net(Grid(bands + 1, count, At), _ => paint, new() { IsClosed = true });
    }

    /// <param name="half">Half the size along each axis.</param>
    public void Box(Vector3 middle, Vector3 half, Paint paint)
    {
        Vector3[] axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        for (int axis = 0; axis < axes.Length; axis++)
        {
            var (facing, u, v) = (axes[axis], axes[(axis + 1) % 3], axes[(axis + 2) % 3]);
            foreach (int side in Sides)
                Net(Grid(2, 2, (r, c) => middle + (facing * side + u * Sides[r] + v * Sides[c]) * half), _ => paint, new() { Inside = middle });
        }
    }

    /// <summary>Adds a flower that faces in a direction.</summary>
    public void Blossom(Vector3 middle, Vector3 facing, float radius, Paint petals, Paint heart)
    {
        const int Petals = 5;
        var turn = Rotations.Look(facing, Vector3.Normalize(new Vector3(0.1f, 1, 0.2f)));
        Vector3 At(int row, int column)
        {
            var (sin, cos) = MathF.SinCos(column * MathF.Tau / (Petals * 3));
            float reach = row == 0 ? 0 : column % 3 == 0 ? 0.55f : 1;
            return middle + Vector3.Transform(new Vector3(sin, cos, 0.3f) * reach * radius, turn);
        }
        var paint = heart.Fading(petals, place => Vector3.Distance(place, middle) / radius * 1.6f);
        Net(Grid(2, Petals * 3, At), _ => paint, new() { IsClosed = true, Inside = middle - Vector3.Normalize(facing), Lining = isCoarse ? null : petals });
    }

    /// <summary>
    /// Adds the round eye of an animal with a dark edge, on the right of its head or, with <paramref name="side"/> -1, on the left.
    /// </summary>
    /// <param name="aside">The angle from the nose in degrees.</param>
    /// <param name="slant">How much of the top is cut off towards the nose. This gives an angry look.</param>
    public void Eye(Vector3 head, Vector3 radii, int side, float aside, Vector2 size, Iris iris, float slant = 0)
    {
        const int Corners = 10;
        Vector2 InEye(int row, int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
            return new Vector2(cos, slant > 0 ? Math.Min(sin, 1 - slant + slant * cos * side) : sin) * row;
        }
        Vector3 OnHead(Vector2 place, float lift)
        {
            float level = 0.08f + place.Y * size.Y / radii.Y, round = MathF.Sqrt(1 - level * level);
            return head + Around(new Ring(level, round, round), aside * side + float.RadiansToDegrees(place.X * size.X / radii.X)) * radii * lift;
        }
        var style = new NetStyle { IsClosed = true, Inside = head };
        Net(Grid(2, Corners, (row, i) => OnHead(InEye(row, i) * 1.16f, 1.015f)), _ => 0x2C1C1C, style);
        Net(Grid(2, Corners, (row, i) => OnHead(InEye(row, i), 1.03f)), _ => 0xFFFFFF,
            style with { Uv = (row, i) => EyePicture.UvOf(iris, InEye(row, i) * new Vector2(0.68f, 0.92f)) });
    }

    public static Vector3[][] Grid(int rows, int columns, Func<int, int, Vector3> at)
        => [.. Enumerable.Range(0, rows).Select(row => Enumerable.Range(0, columns).Select(column => at(row, column)).ToArray())];

    public static Vector3 Around(Ring ring, float degrees, float scale = 1)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector3(sin * ring.Width * scale, ring.Y, cos * ring.Depth * scale + ring.Ahead);
    }

    /// <summary>Returns the number of sides, reduced for a simplified model.</summary>
    public int Fewer(int sides) => isCoarse ? Math.Max(sides * 3 / 5, Math.Min(sides, 4)) : sides;

    private static Paint PaintOf(IEnumerable<Paint?> paints, int band) => paints.Take(band + 1).OfType<Paint>().Last();
}
