/*
 * Builds small wearable models and a pair of animated wings. Each trinket method draws into the
 * form it is given, and Trinkets pairs it with a name for Props.Of. Wings builds its own rig with
 * two bones per side, and WingMoves turns those same bones, so the names made from WingOf must
 * agree in both. The wing is described once and mirrored with a side of -1 or 1.
 */
using System.Numerics;
using static Sample.Characters.Stance;

namespace Sample.Characters;

/// <summary>
/// The models of jewellery and other things that players wear, and of the lantern that follows them. The origin of each is the point where it is
/// attached.
/// </summary>
public static class Finery
{
    private const int Gold = 0xDCAE58, Red = 0xC8403C;

    public static IEnumerable<Creature> Trinkets
        => [Props.Of("wreath", 0.1f, Wreath), Props.Of("fox_tail", 0.4f, FoxTail), Props.Of("gourd", 0.3f, Gourd), Props.Of("lantern", 0.3f, Lantern)];

    /// <summary>
    /// Turn replaces a bone's earlier angles, so in "born" the inner bones drop their beat and go
    /// from 88 to 18 degrees, the middle of Beat's swing, while the outer bones keep beating.
    /// </summary>
    public static IEnumerable<Move> WingMoves =>
    [
        Move.Loop("stand", 3, t => Beat(t, 9)), Move.Loop("run", 0.9f, t => Beat(t, 26)),
        Move.Once("born", 1, t => Beat(t, 9).Turn("wing_l0", 0, Skin.Ramp(t, 1, 0) * -70 - 18).Turn("wing_r0", 0, Skin.Ramp(t, 1, 0) * 70 + 18)),
    ];

    public static Creature Wings()
    {
        var rig = new Rig().Add("anchor", Rig.Root, 0, 0, 0);
        foreach (int side in Form.Sides)
            rig.AddChain(WingOf(side), Rig.Root, 2, new(0.04f * side, 0, 0), new(0.36f * side, 0.28f, 0));
        return Creature.Of("wings", rig, 0.7f, form =>
        {
            foreach (int side in Form.Sides)
                AddWing(form.On(Skin.Of(WingOf(side) + 0).Then(WingOf(side) + 1, place => Skin.Ramp(Math.Abs(place.X), 0.25f, 0.6f))), side);
        });
    }

    private static string WingOf(int side) => side < 0 ? "wing_l" : "wing_r";

    /// <summary>
    /// A swing of 26 moves the inner bone between -8 and 44 degrees. The outer bone follows 0.15 of
    /// a loop later, so the wing bends during the beat.
    /// </summary>
    private static Stance Beat(float t, float swing) => Form.Sides.Aggregate(new Stance(), (pose, side) => pose
        .Turn(WingOf(side) + 0, 0, (18 + Wave(t) * swing) * side, Wave(t + 0.2f) * swing * 0.5f * side)
        .Turn(WingOf(side) + 1, 0, Wave(t - 0.15f) * swing * side));

    private static void AddWing(Form form, int side)
    {
        const int Feathers = 8;
        // The colour depends on the distance from the origin: the first feather ends at about 0.43
        // and stays plain, the last at about 1.3 and reaches the second colour.
        var plume = ((Paint)0xECE8E4).Fading(0x68B0DC, place => Skin.Ramp(place.Length(), 0.45f, 1.15f));
        for (int i = 0; i < Feathers; i++)
        {
            float t = i / (Feathers - 1f);
            var (sin, cos) = MathF.SinCos(float.Lerp(-1.25f, 0.5f, t));
            // Every second feather lies 0.012 further back, so that overlapping neighbours don't
            // share one plane.
            Vector3 root = new((0.1f + t * 0.42f) * side, 0.04f + MathF.Sqrt(t) * 0.34f, -0.03f - i % 2 * 0.012f), way = new(cos * side, sin, 0);
            float length = 0.42f + t * 0.26f;
            form.Leaf(root, root + way * length / 2 - Vector3.UnitY * 0.04f, root + way * length, 0.068f, Vector3.UnitZ * 0.15f, plume, root: 0.6f);
        }
        form.Leaf(new(0.02f * side, 0, -0.02f), new(0.14f * side, 0.36f, -0.03f), new(0.78f * side, 0.52f, -0.03f), 0.07f, Vector3.UnitZ * 0.5f, 0xECE8E4,
            steps: 6);
    }

    private static void Wreath(Form form)
    {
        const int Count = 9;
        for (int i = 0; i < Count; i++)
        {
            // One step is 40 degrees. A leaf spans 1.1 steps, so it overlaps the next by 4 degrees
            // and leaves no gap in the ring.
            Vector3 At(float step) => Form.Around(new(-0.035f, 0.185f, 0.19f, Ahead: -0.012f), step * 360 / Count);
            form.Leaf(At(i), At(i + 0.5f) * 1.15f, At(i + 1.1f), 0.026f, Vector3.UnitY * 0.7f, 0x5C9850, steps: 3);
            form.Blossom(At(i) * 1.1f, At(i) + Vector3.UnitY * 0.14f, i % 2 == 0 ? 0.055f : 0.04f, i % 2 == 0 ? 0xF8B8C8 : 0xF8F0E0, 0xF0A040);
        }
    }

    private static void FoxTail(Form form) => form.On(ThingMoves.Sway).Leaf(default, new(0, -0.3f, -0.45f), new(0, 0.28f, -0.62f), 0.14f, Vector3.UnitX,
        ((Paint)0xE08038).Fading(0xEADEC8, -0.02f, 0.12f), root: 0.15f, steps: 8, sides: 8);

    private static void Gourd(Form form)
    {
        // The tilt comes first and the shift second; in the other order the shift would be tilted
        // too.
        form.Placing = Matrix4x4.CreateRotationZ(0.45f) * Matrix4x4.CreateTranslation(0, -0.04f, -0.1f);
        form.Ball(new(0, -0.11f, 0), 0.15f, 0xD09848, sides: 10);
        form.Ball(new(0, 0.1f, 0), 0.1f, 0xD09848, sides: 10);
        form.Ball(new(0, 0.02f, 0), new Vector3(0.085f, 0.022f, 0.085f), Red);
        form.Lathe(6, [new(0.26f, 0, 0, Red), new(0.25f, 0.035f, 0.035f), new(0.18f, 0.026f, 0.026f)]);
    }

    private static void Lantern(Form form)
    {
        // Plain at the middle, fully red from 0.11 above or below it.
        var paper = ((Paint)0xF8B860).Fading(Red, place => Math.Abs(place.Y) * 9);
        form.On(ThingMoves.Spin).Lathe(16, [new(0.15f, 0, 0, Gold), new(0.13f, 0.06f, 0.06f), new(0.105f, 0.06f, 0.06f, paper), new(0.065f, 0.12f, 0.12f),
            new(0, 0.14f, 0.14f), new(-0.065f, 0.12f, 0.12f), new(-0.105f, 0.06f, 0.06f, Gold), new(-0.13f, 0.06f, 0.06f), new(-0.13f, 0, 0)], pleats: 0.05f);
        form.Leaf(new(0, -0.13f, 0), new(0, -0.24f, 0), new(0.01f, -0.34f, 0), 0.025f, Vector3.UnitX, Red, root: 0.1f);
    }
}
