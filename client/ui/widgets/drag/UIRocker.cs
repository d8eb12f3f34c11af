using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>A joystick inside a panel. Its base jumps under the finger, its knob follows within a ring, and a marker shows the way.</summary>
public sealed class UIRocker : Component
{
    private const float ReachOfRingWidth = 0.8f;

    /// <summary>What a full move of the keys counts as.</summary>
    private const float InputReach = 100;

    /// <summary>The base.</summary>
    [Authored] public SceneObject? m_MoveObj;

    /// <summary>The knob.</summary>
    [Authored] public SceneObject? m_TouchObj;
    [Authored] public SceneObject? m_DirObj;
    [Authored] public YuloSprite? m_BgImage;

    private Vector2 m_TouchPos;
    private Vector2 m_KnobRestPos;
    private Vector2 m_BaseRestPos;
    private float m_MaxDistance;
    private DragHold m_Drag;

    /// <summary>The finger's way since the drag began, in units of the interface.</summary>
    private Vector2 m_DragDelta;
    private Action? m_BeginMoveCallBack, m_EndMoveCallBack;
    private Action<float, float>? m_MoveCallBack, m_ClickDownCallBack, m_ClickUpCallBack;

    private Transform? knob => m_TouchObj.OrNull()?.Transform;

    public void Init(Action? beginCallBack, Action<float, float>? moveCallBack, Action? endCallBack) =>
        (m_BeginMoveCallBack, m_MoveCallBack, m_EndMoveCallBack) = (beginCallBack, moveCallBack, endCallBack);

    public void SetClickDownCallback(Action<float, float>? callback) => m_ClickDownCallBack = callback;

    public void SetClickUpCallback(Action<float, float>? callback) => m_ClickUpCallBack = callback;

    public void OnInputMoveStart() => m_BeginMoveCallBack?.Invoke();

    public void OnInputMove(Vector3 move) => m_MoveCallBack?.Invoke(move.X * InputReach, move.Z * InputReach);

    public void OnInputMoveEnd() => m_EndMoveCallBack?.Invoke();

    protected override void OnCreated()
    {
        if (m_MoveObj.IsAlive())
        {
            m_BaseRestPos = m_MoveObj.Transform.LocalPosition.XY();
            ListenToDrags(m_MoveObj);
        }
        if (m_TouchObj.IsAlive())
        {
            m_TouchPos = m_TouchObj.Transform.LocalPosition.XY();
            var listener = ListenToDrags(m_TouchObj);
            listener.onDown_Pos = (_, press) => ReportPress(m_ClickDownCallBack, press);
            listener.onUp_Pos = (_, press) => ReportPress(m_ClickUpCallBack, press);
        }
        if (m_BgImage.OrNull()?.image is { } ring)
            (m_MaxDistance, m_KnobRestPos) = (ReachOfRingWidth * ring.PreferredWidth, ring.Transform.LocalPosition.XY());
        m_DirObj.OrNull()?.SetActive(false);
    }

    /// <summary>The keys may still be bound to it, and its script is gone.</summary>
    protected override void OnDestroyed() => Init(null, null, null);

    private EventTriggerListener ListenToDrags(SceneObject part)
    {
        var listener = EventTriggerListener.Get(part);
        listener.onBeginDrag.Add(OnBeginDrag);
        listener.onDrag.Add(OnDrag);
        listener.onEndDrag.Add(OnEndDrag);
        return listener;
    }

    private void ReportPress(Action<float, float>? callback, Vector2 press)
    {
        if (knob != null && UIPointer.TryGetLocalPoint(press - m_TouchPos, knob, out var place))
            callback?.Invoke(place.X, place.Y);
    }

    private void OnBeginDrag(PointerEvent? e)
    {
        if (e == null || !m_Drag.Begin(e))
            return;
        m_DragDelta = Vector2.Zero;
        if (AutoUIScale.s_UIScreenScale <= 0)
            return;
        if (m_MoveObj.IsAlive() && UIPointer.TryGetWorldPoint(e.PressPosition - m_TouchPos, m_MoveObj.Transform, out var place))
            m_MoveObj.Transform.Position = place;
        m_DirObj.OrNull()?.SetActive(true);
        m_BeginMoveCallBack?.Invoke();
    }

    private void OnDrag(PointerEvent? e)
    {
        if (e == null || knob == null || !m_Drag.Has(e) || AutoUIScale.s_UIScreenScale <= 0)
            return;
        m_DragDelta += e.Delta * AutoUIScale.s_UIScreenScale;
        m_DirObj.OrNull()?.Transform.LocalRotation = Rotations.FromEuler(0, 0, -Angles.ToDegrees(MathF.Atan2(m_DragDelta.X, m_DragDelta.Y)));
        var place = m_KnobRestPos + m_DragDelta.ClampLength(m_MaxDistance);
        knob.LocalPosition = new Vector3(place, 0);
        m_MoveCallBack?.Invoke(place.X, place.Y);
    }

    private void OnEndDrag(PointerEvent? e)
    {
        if (!m_Drag.End(e))
            return;
        knob?.LocalPosition = new Vector3(m_KnobRestPos, 0);
        m_MoveObj.OrNull()?.Transform.LocalPosition = new Vector3(m_BaseRestPos, 0);
        m_DirObj.OrNull()?.SetActive(false);
        m_EndMoveCallBack?.Invoke();
    }
}
