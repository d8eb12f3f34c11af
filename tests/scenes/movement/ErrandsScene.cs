/*
 * Sends the player on errands through its AIController and checks how each one ends. Steps runs
 * them in a row on the same player, so most leave the path finished or stopped for the next. What
 * the client asks of its scripts is noted by ListenTo and read back with Heard, while some script
 * functions are replaced to grant what an errand needs. Positions, the flags of the user and the
 * messages in Server.Received show the rest.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Movement;
using Client.Presentation;
using Client.Scene;
using Client.Script;
using Engine;
using Engine.Navigation;
using PBProto;

namespace Watched;

/// <summary>The player is sent to do things: to talk, to gather, to chase, to hunt, to use things, and to far places by ferry, on another line, on a mount and through the air.</summary>
public sealed class ErrandsScene : KindsScene
{
    private const int Boar = 2001, Herb = 3001, Deer = 1, FlyingStage = 2, Ferry = 1;

    private static AIController Actions => User.AIController!;

    private static bool HasTrail => SceneDynamicFxManager.GetInstance().GetSceneDynamicFxInfo("TaskTrackFx0") != null;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        // Must come before the first errand, since the later checks with Heard depend on calls to
        // these functions being noted.
        ListenTo("OpenNPCFunc", "StopDialogAction", "SetAutoGatherStatus", "StartTraffic", "OnEnterDungeon");
        yield return Talk();
        yield return Chase();
        yield return HuntAndGather();
        yield return TakeFerry();
        yield return UseAndEnter();
        yield return ChangeLine();
        yield return Ride();
        yield return TakeOff();
    }

    private IEnumerator Talk()
    {
        var (elder, guard) = (Spawn(Elder, 56, 26), Spawn(Guard, 44, 26));
        yield return Appear(elder.Id, guard.Id);
        Actions.DoNpcTalkAction(Training, lineId: 0, Elder, funcID: 1, isCameraFollow: true);
        yield return Within(3, () => Heard("OpenNPCFunc") == $"{Elder}", "the elder should be spoken to");
        // The player has to stop at talking distance, between 2.7 and 3.1 from the elder, and not
        // walk into it.
        CheckNear(Apart(User, Body(elder.Id)!), 2.9f, 0.2f, "the distance of a talk");

        Actions.DoDialogAction(Training, Guard, taskID: 7, isCameraFollow: false);
        // Waiting for the path to end as well lets the next errand begin with a player at rest.
        yield return Within(3, () => Heard("StopDialogAction") == $"{Guard}" && !User.IsFindingPath(), "the guard's dialog should begin");
    }

    private IEnumerator Chase()
    {
        var boar = Spawn(Boar, 50, 34);
        yield return Appear(boar.Id);
        User.useSkillModule!.AttackToTarget(boar.Id);
        // The boar is moved right after the order to attack, so a path to its first place would
        // miss it: the chase has to follow the target.
        Server.World.Teleport(boar, At(56, 38));
        // Either reaching the boar or giving up ends this wait; the strike checked next tells the
        // two apart.
        yield return Watch.Require(() => Apart(User, Body(boar.Id)!) < 3 || !User.IsFindingPath(), "the chase should end");
        yield return Watch.Until(() => Server.Received.Count(FIGHT_MOD_MSGID.MSGID_FIGHT_USESKILL_REQUEST) == 1, "it should end with a strike");
        User.useSkillModule.AttackToTarget(boar.Id);
        Server.World.Teleport(boar, At(44, 24));
        // Removed while the player is on its way, so that the chase loses its target and has to
        // stop by itself.
        Server.World.Remove(boar);
        yield return Watch.Require(() => Body(boar.Id) == null && !User.IsFindingPath(), "the chase should not outlive the boar");
    }

    private IEnumerator HuntAndGather()
    {
        yield return GoTo(50, 20);
        var herb = Spawn(Herb, 54, 30);
        yield return Appear(herb.Id);
        // The replaced function offers the herb as the one thing to gather. It stands 4 units
        // beside the hunting ground at (50, 30), and with no enemy spawned there the fight turns
        // to it.
        Script($"function CallMethodFromCS.GetCanGatherList() return {{ {herb.Id} }} end");
        Actions.DoFightAutoAction(Training, At(50, 30), isCameraFollow: false, lineID: 0, offset: 0);
        yield return Within(3, () => User.IsAutoFight, "the automatic fight should begin at the hunting ground");
        yield return Within(3, () => Heard("SetAutoGatherStatus") == $"{Herb}", "with nobody to fight it should gather");
        Watch.Check(User.autoState == UserEntity.AutoState.ManualFromFight, "gathering should pause the fight");
        // With nothing left to gather, the pause has no reason to be renewed and the fight can go
        // on.
        Script("function CallMethodFromCS.GetCanGatherList() return {} end");
        yield return Within(4, () => User.IsAutoFight, "the fight should go on after the pause");
        // Puts the fight into its manual pause on purpose, so that the task arrives in that state.
        // IsAutoFightOrManual must then be false, or the fight could come back during the task.
        User.SetManualFight();
        EntityManagerToLua.ExecuteTaskMoveAction(Training, 50, Floor, 20, isTrackPath: false);
        Watch.Check(!User.IsAutoFightOrManual && User.IsFindingPath(), "a task should end the fight for good, also in a pause");
        // The task's walk was just needed to end the fight; it is stopped so that it does not run
        // on into the ferry errand.
        Actions.Stop(EPathStopType.EPathStop_StopAI);
    }

    private IEnumerator TakeFerry()
    {
        var ferry = SceneObject.FindComponent<SceneTrafficInfo>()!.GetTrafficObjTemplate(Ferry)!;
        // Joins the two landings on the navigation mesh, so that a path can lead over the ferry's
        // route.
        var crossing = new SceneObject("crossing").AddComponent<NavigationLink>();
        (crossing.Start, crossing.End) = (ferry.m_Link1, ferry.m_Link2);

        // Swimming would be as short.
        var wreck = new SceneObject("wreck").AddComponent<NavigationObstacle>();
        (wreck.Transform.Position, wreck.Size, wreck.Carving) = (At(80, 76), new Vector3(40, 10, 4), true);
        yield return GoTo(80, 59);
        Actions.DoMoveAction(At(80, 93));
        // The walk must pause here: nothing but the calls below moves the player over the water.
        yield return Within(2, () => Heard("StartTraffic") == $"{Ferry}" && !User.IsFindingPath(), "the way should lead to the ferry, and wait there");
        // The test plays the scripts' part in this order: start the ferry, wait for the crossing,
        // stop it, then let the interrupted action go on. Recovering earlier would set the walk
        // against the ferry.
        EntityManagerToLua.PlayEntityTraffic(User.entityID, Ferry, staTime: 0);
        yield return Within(8, () => User.position.Z > 89.9f, "the ferry should cross");
        EntityManagerToLua.StopEntityTraffic(User.entityID, Ferry);
        EntityManagerToLua.RecoverUserAiAction();
        yield return Within(2, () => Vector3.Distance(User.position, At(80, 93)) < 0.3f, "the walk should go on from the far landing");
        // Link and obstacle alter the mesh for everyone, so they go before the next errand looks
        // for a path.
        crossing.Owner.Destroy();
        wreck.Owner.Destroy();
    }

    private IEnumerator UseAndEnter()
    {
        const int Item = 77, Dungeon = 9;
        yield return GoTo(50, 20);
        // The listener keeps the item in a global of the scripts, which the assert below reads. It
        // has to listen before the action starts, or the event could be missed.
        Script("require('Logic/Events').Listen(102, function(item) UsedItem = item end)");
        Actions.DoUseItemAction(Training, At(50, 26), Item, isCameraFollow: true);
        yield return Within(2, () => !User.IsFindingPath(), "the place to use the item at should be reached");
        Script($"assert(UsedItem == {Item}, 'the item should be used there')");

        Actions.DoDungeonAction(Training, At(50, 20), Dungeon, isCameraFollow: true);
        yield return Within(2, () => Heard("OnEnterDungeon") == $"{Dungeon}", "the scripts should be asked for the dungeon at its door");
    }

    private IEnumerator ChangeLine()
    {
        Actions.DoMoveAction(Training, lineID: 2, At(50, 24), isCameraFollow: false);
        yield return Watch.Require(() => SwitchLineManager.GetInstance().curLine == 2, "the line should be changed first");
        // The line changes before the walk, so the scene has to be ready again before the arrival
        // is timed.
        yield return StandIn(Training);
        yield return Within(4, () => Vector3.Distance(User.position, At(50, 24)) < 0.3f, $"the walk should go on there: {Actions.DebugStopStr()}");

        // A line that the server does not have.
        int AskedFor() => Server.Received.Count(SCENE_MOD_MSGID.MSGID_SCENE_SWITCH_LINE_REQUEST);
        // The successful change above has asked for a line too, so only the difference counts.
        int before = AskedFor();
        Actions.DoMoveAction(Training, lineID: 99, At(50, 28), isCameraFollow: false);
        yield return Watch.Require(() => Actions.CurExecuteAction == null, "a walk to a line that is refused should end");
        // Gives a repeated request the time to be sent and to reach the server; without the wait a
        // second one would go unnoticed.
        yield return Watch.Seconds(0.5);
        LetServerAnswer();
        Watch.Check(AskedFor() == before + 1 && !IsThere("WaitChangeScenePanel"), "the line should be asked for once");
    }

    private IEnumerator Ride()
    {
        // The first function permits riding on the way; the second hands the wish for a mount to
        // the handler of the mount button, which does the mounting.
        Script("""
            function CallMethodFromCS.CanAutoRide() return true end
            CallMethodFromCS.OnUserRideMount = CallMethodFromCS.OnMountJoystickClick
            """);
        CallHostFromLua.StartTaskTrackPathFx(40, Floor, 44, "fx_trail", 60, 25, 2);
        yield return Watch.Require(() => HasTrail, "a trail should lead there");
        Actions.DoMoveAction(At(40, 44));
        yield return Watch.Require(() => User.isRealRiding, "a walk should call the mount");
        // The trail was begun on foot and is stopped in the saddle, so stopping must find it
        // although the player's state has changed.
        CallHostFromLua.StopTaskTrackPathFx();
        Watch.Check(!HasTrail, "the rider should be rid of the trail of the walker");
        yield return Within(6, () => Vector3.Distance(User.position, At(40, 44)) < 0.3f, $"the ride should arrive: {Actions.DebugStopStr()}");
    }

    private IEnumerator TakeOff()
    {
        const float Plane = 40;
        Script("""
            function CallMethodFromCS.CanAutoFly() return true end
            function CallMethodFromCS.CheckCanFly() return true end
            """);
        User.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Settle();

        // The wall hides the goal, so the way leads up to the plane first.
        yield return GoTo(50, 48.5f);
        // The way from z 48.5 to 95 is 46.5 long, so a distance of 30 leaves room for a dash on
        // it.
        FlyManager.GetInstance().FlyConfig!.auto_fly_skill_distance = 30;
        var inTheAir = new Vector3(50, Plane, 95);
        Actions.DoSimpleMoveAction(Training, inTheAir, callback: null);
        // Checked with no frame in between: the order itself has to begin the flight.
        Watch.Check(User.isFlying && Actions.IsFlyUp(), "a goal in the air should make the player take off and climb");
        yield return Within(8, () => User.flyStatus == EFlyStateType.EFlyState_Skill, "a long straight stretch should be flown with a dash");
        yield return Within(15, () => Vector3.Distance(User.position, inTheAir) < 0.3f, "the flight should end on the plane, not below it");

        // The ground, and the way round the wall on it, lie two metres below the lowest height of flight.
        bool? hasArrived = null;
        Actions.DoSimpleMoveAction(Training, At(50, 52), success => hasArrived = success);
        yield return Within(15, () => hasArrived != null, "the flyer should come down before the wall");
        Watch.Check(hasArrived == true, "hovering above a place on the ground should count as being there");
        // An offset of 2.5 lets the flyer stop short of z 42, at about 44.5, which is why the last
        // wait asks for less than 45.
        Actions.DoSimpleMoveAction(Training, At(50, 42), offset: 2.5f, callback: null);
        Watch.Check(Actions.IsFlyUp(), "the flyer should sink to the way round the wall");
        yield return Within(4, () => User.position.Z < 45 && !User.IsFindingPath(), "it should fly that way at the lowest height allowed");
    }
}
