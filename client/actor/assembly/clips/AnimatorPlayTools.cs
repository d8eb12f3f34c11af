using System.Collections;
using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

/// <summary>Plays a state whenever its object is shown, after a delay during which it may be hidden. Placed by artists.</summary>
public sealed class AnimatorPlayTools : Component
{
    [Authored] public Animator? mAnimator;
    [Authored] public string stateName = "";

    /// <summary>Seconds.</summary>
    [Authored] public float delay_time;

    /// <summary>Seconds into the state at which it begins.</summary>
    [Authored] public float fixed_time;

    /// <summary>Shrinks the object to nothing during the delay.</summary>
    [Authored] public bool disable_obj = true;

    private Vector3 mSrcScale;

    protected override void OnCreated()
    {
        mAnimator = mAnimator.OrNull() ?? GetComponent<Animator>();
        mSrcScale = Transform.LocalScale;
    }

    protected override void OnEnabled()
    {
        if (mAnimator.IsAlive())
            StartRoutine(Play(mAnimator));
    }

    private IEnumerator Play(Animator animator)
    {
        if (delay_time > 0)
        {
            animator.Enabled = false;
            if (disable_obj)
                Transform.LocalScale = Vector3.Zero;
            yield return new WaitForSeconds(delay_time);
            if (disable_obj)
                Transform.LocalScale = mSrcScale;
            animator.Enabled = true;
        }
        animator.PlayFrom(stateName, Math.Max(fixed_time, 0));
    }
}
