using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Keeps the field of view of the camera on its object at that of another one.</summary>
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
