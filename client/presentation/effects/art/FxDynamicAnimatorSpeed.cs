using Engine.Animation;

namespace Client.Presentation;

/// <summary>Fits the animations of an effect to its time.</summary>
public sealed class FxDynamicAnimatorSpeed : FxDynamicParam
{
    [Authored] public List<Animator?> m_AnimatorList = [];

    public override void Reset() => SetSpeed(1);

    public override void SetSpeed(float speed)
    {
        foreach (var animator in m_AnimatorList)
            animator.OrNull()?.Speed = speed;
    }
}
