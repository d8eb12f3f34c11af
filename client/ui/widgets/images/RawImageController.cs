using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Shows a texture of the game's resources, given by name, in the raw image on its object. The old picture stays visible until the new one is loaded.
/// </summary>
public sealed class RawImageController : Component
{
    [Authored] public bool m_SetNativeSize;

    private RawImage? m_RawImage;
    private bool m_Inited;
    private Action? m_Callback;
    private string m_ShownName = "";
    private Texture? m_ShownTexture;

    /// <summary>The name of the picture that is shown or loading.</summary>
    public string CurrentImageName { get; private set; } = "";

    public void SetRawImage(string? folderName, string? resName) => SetRawImage(
        string.IsNullOrEmpty(folderName) || string.IsNullOrEmpty(resName) ? resName : $"{folderName}/{resName}", isClear: false, isLoading: false, null);

    /// <param name="resName">The name of the picture. Without a name, the old picture is removed.</param>
    /// <param name="isClear">Whether the old picture is hidden at once instead of when the new one has been loaded.</param>
    /// <param name="isLoading">True for a picture of the loading screen.</param>
    /// <param name="callback">Called when the picture is shown, or at once when it must first be downloaded.</param>
    public void SetRawImage(string? resName, bool isClear, bool isLoading, Action? callback)
    {
        if (FindRawImage() == null || string.IsNullOrEmpty(resName))
        {
            ClearRawImage();
            return;
        }

        if (resName != CurrentImageName)
            DropAwaited();
        if (resName == CurrentImageName)
        {
            ShowAgain();
            callback?.Invoke();
            return;
        }
        if (isClear)
            ClearRawImage();

        List<string>? missing = null;
        bool isOnDevice = MiniClientManager.GetInstance().CheckResExistByName(resName, (int)EBundleType.EBundle_UIIcon, ref missing, checkDep: false);
        m_Callback = isOnDevice ? callback : null;
        CurrentImageName = resName;
        OweSomething();
        UIResManager.GetInstance().LoadTexture(resName, OnLoaded, isLoading);
        if (!isOnDevice)
            callback?.Invoke();
    }

    public void ClearRawImage()
    {
        DropAwaited();
        GiveBack(m_ShownName);
        (CurrentImageName, m_ShownName, m_ShownTexture) = ("", "", null);
        FindRawImage()?.Hide();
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

    /// <summary>Another component may have shown a different picture in the image meanwhile, such as a player's portrait.</summary>
    private void ShowAgain()
    {
        if (CurrentImageName == m_ShownName && m_ShownTexture.IsAlive() && FindRawImage() is { } image && image.Texture != m_ShownTexture)
            image.Show(m_ShownTexture);
    }

    private void DropAwaited()
    {
        if (CurrentImageName != m_ShownName)
            GiveBack(CurrentImageName);
        (CurrentImageName, m_Callback) = (m_ShownName, null);
    }

    private static void GiveBack(string name)
    {
        if (name.Length > 0)
            UIResManager.GetInstance().RemoveRawImageResRef(name);
    }

    private void OnLoaded(string texKey, Texture? texture)
    {
        if (texKey != CurrentImageName || texKey == m_ShownName)
            return;
        if (FindRawImage() is not { } image || !texture.IsAlive())
        {
            ClearRawImage();
            return;
        }
        GiveBack(m_ShownName);
        (m_ShownName, m_ShownTexture) = (texKey, texture);
        image.Show(texture);
        if (m_SetNativeSize)
            image.SetNativeSize();
        m_Callback?.Invoke();
    }
}
