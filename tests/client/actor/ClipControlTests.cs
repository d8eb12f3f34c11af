/*
 * Plays clips on a character from ActorFixture and checks which clip shows, when its end is
 * reported and how queue, layers and speed behave. Clip names carry a number that Shown reads back
 * from the pose: c7 gives 7, and a blend gives a value in between. Play and PlayLoaded start
 * clips, the Frames helpers let time pass, and Note collects the reported ends in _ends. A clip is
 * asked for through the view or directly through its BrevanControl, which sits on the model and is
 * there only once that is built.
 */
using Client.Actor;
using Engine;
using static Tests.ActorFixture;

namespace Tests;

public sealed class ClipControlTests : IDisposable
{
    /// <summary>
    /// Has to stay above _view: initializers run in the order of the text, and Build needs the
    /// fixture to be there.
    /// </summary>
    private readonly ActorFixture _fixture = new();
    private readonly List<string> _ends = [];
    private readonly CharacterInstance _view = Build();

    private BrevanControl Control => _view.actorObj!.GetComponent<BrevanControl>()!;

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// An end is kept as clip and outcome, such as "c1 False" for a clip that was cut off.
    /// </summary>
    private void Note(string model, string clip, bool finished) => _ends.Add($"{clip} {finished}");

    private void Play(string clip, OnAnimationEnd? onEnd = null) => _view.PlayAnimationByEnd(clip, 0, 1, restart: false, clearQueue: true, 0, onEnd ?? Note);

    /// <summary>
    /// Loading takes an unknown number of frames, so this waits for it first and then gives the
    /// clip 0.1 seconds to show.
    /// </summary>
    private void PlayLoaded(string clip)
    {
        _view.PlayAnimation(clip);
        Frames.RunUntil(Control.IsAllAnimationLoaded);
        Frames.RunSeconds(0.1);
    }

    [Fact]
    public void AModelThatWasGivenBackFrozenMovesForItsNextUser()
    {
        var model = _view.actorObj;
        _view.PauseAnimation(pause: true);
        ActorManager.GetInstance().RemoveActorInstance(_view);
        Frames.RunSeconds(0.1);

        var next = Build();
        // Without this check the test would also pass with a new model, which was never frozen.
        Assert.Same(model, next.actorObj);
        next.PlayAnimation("c2");
        Frames.RunUntil(next.actorObj!.GetComponent<BrevanControl>()!.IsAllAnimationLoaded);
        Frames.RunSeconds(0.1);
        Assert.Equal(2, Shown(next));
    }

    [Fact]
    public void TheSixteenthClipTakesTheStateThatWasPlayedLongestAgo()
    {
        for (int i = 1; i < BrevanControl.MAX_STATE_NUM; i++)
            PlayLoaded($"c{i}");
        // Playing c0 once more makes c1 the clip that was played longest ago, so its state is the
        // one c15 must get.
        PlayLoaded("c0");
        string? oldest = Control.GetAnimationInfo("c1")!.state;
        PlayLoaded("c15");
        Assert.Equal((15f, oldest, null), (Shown(_view), Control.GetAnimationInfo("c15")!.state, Control.GetAnimationInfo("c1")!.state));
        // A clip that lost its state must be able to return, taking the state of another in turn.
        PlayLoaded("c1");
        Assert.Equal(1, Shown(_view));
    }

    [Theory]
    [InlineData("c1")]
    [InlineData("c9")]
    [InlineData("no_such_clip")]
    public void AClipEndsOnceWhetherItWasThereHadToLoadOrIsMissing(string clip)
    {
        Play(clip);
        Frames.RunUntil(() => _ends.Count > 0, frameTime: 0.05);
        // Exchanging a part after the end, and the time that follows, would bring out a second
        // report for the same clip. A missing clip must report True as well, so that nobody waits
        // for it forever.
        _view.ChangeElementRes(EActorElementType.EActorElement_Hair, new ActorElementInfo { meshName = "braid" });
        Built(_view);
        Frames.RunSeconds(1.5);
        Assert.Equal([$"{clip} True"], _ends);
    }

    [Fact]
    public void AClipThatACallbackPlaysIsToldWhenItIsOverruled()
    {
        // The callback starts a clip while the call that ended the previous one is still running.
        // Starting c0 ends c1, whose callback plays c2; c2 is told False in turn, and c0 is what
        // remains. The callback then asks for c2 again, but no third report may come of that.
        void Insist(string model, string clip, bool finished)
        {
            Note(model, clip, finished);
            Play("c2", Insist);
        }
        Play("c1", Insist);
        Play("c0");
        Frames.RunSeconds(1.5);
        Assert.Equal(["c1 False", "c2 False"], _ends);
        Assert.Equal(0, Shown(_view));
    }

