/*
 * Connects the game to the first service's chat rooms and runs two kinds of recording through it.
 * StartAudioSpeech and StopAudioSpeech have a recording turned into text, which arrives later
 * through SpeechStopped; StartRecordAudio and StopRecordAndSendAudio let the service deliver the
 * message and report through a callback. Both kinds share m_RecordingPause, which silences the
 * game from an accepted start until a stop, a cancel or a logout. The constructor subscribes to
 * the service's events, so none are handled here before Instance is first read.
 */
using Engine.Device;

namespace Client.Platform;

/// <summary>The voice messages of the first voice service: the connection and recording. The game is silent while one is recorded or played.</summary>
public sealed partial class RecordVoiceYouMe
{
    public enum YIMChatRoomType
    {
        Public = 1001,
        Anchor = 2001,
        Guild = 3001,
    }

    /// <summary>
    /// The room's name is the text "Public", not the number 1001.
    /// </summary>
    private const string PublicRoom = nameof(YIMChatRoomType.Public);
    private const int NotRecording = 2016;

    private static RecordVoiceYouMe? s_Instance;

    /// <summary>
    /// The last room whose join was accepted, which a reconnect joins again; a refused join leaves
    /// it unchanged.
    /// </summary>
    private string mCurRoomID = PublicRoom;
    /// <summary>
    /// Set only by StartRecordAudio, so StopRecordAndSendAudio returns 2016 after StartAudioSpeech.
    /// </summary>
    private bool m_IsRecordingMessage;

    // A message may be recorded while another plays.
    private IDisposable? m_RecordingPause, m_PlayingPause;

    private RecordVoiceYouMe()
    {
        Service.LoggedIn += _ => JoinChatRoom(PublicRoom);
        Service.Reconnected += OnReconnected;
        Service.MessageReceived += OnMessageReceived;
        Service.SpeechStopped += speech => TellScripts(speech, $"{speech.Url},{speech.RequestId}");
        Service.Downloaded += OnDownloaded;
        Service.PlayCompleted += OnPlayCompleted;
    }

    public static RecordVoiceYouMe Instance => s_Instance ??= new RecordVoiceYouMe();

    public int mCurRoleID { get; private set; }

    internal static IVoiceMessageService Service => PlatformServices.VoiceMessages ?? throw new PlatformException("The platform has no voice messages");

    private static SoundManager Sounds => SoundManager.GetInstance();

    public void Login(int roleId)
    {
        mCurRoleID = roleId;
        Log.Info($"Logging in for voice messages: {Service.Login($"{roleId}", token: "")}");
    }

    /// <summary>Also ends what is being recorded or played, so that the game sounds again.</summary>
    public void Logout()
    {
        CancleRecordAudio();
        using (m_RefusesNext.Hold(true))
            StopPlayAudio();
        m_PlayFileId = "";
        Log.Info($"Logging out of voice messages: {Service.Logout()}");
    }

    public void JoinChatRoom(string room)
    {
        int result = Service.JoinChatRoom(room);
        if (result == 0)
            mCurRoomID = room;
        else
            Log.Warning($"The chat room {room} can't be joined: {result}");
    }

    public int StartAudioSpeech()
    {
        int result = Service.StartSpeech(translates: true);
        if (result != 0)
            return result;
        // Pauses only after the service has accepted, so a refused start leaves the game audible.
        // An existing pause is kept, because a second one would replace it undisposed.
        m_RecordingPause ??= Sounds.PauseAllSound();
        CallLuaMethodManager.BeginRecording();
        return result;
    }

    /// <summary>The scripts get the message later, with its text.</summary>
    public void StopAudioSpeech()
    {
        EndPause(ref m_RecordingPause);
        Log.Info($"Ending a recording: {Service.StopSpeech()}");
    }

    /// <summary>Records a message that the service itself carries to a receiver.</summary>
    public int StartRecordAudio(string receiverId, int chatType, string extraMessage, bool recognisesText, bool onlyRecognises)
    {
        int result = Service.StartMessage(receiverId, chatType, extraMessage, recognisesText, onlyRecognises);
        if (result != 0)
            return result;
        m_IsRecordingMessage = true;
        m_RecordingPause ??= Sounds.PauseAllSound();
        return result;
    }

    public int StopRecordAndSendAudio(Action<RecordedSpeech>? callback)
    {
        if (!m_IsRecordingMessage)
            return NotRecording;
        // Cleared before sending, so a second stop returns 2016 and sends nothing twice.
        m_IsRecordingMessage = false;
        EndPause(ref m_RecordingPause);
        return Service.StopAndSendMessage(speech =>
        {
            // The caller hears of failures too, while the scripts are told only when Error is 0.
            callback?.Invoke(speech);
            TellScripts(speech, $"{speech.RequestId}");
        });
    }

    /// <summary>
    /// Ends either kind of recording, and may be called when none is running, as Logout does.
    /// </summary>
    public int CancleRecordAudio()
    {
        m_IsRecordingMessage = false;
        EndPause(ref m_RecordingPause);
        return Service.CancelRecording();
    }

    /// <summary>
    /// Clearing the field makes a repeated call harmless and lets the next recording pause the
    /// sounds again.
    /// </summary>
    private static void EndPause(ref IDisposable? pause)
    {
        pause?.Dispose();
        pause = null;
    }

    /// <summary>
    /// The id's form depends on the recording: request 42 gives "url,42" for speech and "42" for a
    /// sent message.
    /// </summary>
    private static void TellScripts(RecordedSpeech speech, string fileId)
    {
        if (speech.Error == 0)
            CallLuaMethodManager.OnSpeechToText((int)GRecordState.SpeechToTextOK, fileId, speech.Seconds, speech.Text);
        else
            Log.Warning($"A recording failed: {speech.Error}");
    }

    private void OnReconnected(int result)
    {
        if (result != 0)
            return;
        // Joining doesn't leave earlier rooms, so all are left first and only the last accepted
        // one is joined again.
        Service.LeaveAllChatRooms();
        JoinChatRoom(mCurRoomID);
    }
}
