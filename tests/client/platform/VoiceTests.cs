/*
 * Drives voice rooms and recorded messages through PanelManager, as the scripts do, and checks
 * what the scripts hear back. The configured type 1 leads to RealTimeVoiceYouMe with its rooms and
 * messages services; otherwise GVoiceManager works with a voice engine. Where a test needs a
 * refusal, a silence or an odd order, Altered wraps a service and replaces members by name, and an
 * "add_" entry catches the listener. Such a wrapper has to be in place before VoiceManager is
 * first asked for, because the listeners are attached then. Heard waits for script calls, while
 * TakeHeard looks at once.
 */
using Client.Core;
using Client.Platform;
using Client.Platform.Desktop;
using Client.Script;
using Engine.Audio;
using Engine.Device;
using PBProto;

namespace Tests;

public sealed class VoiceTests : IDisposable
{
    private readonly PlatformFixture _fixture = new();

    public void Dispose()
    {
        // The pause is static, so a test that fails while a message plays would otherwise leave
        // the next one silent.
        AudioListener.Paused = false;
        _fixture.Dispose();
    }

    /// <summary>
    /// Works as long as the desktop's own service is installed. A test that wraps the service keeps
    /// this in a local variable first, since the cast would fail on the wrapper.
    /// </summary>
    private static LocalVoiceRooms Rooms => (LocalVoiceRooms)PlatformServices.VoiceRooms!;

    /// <summary>
    /// The service is started before the messages are laid out. A fourth id is never uploaded and
    /// serves as the lost one.
    /// </summary>
    private void StartWithMessages(int service)
    {
        if (service == 1)
            StartFirstService();
        else
            VoiceManager.GetInstance();
        foreach (string id in (string[])["1", "2", "3"])
            Upload(id);
    }

    private static void StartFirstService()
    {
        // Read when the manager is first created, so it has to be set before GetInstance.
        // Afterwards the user's id is set and the login follows, without which no room could be
        // joined in these tests.
        ApplicationSetting.platformInfo = new PbCfgPlatformInfo { use_voice_sdk_type = 1 };
        Assert.True(VoiceManager.GetInstance().mInit);
        RealTimeVoiceYouMe.Instance.UserID = "77";
        PanelManager.SetVoiceLogin(77);
    }

    [Fact]
    public void TheFirstServiceSwitchesRoomsByLeavingAndIgnoresAJoinMeanwhile()
    {
        StartFirstService();
        PanelManager.JoinTeamRoom("team");
        Assert.Equal("OnJoinRoomComplete 1  77", PlatformFixture.Heard());

        PanelManager.AudienceJoinGuildRoom("guild");
        // Comes while the switch from team to guild is still leaving the old room, and is ignored:
        // the place reached below is the guild's, as a listener.
        PanelManager.JoinTeamRoom("other");
        PlatformFixture.Heard();
        Assert.Equal(("guild", EVoiceRole.Listener), Rooms.Place);

        PanelManager.ChangeRealTimeVoiceMicState(isOpen: true);
        // A volume below the range is raised to 0.
        PanelManager.SetSpeakVolume(-5);
        Assert.Equal((1, 0u), (PanelManager.GetSpeakerState(), Rooms.Volume));

        // The service refuses a room without a name.
        PanelManager.JoinTeamRoom("");
        Frames.RunUntil(() => RealTimeVoiceYouMe.Instance.state == RealTimeVoiceYouMe.EState.Left);
        // With no room left, the speaker's state is -1 and the volume is back at 100, although 0
        // was set before.
        Assert.Equal((-1, 100u), (PanelManager.GetSpeakerState(), Rooms.Volume));
    }

    [Fact]
    public void AMessageOfTheFirstServiceIsFetchedOnceAndPlayed()
    {
        StartFirstService();
        Assert.Equal(0, PanelManager.StartRecording());
        Assert.Equal("BeginRecording", PlatformFixture.Heard());
        Frames.RunSeconds(1.2);
        PanelManager.StopRecording(upload: false);
        // The third word is the message's id, which the loop below hands back to the player.
        string[] speech = PlatformFixture.Heard().Split(' ');
        Assert.Equal(("6", "1"), (speech[1], speech[3]));

        // The first play returns -1 because the message has to be fetched; the second returns 0,
        // as the file is there by then. Waiting for the end in between keeps the second from
        // replacing the first.
        foreach (int expected in (int[])[-1, 0])
        {
            Assert.Equal(expected, PanelManager.PlayReocrdFile(speech[2]));
            Assert.Equal("OnPlayRecordFilComplete " + speech[2], PlatformFixture.Heard());
        }
    }

