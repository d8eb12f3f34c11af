namespace Client.Platform;

/// <summary>The portraits that players make themselves.</summary>
[Pending("platform")]
public static partial class CustomHeadManager
{
    public static void UploadCustomHead() { }

    public static void DownLoadComplete(string name, bool fail) { }
}
