/*
 * Adds one person's hair to a form that is passed in. Add first places the parts that lie on the
 * skull, with LitAround set, and then those of the chosen cut. OnHead turns two angles into a
 * place on an ellipsoid slightly larger than the skull. Swinging parts follow a switch to the
 * Tresses skin, which isn't undone, so code that uses the form afterwards must choose its own
 * bone.
 */
using System.Numerics;

namespace Sample.Characters;

/// <summary>Creates the hair from a cap and pointed locks. Dye channel 1 is the hair and 2 its ribbons.</summary>
public sealed class Hairdo(Form form, FigureLook look)
{
    private static readonly Vector3 s_middle = Face.Middle + new Vector3(0, 0.012f, -0.012f);
    private static readonly Vector3 s_radii = new(0.207f, 0.21f, 0.21f);

    // There is a bright band around the head, and the ends are brighter too.
    private readonly Paint _hair = ((Paint)look.Hair)
        .Fading(((Paint)look.Hair).Times(1.55f), place => Math.Max(1 - Math.Abs(place.Y - 1.615f) / 0.06f, Skin.Ramp(place.Y, 1.3f, 0.85f) * 0.7f)).Dyed(1);

    private readonly Paint _ribbon = ((Paint)look.Sash).Dyed(2);

    public void Add()
    {
        form.On(HumanRig.Head).LitAround = s_middle;
        AddCap();
        AddFringe();
        // Loose hair covers the back of the head with its own long strands.
        if (look.HairCut != HairCut.Loose)
            AddNape();
        form.LitAround = null;
        switch (look.HairCut)
        {
            case HairCut.Tail: AddTail(); break;
            case HairCut.Loose: AddLooseHair(); break;
            // This case must come before the next one, so that a hat removes the topknot as well
            // as the buns.
            case HairCut.Buns when look.HasHat: break;
            case HairCut.Buns when look.IsMan: AddTopknot(); break;
            default: AddBuns(); break;
        }
    }

    /// <param name="around">The angle from the nose to the right, in degrees.</param>
    /// <param name="down">The angle from the top of the head, in degrees.</param>
    private static Vector3 OnHead(float around, float down, float scale = 1)
    {
        // Cosine as height and sine as radius give a point on a unit ball, which the radii then
        // stretch. Around 0 and down 90 give (0, 1.482, 0.198), the front at middle height.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(down));
        return s_middle + Form.Around(new Ring(cos, sin, sin), around) * s_radii * scale;
    }

    private void AddCap()
    {
        int sides = form.IsCoarse ? 12 : 16, rows = form.Fewer(7);
        Vector3 At(int row, int side)
        {
            float around = side * 360f / sides, back = Math.Min(around, 360 - around);
            // The angle from the front is the same on both sides, which keeps the hairline
            // symmetrical. It lies 62 degrees down over the forehead, 100 at 85 degrees and 142
            // from 135 degrees backwards.
            float hairline = 62 + 38 * Skin.Ramp(back, 35, 85) + 42 * Skin.Ramp(back, 85, 135);

            // In front, the edge goes into the skin. From the ears backwards it is further out, because the skull is wider there and would be visible.
            float edge = 0.93f + 0.09f * Skin.Ramp(back, 65, 90);
            return OnHead(around, hairline * row / (rows - 1), row == rows - 1 ? edge : 1);
        }
        form.Net(Form.Grid(rows, sides, At), _ => _hair, new() { IsClosed = true, Inside = s_middle });
    }

    /// <summary>Adds a lock of hair that lies on the head and goes from one place to another.</summary>
    private void AddLock(Vector2 from, Vector2 to, float width, float lift = 1)
    {
        // Averages the angles, so a lock must not cross the jump from 360 to 0: from 350 to 10 the
        // middle would be 180, at the back. That is why the fringe uses negative angles.
        var half = (from + to) / 2;
        Vector3 start = OnHead(from.X, from.Y, 0.96f), end = OnHead(to.X, to.Y, lift), top = OnHead(half.X, half.Y, 1.06f);
        // A quadratic curve doesn't reach its control point. Twice the top minus the mean of the
        // ends makes the curve's middle pass exactly through the top, which is outside the cap.
        form.Leaf(start, top * 2 - (start + end) / 2, end, width, Vector3.Normalize(top - s_middle) * 0.36f, _hair, root: 0.5f, steps: 5);
    }

    private void AddFringe()
    {
        (float From, float To, float Down, float Width)[] locks = (look.HairCut, look.IsMan) switch
        {
            (HairCut.Loose, _) => [(-6, -30, 84, 0.05f), (6, 30, 84, 0.05f), (-30, -54, 97, 0.05f), (30, 54, 97, 0.05f)],
            (HairCut.Buns, false) => [(0, 0, 86, 0.05f), (-22, -22, 85, 0.048f), (22, 22, 85, 0.048f), (-46, -46, 90, 0.046f), (46, 46, 90, 0.046f)],
            (HairCut.Buns, true) => [(10, -16, 80, 0.04f), (-30, -52, 86, 0.046f), (34, 50, 84, 0.05f)],
            _ => [(22, -3, 92, 0.046f), (-4, -28, 84, 0.052f), (34, 28, 80, 0.044f), (-36, -52, 94, 0.046f), (54, 52, 93, 0.044f)],
        };
        foreach (var (from, to, down, width) in locks)
            AddLock(new Vector2(from, 16), new Vector2(to, down), width, lift: 0.99f);

        // The chin is at 1.27, so these side strands end above it for a man and below it
        // otherwise.
        float end = look.IsMan ? 1.35f : 1.22f;
        foreach (int side in Form.Sides)
            form.Leaf(OnHead(68 * side, 48, 0.97f), new Vector3(0.235f * side, 1.48f, 0.095f), new Vector3(0.15f * side, end, 0.085f), 0.036f,
                new Vector3(0.42f * side, 0, 0.25f), _hair, steps: 5);
    }

