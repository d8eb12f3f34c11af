namespace Client.UI;

/// <summary>Knows whether the screen has a notch and how far panels keep away from it. The scripts ask the platform and tell it.</summary>
public sealed partial class ScreenAdapterManager : BaseSingle<ScreenAdapterManager>
{
    public bool isLiuHaiPing { get; private set; }

    public int liuHaiPingOffset { get; private set; }

    public override void OnInit() => isInited = true;

    /// <summary>The margin is that of a nearly square screen, and there is no notch.</summary>
    private bool m_IsQuadrate;

    /// <summary>Open panels follow the new margin.</summary>
    public void SetLiuHaiPingInfo(int offset)
    {
        m_IsQuadrate = false;
        if (offset == liuHaiPingOffset)
            return;
        isLiuHaiPing = offset > 0;
        liuHaiPingOffset = offset;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ScreenOrientation_Change);
    }

    /// <summary>For screens that are nearly square, and 0 when they are no more; a notch that is known already counts for more.</summary>
    public void SetQuadrateLiuHaipingOffset(int offset)
    {
        if (m_IsQuadrate ? offset == liuHaiPingOffset : isLiuHaiPing || offset == 0)
            return;
        SetLiuHaiPingInfo(offset);
        m_IsQuadrate = offset > 0;
    }
}
