/*
 * Lists attacks, skills, hits and falls as poses over a time from 0 to 1. Blows makes most attacks
 * from Drawn and Swung and hands them to Blow, which sets their common timing. Falls reuses its
 * end poses, so that one movement can follow another without a jump. Methods on a pose change it
 * in place and replace a bone's earlier angles, so Grounded has to come after the legs are set.
 */
using static Sample.Characters.HumanRig;
using static Sample.Characters.HumanStances;
using static Sample.Characters.Stance;

namespace Sample.Characters;

// The movements for fighting. An attack starts slowly, strikes fast after about two fifths of its time, swings a little too far and returns to the
// guard position.
public static partial class HumanMoves
{
    private static IEnumerable<Move> Blows()
    {
        yield return Move.Loop("fight_stand", 1.4f, t => Guard(Wave(t)));

        // The twist is split between hips and trunk, and the head turns back to keep looking
        // ahead: 52 gives 15.6, 36.4 and -41.6 degrees.
        Stance Drawn(float twist) => Guard().Turn(Hips, 0, twist * 0.3f).Lean(-4, twist * 0.7f).Nod(0, -twist * 0.8f);
        Stance Swung(int leg, float twist)
            => Lunge(leg).Turn(Hips, 0, twist * 0.3f).Lean(16, twist * 0.7f).Nod(-10, -twist * 0.7f).Arm(Left, -34, 48, 30).Grounded(ahead: 0.16f);
        yield return Blow("attack1", 0.7f, Drawn(52).Arm(Right, 104, 0, 56, wrist: 10, sweep: -72),
            Swung(Right, -34).Arm(Right, 76, 0, 6, wrist: 78, sweep: 6), Swung(Right, -56).Arm(Right, 58, 0, 16, wrist: 84, sweep: 36));
        yield return Blow("attack2", 0.7f, Drawn(-58).Arm(Right, 58, 0, 48, inwards: 50, wrist: 40, sweep: 44),
            Swung(Left, 22).Arm(Right, 92, 0, 4, wrist: 80, sweep: -24), Swung(Left, 46).Arm(Right, 108, 0, 8, wrist: 84, sweep: -62));
        // Lean(-20) also resets the twist to 0. Grounded is called again because Drawn measured
        // the legs before they changed; it now holds the lower foot 0.16 above the ground.
        yield return Blow("attack3", 0.95f, Drawn(10).Lean(-20).Arm(Right, 164, 24, 44, wrist: 30).Arm(Left, 50, 50, 30).Leg(Right, 70, 96, point: 40)
            .Grounded(above: 0.16f),
            Swung(Right, -20).Lean(30, -14).Arm(Right, 92, 0, 4, wrist: 72), Swung(Right, -24).Lean(40, -18).Arm(Right, 76, 0, 2, wrist: 76));

        var whirling = Guard().Lean(0).Nod(0).Arm(Right, 0, 86, 4, wrist: 84).Arm(Left, 0, 76, 10).Leg(Right, 52, 96, point: 60).Leg(Left, 0, 6, point: 30)
            .Grounded(above: 0.14f);
        var coiled = Drawn(56).Legs(44, 76, spread: 10).Grounded();
        // Two equal keys hold the whirl from 0.36 to 0.66. The spin is set on the blended pose,
        // and 720 degrees are two whole turns, so the person ends up facing the same way as
        // before.
        yield return Move.Once("skill1", 1.1f, t => Between(t, (0, Guard()), (0.2f, coiled), (0.36f, whirling), (0.66f, whirling), (0.82f, Swung(Right, -30)),
            (1, Guard()))
            .Turn(Characters.Rig.Root, 0, -720 * Skin.Ramp(t, 0.18f, 0.8f)));

        Stance Gathering(float t) => Ease().Legs(10, 18, spread: 9).Grounded().Arm(Left, 38, 12, 96 + Wave(t) * 4, inwards: 48)
            .Arm(Right, 10, 42, 30, wrist: 30).Nod(9).Shape("resolve", 1);
        yield return Move.Loop("sing", 1, Gathering);
        yield return Blow("skill2", 0.9f, Drawn(-30).Arm(Left, -30, 30, 110).Arm(Right, 150, 30, 10, wrist: 70),
            Swung(Left, 34).Arm(Left, 100, 0, 4, wrist: -60, sweep: -26).Arm(Right, -40, 40, 12, wrist: 70),
            Swung(Left, 42).Arm(Left, 104, 0, 0, wrist: -70, sweep: -34).Arm(Right, -50, 46, 10, wrist: 76));
    }

    /// <summary>
    /// Shape writes into the struck pose, so callers must pass one that nothing else uses.
    /// </summary>
    private static Move Blow(string name, float seconds, Stance wound, Stance struck, Stance overshot)
        => Move.Once(name, seconds, (0, Guard()), (0.28f, wound), (0.42f, struck.Shape("chatter", 0.8f)), (0.6f, overshot), (1, Guard()));

    private static IEnumerable<Move> Falls()
    {
        // Only moves the upper body, so that it can be combined with any other movement.
        yield return Move.Once("hit", 0.4f, (0, new Stance()), (0.25f, new Stance().Lean(-26, 16, 6).Nod(16, -12).Shape("blink", 1)), (1, new Stance()));
        var struck = Guard().Lean(-24, 16, 6).Nod(14, -6).Arm(Left, 30, 44, 60).Shape("blink", 1).Grounded(ahead: -0.08f);
        yield return Move.Once("flinch", 0.45f, (0, Guard()), (0.25f, struck), (1, Guard()));
        // The sideways lean runs a quarter of a loop ahead of the forward one, so the trunk
        // circles, and the head follows 0.1 later.
        yield return Move.Loop("stun", 1.6f, t => new Stance().Lean(12 + Wave(t) * 6, 0, Wave(t + 0.25f) * 10)
            .Nod(12 + Wave(t - 0.1f) * 9, 0, Wave(t + 0.15f) * 14)
            .Arms(10, 17, 6).Legs(14, 26, spread: 6, toes: -8).Shape("blink", 0.75f).Grounded());

        var reeling = Ease().Lean(-24, 12).Nod(-18).Arms(30, 44, 30).Legs(14, 34).Shape("blink", 1).Grounded(ahead: -0.08f);
        // Replaces Lying's hip height of 0.15 with 0.21, a bounce of 6 cm. Grounded would not fit
        // here, as the feet don't carry the body.
        var bouncing = Lying().Move(Hips, 0, 0.21f - HipY, -0.2f).Legs(24, 26, spread: 8);
        yield return Move.Once("knock_fly", 0.5f, (0, reeling), (1, Thrown()));
        yield return Move.Once("knock_down", 0.5f, (0, Thrown()), (0.4f, Lying()), (0.65f, bouncing), (1, Lying()));
        yield return Move.Once("get_up", 0.8f, (0, Lying()), (0.35f, Lying().Turn(Hips, -30).Lean(36).Legs(84, 110).Arms(-30, 26, 10)), (0.68f, Crouch(1.1f)),
            (1, Guard()));
        // After reeling, this passes through the same poses as knock_down, and it ends in the pose
        // that "dead" holds.
        yield return Move.Once("death", 1.3f, (0, Guard()), (0.16f, reeling), (0.36f, reeling), (0.56f, Thrown()), (0.68f, Lying()), (0.8f, bouncing),
            (1, Lying()));
        yield return Move.Loop("dead", 1, _ => Lying());
    }
}
