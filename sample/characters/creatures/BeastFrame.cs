using System.Numerics;
using static Sample.Characters.Stance;

namespace Sample.Characters;

/// <summary>The measurements of an animal. Its bones and all its movements are made from them.</summary>
/// <param name="Height">The height of the middle of its body, in metres.</param>
/// <param name="Legs">How far the legs are from the middle, to the side (X) and to the front or back (Y).</param>
/// <param name="Neck">The point around which the head turns.</param>
/// <param name="Hop">How high it jumps with each step when it runs.</param>
/// <param name="Pace">The time for one jump when it runs, in seconds.</param>
/// <param name="Spring">How far it jumps forwards when it attacks.</param>
/// <param name="Fallen">The height of the middle of its body when it lies on the ground, and by how many degrees it has rolled over.</param>
public sealed record BeastFrame(float Height, Vector2 Legs, Vector3 Neck, float Hop, float Pace, float Spring, (float Height, float Roll) Fallen)
{
    public const string Body = "body", Head = HumanRig.Head, Tail = "tail";
    public const int Fore = 1, Hind = -1;

    public static IEnumerable<(int Side, int End)> FourLegs => Form.Sides.SelectMany(side => new[] { (side, Fore), (side, Hind) });

    public static string LegOf(int side, int end) => (end == Fore ? "fore_" : "hind_") + (side < 0 ? "l" : "r");

    public Skin SkinOfLeg(int side, int end) => Skin.Of(LegOf(side, end) + 0).Then(LegOf(side, end) + 1, Height * 0.55f, Height * 0.35f);

    public Rig MakeRig()
    {
        var rig = new Rig().Add(Body, Rig.Root, 0, Height, 0).Add(Head, Body, Neck.X, Neck.Y, Neck.Z, yaw: -90)
            .Add(Tail, Body, 0, Height * 1.1f, -Legs.Y * 1.4f);
        foreach (var (side, end) in FourLegs)
            rig.AddChain(LegOf(side, end), Body, 2, new Vector3(Legs.X * side, Height * 0.9f, Legs.Y * end), Vector3.UnitY * Height * -0.45f);
        return rig;
    }

    public IEnumerable<Move> Moves()
    {
        yield return Move.Loop("stand", 2.4f, Rest);
        yield return Move.Once("idle", 2.4f, t => Rest(t).Turn(Head, 26 * Bump(t, 0.28f, 0.28f), 24 * Bump(t, 0.72f, 0.26f), 16 * Bump(t, 0.72f, 0.26f)));
        yield return Move.Loop("walk", 0.7f, t => Gait(t, reach: 28, bound: 0.25f, (side, end) => side * end * 0.25f));
        yield return Move.Loop("run", Pace, t => Running(t));
        yield return Move.Loop("run_back", Pace, t => Gait(1 - t, reach: 46, bound: 0.6f, (side, end) => end * 0.22f + side * 0.05f));
        yield return Move.Loop("run_left", Pace, t => Running(t, yaw: -60));
        yield return Move.Loop("run_right", Pace, t => Running(t, yaw: 60));
        yield return Move.Loop("jump", 1, t => Stretch(46 + Wave(t) * 5).Turn(Body, -8));

        var wound = Stretch(-14).Move(Body, 0, -Height * 0.06f, -Height * 0.4f).Turn(Body, -16).Turn(Head, -14).Grow(Body, 0.08f, -0.08f, 0);
        Stance Butting(float head) => Stretch(32).Move(Body, 0, Hop, Spring).Turn(Body, 12).Turn(Head, head);
        var landing = Stretch(-20).Move(Body, 0, Hop, Spring * 0.4f).Turn(Body, -10);
        yield return Move.Once("attack1", 0.8f, (0, new()), (0.28f, wound), (0.42f, Butting(24)), (0.6f, Butting(-32)), (0.8f, landing), (1, new()));
        yield return Move.Once("hit", 0.4f, (0, new()), (0.25f, new Stance().Turn(Head, -22, 18).Grow(Body, 0.12f, -0.1f, -0.06f)), (1, new()));
        yield return Move.Loop("stun", 1.4f, t => new Stance().Turn(Head, 14 + Wave(t) * 10, 0, Wave(t + 0.25f) * 16).Turn(Body, 0, 0, Wave(t) * 5));

        Stance Fell(float above = 0) => Stretch(20).Turn(Body, 0, 0, Fallen.Roll).Move(Body, 0, Fallen.Height - Height + above, 0).Turn(Head, 14);
        var tumbling = Stretch(34).Turn(Body, -24, 0, 48).Turn(Head, -16);
        yield return Move.Once("death", 0.9f, (0, new()), (0.3f, Stretch(30).Turn(Body, -22, 0, 24).Move(Body, 0, Height * 0.4f, 0)), (0.65f, Fell()),
            (1, Fell()));
        yield return Move.Loop("dead", 1, _ => Fell());
        yield return Move.Once("knock_fly", 0.5f, (0, new()), (1, tumbling));
        yield return Move.Once("knock_down", 0.5f, (0, tumbling), (0.4f, Fell()), (0.65f, Fell(above: Hop)), (1, Fell()));
        yield return Move.Once("get_up", 0.8f, (0, Fell()), (0.3f, Fell().Turn(Head, -20)),
            (0.65f, Stretch(-24).Turn(Body, 0, 0, 12).Move(Body, 0, Hop, 0)), (1, new()));
        yield return ThingMoves.Born;
    }

    private static Stance Rest(float t)
        => new Stance().Grow(Body, Wave(t) * 0.015f, Wave(t) * 0.02f, 0).Turn(Head, Wave(t + 0.2f) * 3).Turn(Tail, Wave(t) * 4, Wave(2 * t) * 16);

    /// <summary>Stretches the forelegs forwards and the hind legs backwards.</summary>
    private static Stance Stretch(float degrees)
        => FourLegs.Aggregate(new Stance(), (pose, leg) => pose.Turn(LegOf(leg.Side, leg.End) + 0, -degrees * leg.End)
            .Turn(LegOf(leg.Side, leg.End) + 1, Math.Abs(degrees) * 0.7f));

    /// <param name="yaw">Rotates the body, so that the animal runs sideways. The head only turns half as far.</param>
    private Stance Running(float t, float yaw = 0) => Gait(t, reach: 46, bound: 1, (side, end) => end * 0.22f + side * 0.05f, yaw);

    private Stance Gait(float t, float reach, float bound, Func<int, int, float> phaseOfLeg, float yaw = 0)
    {
        var pose = new Stance().Move(Body, 0, Hop * bound * (Wave(t + 0.1f) + 0.8f) / 2, 0).Turn(Body, -6 * bound * Wave(t + 0.3f), yaw)
            .Turn(Head, 7 * bound * Wave(t + 0.2f), -yaw / 2).Turn(Tail, -14 * bound * (1 + Wave(t - 0.1f)));
        foreach (var (side, end) in FourLegs)
        {
            float phase = t + phaseOfLeg(side, end);
            pose.Turn(LegOf(side, end) + 0, -reach * Wave(phase)).Turn(LegOf(side, end) + 1, reach * 1.4f * Math.Max(Wave(phase + 0.25f), 0));
        }
        return pose;
    }
}
