using Engine.Rendering;

namespace Client.Presentation;

/// <summary>A configured effect that moves with the main camera.</summary>
public sealed class CameraEffect : ActiveEffectBase
{
    public override EEffectType type => EEffectType.EEffect_MainCamera;

    protected override void CreateFx() => TakeInstance(EFxType.EFx_Unknown);

    /// <summary>Also while the camera rests, as behind the wardrobe: the effect is there when it is back.</summary>
    protected override void Attach() => HangBelow((Camera.Main ?? CameraControl.instance?.mainCamera.OrNull())?.Transform);
}
