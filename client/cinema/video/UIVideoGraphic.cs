using Engine.Rendering;
using Engine.UI;

namespace Client.Cinema;

/// <summary>A place in the interface that shows the full-screen video, if it is enabled when the video begins.</summary>
public sealed class UIVideoGraphic : Component
{
    private static readonly List<UIVideoGraphic> list = [];

    [Authored] public RawImage? m_VideoDisplay;
    [Authored] public SceneObject? m_Bg;
    [Authored] public bool m_AutoRegister = true;

    public static void AddUIVedioGraphic(UIVideoGraphic? graphic)
    {
        if (graphic.IsAlive() && !list.Contains(graphic))
            list.Add(graphic);
    }

    public static void RemoveUIVedioGraphic(UIVideoGraphic graphic) => list.Remove(graphic);

    // Both go through a copy: a display that sits on its own image leaves the list when that is hidden.
    public static void ChangeGraphic(bool use_video, Texture? texture)
    {
        foreach (var graphic in list.ToArray())
        {
            graphic.Show(picture: use_video, background: true);
            graphic.m_VideoDisplay.OrNull()?.Texture = texture;
        }
    }

    public static void Stop()
    {
        foreach (var graphic in list.ToArray())
            graphic.Show(picture: false, background: false);
    }

    protected override void OnEnabled() => AddUIVedioGraphic(this);

    protected override void OnDisabled()
    {
        RemoveUIVedioGraphic(this);
        m_VideoDisplay.OrNull()?.Texture = null;
    }

    private void Show(bool picture, bool background)
    {
        m_VideoDisplay.OrNull()?.Owner.SetActive(picture);
        m_Bg.OrNull()?.SetActive(background);
    }
}
