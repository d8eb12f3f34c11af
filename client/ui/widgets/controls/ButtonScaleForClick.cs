using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Animates a button's size when it is pressed: it changes to one scale on the press, to a second one on the release, and then back to normal. The
/// presses come from the object's <see cref="EventTriggerListener"/>, which the template must contain.
/// </summary>
public sealed class ButtonScaleForClick : Component
{
    private const float ShortestPhase = 0.02f;

    /// <summary>Called for each new button to set its scales and durations.</summary>
    public static Action<ButtonScaleForClick>? RefreshScaleAction;

    /// <summary>Moved out of the button while it is pressed, so that this part keeps its size.</summary>
    [Authored] public SceneObject? m_child;

    [Authored] public UIScaleType _scaleType;

    private float m_speedF;
    private float m_speedS;
    private float m_speedN;
    private float m_CircleTimer;
    private float m_CurScale;
    private bool m_PointUp;
    private bool m_PointDown;
    private bool m_PointLast;
    private float m_scaleFirst = 1;
    private float m_scaleSecond = 1;
    private float m_scaleInit = 1;
    private float m_timeFirst = 0.12f;
    private float m_timeSecond = 0.12f;
    private float m_timeInit = 0.12f;
    private bool m_IsInvalid;
    private bool m_IsHeld;
    private long m_HiddenInFrame = -1;

    /// <summary>The position of <see cref="m_child"/> among the button's children.</summary>
    private int m_ChildIndex;

    /// <summary>
    /// Setting this to true stops the button from reacting to presses. An animation that has begun runs to its end, and a press that is still held
    /// counts as released.
    /// </summary>
    public bool IsInvaild
    {
        set
        {
            if (value)
                OnPointerUp();
            m_IsInvalid = value;
        }
    }

    public RectTransform? rectTrans => Transform as RectTransform;

    /// <summary>Reads scales and durations from the configuration. Without an entry the button keeps its size.</summary>
    public void RefreshParam()
    {
        if (UIButtonScaleManager.GetInstance().GetCfgUIButtonScaleInfoByType(_scaleType) is { } info)
        {
            (m_scaleFirst, m_scaleSecond, m_scaleInit) = (info.first_scale, info.second_scale, info.init_scale);
            (m_timeFirst, m_timeSecond, m_timeInit) = (info.first_time, info.second_time, info.init_time);
        }
        else if (rectTrans is { } rect)
            m_scaleFirst = m_scaleSecond = m_scaleInit = rect.LocalScale.X;
    }

    public void OnPointerDown()
    {
        // Another listener may have hidden the button in response to this press.
        if (m_IsInvalid || !IsActiveAndEnabled)
            return;
        if (m_child.IsAlive() && m_child.Transform.Parent == Transform)
        {
            m_ChildIndex = m_child.Transform.SiblingIndex;
            m_child.Transform.SetParent(Transform.Parent, keepWorldPlace: true);
        }
        (m_IsHeld, m_PointUp, m_PointDown, m_PointLast) = (true, false, true, false);
        m_CircleTimer = 0;
        m_CurScale = m_scaleInit;
    }

    public void OnPointerUp()
    {
        if (m_IsInvalid || !m_IsHeld)
            return;
        (m_IsHeld, m_PointUp, m_PointLast) = (false, true, false);
    }

    /// <summary>A click often closes the button's panel, which would stop the animation halfway. So the button is reset afterwards.</summary>
    public void OnPointerClick() => Timers.After(m_timeSecond, ResetIfInactive, this);

    public void ResetIfInactive()
    {
        if (!this.IsAlive() || Owner.IsActive)
            return;
        m_PointUp = m_PointDown = m_PointLast = false;
        Apply(m_scaleInit);
        TakeBackChild();
    }

    protected override void OnCreated()
    {
        RefreshScaleAction?.Invoke(this);
        m_CurScale = m_scaleInit;
        m_timeFirst = MathF.Max(m_timeFirst, ShortestPhase);
        m_timeSecond = MathF.Max(m_timeSecond, ShortestPhase);
        m_timeInit = MathF.Max(m_timeInit, ShortestPhase);
        m_speedF = (m_scaleFirst - m_scaleInit) / m_timeFirst;
        m_speedS = (m_scaleSecond - m_scaleFirst) / m_timeSecond;
        m_speedN = (m_scaleInit - m_scaleSecond) / m_timeInit;
        if (GetComponent<EventTriggerListener>() is not { } listener)
            return;
        listener.onClick.Add(OnPointerClick);
        listener.onDown.Add(OnPointerDown);
        listener.onUp.Add(OnPointerUp);
    }

    protected override void OnEnabled()
    {
        // A list that is refilled hides its items and shows them again in the same frame. Such an item continues its animation.
        if (m_HiddenInFrame != Time.Frame || m_IsHeld && !EventSystem.FindPointersOn(Owner).IsHeld)
            m_IsHeld = m_PointUp = m_PointDown = m_PointLast = false;
        else if (m_IsHeld || m_PointUp || m_PointDown || m_PointLast)
            Apply(m_CurScale);
    }

    protected override void OnDisabled()
    {
        m_HiddenInFrame = Time.Frame;
        Apply(m_scaleInit);
        TakeBackChild();
    }

    protected override void OnUpdate()
    {
        if (m_PointDown && !Move(m_timeFirst, m_speedF, m_scaleFirst))
            m_PointDown = false;
        if (m_PointUp && !m_PointDown && !Move(m_timeSecond, m_speedS, m_scaleSecond))
            (m_PointUp, m_PointLast) = (false, true);
        if (m_PointLast && !Move(m_timeInit, m_speedN, m_scaleInit))
        {
            m_PointLast = false;
            TakeBackChild();
        }
    }

    private void TakeBackChild()
    {
        if (!m_child.IsAlive() || m_child.Transform.Parent == Transform)
            return;
        m_child.Transform.SetParent(Transform, keepWorldPlace: true);
        m_child.Transform.SiblingIndex = m_ChildIndex;
    }

    /// <summary>Advances one phase of the animation. Returns false when the phase is over; the exact end scale is then set.</summary>
    private bool Move(float duration, float speed, float end)
    {
        bool goesOn = m_CircleTimer <= duration;
        if (!goesOn)
            (m_CurScale, m_CircleTimer) = (end, 0);
        Apply(m_CurScale);
        if (!goesOn)
            return false;
        m_CurScale += speed * Time.Delta;
        m_CircleTimer += Time.Delta;
        return true;
    }

    private void Apply(float scale) => rectTrans?.LocalScale = new Vector3(scale);
}
