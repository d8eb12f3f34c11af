using System.Numerics;
using Engine.UI;

namespace Client.Net;

/// <summary>The load test's one line of text on the screen.</summary>
internal sealed class RobotStatus
{
    private readonly Label m_Label;

    public RobotStatus()
    {
        var root = RectTransform.New("RobotStatus");
        root.Owner.AddComponent<Canvas>().Mode = CanvasMode.Overlay;
        root.Owner.SurviveSceneChange();

        var place = RectTransform.New("Text", root);
        place.Place(Vector2.UnitY, Vector2.UnitY, new Vector2(100, -100), new Vector2(1000, 100));
        m_Label = place.Owner.AddComponent<Label>();
        m_Label.FontSize = 24;
        m_Label.Color = new Color(1, 0, 0, 1);
    }

    public void Destroy() => m_Label.Transform.Root.Owner.Destroy();

    public void Show(string text)
    {
        if (m_Label.Text != text)
            m_Label.Text = text;
    }
}
