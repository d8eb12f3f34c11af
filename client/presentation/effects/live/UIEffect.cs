namespace Client.Presentation;

/// <summary>An effect on the user interface. The bone in its record is the name of a child of "UI Root".</summary>
public sealed class UIEffect : ActiveEffectBase
{
    public override EEffectType type => EEffectType.EEffect_UI;

    protected override void CreateFx() => TakeInstance(EFxType.EFx_UI);

    protected override void Attach()
    {
        if (m_ConfEffect == null || SceneObject.Find($"UI Root/{m_ConfEffect.fx_StickBone}") is not { } place)
            return;
        HangBelow(place.Transform);

        // The camera of the user interface only draws its own layer.
        instance?.layer = place.Layer;
    }
}
