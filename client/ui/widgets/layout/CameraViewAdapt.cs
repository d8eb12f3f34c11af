/*
 * Limits the camera's viewport by comparing the screen's aspect ratio with 16:9. Enabled
 * components register in a static list, through which the shared switch applies or resets them all
 * at once. Each one also checks the ratio in every update, but changes the viewport only when the
 * ratio differs from the last one applied.
 */
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Keeps the camera's picture at 16:9 on squarer screens, with bars above and below.</summary>
public sealed class CameraViewAdapt : Component
{
    private const float ratio = 1.7777778f;

    private static readonly List<CameraViewAdapt> cameraList = [];
    private static bool s_SwitchFlag;

    private float m_LastRatio;

    /// <summary>Switches this behaviour on or off for all cameras that have the component.</summary>
    public static bool switchFlag
    {
        get => s_SwitchFlag;
        set
        {
            if (s_SwitchFlag == value)
                return;
            // Set before the loop, because Fresh does nothing while the switch is off.
            s_SwitchFlag = value;
            foreach (var adapter in cameraList)
            {
                if (value)
                    adapter.Fresh();
                else
                    adapter.Reset();
            }
        }
    }

    private Camera? cameraView => GetComponent<Camera>();

    public void Fresh()
    {
        float now = Canvases.ScreenSize.X / Canvases.ScreenSize.Y;
        if (!s_SwitchFlag || now == m_LastRatio || cameraView is not { } camera)
            return;
        // A 4:3 screen gives 1.333 / 1.778 = 0.75, so the bars take 0.125 each. Wider screens are
        // capped at 1 and keep the full height.
        float height = MathF.Min(now / ratio, 1);
        camera.Viewport = new Rect(0, (1 - height) / 2, 1, height);
        m_LastRatio = now;
    }

    public void Reset()
    {
        // No real screen has the ratio 0, so the next Fresh sets the viewport again.
        m_LastRatio = 0;
        cameraView?.Viewport = new Rect(0, 0, 1, 1);
    }

    protected override void OnEnabled()
    {
        Fresh();
        cameraList.Add(this);
    }

    protected override void OnDisabled()
    {
        Reset();
        cameraList.Remove(this);
    }

    protected override void OnUpdate() => Fresh();
}
