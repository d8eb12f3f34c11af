/*
 * Measures how long posing 100 animated characters takes, with all workers and then without them.
 * Run builds one controller that all characters share, warms the code up and takes its figures
 * through RunFrame, which restarts cross-fades as the frames go by. MakeCharacter builds the bones
 * and MakeClip the curves that move them. Both form bone names in the same way, and the curves'
 * paths must match the bones.
 */
using Engine;
using Engine.Animation;

namespace Bench;

/// <summary>Characters of 60 bones with two layers and a cross-fade that runs all the time.</summary>
public sealed class AnimationBenchmark : IBenchmark
{
    /// <summary>
    /// 5 chains of 12 bones give the 60 bones of each character.
    /// </summary>
    private const int Characters = 100, Chains = 5, BonesOfChain = 12;

    public void Run(Figures figures)
    {
        FrameLoop.Reset();
        var controller = MakeController();
        var animators = new List<Animator>();
        for (int i = 0; i < Characters; i++)
            animators.Add(MakeCharacter(controller));

        // The compiler improves the code while it runs, a little later.
        for (int i = 0; i < 10; i++)
        {
            Figures.Milliseconds(() => RunFrame(animators));
            Thread.Sleep(50);
        }
        figures.Add("pose 100 characters, 60 bones, all cores", Figures.Milliseconds(() => RunFrame(animators)), "ms", "< 2");
        // With no extra workers the posing stays on the calling thread. The limit holds for the
        // whole process, so it is put back below; the allocation figure is taken before that.
        Workers.Limit = 0;
        figures.Add("pose 100 characters, 60 bones, one core", Figures.Milliseconds(() => RunFrame(animators)), "ms", "< 8");
        figures.Add("allocated by posing 100 characters", Figures.BytesAllocated(() => RunFrame(animators)), "bytes", "0");
        Workers.Limit = int.MaxValue;
        FrameLoop.Reset();
    }

    /// <summary>
    /// With steps of 1/60 s a fade of one second needs 60 frames, but a new one starts every 20.
    /// Frame 0 fades to Run, 20 to Walk, 40 to Run again.
    /// </summary>
    private static void RunFrame(List<Animator> animators)
    {
        // The fade begins anew before it ends.
        if (Time.Frame % 20 == 0)
            foreach (var animator in animators)
                animator.CrossFadeSeconds(Time.Frame % 40 == 0 ? "Run" : "Walk", 1);
        FrameLoop.RunFrame(1 / 60.0);
    }

    private static Animator MakeCharacter(AnimationController controller)
    {
        var root = new SceneObject("character");
        for (int chain = 0; chain < Chains; chain++)
        {
            var parent = root.Transform;
            for (int i = 0; i < BonesOfChain; i++)
                parent = new SceneObject($"b{chain}{i}", parent).Transform;
        }
        var animator = root.AddComponent<Animator>();
        animator.Controller = controller;
        return animator;
    }

    private static AnimationController MakeController()
    {
        var controller = new AnimationController("bench");
        var body = controller.AddLayer("Body");
        body.AddState("Walk", MakeClip(1));
        body.AddState("Run", MakeClip(0.7f));
        // The clips last 1, 0.7 and 1.3 seconds, so the layers don't loop in step with each other.
        controller.AddLayer("Arms", 0.5f).AddState("Hit", MakeClip(1.3f));
        return controller;
    }

    private static AnimationClip MakeClip(float length)
    {
        var clip = new AnimationClip("clip") { Loops = true };
        for (int chain = 0; chain < Chains; chain++)
        {
            string path = "";
            for (int i = 0; i < BonesOfChain; i++)
            {
                // The path grows with the chain: b00, then b00/b01, then b00/b01/b02. It starts
                // below the character's root, whose own name isn't part of it.
                path += (i == 0 ? "" : "/") + $"b{chain}{i}";
                // First and last key are equal in both curves, so the loop has no jump.
                clip.SetCurve(path, "localEulerAngles.x", Curve.Through((0, 0), (length / 2, 30), (length, 0)));
                clip.SetCurve(path, "localPosition.y", Curve.Through((0, 0.1f), (length / 2, 0.12f), (length, 0.1f)));
            }
        }
        return clip;
    }
}
