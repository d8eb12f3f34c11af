using Engine.Animation;

namespace Client.Actor;

/// <summary>Plays a state of an object's controller whenever it is shown. Placed by artists.</summary>
public sealed class AnimatorPlayTools : DelayedPlayTools
{
    [Authored] public Animator? mAnimator;

    /// <summary>Seconds into the state at which it begins.</summary>
    [Authored] public float fixed_time;

    protected override void OnCreated()
    {
        base.OnCreated();
        mAnimator = mAnimator.OrNull() ?? GetComponent<Animator>();
    }

    protected override void OnEnabled()
    {
        if (mAnimator is { } animator && animator.IsAlive())
            StartRoutine(PlayAfterDelay(animator, () => animator.PlayFrom(stateName, Math.Max(fixed_time, 0))));
    }
}
