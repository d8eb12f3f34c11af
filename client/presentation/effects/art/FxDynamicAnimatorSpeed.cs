using Engine.Animation;

namespace Client.Presentation;

/// <summary>Adjusts the speed of an effect's animations to its duration.</summary>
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
