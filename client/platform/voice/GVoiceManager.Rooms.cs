using Engine.Device;
using static Client.Platform.GRealTimeVoiceState;

namespace Client.Platform;

// One room at a time. A join is only wanted until the engine has completed it.
public sealed partial class GVoiceManager
{
    public const string VoiceRoomKey = "gvoiceroomkey";

    private const int mRealTimeOut = 15000;

    /// <summary>The engine's volume for one step of the scripts' 0 to 100.</summary>
    private const int VolumeStep = 4;

    private GRealTimeVoiceState mWantJoinState = RealTimeVoiceOther;
    private GRealTimeVoiceState mCurJoinState = RealTimeVoiceOther;
    private string mWantJoinRoomName = "";
    private string mRoomName = "";

    /// <summary>How many ends of each room the engine was asked for and has not told yet.</summary>
    private readonly Dictionary<string, int> m_EndsToCome = [];

    /// <summary>The room that was joined last, while nobody asks to quit it: the ends that are still to come are those of earlier stays.</summary>
    private string m_StayRoom = "";

    public bool m_IsMicOpen { get; private set; }

    public bool m_IsSpeakerOpen { get; private set; }

    /// <summary>Stored at once, so that it outlives a crash.</summary>
    public string RealTimeRoomName
    {
        get => mRoomName.Length > 0 ? mRoomName : mRoomName = Preferences.ReadText(VoiceRoomKey);
        set
        {
            Preferences.Write(VoiceRoomKey, mRoomName = value ?? "");
            Preferences.Save();
        }
    }

    public int JoinTeamRoom(string room) => SwitchTo(room, JoinedTeamRoomState);

    public int AudienceJoinGuildRoom(string room) => SwitchTo(room, AudienceJoinGuildRoomState);

    public int AnchorJoinGuildRoom(string room) => SwitchTo(room, AnchorJoinGuildRoomState);

