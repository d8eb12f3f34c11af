namespace Client.Scene;

/// <summary>The full-screen loading screen.</summary>
public sealed partial class UILoadingPanel : Component
{
    /// <summary>Whether the scripts choose the background picture.</summary>
    public static bool s_EnableChangeBg = true;
}
