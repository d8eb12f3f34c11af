/*
 * Runs the sample's server in the test process and checks its world by what WirePlayer clients are
 * told over their connections. Start stops the server's clock, so a test passes time with
 * World.Advance. The usual path is to send a request, call CatchUp so that the server has dealt
 * with it, advance the world, and read the expected notice with Next. Helpers at the end wrap the
 * common requests. Accounts and homeland lie in files of the TestClient, so a second server in the
 * same test finds what the first one left.
 */
using System.Numerics;
using Client.Config;
using Client.Net;
using PBProto;
using Sample;
using Sample.Server;
using Solen.Common.Config;
using Watched;
using static PBProto.CHUNK_MOD_MSGID;
using static PBProto.HOMELAND_MOD_MSGID;
using static PBProto.SCENE_MOD_MSGID;

namespace Tests;

/// <summary>The sample server's world, as clients hear of it.</summary>
public sealed class ServerWorldTests : IDisposable
{
    /// <summary>
    /// Ids of scenes. Players begin in the town unless a test sets StartScene to one of the others,
    /// and a report of a move counts only if it names the scene its sender is in.
    /// </summary>
    private const int Town = 1001, Field = 1002, Training = 1003, Homeland = 1020;

    private readonly TestClient _client = new();
    /// <summary>
    /// Not readonly, because some tests close the server and put a new one here. Dispose closes the
    /// last.
    /// </summary>
    private GameServer _server;

    public ServerWorldTests()
    {
        // Content and settings come before the server. The client is there already, as a field,
        // and Start needs it for the paths of its files.
        SampleContent.Prepare();
        SampleContent.Settings.Apply();
        _server = Start();
    }

    /// <summary>
    /// Asks the field each time, so it follows a change of the server. A copy kept in a test would
    /// belong to the old one.
    /// </summary>
    private WorldService World => _server.World;

    private string AccountFile => _client.PathOf("accounts.json");

    public void Dispose()
    {
        // The server goes first, because its files belong to the client's folders.
        _server.Dispose();
        _client.Dispose();
    }

    /// <summary>
    /// Sends 20 heartbeats over a delayed line. Each answer repeats the key of its request, so the
    /// same row of keys shows that nothing was lost or overtaken.
    /// </summary>
    [Fact]
    public void MessagesOnASlowLineArriveLateAndInTheirOrder()
    {
        using var ann = new WirePlayer(_server, "Ann");
        new ServerConsole(_server, TextWriter.Null).Do("delay 400 300");
        int[] keys = [.. Enumerable.Range(1, 20)];
        foreach (int key in keys)
            ann.Send(CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_REQUEST, new PBMsgHeartbeatRequest { key = key });
        long before = _server.ReceivedMessages;
        ann.CatchUp();
        World.Advance(0.04f);
        // After 0.04 seconds no request may have reached the server.
        Assert.Equal(before, _server.ReceivedMessages);
        // Once for the way of the requests, once for the way of the answers.
        for (int way = 0; way < 2; way++)
            World.Advance(0.4f);
        Assert.Equal(keys, keys.Select(_ => ann.Next<PBMsgHeartbeatResponse>(CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_RESPONSE).key));
    }

    [Fact]
    public void TwoPlayersSeeEachOtherComeMoveJumpAndGo()
    {
        // With no other creatures about, a notice holds just the one entity that NextInView
        // insists on.
        _server.Switches.KeepsScenesEmpty = true;
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        Assert.Equal("Bob", NextInView(ann).role_main_data!.role_name);
        Assert.Equal("Ann", NextInView(bob).role_main_data!.role_name);

        // The first three reports must be dropped: no number, a place off the map, and a scene
        // where Bob is not. The first move that Ann hears of is therefore the fourth, to 52.
        bob.MoveTo(float.NaN, 60, Town);
        bob.MoveTo(-1, 60, Town);
        bob.MoveTo(51, 60, Field);
        bob.MoveTo(52, 60, Town);
        var move = ann.Next<PBMsgSceneEntityPosUpdateNotify>(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY);
        Assert.Equal((bob.Id, 52, 5), (move.entity_id, move.pos!.x, move.speed));

        // A second jump before landing is a double jump. The report of the landing sets the count
        // back, so the third is a first one again.
        Assert.Equal([EJumpStateType.EJumpState_One, EJumpStateType.EJumpState_Two], [Jump(), Jump()]);
        bob.Send(MSGID_SCENE_JUMP_END_REPORT, new PBMsgSceneJumpEndReport());
        Assert.Equal(EJumpStateType.EJumpState_One, Jump());
        Assert.Equal(3, _server.Received.Count(MSGID_SCENE_JUMP_REQUEST));

        // From 3 to 115 is too far to see. When Bob comes back to 60 he appears anew, with the
        // place where he is now. Neither is told before the world advances.
        ann.MoveTo(3, 60, Town);
        ann.CatchUp();
        bob.MoveTo(115, 60, Town);
        bob.CatchUp();
        World.Advance(0.1f);
        Assert.Equal([bob.Id], NextOutOfView(ann));
        bob.MoveTo(60, 60, Town);
        bob.CatchUp();
        World.Advance(0.1f);
        Assert.Equal(60, NextInView(ann).pos!.x);
        bob.Dispose();
        // Here no step of the world is needed: a closed connection is told at once.
        Assert.Equal([bob.Id], NextOutOfView(ann));

        // Bob jumps, but the answer is read from Ann's connection, as others hear of it.
        EJumpStateType Jump()
        {
            bob.Send(MSGID_SCENE_JUMP_REQUEST, new PBMsgSceneJumpRequest());
            return ann.Next<PBMsgSceneJumpNotify>(MSGID_SCENE_JUMP_NOTIFY).jump_state;
        }
    }

    /// <summary>A client says how many players it can show.</summary>
    [Fact]
    public void InACrowdTheNearestAreInView()
    {
        // Two more guests come than this, so two of them stay out of Ann's view at first.
        const int Most = 10;
        _server.Switches.KeepsScenesEmpty = true;
        using var ann = new WirePlayer(_server, "Ann");
        List<WirePlayer> crowd = [.. Enumerable.Range(0, Most + 2).Select(i => new WirePlayer(_server, $"Guest {(char)('A' + i)}"))];
        for (int i = 0; i < crowd.Count; i++)
        {
            // Guest 0 goes to 95, guest 1 to 92 and so on down to 62 for guest 11, so those who
            // came first stand farthest away.
            crowd[i].MoveTo(95 - i * 3, 62, Town);
            crowd[i].CatchUp();
        }
        ann.CatchUp();
        for (int i = 0; i < 2; i++)
        {
            // Each step exchanges the farthest guest in view for the nearest outside: first 0 for
            // 11, then 1 for 10.
            World.Advance(0.1f);
            Assert.Equal([crowd[i].Id], NextOutOfView(ann));
            Assert.Equal(crowd[^(i + 1)].Id, NextInView(ann).entity_id);
        }
        crowd.ForEach(one => one.Dispose());
    }

