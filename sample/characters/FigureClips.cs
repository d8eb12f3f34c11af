/*
 * Describes each move as a function of t, which runs from 0 to 1 over the clip, and samples it
 * into keys. Make calls such a function at even steps on a PoseSketch, which then writes the clip.
 * The clips are made once with the class, while the controller is made on first use and again
 * after it was destroyed. Moves that loop are built from Wave, single moves mostly from Bump.
 */
using Engine;
using Engine.Animation;

namespace Sample.Characters;

/// <summary>How figures move: clips and the controller that all of them share.</summary>
public static class FigureClips
{
    private static AnimationController? s_controller;

    /// <summary>States "Stand", "Walk", "Run", "Jump", "Talk" and "Bow" for the whole body, and on a layer of their own "Hit" and "Wave" for the upper half.</summary>
    public static AnimationController Controller => s_controller is { IsDestroyed: false } ? s_controller : s_controller = MakeController();

    public static AnimationClip Stand { get; } = Make("stand", 3.2f, true, static (pose, t) =>
    {
        float breath = Wave(t);
        pose.Rest(breath);
        pose.Turn("Spine1", 1.2f + breath * 1.6f, 0, 0);
        // Half a turn of the wave is 0 at both ends, so the head is back in place when the loop
        // starts again.
        pose.Turn("Head", -1 - breath, Wave(t / 2) * 2, 0);
        pose.Lift(breath * 0.003f - 0.004f);
    });

    public static AnimationClip Walk { get; } = Make("walk", 1.05f, true, static (pose, t) =>
    {
        pose.Stride(t, reach: 25, lift: 46, armReach: 20, elbow: 16);
        // The two parts of the spine turn against each other, and the body rises twice in each
        // round, once for each step.
        pose.Turn("Spine", 2, Wave(t) * 4, 0);
        pose.Turn("Spine1", 1, -Wave(t) * 9, 0);
        pose.Lift(-0.02f + 0.014f * Wave(2 * t + 0.25f));
    });

    public static AnimationClip Run { get; } = Make("run", 0.64f, true, static (pose, t) =>
    {
        pose.Stride(t, reach: 46, lift: 98, armReach: 42, elbow: 82);
        pose.Turn("Spine", 9, Wave(t) * 6, 0);
        pose.Turn("Spine1", 5, -Wave(t) * 15, 0);
        // The head takes back most of the lean: 9 and 5 from the spine less 9 leave 5.
        pose.Turn("Head", -9, Wave(t) * 6, 0);
        pose.Lift(-0.03f + 0.038f * Wave(2 * t + 0.4f));
    });

    public static AnimationClip Jump { get; } = Make("jump", 0.95f, false, static (pose, t) =>
    {
        // The crouch peaks at 0.1 before the leap and, a little weaker, at 0.86 on landing. The
        // time in the air lasts from 0.18 to 0.78, so it blends into both.
        float crouch = Bump(t, 0.1f, 0.13f) + Bump(t, 0.86f, 0.13f) * 0.85f, air = Bump(t, 0.48f, 0.3f);
        // The left leg is drawn up further than the right: at the top its thigh gets -65, the
        // other -20.
        foreach (var (side, ahead) in new[] { ("L", 1f), ("R", 0f) })
        {
            pose.Turn(side + " Thigh", -52 * crouch - (20 + 45 * ahead) * air, 0, 0);
            pose.Turn(side + " Calf", 96 * crouch + (50 + 20 * ahead) * air, 0, 0);
            pose.Turn(side + " Foot", -40 * crouch + 30 * air, 0, 0);
            pose.Arm(side, 32 * crouch - 70 * air, 28 - 34 * air, 25 + 20 * air);
        }
        pose.Turn("Spine", 24 * crouch - 5 * air, 0, 0);
        pose.Turn("Head", -14 * crouch, 0, 0);
        pose.Lift(-0.21f * crouch + 0.62f * air);
    });

