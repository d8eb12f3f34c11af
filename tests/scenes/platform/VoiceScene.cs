/*
 * Takes the first voice service through joining rooms, hosting, sending a message and being cut
 * off by a log-out. Requests go out through Lua or the service's own classes, and the answers come
 * back as lines the scripts log. What the scripts can't tell is read from the local rooms object
 * and from whether any audio source is playing. The steps share one session, and each starts from
 * the room the last one left.
 */
using System.Collections;
using Client.Platform;
using Client.Platform.Desktop;
using Engine;
using Engine.Audio;

namespace Watched;

/// <summary>A player talks through the first voice service: in rooms, as an anchor, and by messages. Leaving the world ends it all.</summary>
public sealed class VoiceScene : ListeningScene
{
    private static LocalVoiceRooms Rooms => (LocalVoiceRooms)PlatformServices.VoiceRooms!;

    private static RecordVoiceYouMe Messages => RecordVoiceYouMe.Instance;

    private static bool Sounds => SceneObject.FindComponents<AudioSource>().Exists(static source => source.IsPlaying);

    /// <summary>
    /// Set before the client starts, so that it comes up with this service.
    /// </summary>
    protected override void BeforeStart() => Game.Publishing.VoiceService = 1;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(1001);
        ListenTo("OnJoinRoomComplete", "AnchorDataCallBack", "AllSpeakAnchorListCallBack", "OnSpeechToText", "OnPlayRecordFilComplete");
        // A Lua global, which the scripts of all later steps use.
        Script("UI = LuaFramework.PanelManager");

        yield return Talk();
        yield return Anchor();
        yield return SendMessage();
        yield return Leave();
    }

    private IEnumerator Talk()
    {
        Script("UI.JoinTeamRoom('team7')");
        yield return Expect($"OnJoinRoomComplete 1  {User.roleID}");
        Script("UI.AnchorJoinGuildRoom('guild3')");
        yield return Expect($"OnJoinRoomComplete 1  {User.roleID}");
        // Both joins are heard as the same line, so only the place itself shows that the player
        // has moved from the team to the guild.
        Watch.Check(Rooms.Place == ("guild3", EVoiceRole.Commander), $"the player should command in the guild's room, not in {Rooms.Place}");
    }

    private IEnumerator Anchor()
    {
        var rooms = RealTimeVoiceYouMe.Instance;
        rooms.hostRoomID = "stage";
        rooms.JoinHostRoom(asHost: true);
        yield return Expect("OnJoinRoomComplete");
        Watch.Check(Rooms.Place == ("stage", EVoiceRole.Host), $"the player should be the host, not in {Rooms.Place}");

        int request = 0;
        rooms.RequestAnchorData("query_anchor_info", "{}", ref request);
        yield return Expect("AnchorDataCallBack");
        rooms.RequestAnchorData("get_talk_speaker_list_on_a_channel", "{}", ref request);
        yield return Expect("AllSpeakAnchorListCallBack");

        // The service refuses a room without a name. The player then is in none.
        rooms.JoinCommanderRoom(asCommander: false);
        // No line is awaited for the refusal; the state alone shows it.
        yield return Watch.Until(() => rooms.state == RealTimeVoiceYouMe.EState.Left, "a refused room should leave the player in none");
    }

    /// <summary>What the player sends to itself comes back and plays.</summary>
    private IEnumerator SendMessage()
    {
        // Without sound at the start, the silence checked below would prove nothing.
        Watch.Check(Sounds, "the world should sound");
        // The receiver is the player's own role, so the message returns to this client.
        Watch.Check(Messages.StartRecordAudio($"{User.roleID}", 1, "", true, false) == 0, "the recording should begin");
        yield return Watch.Seconds(0.5);
        Watch.Check(!Sounds, "the game should be silent while the player speaks");
        Messages.StopRecordAndSendAudio(null);
        Watch.Check(Sounds, "the game should sound again after the recording");
        yield return Expect("OnSpeechToText 6");
        // Nothing here asks for playback: the message that arrives plays by itself.
        yield return Expect("OnPlayRecordFilComplete");
    }

    private IEnumerator Leave()
    {
        // All in one script, so the player leaves while the recording runs and the join has had no
        // frame to finish. Both must be given up, and the late join must not put the player into a
        // room afterwards.
        Script("""
            assert(UI.StartRecording() == 0)
            UI.JoinTeamRoom('late')
            require("Logic/Account").Leave()
            """);
        yield return WaitFor("LoginPanel/Form");
        yield return Watch.Until(() => RealTimeVoiceYouMe.Instance.state == RealTimeVoiceYouMe.EState.Left, "the join should be given up");
        Watch.Check(Rooms.Place == null, $"nobody should be left in {Rooms.Place}");
        // Sound here also shows that the recording which was cut off no longer keeps the game
        // silent.
        yield return Watch.Until(() => Sounds, "the login screen should sound");
    }
}
