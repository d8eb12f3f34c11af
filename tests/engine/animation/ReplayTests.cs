/*
 * Builds an effect with three children, each sliding from 0 towards 1 along x by another means: a
 * clip player, an animator and a tween. The test records their places for a few frames, lets the
 * effect run on, hides it, rewinds it with Replay.FromStart and records again. Both recordings
 * must agree, whether the rewind finds the effect hidden or shown.
 */
using System.Numerics;
using Engine;
using Engine.Animation;

namespace Tests;

public sealed class ReplayTests
{
    [Theory]
    [InlineData(2, true)]
    [InlineData(2, false)]
    [InlineData(15, true)]
    [InlineData(15, false)]
    public void AnEffectThatIsUsedAgainRunsLikeTheFirstTime(int framesInUse, bool isShownFirst)
    {
        FrameLoop.Reset();
        var effect = MakeEffect();
        var first = Record(effect, 4);
        // With the four frames above, 2 makes 0.6 seconds, in the middle of the one-second clip,
        // and 15 makes 1.9, past its end.
        Record(effect, framesInUse);
        effect.SetActive(false);
        Record(effect, 2);

        effect.SetActive(isShownFirst);
        Replay.FromStart(effect);
        effect.SetActive(true);

        Assert.Equal(first, Record(effect, 4), (a, b) => a.IsCloseTo(b));
        // Guards the comparison: children that stood still at 0 or had already arrived at 1 would
        // give equal lists without proving anything.
        Assert.True(first[^1] is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 and < 1 });
    }

    private static SceneObject MakeEffect()
    {
        var effect = new SceneObject("effect");
        // Hidden while it is put together, so that the players are first enabled at the end, with
        // their clip, controller and end value set.
        effect.SetActive(false);
        var clip = new AnimationClip("slide");
        clip.SetCurve("", "localPosition.x", Curve.Linear(0, 0, 1, 1));

        var player = new SceneObject("played", effect.Transform).AddComponent<ClipPlayer>();
        (player.DefaultClip, player.PlaysWhenEnabled) = (clip, true);
        var controller = new AnimationController("states");
        controller.AddLayer("Base").AddState("Slide", clip);
        new SceneObject("animated", effect.Transform).AddComponent<Animator>().Controller = controller;
        var tween = new SceneObject("tweened", effect.Transform).AddComponent<TweenAnimation>();
        (tween.EndValue, tween.PlaysOnStart) = (Vector3.UnitX, true);
        effect.SetActive(true);
        return effect;
    }

    /// <summary>For each frame, how far the three children have slid.</summary>
    private static List<Vector3> Record(SceneObject effect, int frames)
    {
        // Goes by the order in which MakeEffect creates the children: 0 is the clip player, 1 the
        // animator, 2 the tween.
        float Slid(int child) => effect.Transform.GetChild(child).LocalPosition.X;
        var places = new List<Vector3>();
        for (int i = 0; i < frames; i++)
        {
            FrameLoop.RunFrame(0.1);
            places.Add(new Vector3(Slid(0), Slid(1), Slid(2)));
        }
        return places;
    }
}