    public static AnimationClip Hit { get; } = Make("hit", 0.55f, false, static (pose, t) =>
    {
        // The sway peaks later than the jolt and bends the spine the other way, so the body swings
        // back after the blow. Only parts from the spine upwards are turned, which fits the masked
        // layer.
        float jolt = Bump(t, 0.22f, 0.24f), sway = Bump(t, 0.55f, 0.4f);
        pose.Turn("Spine", -14 * jolt + 8 * sway, 26 * jolt, -6 * jolt);
        pose.Turn("Spine1", -16 * jolt + 9 * sway, 18 * jolt, 0);
        pose.Turn("Head", 22 * jolt, -30 * jolt, 8 * jolt);
        pose.Arm("L", -50 * jolt, 30 - 45 * jolt, 30 + 50 * jolt);
        pose.Arm("R", 26 * jolt, 30 - 30 * jolt, 30 + 20 * jolt);
    });

    public static AnimationClip Talk { get; } = Make("talk", 2.4f, true, static (pose, t) =>
    {
        pose.Rest(Wave(t));
        pose.Arm("R", -26 - Wave(2 * t) * 9, 22, 74 + Wave(2 * t + 0.2f) * 18);
        pose.Turn("Spine1", 2, Wave(t) * 5, 0);
        pose.Turn("Head", 2 + Wave(3 * t) * 3, Wave(t + 0.3f) * 8, Wave(2 * t) * 3);
    });

    public static AnimationClip Bow { get; } = Make("bow", 2, false, static (pose, t) =>
    {
        // The bend is 0 before 0.08 and after 0.92, so the clip starts and ends upright.
        float down = Bump(t, 0.5f, 0.42f);
        pose.Rest(0);
        pose.Turn("Spine", 24 * down, 0, 0);
        pose.Turn("Spine1", 20 * down, 0, 0);
        pose.Turn("Head", 12 * down, 0, 0);
        foreach (string side in (string[])["L", "R"])
            pose.Arm(side, -42 * down, 28 - 12 * down, 10 + 72 * down);
    });

    public static AnimationClip WaveHand { get; } = Make("wave", 1.1f, true, static (pose, t) =>
    {
        pose.Turn("R UpperArm", -16, 0, 62);
        pose.Turn("R Forearm", -12, 0, 50 + Wave(2 * t) * 20);
    });

    private static AnimationController MakeController()
    {
        var controller = new AnimationController("figure");
        var body = controller.AddLayer("Body");
        foreach (var (state, clip) in new[] { ("Stand", Stand), ("Walk", Walk), ("Run", Run), ("Jump", Jump), ("Talk", Talk), ("Bow", Bow) })
            body.AddState(state, clip);
        // The layer starts with weight 0 and has to be raised before Hit or Wave can show. Its
        // first state holds no clip.
        var upper = controller.AddLayer("Upper", weight: 0);
        upper.Mask.Add(FigureBones.PathOf("Bip001 Spine"));
        upper.AddState("Empty");
        upper.AddState("Hit", Hit);
        upper.AddState("Wave", WaveHand);
        return controller;
    }

    private static AnimationClip Make(string name, float length, bool loops, Action<PoseSketch, float> sketch)
    {
        const int Steps = 24;
        var pose = new PoseSketch();
        // Runs through the last step too, which makes 25 samples. The final one falls on the full
        // length, where a looping sketch must match its start.
        for (int i = 0; i <= Steps; i++)
        {
            float part = i / (float)Steps;
            pose.Begin(part * length);
            sketch(pose, part);
        }
        var clip = new AnimationClip(name) { Loops = loops };
        pose.WriteTo(clip);
        return clip;
    }

    /// <summary>One turn for each round, from −1 to 1.</summary>
    internal static float Wave(float t) => MathF.Sin(t * MathF.Tau);

    /// <summary>Rises from 0 to 1 around a moment and falls again.</summary>
    private static float Bump(float t, float at, float width)
    {
        // Held at 1, so the result is exactly 0 outside the width. Halfway out it is 0.75 * 0.75 =
        // 0.5625, and the curve is level at its top and at both ends.
        float away = Math.Min(Math.Abs(t - at) / width, 1);
        return (1 - away * away) * (1 - away * away);
    }
}
