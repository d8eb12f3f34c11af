/*
 * Changes the size of effect parts with tweens. OnCreated records the authored duration, scale and
 * end value of the living tweens, and the other methods work only on that record, so Reset can
 * bring the authored state back after changes of speed or scale.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Presentation;

/// <summary>Lets parts of an effect grow or shrink from one size to another during the effect.</summary>
public sealed class FxDynamicGlide : FxDynamicParam
{
    private readonly record struct Glide(TweenAnimation Tween, float Duration, Vector3 Scale, Vector3 EndValue);

    [Authored] public List<TweenAnimation?> m_GlideAnimationList = [];

    private readonly List<Glide> m_GlideAnimationParams = [];

    public override EFxDynamicType type => EFxDynamicType.EFxDynamic_Glide;

    protected override void OnCreated()
    {
        foreach (var tween in m_GlideAnimationList)
            if (tween.IsAlive())
                m_GlideAnimationParams.Add(new Glide(tween, tween.Duration, tween.Transform.LocalScale, tween.EndValue));
    }

    public override void Reset()
    {
        foreach (var (tween, duration, scale, endValue) in m_GlideAnimationParams)
        {
            if (!tween.IsAlive())
                continue;
            // The tween is stopped before its values are restored. The scale is written last, so
            // it replaces whatever Rewind left on the transform.
            tween.Rewind();
            tween.Kill();
            tween.Duration = duration;
            tween.EndValue = endValue;
            tween.Transform.LocalScale = scale;
        }
    }

    public override void SetSpeed(float speed)
    {
        // A division by zero would give an infinite duration, so the tweens keep the one they
        // have.
        if (speed == 0)
            return;
        foreach (var (tween, duration, _, _) in m_GlideAnimationParams)
        {
            if (!tween.IsAlive())
                continue;
            // Divides the recorded duration, so calls don't add up: 2 seconds become 1 at speed 2,
            // and 0.5 at a later speed of 4.
            tween.Duration = duration / speed;

            // A running tween still has the old duration, so it is started again.
            if (tween.Tween is not { IsPlaying: true })
                continue;
            tween.Rewind();
            tween.RestartFromHere();
        }
    }

    /// <summary>Starts the change from the first scale to the second.</summary>
    public override void SetScaleVal(float param1, float param2)
    {
        foreach (var (tween, _, _, _) in m_GlideAnimationParams)
        {
            if (!tween.IsAlive())
                continue;
            tween.Transform.LocalScale = new Vector3(param1);
            tween.EndValue = new Vector3(param2);
            tween.RestartFromHere();
        }
    }
}