    public int JoinRoom(string room)
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;
        int result = mWantJoinState switch
        {
            JoinedTeamRoomState => engine.JoinTeamRoom(room, mRealTimeOut),
            AudienceJoinGuildRoomState => engine.JoinLargeRoom(room, VoiceCode.AudienceRole, mRealTimeOut),
            AnchorJoinGuildRoomState => engine.JoinLargeRoom(room, VoiceCode.AnchorRole, mRealTimeOut),
            _ => VoiceCode.NoJoinWanted,
        };
        if (result != VoiceCode.Accepted)
            ForgetWantedJoin();
        return result;
    }

    public int QuitRoom(string room)
    {
        if (room == m_StayRoom)
            m_StayRoom = "";
        int result = mCloudVoiceEngine?.QuitRoom(room, mRealTimeOut) ?? VoiceCode.NotInitialised;

        // An engine may be unable to leave a room that it is still joining. Nobody wants that one any more, so it is left then.
        if (result == VoiceCode.Accepted)
            m_EndsToCome[room] = m_EndsToCome.GetValueOrDefault(room) + 1;
        else if (room == mWantJoinRoomName)
            ForgetWantedJoin();
        return result;
    }

    public void LeaveTeamRoom()
    {
        if (mCurJoinState == JoinedTeamRoomState)
            ResetRealTime();
        if (mWantJoinState == JoinedTeamRoomState)
            ForgetWantedJoin();
    }

    public void LeaveGuildRoom()
    {
        if (CheckBangPaiRealVoiceStatus())
            ResetRealTime();
        if (mWantJoinState is AudienceJoinGuildRoomState or AnchorJoinGuildRoomState)
            ForgetWantedJoin();
    }

    public void ResetRealTime()
    {
        CloseMic();
        CloseSpeaker();
        if (RealTimeRoomName.Length > 0)
            QuitRoom(RealTimeRoomName);
    }

    public int OpenMic()
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;
        int result = engine.SwitchMic(isOpen: true);
        m_IsMicOpen |= result == VoiceCode.Accepted;
        Complain(result, RealTimeRoomName);
        return result;
    }

    public int CloseMic()
    {
        m_IsMicOpen = false;
        return mCloudVoiceEngine?.SwitchMic(isOpen: false) ?? VoiceCode.NotInitialised;
    }

    public int OpenSpeaker()
    {
        int result = mCloudVoiceEngine?.SwitchSpeaker(isOpen: true) ?? VoiceCode.NotInitialised;
        m_IsSpeakerOpen |= result == VoiceCode.Accepted;
        return result;
    }

    public int CloseSpeaker()
    {
        m_IsSpeakerOpen = false;
        return mCloudVoiceEngine?.SwitchSpeaker(isOpen: false) ?? VoiceCode.NotInitialised;
    }

    public int GetSpeakerState() => mCloudVoiceEngine?.SpeakerState ?? 0;

    public int SetSpeakVolume(int v) => mCloudVoiceEngine?.SetSpeakerVolume(v * VolumeStep) ?? VoiceCode.NotInitialised;

    public int SetMicVolume(int v) => mCloudVoiceEngine?.SetMicVolume(v) ?? VoiceCode.NotInitialised;

    public int IsSpeaking() => mCloudVoiceEngine?.IsSpeaking ?? VoiceCode.NotInitialised;

    public int ForbidMembVoice(int member, bool flag, string room) => mCloudVoiceEngine?.ForbidMemberVoice(member, flag, room) ?? VoiceCode.NotInitialised;

    public bool CheckRealVoiceStatus(GRealTimeVoiceState state) => mCurJoinState == state;

    /// <summary>Whether the player is in the guild's room.</summary>
    public bool CheckBangPaiRealVoiceStatus() => mCurJoinState is AudienceJoinGuildRoomState or AnchorJoinGuildRoomState;

    private void ListenToRooms(IVoiceEngine engine)
    {
        engine.RoomJoined += OnJoinRoomComplete;
        engine.RoomQuit += OnQuitRoomComplete;
        engine.MemberVoices += OnMemberVoices;
        engine.RoomMemberVoice += CallLuaMethodManager.OnRoomMemberVoiceChange;
        engine.MicStateChanged += CallLuaMethodManager.OnMicState;
    }

    private int SwitchTo(string room, GRealTimeVoiceState state)
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;
        if (SwitchMode(engine, VoiceCode.RealTimeMode) is not VoiceCode.Accepted and var refusal)
            return refusal;
        if (mRoomName.Length > 0)
            QuitRoom(mRoomName);
        (mWantJoinState, mWantJoinRoomName) = (state, room);
        int result = JoinRoom(room);
        if (result == VoiceCode.Accepted)
            m_StayRoom = room;
        return result;
    }

    private void LeaveRooms()
    {
        ForgetWantedJoin();
        ResetRealTime();
    }

    private void ForgetWantedJoin() => (mWantJoinState, mWantJoinRoomName) = (RealTimeVoiceOther, "");

    private void OnJoinRoomComplete(int code, string room, int member)
    {
        if (code != VoiceCode.RoomJoined)
        {
            Complain(code, room);
            return;
        }
        if (room != mWantJoinRoomName)
        {
            // Given up while the join was under way: the engine is in it all the same, and nobody else would leave it.
            if (room != RealTimeRoomName || room != m_StayRoom)
                QuitRoom(room);
            return;
        }
        (RealTimeRoomName, mCurJoinState) = (room, mWantJoinState);
        ForgetWantedJoin();
        OnRealTimeStateChange?.Invoke((int)mCurJoinState, room, member);
        onJoinRoomEvent?.Invoke();
    }

    // When rooms are switched, the old one's end may come after the new one's join. It must not end or mute the new one.
    private void OnQuitRoomComplete(int code, string room, int member)
    {
        bool wasAskedFor = m_EndsToCome.GetValueOrDefault(room) > 0;
        if (wasAskedFor)
            m_EndsToCome[room]--;
        bool hasJoinedSince = room == m_StayRoom && room != mWantJoinRoomName;
        if (wasAskedFor && hasJoinedSince && code == VoiceCode.RoomQuit)
            return;

        bool isInAnother = RealTimeRoomName.Length > 0 && RealTimeRoomName != room;
        if (!isInAnother)
            (RealTimeRoomName, mCurJoinState) = ("", RealTimeVoiceOther);
        Log.Info("OnQuitRoomComplete1:" + NameOfQuit(code));
        if (code is not (VoiceCode.RoomQuit or VoiceCode.RoomOffline))
        {
            Complain(code, room);
            return;
        }
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_RealVoice_QuitRoom, isImmediately: true, timeLock: 0, room);
        if (isInAnother)
            return;
        OnRealTimeStateChange?.Invoke((int)QuitRoomState, room, member);
        onQuitRoomEvent?.Invoke();
    }

    private static string NameOfQuit(int code) => code switch
    {
        VoiceCode.RoomQuit => nameof(VoiceCode.RoomQuit),
        VoiceCode.RoomOffline => nameof(VoiceCode.RoomOffline),
        _ => $"{code}",
    };

    /// <param name="members">Pairs of a member and its status, up to a member 0.</param>
    private void OnMemberVoices(int[] members, int count)
    {
        for (int i = 0; i + 1 < members.Length && members[i] != 0; i += 2)
            CallLuaMethodManager.OnRoomMemberVoiceChange(mRoomName, members[i], members[i + 1]);
    }
}
