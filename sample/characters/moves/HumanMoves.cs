/*
 * Gathers the movements of people and computes their poses for a time from 0 to 1. All joins the
 * lists of this class, fights and falls included, and adds the swing of the robe to each pose.
 * Most movements start from a ready pose such as Ease or Crouch, or from Walk, Run, Seated,
 * Soaring or Swimming, and then override some bones. An override replaces all three angles of a
 * bone, so a later Lean or Nod also clears a twist that it doesn't repeat.
 */
using static Sample.Characters.HumanRig;
using static Sample.Characters.HumanStances;
using static Sample.Characters.Stance;

namespace Sample.Characters;

/// <summary>All movements of people. None of them moves the person forwards or up into a jump, because the game does that.</summary>
public static partial class HumanMoves
{
    /// <summary>The folder of these animations. The tables use it as the animator's name.</summary>
    public const string Folder = "human";

    /// <summary>
    /// Draped needs the finished legs, so it runs on the result of At. It writes into that pose, so
    /// At has to return a new one on each call.
    /// </summary>
    public static IEnumerable<Move> All => new[] { Gestures(), OnFoot(), InAirAndWater(), Blows(), Falls() }.SelectMany(moves => moves)
        .Select(move => move with { At = t => move.At(t).Draped() });

    private static IEnumerable<Move> Gestures()
    {
        // Wave is 0 at both ends, so the loop closes. The blink peaks at 0.7 and takes 0.07 of the
        // 4 seconds, or 0.28 s.
        yield return Move.Loop("stand", 4, t => Ease(Wave(t)).Shape("blink", Bump(t, 0.7f, 0.035f)));
        yield return Move.Once("idle", 3.6f,
            (0, Ease()), (0.2f, Ease().Nod(-4, 38, 5).Lean(0, 14)), (0.36f, Ease().Nod(-6, 42, 6).Lean(0, 16)), (0.58f, Ease().Nod(-2, -34, -6).Lean(0, -14)),
            (0.76f, Ease().Nod(2, -30, -9).Lean(0, -12)), (1, Ease()));
        // The waves run one, two or three times per loop; a fraction would make the pose jump
        // where the loop restarts.
        yield return Move.Loop("talk", 3, t => Ease(Wave(t)).Nod(2 + Wave(3 * t) * 3, Wave(t) * 7, 4).Shape("blink", Bump(t, 0.4f, 0.045f))
            .Arm(Left, 20 + Wave(2 * t) * 7, 18, 72 + Wave(2 * t + 0.2f) * 14, inwards: -16 + Wave(t) * 16));
        // Sets just a shape of the face, so the clip gets no curves for bones. The mouth opens
        // four times per loop, twice to about 0.91 and then twice to about 0.49.
        yield return Move.Loop("mouth_talk", 1.2f, t => new Stance().Shape("chatter", Math.Abs(Wave(2 * t)) * (0.7f + 0.3f * Wave(t))));

        Stance Salute(float bow) => Ease().Arms(44, 14, 72, inwards: 62).Lean(bow).Nod(bow / 3).Shape("blink", bow > 0 ? 1 : 0);
        yield return Move.Once("bow", 2.2f, (0, Ease()), (0.22f, Salute(0)), (0.45f, Salute(34)), (0.62f, Salute(36)), (0.82f, Salute(0)), (1, Ease()));

        Stance Waving(float t) => Ease().Arm(Left, 24, 112 + Wave(4 * t) * 16, 34).Lean(-2, 0, -7).Nod(-3, 0, -8).Shape("chatter", 0.7f);
        // Both middle keys are the pose of the current moment, so the hand also waves while the
        // arm is being raised and lowered.
        yield return Move.Once("wave", 2, t => Between(t, (0, Ease()), (0.18f, Waving(t)), (0.82f, Waving(t)), (1, Ease())));
        yield return Move.Loop("gather", 1.3f, t => Crouch(1.15f).Nod(8).Arm(Left, 62 + Wave(t) * 14, 8, 24 - Wave(t) * 20).Arm(Right, 24, 22, 56));
        // Turns thighs and calves directly, since Leg can't fold the shins sideways, and states
        // the hip height instead of measuring the feet.
        yield return Move.Loop("sit", 4, t => new Stance().Move(Hips, 0, 0.15f - HipY, 0).Lean(3 + Wave(t) * 1.5f).Nod(7).Shape("blink", 1).Arms(20, 20, 36)
            .Turn(Bone(Left, "Thigh"), -80, -42).Turn(Bone(Left, "Calf"), 0, 0, 128).Turn(Bone(Right, "Thigh"), -76, 42)
            .Turn(Bone(Right, "Calf"), 0, 0, -128));
        yield return Move.Loop("carry", 3, t => Ease(Wave(t)).Lean(-6).Arms(40, 12, 46, inwards: 14));
        yield return Move.Once("put_down", 0.8f, (0, Ease().Arms(40, 12, 46)), (0.5f, Crouch(0.9f).Arms(56, 10, 16)), (1, Ease()));
        yield return Move.Once("born", 1.2f, (0, Crouch(1.2f).Nod(24).Shape("blink", 1)), (0.55f, Ease().Arms(10, 58, 14).Lean(-10).Nod(-12)), (1, Ease()));
    }

