/*
 * Builds the models of a boar, a mushroom, a fox and a deer. Each method that returns a Creature
 * makes a rig from its BeastFrame, passes it to Creature.Of and draws the shape in a callback on
 * the Form for that rig. Form.On selects the bones that the shapes after it follow, so the order
 * of calls decides what moves with what. AddLegs takes its measurements from the frame; the other
 * shapes have their own coordinates, which must be kept in step with the frame by hand.
 */
using System.Numerics;
using static Sample.Characters.BeastFrame;

namespace Sample.Characters;

/// <summary>The models of the animals: two monsters, the pet and the mount.</summary>
public static class Beasts
{
    private const int Cream = 0xEADEC8, Soot = 0x382C2C, Gold = 0xDCAE58, Red = 0xC8403C;

    /// <summary>
    /// The fallen height has to suit the shape. Rolled over by 88 degrees, the boar lies on its
    /// side, and 0.36 just exceeds the 0.35 by which its body ball extends sideways. The fox has
    /// 0.135 for 0.125 in the same way. A wider body needs a higher value, or it sinks into the
    /// ground.
    /// </summary>
    public static readonly BeastFrame BoarFrame = new(0.46f, new(0.2f, 0.26f), new(0, 0.5f, 0.25f),
        Hop: 0.1f, Pace: 0.44f, Spring: 0.6f, Fallen: (0.36f, 88));
    /// <summary>
    /// With 0.02 for Legs.Y the fore and hind joints nearly coincide. Mushroom draws feet on the
    /// fore legs only; the hind legs and the tail remain bones without a shape, but the moves of
    /// BeastFrame still turn them.
    /// </summary>
    public static readonly BeastFrame MushroomFrame = new(0.3f, new(0.13f, 0.02f), new(0, 0.55f, 0),
        Hop: 0.28f, Pace: 0.5f, Spring: 0.85f, Fallen: (0.3f, 75));
    public static readonly BeastFrame FoxFrame = new(0.26f, new(0.075f, 0.13f), new(0, 0.36f, 0.17f),
        Hop: 0.12f, Pace: 0.34f, Spring: 0.4f, Fallen: (0.135f, 88));
    public static readonly BeastFrame DeerFrame = new(0.95f, new(0.16f, 0.42f), new(0, 1.1f, 0.48f),
        Hop: 0.12f, Pace: 0.6f, Spring: 0.4f, Fallen: (0.29f, 88));

    public static Creature Boar() => Creature.Of("boar", BoarFrame.MakeRig(), 1.05f, form =>
    {
        var hide = ((Paint)0x80563C).Fading(0xB88C64, 0.55f, 0.2f);
        Vector3 head = new(0, 0.5f, 0.38f), radii = new(0.3f, 0.29f, 0.28f);
        form.On(Body).Ball(new(0, 0.5f, -0.05f), new Vector3(0.35f, 0.35f, 0.48f), hide, sides: 12);
        for (int i = 0; i < 5; i++)
        {
            // The square makes the crest curve down with the back: i = 0 puts the root at y 0.78,
            // i = 4 at 0.652, and the tips fall from 1.0 to 0.872. The roots further back lie
            // inside the body, so no gap shows beneath them.
            var root = new Vector3(0, 0.78f - i * i * 0.008f, 0.3f - i * 0.14f);
            form.Leaf(root, root + new Vector3(0, 0.16f, 0), root + new Vector3(0, 0.22f, -0.17f), 0.075f, Vector3.UnitX * 0.7f, Soot, root: 0.9f, steps: 3);
        }
        form.On(Head).Ball(head, radii, hide, sides: 12);
        // The last two knots are only 0.01 apart while the radius drops from 0.115 to 0, which
        // closes the snout with an almost flat disc.
        form.Limb(8, [new(0, 0.43f, 0.55f, 0.15f, hide), new(0, 0.42f, 0.7f, 0.115f, 0xE0907C), new(0, 0.42f, 0.74f, 0.115f), new(0, 0.42f, 0.75f, 0)],
            Vector3.UnitY * 0.8f);
        // Sides gives -1 and 1, and multiplying x by it mirrors a part. On(Head) still applies, so
        // whatever is drawn in this loop turns with the head.
        foreach (int side in Form.Sides)
        {
            form.Eye(head + Vector3.UnitY * 0.01f, radii, side, aside: 38, new(0.052f, 0.06f), Iris.Fierce, slant: 0.5f);
            form.Ball(new(0.042f * side, 0.42f, 0.745f), new Vector3(0.02f, 0.03f, 0.01f), Soot, sides: 5);
            form.Leaf(new(0.12f * side, 0.35f, 0.6f), new(0.24f * side, 0.35f, 0.7f), new(0.21f * side, 0.54f, 0.74f), 0.03f, Vector3.UnitZ, Cream, root: 1,
                sides: 5);
            form.Leaf(new(0.17f * side, 0.68f, 0.38f), new(0.27f * side, 0.82f, 0.38f), new(0.36f * side, 0.82f, 0.44f), 0.075f, Vector3.UnitZ * 0.35f,
                0x684030, root: 0.7f);
        }
        form.On(Tail).Leaf(new(0, 0.56f, -0.5f), new(0, 0.6f, -0.68f), new(0, 0.76f, -0.6f), 0.028f, Vector3.UnitX, Soot);
        AddLegs(form, BoarFrame, 0.11f, 0.065f, hide, Soot);
    });

