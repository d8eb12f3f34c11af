using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A joystick inside a panel. Its base moves under the finger, its knob follows the finger within a ring, and a marker shows the direction.
/// </summary>
public sealed class UIRocker : Component
{
    private const float ReachOfRingWidth = 0.8f;

    /// <summary>The distance that is reported when a movement key is fully pressed.</summary>
    private const float InputReach = 100;

    /// <summary>The base of the joystick.</summary>
    [Authored] public SceneObject? m_MoveObj;

    /// <summary>The knob of the joystick.</summary>
    [Authored] public SceneObject? m_TouchObj;
    [Authored] public SceneObject? m_DirObj;
    [Authored] public YuloSprite? m_BgImage;

    private Vector2 m_TouchPos;
    private ThumbStick? m_Stick;
    private Action? m_BeginMoveCallBack, m_EndMoveCallBack;
    private Action<float, float>? m_MoveCallBack, m_ClickDownCallBack, m_ClickUpCallBack;

    public void Init(Action? beginCallBack, Action<float, float>? moveCallBack, Action? endCallBack) =>
        (m_BeginMoveCallBack, m_MoveCallBack, m_EndMoveCallBack) = (beginCallBack, moveCallBack, endCallBack);

    public void SetClickDownCallback(Action<float, float>? callback) => m_ClickDownCallBack = callback;

    public void SetClickUpCallback(Action<float, float>? callback) => m_ClickUpCallBack = callback;

    public void OnInputMoveStart() => m_BeginMoveCallBack?.Invoke();

    public void OnInputMove(Vector3 move) => m_MoveCallBack?.Invoke(move.X * InputReach, move.Z * InputReach);

    public void OnInputMoveEnd() => m_EndMoveCallBack?.Invoke();

    protected override void OnCreated()
    {
        var ring = m_BgImage.OrNull()?.image;
        if (m_TouchObj.IsAlive())
        {
            m_TouchPos = m_TouchObj.Transform.LocalPosition.XY();
            if (ring != null && ring.Transform.Parent == m_TouchObj.Transform.Parent)
                m_TouchObj.Transform.LocalPosition = ring.Transform.LocalPosition.WithZ(0);
        }

        m_DirObj.OrNull()?.SetActive(false);
        m_Stick = new ThumbStick(m_MoveObj, m_TouchObj, ReachOfRingWidth * (ring?.PreferredWidth ?? 0))
        {
            Marker = m_DirObj,
            Begun = () => m_BeginMoveCallBack?.Invoke(),
            Moved = TellPlace,
            Ended = () => m_EndMoveCallBack?.Invoke(),
        };
        m_Stick.ListenTo(m_MoveObj.OrNull());
        m_Stick.ListenTo(m_TouchObj.OrNull());
        if (m_TouchObj.OrNull().Listener() is not { } listener)
            return;
        listener.onDown_Pos = (_, press) => ReportPress(m_ClickDownCallBack, press);
        listener.onUp_Pos = (_, press) => ReportPress(m_ClickUpCallBack, press);
    }

    /// <summary>The keyboard input may still refer to this joystick, but the script that set the callbacks is gone.</summary>
    protected override void OnDestroyed() => Init(null, null, null);

    private void TellPlace()
    {
        if (m_TouchObj.OrNull()?.Transform.LocalPosition is { } place)
            m_MoveCallBack?.Invoke(place.X, place.Y);
    }

    private void ReportPress(Action<float, float>? callback, Vector2 press)
    {
        if (m_TouchObj.IsAlive() && UIPointer.TryGetLocalPoint(press - m_TouchPos, m_TouchObj.Transform, out var place))
            callback?.Invoke(place.X, place.Y);
    }
}
