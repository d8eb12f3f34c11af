/*
 * Names the numbers exchanged with IVoiceEngine: results of calls, completion codes in its events,
 * modes and room roles. The groups overlap, so a number means something only in its context: 0 is
 * both Accepted and RealTimeMode, and 1 both MessageMode and AnchorRole.
 */
namespace Client.Platform;

/// <summary>The results, completions and modes of the second voice service.</summary>
public static class VoiceCode
{
    public const int Accepted = 0;
    public const int NotInitialised = 4099;
    public const int WrongMode = 4102;
    public const int InvalidParameter = 4103;

    public const int RoomJoined = 8193;
    public const int NoJoinWanted = 8194;
    public const int RoomQuit = 8198;
    public const int RoomOffline = 8199;

    public const int MessageKeyApplied = 12289;
    public const int UploadDone = 12293;
    public const int DownloadDone = 12295;
    public const int DownloadFailed = 12296;
    public const int PlayDone = 12297;
    public const int SpeechToTextDone = 16385;

    public const int RealTimeMode = 0;
    public const int MessageMode = 1;
    public const int NoMode = 4;

    public const int AnchorRole = 1;
    public const int AudienceRole = 2;
}