    [Fact]
    public void DroppedEntriesAndClearingCallNobody()
    {
        Play("c1");
        Control.QueueAnimation(new QueueAnimationParameter("c2", onEnd: Note));
        // Starting c0 cuts c1 off, which is reported, and empties the queue, so c2 is dropped
        // without a report. Removing the view afterwards must not report c0 either.
        Play("c0");
        Actors.RemoveActorInstance(_view);
        Frames.RunSeconds(2.5);
        Assert.Equal(["c1 False"], _ends);
    }

    [Fact]
    public void TheQueueHoldsSixteenAndWaitsForAClipThatACallbackStarts()
    {
        ExpectError("Queue animations's count should be less than 16 : c2");
        // The callback must keep the queue, hence clearQueue is false. After 1.5 seconds c1 is in
        // its second run and all 16 entries still wait; a second later the first c2 has left the
        // queue and 15 remain.
        Play("c1", (_, _, _) => _view.PlayAnimationByEnd("c1", 0, 1, restart: true, clearQueue: false, 0, Note));
        // One more than fits, so that the last is refused with the error announced above. Without
        // removeDuplicate set to false, equal entries would not pile up.
        for (int i = 0; i < 17; i++)
            Control.QueueAnimation(new QueueAnimationParameter("c2", removeDuplicate: false));
        Frames.RunSeconds(1.5);
        Assert.Equal((16, 1f), (Control.queueAnimParameterList.Count, Shown(_view)));
        Frames.RunSeconds(1);
        Assert.Equal((15, 2f), (Control.queueAnimParameterList.Count, Shown(_view)));
    }

    [Fact]
    public void AClipIsRepeatedUntilItsPlayTimeIsOverAndReportsItsEvents()
    {
        List<string> events = [];
        _view.SetAnimationEventNotify(events.Add);
        _view.RegisterAniEvent("c1", 0.2f, 0.6f);
        Control.PlayAnimation(new PlayAnimationParameter("c1", playSeconds: 2.5f, onEnd: Note));
        double start = Time.Now;
        Frames.RunUntil(() => _ends.Count > 0, frameTime: 0.02);
        Assert.InRange(Time.Now - start, 2.5, 2.65);
        // The clip lasts one second and is marked at 0.2 and 0.6, so the marks are passed at 0.2,
        // 0.6, 1.2, 1.6 and 2.2. The next would come at 2.6, after the play time of 2.5.
        Assert.Equal(5, events.Count);
    }

    [Fact]
    public void AHitCoversTheRunningClipAndFadesInItsSecondHalf()
    {
        _view.PlayHitAnimation("c2", crossFadeTime: 0);
        Frames.RunSeconds(0.4);
        Assert.Equal(2, Shown(_view));
        Frames.RunSeconds(0.3);
        // The hit lasts one second and fades from its middle on. At 0.7 seconds a good half of its
        // weight is left, which puts the pose between c0 and c2, at about 1.2.
        Assert.InRange(Shown(_view), 0.6f, 1.4f);
        Frames.RunSeconds(0.4);
        Assert.Equal((0f, "c0"), (Shown(_view), _view.GetCurPlayAnimationName()));
    }

    [Fact]
    public void AnActionStartsWhenItHasLoadedAndFadesInAndOutFromThen()
    {
        // After two short frames the pose must lie strictly between 0 and 7, which rules out both
        // a jump and a fade that never starts. Another 0.2 seconds must complete it.
        void Fades(float to)
        {
            FrameLoop.RunFrame(0.05);
            FrameLoop.RunFrame(0.05);
            Assert.InRange(Shown(_view), 0.1f, 6.9f);
            Frames.RunSeconds(0.2);
            Assert.Equal(to, Shown(_view));
        }
        _view.PlayAnimationLayer2("c7", replay: false, crossFadeTime: 100);
        // The first start includes loading, whose length is unknown, so only its result is
        // awaited. The later fades can then be timed by frames.
        Frames.RunUntil(() => Shown(_view) == 7);
        _view.PlayAnimationLayer2("", replay: false, crossFadeTime: 0);
        // The layer was stopped with a crossFadeTime of 0, yet it must still fade out gradually.
        Fades(to: 0);
        _view.PlayAnimationLayer2("c7", replay: false, crossFadeTime: 100);
        Fades(to: 7);
    }

