/*
 * Plays one figure through its clips and checks the animator's state between pictures. Build makes
 * the figure and keeps its animator, which Play then drives: layer 0 carries the movement, layer 1
 * the hit on top of it.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Animation;
using Sample.Characters;

namespace Watched;

/// <summary>One character stands, walks, runs, jumps, and is hit while it runs.</summary>
public sealed class CharacterMovesScene : WatchedScene
{
    private Animator _animator = null!;
    private Transform _figure = null!;

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        Studio.Make(new Vector3(3.2f, 1.6f, 3.7f), new Vector3(0, 1.25f, 0), 36);
        _figure = Figure.Make("hero", new FigureLook()).Transform;
        _animator = _figure.GetComponent<Animator>()!;
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Seconds(0.5);
        yield return watch.Picture("stand");
        _animator.CrossFadeSeconds("Walk", 0.25f);
        yield return watch.Seconds(1.3);
        yield return watch.Picture("walk");
        _animator.CrossFadeSeconds("Run", 0.25f);
        yield return watch.Seconds(1.2);
        yield return watch.Picture("run");

        _animator.Play("Hit", 1);
        // Layer 1 shows only while it has weight, so it is raised for the hit and set back to 0
        // afterwards.
        _animator.SetLayerWeight(1, 1);
        yield return watch.Seconds(0.15);
        yield return watch.Picture("hit");
        watch.Check(_animator.GetState(0).IsName("Run"), "the legs run on during the hit");
        // A time of 1 is the end of the clip, so the weight is not taken away in the middle of the
        // hit.
        yield return new WaitUntil(() => _animator.GetState(1).Time >= 1);
        _animator.SetLayerWeight(1, 0);

        _animator.CrossFadeSeconds("Jump", 0.08f);
        yield return watch.Seconds(0.5);
        yield return watch.Picture("jump");
        // Measured halfway through the jump, before the wait for its end.
        float top = _figure.FindDescendant("Bip001 R Foot")!.Position.Y;
        watch.Check(top > 0.2f, $"a foot is drawn up ({top:0.00})");
        yield return new WaitUntil(() => _animator.GetState(0).Time >= 1);
        _animator.CrossFadeSeconds("Stand", 0.2f);
        yield return watch.Seconds(0.6);
        watch.Check(!_animator.IsInTransition(0) && _animator.GetState(0).IsName("Stand"), "it stands again");
    }
}
