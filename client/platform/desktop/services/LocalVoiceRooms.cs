/*
 * Imitates a voice room service in memory, without network or sound. Init makes the object ready,
 * Join and LeaveAll change Place, and each outcome travels as text through PlatformBridge to the
 * receiver named by SetCallback, so that name has to be set before an answer can reach it. The
 * returned number tells only whether the call was taken; the first number in the event tells what
 * happened.
 */
using System.Text.Json.Nodes;
using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>Stands for the rooms of the first voice service. Every room can be joined, and nobody else is in it.</summary>
public sealed class LocalVoiceRooms : IVoiceRoomService
{
    private const int Refused = -1;
    private const int Initialised = 0;
    private const int Joined = 2;
    private const int LeftAll = 5;

    private string m_Receiver = "";
    private bool m_IsReady;

    public bool IsMicrophoneMuted { get; set; } = true;

    public bool IsSpeakerMuted { get; set; } = true;

    public uint Volume { get; set; }

    public bool MonitorsHeadset { get; set; }

    public bool HasReverb { get; set; }

    public string? BackgroundMusic { get; set; }

    public int BackgroundMusicVolume { get; set; }

    /// <summary>Where the player is, and as what.</summary>
    public (string Room, EVoiceRole Role)? Place { get; private set; }

    public void SetCallback(string objectName) => m_Receiver = objectName;

    public int Init(string appKey, string appSecret, EVoiceRegion region, string extendedRegion, bool asksPermission)
    {
        m_IsReady = true;
        return Answer(Initialised);
    }

    /// <summary>
    /// Sends no event, unlike LeaveAll. Join is refused afterwards until Init has run again.
    /// </summary>
    public void UnInit() => (m_IsReady, Place) = (false, null);

    public int Join(string userId, string room, EVoiceRole role, bool checksRoom)
    {
        // Checked before anything changes, so a refused Join keeps the earlier Place and sends no
        // event.
        if (!m_IsReady || userId.Length == 0 || room.Length == 0)
            return Refused;
        Place = (room, role);
        return Answer(Joined, room, userId);
    }

    public int LeaveAll()
    {
        Place = null;
        return m_IsReady ? Answer(LeftAll) : Refused;
    }

    public int RequestRestApi(string command, string body, ref int requestId)
    {
        // The result is a string that holds JSON, not a nested object, so its reader has to parse
        // twice.
        var answer = new JsonObject { ["query"] = command, ["result"] = "{}" };
        PlatformBridge.Send(m_Receiver, "OnRequestRestApi", $"{requestId},0,{answer.ToJsonString()}");
        return 0;
    }

    private int Answer(int type, string room = "", string member = "")
    {
        // Joining "lobby" as "7" sends "2,0,lobby,7". LeaveAll sends "5,0,,": the commas stay, so
        // the number of fields does too.
        PlatformBridge.Send(m_Receiver, "OnEvent", $"{type},0,{room},{member}");
        return 0;
    }
}