    /// <summary>Clients read no message that is longer, and would never arrive.</summary>
    [Fact]
    public void APlaceFullOfThingsIsToldInSeveralMessages()
    {
        const int Lantern = 4802, Things = 2000;
        (_server.Switches.KeepsScenesEmpty, _server.Switches.StartScene) = (true, Homeland);
        // Forty rows of fifty, one metre apart, from (40, 40) to (89, 79).
        for (int i = 0; i < Things; i++)
            World.Spawn(World.FindScene(Homeland)!, Lantern, new Vector3(40 + i % 50, 9, 40 + i / 50));
        using var ann = new WirePlayer(_server, "Ann");
        Assert.InRange(ann.FirstScene.Encode().Length, 1, MessageProcessHelper.PARSE_BUFFER_SIZE);
        // The first scene holds only a part. Each further message must fit the client's buffer
        // too, and the loop ends when all 2000 have been counted, or fails when no more come.
        for (int seen = ann.FirstScene.entity_list.Count; seen < Things; World.Advance(0.1f))
        {
            var more = ann.Next<PBMsgSceneEntityInEyeshotNotify>(MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY);
            Assert.InRange(more.Encode().Length, 1, MessageProcessHelper.PARSE_BUFFER_SIZE);
            seen += more.entity_list.Count;
        }
    }

    [Fact]
    public void OthersSeeAFoxRunAsItsOwnerReports()
    {
        _server.Switches.KeepsScenesEmpty = true;
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        // Bob gets the fox and Ann is the witness, which also takes the notice of Bob's arrival
        // off her line.
        int fox = LendFox(bob, ann);

        // With user false the report speaks of the creature that the sender leads, not of the
        // sender. It carries no id, so the server has to find the fox by its owner.
        bob.Send(MSGID_SCENE_ENTITY_MOVE_REPORT,
            new PBMsgSceneEntityMoveReport { user = false, scene_id = Town, speed = 5, pos = new() { x = 53, y = 10, z = 60 } });
        var move = ann.Next<PBMsgSceneEntityPosUpdateNotify>(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY);
        Assert.Equal((fox, 53, 5), (move.entity_id, move.pos!.x, move.speed));

        bob.Send(MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_REPORT, new PBMsgSceneEntityMobileGroundStateReport { user = false, elevator_id = 1, pos = new() });
        Assert.Equal(fox, ann.Next<PBMsgSceneEntityMobileGroundStateNotify>(MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY).entity_id);

        // It stands there for those who come later, too.
        World.Advance(0.1f);
        // Cora was not there for either report. The place comes with her first scene, the moving
        // ground as a notice after it.
        using var cora = new WirePlayer(_server, "Cora");
        Assert.Equal(53, cora.FirstScene.entity_list.Find(other => other.entity_id == fox)!.pos!.x);
        Assert.Equal(fox, cora.Next<PBMsgSceneEntityMobileGroundStateNotify>(MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY).entity_id);

        // Its owner knows already, and would pull it back.
        ann.MoveTo(52, 60, Town);
        // Had the server sent the fox's move back to Bob, that notice would be the first on his
        // line, with the fox's id.
        Assert.Equal(ann.Id, bob.Next<PBMsgSceneEntityPosUpdateNotify>(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY).entity_id);
    }

    /// <summary>Its owner's client puts it away then.</summary>
    [Fact]
    public void AFoxIsOutOfSightWhileItsOwnerFliesOrSwims()
    {
        _server.Switches.KeepsScenesEmpty = true;
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        int fox = LendFox(bob, ann);
        // Flying hides the fox and landing shows it again. The report of client data afterwards
        // must hide it just as flying did.
        Fly(EFlyStateType.EFlyState_Fly);
        Assert.Equal([fox], NextOutOfView(ann));
        Fly(EFlyStateType.EFlyState_Normal);
        Assert.Equal(fox, NextInView(ann).entity_id);
        Report(MSGID_SCENE_ENTITY_CLIENT_DATA_REPORT, new PBMsgSceneEntityClientDataReport { client_data = new() { data = { 1 } } });
        Assert.Equal([fox], NextOutOfView(ann));

        void Fly(EFlyStateType state) => Report(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_REQUEST, new PBMsgFlyChangeStateRequest { fly_state = state });

        // What is in view is worked out when the world advances, so a report alone would not
        // change what Ann is told.
        void Report(Enum id, WireRecord message)
        {
            bob.Send(id, message);
            bob.CatchUp();
            World.Advance(0.1f);
        }
    }

    /// <summary>
    /// Runs once with a request to get up and once with waiting for it. Either way the player must
    /// get up a single time, although the connection was lost in between.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoLiesThereOverALostConnectionGetsUpOnce(bool asksForIt)
    {
        const int Wound = 10;
        _server.Switches.KeepsScenesEmpty = _server.Switches.StopsClock = true;
        var fights = _server.Module<FightMessages>();
        using WirePlayer ann = new(_server, "Ann");
        // Far more than any health, so that the player is surely dead.
        fights.Hurt(World.Players[0], damage: 100_000);
        // The dead player stays in the world without a connection. The next client takes up Ann's
        // session again instead of logging in.
        ann.Dispose();
        World.Advance(1);
        using WirePlayer back = new(_server, ann);
        var player = World.Players[0];
        Assert.True(player.IsDead);
        if (asksForIt)
            back.Send(MSGID_SCEEN_REVIVE_REQUEST, new PBMsgSceneReviveRequest { revive_type = EReviveType.ERevive_Yuandi });
        else
            World.Advance(FightMessages.ReviveSeconds);
        back.Next<PBMsgSceneReviveNotify>(MSGID_SCENE_REVIVE_NOTIFY);

        // If the other way of getting up were still pending, it would heal this small wound within
        // the next ReviveSeconds. So the health must stay exactly as it is now.
        fights.Hurt(player, Wound);
        long wounded = Health();
        World.Advance(FightMessages.ReviveSeconds);
        Assert.Equal((false, wounded), (player.IsDead, Health()));

        // Looks the gauge up anew at each call, because the value changes between them.
        long Health() => player.Data.view_prop.Find(gauge => gauge.prop_type == EViewPropType.EViewProp_CurHp)!.prop_value;
    }

