namespace Client.Presentation;

/// <summary>A configured effect on the interface. The record's bone is the number of a child of "UI Root".</summary>
public sealed class UIEffect : ActiveEffectBase
{
    public override EEffectType type => EEffectType.EEffect_UI;

    protected override void CreateFx() => TakeInstance(EFxType.EFx_UI);

    protected override void Attach()
    {
        if (m_ConfEffect == null || SceneObject.Find($"UI Root/{m_ConfEffect.fx_StickBone}") is not { } place)
            return;
        HangBelow(place.Transform);

        // The camera of the interface sees only its own layer.
        instance?.layer = place.Layer;
    }
}
