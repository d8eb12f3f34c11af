namespace QZGameMsg;

/// <summary>The login that the publisher's launcher gave this process.</summary>
public sealed class QZGameInfo
{
    private static QZGameInfo? s_Instance;

    public string uid = BuildSettings.LauncherUid;
    public string openid = "";
    public string token = BuildSettings.LauncherToken;
    public string ext = "";

    public static QZGameInfo Instance => s_Instance ??= new QZGameInfo();
}
