/*
 * Start and end report the caption's id to a static handler with a flag for showing or hiding, and
 * ids below 1 are not reported at all.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Shows a caption while it lasts.</summary>
public sealed class PlayCaptionAction : GlobalAction
{
    public static Action<int, bool>? s_OnPlayCaptionActionHandler;

    [Authored] public int m_CaptionID;

    protected override void Trigger() => Show(active: true);

    protected override void End() => Show(active: false);

    protected override void ReverseTrigger() => End();

    private void Show(bool active)
    {
        if (m_CaptionID >= 1)
            s_OnPlayCaptionActionHandler?.Invoke(m_CaptionID, active);
    }
}
