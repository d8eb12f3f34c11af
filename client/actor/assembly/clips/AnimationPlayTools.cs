/*
 * Finds its clip player on creation and starts a routine at each enabling that plays the default
 * clip after the delay.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

/// <summary>Plays an object's default clip whenever it is shown. Placed by artists.</summary>
public sealed class AnimationPlayTools : DelayedPlayTools
{
    [Authored] public ClipPlayer? mAnimation;

    protected override void OnCreated()
    {
        base.OnCreated();
        mAnimation = mAnimation.OrNull() ?? GetComponent<ClipPlayer>();
    }

    protected override void OnEnabled()
    {
        if (mAnimation is not { } player || !player.IsAlive())
            return;
        // With a delay, a clip that is already playing is stopped, or it would run during the
        // wait.
        if (delay_time > 0)
            player.Stop();
        StartRoutine(PlayAfterDelay(player, () => player.Play()));
    }

    protected override void OnDisabled()
    {
        // A saved scale near zero is not put back, as it would shrink the object to nothing.
        if (disable_obj && !mSrcScale.IsCloseTo(Vector3.Zero))
            Transform.LocalScale = mSrcScale;
    }
}
