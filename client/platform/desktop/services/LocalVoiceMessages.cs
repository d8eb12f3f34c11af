/*
 * Imitates recording, sending, fetching and playing of voice messages for one logged-in user. A
 * start method notes the time, and Stop turns the elapsed time into a stored recording with an id
 * and a web address built from it. Results are posted to the main thread, so callers get their
 * return code before the event. Zero means accepted and Refused means that no answer will follow,
 * except in downloads, where the code arrives with the answer.
 */
using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>
/// Stands for the messages of the first voice service. Playing one takes its time and makes no sound. Nobody else is there, so only a message
/// to oneself arrives.
/// </summary>
public sealed class LocalVoiceMessages : IVoiceMessageService
{
    private const int Refused = 1;
    private const string Server = "http://voice.invalid/";

    private string m_UserId = "";
    private string m_Receiver = "";
    /// <summary>
    /// Null means that no recording runs; this is what start and stop test.
    /// </summary>
    private double? m_RecordingSince;
    private Engine.Timer? m_Playing;

    public event Action<int>? LoggedIn;
    public event Action<RecordedSpeech>? SpeechStopped;
    public event Action<int, string>? Downloaded;
    public event Action<int, string>? PlayCompleted;

    public event Action<VoiceChatMessage>? MessageReceived;

    // There is no connection to lose.
    public event Action<int>? Reconnected { add { } remove { } }

    public bool IsPlaying => m_Playing is { IsRunning: true };

    /// <summary>
    /// The process id in the name keeps clients running side by side from overwriting each other's
    /// recording.
    /// </summary>
    private static string Scratch => Path.Combine(Folders.Temporary, $"voice-{Environment.ProcessId}.wav");

    public int Init(string appKey, string appSecret, EVoiceRegion region) => 0;

    public int Login(string userId, string token)
    {
        m_UserId = userId;
        return Later(() => LoggedIn?.Invoke(0));
    }

    public int Logout()
    {
        m_UserId = "";
        return 0;
    }

    public int JoinChatRoom(string room) => m_UserId.Length > 0 ? 0 : Refused;

    public int LeaveAllChatRooms() => 0;

    public int StartSpeech(bool translates)
    {
        // Needs a login first, and allows one recording at a time.
        if (m_UserId.Length == 0 || m_RecordingSince != null)
            return Refused;
        (m_RecordingSince, m_Receiver) = (Time.UnscaledNow, "");
        return 0;
    }

    public int StopSpeech() => Stop(speech => SpeechStopped?.Invoke(speech));

    public int StartMessage(string receiver, int chatType, string extra, bool recognisesText, bool onlyRecognises)
    {
        int result = StartSpeech(recognisesText);
        // StartSpeech has just cleared the receiver, so it is set only afterwards. It stays empty
        // for pure recognition, and then no message arrives.
        if (result == 0 && !onlyRecognises)
            m_Receiver = receiver;
        return result;
    }

    public int StopAndSendMessage(Action<RecordedSpeech> sent)
    {
        // Taken before the answer is posted, because a recording started in the meantime would
        // clear the field.
        string receiver = m_Receiver;
        return Stop(speech =>
        {
            // The sender hears of the sent message before the same message is received.
            sent(speech);
            if (receiver.Length > 0 && receiver == m_UserId)
                MessageReceived?.Invoke(new(EChatMessageType.Voice, speech.RequestId, m_UserId, receiver, speech.Text, speech.Seconds, []));
        });
    }

    public int CancelRecording()
    {
        m_RecordingSince = null;
        return 0;
    }

    /// <summary>
    /// Both the caller's callback and the event's subscribers are told; either may be missing.
    /// Without a path the file lands in the scratch place, where the next recording overwrites it.
    /// </summary>
    public int Download(ulong requestId, string? path, Action<int, string>? done)
        => DownloadByUrl(Server + requestId, path ?? Scratch, (error, saved) => (done + Downloaded)?.Invoke(error, saved));

    /// <summary>
    /// Only addresses starting with Server are served; what follows is taken as the id, so Server
    /// plus 42 looks up "42". The path is passed on even when the download was refused.
    /// </summary>
    public int DownloadByUrl(string url, string path, Action<int, string> done)
        => Later(() => done(url.StartsWith(Server, StringComparison.Ordinal) && VoiceRecordings.Download(url[Server.Length..], path) ? 0 : Refused, path));

    public int Play(string path, float volume = 1)
    {
        if (!File.Exists(path))
            return Refused;
        // Cancels the timer of an earlier message, so that its completion is not reported during
        // the new one.
        StopPlaying();
        m_Playing = Timers.After(VoiceRecordings.SecondsOf(path), () => PlayCompleted?.Invoke(0, path), this);
        return 0;
    }

    public int StopPlaying()
    {
        m_Playing?.Cancel();
        return 0;
    }

    private int Stop(Action<RecordedSpeech> stopped)
    {
        if (m_RecordingSince is not { } since)
            return Refused;
        // Cleared first, so the next recording can start before the answer has been delivered.
        m_RecordingSince = null;
        double seconds = Time.UnscaledNow - since;
        VoiceRecordings.Record(Scratch, seconds);
        ulong id = VoiceRecordings.Upload(Scratch);
        // The scratch file can go once uploaded, as receivers fetch the recording by its id.
        File.Delete(Scratch);
        // Seconds are cut to a whole number: 2.9 is reported as 2, and anything under one second
        // as 0.
        return Later(() => stopped(new RecordedSpeech(0, id, Server + id, (int)seconds, VoiceRecordings.RecognisedText)));
    }

    private static int Later(Action answer)
    {
        MainThread.Post(answer);
        return 0;
    }
}