    [Fact]
    public void AFoxComesBackWithItsOwnerAfterALostConnection()
    {
        _server.Switches.KeepsScenesEmpty = true;
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        int fox = LendFox(bob, ann);
        // Bob's leaving is told at once, that of his fox with the next step of the world.
        bob.Dispose();
        Assert.Equal([bob.Id], NextOutOfView(ann));
        World.Advance(0.1f);
        Assert.Equal([fox], NextOutOfView(ann));

        // A client made from another one continues its session, and the fox is back without a
        // request. Bob comes into view first, then the fox, which is known by its owner.
        using var back = new WirePlayer(_server, bob);
        World.Advance(0.1f);
        Assert.Equal(bob.Id, NextInView(ann).entity_id);
        Assert.Equal(bob.Id, NextInView(ann).owner_id);

        // A new login asks for its fox by itself.
        back.Dispose();
        // A client made from a name logs in from the start. Here the server must not bring the fox
        // by itself, or there would be two once the client asks.
        using var anew = new WirePlayer(_server, "Bob");
        World.Advance(0.1f);
        Assert.DoesNotContain(World.FindScene(Town)!.Entities, entity => entity.Data.owner_id == bob.Id);
    }

    /// <summary>Also those who come later, and until the kart is gone or its driver dead.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OthersSeeWhoDrivesAKart(bool dies)
    {
        _server.Switches.KeepsScenesEmpty = true;
        using var bob = new WirePlayer(_server, "Bob");
        // The kart is an entity of its own. It names its driver in attached_entity_id, and the
        // driver names the kart in attach_entity_id.
        Player driver = Lend(bob, "kart");
        PBEntityData seated = NextInView(bob);
        // The figure in the kart wears the driver's clothes, checked here by the number of pieces.
        Assert.Equal((bob.Id, driver.Data.fashion_view!.show_data.Count), (seated.attached_entity_id, seated.fashion_view!.show_data.Count));
        Assert.Equal(seated.entity_id, bob.Next<PBMsgSceneAttachEntityNotify>(MSGID_SCENE_ATTACH_ENTITY_NOTIFY).attach_entity_id);

        using var ann = new WirePlayer(_server, "Ann");
        // The kart is the only entity in Ann's first scene. Bob follows in a notice of his own,
        // already tied to the kart.
        Assert.Equal(bob.Id, Assert.Single(ann.FirstScene.entity_list).attached_entity_id);
        Assert.Equal(seated.entity_id, NextInView(ann).attach_entity_id);

        // Death and the loss of the buff must have the same end: the kart vanishes and the driver
        // is tied to nothing.
        if (dies)
            _server.Module<FightMessages>().Hurt(driver, damage: 1000);
        else
            _server.Module<FightMessages>().TakeBuff(driver, LoanMessages.KartBuff);
        World.Advance(0.1f);
        Assert.Equal([seated.entity_id], NextOutOfView(ann));
        Assert.Equal(0, driver.Data.attach_entity_id);
    }

    /// <summary>
    /// After a teleport the server waits until the client reports that it is ready. Moves before
    /// that were sent from the old place and would drag the player back.
    /// </summary>
    [Fact]
    public void WhoIsPutElsewhereStandsThereWhateverItDidBefore()
    {
        _server.Switches.KeepsScenesEmpty = true;
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        Assert.Equal(bob.Id, NextInView(ann).entity_id);
        Player traveller = World.Players.First(player => player.Id == bob.Id);
        World.Teleport(traveller, new Vector3(54, 10, 60));
        // This move to 51 is ignored, so the player still stands at 54. After the report, the move
        // to 55 counts.
        bob.MoveTo(51, 60, Town);
        bob.CatchUp();
        Assert.Equal(54, traveller.Position.X);
        bob.Send(MSGID_SCENE_SAME_SCENE_TELEPORT_READY_REPORT, new PBMsgSceneEntitySameSceneTeleportReadyReport());
        bob.MoveTo(55, 60, Town);
        bob.CatchUp();
        Assert.Equal(55, traveller.Position.X);

        // Bob is in the middle of a leap when he is put elsewhere. Ann then sees him anew, and the
        // leap must be gone, although the scene is the same.
        bob.Send(MSGID_SCENE_QINGGONG_REQUEST, new PBMsgSceneQingGongRequest { stage = 1, qinggong_type = EQingGongStateType.EQingGongState_Up });
        bob.CatchUp();
        World.SwitchScene(traveller, Town, new Vector3(52, 10, 60));
        World.Advance(0.1f);
        Assert.Equal(EQingGongStateType.EQingGongState_None, NextInView(ann).qinggong_type);
    }

    /// <summary>
    /// Each way of changing the place ends with an arrival, which Arrive waits for.
    /// </summary>
    [Fact]
    public void PortalsLeadThereAndBackAndAWishForNowhereLeavesThePlayerWhereItIs()
    {
        using var ann = new WirePlayer(_server, "Ann");
        // Stepping on this spot is enough: the portal sends the player on without a request.
        ann.MoveTo(50, 6.5f, Town);
        var there = ann.Arrive();
        Assert.Equal(Field, there.scene_id);
        Assert.NotEmpty(there.entity_list);

        ann.MoveTo(70, 8.5f, Field);
        var back = ann.Arrive();
        // The way back ends at z 18, while the portal in the town is at z 6.5, so the player does
        // not stand in it again.
        Assert.Equal((Town, new Vector3(50, 10, 18)), (back.scene_id, back.pos.ToVector3()));

        // There is no scene 77. The server answers with an arrival in the town all the same, so
        // the client is not left waiting.
        ann.Send(MSGID_SCENE_SWITCH_SCENE_REQ_REPORT, new PBMsgSceneSwitchSceneReqReport { scene_id = 77 });
        Assert.Equal(Town, ann.Arrive().scene_id);
        ann.Send(MSGID_SCENE_SWITCH_LINE_REQUEST, new PBMsgSceneSwitchLineRequest { line_id = 2 });
        Assert.Equal(2, ann.Arrive().line_id);
    }

