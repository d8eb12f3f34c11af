/*
 * Draws objects and small things on the one rig in ThingMoves. Of passes that rig and a drawing
 * method to Creature.Of, and All does this for the things that are complete creatures. The drawing
 * methods begin with the still parts and call On(Spin) or On(Sway) before those that move, so a
 * part's position in the code decides whether it moves. Pouch and Stall are public and can also be
 * drawn on another form.
 */
using System.Numerics;
using static Sample.Characters.ThingMoves;

namespace Sample.Characters;

/// <summary>
/// The models of objects that the game treats like creatures, although they aren't alive, and of small things that lie around or fly.
/// </summary>
public static class Props
{
    private const int Stone = 0x84888C, Wood = 0x7A4E34, Gold = 0xDCAE58, Red = 0xC8403C, Linen = 0xE6DECE, Light = 0x70D8E8;

    /// <summary>
    /// Each read builds all these models anew, so a caller should keep the result.
    /// </summary>
    public static IEnumerable<Creature> All
        => [Of("herb", 0.8f, Herb), Of("teleport", 2.2f, Teleport), Of("totem", 1.9f, Totem), Of("force_field", 1.6f, Whirl), Of("stall", 2.4f, Stall),
            Of("dart", 0.2f, Dart)];

    public static Creature Of(string name, float height, Action<Form> shape) => Creature.Of(name, ThingMoves.Rig, height, shape);

    /// <summary>
    /// Draws with whichever bones the form has selected. The profile starts with an open mouth,
    /// which is why it has a lining, and narrows to 0.05 at the golden cord.
    /// </summary>
    public static void Pouch(Form form)
    {
        form.Lathe(14, [new(0.36f, 0.1f, 0.1f, Red), new(0.28f, 0.05f, 0.05f, Gold), new(0.25f, 0.055f, 0.055f, Red), new(0.18f, 0.15f, 0.14f),
            new(0.07f, 0.18f, 0.16f), new(0, 0.11f, 0.1f), new(0, 0, 0)], pleats: 0.03f, lining: 0x702428);
        form.Ball(new(0, 0.125f, 0.152f), new Vector3(0.05f, 0.05f, 0.014f), Gold);
    }

    /// <summary>
    /// The dart lies along z around the origin, with its point at z 0.3 in front and its thin end
    /// at -0.5.
    /// </summary>
    private static void Dart(Form form) => form.Limb(6, [new(0, 0, -0.5f, 0, Light), new(0, 0, 0.1f, 0.09f, 0xE0FFFF), new(0, 0, 0.3f, 0)], Vector3.UnitX);

    private static void Herb(Form form)
    {
        var green = ((Paint)0x3C7444).Fading(0x84B858, 0, 0.3f);
        form.On(Sway);
        // Steps of 137 degrees spread the leaves without one covering another: 0, 137, 274, then
        // 51, 188 and so on. The tips rise from 0.14 to 0.28, which separates the layers.
        for (int i = 0; i < 8; i++)
            form.Leaf(default, Form.Around(new(0.38f, 0.14f, 0.14f), i * 137), Form.Around(new(0.14f + i * 0.02f, 0.42f, 0.42f), i * 137), 0.06f,
                Vector3.UnitY * 0.25f, green, root: 0.2f);
        for (int i = 0; i < 3; i++)
        {
            var top = Form.Around(new(0.66f - i * 0.1f, 0.15f, 0.15f), i * 110 - 80);
            // The stem first rises straight above the root to 70 percent of its height and only
            // then leans out to the flower.
            form.Leaf(default, new(0, top.Y * 0.7f, 0), top, 0.012f, Vector3.UnitX, green, root: 1);
            form.Blossom(top, top with { Y = 0.12f, Z = top.Z + 0.1f }, 0.11f, 0x88A0F0, 0xF8E070);
        }
    }

    private static void Teleport(Form form)
    {
        form.Lathe(12, [new(0.16f, 0, 0, Light), new(0.16f, 0.62f, 0.62f, Gold), new(0.16f, 0.7f, 0.7f, Stone),
            new(0.16f, 0.95f, 0.95f, ((Paint)Stone).Times(0.8f)), new(0, 1.05f, 1.05f)]);
        // The base above stays still; the crystals drawn from here on circle with the bone. The
        // small ones alternate between heights of 0.85 and 1.15.
        form.On(Spin);
        AddCrystal(form, new(0, 1.45f, 0), 0.24f);
        for (int i = 0; i < 4; i++)
            AddCrystal(form, Form.Around(new(0.85f + i % 2 * 0.3f, 0.7f, 0.7f), i * 90), 0.08f);
    }

    /// <summary>
    /// A crystal extends 2.2 radii up and down from its middle: with 0.24 at y 1.45 it reaches from
    /// about 0.92 to 1.98.
    /// </summary>
    private static void AddCrystal(Form form, Vector3 at, float radius)
        => form.Limb(5, [new(at.X, at.Y + radius * 2.2f, at.Z, 0, 0xC0F4F8), new(at.X, at.Y, at.Z, radius, Light), new(at.X, at.Y - radius * 2.2f, at.Z, 0)],
            Vector3.UnitX);

