using Engine.Rendering;

namespace Client.Presentation;

/// <summary>A configured effect that moves with the main camera.</summary>
public sealed class CameraEffect : ActiveEffectBase
{
    public override EEffectType type => EEffectType.EEffect_MainCamera;

    protected override void CreateFx() => TakeInstance(EFxType.EFx_Unknown);

    /// <summary>The camera may be switched off now, as behind the wardrobe. The effect is then seen when it is on again.</summary>
    protected override void Attach() => HangBelow((Camera.Main ?? CameraControl.instance?.mainCamera.OrNull())?.Transform);
}
