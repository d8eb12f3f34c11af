namespace Client.Platform;

/// <summary>Receives the platform's answers.</summary>
[Pending("platform")]
public static partial class SDKCallback
{
    public static string s_OtherChId = "";

    public static void InitCallback() { }
}
