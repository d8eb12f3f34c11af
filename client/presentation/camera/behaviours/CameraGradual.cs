using Engine.Rendering;

namespace Client.Presentation;

/// <summary>When the special camera is switched off, the main camera starts with its view and glides back to its own.</summary>
public sealed class CameraGradual : Component
{
    [Authored] public Camera? mCamera;
    [Authored] public float duration = 0.5f;

    protected override void OnDisabled()
    {
        if (!mCamera.IsAlive() || CameraControl.instance is not { } main)
            return;
        var view = HandoverView.Of(mCamera, main);
        main.SmoothFrom(view.Pivot, view.FieldOfView, view.Pitch, duration);
    }
}
