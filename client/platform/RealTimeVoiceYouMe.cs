namespace Client.Platform;

/// <summary>Voice rooms.</summary>
[Pending("platform")]
public static partial class RealTimeVoiceYouMe
{
    public static string UserID = "";

    public static void Logout() { }
}
