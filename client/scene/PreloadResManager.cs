namespace Client.Scene;

/// <summary>Loads ahead what a screen or scene will need.</summary>
[Pending("scene")]
public sealed partial class PreloadResManager : Singleton<PreloadResManager>
{
    public void LoginPreloadRes() { }

    public void PreLoadCreatePlayerRes() { }

    public void EnterGameScenePreloadRes() { }
}