    /// <summary>
    /// An id is a web address, a comma and a plain file name. The rows leave out the name, put a
    /// path into it, or use an address that is no web address; each must be refused before a
    /// download starts.
    /// </summary>
    [Theory]
    [InlineData("http://host/a,12", 0)]
    [InlineData("http://host/a", -1)]
    [InlineData("http://host/a,../12", -1)]
    [InlineData("http://host/a,/tmp/12", -1)]
    [InlineData("file:///etc/passwd,12", -1)]
    [InlineData("/etc/passwd,12", -1)]
    public void AMessageIdNeedsAWebAddressAndAPlainName(string id, int expected)
    {
        StartFirstService();
        Assert.Equal(expected, PanelManager.DownloadRecordedVoiceFile(id));
    }

    [Fact]
    public void TheLateEndOfAnEarlierRoomLeavesThePresentOneAlone()
    {
        VoiceManager.GetInstance();
        PanelManager.AnchorJoinGuildRoom("guild");
        Assert.Equal("OnJoinRoomComplete 3 guild 1", PlatformFixture.Heard());

        // Names a room the player is not in. Whatever comes of it must not clear the stored room
        // name or the microphone's state of the guild room.
        PanelManager.LeaveRoom("team");
        Frames.RunSeconds(0.2);
        Assert.Equal(("guild", 1), (Preferences.ReadText(GVoiceManager.VoiceRoomKey), PanelManager.GetSpeakerState()));

        PanelManager.LeaveGuildRoom();
        Assert.Equal("OnJoinRoomComplete 4 guild 1", PlatformFixture.Heard());
        Assert.Equal(("", 0), (Preferences.ReadText(GVoiceManager.VoiceRoomKey), PanelManager.GetSpeakerState()));
    }

    [Fact]
    public void ALeaveThatIsNeverConfirmedEndsByItself()
    {
        var rooms = Rooms;
        // Accepts the request to leave and does nothing, so the confirmation never comes and the
        // switch can go on by a time limit alone.
        PlatformServices.VoiceRooms = Altered<IVoiceRoomService>.Of(rooms, new() { ["LeaveAll"] = _ => 0 });
        StartFirstService();
        PanelManager.JoinTeamRoom("team");
        PlatformFixture.Heard();

        PanelManager.JoinTeamRoom("other");
        // Frames of 0.1 seconds let the time limit pass in few steps. The place is read from the
        // wrapped service, which still receives the join.
        Frames.RunUntil(() => rooms.Place?.Room == "other", frameTime: 0.1);
    }

    [Fact]
    public void AJoinThatIsNeverAnsweredIsGivenUp()
    {
        var rooms = Rooms;
        int joins = 0;
        PlatformServices.VoiceRooms = Altered<IVoiceRoomService>.Of(rooms, new()
        {
            ["Join"] = arguments => joins++ == 0 ? 0 : rooms.Join("77", (string)arguments[1]!, EVoiceRole.FreeTalker, checksRoom: false),
        });
        StartFirstService();
        PanelManager.JoinTeamRoom("team");
        // Being given up must end in the Left state, from which a new join is possible. A state
        // that stayed at joining would ignore the next room.
        Frames.RunUntil(() => RealTimeVoiceYouMe.Instance.state == RealTimeVoiceYouMe.EState.Left, frameTime: 0.1);

        PanelManager.JoinTeamRoom("other");
        Assert.Equal("OnJoinRoomComplete 1  77", PlatformFixture.Heard());
    }

