/*
 * Gives scripts one set of voice functions over two services that differ in what they offer.
 * UsesFirstVoice is asked on every call, and the call then goes to VoiceMessages or VoiceRooms for
 * the first service, or to SecondVoice. A function that one service lacks does nothing or returns
 * 0, so a 0 from the first service doesn't prove that anything happened. Recorded messages of the
 * first service are named by a file id, which ReadVoiceId splits into address and path.
 */
using Engine.Web;

namespace Client.Script;

/// <summary>
/// Voice messages and voice chat. There are two voice services; each call goes to the one in use. Where the first
/// service has no result code, 0 is returned.
/// </summary>
public partial class PanelManager
{
    /// <summary>
    /// The answer isn't stored. Calls that belong together, such as StartRecording and
    /// StopRecording, reach the same service only while it stays the same.
    /// </summary>
    private static bool UsesFirstVoice => VoiceManager.IsYouMi();

    private static RecordVoiceYouMe VoiceMessages => RecordVoiceYouMe.Instance;

    private static RealTimeVoiceYouMe VoiceRooms => RealTimeVoiceYouMe.Instance;

    private static GVoiceManager SecondVoice => GVoiceManager.instance;

    /// <summary>
    /// Has an effect for the first service only; for the second, roleId is dropped without a
    /// message.
    /// </summary>
    public static void SetVoiceLogin(int roleId)
    {
        if (UsesFirstVoice)
            VoiceMessages.Login(roleId);
    }

    public static void SetVoiceLogout()
    {
        if (UsesFirstVoice)
            VoiceMessages.Logout();
    }

    public static int StartRecording() => UsesFirstVoice ? VoiceMessages.StartAudioSpeech() : SecondVoice.StartRecording();

    /// <summary>The first service ignores the parameter and always uploads the recording.</summary>
    public static int StopRecording(bool upload)
    {
        if (!UsesFirstVoice)
            return SecondVoice.StopRecording(upload);
        VoiceMessages.StopAudioSpeech();
        return 0;
    }

    public static int PlayReocrdFile(string? fileId)
    {
        if (!UsesFirstVoice)
            return SecondVoice.PlayReocrdFile(fileId ?? "");
        // OnPlayAudio takes the path before the address, while DownloadByUrl takes the address
        // first. All are strings, so a mix-up would compile. An id that can't be read gives
        // NotPlayed.
        return ReadVoiceId(fileId) is var (url, path) ? VoiceMessages.OnPlayAudio(path, url, fileId!) : RecordVoiceYouMe.NotPlayed;
    }

    public static int StopPlayReocrdFile() => UsesFirstVoice ? VoiceMessages.StopPlayAudio() : SecondVoice.StopPlayReocrdFile();

    public static int DownloadRecordedVoiceFile(string? playFileId)
    {
        if (!UsesFirstVoice)
            return SecondVoice.DownloadRecordedVoiceFile(playFileId);
        if (ReadVoiceId(playFileId) is not var (url, path))
            return RecordVoiceYouMe.NotPlayed;
        VoiceMessages.DownloadByUrl(url, path);
        // Says only that the download was requested through DownloadByUrl; no result of it is
        // passed on.
        return 0;
    }

    public static int IsSpeaking() => UsesFirstVoice ? 0 : SecondVoice.IsSpeaking();

    /// <summary>For the first service this returns the state of the microphone instead: -1 when it is muted, otherwise 1.</summary>
    public static int GetSpeakerState() => !UsesFirstVoice ? SecondVoice.GetSpeakerState() : VoiceRooms.GetMicrophoneMute() ? -1 : 1;

    public static int ChangeRealTimeVoiceSpeakerState(bool isOpen)
    {
        if (!UsesFirstVoice)
            return isOpen ? SecondVoice.OpenSpeaker() : SecondVoice.CloseSpeaker();
        // The meaning turns round here: isOpen true must become mute false.
        VoiceRooms.SetSpeakerMute(!isOpen);
        return 0;
    }

    public static int ChangeRealTimeVoiceMicState(bool isOpen)
    {
        if (!UsesFirstVoice)
            return isOpen ? SecondVoice.OpenMic() : SecondVoice.CloseMic();
        VoiceRooms.SetMicrophoneMute(!isOpen);
        return 0;
    }

    public static void LeaveGuildRoom()
    {
        // The first service leaves all its channels, so a team room is left as well.
        if (UsesFirstVoice)
            VoiceRooms.LeaveChannelAll();
        else
            SecondVoice.LeaveGuildRoom();
    }

    public static void AnchorJoinGuildRoom(string? roomName)
    {
        if (UsesFirstVoice)
            VoiceRooms.AnchorJoinGuildRoom(roomName ?? "");
        else
            SecondVoice.AnchorJoinGuildRoom(roomName ?? "");
    }

    public static void AudienceJoinGuildRoom(string? roomName)
    {
        if (UsesFirstVoice)
            VoiceRooms.AudienceJoinGuildRoom(roomName ?? "");
        else
            SecondVoice.AudienceJoinGuildRoom(roomName ?? "");
    }

    public static int JoinTeamRoom(string? roomName)
    {
        if (!UsesFirstVoice)
            return SecondVoice.JoinTeamRoom(roomName ?? "");
        VoiceRooms.JoinTeamRoom(roomName ?? "");
        return 0;
    }

    /// <summary>
    /// The room name matters only to the second service. With the first, leaving one room leaves
    /// them all.
    /// </summary>
    public static int LeaveRoom(string? roomName)
    {
        if (!UsesFirstVoice)
            return SecondVoice.QuitRoom(roomName ?? "");
        VoiceRooms.LeaveChannelAll();
        return 0;
    }

    public static void SetVoiceModel(int model)
    {
        if (!UsesFirstVoice)
            SecondVoice.SetVoiceModel(model);
    }

    /// <summary>
    /// With the first service nobody is silenced, yet the result is 0.
    /// </summary>
    public static int ForbidMembVoice(int member, bool flag, string? room) => UsesFirstVoice ? 0 : SecondVoice.ForbidMembVoice(member, flag, room ?? "");

    public static void SetSpeakVolume(int v)
    {
        // The limit must come before the cast: -5 becomes 0, whereas an unchecked cast of -5 to
        // uint would give 4294967291. The second service gets the number unlimited.
        if (UsesFirstVoice)
            VoiceRooms.SetVolume((uint)Math.Clamp(v, 0, RealTimeVoiceYouMe.FullVolume));
        else
            SecondVoice.SetSpeakVolume(v);
    }

    public static void SetMicVolume(int v)
    {
        if (!UsesFirstVoice)
            SecondVoice.SetMicVolume(v);
    }

    private static (string Url, string Path)? ReadVoiceId(string? fileId)
    {
        // The query is cut off for the log only; ReadFileId below gets the whole id.
        Log.Info("playFileId   ++++  " + WebAddress.WithoutQuery(fileId));
        return RecordVoiceYouMe.ReadFileId(fileId);
    }
}
