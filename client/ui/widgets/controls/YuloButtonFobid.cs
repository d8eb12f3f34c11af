using System.Globalization;
using Engine.UI;

namespace Client.UI;

/// <summary>Locks its button for some seconds after each click and counts them down in the caption.</summary>
public sealed class YuloButtonFobid : Component
{
    [Authored] public float m_ForbidTime = 5;
    [Authored] public Label? m_Text;

    private Button m_Button = null!;
    private Image? m_Image;
    private string m_Content = "";
    private bool m_IsForbid;
    private double m_EndTime;

    protected override void OnCreated()
    {
        m_Button = GetComponent<Button>() ?? throw new InvalidOperationException($"{Owner.Path} has no button to lock.");
        m_Button.Clicked.Add(OnClick);
        m_Image = GetComponent<Image>();
        if (m_Text.IsAlive())
            m_Content = m_Text.Text;
    }

    protected override void OnUpdate()
    {
        if (!m_IsForbid)
            return;
        double left = m_EndTime - Time.Now;
        if (left <= 0)
            SetFobid(false);
        else if (m_Text.IsAlive())
            m_Text.Text = string.Create(CultureInfo.InvariantCulture, $"{m_Content}({left:F0})");
    }

    private void OnClick()
    {
        if (m_IsForbid)
            return;
        SetFobid(true);
        m_EndTime = Time.Now + m_ForbidTime;
    }

    private void SetFobid(bool isForbid)
    {
        m_IsForbid = isForbid;
        m_Button.Interactable = !isForbid;
        m_Image?.RaycastTarget = !isForbid;
        if (!isForbid && m_Text.IsAlive())
            m_Text.Text = m_Content;
    }
}
