/*
 * Turns one value into the fill, the number and the sprites of the bar in which it lies. Setting
 * the value redraws the first slider at once through Refresh and starts a movement; OnUpdate then
 * lowers m_lastValue frame by frame until it meets m_Value, and draws it on the second slider.
 * QuickSetValue sets both without a movement. BarAt and FillAt hold the arithmetic for both
 * sliders, so the two always divide a value into bars in the same way.
 */
using System.Globalization;
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Shows a value from 0 to 1 as several bars on top of each other, like a boss's health. When the value drops, a second bar follows it slowly.
/// </summary>
public sealed class YuloProgressbar : Component
{
    /// <summary>A tolerance, in bars. It keeps a value that is exactly on a boundary from being rounded up into the next bar.</summary>
    private const float BoundarySlack = 1e-4f;

    [Authored] public Slider? m_fristSlider;
    [Authored] public Slider? m_lastSlider;
    [Authored] public Image? m_background;
    [Authored] public SceneObject? m_textlist;
    [Authored] public Label? m_bloodNumText;
    [Authored] public Image? m_FristFill;
    [Authored] public Image? m_backgroundlast;
    [Authored] private float m_subTime = 0.3f;
    [Authored] private List<Sprite?> m_bloodSprite = [];
    [Authored] private float m_Value;
    [Authored] private int m_Count;
    [Authored] private float m_lastValue;
    [Authored] private float m_Windth;
    [Authored] private float m_Height;

    private bool bloodstart;

    /// <summary>How much the second bar's value falls each second.</summary>
    private float m_speed;
    private SceneObject? m_Behind;

    /// <summary>The seconds that the second bar needs to reach the new value.</summary>
    public float time { get => m_subTime; set => m_subTime = value; }

    public int image_num => m_bloodSprite.Count;

    public float lastValue { get => m_lastValue; set => m_lastValue = Math.Clamp(value, 0, 1); }

    public float windth { get => m_Windth; set => Resize(ref m_Windth, value); }

    public float height { get => m_Height; set => Resize(ref m_Height, value); }

    public int count
    {
        get => m_Count;
        set
        {
            if (value == m_Count)
                return;
            m_Count = value;
            Refresh();
            // Refresh writes the second slider only at the ends of the range or without bars, but
            // a new count changes the fill of the same value: 0.5 is half of bar 3 with 5 bars,
            // and a full bar 2 with 4.
            m_lastSlider.OrNull()?.Value = FillAt(m_lastValue);
        }
    }

    public float value
    {
        get => m_Value;
        set
        {
            if (value == m_Value)
                return;
            m_Value = Math.Clamp(value, 0, 1);
            Refresh();

            // Whole bars of the drop are skipped, so that the second bar trails by less than one
            // bar. With 10 bars, a drop from 0.95 to 0.62 spans 3.3 bars: m_lastValue goes to 0.65
            // at once, and only the remaining 0.03 is spread over m_subTime.
            int wholeBars = (int)((m_lastValue - m_Value) * m_Count);
            if (wholeBars > 0 && m_Count > 0)
                lastValue -= wholeBars * m_StepSize;
            bloodstart = true;
            m_speed = m_subTime > 0 ? (m_lastValue - m_Value) / m_subTime : float.MaxValue;
        }
    }

    private float m_StepSize => 1f / m_Count;

    public void setSprite(Sprite? sprite, int index)
    {
        // The cast turns a negative index into a huge one, so one test rejects both ends. The new
        // sprite appears with the next Refresh.
        if ((uint)index < (uint)m_bloodSprite.Count)
            m_bloodSprite[index] = sprite;
    }

    public void QuickSetValue(float v)
    {
        m_lastValue = m_Value = Math.Clamp(v, 0, 1);
        bloodstart = false;
        RefreshBothBars();
    }

    public void Refresh()
    {
        if (!m_Behind.IsAlive() && (m_Behind = Transform.Find("root_bg/Background")?.Owner) == null)
            return;

        float fill = FillAt(m_Value);
        m_fristSlider.OrNull()?.Value = fill;
        if (m_Value is <= 0 or >= 1 || m_Count <= 0)
            m_lastSlider.OrNull()?.Value = fill;
        if (m_Value > 0)
            m_textlist.OrNull()?.SetActive(m_Count > 1);

        int bar = BarAt(m_Value);
        m_bloodNumText.OrNull()?.Text = bar.ToString(CultureInfo.InvariantCulture);
        m_Behind.SetActive(bar > 1);
        // With two sprites, bar 3 shows sprite 0 in front and sprite 1 behind, which is the one
        // that bar 2 then has in front. Bar 0 also uses sprite 0, because a negative index would
        // fail.
        ShowSprite(m_FristFill, Math.Max(bar - 1, 0));
        if (bar > 1)
            ShowSprite(m_background, bar - 2);
    }

    public void RefreshSize()
    {
        var size = Vector2.Max(new Vector2(m_Windth, m_Height), Vector2.Zero);
        m_fristSlider.OrNull()?.RectTransform.SizeDelta = size with { Y = size.Y * 2 };
        m_lastSlider.OrNull()?.RectTransform.SizeDelta = size with { Y = size.Y * 2 };
        m_background.OrNull()?.RectTransform.SizeDelta = size;
        (m_textlist.OrNull()?.Transform as RectTransform)?.SizeDelta = size;
    }

    protected override void OnStarted() => RefreshBothBars();

    protected override void OnUpdate()
    {
        if (!bloodstart)
            return;
        if (m_lastValue > m_Value)
            lastValue -= m_speed * Time.Delta;
        // After a rise the second bar is already below the value, so it jumps up here in the next
        // update instead of moving gradually.
        if (m_lastValue <= m_Value)
            (m_lastValue, bloodstart) = (m_Value, false);
        m_lastSlider.OrNull()?.Value = FillAt(m_lastValue);
    }

    private void RefreshBothBars()
    {
        Refresh();
        m_lastSlider.OrNull()?.Value = m_fristSlider.OrNull()?.Value ?? 0;
    }

    /// <summary>The number of the bar in which the amount lies, counted from 1; 0 when the amount is 0.</summary>
    private int BarAt(float amount) => amount <= 0 || m_Count <= 0 ? 0 : Math.Max((int)MathF.Ceiling(amount * m_Count - BoundarySlack), 1);

    /// <summary>
    /// A value on a boundary fills the lower bar: with 5 bars, 0.4 gives bar 2 with fill 1, and 0.5
    /// gives bar 3 with fill 0.5.
    /// </summary>
    private float FillAt(float amount) => amount >= 1 ? 1 : BarAt(amount) is > 0 and var bar ? amount * m_Count - (bar - 1) : 0;

    private void ShowSprite(Image? image, int number)
    {
        if (m_bloodSprite.Count > 0)
            image.OrNull()?.Sprite = m_bloodSprite[number % m_bloodSprite.Count];
    }

    private void Resize(ref float side, float length)
    {
        if (side == length)
            return;
        side = length;
        RefreshSize();
    }
}