    [Fact]
    public void ARoomThatIsJoinedAnewInOtherRolesOutlivesItsLateEnds()
    {
        Action<int, string, int>? tellJoin = null, tellQuit = null;
        // Joins and quits are accepted without any effect, which leaves it to the test when each
        // answer arrives.
        PlatformServices.VoiceEngine = Altered<IVoiceEngine>.Of(PlatformServices.VoiceEngine!, new()
        {
            ["add_RoomJoined"] = listener => tellJoin = (Action<int, string, int>)listener[0]!,
            ["add_RoomQuit"] = listener => tellQuit = (Action<int, string, int>)listener[0]!,
            ["JoinLargeRoom"] = _ => VoiceCode.Accepted,
            ["QuitRoom"] = _ => VoiceCode.Accepted,
        });
        VoiceManager.GetInstance();
        PanelManager.AudienceJoinGuildRoom("guild");
        tellJoin!(VoiceCode.RoomJoined, "guild", 1);
        // Two changes of role follow each other before any answer. The answers told below then
        // belong partly to joins that have been replaced, and the two quits must not clear a room
        // that is wanted again.
        PanelManager.AnchorJoinGuildRoom("guild");
        PanelManager.AudienceJoinGuildRoom("guild");
        tellJoin(VoiceCode.RoomJoined, "guild", 1);
        tellQuit!(VoiceCode.RoomQuit, "guild", 1);
        tellQuit(VoiceCode.RoomQuit, "guild", 1);
        tellJoin(VoiceCode.RoomJoined, "guild", 1);
        Assert.Equal(("guild", 1), (Preferences.ReadText(GVoiceManager.VoiceRoomKey), PanelManager.GetSpeakerState()));

        PanelManager.LeaveGuildRoom();
        // Now the quit belongs to a leave that was asked for, so the same message clears name and
        // state.
        tellQuit(VoiceCode.RoomQuit, "guild", 1);
        Assert.Equal(("", 0), (Preferences.ReadText(GVoiceManager.VoiceRoomKey), PanelManager.GetSpeakerState()));
    }

    [Fact]
    public void AnUploadThatIsAnsweredTwiceIsOneMessage()
    {
        Action<int, string, string>? tellUpload = null;
        int messages = 0;
        PlatformServices.VoiceEngine = Altered<IVoiceEngine>.Of(PlatformServices.VoiceEngine!, new()
        {
            ["add_Uploaded"] = listener => tellUpload = (Action<int, string, string>)listener[0]!,
            ["SpeechToText"] = _ =>
            {
                messages++;
                return VoiceCode.Accepted;
            },
        });
        VoiceManager.GetInstance();
        // The repeated id 1 must not ask for its text again, so three answers lead to two
        // requests.
        foreach (string id in (string[])["1", "1", "2"])
            tellUpload!(VoiceCode.UploadDone, "", id);
        Assert.Equal(2, messages);
    }

    [Fact]
    public void TheGameSoundsAgainWhenAMessageCannotBeFetched()
    {
        // Nothing has created the manager yet, so the call reports that instead of recording.
        Assert.Equal(VoiceCode.NotInitialised, PanelManager.StartRecording());
        VoiceManager.GetInstance();

        // The message does not exist. The game's sound must be on both right after the call and
        // once its end has been told.
        PanelManager.PlayReocrdFile("lost");
        Assert.False(AudioListener.Paused);
        Assert.Equal("OnPlayRecordFilComplete lost", PlatformFixture.Heard());
        Assert.False(AudioListener.Paused);

        // A name that leads out of the folder is refused by the return value.
        Assert.Equal(VoiceCode.InvalidParameter, PanelManager.PlayReocrdFile("../lost"));
        Assert.False(AudioListener.Paused);
    }

    [Theory]
    [InlineData(2, "1", "2", "3", "lost")]
    [InlineData(1, "http://voice.invalid/1,1", "http://voice.invalid/2,2", "http://voice.invalid/3,3", "http://voice.invalid/4,4")]
    public void TheScriptsHearOfEachMessagesEndOnce(int service, string first, string second, string third, string lost)
    {
        StartWithMessages(service);

        PanelManager.PlayReocrdFile(first);
        Assert.Equal("OnPlayRecordFilComplete " + first, PlatformFixture.Heard());

        // Played at once this time, and replaced by one that has to be fetched.
        Assert.Equal(0, PanelManager.PlayReocrdFile(first));
        // Replaces the first message, whose end is told before the second one's. Two calls to
        // Heard, each with a single entry, show that the ends come at different times and once
        // each.
        PanelManager.PlayReocrdFile(second);
        Assert.Equal("OnPlayRecordFilComplete " + first, PlatformFixture.Heard());
        Assert.Equal("OnPlayRecordFilComplete " + second, PlatformFixture.Heard());

        // Stopped before it has come.
        PanelManager.PlayReocrdFile(third);
        // A stopped message is also told as ended, but the download that may still arrive must
        // neither play nor pause the game.
        PanelManager.StopPlayReocrdFile();
        Frames.RunSeconds(0.1);
        Assert.False(AudioListener.Paused);
        PanelManager.PlayReocrdFile(lost);
        Assert.Equal("OnPlayRecordFilComplete " + third, PlatformFixture.Heard());
        Assert.Equal("OnPlayRecordFilComplete " + lost, PlatformFixture.Heard());
    }