    public static Creature Mushroom() => Creature.Of("mushroom", MushroomFrame.MakeRig(), 1.05f, form =>
    {
        AddMushroom(form, Body, Head);
        foreach (int side in Form.Sides)
            form.On(LegOf(side, Fore) + 0).Ball(new(0.13f * side, 0.05f, 0.06f), new Vector3(0.085f, 0.06f, 0.12f), 0xA87850);
    });

    /// <summary>
    /// Draws the mushroom without its feet. The caller chooses the bones for stem and cap, so the
    /// shape isn't tied to the rig of MushroomFrame. Afterwards the form is still set to the cap,
    /// so a caller must call On before it adds anything else.
    /// </summary>
    public static void AddMushroom(Form form, Skin stem, Skin cap)
    {
        // The stem and the eyes share these values. Eyes placed with other radii would float or
        // sink in.
        Vector3 middle = new(0, 0.35f, 0), radii = new(0.26f, 0.3f, 0.24f);
        form.On(stem).Ball(middle, radii, Cream, sides: 12);
        form.Ball(new(0, 0.275f, 0.228f), new Vector3(0.028f, 0.02f, 0.012f), 0x883434);
        foreach (int side in Form.Sides)
        {
            form.Eye(middle, radii, side, aside: 24, new(0.046f, 0.062f), Iris.Amber, slant: 0.3f);
            form.Ball(new(0.28f * side, 0.28f, 0.04f), new Vector3(0.085f, 0.045f, 0.045f), Cream, sides: 6, turn: new(0, 0, -35 * side));
        }
        var dome = ((Paint)0xD85040).Fading(0xA82C40, 0.95f, 0.6f);
        // The profile runs from the tip over the brim at 0.65 and back to the axis at 0.56, so the
        // cap is closed underneath as well.
        form.On(cap).Lathe(14, [new(0.97f, 0, 0, dome), new(0.93f, 0.2f, 0.2f), new(0.81f, 0.37f, 0.37f), new(0.65f, 0.46f, 0.46f),
            new(0.58f, 0.43f, 0.43f, 0xC8A884), new(0.56f, 0, 0)]);
        for (int i = 0; i < 9; i++)
        {
            // Of the nine spots, those with i = 0, 3 and 6 form an upper ring, 120 degrees apart,
            // and the other six a lower one. Both radii lie slightly inside the dome at their
            // heights (0.23 where the dome has about 0.235), so the flat spots are half sunk in.
            // If the dome's profile changes, these have to follow.
            var (ring, tilt) = i % 3 == 0 ? (new Ring(0.905f, 0.23f, 0.23f), 32) : (new Ring(0.745f, 0.395f, 0.395f), 60);
            form.Ball(Form.Around(ring, i * 40 + 25), new Vector3(0.07f, 0.022f, 0.06f), Cream, sides: 7, turn: new(tilt, i * 40 + 25, 0));
        }
    }