    /// <summary>
    /// The weather belongs to the place and not to the player who enters it.
    /// </summary>
    [Fact]
    public void AllWhoAreInAPlaceAreUnderTheSkyThatTheFirstHasFound()
    {
        using var ann = new WirePlayer(_server, "Ann");
        // Much time passes, yet Bob must find the sky that Ann found. Only in the field, a place
        // of its own, does he see another.
        World.Advance(1000);
        using var bob = new WirePlayer(_server, "Bob");
        Assert.Equal((0, 0), (ann.FirstScene.cur_weather, bob.FirstScene.cur_weather));
        bob.MoveTo(50, 6.5f, Town);
        Assert.Equal(3, bob.Arrive().cur_weather);

        // No loading screen would hide it from who comes back after a lost connection, or goes to another line.
        using var back = new WirePlayer(_server, ann);
        back.Send(MSGID_SCENE_SWITCH_LINE_REQUEST, new PBMsgSceneSwitchLineRequest { line_id = 2 });
        Assert.Equal((0, 0), (back.FirstScene.cur_weather, back.Arrive().cur_weather));
    }

    [Fact]
    public void APassengerTravelsWithItsRider()
    {
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        Ride(bob, "deer");
        // The two wishes come over different connections, whose order nobody promises. The server
        // must know of the deer before Ann asks to sit on it.
        bob.CatchUp();
        Ride(ann, $"behind {bob.Id}");
        ann.CatchUp();
        // Only Bob moves, but both must arrive. The same holds below for a journey that he asks
        // for.
        bob.MoveTo(50, 6.5f, Town);
        Assert.Equal((Field, Field), (bob.Arrive().scene_id, ann.Arrive().scene_id));
        bob.Send(MSGID_SCENE_SWITCH_SCENE_REQ_REPORT, new PBMsgSceneSwitchSceneReqReport { scene_id = Homeland });
        Assert.Equal((Homeland, Homeland), (bob.Arrive().scene_id, ann.Arrive().scene_id));
    }

    /// <summary>
    /// The straight way leads from z 46 to z 54 along x 50, with the wall across it.
    /// </summary>
    [Fact]
    public void ACreatureWalksAroundTheWallAndStopsAtItsGoal()
    {
        (_server.Switches.KeepsScenesEmpty, _server.Switches.StartScene) = (true, Training);
        using var ann = new WirePlayer(_server, "Ann");
        WorldEntity boar = World.Spawn(World.FindScene(Training)!, 2001, new Vector3(50, 10, 46));
        World.WalkTo(boar, new Vector3(50, 10, 54));
        // Twenty seconds pass first, and the notices of the walk wait on Ann's line until they are
        // read below.
        for (int i = 0; i < 200; i++)
            World.Advance(0.1f);

        List<Vector3> way = [];
        PBMsgSceneEntityPosUpdateNotify notice;
        // Reads the whole walk. A creature that stops reports speed 0, which ends the loop.
        do
        {
            notice = ann.Next<PBMsgSceneEntityPosUpdateNotify>(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY);
            way.Add(notice.pos.ToVector3());
        }
        while (notice.speed > 0);

        // More than 6 metres beside the straight line shows that it went around and not through.
        Assert.Contains(way, place => MathF.Abs(place.X - 50) > 6);
        Assert.True(Vector3.Distance(way[^1], new Vector3(50, 10, 54)) < 0.2f);
    }

    [Fact]
    public void ACreatureWalksOverTheStepsOfTheRuin()
    {
        // The way is about 17.6 metres, which takes 12.6 seconds at 1.4 metres a second. Thirty
        // leave room for detours.
        const int Ogre = 2004, Seconds = 30;
        const float Speed = 1.4f;
        (_server.Switches.KeepsScenesEmpty, _server.Switches.StartScene) = (true, Field);
        using var ann = new WirePlayer(_server, "Ann");
        WorldEntity ogre = World.Spawn(World.FindScene(Field)!, Ogre, new Vector3(98.4f, 16.8f, 98.3f));
        World.WalkTo(ogre, new Vector3(96.3f, 16.8f, 115.8f), Speed);
        // Taken now, because Walk is null once the creature has arrived, and its goal need not be
        // exactly the point asked for.
        Vector3 goal = ogre.Walk!.Goal;
        for (int i = 0; i < Seconds * 10; i++)
            World.Advance(0.1f);
        Assert.True(Vector3.Distance(ogre.Position, goal) < 0.1f, $"it should be at {goal}, not at {ogre.Position}");
    }

    [Fact]
    public void MonstersWanderNearHomeAndComeBackAfterTheirDeath()
    {
        _server.Switches.StartScene = Field;
        using var ann = new WirePlayer(_server, "Ann");
        SceneLine field = World.FindScene(Field)!;
        WorldEntity boar = field.Entities.First(entity => entity.Data.sheet_id == 2001);
        Vector3 home = boar.Position;
        float farthest = 0;
        // Two minutes in steps of a tenth of a second, so that the farthest point is not missed
        // between two looks.
        for (int i = 0; i < 1200; i++)
        {
            World.Advance(0.1f);
            farthest = MathF.Max(farthest, Vector3.Distance(home, boar.Position));
        }

        // The lower limit matters as well: a boar that never moved would pass the upper one.
        Assert.InRange(farthest, 1, 12);

        int population = field.Entities.Count;
        World.Kill(boar);
        // The second blow hits a corpse and must change nothing. If it counted, two boars would
        // come back for one, and the population would be too large.
        World.Kill(boar);
        // First the corpse disappears, and only after RespawnSeconds more is the number of
        // entities as before.
        World.Advance(WorldService.CorpseSeconds);
        Assert.Null(World.Find(boar.Id));
        World.Advance(WorldService.RespawnSeconds);
        Assert.Equal(population, field.Entities.Count);
    }

