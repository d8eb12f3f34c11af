using Engine.UI;

namespace Client.Cinema;

/// <summary>Lets the interface's camera draw a canvas that came with a cutscene.</summary>
public sealed class UICanvasDynamicSet : Component
{
    protected override void OnStarted()
    {
        if (YuloCamera.uiCamera.IsAlive())
            GetComponent<Canvas>()?.WorldCamera = YuloCamera.uiCamera;
    }
}
