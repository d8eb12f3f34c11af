namespace Client.Combat;

/// <summary>Hides a group of the entity's own effects, such as those of its weapon.</summary>
public sealed class SpecialHideEffect : BaseSpecialEffect
{
    public float delay, duration;

    /// <summary>An <see cref="ESpecialEffectLogicType"/>.</summary>
    public int effectType;

    public override bool PlaySpecialEffect() => effectType != 0 && Start(delay, duration, () => Show(show: false), () => Show(show: true));

    protected override bool Parse(SpecialFields fields) => fields.Seconds(ref delay) && fields.Seconds(ref duration) && fields.Read(ref effectType);

    private void Show(bool show) => AttachedFxManager.GetInstance().ChangeEffectByLogicType(entityID, (ESpecialEffectLogicType)effectType, show);
}