    [Fact]
    public void AnEarlierMessagesEndDoesNotEndTheOneThatIsBeingFetched()
    {
        VoiceManager.GetInstance();
        Upload("1");
        Upload("2");
        PanelManager.PlayReocrdFile("1");
        // The pause is the sign that the first message is really playing and no longer being
        // fetched.
        Frames.RunUntil(() => AudioListener.Paused);
        Frames.RunSeconds(0.1);

        // Stops the engine behind the manager's back, so the end of message 1 is still on its way
        // when message 2 is asked for.
        PlatformServices.VoiceEngine!.StopPlaying();
        PanelManager.PlayReocrdFile("2");

        Assert.Equal("OnPlayRecordFilComplete 1", PlatformFixture.Heard());
        // 0.1 seconds is less than the 0.3 of a message, so the second one has to be playing
        // still, with the game silent.
        Frames.RunSeconds(0.1);
        Assert.True(AudioListener.Paused);
        Assert.Equal("OnPlayRecordFilComplete 2", PlatformFixture.Heard());
    }

    [Fact]
    public void TheGameSoundsAgainAfterAMessageWhoseEngineTellsNoEnd()
    {
        // Swallows the subscription, so the manager never learns that playing has ended and has to
        // finish the message itself when it is stopped.
        PlatformServices.VoiceEngine = Altered<IVoiceEngine>.Of(PlatformServices.VoiceEngine!, new() { ["add_Played"] = _ => null });
        VoiceManager.GetInstance();
        Upload("1");
        PanelManager.PlayReocrdFile("1");
        Frames.RunUntil(() => AudioListener.Paused);

        PanelManager.StopPlayReocrdFile();

        Assert.Equal("OnPlayRecordFilComplete 1", PlatformFixture.Heard());
        Assert.False(AudioListener.Paused);
    }

    [Fact]
    public void TheGameSoundsAgainWhenTheNextMessageGetsNoKey()
    {
        var engine = PlatformServices.VoiceEngine!;
        int asked = 0;
        PlatformServices.VoiceEngine = Altered<IVoiceEngine>.Of(engine, new()
        {
            ["ApplyMessageKey"] = _ => asked++ == 0 ? engine.ApplyMessageKey(0) : VoiceCode.InvalidParameter,
        });
        VoiceManager.GetInstance();
        Upload("1");
        PanelManager.PlayReocrdFile("1");
        Frames.RunUntil(() => AudioListener.Paused);

        PanelManager.JoinTeamRoom("team");
        Assert.Equal(VoiceCode.InvalidParameter, PanelManager.PlayReocrdFile("2"));

        // Message 2 never started, so the sound has to return on account of message 1.
        Frames.RunUntil(() => !AudioListener.Paused);
    }

    [Fact]
    public void OnlyTheEndOfTheMessageThatPlaysIsItsEnd()
    {
        Action<int, string>? tellEnd = null;
        bool isPlaying = false;
        PlatformServices.VoiceMessages = Altered<IVoiceMessageService>.Of(PlatformServices.VoiceMessages!, new()
        {
            ["add_PlayCompleted"] = listener => tellEnd = (Action<int, string>)listener[0]!,
            ["Play"] = _ =>
            {
                isPlaying = true;
                return 0;
            },
            ["StopPlaying"] = _ => 0,
            ["get_IsPlaying"] = _ => isPlaying,
        });
        StartFirstService();
        string PathOf(string name) => Path.Combine(VoiceManager.local_path, name + ".wav");
        Directory.CreateDirectory(VoiceManager.local_path);
        // The files exist beforehand, so both messages play at once and no download is involved.
        foreach (string name in (string[])["1", "2"])
            File.WriteAllText(PathOf(name), "");

        PanelManager.PlayReocrdFile("http://voice.invalid/1,1");
        PanelManager.PlayReocrdFile("http://voice.invalid/2,2");
        Assert.Equal("OnPlayRecordFilComplete http://voice.invalid/1,1", PlatformFixture.Heard());
        // One end belongs to the message that was replaced, the other to a file that was never
        // asked for. TakeHeard does not wait, so an empty text shows that neither was taken for
        // the end of message 2.
        tellEnd!(0, PathOf("1"));
        tellEnd(0, PathOf("received"));
        Assert.Equal("", Util.Invoke<string>("TakeHeard"));
        PanelManager.StopPlayReocrdFile();
        Assert.Equal("OnPlayRecordFilComplete http://voice.invalid/2,2", PlatformFixture.Heard());
    }

