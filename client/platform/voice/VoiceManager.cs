using Engine.Device;

namespace Client.Platform;

/// <summary>Starts the one of the two voice services that the platform information names, and ties its callbacks to the game.</summary>
public sealed partial class VoiceManager : Singleton<VoiceManager>
{
    public const string VOICE_RECORD_KEY = "voicemgr_record";

    private const int FirstService = 1;

    public bool mInit { get; private set; }

    /// <summary>Where the messages of the first service are kept.</summary>
    public static string local_path => Folders.Temporary + "/YoumeIMAudioCache";

    /// <summary>Whether the first service is the chosen one.</summary>
    public static bool IsYouMi() => ApplicationSetting.platformInfo?.use_voice_sdk_type == FirstService;

    /// <summary>The player returns to the login screen.</summary>
    public static void Logout()
    {
        if (IsYouMi())
        {
            RecordVoiceYouMe.Instance.Logout();
            RealTimeVoiceYouMe.Instance.Logout();
        }
        else
        {
            GVoiceManager.instance.Logout();
        }
    }

    // Nothing remains to be done for these two.
    public void OnRetureLogin() { }

    public void SetRecordStateEvent(Action<int, string, string>? listener) { }

    protected override void OnInit()
    {
        if (!mInit)
            mInit = Guarded.Run("starting the voice service", IsYouMi() ? StartFirstService : StartSecondService);
    }

    private static void StartFirstService()
    {
        RealTimeVoiceYouMe.Instance.AddEvent();
        var platform = ApplicationSetting.platformInfo!;
        int result = RecordVoiceYouMe.Service.Init(platform.youme_voice_app_key, platform.youme_voice_app_secret, EVoiceRegion.Singapore);
        if (result != 0)
            Log.Warning($"The service for voice messages did not start: {result}");
        RecordVoiceYouMe.Service.MessageReceived += OnReceiveMessage;
    }

    private static void StartSecondService()
    {
        var voice = GVoiceManager.instance;
        voice.mVoiceErrMsgEvent = OnVoiceErrMsg;
        voice.OnRealTimeStateChange = RealTimeStateEvent;
        voice.mSwitchAudio = SwitchAudio;
        voice.InitVoiceCfg();
    }

    private static void OnVoiceErrMsg(int code, string id) => Log.Warning($"OnVoiceErrMsg:{code}/{id},");

    /// <summary>The player hears a new room at once, and is heard only after asking for it.</summary>
    private static void RealTimeStateEvent(int state, string roomName, int memberId)
    {
        var voice = GVoiceManager.instance;
        if (state == (int)GRealTimeVoiceState.QuitRoomState)
            voice.CloseSpeaker();
        else
            voice.OpenSpeaker();
        voice.CloseMic();
        CallLuaMethodManager.OnJoinRoomComplete(state, roomName, memberId);
        Log.Info($"Voice room {roomName}: {(GRealTimeVoiceState)state}");
    }

    private static void SwitchAudio(bool isOn) => SoundManager.GetInstance().ChangeAudioListener(VOICE_RECORD_KEY, isOn);

    // The log may be sent to the publisher, so it doesn't say what players write and tell each other.
    private static void OnReceiveMessage(VoiceChatMessage message)
    {
        switch (message.Type)
        {
            case EChatMessageType.Text:
                Log.Info($"Text from {message.Sender}: {message.Text.Length} characters");
                break;
            case EChatMessageType.Custom:
                Log.Info($"Data from {message.Sender}: {message.Content.Length} bytes");
                break;
            case EChatMessageType.Voice:
                Log.Info($"Voice from {message.Sender} to {message.Receiver}, {message.Seconds} s");
                RecordVoiceYouMe.Service.Download(message.RequestId, path: null, PlayReceived);
                break;
        }
    }

    private static void PlayReceived(int error, string path)
    {
        if (error == 0)
            Log.Info($"Playing a received voice message: {RecordVoiceYouMe.Instance.PlayReceived(path)}");
    }
}
