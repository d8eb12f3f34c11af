namespace Client.Platform;

/// <summary>Voice messages.</summary>
[Pending("platform")]
public static partial class RecordVoiceYouMe
{
    public static void Login(int role_id) { }

    public static void Logout() { }
}
