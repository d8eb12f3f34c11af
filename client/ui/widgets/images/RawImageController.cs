using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Shows a picture of the package by its name in the raw image on its object, and holds one reference to it.</summary>
public sealed class RawImageController : Component
{
    [Authored] public bool m_SetNativeSize;

    private readonly PictureFetch m_Fetch = new();
    private RawImage? m_RawImage;
    private bool m_Inited;
    private Action? m_Callback;

    /// <summary>What is shown or loading.</summary>
    public string CurrentImageName { get; private set; } = "";

    public void SetRawImage(string? folderName, string? resName) => SetRawImage(
        string.IsNullOrEmpty(folderName) || string.IsNullOrEmpty(resName) ? resName : $"{folderName}/{resName}", isClear: false, isLoading: false, null);

    /// <param name="resName">None clears the picture.</param>
    /// <param name="isClear">Hides the old picture at once, not when the new one is there.</param>
    /// <param name="isLoading">For the loading screen.</param>
    /// <param name="callback">Called when the picture shows; at once when it has to be downloaded first.</param>
    public void SetRawImage(string? resName, bool isClear, bool isLoading, Action? callback)
    {
        if (FindRawImage() == null || string.IsNullOrEmpty(resName))
        {
            ClearRawImage();
            return;
        }

        m_Fetch.Cancel();
        if (resName == CurrentImageName)
        {
            callback?.Invoke();
        }
        else if (PictureFetch.IsMissing(resName, out var missing))
        {
            m_Callback = null;
            callback?.Invoke();
            if (isClear && !isLoading)
                ClearRawImage();
            m_Fetch.Begin(resName, missing, OnMiniResUpdateComplete);
        }
        else
        {
            if (isClear)
                ClearRawImage();
            m_Callback = callback;
            Load(resName, isLoading);
        }
    }

    public void ClearRawImage()
    {
        GiveBack();
        FindRawImage()?.Hide();
        m_Fetch.Cancel();
        m_Callback = null;
    }

    public void SetGray(bool state) => GrayLook.Set(FindRawImage(), state);

    public void SetColor(float r, float g, float b, float a) => FindRawImage()?.Color = new Color(r, g, b, a);

    public void SetImageUVRect(float x, float y, float width, float height) => FindRawImage()?.UvRect = new Rect(x, y, width, height);

    protected override void OnStarted() => FindRawImage();

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            ClearRawImage();
    }

    private RawImage? FindRawImage()
    {
        if (m_Inited)
            return m_RawImage.OrNull();
        (m_Inited, m_RawImage) = (true, GetComponent<RawImage>());
        if (m_RawImage is { Texture: null })
            m_RawImage.Enabled = false;
        return m_RawImage;
    }

    private void Load(string resName, bool isLoading)
    {
        GiveBack();
        CurrentImageName = resName;
        OweSomething();
        UIResManager.GetInstance().LoadTexture(resName, OnLoaded, isLoading);
    }

    private void GiveBack()
    {
        if (CurrentImageName.Length > 0)
            UIResManager.GetInstance().RemoveRawImageResRef(CurrentImageName);
        CurrentImageName = "";
    }

    private void OnLoaded(string texKey, Texture? texture)
    {
        if (texKey != CurrentImageName)
            return;
        if (FindRawImage() is not { } image || !texture.IsAlive())
        {
            ClearRawImage();
            return;
        }
        image.Show(texture);
        if (m_SetNativeSize)
            image.SetNativeSize();
        m_Callback?.Invoke();
    }

    private void OnMiniResUpdateComplete(string resName) => Load(resName, isLoading: false);
}
