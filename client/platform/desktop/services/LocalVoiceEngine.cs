/*
 * Imitates a voice service whose calls return a code at once and whose results come later as
 * events. Methods queue their answers through Later, and Poll runs them, so no event is raised
 * unless the owner keeps polling. The mode set by SetMode decides what is accepted: rooms need
 * real-time mode, while recording and playing need message mode. Recordings, uploads and durations
 * are handled by VoiceRecordings.
 */
using System.Globalization;

namespace Client.Platform.Desktop;

/// <summary>
/// Stands for the second voice service, and answers when it is polled. Nobody else is in its rooms; playing a message takes its time
/// and makes no sound.
/// </summary>
public sealed class LocalVoiceEngine : IVoiceEngine
{
    private const int OwnMember = 1;

    /// <summary>
    /// Holds answers in the order of the calls. Side effects inside them, such as the upload
    /// itself, also wait for Poll.
    /// </summary>
    private readonly Queue<Action> m_Answers = new();
    private int m_Mode = VoiceCode.NoMode;
    private bool m_IsPaused;
    private (string Path, double Since)? m_Recording;
    /// <summary>
    /// Until is the moment at which playing counts as finished; null means that nothing plays.
    /// </summary>
    private (string Path, double Until)? m_Playing;

    public event Action<int, string, int>? RoomJoined;
    public event Action<int, string, int>? RoomQuit;
    public event Action<int>? MicStateChanged;
    public event Action<int>? MessageKeyApplied;
    public event Action<int, string, string>? Uploaded;
    public event Action<int, string, string>? Downloaded;
    public event Action<int, string>? Played;
    public event Action<int, string, string, string, int>? SpeechTranslated;
    /// <summary>
    /// Handlers for this event and the next are not stored, so subscribing is allowed but brings no
    /// calls.
    /// </summary>
    public event Action<int[], int>? MemberVoices { add { } remove { } }
    public event Action<string, int, int>? RoomMemberVoice { add { } remove { } }

    public int SpeakerState { get; private set; }

    public int SpeakerLevel { get; private set; }

    public int IsSpeaking => 0;

    public bool IsMicOpen { get; private set; }

    public int SetAppInfo(string appId, string appKey, string identity) => VoiceCode.Accepted;

    public int Init() => VoiceCode.Accepted;

    public int SetServerInfo(string url, string standby) => VoiceCode.Accepted;

    public int SetMode(int mode)
    {
        m_Mode = mode;
        return VoiceCode.Accepted;
    }

    public void Pause(bool isPaused) => m_IsPaused = isPaused;

    public void Poll()
    {
        // While paused, answers stay queued and a message whose time is up is not ended; both are
        // caught up at the first poll after resuming.
        if (m_IsPaused)
            return;
        // With nothing playing the comparison with null is false. This runs before the queue is
        // emptied, so the Played answer goes out in the same poll.
        if (m_Playing?.Until <= Time.UnscaledNow)
            StopPlaying();
        // The count is taken once. An answer whose handler calls Later adds to the queue, and that
        // addition waits for the next poll instead of prolonging this one, possibly without end.
        for (int left = m_Answers.Count; left > 0; left--)
            m_Answers.Dequeue()();
    }

    public int JoinTeamRoom(string room, int timeout)
        => m_Mode == VoiceCode.RealTimeMode ? Later(() => RoomJoined?.Invoke(VoiceCode.RoomJoined, room, OwnMember)) : VoiceCode.WrongMode;

    public int JoinLargeRoom(string room, int role, int timeout) => JoinTeamRoom(room, timeout);

    public int QuitRoom(string room, int timeout) => Later(() => RoomQuit?.Invoke(VoiceCode.RoomQuit, room, OwnMember));

    public int SwitchMic(bool isOpen)
    {
        // A switch to the state already held is accepted but raises no MicStateChanged, so callers
        // must not wait for one.
        if (IsMicOpen == isOpen)
            return VoiceCode.Accepted;
        // The property changes at once, the event follows at the next poll.
        IsMicOpen = isOpen;
        return Later(() => MicStateChanged?.Invoke(isOpen ? 1 : 0));
    }

    public int SwitchSpeaker(bool isOpen)
    {
        SpeakerState = isOpen ? 1 : 0;
        return VoiceCode.Accepted;
    }

    public int SetSpeakerVolume(int volume)
    {
        SpeakerLevel = volume;
        return VoiceCode.Accepted;
    }

    public int SetMicVolume(int volume) => VoiceCode.Accepted;

    public int ForbidMemberVoice(int member, bool isForbidden, string room) => VoiceCode.Accepted;

    public int ApplyMessageKey(int timeout) => Later(() => MessageKeyApplied?.Invoke(VoiceCode.MessageKeyApplied));

    public int StartRecording(string path, bool transcribesAtOnce)
    {
        if (m_Mode != VoiceCode.MessageMode)
            return VoiceCode.WrongMode;
        m_Recording = (path, Time.UnscaledNow);
        return VoiceCode.Accepted;
    }

    public int StopRecording()
    {
        // Fails to match when no recording runs, so a second stop is refused with
        // InvalidParameter.
        if (m_Recording is not var (path, since))
            return VoiceCode.InvalidParameter;
        m_Recording = null;
        VoiceRecordings.Record(path, Time.UnscaledNow - since);
        return VoiceCode.Accepted;
    }

    /// <summary>
    /// The file is checked now but uploaded when the answer runs, so it must stay in place until
    /// Uploaded is raised.
    /// </summary>
    public int Upload(string path, int timeout) => File.Exists(path)
        ? Later(() => Uploaded?.Invoke(VoiceCode.UploadDone, path, VoiceRecordings.Upload(path).ToString(CultureInfo.InvariantCulture)))
        : VoiceCode.InvalidParameter;

    /// <summary>
    /// Accepted even for an unknown id; failure shows only in the code that Downloaded carries.
    /// </summary>
    public int Download(string fileId, string path, int timeout)
        => Later(() => Downloaded?.Invoke(VoiceRecordings.Download(fileId, path) ? VoiceCode.DownloadDone : VoiceCode.DownloadFailed, path, fileId));

    public int Play(string path)
    {
        if (m_Mode != VoiceCode.MessageMode)
            return VoiceCode.WrongMode;
        if (!File.Exists(path))
            return VoiceCode.InvalidParameter;
        // Takes the place of a message still playing, for which no Played is raised.
        m_Playing = (path, Time.UnscaledNow + VoiceRecordings.SecondsOf(path));
        return VoiceCode.Accepted;
    }

    public int StopPlaying()
    {
        // Stopping when nothing plays is accepted without an event. Otherwise Played is queued
        // with PlayDone, the same whether the time ran out or the caller stopped it.
        if (m_Playing is not var (path, _))
            return VoiceCode.Accepted;
        m_Playing = null;
        return Later(() => Played?.Invoke(VoiceCode.PlayDone, path));
    }

    public int SpeechToText(string fileId, int fromLanguage, int toLanguage, int timeout)
    {
        if (VoiceRecordings.Find(fileId) is not { } file)
            return VoiceCode.InvalidParameter;
        const string Text = VoiceRecordings.RecognisedText;
        // The length goes out in whole milliseconds: 2.5 seconds become 2500.
        return Later(() => SpeechTranslated?.Invoke(VoiceCode.SpeechToTextDone, Text, Text, "", (int)(VoiceRecordings.SecondsOf(file) * 1000)));
    }

    private int Later(Action answer)
    {
        m_Answers.Enqueue(answer);
        return VoiceCode.Accepted;
    }
}
