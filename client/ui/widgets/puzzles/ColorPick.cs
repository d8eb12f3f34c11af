using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A colour picker: a ring or bar for the hue, and a field for saturation and brightness. The template connects the clicks on both to the methods of
/// this class.
/// </summary>
public sealed partial class ColorPick : Component
{
    public delegate void ColorDelegate(Color32 color);

    public ColorDelegate? onUpdateColor;

    /// <summary>True when the hues are shown as a ring, false for a vertical bar.</summary>
    [Authored] public bool m_Annular;
    [Authored] public float m_HueWidth = 64, m_HueHeight = 64;

    /// <summary>The outer and inner radius of the ring, in pixels of its picture.</summary>
    [Authored] public float m_Radius = 256, m_Inradius = 190;
    [Authored] public Image? m_Saturation;
    [Authored] public RawImage? m_Hue;
    [Authored] public Image? m_Paint;
    [Authored] public RectTransform? m_StaurationPoint;
    [Authored] public RectTransform? m_HuePoint;

    /// <summary>Reports the initial colour when the picker starts.</summary>
    [Authored] public bool m_AwakeDelegate = true;

    private bool m_NeedUpdateHueColor;
    private Color32 m_CurrentHue = new(255, 0, 0);

    /// <summary>The position of the hue's marker, from 0 to 1.</summary>
    private float m_HuePlace;

    /// <summary>The position of the marker in the field, measured from the field's middle.</summary>
    private Vector2 m_ClickPoint;

    public void SetUpdateColorEvent(ColorDelegate? updateColorEvent) => onUpdateColor = updateColorEvent;

    /// <summary>Resets the markers only. The hue stays, and no colour is reported.</summary>
    public void Clear()
    {
        MarkHue(m_Annular ? 0 : 0.5f);
        MarkField(Vector2.Zero);
    }

    public void SetColor(Color inputColor)
    {
        var rgb = Vector3.Clamp(new Vector3(inputColor.R, inputColor.G, inputColor.B), Vector3.Zero, Vector3.One);
        float brightness = MathF.Max(rgb.X, MathF.Max(rgb.Y, rgb.Z));
        float span = brightness - MathF.Min(rgb.X, MathF.Min(rgb.Y, rgb.Z));
        if (m_Saturation.IsAlive())
            MarkField(new Vector2((span > 0 ? span / brightness : 0) - 0.5f, brightness - 0.5f) * m_Saturation.RectTransform.Rect.Size);
        ChooseHue(FindHue(rgb, brightness, span));
    }

    public void UpdateColor()
    {
        if (!m_Saturation.IsAlive())
            return;
        var place = m_ClickPoint / Vector2.Max(m_Saturation.RectTransform.Rect.Size, Vector2.One);
        var color = GetSaturation(m_CurrentHue, place.X + 0.5f, 0.5f - place.Y);
        m_Paint.OrNull()?.Color = color;
        onUpdateColor?.Invoke((Color32)color);
    }

    public void UpdateCurHueColor(Vector3 clickPoint)
    {
        if (!m_Hue.IsAlive())
            return;
        var place = FromMiddle(m_Hue, clickPoint);
        if (m_Annular)
            ChooseHue(TurnOf(place));
        else if (m_Hue.RectTransform.Rect.Height is > 0 and var height)
            ChooseHue(Math.Clamp(0.5f - place.Y / height, 0, 1));
    }

    public void OnStaurationClick(ColorPickClick? sender)
    {
        if (!sender.IsAlive() || !m_Saturation.IsAlive())
            return;
        var half = m_Saturation.RectTransform.Rect.Size / 2;
        if (m_StaurationPoint.IsAlive())
            MarkField(Vector2.Clamp(FromMiddle(m_Saturation, sender.clickPoint), -half, half));
        UpdateColor();
    }

    public void OnHueClick(ColorPickClick? sender)
    {
        if (!sender.IsAlive() || !m_Hue.IsAlive())
            return;
        float radius = (FromMiddle(m_Hue, sender.clickPoint) / RingScale).Length();
        m_NeedUpdateHueColor = !m_Annular || (radius >= m_Inradius && radius <= m_Radius);
        OnHueDrag(sender);
    }

    /// <summary>Follows a drag only if it began on the hues.</summary>
    public void OnHueDrag(ColorPickClick? sender)
    {
        if (sender.IsAlive() && m_NeedUpdateHueColor)
            UpdateCurHueColor(sender.clickPoint);
    }

    // Calls from a template can't pass a component, so the following methods find the clicked picture themselves.
    [Callable]
    public void OnStaurationClick() => OnStaurationClick(m_Saturation.OrNull()?.GetComponent<ColorPickClick>());

    [Callable]
    public void OnHueClick() => OnHueClick(m_Hue.OrNull()?.GetComponent<ColorPickClick>());

    [Callable]
    public void OnHueDrag() => OnHueDrag(m_Hue.OrNull()?.GetComponent<ColorPickClick>());

    protected override void OnStarted()
    {
        UpdateStauration();
        UpdateHue();
        if (m_AwakeDelegate)
            UpdateColor();
    }

    /// <summary>Interface units per pixel of the ring's picture.</summary>
    private Vector2 RingScale => m_Hue!.RectTransform.Rect.Size / (2 * m_Radius);

    /// <summary>The position of a click relative to the picture's middle, wherever its pivot is.</summary>
    private static Vector2 FromMiddle(Graphic picture, Vector3 clickPoint) => clickPoint.XY() - picture.RectTransform.Rect.Center;

    private void ChooseHue(float place)
    {
        m_CurrentHue = (Color32)GetHue(place);
        MarkHue(place);
        UpdateStauration();
        UpdateColor();
    }

    private void MarkField(Vector2 place)
    {
        m_ClickPoint = place;
        m_StaurationPoint.OrNull()?.AnchoredPosition = place;
    }

    private void MarkHue(float place)
    {
        m_HuePlace = place;
        if (!m_Hue.IsAlive() || m_Radius == 0)
            return;
        var (sin, cos) = MathF.SinCos(-place * MathF.Tau);
        m_HuePoint.OrNull()?.AnchoredPosition = m_Annular
            ? new Vector2(cos, sin) * RingScale * ((m_Radius + m_Inradius) / 2)
            : new Vector2(0, (0.5f - place) * m_Hue.RectTransform.Rect.Height);
    }
}