    [Theory]
    [InlineData(2, "1", "2", "3")]
    [InlineData(1, "http://voice.invalid/1,1", "http://voice.invalid/2,2", "http://voice.invalid/3,3")]
    public void ScriptsThatGoOnWithTheNextMessageDoSoOnlyWhenOneHasBeenHeard(int service, string first, string second, string third)
    {
        StartWithMessages(service);
        // Wraps the noting function, so that the end of the first message makes the script ask for
        // the second from within the callback.
        _fixture.Script($$"""
            local note = CallMethodFromCS.OnPlayRecordFilComplete
            CallMethodFromCS.OnPlayRecordFilComplete = function(id)
              note(id)
              if id == "{{first}}" then LuaFramework.PanelManager.PlayReocrdFile("{{second}}") end
            end
            """);

        PanelManager.PlayReocrdFile(first);
        // Cuts the first message off, and the script's wish for the second must not displace the
        // third, which the player chose.
        PanelManager.PlayReocrdFile(third);
        Assert.Equal("OnPlayRecordFilComplete " + first, PlatformFixture.Heard());
        Assert.Equal("OnPlayRecordFilComplete " + third, PlatformFixture.Heard());

        PanelManager.PlayReocrdFile(first);
        // The first message ends through the logout. The script asks for the next one again, and a
        // whole second of silence shows that it does not play.
        VoiceManager.Logout();
        Assert.Equal("OnPlayRecordFilComplete " + first, PlatformFixture.Heard());
        Frames.RunSeconds(1);
        Assert.Equal("", Util.Invoke<string>("TakeHeard"));
    }

    [Theory]
    [InlineData(EChatMessageType.Text)]
    [InlineData(EChatMessageType.Custom)]
    [InlineData(EChatMessageType.Voice)]
    public void WhatPlayersTellEachOtherStaysOutOfTheLog(EChatMessageType type)
    {
        Action<VoiceChatMessage>? tellMessage = null;
        PlatformServices.VoiceMessages = Altered<IVoiceMessageService>.Of(PlatformServices.VoiceMessages!, new()
        {
            ["add_MessageReceived"] = listener => tellMessage += (Action<VoiceChatMessage>)listener[0]!,
            ["Download"] = _ => 0,
        });
        StartFirstService();

        // Carries the words as text and as bytes. The sender's name must be logged, which proves
        // that the message was handled, but the words may appear neither plainly nor as Base64.
        tellMessage!(new(type, 9, "Mei", "77", "meet me", 1, "meet me"u8.ToArray()));

        Assert.Contains("from Mei", _fixture.WholeLog);
        Assert.DoesNotContain("meet me", _fixture.WholeLog);
        Assert.DoesNotContain(Convert.ToBase64String("meet me"u8), _fixture.WholeLog);
    }

    [Fact]
    public void AMessageOfAnotherPlayerDoesNotEndTheOneThatIsBeingFetched()
    {
        Action<int, string>? tellEnd = null, tellDownload = null;
        Action<VoiceChatMessage>? tellMessage = null;
        PlatformServices.VoiceMessages = Altered<IVoiceMessageService>.Of(PlatformServices.VoiceMessages!, new()
        {
            ["add_PlayCompleted"] = listener => tellEnd = (Action<int, string>)listener[0]!,
            ["add_MessageReceived"] = listener => tellMessage += (Action<VoiceChatMessage>)listener[0]!,
            ["Download"] = arguments =>
            {
                ((Action<int, string>?)arguments[2])?.Invoke(0, "received.wav");
                return 0;
            },
            ["DownloadByUrl"] = arguments =>
            {
                tellDownload = (Action<int, string>)arguments[2]!;
                return 0;
            },
            ["Play"] = _ => 0,
        });
        StartFirstService();
        PanelManager.PlayReocrdFile("http://voice.invalid/1,1");
        tellMessage!(new(EChatMessageType.Voice, 9, "8", "77", "", 1, []));
        // The end of the received message comes while the requested one is still being fetched, so
        // the scripts must hear nothing yet.
        tellEnd!(0, "received.wav");
        Assert.Equal("", Util.Invoke<string>("TakeHeard"));

        tellDownload!(0, "1.wav");
        tellEnd(0, "1.wav");
        Assert.Equal("OnPlayRecordFilComplete http://voice.invalid/1,1", PlatformFixture.Heard());
    }

