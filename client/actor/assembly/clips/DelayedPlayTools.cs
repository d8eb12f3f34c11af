using System.Collections;
using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

/// <summary>Base of the components that start an object's animation whenever it is shown, after a delay during which it may be hidden.</summary>
public abstract class DelayedPlayTools : Component
{
    [Authored] public string stateName = "";

    /// <summary>Seconds.</summary>
    [Authored] public float delay_time;

    /// <summary>Shrinks the object to nothing during the delay.</summary>
    [Authored] public bool disable_obj = true;

    protected Vector3 mSrcScale;

    protected override void OnCreated() => mSrcScale = Transform.LocalScale;

    protected IEnumerator PlayAfterDelay(PosedComponent player, Action play)
    {
        if (delay_time > 0)
        {
            player.Enabled = false;
            if (disable_obj)
                Transform.LocalScale = Vector3.Zero;
            yield return new WaitForSeconds(delay_time);
            if (disable_obj)
                Transform.LocalScale = mSrcScale;
            player.Enabled = true;
        }
        play();
    }
}
