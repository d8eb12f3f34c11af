using System.Collections;
using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

/// <summary>Plays an object's default clip whenever it is shown, after a delay during which it may be hidden. Placed by artists.</summary>
public sealed class AnimationPlayTools : Component
{
    [Authored] public ClipPlayer? mAnimation;
    [Authored] public string stateName = "";

    /// <summary>Seconds.</summary>
    [Authored] public float delay_time;

    /// <summary>Shrinks the object to nothing during the delay.</summary>
    [Authored] public bool disable_obj = true;

    private Vector3 mSrcScale;

    protected override void OnCreated()
    {
        mAnimation = mAnimation.OrNull() ?? GetComponent<ClipPlayer>();
        mSrcScale = Transform.LocalScale;
    }

    protected override void OnEnabled()
    {
        if (mAnimation.IsAlive())
            StartRoutine(Play(mAnimation));
    }

    protected override void OnDisabled()
    {
        if (disable_obj && !mSrcScale.IsCloseTo(Vector3.Zero))
            Transform.LocalScale = mSrcScale;
    }

    private IEnumerator Play(ClipPlayer player)
    {
        if (delay_time > 0)
        {
            player.Stop();
            player.Enabled = false;
            if (disable_obj)
                Transform.LocalScale = Vector3.Zero;
            yield return new WaitForSeconds(delay_time);
            if (disable_obj)
                Transform.LocalScale = mSrcScale;
            player.Enabled = true;
        }
        player.Play();
    }
}