    private static void Totem(Form form)
    {
        Vector3 head = new(0, 1.2f, 0), radii = new(0.32f, 0.34f, 0.3f);
        form.Lathe(8, [new(1, 0.2f, 0.2f, Wood), new(0.75f, 0.26f, 0.26f, Red), new(0.62f, 0.26f, 0.26f, Wood), new(0.16f, 0.24f, 0.24f, Stone),
            new(0.14f, 0.4f, 0.4f), new(0, 0.44f, 0.44f)]);
        form.Ball(head, radii, 0xA87448, sides: 12);
        form.Leaf(new(0, 1.18f, 0.26f), new(0, 1.16f, 0.42f), new(0, 1.02f, 0.38f), 0.05f, Vector3.UnitX, Gold, root: 1);
        foreach (int side in Form.Sides)
        {
            form.Eye(head, radii, side, aside: 28, new(0.08f, 0.085f), Iris.Fierce, slant: 0.3f);
            // Three feathers per wing share a root, and their tips descend from (0.8, 1.2) over
            // (0.72, 0.98) to (0.64, 0.76).
            for (int i = 0; i < 3; i++)
                form.Leaf(new(0.2f * side, 0.9f, 0), new(0.5f * side, 0.9f, 0), new((0.8f - i * 0.08f) * side, 1.2f - i * 0.22f, 0), 0.08f,
                    Vector3.UnitZ * 0.3f, i == 1 ? Linen : 0x3E9C9A);
        }
        // This comes last because On(Spin) would make the face and the wings spin too. The
        // crystal's lower end, at about 1.58, stays just above the head, which ends at 1.54.
        AddCrystal(form.On(Spin), new(0, 1.76f, 0), 0.08f);
    }

    private static void Whirl(Form form)
    {
        const int Steps = 16;
        form.On(Spin);
        // Three arms, 120 degrees apart, each wind up through 400 degrees while their distance
        // from the middle grows from 0.3 to 1.
        for (int arm = 0; arm < 3; arm++)
            form.Limb(4, [.. Enumerable.Range(0, Steps + 1).Select(step =>
            {
                float t = step / (float)Steps;
                var place = Form.Around(new(0.1f + t * 1.3f, 0.3f + t * t * 0.7f, 0.3f + t * t * 0.7f), arm * 120 - t * 400);
                // The sine makes both ends of an arm taper to nothing. At t = 1
                // MathF.Sin(MathF.PI) is slightly below zero because of rounding, and Max keeps
                // the radius from becoming negative.
                return new Knot(place.X, place.Y, place.Z, 0.07f * Math.Max(MathF.Sin(t * MathF.PI), 0), 0xB4E4E8);
            })], Vector3.UnitY);
    }

    public static void Stall(Form form)
    {
        // Boxes are given by their middle and half their size, so a middle at 0.36 with a half
        // height of 0.36 stands on the ground.
        form.Box(new(0, 0.36f, 0), new(0.8f, 0.36f, 0.36f), Wood);
        form.Box(new(0, 0.75f, 0), new(0.88f, 0.03f, 0.44f), 0xA87448);
        form.Box(new(0, 0.56f, 0.445f), new(0.3f, 0.22f, 0.005f), 0x3E62A8);
        foreach (int side in Form.Sides)
            form.Box(new(0.84f * side, 1.08f, -0.36f), new(0.035f, 1.08f, 0.035f), Wood);

        (float Y, float Z)[] awning = [(2.25f, -0.5f), (2.04f, 0.1f), (1.96f, 0.65f), (1.8f, 0.68f)];
        // Eight lines from x -1 to 1 enclose seven stripes, so both outer ones are red. The 7 is
        // the number of lines minus 1 and has to change with the 8. The last two points of the
        // awning form its hanging front edge.
        var cloth = Form.Grid(8, awning.Length, (stripe, i) => new Vector3(stripe * 2 / 7f - 1, awning[i].Y, awning[i].Z));
        form.Net(cloth, stripe => stripe % 2 == 0 ? Red : Linen, new() { Inside = Vector3.Zero, Lining = 0x98685C });
        int[] wares = [0x7CB8A0, 0xE09040, Linen, 0x7CB8A0];
        // The vessels stand on the counter, whose top is at 0.78, at x -0.57, -0.19, 0.19 and
        // 0.57. Those with an odd index have a rim 0.08 lower.
        for (int i = 0; i < wares.Length; i++)
            form.Lathe(8, [new(1.04f - i % 2 * 0.08f, 0.05f, 0.05f, wares[i]), new(0.95f, 0.04f, 0.04f), new(0.87f, 0.12f, 0.12f), new(0.78f, 0.07f, 0.07f)],
                x: i * 0.38f - 0.57f);
    }
}
