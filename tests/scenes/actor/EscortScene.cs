/*
 * Takes one player through four scripted stages in a running client and checks her models in each:
 * copies standing beside her, a mecha form that comes and goes with an idle state, a ride with
 * mount, companion and guide, and rides with a child that follows her. Steps runs the stages as
 * nested coroutines, so a stage starts from what the one before it left behind. They also share
 * the scene's list of traffic objects and its traffic config. RideInCompany registers the plain
 * line there, and AddLineWithChild copies that line, so the third stage has to run before the
 * fourth.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Combat;
using Client.Config;
using Client.Core;
using Client.Entity;
using Client.Presentation;
using Client.Scene;
using Engine;
using PBProto;
using Solen.Common.Config;

namespace Watched;

/// <summary>A mecha that an idle state asks for, copies of the player that belong to no entity, and a line with a mount, a companion and a guide.</summary>
public sealed class EscortScene : KindsScene
{
    /// <summary>
    /// Equal numbers here are not the same thing: mount, traffic line, wings and treasure are
    /// looked up separately, so Deer, Ferry, Wings and Lantern can all be 1. Sit is a state number,
    /// compared with the state manager's current state.
    /// </summary>
    private const int Deer = 1, Ferry = 1, PlainLine = 2, Sword = 101, Wings = 1, Lantern = 1, Sit = 202;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return GoTo(50, 24);
        CameraControl.instance!.SetViewDistance(6);
        // Set before the stages begin, because both the mecha copy and the idle transformation
        // come after it and neither passes on the dressed parts itself.
        User.SetMecha(new PBEntityMecha { mecha_weapon_id = Sword, mecha_wing_id = Wings, mecha_dressed_fashion = { 9001, 9002, 9003 } });
        yield return StandBesideCopies();
        yield return IdleAsAMecha();
        yield return RideInCompany();
        yield return RideWithFollower();
    }

    private IEnumerator StandBesideCopies()
    {
        User.qiBaoModule!.ChangeQiBao(Lantern, Wings);
        var twin = User.GetCloneEntityInstance(LayerUtils.UserLayer)!;
        var mecha = User.GetCloneEntityMechaInstance(LayerUtils.UserLayer, is_show_weapon: true, show_wing: true, out _)!;
        (twin.trans.Position, mecha.trans.Position) = (User.position + new Vector3(1.5f, 0, 0), User.position - new Vector3(1.5f, 0, 0));
        // Copies load in the background, so the picture and the checks have to wait for both.
        yield return Watch.Require(() => twin.IsLoadActorResComplete() && mecha.IsLoadActorResComplete(), "both copies should load");
        User.qiBaoModule.PlayQiBaoAction(0.5f);
        yield return Settle();
        // Switched off before she is hidden and shown again, so that her treasure has to come back
        // while the setting is off. It is switched on again below because the manager is shared by
        // the later stages.
        EntityManager.GetInstance().showQiBao = false;
        User.SetInvisible(true);
        User.SetInvisible(false);
        Watch.Check(User.qiBaoModule.QibaoInstance is { isFake: false }, "the setting for the others' treasures should not take hers");
        EntityManager.GetInstance().showQiBao = true;
        yield return Watch.Picture("copies");
        // No entity owns the copies, so clearing an entity would not take them away; they are
        // handed back to the actor manager one by one.
        ActorManager.GetInstance().RemoveActorInstance(twin);
        ActorManager.GetInstance().RemoveActorInstance(mecha);
    }

    private IEnumerator IdleAsAMecha()
    {
        // Who stands looks around now and then, and may do so here.
        SettingMgr.GetInstance().cfg_setting!.common!.enter_mecha_fsm_state.AddRange([(int)EAniStateType.ZhanLi, (int)EAniStateType.XiuXian]);
        // Depends on the two states added to the settings above: she stands still here, and her
        // current state has to be in that list for the mecha to come.
        User.EnterFsmMecha();
        yield return Watch.Require(() => User.IsTransformMecha(), "the idle state should bring the mecha");
        // The state -1 is not one of the two added above, so it acts as a change to a state that
        // allows no mecha.
        User.CheckLeaveFsmMecha(-1);
        yield return Watch.Until(() => !User.IsTransform() && !User.enterMechaByFsm, "another state should end it");
    }

    private IEnumerator RideInCompany()
    {
        yield return GoTo(78, 60);
        var lines = SceneObject.FindComponent<SceneTrafficInfo>()!;
        var line = lines.GetTrafficObjTemplate(Ferry)!;
        // The copy is taken before the mount and companion are written to the ferry line below, so
        // it does not get them. Moving this line further down would make the plain line bring
        // both.
        var plain = line.Owner.Copy(line.Transform.Parent).GetComponent<SceneTrafficObj>();
        // A line needs two entries under the same number: the scene object here and the config
        // entry that follows.
        lines.trafficObjInfos.Add(new SceneTrafficObjInfo { m_Index = PlainLine, m_TrafficObj = plain });
        GameSceneManager.GetInstance().curSceneResSheet!.traffic_list!.traffic.Add(new CfgSceneTraffic
        {
            traffic_id = PlainLine,
            sta_state = Sit,
            prepare_time = 0.2f,
        });
        (line.m_TrafficMountId, line.m_TrafficMountStage, line.m_ClientNpcId, line.m_ClientNpcMountAttachName) = (Deer, 1, Child, "pillion");
        // Gives the second node of the path, index 1, a guide. The ride then stops there and
        // reports 1 as the node it waits at.
        GameSceneManager.GetInstance().GetCfgSceneTraffic(Ferry)!.path_node[1].guide_id = 1;
        User.StartTrafficMove(Ferry, backward: false, staTime: 0);
        yield return Watch.Require(() => User.m_TrafficModule is { m_WaitGuideNode: 1 }, "the ride should wait for its guide");
        // Taken once the ride waits, as the reference for two checks: less than 0.3 away after
        // settling means that she waits, more than 0.5 away later means that she has moved on.
        Vector3 stop = User.position;
        yield return Settle();
        // A missing companion gives null here, and the comparison with true below turns that into
        // a failed check instead of an exception.
        var companion = ClientEntityManager.GetInstance().GetClientEntity(Child)?.m_ReallyEntity as CharacterEntity;
        Watch.Check(User.isRiding && Vector3.Distance(User.position, stop) < 0.3f, "she should wait on the line's mount");
        Watch.Check(companion?.trans?.IsBelow(User.mountModule!.mountInstance!.trans) == true, "with the companion behind her");
        yield return Watch.Picture("guide");

        User.RecoverTrafficByGuide();
        yield return Watch.Until(() => Vector3.Distance(User.position, stop) > 0.5f, "the ride should go on");
        User.StopTrafficMove(Ferry, setPos: true);
        yield return Watch.Until(IsAlone, "mount and companion should end with the ride");

        // The line's mount is the one that she comes on.
        User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 1);
        yield return Watch.Require(() => User.isRealRiding, "she should ride");
        // Given a value other than 0 before the ride starts, so that the offset of 0 awaited after
        // the change of line shows that it was reset.
        line.m_CameraPivotOffsetY = 1;
        User.StartTrafficMove(Ferry, backward: false, staTime: 1);
        yield return Watch.Require(() => User.isRealRiding && HasCompanion(), "the line should bring the companion again");
        // Started without stopping the ferry first: changing lines has to clear away the mount,
        // the companion and the camera offset by itself.
        User.StartTrafficMove(PlainLine, backward: false, staTime: 0);
        yield return Watch.Until(() => IsAlone() && User.trafficCameraPivotOffsetY == 0, "whoever changes to a line without them should leave them behind");
        Watch.Check((int)User.stateManager.curState == Sit, $"she should sit, not be in {User.stateManager.curState}");
        User.StopTrafficMove(PlainLine, setPos: false);
        yield return Watch.Frames(2);
        Watch.Check((int)User.stateManager.curState != Sit, "and get up at the end of the ride");

        static bool IsAlone() => !User.isRiding && !HasCompanion();
        static bool HasCompanion() => ClientEntityManager.GetInstance().GetClientEntity(Child) != null;
    }

    private IEnumerator RideWithFollower()
    {
        const int Raft = 3, Trail = 4;
        yield return GoTo(78, 60);
        // Both lines bring the child, but Raft has mount 0, which means none. The child is
        // therefore expected at her own parent on Raft and below her model on Trail.
        AddLineWithChild(Raft, mount: 0);
        AddLineWithChild(Trail, Deer);
        ClientEntityManager.GetInstance().InitClientEntity(Child, $"{Training}", isFollow: true, Training, Vector3.Zero, angle: 0, out int child);
        yield return Appear(child);
        User.StartTrafficMove(Raft, backward: false, staTime: 1);
        // Having the same parent means that the two sit side by side in the hierarchy; on the
        // mount below, the child hangs under her instead.
        yield return Watch.Until(() => Body(child)!.trans!.Parent == User.trans!.Parent, "a child that follows her should share her seat");
        User.StopTrafficMove(Raft, setPos: false);
        yield return Within(2, () => Apart(Body(child)!, User) > 1.5f, "and stand beside her after the ride, not in her");

        User.StartTrafficMove(Trail, backward: false, staTime: 1);
        yield return Watch.Until(() => User.isRealRiding && Body(child)?.trans?.IsBelow(User.trans!) == true, "on a line's mount it should sit behind her");
        User.StopTrafficMove(Trail, setPos: false);
        // While the child has no body the pattern does not match, so the wait goes on instead of
        // failing on null.
        yield return Within(2, () => Body(child) is { } dismounted && Apart(dismounted, User) > 1.5f, "and get off with her");
    }

    /// <summary>
    /// Registers a further line that brings the child, made from the plain line, which must already
    /// be registered. Mount and companion are written to the copy, so the plain line stays without
    /// them; a mount of 0 gives a line without one.
    /// </summary>
    private static void AddLineWithChild(int id, int mount)
    {
        var lines = SceneObject.FindComponent<SceneTrafficInfo>()!;
        var plain = lines.GetTrafficObjTemplate(PlainLine)!;
        var line = plain.Owner.Copy(plain.Transform.Parent).GetComponent<SceneTrafficObj>()!;
        (line.m_ClientNpcId, line.m_ClientNpcAttach, line.m_ClientNpcMountAttachName) = (Child, line.m_MoveParent, "pillion");
        (line.m_TrafficMountId, line.m_TrafficMountStage) = (mount, 1);
        lines.trafficObjInfos.Add(new SceneTrafficObjInfo { m_Index = id, m_TrafficObj = line });
        GameSceneManager.GetInstance().curSceneResSheet!.traffic_list!.traffic.Add(new CfgSceneTraffic { traffic_id = id });
    }
}
