namespace Client.Platform;

/// <summary>The kind of voice room that the player is in. Scripts know the numbers.</summary>
public enum GRealTimeVoiceState
{
    JoinedTeamRoomState = 1,
    AudienceJoinGuildRoomState,
    AnchorJoinGuildRoomState,
    QuitRoomState,
    RealTimeVoiceOther,
}