    private static IEnumerable<Move> OnFoot()
    {
        yield return Move.Loop("walk", 0.9f, Walk);
        yield return Move.Loop("run", 0.6f, Run);
        yield return Move.Loop("fight_run", 0.6f, t => Run(t).Arm(Right, -48, 30, 14, wrist: 84).Shape("resolve", 1));
        yield return Move.Loop("carry_run", 0.6f, t => Run(t).Arms(40, 12, 46, inwards: 14));
        // Plays the stride backwards. Lean(6) also clears the twist of the trunk that Run has set.
        yield return Move.Loop("run_back", 0.6f, t => Run(1 - t).Turn(Hips, -4).Lean(6).Nod(-6).Arms(14, 24, 60));
        // Replaces the pelvis swing of Run with a fixed turn, so that the legs stride towards the
        // side.
        yield return Move.Loop("run_left", 0.6f, t => Run(t).Turn(Pelvis, 0, -60).Nod(-8, -14));
        yield return Move.Loop("run_right", 0.6f, t => Run(t).Turn(Pelvis, 0, 60).Nod(-8, 14));

        // The head makes up for the bounce of the trunk: the two forward angles add up to 2
        // degrees at any bounce.
        Stance Seated(float bounce)
            => new Stance().Legs(58, 66, spread: 24, toes: 22, point: 12).Lean(5 + bounce).Nod(-3 - bounce).Arms(26 + bounce, 14, 52, inwards: 26);
        yield return Move.Loop("ride_stand", 4, t => Seated(Wave(t)).Shape("blink", Bump(t, 0.7f, 0.035f)));
        yield return Move.Loop("ride_run", 0.6f, t => Seated(10 + Wave(t) * 5));

        // The legs lie flat on the floor of the kart.
        yield return Move.Loop("drive", 1.2f, t => Seated(6 + Wave(t) * 2).Legs(96, 14, spread: 9, toes: 6, point: -68));
    }

    private static Stance Walk(float t)
    {
        var pose = new Stance().Turn(Pelvis, 0, Wave(t) * 6, Wave(t + 0.25f) * 2).Lean(2, -Wave(t) * 7).Nod(0, Wave(t) * 5);
        foreach (int side in Form.Sides)
        {
            // The right leg is half a loop away from the left. A foot is lifted at phases from 0.7
            // to 1.2, mostly while its leg swings forward, and highest at 0.95. Max has to come
            // before Pow, because a negative number to the power of 1.5 is NaN.
            float phase = t + (side == Left ? 0 : 0.5f), ahead = Wave(phase), lifted = MathF.Pow(Math.Max(Wave(phase + 0.3f), 0), 1.5f);
            pose.Leg(side, 5 + 27 * ahead + 8 * lifted, 6 + 52 * lifted, point: -14 * ahead + 16 * lifted);
            pose.Arm(side, -20 * ahead, 19, 22 - 8 * ahead, wrist: side == Right ? 36 : 0);
        }
        // Measures the legs set above, so it comes last.
        return pose.Grounded();
    }

    private static Stance Run(float t)
    {
        var pose = new Stance().Turn(Hips, 9).Turn(Pelvis, 0, Wave(t) * 9).Lean(8, -Wave(t) * 18).Nod(-12, Wave(t) * 13);
        foreach (int side in Form.Sides)
        {
            // The wave is first brought into the range from 0 to 1, so Pow gets no negative number
            // here.
            float phase = t + (side == Left ? 0 : 0.5f), ahead = Wave(phase), lifted = MathF.Pow((Wave(phase + 0.34f) + 1) / 2, 1.6f);
            pose.Leg(side, 19 + 44 * ahead, 16 + 92 * lifted, point: 16 - 26 * ahead + 44 * lifted);
            pose.Arm(side, -4 - 44 * ahead, 24, 68 - 20 * ahead, inwards: side == Right ? -10 : 14, wrist: side == Right ? 50 : 0);
        }
        // Grounded would keep a foot on the floor all the time, but a runner leaves it. The hips
        // bob once per step, twice per loop, between -0.035 and 0.045.
        return pose.Move(Hips, 0, 0.005f + 0.04f * Wave(2 * t - 0.2f), 0);
    }

