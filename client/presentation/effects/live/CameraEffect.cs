using Engine.Rendering;

namespace Client.Presentation;

/// <summary>An effect that moves with the main camera.</summary>
public sealed class CameraEffect : ActiveEffectBase
{
    public override EEffectType type => EEffectType.EEffect_MainCamera;

    protected override void CreateFx() => TakeInstance(EFxType.EFx_Unknown);

    /// <summary>
    /// Attaches the effect to the main camera. If that is switched off, for example while the wardrobe is open, the effect is visible afterwards.
    /// </summary>
    protected override void Attach() => HangBelow((Camera.Main ?? CameraControl.instance?.mainCamera.OrNull())?.Transform);
}
