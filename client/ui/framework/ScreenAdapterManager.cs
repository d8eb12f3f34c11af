namespace Client.UI;

/// <summary>Knows whether the screen has a notch and how far panels keep away from it. The scripts ask the platform and tell it.</summary>
public sealed partial class ScreenAdapterManager : BaseSingle<ScreenAdapterManager>
{
    public bool isLiuHaiPing { get; private set; }

    public int liuHaiPingOffset { get; private set; }

    public override void OnInit() => isInited = true;

    public void SetLiuHaiPingInfo(int offset)
    {
        isLiuHaiPing = offset > 0;
        liuHaiPingOffset = offset;
    }

    /// <summary>For screens that are nearly square; a notch that is known already counts for more.</summary>
    public void SetQuadrateLiuHaipingOffset(int offset)
    {
        if (!isLiuHaiPing)
            SetLiuHaiPingInfo(offset);
    }
}
