using System.Globalization;
using Engine.Device;

namespace Client.Platform;

/// <summary>
/// Rooms and messages through the second voice service, for the whole run. Operations answer a <see cref="VoiceCode"/>, and
/// "not initialised" while there is no engine.
/// </summary>
public sealed partial class GVoiceManager : Component
{
    private static GVoiceManager? s_Instance;

    /// <summary>The language of speech that is turned into text.</summary>
    public static int s_RSTSLang;

    public Action<int, string>? mVoiceErrMsgEvent;
    public Action<int, string, int>? OnRealTimeStateChange;
    public Action? onJoinRoomEvent;
    public Action? onQuitRoomEvent;

    /// <summary>Asks the owner to switch the game's audio on or off.</summary>
    public Action<bool>? mSwitchAudio;

    public Action<int, string, string>? mRecordStateEvent;

    private IVoiceEngine? mCloudVoiceEngine;
    private int mCloudVoiceMode = VoiceCode.NoMode;
    private bool mIsInited;

    public static GVoiceManager instance => s_Instance = s_Instance.OrNull() ?? PlatformServices.NewReceiver<GVoiceManager>();

    private static string OfflineFolder => Folders.Persistent + "/offline";

    public void InitVoiceCfg()
    {
        if (mIsInited || PlatformServices.VoiceEngine is not { } engine)
            return;
        Directory.CreateDirectory(OfflineFolder);
        mCloudVoiceEngine = engine;
        ListenToMessages(engine);
        ListenToRooms(engine);

        var platform = ApplicationSetting.platformInfo;
        if (platform != null)
            engine.SetAppInfo(platform.tx_voice_app_id, platform.tx_voice_app_key, identity: $"{DateTimeOffset.UtcNow.ToUnixTimeSeconds()}");
        engine.Init();
        if (platform is { tx_voice_app_url.Length: > 0 })
            engine.SetServerInfo(platform.tx_voice_app_url, standby: "");
        if (platform != null)
            s_RSTSLang = int.TryParse(platform.tx_voice_app_lang, CultureInfo.InvariantCulture, out int language) ? language : 0;

        // An earlier run may have ended inside a room.
        ResetRealTime();
        mIsInited = true;
    }

    /// <summary>The player leaves the world: the next one must not be heard in this one's room, and the login screen not be silent.</summary>
    public void Logout()
    {
        LeaveRooms();
        StopRecording(upload: false);
        using (m_RefusesNext.Hold(true))
            StopPlayReocrdFile();
    }

    /// <summary>Switches the engine only; the next join or message goes by the mode that was last chosen here.</summary>
    public void SetVoiceModel(int model) => mCloudVoiceEngine?.SetMode(model);

    protected override void OnUpdate() => mCloudVoiceEngine?.Poll();

    protected override void OnPauseChanged(bool paused) => mCloudVoiceEngine?.Pause(paused);

    private int SwitchMode(IVoiceEngine engine, int mode)
    {
        int result = mCloudVoiceMode == mode ? VoiceCode.Accepted : engine.SetMode(mode);
        if (result == VoiceCode.Accepted)
            mCloudVoiceMode = mode;
        return result;
    }

    private void Complain(int code, string id)
    {
        if (code != VoiceCode.Accepted)
            mVoiceErrMsgEvent?.Invoke(code, id);
    }
}
