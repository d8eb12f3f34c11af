using Engine.Rendering;

namespace Client.Presentation;

/// <summary>An effect that moves with the main camera.</summary>
public sealed class CameraEffect : ActiveEffectBase
{
    public override EEffectType type => EEffectType.EEffect_MainCamera;

    protected override void CreateFx() => TakeInstance(EFxType.EFx_Unknown);

    /// <summary>
    /// The main camera may be switched off now, for example while the wardrobe is open. Then the effect becomes visible when it is switched on again.
    /// </summary>
    protected override void Attach() => HangBelow((Camera.Main ?? CameraControl.instance?.mainCamera.OrNull())?.Transform);
}
