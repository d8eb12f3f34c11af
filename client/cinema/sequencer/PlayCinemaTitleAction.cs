/*
 * The action hands itself to the title handler, which reads the texts from it and uses it to tell
 * which card is ending. Going back over the end shows the card again.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Shows a title card while it lasts.</summary>
public sealed class PlayCinemaTitleAction : GlobalAction
{
    public static Action<PlayCinemaTitleAction, bool>? s_OnPlayTitleActionHandler;

    [Authored] public string m_Key = "", m_ShowName = "", m_ShowTitle = "", m_BgResName = "";

    protected override void Trigger() => s_OnPlayTitleActionHandler?.Invoke(this, true);

    protected override void End() => s_OnPlayTitleActionHandler?.Invoke(this, false);

    protected override void ReverseTrigger() => End();

    protected override void ReverseEnd() => Trigger();
}
