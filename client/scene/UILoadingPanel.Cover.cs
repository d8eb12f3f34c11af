namespace Client.Scene;

public sealed partial class UILoadingPanel
{
    [Authored] private SceneObject? m_BlackRoot;

    /// <summary>Covers the screen in black.</summary>
    public void ShowBlackRoot(bool enable) => m_BlackRoot.OrNull()?.SetActive(enable);

    /// <summary>Closes without the delay.</summary>
    public void CloseInternal(bool preload)
    {
        m_Closing?.Stop();
        ShowBlackRoot(false);
        SetLoadingProgress(0);
        Owner.SetActive(false);
    }
}
