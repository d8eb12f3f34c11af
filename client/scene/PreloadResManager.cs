namespace Client.Scene;

/// <summary>Loads ahead what a screen or scene will need.</summary>
[Pending("scene")]
public sealed partial class PreloadResManager : Singleton<PreloadResManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }

    public void LoginPreloadRes() { }

    public void PreLoadCreatePlayerRes() { }

    public void EnterGameScenePreloadRes() { }
}
