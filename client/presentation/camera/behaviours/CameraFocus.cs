using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Gives the camera on this object the same field of view as another camera.</summary>
public sealed class CameraFocus : Component
{
    [Authored] public Camera? targetCamera;

    private Camera? selfCamera;

    protected override void OnCreated() => selfCamera = GetComponent<Camera>();

    protected override void OnUpdate()
    {
        if (selfCamera.IsAlive() && targetCamera.IsAlive())
            selfCamera.FieldOfView = targetCamera.FieldOfView;
    }
}
