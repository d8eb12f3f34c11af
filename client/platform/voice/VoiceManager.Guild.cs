namespace Client.Platform;

// The rooms of the second service by their kind, for callers that don't know the names.
public sealed partial class VoiceManager
{
    private const int TeamVoice = 1;
    private const int GuildVoice = 2;

    /// <summary>Members of this rank in the guild only listen.</summary>
    private const int PlainMember = 5;

    private static GVoiceManager Voice => GVoiceManager.instance;

    private static bool MaySpeakInGuild => CallLuaMethodManager.GetUserBangPaiTitle() != PlainMember;

    public void EnterStatus(int voiceType)
    {
        if (voiceType == TeamVoice && CallLuaMethodManager.GetTeamID() is > 0 and var team)
            Voice.JoinTeamRoom($"{team}");
        else if (voiceType == GuildVoice && CallLuaMethodManager.GetUserBangPaiID() is > 0 and var guild)
            _ = MaySpeakInGuild ? Voice.AnchorJoinGuildRoom($"{guild}") : Voice.AudienceJoinGuildRoom($"{guild}");
    }

    public void LeaveStatus(int voiceType)
    {
        if (voiceType == TeamVoice)
            Voice.LeaveTeamRoom();
        else if (voiceType == GuildVoice)
            Voice.LeaveGuildRoom();
    }

    public void ChangeMicState(int voiceType)
    {
        if (voiceType == GuildVoice)
            ChangeRealTimeVoiceMicState();
    }

    public void ChangeSpeakerState(int voiceType)
    {
        if (voiceType == GuildVoice)
            ChangeRealTimeVoiceSpeakerState();
    }

    public void ChangeRealTimeVoiceMicState()
    {
        if (Voice.CheckBangPaiRealVoiceStatus() && MaySpeakInGuild)
            _ = Voice.m_IsMicOpen ? Voice.CloseMic() : Voice.OpenMic();
    }

    public void ChangeRealTimeVoiceSpeakerState()
    {
        if (Voice.CheckBangPaiRealVoiceStatus())
            _ = Voice.m_IsSpeakerOpen ? Voice.CloseSpeaker() : Voice.OpenSpeaker();
    }

    /// <summary>1 when it is open in the guild's room, else 0.</summary>
    public int CheckCurMicStatus(int voiceType) => IsInGuildRoom(voiceType) && Voice.m_IsMicOpen ? 1 : 0;

    /// <summary>1 when it is open in the guild's room, else 0.</summary>
    public int CheckCurSpeakerStatus(int voiceType) => IsInGuildRoom(voiceType) && Voice.m_IsSpeakerOpen ? 1 : 0;

    private static bool IsInGuildRoom(int voiceType) => voiceType == GuildVoice && Voice.CheckBangPaiRealVoiceStatus();
}
