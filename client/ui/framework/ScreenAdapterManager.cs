namespace Client.UI;

/// <summary>
/// Stores whether the screen has a notch, and how far away from it panels must be. Scripts get the values from the platform and set them here.
/// </summary>
public sealed partial class ScreenAdapterManager : BaseSingle<ScreenAdapterManager>
{
    public bool isLiuHaiPing { get; private set; }

    public int liuHaiPingOffset { get; private set; }

    public override void OnInit() => isInited = true;

    /// <summary>True when the reason for the margin is a nearly square screen and not a notch.</summary>
    private bool m_IsQuadrate;

    /// <summary>Sets the margin and moves the open panels accordingly.</summary>
    public void SetLiuHaiPingInfo(int offset)
    {
        m_IsQuadrate = false;
        if (offset == liuHaiPingOffset)
            return;
        isLiuHaiPing = offset > 0;
        liuHaiPingOffset = offset;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ScreenOrientation_Change);
    }

    /// <summary>Sets the margin for a nearly square screen, or removes it with 0. The margin of a notch has priority.</summary>
    public void SetQuadrateLiuHaipingOffset(int offset)
    {
        if (m_IsQuadrate ? offset == liuHaiPingOffset : isLiuHaiPing || offset == 0)
            return;
        SetLiuHaiPingInfo(offset);
        m_IsQuadrate = offset > 0;
    }
}