    public static Creature Fox(string name, int coat, int tips, Iris iris) => Creature.Of(name, FoxFrame.MakeRig(), 0.82f, form =>
    {
        Vector3 head = new(0, 0.48f, 0.22f), radii = new(0.185f, 0.155f, 0.155f);
        form.On(Body).Ball(new(0, 0.27f, 0), new Vector3(0.125f, 0.125f, 0.22f), coat, sides: 9);
        form.Leaf(new(0, 0.38f, 0.17f), new(0, 0.3f, 0.24f), new(0, 0.16f, 0.2f), 0.085f, Vector3.UnitZ * 0.6f, Cream, root: 0.9f, sides: 6);
        form.Ball(new(0, 0.31f, 0.275f), 0.028f, Gold);
        form.On(Head).Ball(head, radii, ((Paint)coat).Fading(Cream, 0.47f, 0.42f), sides: 14);
        form.Ball(new(0, 0.43f, 0.36f), new Vector3(0.055f, 0.04f, 0.06f), Cream, sides: 7);
        form.Ball(new(0, 0.445f, 0.415f), new Vector3(0.02f, 0.014f, 0.014f), Soot, sides: 5);
        foreach (int side in Form.Sides)
        {
            form.Eye(head, radii, side, aside: 29, new(0.034f, 0.042f), iris);
            // The inner ear reuses the curve of the outer one, moved forwards by front so that it
            // isn't hidden inside it. Its tip is 0.06 lower, which leaves the coloured tip of the
            // ear uncovered.
            Vector3 root = new(0.09f * side, 0.56f, 0.2f), bend = new(0.15f * side, 0.68f, 0.2f), tip = new(0.175f * side, 0.8f, 0.2f),
                front = Vector3.UnitZ * 0.022f;
            form.Leaf(root, bend, tip, 0.07f, Vector3.UnitZ * 0.4f, ((Paint)coat).Fading(tips, 0.68f, 0.76f), root: 0.9f);
            form.Leaf(root + front, bend + front, tip + front - Vector3.UnitY * 0.06f, 0.038f, Vector3.UnitZ * 0.3f, 0xE8B0A8, root: 0.9f, steps: 3);
            form.Leaf(new(0.12f * side, 0.44f, 0.24f), new(0.19f * side, 0.42f, 0.23f), new(0.25f * side, 0.43f, 0.2f), 0.045f, Vector3.UnitZ * 0.7f, Cream,
                root: 1, steps: 3);
        }
        form.On(Tail).Leaf(new(0, 0.3f, -0.17f), new(0, 0.3f, -0.52f), new(0, 0.7f, -0.46f), 0.12f, Vector3.UnitX, ((Paint)coat).Fading(Cream, 0.46f, 0.56f),
            root: 0.2f, steps: 7, sides: 8);
        AddLegs(form, FoxFrame, 0.052f, 0.034f, coat, tips);
    });

    public static Creature Deer()
    {
        // Places are measured in the model's space, not from the parent bone. 1.27 is the top of
        // the saddle in AddSaddle (0.965 + 0.305), and both z values lie within its length from
        // 0.3 to -0.5. As children of the body, the seats follow its movements.
        var rig = DeerFrame.MakeRig().Add("seat", Body, 0, 1.27f, 0.1f).Add("seat2", Body, 0, 1.27f, -0.38f);

        // A passenger is attached by the feet, so the height at which people sit above their feet is subtracted.
        rig.Add("pillion", Body, 0, rig["seat2"].Place.Y - HumanRig.Rig["seat"].Place.Y, rig["seat2"].Place.Z);
        return Creature.Of("deer", rig, 2.2f, form =>
        {
            var coat = ((Paint)0xC88C54).Fading(Cream, 0.9f, 0.68f);
            form.On(Body).Limb(10, [new(0, 1, -0.7f, 0, coat), new(0, 0.99f, -0.62f, 0.19f), new(0, 0.97f, -0.38f, 0.28f), new(0, 0.95f, 0, 0.27f),
                new(0, 0.96f, 0.38f, 0.29f), new(0, 1, 0.6f, 0.2f), new(0, 1.02f, 0.68f, 0)], Vector3.UnitX * 0.88f);
            // AddSaddle doesn't call On itself and relies on the body still being selected. It
            // therefore has to come before AddDeersHead, which leaves the head selected.
            AddSaddle(form);
            AddDeersHead(form, coat);
            form.On(Tail).Leaf(new(0, 1.08f, -0.62f), new(0, 1.14f, -0.78f), new(0, 1.3f, -0.8f), 0.075f, Vector3.UnitX, Cream, sides: 6);
            AddLegs(form, DeerFrame, 0.125f, 0.042f, 0xC88C54, Soot);
        });
    }

