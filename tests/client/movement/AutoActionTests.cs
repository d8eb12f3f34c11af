/*
 * Drives the player's AIController through walks, fights, pick-ups, lost connections and buffs,
 * and checks who hears of the outcome and when. Script listeners note calls as words, which Trace
 * hands back and clears, while callbacks write to a list of the test's own. Some tests lay a mesh
 * with LayGround; it is shared by the whole process, so they take it away again with
 * Navigation.Use(null). CacheAiAction puts an action aside before a Stop, and RecoverAiAction or
 * DropAiAction later settles it.
 */
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Client.Scene;
using Client.Script;
using Engine;
using Engine.Navigation;
using Engine.Physics;
using static Client.Movement.EPathStopType;

namespace Tests;

/// <summary>The order in which controller, path engine and scripts call each other. There is no mesh: only a forced straight walk finds a way.</summary>
public sealed class AutoActionTests : IDisposable
{
    /// <summary>
    /// Replaces the script functions that the controller calls. Trace empties the list, so each
    /// call shows only what came since the last one. Riding and flying are refused, so that a walk
    /// stays a walk.
    /// </summary>
    private const string Listeners = """
        local heard = {}
        function Note(text) table.insert(heard, text) end
        function Trace() local text = table.concat(heard, " "); heard = {}; return text end
        for name, word in pairs { SetExecuteAction = "set", ClearExecuteAction = "clear", FindingPathSuccess = "found", FindingPathError = "error",
            SetPathTrack = "track" } do
          CallMethodFromCS[name] = function() Note(word) end
        end
        function CallMethodFromCS.ClearPathTrack(code) Note("end" .. math.floor(code)) end
        for _, name in ipairs { "CanAutoFly", "CanAutoRide" } do CallMethodFromCS[name] = function() return false end end
        for _, name in ipairs { "PushClientEvent", "MoveCallBack" } do CallMethodFromCS[name] = function() end end
        """;

    private static readonly Vector3 s_far = new(10, 1, 0);

    private readonly EntityFixture _fixture = new("CfgBuffSheet 1 { not_allow_qinggong: true }");

    public AutoActionTests() => _fixture.Scripts.Manager.LoadLuaContent(Listeners, "listeners");

    private static UserEntity User => EntityFixture.Entities.userEntity!;

    /// <summary>
    /// Looked up on each use, because after a lost connection the server describes the player anew.
    /// </summary>
    private static AIController Actions => User.AIController!;

    private static int Scene => GameSceneManager.GetInstance().scene_id;

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// With an offset of 20 the goal, 10 away, counts as reached at once, which ends with code 1.
    /// With 0 a way is needed and none exists, so an error and code 2 follow. In both cases the
    /// path is cleared before the callback, or the walk it starts would be cleared as well.
    /// </summary>
    [Theory]
    [InlineData(20, "set clear end1 True")]
    [InlineData(0, "set error clear end2 False")]
    public void TheCallbackComesLastAndMayStartTheNextWalk(float offset, string order)
    {
        Actions.DoSimpleMoveAction(Scene, s_far, offset, success =>
        {
            Note(success);
            WalkStraight();
        });

        Assert.Equal(order + " set found", Trace());
        Assert.True(Actions.IsFindingPath(Scene, s_far));
    }

    [Fact]
    public void ARequestEndsTheWalkBeforeItUnlessItHasTheSameGoal()
    {
        WalkStraight();
        WalkStraight();
        // The second request for the same goal left no words, so the walk simply went on.
        Assert.Equal("set found", Trace());

        Actions.DoMoveAction(-s_far, offset: 20, stopCode: EPathStop_StopAI);
        // The old walk closes with its stop code before the new action is set; that one, within
        // its offset, arrives at once.
        Assert.Equal("clear end10 set clear end1", Trace());
        Assert.False(Actions.IsFindingPath());
    }

    [Fact]
    public void AGoalWithoutAHeightIsKnownAgainWhenItIsAskedForAgain()
    {
        var ground = new SceneObject("ground") { Layer = LayerUtils.TerrainLayer };
        ground.Transform.Position = new Vector3(0, 0.5f, 0);
        ground.AddComponent<BoxCollider>().Size = new Vector3(50, 1, 50);
        // The goal has height 0 while the top of the ground is at 1. A goal lifted to the ground
        // must still match the request as it was made, or the second call would start the walk
        // again.
        WalkStraight(s_far.WithY(0));
        WalkStraight(s_far.WithY(0));
        Assert.Equal("set found", Trace());
    }