    [Fact]
    public void AMessageWhoseDownloadIsRefusedEndsAtOnce()
    {
        // A result other than 0 means that the download did not start and its callback will not
        // come, so the end has to be told from the return value.
        PlatformServices.VoiceMessages = Altered<IVoiceMessageService>.Of(PlatformServices.VoiceMessages!, new() { ["DownloadByUrl"] = _ => 1 });
        StartFirstService();
        PanelManager.PlayReocrdFile("http://voice.invalid/1,1");
        Assert.Equal("OnPlayRecordFilComplete http://voice.invalid/1,1", PlatformFixture.Heard());
    }

    [Fact]
    public void AMessageKeyThatDidNotComeIsAskedForAgain()
    {
        Action<int>? tellKey = null;
        int asked = 0;
        PlatformServices.VoiceEngine = Altered<IVoiceEngine>.Of(PlatformServices.VoiceEngine!, new()
        {
            ["add_MessageKeyApplied"] = listener => tellKey = (Action<int>)listener[0]!,
            ["ApplyMessageKey"] = _ => asked++ == 0 ? VoiceCode.InvalidParameter : VoiceCode.Accepted,
        });
        VoiceManager.GetInstance();

        Assert.Equal(VoiceCode.InvalidParameter, PanelManager.StartRecording());
        PanelManager.StartRecording();
        // Any code but MessageKeyApplied counts as a failure. The three requests are thus one
        // refused at once, one that failed later and one still open.
        tellKey!(VoiceCode.MessageKeyApplied + 1);
        PanelManager.StartRecording();
        Assert.Equal(3, asked);

        // Once the key has been applied, recording begins.
        tellKey(VoiceCode.MessageKeyApplied);
        PanelManager.StartRecording();
        Assert.Equal("BeginRecording", PlatformFixture.Heard());
    }

    [Fact]
    public void TwoRecordingsAtOnceEachGetTheirOwnText()
    {
        VoiceManager.GetInstance();
        PanelManager.StartRecording();
        // No frame runs between the two recordings, so the second starts while the first is still
        // being uploaded and turned into text.
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal(0, PanelManager.StartRecording());
            PanelManager.StopRecording(upload: true);
        }

        string heard = PlatformFixture.Heard();
        Frames.RunSeconds(0.2);
        // The scripts may hear both texts in one go or in two, so what comes later is added first.
        // The ids are the long words that consist of digits.
        string[] ids = [.. (heard + Util.Invoke<string>("TakeHeard")).Split(' ').Where(static word => word.Length > 10 && ulong.TryParse(word, out _))];
        Assert.Equal(2, ids.Distinct().Count());
    }

    [Fact]
    public void LeavingTheWorldAlsoLeavesARoomWhoseJoinIsUnderWay()
    {
        VoiceManager.GetInstance();
        PanelManager.JoinTeamRoom("team");

        VoiceManager.Logout();

        // The code 4 for leaving is the first thing heard, so the join under way was never told as
        // completed.
        Assert.Equal("OnJoinRoomComplete 4 team 1", PlatformFixture.Heard());
    }

    [Fact]
    public void ARoomThatCannotBeLeftWhileItIsBeingJoinedIsLeftThen()
    {
        var engine = PlatformServices.VoiceEngine!;
        bool isJoined = false;
        // Attached to the engine before the manager attaches its own listener, so isJoined is
        // already true when the manager hears of the join and tries to leave again.
        engine.RoomJoined += (_, _, _) => isJoined = true;
        PlatformServices.VoiceEngine = Altered<IVoiceEngine>.Of(engine, new()
        {
            ["QuitRoom"] = arguments => isJoined ? engine.QuitRoom((string)arguments[0]!, 0) : VoiceCode.WrongMode,
        });
        VoiceManager.GetInstance();
        PanelManager.JoinTeamRoom("team");
        // Refused with WrongMode at this point, so the wish to leave has to be remembered until
        // the join has come through.
        PanelManager.LeaveRoom("team");

        Assert.Equal("OnJoinRoomComplete 4 team 1", PlatformFixture.Heard());
    }

    /// <summary>Puts a message of 0.3 seconds where the services' stand-ins share theirs.</summary>
    private static void Upload(string id)
    {
        // Gives 44 + 8000 * 3 / 10 = 2444 bytes. The multiplication comes first, because 3 / 10
        // alone would be 0 in whole numbers.
        const int Header = 44, BytesPerSecond = 8000;
        string folder = Directory.CreateDirectory(Path.Combine(Folders.Temporary, "voices")).FullName;
        File.WriteAllBytes(Path.Combine(folder, id), new byte[Header + BytesPerSecond * 3 / 10]);
    }
}
