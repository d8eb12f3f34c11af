namespace Client.Platform;

/// <summary>What a member of a room of the first voice service may do.</summary>
public enum EVoiceRole
{
    None = 0,
    FreeTalker = 1,
    Listener = 3,
    Commander = 4,
    Host = 5,
}

public enum EVoiceRegion
{
    Singapore,
}

/// <summary>
/// The rooms of the first voice service. A result of 0 means accepted; the outcome comes later, as a message "OnEvent" with the text
/// "type,error,channel,member" to the callback object.
/// </summary>
public interface IVoiceRoomService
{
    bool IsMicrophoneMuted { get; set; }
    bool IsSpeakerMuted { get; set; }

    /// <summary>From 0 to 100.</summary>
    uint Volume { get; set; }

    bool MonitorsHeadset { get; set; }
    bool HasReverb { get; set; }

    /// <summary>The file that plays into the room; null for none.</summary>
    string? BackgroundMusic { get; set; }

    int BackgroundMusicVolume { get; set; }

    void SetCallback(string objectName);
    int Init(string appKey, string appSecret, EVoiceRegion region, string extendedRegion, bool asksPermission);
    void UnInit();
    int Join(string userId, string room, EVoiceRole role, bool checksRoom);
    int LeaveAll();

    /// <summary>Answered by a message "OnRequestRestApi" with the text "request,error,json"; the JSON holds "query" and "result".</summary>
    int RequestRestApi(string command, string body, ref int requestId);
}
