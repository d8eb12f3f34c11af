/*
 * Title cards come from the cutscene's action or from the mixer's playable, and both handlers pass
 * their texts and themselves to Receive. It remembers the latest sender in m_CurSender, which
 * decides whose ending may hide the card.
 */
using Engine.UI;

namespace Client.Cinema;

/// <summary>Shows the title card of a cutscene.</summary>
public sealed class UICinemaTitlePanel : UICinemaPanelBase
{
    [Authored] public SceneObject? m_RootObj;
    [Authored] public Label? m_NameText, m_TitleText;
    [Authored] public RawImageController? m_BgRawImage;

    private object? m_CurSender;

    protected override void OnStart()
    {
        PlayCinemaTitleAction.s_OnPlayTitleActionHandler = OnPlayTitleAction;
        ZkGlobalMixerBehaviour.s_OnPlayTitleHandler = OnPlayTitlePlayable;
    }

    protected override void OnRemove()
    {
        Leave(ref PlayCinemaTitleAction.s_OnPlayTitleActionHandler);
        Leave(ref ZkGlobalMixerBehaviour.s_OnPlayTitleHandler);
    }

    protected override void OnClose()
    {
        m_CurSender = null;
        Show(m_RootObj, false);
    }

    private void OnPlayTitleAction(PlayCinemaTitleAction action, bool active) => Receive(action, active, action.m_ShowName, action.m_ShowTitle, action.m_BgResName);

    private void OnPlayTitlePlayable(ZkTitlePlayable title, bool active)
        => Receive(title, active, title.asset.m_ShowName, title.asset.m_ShowTitle, title.asset.m_BgResName);

    /// <summary>
    /// An ending hides the card only if it comes from the sender shown last. If A starts, B starts
    /// and then A ends, A is no longer m_CurSender, so B's card stays until B ends.
    /// </summary>
    private void Receive(object sender, bool active, string name, string title, string background)
    {
        if (!active && sender == m_CurSender)
            OnClose();
        if (!active)
            return;
        m_CurSender = sender;
        Show(m_RootObj, true);
        Write(m_NameText, name);
        Write(m_TitleText, title);
        // An empty title switches the label itself off, while the name label is merely left blank.
        m_TitleText.OrNull()?.Enabled = title.Length > 0;

        // A card without a background must not stand on that of the card before.
        if (m_BgRawImage.OrNull() is { } picture && (background.Length > 0 || picture.CurrentImageName.Length > 0))
            picture.SetRawImage(background, isClear: true, isLoading: false, null);
    }
}
