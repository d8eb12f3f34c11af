/*
 * Builds the carp's model and its own set of moves, since it has no legs and can't use those of
 * BeastFrame. Make lays a body bone and two tail bones along z and ties the whole shape to them by
 * z alone. Swim turns the same bones one after another, so the names and places of the bones must
 * agree between the two.
 */
using System.Numerics;
using static Sample.Characters.Stance;

namespace Sample.Characters;

/// <summary>The model of a carp that swims through the air next to its owner: the follow mount.</summary>
public static class Carp
{
    private const string Body = "body", Tail = "tail";

    /// <summary>
    /// The idle move beats the tail twice while the body makes one full turn. Since 360 degrees
    /// equal none, it ends in the position in which it began.
    /// </summary>
    public static IEnumerable<Move> Moves =>
    [
        ThingMoves.Born, Move.Loop("stand", 2, t => Swim(t, 16)), Move.Loop("run", 0.7f, t => Swim(t, 28)),
        Move.Once("idle", 1.6f, t => Swim(2 * t, 22).Turn(Body, -360 * Skin.Ramp(t, 0, 1)).Move(Body, 0, Bump(t, 0.5f, 0.5f) * 0.4f, 0)),
    ];

    public static Creature Make()
    {
        // The chain puts its joints at z -0.1 and -0.45. The seat's height of 0.65 is the top of
        // the head ball, 0.4 + 0.25.
        var rig = new Rig().Add(Body, Rig.Root, 0, 0.4f, 0).AddChain(Tail, Body, 2, new(0, 0.4f, -0.1f), new(0, 0, -0.35f)).Add("seat", Body, 0, 0.65f, 0);
        return Creature.Of("carp", rig, 0.9f, form =>
        {
            Vector3 head = new(0, 0.4f, 0.2f), radii = new(0.22f, 0.25f, 0.32f);
            // The sine shifts the border between the two colours up and down along the body: it
            // begins between y 0.33 and 0.51.
            var scales = ((Paint)0xE8E0D4).Fading(0xE0583C, place => Skin.Ramp(place.Y + MathF.Sin(place.Z * 11) * 0.09f, 0.42f, 0.5f));
            var fin = ((Paint)0xE0583C).Fading(0xF4D098, place => Vector3.Distance(place, head) - 0.25f);
            // Each blend surrounds its joint: -0.3 to -0.6 has its middle at -0.45. The skin is
            // set once for all parts, so the fins bend with the body beneath them.
            form.On(Skin.Of(Body).Then(Tail + 0, place => Skin.Ramp(place.Z, 0.1f, -0.25f)).Then(Tail + 1, place => Skin.Ramp(place.Z, -0.3f, -0.6f)));
            form.Ball(head, radii, scales, sides: 12);
            form.Limb(10, [new(0, 0.4f, 0.2f, 0.245f, scales), new(0, 0.4f, 0, 0.235f), new(0, 0.4f, -0.2f, 0.18f), new(0, 0.4f, -0.4f, 0.1f),
                new(0, 0.4f, -0.58f, 0)], Vector3.UnitX * 0.88f);
            form.Ball(new(0, 0.34f, 0.505f), new Vector3(0.05f, 0.032f, 0.025f), 0xD87868);
            form.Leaf(new(0, 0.58f, 0.2f), new(0, 0.8f, 0.05f), new(0, 0.66f, -0.32f), 0.09f, Vector3.UnitX * 0.15f, fin);
            foreach (int side in Form.Sides)
            {
                form.Eye(head, radii, side, aside: 44, new(0.048f, 0.066f), Iris.Slate);
                // Here side chooses up or down rather than left or right: the two lobes of the
                // tail fin end at y 0.66 and 0.14.
                form.Leaf(new(0, 0.4f, -0.46f), new(0, 0.4f + 0.26f * side, -0.66f), new(0, 0.4f + 0.26f * side, -1), 0.13f, Vector3.UnitX * 0.12f, fin,
                    root: 0.3f, steps: 5);
                form.Leaf(new(0.17f * side, 0.3f, 0.18f), new(0.4f * side, 0.26f, 0.12f), new(0.48f * side, 0.14f, -0.12f), 0.09f, Vector3.UnitY * 0.15f, fin,
                    root: 0.3f);
            }
        });
    }

    /// <summary>
    /// The delays of 0.15 and 0.3 make the beat run from front to back. With a swing of 28 the body
    /// turns by up to 7 degrees against it, the first tail bone by 28 and the second by a further
    /// 36.4.
    /// </summary>
    private static Stance Swim(float t, float swing)
        => new Stance().Move(Body, 0, Wave(t) * 0.03f, 0).Turn(Body, 0, -Wave(t) * swing * 0.25f).Turn(Tail + 0, 0, Wave(t - 0.15f) * swing)
            .Turn(Tail + 1, 0, Wave(t - 0.3f) * swing * 1.3f);
}