    [Fact]
    public void TheWalkToATasksMonstersThatEndsAnotherKeepsToItsOwn()
    {
        var allowed = UserTargetMgr.GetInstance().TaskNpcUnion;
        allowed.AddTargetNpcId(5);
        Actions.ExecuteAction(new FightAutoAction { sceneID = Scene, position = s_far, forceMoveDis = 20 }, EPathStop_None, ignoreCheckPick: true);

        // Starting this fight ends the one before it. That end must take monster 5 off the list
        // without touching 7, so the order of clearing and adding matters.
        EntityManagerToLua.ExecuteHangupAttackAction(Scene, lineID: 0, npcID: 7, 0, 1, 0, isTrackPath: false, lock_npc: true, offset: 20);
        Assert.True(User.IsAutoFight);
        Assert.Equal([7], allowed.m_NpcSheetId);
    }

    [Theory]
    [InlineData(EPathStop_PathError, true)]
    [InlineData(EPathStop_ForceExit, true)]
    [InlineData(EPathStop_Error1, true)]
    [InlineData(EPathStop_JoystickMove, false)]
    [InlineData(EPathStop_StartLoadScene, false)]
    public void TheActionBehindAPickUpStartsOnlyWhenTheWalkFailed(EPathStopType code, bool starts)
    {
        var pick = new InsertGoPickAction { sceneID = Scene, position = -s_far, forceMoveDis = 20 };
        Actions.ExecuteAction(pick, EPathStop_None, ignoreCheckPick: true);
        WalkStraight();
        // The walk asked for during a pick-up does not replace it but waits behind it, and the
        // stop code decides whether it starts or is dropped.
        Assert.Same(pick, Actions.CurExecuteAction);

        Actions.Stop(code);

        Assert.Equal((starts, starts), (Actions.IsFindingPath(Scene, s_far), Actions.IsFindingPath()));
    }

    [Fact]
    public void WhoWaitsForAWalkBehindAPickUpHearsThatItWillNotCome()
    {
        Actions.ExecuteAction(new InsertGoPickAction { sceneID = Scene, position = -s_far, forceMoveDis = 20 }, EPathStop_None, ignoreCheckPick: true);
        List<string> heard = [];
        Actions.DoSimpleMoveAction(Scene, s_far, success => heard.Add($"first {success}"));
        Actions.DoSimpleMoveAction(Scene, 2 * s_far, success => heard.Add($"second {success}"));
        // Only one action can wait behind the pick-up, so the second request pushes out the first,
        // which hears of it at once.
        Assert.Equal(["first False"], heard);

        Actions.Stop(EPathStop_JoystickMove);
        Assert.Equal(["first False", "second False"], heard);
    }

    [Fact]
    public void AnActionPutAsideIsNotOverwrittenByTheNextOfItsKind()
    {
        WalkStraight();
        Actions.CacheAiAction();
        Actions.Stop(EPathStop_StopElevator);
        // This walk is of the same kind as the one put aside. If both shared one object, the
        // recovered goal would be -s_far.
        Actions.DoMoveAction(-s_far, offset: 20);

        Actions.RecoverAiAction();

        Assert.True(Actions.IsFindingPath(Scene, s_far));
    }

    [Fact]
    public void WhoWaitsForAWalkHearsThatNoWayLeadsThereOrThatAnotherTookItsPlace()
    {
        LayGround();
        List<string> heard = [];
        Actions.DoSimpleMoveAction(Scene + 1, s_far, success => heard.Add($"elsewhere {success}"));
        Assert.Equal(["elsewhere False"], heard);

        // The callback starts a walk of its own while the third request is taking the place of the
        // first. That inner walk must give way too and hear False, and the last request must be
        // the one left walking.
        Actions.DoSimpleMoveAction(Scene, s_far, _ => Actions.DoSimpleMoveAction(Scene, s_far * 0.5f, success => heard.Add($"again {success}")));
        Actions.DoSimpleMoveAction(Scene, s_far * 0.8f, success => heard.Add($"last {success}"));
        Navigation.Use(null);
        Assert.Equal(["elsewhere False", "again False"], heard);
        Assert.True(Actions.IsFindingPath());
    }

    /// <summary>
    /// Two triangles cover x -3 to 13 and z -3 to 3 at height 1, enough for the way from the origin
    /// to s_far.
    /// </summary>
    private static void LayGround()
    {
        var ground = new NavMeshBuilder(new NavBuildSettings());
        ground.AddTriangles([new(-3, 1, -3), new(-3, 1, 3), new(13, 1, 3), new(13, 1, -3)], [0, 1, 2, 0, 2, 3]);
        Navigation.Use(ground.Build());
    }

