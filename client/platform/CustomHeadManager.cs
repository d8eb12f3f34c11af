namespace Client.Platform;

/// <summary>The portraits that players make themselves.</summary>
[Pending("platform")]
public static partial class CustomHeadManager
{
    public static void UploadCustomHead() { }

    public static void DownLoadComplete(string name, bool fail) { }

    public static void LoadCustomHead(int role_id, string portrait_id, Action<Engine.Rendering.Texture?> callback) { }

    public static void AddRefCount(int role_id, string portrait_id) { }

    public static void CutRefCount(int role_id, string portrait_id) { }
}
