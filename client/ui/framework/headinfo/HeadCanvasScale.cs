using Engine.UI;

namespace Client.UI;

/// <summary>
/// Keeps a canvas in the world at the scale of the interface, which depends on the window's shape. The children of the canvas keep their places in
/// the world.
/// </summary>
[UpdateOrder(CameraControl.Order + 5)]
public sealed class HeadCanvasScale : Component
{
    protected override void OnLateUpdate()
    {
        var (old, scale) = (Transform.LocalScale, YuloCamera.rootCanvasScale);
        if (scale == old || scale.X <= 0)
            return;
        Transform.LocalScale = scale;
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).LocalPosition *= old / scale;
    }
}
