/*
 * Runs a cutscene in which a figure walks a path while four stones appear, then scrubs it and
 * plays it backwards to check that everything is undone. Build makes the items as children of the
 * cutscene: the walk sits under a group that supplies its actor, while the stone events sit
 * directly under the cutscene. The cutscene calls the items' overrides as its time passes them in
 * either direction. Play only changes time and speed, and reads the result from the stones and the
 * hero's position.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Sample.Characters;

namespace Watched;

/// <summary>A cutscene of timed items runs forwards, is put to another time, and runs back to its beginning.</summary>
public sealed class SequencerScene : WatchedScene
{
    private Cutscene _cutscene = null!;
    private SceneObject _hero = null!;
    private readonly List<SceneObject> _stones = [];

    /// <summary>Lets the actor walk along a path. Every moment has its own place, so it can be shown in any order.</summary>
    private sealed class WalkAlong : ActorAction
    {
        public SmoothPath Path = null!;

        /// <summary>
        /// Keeps the place the actor had before the walk, which the last check of Play relies on.
        /// It reads the first actor, so the group must have been given one by then.
        /// </summary>
        protected override void Record(CutsceneRecord record) => record.KeepPlace(Group!.Actors[0].Transform);

        protected override void Trigger(SceneObject actor) => actor.GetComponent<Animator>()!.CrossFadeSeconds("Walk", 0.2f);

        protected override void UpdateTime(SceneObject actor, float time, float deltaTime)
        {
            // The place follows from the time alone and not from deltaTime, which is why SetTime
            // can share this method. With a duration of 4, a time of 3.4 gives 0.85 of the path.
            float part = Math.Clamp(time / Duration, 0, 1);
            actor.Transform.SetWorldPlace(Path.PositionAt(part, PathUnit.Normalized), Path.RotationAt(part, PathUnit.Normalized));
        }

        protected override void SetTime(SceneObject actor, float time, float deltaTime) => UpdateTime(actor, time, deltaTime);

        protected override void End(SceneObject actor) => actor.GetComponent<Animator>()!.CrossFadeSeconds("Stand", 0.2f);

        /// <summary>
        /// Going back over the end means walking again, and going back over the start means
        /// standing, so the two reverse calls swap Trigger and End.
        /// </summary>
        protected override void ReverseEnd(SceneObject actor) => Trigger(actor);

        protected override void ReverseTrigger(SceneObject actor) => End(actor);

        protected override void Stop(SceneObject actor) => End(actor);
    }

    /// <summary>Shows a stone, and hides it again when the cutscene runs back.</summary>
    private sealed class ShowStone : GlobalEvent
    {
        public SceneObject Stone = null!;

        protected override void Trigger() => Stone.SetActive(true);

        protected override void Reverse() => Stone.SetActive(false);
    }

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        Studio.Make(new Vector3(0, 2.7f, 6.6f), new Vector3(0, 0.75f, 0), 34);
        _hero = Figure.Make("hero", FigureLook.Of(4));

        var path = new SceneObject("path").AddComponent<SmoothPath>();
        path.SetWaypoints([new(-2.6f, 0, 0.6f), new(-0.9f, 0, -0.9f), new(0.9f, 0, 0.9f), new(2.6f, 0, -0.6f)]);

        _cutscene = new SceneObject("cutscene").AddComponent<Cutscene>();
        var group = new SceneObject("actors", _cutscene.Transform).AddComponent<CutsceneGroup>();
        group.Actors.Add(_hero);
        var walk = new SceneObject("walk", group.Transform).AddComponent<WalkAlong>();
        (walk.Path, walk.Duration) = (path, 4);

        for (int i = 0; i < 4; i++)
        {
            var stone = new SceneObject("stone");
            // Stone i lies beside the path at (i + 1) / 5 of its length and appears at (i + 1) *
            // 0.8 seconds. In a walk of 4 seconds that is the moment the hero comes by: the first
            // at 0.2 and 0.8 seconds. Change the duration and the start times together.
            stone.Transform.Position = path.PositionAt((i + 1) / 5f, PathUnit.Normalized) + new Vector3(0, 0.12f, -0.75f);
            stone.Transform.LocalScale = new Vector3(0.3f, 0.24f, 0.3f);
            var shown = stone.AddComponent<MeshRenderer>();
            shown.Mesh = MeshShapes.UnitSphere;
            shown.SharedMaterial = new Material("World/Lit") { Color = new Color(0.95f, 0.6f + i * 0.1f, 0.35f + i * 0.12f) };
            stone.SetActive(false);
            _stones.Add(stone);

            var item = new SceneObject("show stone", _cutscene.Transform).AddComponent<ShowStone>();
            (item.Stone, item.StartTime) = (stone, (i + 1) * 0.8f);
        }
    }

    private int StonesShown => _stones.Count(s => s.ActiveSelf);

    public override IEnumerator Play(Watch watch)
    {
        int finished = 0;
        _cutscene.Finished += _ => finished++;
        _cutscene.Play();
        yield return watch.Seconds(1.8);
        yield return watch.Picture("forwards");
        watch.Check(StonesShown == 2 && MathF.Abs(_hero.Transform.Position.X) < 0.7f, "half-way after half the time");

        _cutscene.ScrubToTime(3.4f);
        yield return watch.Frames(2);
        yield return watch.Picture("scrubbed");
        watch.Check(StonesShown == 4 && _hero.Transform.Position.X > 1.5f, "a scrub brings everything to the new moment");

        // From 3.4, two seconds backwards lead to about 1.4, where only the stone of 0.8 is left.
        // The next 1.7 seconds are more than the rest needs, so the beginning is reached and
        // Finished is raised there.
        _cutscene.Speed = -1;
        yield return watch.Seconds(2);
        yield return watch.Picture("reversed");
        watch.Check(StonesShown == 1 && _hero.Transform.Position.X < -0.5f, "backwards it is taken back");
        yield return watch.Seconds(1.7);
        watch.Check(finished == 1 && StonesShown == 0, "it ends at its beginning");
        watch.Check(_hero.Transform.Position == Vector3.Zero, "the actor is back where it was before");
    }
}