    private static IEnumerable<Move> InAirAndWater()
    {
        var rising = new Stance().Lean(-5).Nod(-8).Arm(Left, 34, 40, 84).Arm(Right, -36, 40, 24, wrist: 60).Leg(Left, -12, 24, point: 60)
            .Leg(Right, 66, 100, point: 56);
        var tucked = new Stance().Lean(44).Nod(20).Arms(44, 18, 84).Legs(104, 128, point: 50);
        Stance Falling(float t) => new Stance().Lean(6).Nod(8).Arms(8, 74 + Wave(t) * 6, 24)
            .Leg(Left, 10 + Wave(t) * 4, 30, spread: 6, point: 40).Leg(Right, 32 - Wave(t) * 4, 52, spread: 6, point: 36);
        // Leg changes its pose in place. Without Copy it would also alter the key before this one
        // and the start of jump_flip.
        yield return Move.Once("jump_up", 0.4f, (0, Crouch(0.45f)), (0.45f, rising), (1, rising.Copy().Leg(Left, 4, 48, point: 60)));
        yield return Move.Loop("jump_fall", 0.8f, Falling);
        yield return Move.Once("jump_land", 0.35f, (0, Crouch(0.2f).Arms(6, 60, 24)), (0.3f, Crouch(0.75f)), (1, Ease()));
        // The full turn is set after blending and ends upright in Falling(0), the first pose of
        // jump_fall.
        yield return Move.Once("jump_flip", 0.55f, t => Between(t, (0, rising), (0.3f, tucked), (0.65f, tucked), (1, Falling(0)))
            .Turn(Hips, 360 * Skin.Ramp(t, 0, 1)));

        // The pitch tilts the whole body at the hips, and the head bends back by 0.65 of it to
        // look ahead: 66 degrees give about -43.
        Stance Soaring(float t, float pitch, float spread)
            => new Stance().Turn(Hips, pitch + Wave(t) * 2).Move(Hips, 0, Wave(t) * 0.04f, 0).Nod(-pitch * 0.65f)
            .Arms(-pitch * 0.4f, spread + Wave(t + 0.2f) * 5, 14).Leg(Left, -4, 12 + Wave(t) * 4, point: 58).Leg(Right, 26, 66 - Wave(t) * 5, point: 86);
        yield return Move.Loop("leap", 0.9f, t => Soaring(t, pitch: 32, spread: 46));
        yield return Move.Loop("glide", 1.6f, t => Soaring(t, pitch: 66, spread: 80));
        yield return Move.Loop("fly_stand", 2.4f, t => Soaring(t, pitch: 4, spread: 32));
        yield return Move.Loop("fly_run", 1.2f, t => Soaring(t, pitch: 54, spread: 30));

        // The legs kick in opposite directions, twice per loop. A steeper pitch raises the hips,
        // by 0.19 at 64 degrees.
        Stance Swimming(float t, float pitch) => new Stance().Turn(Hips, pitch).Move(Hips, 0, Wave(t) * 0.025f + pitch * 0.003f, 0).Nod(-pitch * 0.8f)
            .Leg(Left, 12 + Wave(2 * t) * 18, 30 + Wave(2 * t + 0.25f) * 18, point: 60)
            .Leg(Right, 12 - Wave(2 * t) * 18, 30 - Wave(2 * t + 0.25f) * 18, point: 60);
        yield return Move.Loop("swim_stand", 2, t => Swimming(t, pitch: 8).Arms(24 + Wave(t) * 22, 58, 34));
        yield return Move.Loop("swim_run", 1.3f, t => Swimming(t, pitch: 64).Arms(90 + Wave(t) * 62, 36 + Wave(t - 0.25f) * 26, 46 + Wave(t + 0.25f) * 38));

        // Equals swim_stand at 0, where Wave is 0, so swim_rise leads into that loop without a
        // jump.
        var treading = Swimming(0, pitch: 8).Arms(24, 58, 34);
        yield return Move.Once("swim_fall", 0.9f, (0, treading), (0.7f, Floating(-0.5f)), (1, Floating()));
        yield return Move.Once("swim_land", 0.9f, (0, Thrown()), (0.7f, Floating(-0.5f)), (1, Floating()));
        yield return Move.Loop("swim_dead", 3, t => Floating(Wave(t)));
        yield return Move.Once("swim_rise", 0.8f, (0, Floating()), (1, treading));
    }
}