    [Fact]
    public void StrollersRestWhereNobodyElseStands()
    {
        const float Width = 1;
        _server.Switches.KeepsScenesEmpty = true;
        using var ann = new WirePlayer(_server, "Ann");
        // Five guests in a row, 2 metres apart, whose walks share one circle with a radius of 3,
        // so they have to look for room.
        WorldEntity[] crowd = [.. Enumerable.Range(0, 5).Select(i => World.SpawnBot(World.FindScene(Town)!, $"Guest {i}", new Vector3(44 + i * 2, 10, 56)))];
        foreach (WorldEntity one in crowd)
            one.Habit = Habit.Wander(new Vector3(48, 10, 56), radius: 3, speed: 2);
        for (int i = 0; i < 1200; i++)
        {
            World.Advance(0.1f);
            // Only those without a walk are compared, as walkers may pass close to somebody.
            WorldEntity[] resting = Array.FindAll(crowd, one => one.Walk == null);
            Assert.All(resting, one => Assert.DoesNotContain(resting, other => other != one && Vector3.Distance(other.Position, one.Position) < Width));
        }
    }

    [Fact]
    public void WalkersGoAroundEachOtherAndAroundWhoStandsThere()
    {
        const float Width = 0.6f;
        _server.Switches.KeepsScenesEmpty = true;
        using var ann = new WirePlayer(_server, "Ann");
        SceneLine town = World.FindScene(Town)!;
        Vector3 west = town.OnGround(new Vector3(43, 10, 57)), east = town.OnGround(new Vector3(57, 10, 57));
        // The third stands in the middle of the way on which the other two meet.
        WorldEntity one = World.SpawnBot(town, "One", west), other = World.SpawnBot(town, "Other", east), third = World.SpawnBot(town, "Third", (west + east) / 2);
        // For 14 metres the fast one needs about 3.5 seconds and the slow one about 10.8, so the
        // 15 seconds below suffice even with a detour.
        World.WalkTo(one, east, speed: 4);
        World.WalkTo(other, west, speed: 1.3f);
        for (int i = 0; i < 150; i++)
        {
            World.Advance(0.1f);
            // The smallest distance of the three pairs, looked at after each step, since a
            // collision could be over by the end.
            float nearest = new[] { (one, other), (other, third), (third, one) }.Min(pair => Vector3.Distance(pair.Item1.Position, pair.Item2.Position));
            Assert.True(nearest > Width, $"{nearest} metres apart, {one.Position} {other.Position}");
        }
        Assert.Equal((east, west), (one.Position, other.Position));
    }

    /// <summary>Avoiding somebody right ahead means going back. That can cancel the walker's whole speed, so that it has no direction.</summary>
    [Fact]
    public void WhoIsCrossedRightAheadWalksOn()
    {
        const float Speed = 4, SpeedAcross = 1;
        _server.Switches.KeepsScenesEmpty = true;
        using var ann = new WirePlayer(_server, "Ann");
        SceneLine town = World.FindScene(Town)!;
        Vector3 start = town.OnGround(new Vector3(45, 10, 57)), goal = town.OnGround(new Vector3(57, 10, 57));
        WorldEntity walker = World.SpawnBot(town, "Walker", start);
        // The other is half a metre ahead. Its data give it a speed of 4.12 at 0.245 radians, that
        // is 4 along the walker's way and 1 across.
        World.SpawnBot(town, "Crossing", start + new Vector3(0.5f, 0, -0.02f), data =>
            (data.speed, data.move_angle) = (MathF.Sqrt(Speed * Speed + SpeedAcross * SpeedAcross), MathF.Atan2(SpeedAcross, Speed)));
        World.WalkTo(walker, goal, Speed);
        World.Advance(0.1f);
        // One step of 0.1 seconds at full speed is 0.4 metres, from 45 to 45.4. A walker who had
        // lost its direction would still be at 45.
        Assert.Equal(start.X + Speed * 0.1f, walker.Position.X, tolerance: 0.01f);
    }

    [Fact]
    public void MonstersFromOneSpotComeAtTheirFoeFromSeveralSides()
    {
        const int Boar = 2001, FallingStar = 113;
        const float Range = 2, Width = 1;
        (_server.Switches.KeepsScenesEmpty, _server.Switches.StartScene) = (true, Training);
        using var ann = new WirePlayer(_server, "Ann");
        // All three start within 0.2 metres, so without care for each other they would arrive in
        // one heap.
        WorldEntity[] boars = [.. Enumerable.Range(0, 3).Select(i => World.Spawn(World.FindScene(Training)!, Boar, new Vector3(50 + i * 0.1f, 10, 27)))];
        // The skill is aimed at a place and not at one boar, so a single cast brings all three.
        ann.Send(FIGHT_MOD_MSGID.MSGID_FIGHT_USESKILL_REQUEST,
            new PBMsgUseSkillRequest { user = true, skill_id = FallingStar, target_position = boars[0].Data.pos });
        ann.CatchUp();
        for (int i = 0; i < 80; i++)
            World.Advance(0.1f);

        // Each is within reach of Ann, and no two are closer than a metre, which they can only be
        // by spreading around her.
        Assert.All(boars, boar => Assert.InRange(Vector3.Distance(boar.Position, World.Players[0].Position), 0, Range));
        Assert.All(boars, boar => Assert.DoesNotContain(boars, other => other != boar && Vector3.Distance(other.Position, boar.Position) < Width));
    }

    [Fact]
    public void ASongEndsWhenItsSingerCastsSomethingElse()
    {
        const int FallingStar = 113, Heal = 115;
        using var ann = new WirePlayer(_server, "Ann");
        // Sent one after the other without a pause, so the second cast begins while the first
        // still goes on.
        foreach (int skill in (int[])[FallingStar, Heal])
            ann.Send(FIGHT_MOD_MSGID.MSGID_FIGHT_USESKILL_REQUEST, new PBMsgUseSkillRequest { user = true, skill_id = skill, target_position = new() });

        List<(EFightActionType, long)> told = [];
        // Reads reports until the second skill has begun. By then the end of the first must have
        // been told. An action without a parameter counts as 0.
        while (!told.Contains((EFightActionType.EFightAction_CastSkillBegin, Heal)))
            told.AddRange(ann.Next<PBFightReport>(FIGHT_MOD_MSGID.MSGID_FIGHT_REPORT_NOTIFY).fight_action.Select(action => (action.action_type, action.action_param.FirstOrDefault())));
        Assert.Contains((EFightActionType.EFightAction_StopSkill, FallingStar), told);
    }

