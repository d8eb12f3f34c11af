using Engine.Rendering;

namespace Client.Presentation;

/// <summary>
/// When the special camera is switched off while one of the two flags is set, the main camera starts with its view and glides from there. The flag is then
/// cleared.
/// </summary>
public sealed class CameraConnect : Component
{
    [Authored] public Camera? mCamera;
    [Authored] public float duration = 0.5f;
    [Authored] public int ease_smooth = Ease.InOutQuad;

    /// <summary>When true, the main camera returns to its own angles.</summary>
    [Authored] public bool openConnectGameCamera;

    /// <summary>When true, the main camera keeps this camera's angles.</summary>
    [Authored] public bool modifyGameCamera;

    protected override void OnDisabled()
    {
        if (!mCamera.IsAlive() || CameraControl.instance is not { } main)
            return;
        var view = HandoverView.Of(mCamera, main);
        if (openConnectGameCamera)
        {
            main.SmoothConnectFrom(view.Pivot, view.FieldOfView, view.Pitch, view.Yaw, duration, ease_smooth);
            openConnectGameCamera = false;
        }
        else if (modifyGameCamera)
        {
            main.SmoothModifyFrom(view.Pivot, view.FieldOfView, view.Pitch, view.Yaw, duration, ease_smooth);
            modifyGameCamera = false;
        }
    }
}