    [Theory]
    [InlineData(EPathStop_StartTraffic, true)]
    [InlineData(EPathStop_StartTraffic, false)]
    [InlineData(EPathStop_DisConnectServer, true)]
    [InlineData(EPathStop_ReConnectServer, false)]
    public void AWalkThatWaitsForARideOrTheServerEndsOnce(EPathStopType stop, bool isTakenUpAgain)
    {
        LayGround();
        List<bool> heard = [];
        Actions.DoSimpleMoveAction(Scene, s_far, heard.Add);
        Actions.CacheAiAction();
        Actions.Stop(stop);
        // These stop codes keep the walk pending, so nobody hears yet. Standing on the goal, a
        // recovered walk arrives at once and reports True; a dropped one reports False. One entry
        // in the list proves a single report.
        Assert.Empty(heard);

        if (isTakenUpAgain)
        {
            User.SetPosition(s_far);
            Actions.RecoverAiAction();
        }
        else
        {
            Actions.DropAiAction();
        }

        Navigation.Use(null);
        Assert.Equal([isTakenUpAgain], heard);
    }

    [Fact]
    public void AWalkThatIsPutAsideForAnotherOneEnds()
    {
        LayGround();
        List<string> heard = [];
        foreach (string name in (string[])["first", "second"])
        {
            Actions.DoSimpleMoveAction(Scene, s_far, success => heard.Add($"{name} {success}"));
            LoginManager.GetInstance().OnSceneServerDisconnected(out _);
        }
        // Each lost connection puts the current walk aside, and there is room for one: the second
        // pushes out the first, while its own caller waits until it is dropped.
        Assert.Equal(["first False"], heard);
        Actions.DropAiAction();
        Navigation.Use(null);
        Assert.Equal(["first False", "second False"], heard);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void AnActionOutlastsALostConnection(bool isBoardingElevator, bool keepsRemovedEntities)
    {
        EntityPoolManager.s_UsePool = keepsRemovedEntities;
        WalkStraight();
        if (isBoardingElevator)
        {
            // The walk is put aside before boarding, which then becomes the current action. The
            // connection is lost during boarding, yet the walk to s_far must come back and not the
            // boarding.
            Actions.CacheAiAction();
            User.m_ElevatorModule.SetElevatorStart(1, up: true);
            var boarding = new YiDongAction { sceneID = Scene, position = -s_far, forceMoveDis = 20 };
            Actions.ExecuteAction(boarding, EPathStop_StopElevator, ignoreCheckPick: true);
            Assert.True(Actions.IsFindingPath(Scene, -s_far));
        }

        LoginManager.GetInstance().OnSceneServerDisconnected(out _);
        Assert.False(Actions.IsFindingPath());

        // The server describes the player anew.
        LoginManager.GetInstance().OnEnterGameSceneResponseNew(new() { user_entity = EntityFixture.Record(EntityFixture.UserID, EEntityType.User) });
        AIControllerManager.ContinueUserPreAI();
        Assert.True(Actions.IsFindingPath(Scene, s_far));
    }

    [Fact]
    public void ABuffAgainstLeapingMakesOnlyWhoeverIsOnAPathMount()
    {
        _fixture.Scripts.Manager.LoadLuaContent("""
            function CallMethodFromCS.CanAutoRide() return true end
            function CallMethodFromCS.OnUserRideMount() Note "ride" end
            """, "mount");
        Frames.RunSeconds(0.1);
        User.buffModule.AddBuff(new BuffNotice(BuffID: 1, SheetID: 1, RemainTime: -1, AllTime: 0));
        Frames.RunSeconds(0.1);
        Assert.Equal((true, ""), (User.notAllowQinggong, Trace()));

        WalkStraight();
        Frames.RunSeconds(0.1);
        // Throws away the words of the walk itself, so that the last check sees only what the end
        // of the buff caused.
        Trace();
        User.buffModule.RemoveBuff(1);
        Frames.RunSeconds(0.1);
        Assert.Equal("ride", Trace());
    }

    private static void WalkStraight() => WalkStraight(s_far);

    /// <summary>
    /// A forced distance of 20 covers the 10 to s_far, so this walk succeeds without a mesh.
    /// </summary>
    private static void WalkStraight(Vector3 goal)
        => Actions.DoMoveAction(entityID: 0, Scene, goal, offset: 0, isCameraFollow: false, forceMoveDis: 20, EAIMoveArrivedType.EType_Normal);

    private static void Note(bool success) => Util.Call("Note", success.ToString());

    private static string? Trace() => Util.Invoke<string>("Trace");
}