    [Fact]
    public void TheConsoleSendsAnyNoticeAndSurvivesMistakes()
    {
        var output = new StringWriter();
        var console = new ServerConsole(_server, output);
        // Without players the command has no one to move, and must say so instead of failing.
        console.Do("scene 1002");
        Assert.StartsWith("Nobody is in the world", output.ToString());

        using var ann = new WirePlayer(_server, "Ann");
        foreach (string mistake in (string[])["send notify", "send cinema_play_notify colour: 3", "spawn 5 1 1", "walk one 2 3", "bot Bob 900 1", "scene 77"])
        {
            // Emptied before each command, so that the answer to an earlier mistake cannot pass
            // for this one's.
            output.GetStringBuilder().Clear();
            console.Do(mistake);
            Assert.NotEmpty(output.ToString());
        }

        // Fields are given by name, an enum by its number, and a text with a blank in quotes.
        console.Do("""send cinema_play_notify cinema_type: 6 param: "Far away" """);
        var notice = ann.Next<PBMsgSceneCinemaPlayNotify>(MSGID_SCENE_CINEMA_PLAY_NOTIFY);
        Assert.Equal((6, "Far away"), ((int)notice.cinema_type, notice.param));
    }

    [Fact]
    public void ARoleStandsWhereItLeftAfterTheServerHasStartedAnew()
    {
        using var ann = new WirePlayer(_server, "Ann");
        World.SwitchScene(World.Players[0], Field, new Vector3(60, 11, 40));
        // Ann is still connected, so her place must be kept although she never logged out.
        _server.Dispose();
        Assert.DoesNotContain("secret", File.ReadAllText(AccountFile));

        _server = Start();
        using WirePlayer again = new(_server, "Ann"), bob = new(_server, "Bob");
        // The new server knows her by name from the account file: same id, scene and place. Bob,
        // who is new, must not be given her id.
        Assert.Equal((ann.Id, Field, new Vector3(60, 11, 40)), (again.Id, again.FirstScene.scene_id, again.FirstScene.pos.ToVector3()));
        Assert.NotEqual(ann.Id, bob.Id);
    }

    /// <summary>
    /// Both players strike the ogre, so it has two foes. When the first dies it must turn to the
    /// other.
    /// </summary>
    [Fact]
    public void AMonsterFightsOnAgainstTheSecondWhenTheFirstHasFallen()
    {
        const int Ogre = 2004, Deadly = 1000;
        (_server.Switches.KeepsScenesEmpty, _server.Switches.StartScene) = (true, Training);
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        WorldEntity ogre = World.Spawn(World.FindScene(Training)!, Ogre, new Vector3(51, 10, 21));
        long unhurt = HealthOf(ogre);
        Strike(ogre, ann, bob);
        Wait(seconds: 2);
        Player second = World.Players.First(player => player.Id == bob.Id);
        // Taken before Ann falls, so that any loss after that is the ogre's work against Bob.
        long before = HealthOf(second);
        _server.Module<FightMessages>().Hurt(World.Players.First(player => player.Id == ann.Id), Deadly);
        Wait(seconds: 6);
        // The blows did reach it, and it is still alive to fight on.
        Assert.InRange(HealthOf(ogre), 1, unhurt - 1);
        Assert.True(HealthOf(second) < before);

        static long HealthOf(WorldEntity entity) => entity.Data.view_prop.Find(gauge => gauge.prop_type == EViewPropType.EViewProp_CurHp)!.prop_value;
        void Wait(int seconds)
        {
            for (int i = 0; i < seconds * 10; i++)
                World.Advance(0.1f);
        }
    }

    [Fact]
    public void WhoFoughtHasAPouchOfItsOwnAndAnOnlookerMustWait()
    {
        // Free and SomebodyElses are answers to picking something up: taken, or not allowed.
        const int Boar = 2001, Deadly = 1000, Free = 0, SomebodyElses = 59101;
        (_server.Switches.KeepsScenesEmpty, _server.Switches.StartScene) = (true, Training);
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob"), onlooker = new(_server, "Cat");
        WorldEntity boar = World.Spawn(World.FindScene(Training)!, Boar, new Vector3(51, 10, 21));
        Strike(boar, ann, bob);
        World.Advance(1);
        _server.Module<FightMessages>().Hurt(boar, Deadly);

        var pouches = onlooker.Next<PBMsgSceneCreatureDropNotify>(MSGID_SCENE_CREATURE_DROP_NOTIFY).item_list;
        // One pouch for each fighter, in the order of their blows, which Strike guarantees.
        Assert.Equal([ann.Id, bob.Id], pouches.Select(pouch => pouch.item_entity!.loot_right));
        Assert.Equal([SomebodyElses, SomebodyElses], pouches.Select(pouch => Pick(onlooker, pouch)));
        Assert.Equal(Free, Pick(bob, pouches[1]));
        World.Advance(30);
        // After 30 seconds Ann's pouch is open to the onlooker. Bob has already taken his, and
        // asking for it still gives the refusal.
        Assert.Equal([Free, SomebodyElses], pouches.Select(pouch => Pick(onlooker, pouch)));

        static int Pick(WirePlayer player, PBEntityData item)
        {
            player.Send(MSGID_SCENE_PICKUP_ITEM_REQUEST, new PBMsgScenePickItemRequest { entity_id = item.entity_id });
            return player.Next<PBMsgScenePickItemResponse>(MSGID_SCENE_PICKUP_ITEM_RESPONSE).retcode;
        }
    }

    /// <summary>
    /// Ann is there when Bob mounts and hears of it by a notice. Cora comes later and must find the
    /// mount in Bob's own data.
    /// </summary>
    [Fact]
    public void RidersAreSeenOnTheirMountsByThoseWhoAreThereAndThoseWhoCome()
    {
        _server.Switches.KeepsScenesEmpty = true;
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        Assert.Equal("Bob", NextInView(ann).role_main_data!.role_name);
        Ride(bob, "deer");
        Assert.Equal(1, NextMount()?.mount_id);

        using var cora = new WirePlayer(_server, "Cora");
        var seen = cora.Next<PBMsgSceneEntityInEyeshotNotify>(MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY).entity_list;
        Assert.Equal(1, seen.Find(other => other.entity_id == bob.Id)!.mount?.mount_id);
        Ride(bob, "");
        // A notice without a mount means that the rider got off.
        Assert.Null(NextMount());

        PBInUseMount? NextMount() => ann.Next<PBMsgSceneEntityMountUpdateNotify>(MSGID_SCEEN_ENTITY_MOUNT_UPDATE_NOTIFY).mount;
    }

