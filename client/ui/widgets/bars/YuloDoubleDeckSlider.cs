/*
 * Divides a current amount and a planned increase by a maximum to fill two sliders, and writes the
 * same numbers as text. Each property setter stores a number that it accepts and then calls
 * FreshSlider, which computes both fills and the text again from the fields. OnStarted does this
 * for the authored numbers.
 */
using System.Globalization;
using Engine.UI;

namespace Client.UI;

/// <summary>A bar with a second layer that previews an increase, and a text such as 3+2/10.</summary>
public sealed class YuloDoubleDeckSlider : Component
{
    [Authored] public Slider? m_fristSlider;
    [Authored] public Slider? m_secondSlider;
    [Authored] public Image? m_background;
    [Authored] public Label? m_text;
    [Authored] private float m_cur_num;
    [Authored] private float m_pertube_num = 1;
    [Authored] private float m_next_num;

    public float cur_num
    {
        get => m_cur_num;
        set
        {
            // FreshSlider draws nothing above the maximum, so the first bar is filled here.
            if (value > m_pertube_num)
                m_fristSlider.OrNull()?.Value = 1;
            m_cur_num = value;
            FreshSlider();
        }
    }

    /// <summary>The amount at which the bar is full. It can't be less than the current amount.</summary>
    public float pertube_num
    {
        get => m_pertube_num;
        set
        {
            // When both amounts shrink, the current one must be set first: at 15 of 20, a maximum
            // of 10 is ignored until the current amount is 10 or less.
            if (value <= 0 || value < m_cur_num)
                return;
            m_pertube_num = value;
            FreshSlider();
        }
    }

    public float next_num
    {
        get => m_next_num;
        set
        {
            if (value < 0)
                return;
            m_next_num = value;
            FreshSlider();
        }
    }

    public void FreshSlider()
    {
        if (m_cur_num > m_pertube_num)
            return;
        bool grows = m_next_num > 0;
        m_fristSlider.OrNull()?.Value = m_cur_num / m_pertube_num;
        // With 8+5 of 10 the sum would give 1.3, so the second bar stops at full while the text
        // still shows +5.
        m_secondSlider.OrNull()?.Value = grows ? MathF.Min((m_cur_num + m_next_num) / m_pertube_num, 1) : 0;
        m_text.OrNull()?.Text = grows
            ? string.Create(CultureInfo.InvariantCulture, $"{m_cur_num}<color=#00ff00><b>+{m_next_num}</b></color>/{m_pertube_num}")
            : string.Create(CultureInfo.InvariantCulture, $"{m_cur_num}/{m_pertube_num}");
    }

    protected override void OnStarted() => FreshSlider();
}
