using System.Globalization;
using Engine.Device;

namespace Client.Platform;

/// <summary>The rooms of the first voice service, one at a time, for the whole run. A switch leaves all rooms first and joins when that is done.</summary>
public sealed partial class RealTimeVoiceYouMe : Component
{
    public enum EState
    {
        Joining,
        Joined,
        LeavingOne,
        LeavingAll,
        Left,
    }

    private enum EEvent
    {
        Initialised = 0,
        InitFailed = 1,
        Joined = 2,
        JoinFailed = 3,
        LeftAll = 5,
        Reconnecting = 10,
        Reconnected = 11,
        AudioProblem = 12,
        MemberMicOn = 16,
        MemberMicOff = 17,
        MemberSpeakerOn = 18,
        MemberSpeakerOff = 19,
        Kicked = 65,
    }

    public const uint FullVolume = 100;

    private const int EventFields = 4;

    /// <summary>
    /// How long the service may take to answer. After that a leave counts as done and a join is given up, because no other room can be
    /// joined before.
    /// </summary>
    private const double AnswerSeconds = 15;

    private const int RecordingFailed = -202;

    private static RealTimeVoiceYouMe? s_Instance;

    private string nextRoomID = "";
    private EVoiceRole nextRole;
    private double m_AnswerEnds;

    public static RealTimeVoiceYouMe Instance => s_Instance = s_Instance.OrNull() ?? PlatformServices.NewReceiver<RealTimeVoiceYouMe>();

    public EState state { get; private set; } = EState.Left;

    /// <summary>The role's id.</summary>
    public string UserID
    {
        get;
        set
        {
            if (field != value)
                Log.Info($"Voice user: {field = value}");
        }
    } = "";

    private static IVoiceRoomService Service => PlatformServices.VoiceRooms ?? throw new PlatformException("The platform has no voice rooms");

    public void AddEvent() => state = EState.Left;

    public void JoinTeamRoom(string room) => JoinChannelSingleMode(room, EVoiceRole.FreeTalker);

    public void AnchorJoinGuildRoom(string room) => JoinChannelSingleMode(room, EVoiceRole.Commander);

    public void AudienceJoinGuildRoom(string room) => JoinChannelSingleMode(room, EVoiceRole.Listener);

    /// <summary>Ignored while a join or a leave is under way.</summary>
    public void JoinChannelSingleMode(string room, EVoiceRole role)
    {
        if (state == EState.Left)
        {
            Join(room, role);
        }
        else if (state == EState.Joined)
        {
            (nextRoomID, nextRole) = (room, role);
            Leave();
        }
    }

    public void LeaveChannelAll()
    {
        // A switch that the player gives up must not be carried out by this leave's end.
        (nextRoomID, nextRole) = ("", EVoiceRole.None);
        if (state is EState.Joining or EState.Joined)
            Leave();
    }

    /// <summary>Also gives up a join that is under way: it would come through in the next login.</summary>
    public void Logout() => LeaveChannelAll();

    public bool GetMicrophoneMute() => Service.IsMicrophoneMuted;

    public void SetMicrophoneMute(bool mute)
    {
        Service.IsMicrophoneMuted = mute;
        Log.Info($"Microphone muted: {mute}");
    }

    public void SetSpeakerMute(bool mute)
    {
        Service.IsSpeakerMuted = mute;
        Log.Info($"Speaker muted: {mute}");
    }

    public uint GetVolume()
    {
        Log.Info($"Voice volume: {Service.Volume}");
        return Service.Volume;
    }

    public void SetVolume(uint volume)
    {
        Service.Volume = volume;
        Log.Info($"Voice volume: {volume}");
    }

    public void ResetYouMuVoice()
    {
        SetMicrophoneMute(mute: true);
        SetSpeakerMute(mute: true);
        SetVolume(FullVolume);
    }

    protected override void OnCreated()
    {
        Service.SetCallback(Owner.Name);
        if (!VoiceManager.IsYouMi())
            return;
        var platform = ApplicationSetting.platformInfo!;
        int result = Service.Init(platform.youme_voice_app_key, platform.youme_voice_app_secret, EVoiceRegion.Singapore, "", asksPermission: true);
        Log.Info($"Starting the voice rooms: {result}");
    }

    protected override void OnUpdate()
    {
        if (state is not (EState.Joining or EState.LeavingAll) || Time.UnscaledNow < m_AnswerEnds)
            return;
        Log.Warning($"The voice service has not answered: {state}");
        if (state == EState.LeavingAll)
        {
            OnLeftAll();
            return;
        }

        // The service may have let the player into the room all the same, and nobody else would leave it.
        ForgetJoin();
        Leave();
    }

    protected override void OnQuit() => PlatformServices.VoiceRooms?.UnInit();

    private bool Join(string room, EVoiceRole role)
    {
        int result = Service.Join(UserID, room, role, checksRoom: false);
        Log.Info($"Joining the voice room {room} as {role}: {result}");
        if (result == 0)
            Await(EState.Joining);
        return result == 0;
    }

    private void Leave()
    {
        int result = Service.LeaveAll();
        Log.Info($"Leaving the voice rooms: {result}");
        if (result == 0)
            Await(EState.LeavingAll);
    }

    private void Await(EState answer) => (state, m_AnswerEnds) = (answer, Time.UnscaledNow + AnswerSeconds);

    private void ForgetJoin() => (nextRoomID, nextRole, state) = ("", EVoiceRole.None, EState.Left);

    [Callable]
    private void OnEvent(string message)
    {
        if (message?.Split(',', EventFields) is not [var typeText, var errorText, var room, var member]
            || !int.TryParse(typeText, CultureInfo.InvariantCulture, out int type)
            || !int.TryParse(errorText, CultureInfo.InvariantCulture, out int error))
        {
            Log.Error($"A voice event can't be read: {message}");
            return;
        }
        if ((EEvent)type != EEvent.AudioProblem || error == RecordingFailed)
            Log.Info($"Voice event {(EEvent)type}, code {error}, room {room}, member {member}");
        switch ((EEvent)type)
        {
            case EEvent.Joined: OnJoined(member); break;
            case EEvent.JoinFailed when state == EState.Joining: ForgetJoin(); break;
            case EEvent.LeftAll: OnLeftAll(); break;
        }
    }

    private void OnJoined(string member)
    {
        // The player has given the join up meanwhile. The end of the leave follows.
        if (state == EState.LeavingAll)
            return;
        (nextRoomID, nextRole, state) = ("", EVoiceRole.None, EState.Joined);
        SetVolume(FullVolume);
        if (int.TryParse(member, CultureInfo.InvariantCulture, out int memberId) && memberId > 0)
            CallLuaMethodManager.OnJoinRoomComplete((int)GRealTimeVoiceState.JoinedTeamRoomState, "", memberId);
    }

    private void OnLeftAll()
    {
        if (nextRole != EVoiceRole.None && Join(nextRoomID, nextRole))
            return;
        ForgetJoin();
        ResetYouMuVoice();
    }
}