    [Fact]
    public void APassengerSitsBehindARiderUntilThatDismounts()
    {
        _server.Switches.KeepsScenesEmpty = true;
        using WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob");
        // At this first wish Bob has no mount yet. Ann asks again once the server has taken in the
        // deer.
        Ride(ann, $"behind {bob.Id}");
        ann.CatchUp();
        Ride(bob, "deer");
        bob.CatchUp();
        Ride(ann, $"behind {bob.Id}");
        Assert.Equal(bob.Id, NextDriver());

        using var cora = new WirePlayer(_server, "Cora");
        var seen = cora.Next<PBMsgSceneEntityInEyeshotNotify>(MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY).entity_list;
        Assert.Equal(bob.Id, seen.Find(other => other.entity_id == ann.Id)!.driver_role_id);

        // Also when the next deer comes at once.
        Ride(bob, "");
        // Getting off and on again happens within one step of the world. The passenger must be let
        // go nevertheless, and not end up on the new deer.
        Ride(bob, "deer");
        bob.CatchUp();
        World.Advance(0.1f);
        Assert.Equal(0, NextDriver());

        int NextDriver()
        {
            // Ann also hears of Bob's mounts, so notices about others are passed over until one is
            // about herself.
            while (true)
            {
                var notice = ann.Next<PBMsgSceneEntityMountUpdateNotify>(MSGID_SCEEN_ENTITY_MOUNT_UPDATE_NOTIFY);
                if (notice.entity_id == ann.Id)
                    return notice.driver_role_id;
            }
        }
    }

    [Fact]
    public void AGameIsToldWhenAnotherPlaysItsCharacterFromWhereItStands()
    {
        using var ann = new WirePlayer(_server, "Ann");
        World.SwitchScene(World.Players[0], Field, new Vector3(60, 11, 40));
        using var again = new WirePlayer(_server, "Ann");
        // The first game is told why it ends. The character stays a single one in the world, and
        // the second game takes it over in the field, where it was put, not at the start.
        ann.Next<PBMsgDisconnectNotify>(CORE_MOD_MSGID.MSGID_CORE_DISCONNECT_NOTIFY);
        Assert.Equal(again.Id, Assert.Single(World.Players).Id);
        Assert.Equal((Field, new Vector3(60, 11, 40)), (again.FirstScene.scene_id, again.FirstScene.pos.ToVector3()));
    }

    [Fact]
    public void TheHomelandIsAsPlayersLeftItAfterTheServerHasStartedAnew()
    {
        // These are places in the pack, not ids of what lies there.
        const int Planks = 1, Lantern = 2, Scarecrow = 3;
        _server.Switches.StartScene = Homeland;
        using (var ann = new WirePlayer(_server, "Ann"))
        {
            Assert.Equal(0, Put(ann, Planks, 60.5f, 8.5f, 60.5f));
            Assert.Equal(0, Put(ann, Lantern, 58.5f, 9, 60.5f));
            Assert.Equal(0, Put(ann, Scarecrow, 72.5f, 9, 53.5f));
        }
        // The server notices the closed connection on its own time, so this waits in real time and
        // not by World.Advance.
        Assert.True(SpinWait.SpinUntil(() => World.Players.Length == 0, TimeSpan.FromMinutes(1)), "the player should have left");
        string[] left = Things();
        Assert.Contains(left, thing => thing.StartsWith("4804 "));
        Assert.Equal(left, Things(line: 2));
        _server.Dispose();

        _server = Start();
        Assert.Equal(left, Things());
        // The switches belong to a server, so the new one needs this again.
        _server.Switches.StartScene = Homeland;
        using var again = new WirePlayer(_server, "Ann");
        // The planks are still there, so the same spot refuses a second block.
        Assert.NotEqual(0, Put(again, Planks, 60.5f, 8.5f, 60.5f));

        // The field goes with its scarecrow, and what had been sown.
        again.Send(MSGID_CHUNK_BLOCK_CHANGE_REQUEST, new PBMsgChunkBlockChangeRequest { x = 72, y = 9, z = 53 });
        Assert.Equal(0, again.Next<PBMsgChunkBlockChangeResponse>(MSGID_CHUNK_BLOCK_CHANGE_RESPONSE).return_code);
        Assert.DoesNotContain(Things(), thing => thing.StartsWith("4804 "));

        // Sheet, place and angle as text, without players. Sorting makes the comparison
        // independent of the order in which things were loaded.
        string[] Things(int line = 1) => [.. World.FindScene(Homeland, line)!.Entities.Where(thing => thing is not Player)
            .Select(thing => $"{thing.Data.sheet_id} {thing.Position} {thing.Data.angle}").Order()];
    }