    private static void AddSaddle(Form form)
    {
        // Degrees from the top of the back, negative to the left. Eight angles give seven bands;
        // the narrow outer ones, 0 and 6, become the golden hems. With another number of angles,
        // the 6 below must become the new count minus 2.
        float[] around = [-100, -88, -55, -20, 20, 55, 88, 100];
        Vector3 At(int row, int column)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(around[row]));
            // At 0 degrees this gives y 1.27, a few centimetres above the back of the body limb.
            // At 100 degrees y is about 0.91, where the tassels begin. The three columns lie at z
            // 0.3, -0.1 and -0.5.
            return new Vector3(sin * 0.275f, 0.965f + cos * 0.305f, 0.3f - column * 0.4f);
        }
        form.Net(Form.Grid(around.Length, 3, At), band => band is 0 or 6 ? Gold : Red, new() { Inside = new Vector3(0, 0.9f, 0) });
        foreach (int side in Form.Sides)
            foreach (float z in (float[])[0.28f, -0.1f, -0.48f])
                form.Leaf(new(0.275f * side, 0.92f, z), new(0.28f * side, 0.84f, z), new(0.28f * side, 0.74f, z), 0.025f, Vector3.UnitX, Red, root: 0.2f,
                    steps: 3);
    }

    private static void AddDeersHead(Form form, Paint coat)
    {
        Vector3 head = new(0, 1.62f, 0.76f), radii = new(0.19f, 0.18f, 0.2f);
        // Up to a height of 1.05 the neck follows the body, from 1.35 on the head, and in between
        // it blends, so that it bends without a tear when the head turns. The leaf at the throat
        // spans the same heights and needs the same skin, so it is drawn before On(Head).
        form.On(Skin.Of(Body).Then(Head, 1.05f, 1.35f)).Limb(8, [new(0, 1, 0.44f, 0.21f, coat), new(0, 1.28f, 0.62f, 0.14f), new(0, 1.58f, 0.72f, 0.11f)],
            Vector3.UnitX);
        form.Leaf(new(0, 1.46f, 0.76f), new(0, 1.2f, 0.76f), new(0, 0.88f, 0.66f), 0.13f, Vector3.UnitZ * 0.6f, Cream, sides: 6);
        form.On(Head).Ball(head, radii, coat, sides: 12);
        form.Ball(new(0, 1.545f, 0.93f), new Vector3(0.095f, 0.085f, 0.14f), Cream);
        form.Ball(new(0, 1.575f, 1.06f), new Vector3(0.036f, 0.026f, 0.022f), Soot);
        foreach (int side in Form.Sides)
        {
            form.Eye(head, radii, side, aside: 44, new(0.042f, 0.052f), Iris.Amber);
            form.Leaf(new(0.14f * side, 1.7f, 0.7f), new(0.27f * side, 1.76f, 0.68f), new(0.4f * side, 1.76f, 0.66f), 0.06f, Vector3.UnitZ * 0.35f, coat);
            void Tine(Vector3 from, Vector3 bend, Vector3 to) => form.Leaf(Mirror(from), Mirror(bend), Mirror(to), 0.02f, Vector3.UnitZ, 0x8CD0BC, root: 1.2f);
            // The tines are written for the side with positive x, and only x changes its sign for
            // the other.
            Vector3 Mirror(Vector3 place) => place with { X = place.X * side };
            Tine(new(0.07f, 1.76f, 0.74f), new(0.32f, 1.95f, 0.66f), new(0.27f, 2.26f, 0.6f));
            Tine(new(0.15f, 1.84f, 0.71f), new(0.12f, 1.94f, 0.78f), new(0.09f, 2.04f, 0.8f));
            Tine(new(0.24f, 1.97f, 0.67f), new(0.38f, 2.01f, 0.64f), new(0.44f, 2.13f, 0.62f));
            form.Blossom(new(0.17f * side, 1.86f, 0.74f), new(0.4f * side, 0.2f, 1), 0.055f, 0xFFD0DC, 0xF06078);
        }
    }

    private static void AddLegs(Form form, BeastFrame frame, float thigh, float ankle, Paint coat, Paint foot)
    {
        foreach (var (side, end) in FourLegs)
        {
            // Heights are shares of the frame's height, so one profile serves boar, fox and deer.
            // The leg is a little deeper than wide: a radius of 0.1 gives 0.09 to the side and
            // 0.11 to the front.
            Ring At(float part, float radius, Paint? paint = null) => new(frame.Height * part, radius * 0.9f, radius * 1.1f, paint, frame.Legs.Y * end);
            // The first ring, at 1.08, lies above the middle of the body, so the open joint of the
            // leg is hidden in it. The rings at 0.5 and 0.36 lie in the zone from 0.55 to 0.35
            // where SkinOfLeg passes from the upper to the lower bone. The last two share height 0
            // and close the sole.
            form.On(frame.SkinOfLeg(side, end)).Lathe(7,
                [At(1.08f, 0, coat), At(0.88f, thigh), At(0.5f, ankle * 1.25f), At(0.36f, ankle * 1.1f), At(0.13f, ankle, foot), At(0, ankle * 1.25f),
                    At(0, 0)], x: frame.Legs.X * side);
        }
    }
}
