/*
 * Checks components that work beside the clips of a model: the string of a bow, the sounds of
 * clips, root motion and motion files. Each test builds what it needs through ActorFixture or from
 * plain scene objects, lets frames pass and reads the result from transforms, the animator or a
 * list of calls. The sound test replaces the static hooks of AnimationEventHandler, so loading and
 * releasing can be followed in order.
 */
using System.Numerics;
using Client.Actor;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Solen.Common.Config;
using static Tests.ActorFixture;

namespace Tests;

public sealed class ModelComponentTests : IDisposable
{
    private readonly ActorFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void ABowStringFollowsTheHandAndThenGoesBack()
    {
        var archer = Build();
        var bow = new SceneObject("bow");
        var cord = new SceneObject("cord", bow.Transform).Transform;
        cord.LocalPosition = Vector3.UnitX;
        var states = new AnimationController("bow");
        states.AddLayer("Base").AddState("draw");
        bow.AddComponent<Animator>().Controller = states;

        // At speed 2 the string is held for 0.3 seconds and needs 0.2 to return, so after 0.4
        // seconds it is halfway back.
        var draw = new CfgWeaponAni { ani = "draw", weapon_bone = "cord", update_bone = "hand", fixed_time = 600, recover_time = 400 };
        var control = bow.AddComponent<WeaponAniControl>();
        control.PlayAnimation(draw, archer, speed: 2);
        Frames.RunSeconds(0.4);

        // The second shot begins while the string still goes back.
        control.PlayAnimation(draw, archer, speed: 2);
        Frames.RunSeconds(0.2);
        Assert.True(cord.Position.IsCloseTo(archer.GetBoneByName("hand").Position));
        Frames.RunSeconds(0.45);
        // The second shot found the string away from its place. It must still return to the
        // position from before the first shot, not to where the second one picked it up.
        Assert.Equal(Vector3.UnitX, cord.LocalPosition);
    }

    [Fact]
    public void TheSoundOfAClipIsLoadedOnceAndALateOneIsDropped()
    {
        List<string> calls = [];
        AnimationEventHandler.AudioLoadedCallback? deliver = null;
        AnimationEventHandler.On_GetAnimationAudio = (name, loaded) =>
        {
            calls.Add("+" + name);
            deliver = loaded;
            // Null says that the clip is not there yet; it arrives later through the callback kept
            // in deliver.
            return null;
        };
        AnimationEventHandler.On_RemoveAnimationAudio = name => calls.Add("-" + name);
        var model = new SceneObject("model");
        var receiver = model.AddComponent<AnimationEventHandler>();
        receiver.audioSource = model.AddComponent<AudioSource>();

        model.CallMethod("PlayAnimAudio", "roar");
        model.CallMethod("PlayAnimAudio", "step");
        // Asking for step has replaced roar, so roar arrives last and must not take the place of
        // step.
        foreach (string name in (string[])["step", "roar"])
            deliver!(name, new AudioClip(name, new float[800], channels: 1, frequency: 8000));
        // The clip is already there, so this must not add a second "+step" to the calls.
        model.CallMethod("PlayAnimAudio", "step");
        AnimationEventHandler.s_AudioVolume = 0.5f;
        Frames.RunSeconds(0.05);
        Assert.Equal(("step", 0.5f), (receiver.audioSource.Clip!.Name, receiver.audioSource.Volume));
        // Switching the model off has to release the sound it still holds, which gives the final
        // "-step".
        model.SetActive(false);
        Assert.Equal(["+roar", "-roar", "+step", "-step"], calls);
    }

    [Fact]
    public void RootMotionStaysLockedForAWhileAfterItIsSwitchedOff()
    {
        var view = Build();
        view.ApplyMotion(apply: true, maxDistance: 5);
        view.ApplyMotion(apply: false, maxDistance: 5, lockTime: 300);
        Frames.RunSeconds(0.3);
        // The lock of 300 is in milliseconds: root motion is still on after 0.3 seconds and must
        // be off by 0.5.
        Assert.True(view.animator!.ApplyRootMotion);
        Frames.RunSeconds(0.2);
        Assert.False(view.animator.ApplyRootMotion);
    }

    [Fact]
    public void WhoeverMountsRightAfterALungeStaysInTheSaddle()
    {
        var rider = Build();
        rider.ApplyMotion(apply: true, maxDistance: 5);
        rider.ApplyMotion(apply: false, maxDistance: 5, lockTime: 300);
        // The lock is still running when the rider is moved onto the bone. Neither the lock nor
        // what is left of the lunge may shift the model afterwards.
        rider.SelfOffsetByBoneName("hand");
        var seat = rider.actorObj!.Transform.LocalPosition;
        Frames.RunSeconds(0.2);
        Assert.Equal(seat, rider.actorObj.Transform.LocalPosition);
    }

    [Theory]
    [InlineData("../secret")]
    [InlineData("missing")]
    public void AMotionFileThatCannotBeReadLeavesTheClipPlayingAndNoUser(string name)
    {
        var view = Build();
        Assert.False(view.PlayVizovaAnimation(name));
        Assert.True(view.IsAnimationPlaying());
        // A failed load must not leave its key in use, or the name would count as held with nobody
        // to give it back.
        Assert.DoesNotContain(name, UsedKeys);
    }
}
