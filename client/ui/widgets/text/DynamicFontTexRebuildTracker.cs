/*
 * Font.TextureRebuilt only queues the font here, and OnLateUpdate then rebuilds its labels once,
 * however often the event came before that.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>Rebuilds all labels of a font at the end of a frame in which the font's texture was rebuilt.</summary>
public sealed class DynamicFontTexRebuildTracker : Component
{
    private static DynamicFontTexRebuildTracker? m_Instance;

    private readonly List<Font> m_FontUpdateList = [];

    protected override void OnCreated()
    {
        // The field is not cleared on destruction; the IsAlive test lets a new tracker take over
        // from a destroyed one.
        if (!m_Instance.IsAlive())
        {
            m_Instance = this;
            return;
        }
        Log.Error("There is only one DynamicFontTextureRebuildTracker instance allowed!");
        Owner.Destroy();
    }

    protected override void OnStarted() => Font.TextureRebuilt += OnTextureRebuilt;

    protected override void OnDestroyed() => Font.TextureRebuilt -= OnTextureRebuilt;

    protected override void OnLateUpdate()
    {
        // Counted by index, because a rebuild that raises TextureRebuilt again may add another
        // font to the list, which would break a foreach.
        for (int i = 0; i < m_FontUpdateList.Count; i++)
            if (m_FontUpdateList[i].IsAlive())
                Label.RebuildForFont(m_FontUpdateList[i]);
        m_FontUpdateList.Clear();
    }

    private void OnTextureRebuilt(Font font)
    {
        if (!font.IsAlive())
            Log.Warning("You need a actual font to validate!");
        else if (!m_FontUpdateList.Contains(font))
            m_FontUpdateList.Add(font);
    }
}