    private void AddNape()
    {
        foreach (int around in (int[])[115, 158, 202, 245])
            AddLock(new Vector2(around, 50), new Vector2(around, 138), 0.068f, lift: 1.06f);
    }

    private void AddTail()
    {
        form.Limb(6, [new(0, 1.63f, -0.13f, 0.05f, _ribbon), new(0, 1.68f, -0.175f, 0.04f), new(0, 1.7f, -0.19f, 0.046f)]);
        if (!look.IsMan)
            AddBow(new Vector3(0, 1.7f, -0.15f));

        float end = look.IsMan ? 1.12f : 0.92f;
        // The knot and bow were added before this switch and stay fixed to the head. The tail
        // starts inside the knot, with radius 0.03 against 0.04. Its end must stay below 1.23, or
        // the heights in this list would no longer fall after 1.38.
        form.On(HumanRig.Tresses).Limb(7,
        [
            new(0, 1.68f, -0.175f, 0.03f, _hair), new(0, 1.745f, -0.235f, 0.058f), new(0, 1.71f, -0.315f, 0.074f), new(0, 1.57f, -0.345f, 0.082f),
            new(0, 1.38f, -0.31f, 0.072f), new(0, end + 0.15f, -0.265f, 0.042f), new(0, end, -0.29f, 0),
        ], flat: Vector3.UnitX * 1.1f);
        foreach (int side in Form.Sides)
            form.Leaf(new(0, 1.72f, -0.27f), new(0.1f * side, 1.6f, -0.36f), new(0.11f * side, end + 0.2f, -0.27f), 0.04f, Vector3.UnitX * 0.6f, _hair);
    }

    private void AddBow(Vector3 knot)
    {
        foreach (int side in Form.Sides)
            form.Leaf(knot, knot + new Vector3(0.06f * side, 0.07f, 0), knot + new Vector3(0.15f * side, 0.06f, 0), 0.04f, Vector3.UnitZ * 0.4f, _ribbon,
                root: 0.2f);
    }

    private void AddLooseHair()
    {
        if (!look.HasHat)
        {
            form.Ball(new Vector3(0, 1.705f, -0.075f), new Vector3(0.075f, 0.062f, 0.07f), _hair);
            // A pin with radius 0 at both ends, long enough to stick out of the ball on either
            // side.
            form.Limb(4, [new(-0.15f, 1.7f, -0.075f, 0, look.Trim), new(0.13f, 1.735f, -0.075f, 0.012f), new(0.155f, 1.738f, -0.075f, 0)]);
        }
        if (!look.IsMan)
            form.Blossom(OnHead(58, 52, 1.16f), new Vector3(0.6f, 0.4f, 0.8f), 0.055f, 0xFFE4EA, 0xF06078);

        form.On(HumanRig.Tresses);
        foreach (int around in (int[])[104, 130, 156, 180, 204, 230, 256])
        {
            var outwards = Form.Around(new Ring(0, 1, 1), around);
            // Strands at the sides end higher than the one at the back: for a woman, 180 degrees
            // gives a height of 0.9 and 104 degrees about 1.055.
            var end = new Vector3(outwards.X * 0.17f, (look.IsMan ? 1.04f : 0.9f) + MathF.Abs(outwards.X) * 0.16f, -0.13f + outwards.Z * 0.09f);
            form.Leaf(OnHead(around, 42, 0.95f), OnHead(around, 84, 1.42f), end, 0.07f, outwards * 0.42f, _hair, root: 0.7f, steps: 6);
        }
    }

    private void AddBuns()
    {
        foreach (int side in Form.Sides)
        {
            var bun = OnHead(100 * side, 48, 1.22f);
            form.Ball(bun, 0.078f, _hair, sides: 9);
            // A flat ribbon between head and bun. Its turn of 48 degrees matches the angle down
            // the head, so that it lies along the slope.
            form.Ball(OnHead(100 * side, 48, 1.03f), new Vector3(0.075f, 0.022f, 0.075f), _ribbon, sides: 7, turn: new Vector3(0, 0, -48 * side));
            form.Leaf(bun, bun + new Vector3(0.1f * side, -0.06f, 0), bun + new Vector3(0.085f * side, -0.3f, -0.02f), 0.022f, Vector3.UnitZ * 0.3f, _ribbon);
        }
    }

    private void AddTopknot()
    {
        form.Ball(new Vector3(0, 1.755f, -0.04f), 0.06f, _hair, sides: 8);
        // The ring joins hair and ball: its lower edge at 1.675 is below the top of the hair at
        // 1.692, and its upper edge at 1.73 is above the ball's lowest point at 1.695.
        form.Lathe(8, [new(1.73f, 0.052f, 0.052f, look.Trim, -0.04f), new(1.675f, 0.062f, 0.062f, Ahead: -0.04f)]);
        form.On(HumanRig.Tresses);
        foreach (int side in Form.Sides)
            form.Leaf(new(0, 1.72f, -0.08f), new(0.04f * side, 1.72f, -0.33f), new(0.08f * side, 1.2f, -0.25f), 0.016f, Vector3.UnitX * 1.5f, _ribbon,
                steps: 6);
    }
}
