using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>An on/off switch, based on a slider from 0 to 1. The player can tap or slide it.</summary>
public sealed class YuloSwitchButton : Slider, IPointerClickHandler
{
    [Authored] public RectTransform? m_OpenRect;
    [Authored] public RectTransform? m_CloseRect;

    private bool m_IsDrag;

    public bool m_IsOn { get => (int)Value == 1; set => Value = value ? 1 : 0; }

    public void OnValueChanged(float v)
    {
        m_OpenRect.OrNull()?.LocalScale = (int)v == 1 ? Vector3.One : Vector3.Zero;
        m_CloseRect.OrNull()?.LocalScale = (int)v == 0 ? Vector3.One : Vector3.Zero;
    }

    public override void OnPointerDown(PointerEvent? e) => m_IsDrag = false;

    /// <summary>Does nothing, so that the drag threshold stays in effect and a tap with a shaky finger still counts as a tap.</summary>
    public override void OnPotentialDrag(PointerEvent? e) { }

    public override void OnDrag(PointerEvent? e)
    {
        m_IsDrag = true;
        base.OnDrag(e);
    }

    public void OnPointerClick(PointerEvent? e)
    {
        if (!m_IsDrag && IsInteractable)
            m_IsOn = !m_IsOn;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ValueChanged.Add(OnValueChanged);
        OnValueChanged(Value);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ValueChanged.Remove(OnValueChanged);
    }
}