    [Fact]
    public void AllInTheHomelandHaveTheSameBuildings()
    {
        const int Planks = 1, Lantern = 2, Well = 7, NoRoom = 57100;
        const float FacingZ = MathF.PI / 2;
        _server.Switches.StartScene = Homeland;
        using (WirePlayer ann = new(_server, "Ann"), bob = new(_server, "Bob"))
        {
            // Nothing is built over, and nothing is put into what stands.
            Assert.Equal(0, Put(ann, Lantern, 52.5f, 9, 78.5f));
            // The well would stand one metre from the lantern in both directions, which is too
            // near.
            Assert.Equal(MsgCodeDefine.HOMELAND_PUT_NEAR_NPC, Build("[53.5,8,79.5]").return_code);
            // 3e9 is beyond the range of an int, and must be refused like any place without room
            // instead of overflowing into a valid one.
            Assert.Equal(NoRoom, Build("[3e9,8,3e9]").return_code);
            HomelandBuildingInfo well = Build("[56.5,8,79.5]").info!;
            // The planks would stand inside the well that was just built.
            Assert.NotEqual(0, Put(ann, Planks, 57.5f, 8.5f, 80.5f));

            HomelandBuildingInfo arrived = Changed(bob);
            Assert.Equal((well.building_id, "[56.5,8,79.5]"), (arrived.building_id, arrived.position));

            // It may overlap itself, but nothing else, and then neither moves.
            var wish = new PBMsgHomelandSaveBuildingsRequest { buildings = { new() { building_id = well.building_id, position = "[57.5,8,80.5]", angle = FacingZ } } };
            // The new place is only one metre off in x and z, so it overlaps the old one. The well
            // must not get in its own way.
            Assert.Equal(0, Save());
            Assert.Equal("[57.5,8,80.5]", Changed(ann).position);
            // Now two buildings move in one request to places that overlap. One refusal stops
            // both, which the list after the new start confirms.
            wish.buildings[0].position = "[50.5,8,70.5]";
            wish.buildings.Add(new() { building_id = 1, position = "[51.5,8,71.5]" });
            Assert.NotEqual(0, Save());

            bob.Send(MSGID_HOMELAND_COLLECT_BUILDING_REQUEST, new PBMsgHomelandCollectBuildingRequest { building_id = { 1 } });
            Assert.Equal([1], ann.Next<PBMsgHomelandCollectBuildingNotify>(MSGID_HOMELAND_COLLECT_BUILDING_NOTIFY).building_id);

            PBMsgHomelandPlaceBuildingResponse Build(string where)
            {
                ann.Send(MSGID_HOMELAND_PLACE_BUILDING_REQUEST, new PBMsgHomelandPlaceBuildingRequest { position = where, pos = Well });
                return ann.Next<PBMsgHomelandPlaceBuildingResponse>(MSGID_HOMELAND_PLACE_BUILDING_RESPONSE);
            }
            // Sends wish as it is at the moment of the call, so changing it between two calls
            // changes the request.
            int Save()
            {
                bob.Send(MSGID_HOMELAND_SAVE_BUILDINGS_REQUEST, wish);
                return bob.Next<PBMsgHomelandSaveBuildingsResponse>(MSGID_HOMELAND_SAVE_BUILDINGS_RESPONSE).return_code;
            }
        }
        _server.Dispose();

        _server = Start();
        _server.Switches.StartScene = Homeland;
        using var late = new WirePlayer(_server, "Cleo");
        World.SwitchScene(World.Players[0], Homeland);
        var home = late.Next<PBMsgHomelandInfoNotify>(MSGID_HOMELAND_INFO_NOTIFY);
        // Building 1 was collected and is gone. The well stands where the accepted request put it,
        // not where the refused one wanted it.
        Assert.Equal(["[64.5,8,72.5]", "[67.5,8,78.5]", "[57.5,8,80.5]"], home.placed_buildings.Select(building => building.position));

        static HomelandBuildingInfo Changed(WirePlayer who) => who.Next<PBMsgHomelandBuildingChangeNotify>(MSGID_HOMELAND_BUILDING_CHANGE_NOTIFY).info!;
    }

    /// <summary>
    /// The same spot refuses the wallpaper, then takes the planks, and then takes the wallpaper
    /// too.
    /// </summary>
    [Fact]
    public void AWallpaperHangsOnlyWhereABlockStands()
    {
        const int Planks = 1, Wallpaper = 4;
        _server.Switches.StartScene = Homeland;
        using var ann = new WirePlayer(_server, "Ann");
        Assert.NotEqual(0, PutHere(Wallpaper));
        Assert.Equal([0, 0], [PutHere(Planks), PutHere(Wallpaper)]);

        int PutHere(int slot) => Put(ann, slot, 60.5f, 8.5f, 60.5f);
    }

    /// <summary>
    /// Puts what lies in a slot of the pack at a point and waits for the answer. 0 means that it
    /// stands, anything else is the reason why not.
    /// </summary>
    private static int Put(WirePlayer player, int slot, float x, float y, float z)
    {
        player.Send(MSGID_CHUNK_PUT_BLOCK_REQUEST, new PBMsgChunkPutBlockRequest { pack_pos = slot, x = x, y = y, z = z });
        return player.Next<PBMsgChunkPutBlockResponse>(MSGID_CHUNK_PUT_BLOCK_RESPONSE).return_code;
    }

    /// <summary>
    /// Insists on one entity in the notice. A scene with other creatures could put several into it,
    /// so tests that call this mostly keep their scenes empty.
    /// </summary>
    private static PBEntityData NextInView(WirePlayer player)
        => Assert.Single(player.Next<PBMsgSceneEntityInEyeshotNotify>(MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY).entity_list);

    private static List<int> NextOutOfView(WirePlayer player) => player.Next<PBMsgSceneEntityOutEyeshotNotify>(MSGID_SCENE_ENTITY_OUT_EYESHOT_NOTIFY).entity_id;

    /// <summary>
    /// The witness must have been there before the borrower and must not have read of that arrival
    /// yet. The first notice is thrown away as the borrower's, and the second is the fox.
    /// </summary>
    private int LendFox(WirePlayer to, WirePlayer witness)
    {
        NextInView(witness);
        Lend(to, "fox");
        return NextInView(witness).entity_id;
    }

    /// <summary>
    /// Goes straight to the server's module and not over the connection, so the loan is made when
    /// this returns.
    /// </summary>
    private Player Lend(WirePlayer to, string what)
    {
        Player player = World.Players.First(player => player.Id == to.Id);
        _server.Module<LoanMessages>().Lend(player, what);
        return player;
    }

    /// <summary>One after another with a swordhand's first blow.</summary>
    private static void Strike(WorldEntity foe, params WirePlayer[] players)
    {
        const int Swordhand = 1;
        // The blow comes from the game's tables: the first skill of the first combo.
        int blow = GameData.Row<CfgOccuSkillList>(Swordhand)!.combo_group[0].combo[0].skill_id;
        foreach (WirePlayer player in players)
        {
            player.Send(FIGHT_MOD_MSGID.MSGID_FIGHT_USESKILL_REQUEST,
                new PBMsgUseSkillRequest { user = true, skill_id = blow, target_id = foe.Id, target_position = foe.Data.pos });
            // Waits after each blow, because the players' connections are separate and tests count
            // on the order of the blows.
            player.CatchUp();
        }
    }

    /// <summary>
    /// A mount is asked for as a variable: "deer" to ride, or "behind" and an id to sit with
    /// another rider. It does not wait, so callers that need the result call CatchUp.
    /// </summary>
    private static void Ride(WirePlayer who, string what)
        => who.Send(MSGID_SCENE_SET_VAR_REQUEST, new PBMsgSceneSetVarRequest { key = MountMessages.Report, value = what });

    private GameServer Start()
    {
        // Free ports let several servers run side by side. The two paths are the same at each call
        // within a test, so a new server reads what the last one wrote.
        var server = GameServer.Start(ServerSettings.Read() with { LoginPort = 0, ScenePort = 0, AccountFile = AccountFile, HomelandFile = _client.PathOf("homeland.json") });
        server.Switches.StopsClock = true;
        return server;
    }
}
