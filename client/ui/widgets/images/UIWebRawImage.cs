using Engine.UI;

namespace Client.UI;

/// <summary>Shows a picture from the web while it is enabled. When the download fails, the image stays as it is.</summary>
public sealed class UIWebRawImage : Component
{
    [Authored] private RawImage? mRawImage;
    [Authored] private string mUrl = "";
    [Authored] private bool mAutoLoad;

    private bool mInited;

    public void SetUrl(string? url)
    {
        // Before OnStarted, the template's address has not been loaded yet, so an equal address is not skipped.
        if (string.IsNullOrEmpty(url) || (mInited && url == mUrl))
            return;
        (mUrl, mAutoLoad) = (url, true);
        Load();
    }

    protected override void OnStarted()
    {
        mInited = true;
        mRawImage = mRawImage.OrNull() ?? GetComponent<RawImage>();
        if (!mAutoLoad)
            mUrl = "";
        Load();
    }

    protected override void OnEnabled() => Load();

    protected override void OnDisabled()
    {
        mRawImage.OrNull()?.GetComponent<RawImageSlot>()?.Clear();
        mRawImage.OrNull()?.Hide();
    }

    private void Load()
    {
        if (!mInited || !IsActiveAndEnabled || !mRawImage.IsAlive() || mUrl.Length == 0)
            return;
        var slot = RawImageSlot.Of(mRawImage);
        int request = slot.Ask();
        DownLoadMgr.instance.DownloadImage(mUrl, (_, texture) =>
        {
            if (texture != null)
                slot.ShowDownload(request, texture);
        });
    }
}