    [Fact]
    public void ABodyThatTakesUpTheClipOfItsLegsKeepsStepWithThem()
    {
        _view.PlayAnimationLayer2("c1", replay: true, crossFadeTime: 0);
        Frames.RunSeconds(0.4);
        _view.PlayAnimation("c1", restart: true);
        _view.PlayAnimationLayer2("c1", replay: true, crossFadeTime: 0);
        Frames.RunSeconds(0.1);
        var animator = _view.animator!;
        // Layer 2 had already run for 0.4 seconds when layer 0 took up the same clip. Although a
        // restart was asked for, layer 0 must stand near 0.5 now; starting over would give about
        // 0.1.
        Assert.InRange(animator.GetState(0).Time, 0.35, 0.55);
        Assert.Equal(animator.GetState(0).Time, animator.GetState(2).Time, 0.001);
    }

    [Fact]
    public void AnExchangedPartLeavesTheRunningClipAlone()
    {
        _view.PlayAnimationByEnd("c1", 0, speed: 0.5f, restart: true, clearQueue: true, 0, Note);
        Frames.RunSeconds(0.8);
        double reached = _view.animator!.GetState(0).Time;
        _view.ChangeElementRes(EActorElementType.EActorElement_Hair, new ActorElementInfo { meshName = "braid" });
        Built(_view);
        // At half speed, 0.8 seconds bring the clip to about 0.4. A time below the one reached
        // before would mean that the new part had restarted it.
        Assert.InRange(_view.animator.GetState(0).Time, reached, 0.99);
        Assert.Equal(0.5f, _view.animator.Speed);
        Frames.RunSeconds(1.5);
        // The clip needs two seconds at this speed and 2.3 have passed, so its single end must
        // have been reported by now.
        Assert.Equal(["c1 True"], _ends);
    }

    [Fact]
    public void WhatLayersAndReportsWereAskedForBeforeTheModelExistedItDoes()
    {
        List<string> events = [];
        // This view has no model until Built, so the wishes that follow must be remembered and
        // carried out once it exists.
        var view = Actors.GetCharacterInstance(Look());
        view.SetAnimationEventNotify(events.Add);
        view.RegisterAniEvent("c1", 0.2f, 0.6f);
        view.PlayAnimation("c1");
        view.PlayExtraLayerAnimation(EExtraLayerType.EExtraLayer_Mouth, "c7", replay: false, crossFadeTime: 0);
        view.UpdateUpperLowerBodySpeed(upper: 1.5f, lower: 1.5f);
        var target = new SceneObject("target").Transform;
        target.Position = new(1, 0, 1);
        view.SetLookAtTarget(target);
        Built(view);
        Assert.Equal(1.5f, view.animator!.GetFloat("upperBodySpeed"));
        Frames.RunSeconds(1.5);
        Assert.Equal(["c1", "c1"], events);
        Frames.RunUntil(() => Shown(view) == 7);
        // The target stands at 45 degrees, and the head stops at its limit of 30.
        Assert.Equal(30, Angles.Delta(0, view.GetBoneByName("Bip001 Head").EulerAngles.Y), 0.01f);
    }

    [Fact]
    public void WhoComesBackIntoSightMovesAtTheSpeedThatWasAskedForMeanwhile()
    {
        _view.ChangeShowState(true);
        _view.PlayAnimation("c0", speed: 0.5f);
        _view.ChangeShowState(false);
        // Read without running a frame, so the speed must be applied by the second ChangeShowState
        // itself and not by a later update.
        Assert.Equal(0.5f, _view.animator!.Speed);
    }

    /// <summary>
    /// A direction of -50 stops at the limit of -30, and at a distance of 5.5 the head does not
    /// turn at all. The turn is checked after many frames, so adding it to that of the frame before
    /// would overshoot.
    /// </summary>
    [Theory]
    [InlineData(-50, 2, -30)]
    [InlineData(20.5f, 2, 20)]
    [InlineData(20, 5.5f, 0)]
    public void TheHeadTurnsWithinItsLimitsAndTheTurnsDoNotAddUp(float direction, float distance, float yaw)
    {
        var target = new SceneObject("target").Transform;
        target.EulerAngles = new(0, direction, 0);
        // Forward depends on the rotation, so the angles must be set first.
        target.Position = target.Forward * distance;
        _view.SetLookAtTarget(target);
        Frames.RunSeconds(0.5);
        Assert.Equal(yaw, Angles.Delta(0, _view.GetBoneByName("Bip001 Head").EulerAngles.Y), 0.01f);
    }
}
