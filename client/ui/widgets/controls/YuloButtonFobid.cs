using System.Globalization;
using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Locks its button for some seconds after each click and shows the remaining seconds after the caption. Scripts may lock the button and change the
/// caption themselves at any time.
/// </summary>
public sealed class YuloButtonFobid : Component, IRaycastFilter
{
    [Authored] public float m_ForbidTime = 5;
    [Authored] public Label? m_Text;

    private Button m_Button = null!;
    private IDisposable? m_Lock;
    private double m_EndTime;

    /// <summary>The caption without the seconds, and the text with seconds that was written last.</summary>
    private string m_Content = "", m_Written = "";
    private int m_WrittenSeconds;

    /// <summary>While the button is locked, the pointer hits what is behind it.</summary>
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => m_Lock == null;

    protected override void OnCreated()
    {
        m_Button = GetComponent<Button>() ?? throw new InvalidOperationException($"{Owner.Path} has no button to lock.");
        m_Button.Clicked.Add(OnClick);
    }

    protected override void OnUpdate()
    {
        if (m_Lock == null)
            return;
        double left = m_EndTime - Time.Now;
        if (left > 0)
            ShowSeconds((int)Math.Round(left, MidpointRounding.AwayFromZero));
        else
            Unlock();
    }

    private void OnClick()
    {
        if (m_Lock != null)
            return;
        m_Lock = m_Button.Lock();
        m_EndTime = Time.Now + m_ForbidTime;
        m_Written = "";
    }

    private void Unlock()
    {
        m_Lock?.Dispose();
        m_Lock = null;
        if (m_Text.IsAlive() && m_Text.Text == m_Written)
            m_Text.Text = m_Content;
    }

    private void ShowSeconds(int seconds)
    {
        if (!m_Text.IsAlive())
            return;
        if (m_Text.Text != m_Written)
            m_Content = m_Text.Text;
        else if (seconds == m_WrittenSeconds)
            return;
        m_WrittenSeconds = seconds;
        m_Text.Text = string.Create(CultureInfo.InvariantCulture, $"{m_Content}({seconds})");
        m_Written = m_Text.Text;
    }
}
