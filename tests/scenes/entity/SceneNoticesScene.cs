/*
 * Sends one server notice after another to a running client and checks that each changes the user,
 * another player or a guard as it should, or leaves them alone. Steps spawns the two, stores them
 * in _other and _guard, registers for three client events and then runs the parts in order.
 * Notices go through Tell, except in HearDuringReload; Tell puts a numbered mark behind the
 * notice, waits for the mark and then for the given effect. Some parts lean on earlier ones, as
 * LoseTargets does on the team number from ChangeRecords. HearDuringReload must come last, because
 * it reloads the scene and then leaves it.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Client.Scene;
using Engine;
using PBProto;
using Sample.Server;
using Solen.Common.ClientEvent;
using Solen.Common.Resource;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>The server sends its notices about moves and properties, to the player, another player and a guard, and each has its effect.</summary>
public sealed class SceneNoticesScene : ClientScene
{
    /// <summary>
    /// Equal numbers here do not mean the same thing: 1003 is both a scene and a creature row, and
    /// 1 is an elevator, a traffic path and a return code.
    /// </summary>
    private const int Town = 1001, Training = 1003, GuardRow = 1003, Elevator = 1, Ferry = 1, Refused = 1, OtherBody = 1002;

    /// <summary>
    /// Only grows, in the order heard. ChangeRecords compares the whole list, so no other
    /// registered event may come before its check; MoveUser looks only at the last entry.
    /// </summary>
    private readonly List<int> _events = [];
    private PlayerEntity _other = null!;
    private NPCEntity _guard = null!;
    /// <summary>
    /// Raised by one for each notice that Tell sends, so a mark from an earlier notice cannot pass
    /// for the present one.
    /// </summary>
    private int _marks;

    public override double FrameTime => 1 / 30.0;

    private static UserTargetMgr Targets => UserTargetMgr.GetInstance();

    private int Other => _other.entityID;

    private int Guard => _guard.entityID;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        int bot = Server.World.SpawnBot(Me.Scene!, "Wren", new Vector3(48, 10, 24)).Id;
        var guard = Server.World.Spawn(Me.Scene!, GuardRow, new Vector3(52, 10, 24));
        guard.Habit = null;
        var entities = EntityManager.GetInstance();
        yield return Watch.Require(() => entities.GetEntity(bot) is { mInited: true } && entities.GetEntity(guard.Id) is { mInited: true },
            "both should come");
        (_other, _guard) = (entities.GetEntity<PlayerEntity>(bot)!, entities.GetEntity<NPCEntity>(guard.Id)!);
        yield return Settle();
        // Registered after the arrival, so that what is announced while entering stays out of
        // _events.
        foreach (int id in (int[])[ClientEventID.CE_Spec_Change, ClientEventID.CE_SkillElementChange, ClientEventID.CE_SameSceneTeleport])
            ClientEventManager.GetInstance().RegisterEvent(id, heard => _events.Add(heard.eventID));

        yield return ChangeRecords();
        yield return ChangeLooks();
        yield return LoseTargets();
        yield return MoveOthers();
        yield return RideElevator();
        yield return LeadMountPet();
        yield return MoveUser();
        yield return LeadAndStopPaths();
        yield return HideGroups();
        yield return RideFerry();
        yield return FillThePond();
        yield return HearDuringReload();
    }

    private IEnumerator ChangeRecords()
    {
        var (record, role) = (_other.pbEntityData!, _other.pbRoleMainData!);
        yield return Tell(MSGID_SCENE_ACTOR_RACE_NOTIFY, new PBMsgSceneActorRaceNotify { entity_id = Other, race_id = 7 }, () => _other.RaceID == 7);
        yield return Tell(MSGID_SCENE_CANGE_CAMP_NOTIFY, new PBMsgSceneChangeCampNotify { entity_id = Other, camp = 2 }, () => _other.Camp == 2);
        yield return Tell(MSGID_SCENE_ENTITY_WATCH_MODE_CHANGE_NOTIFY, new PBMsgSceneEntityWatchChangeNotify { entity_id = Other, watch_mode = true },
            () => record.watch_mode);
        yield return Tell(MSGID_SCENE_FIGHT_MODE_NOTIFY, new PBMsgSceneFightModeNotify { entity_id = Other, fight_mode = (EFightModeType)2 },
            () => (int)record.fight_mode == 2);
        yield return Tell(MSGID_SCENE_PLAYER_TARGET_NOTIFY, new PBMsgScenePlayerTargetNotify { entity_id = Other, target_id = Guard },
            () => _other.playerTargetId == Guard);
        // Tell uses the same message for its marks, but for the player's own entity, so the
        // guard's 9 does not disturb them.
        yield return Tell(MSGID_SCENE_GROWTH_TIME_NOTIFY, new PBMsgSceneGrowthTimeNotify { entity_id = Guard, growth_time = 9 },
            () => _guard.pbEntityData!.growth_time == 9);
        yield return Tell(MSGID_SCENE_ENTITY_LOOK_TARGET_NOTIFY, new PBMsgSceneEntityLookTargetNotify { entity_id = Guard, target_entity_id = Other },
            () => _guard.lookTargetId == Other);
        yield return Tell(MSGID_SCENE_PLAYER_GRASS_AREA_NOTIFY, new PBMsgScenePlayerGrassAreaNotify { role_id = User.roleID, grass_area_id = 3 },
            () => User.pbEntityData!.grass_area_id == 3);
        BuffModule.s_CheckState = false;
        yield return Tell(MSGID_SCENE_ENTITY_BUFFEFFECT_NOTIFY,
            new PBMsgSceneEntityBuffEffectNotify { entity_id = Guard, buff_effect = new() { buff_effect = { (int)EBuffEffectType.EBuffEffect_Fear } } },
            () => _guard.buffModule.HasBuffEffect(EBuffEffectType.EBuffEffect_Fear));
        BuffModule.s_CheckState = true;
        // Both players get the same notices, the other first. Four of them could be announced, two
        // for each player, but only the two for User may land in _events.
        foreach (var player in (PlayerEntity[])[_other, User])
        {
            int id = player.entityID;
            yield return Tell(MSGID_SCENE_TEAM_DATA_NOTIFY, new PBMsgSceneTeamDataNotify { entity_id = id, team_id = 5 }, () => player.GetTeamId() == 5);
            yield return Tell(MSGID_SCENE_ENTITY_SPEC_CHANGE_NOTIFY, new PBMsgSceneEntitySpecChangeNotify { entity_id = id, spec_id = 2 },
                () => player.pbRoleMainData!.spec_id == 2);
            yield return Tell(MSGID_SCENE_ENTITY_ELEMENT_NOTIFY, new PBMsgSceneEntityElementNotify { entity_id = id, element = (EElementType)2 },
                () => (int)player.GetElementType() == 2);
        }
        Watch.Check(_events is [ClientEventID.CE_Spec_Change, ClientEventID.CE_SkillElementChange],
            "only the player's own spec and element should be announced");
        // The user joined team 5 as well, yet the list pattern allows just one member: the other.
        Watch.Check(role.team_id == 5 && EntityManager.GetInstance().GetTeamMembers(5) is [var mate] && mate == _other, "the other should be a team mate");
    }

    private IEnumerator ChangeLooks()
    {
        var dress = new PBRoleFashionShow { show_data = { new() { id = OtherBody }, new() { id = 2002 }, new() { id = 3001 } } };
        yield return Tell(FASHION_MOD_MSGID.MSGID_FASHION_SWITCH_NOTIFY, new PBMsgFashionSwitchNotify { entity_id = Other, fashion_show = dress },
            () => _other.pbEntityData!.fashion_view is { show_data: [{ id: OtherBody }, ..] });
        yield return Settle();
        yield return Watch.Picture("1-looks");

        const int Bow = 203;
        yield return Tell(MSGID_SCENE_ENTITY_CHANGE_ANIMATION_STATE_NOTIFY, new PBMsgSceneEntityChangeAnimationStateNotify { entity_id = Guard, state = Bow },
            () => (int)_guard.stateManager.curState == Bow);
        // 1.5 has an exact binary value, so the plain comparison can hold.
        yield return Tell(MSGID_SCENE_ENTITY_SCALE_NOTIFY, new PBMsgSceneEntityScaleNotify { entity_id = Guard, scale = 1.5f, change_time = 0.2f },
            () => _guard.mLogicScale == 1.5f);
        yield return Tell(MSGID_SCENE_ATTACH_ENTITY_NOTIFY,
            new PBMsgSceneAttachEntityNotify { entity_id = Other, attach_entity_id = Guard, attach_bone_name = "carry" },
            () => _other.m_AttachEntityID == Guard);
        // Attach id 0 means attached to none. The other is set free here because MoveOthers
        // expects it at places of its own.
        yield return Tell(MSGID_SCENE_UNATTACH_ENTITY_NOTIFY, new PBMsgSceneUnAttachEntityNotify { entity_id = Other, attach_entity_id = Guard },
            () => _other.m_AttachEntityID == 0);
        yield return Tell(MSGID_SCENE_ENTITY_MECHA_NOTIFY, new PBMsgSceneEntityMechaNotify { entity_id = Other, mecha = new() { mecha_weapon_id = 4 } },
            () => _other.pbEntityData!.mecha is { mecha_weapon_id: 4 });
        yield return Tell(MSGID_SCENE_PLAYER_MECHA_BIANSHEN_UNLOCK_NOTIFY,
            new PBMsgSceneEntityMechaBianShenUnlockNotify { entity_id = Other, mecha_bianshen_unlock = true, mecha = new() },
            () => _other.pbEntityData!.mecha_bianshen_unlock);
        yield return Tell(MSGID_SCENE_ENTITY_CLIENT_DATA_NOTIFY,
            new PBMsgSceneEntityClientDataNotify { enity_id = Other, client_data = new() { data = { 0, 8 } } },
            () => _other.pbEntityData!.client_data is { data: [0, 8] });
    }

    private IEnumerator LoseTargets()
    {
        // Makes the guard an enemy and gives 0 for everyone else; the guard's id is written into
        // the script as it is now.
        Script($"CallMethodFromCS.GetUserRelationType = function(id) return id == {Guard} and {(int)ERelationType.ERelation_Enemy} or 0 end");
        yield return null;
        Targets.mIgnoreOtherOwnerShip = true;
        Targets.SetTargetForUserEntity(Guard);
        // An empty ownership must leave the target alone. Team 6 in the next notice is not the
        // user's team 5 from ChangeRecords, so there the guard belongs to others and the target
        // drops to 0.
        yield return Tell(MSGID_SCENE_ENTITY_OWNERSHIP_CHANGE_NOTIFY, new PBMsgSceneEntityOwnershipChangeNotify { entity_id = Guard, ownership = new() },
            () => Targets.mTargetId == Guard);
        yield return Tell(MSGID_SCENE_ENTITY_OWNERSHIP_CHANGE_NOTIFY,
            new PBMsgSceneEntityOwnershipChangeNotify { entity_id = Guard, ownership = new() { team_id = 6 } }, () => Targets.mTargetId == 0);

        Targets.SetTargetForUserEntity(Guard);
        // The notice leaves its flag unset, so the entity can no longer be selected. It names the
        // other first, which is not the target, and then the guard, where it must clear the
        // target.
        yield return Tell(MSGID_SCENE_ENTITY_CAN_SELECT_NOTIFY, new PBMsgSceneEntityCanSelectNotify { entity_id = Other }, () => Targets.mTargetId == Guard);
        yield return Tell(MSGID_SCENE_ENTITY_CAN_SELECT_NOTIFY, new PBMsgSceneEntityCanSelectNotify { entity_id = Guard }, () => Targets.mTargetId == 0);
    }

    private IEnumerator MoveOthers()
    {
        var moves = _other.m_MoveModule;
        // An angle that is not a number must not spoil the direction: the place is taken over and
        // forward stays finite.
        yield return Tell(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, new PBMsgSceneEntityPosUpdateNotify { entity_id = Guard, pos = At(58, 24), angle = float.NaN },
            () => IsAt(_guard, 58, 24) && _guard.forward.IsFinite());
        yield return Tell(MSGID_SCENE_RESET_POSITION_NOTIFY, new PBMsgSceneEntityPositionResetNotify { entity_id = Other, position = At(54, 26) },
            () => IsAt(_other, 54, 26));
        yield return Tell(MSGID_SCENE_ENTITY_CIRCLE_AROUND_NOTIFY,
            new PBMsgSceneEntityCircleAroundNotify { entity_id = Guard, center_entity_id = Other, radius = 2, angle_speed = 1 },
            () => MathF.Abs(Vector2.Distance(_guard.trans!.Position.XZ(), _other.position.XZ()) - 2) < 0.2f);

        yield return Tell(MSGID_SCENE_JUMP_NOTIFY, new PBMsgSceneJumpNotify { entity_id = Other }, () => moves.isJumping);
        // The other lands first, so that a jump still under way does not mix with the leap that is
        // tested next.
        yield return Watch.Require(() => !moves.isJumping, "the other should land");
        // A fall without a leap must start nothing. Then Up begins a leap and ForceFall ends it,
        // so the order of the three matters.
        yield return Tell(MSGID_SCENE_QINGGONG_NOTIFY, Leap(EQingGongStateType.EQingGongState_Fall), () => !moves.isQingGong);
        yield return Tell(MSGID_SCENE_QINGGONG_NOTIFY, Leap(EQingGongStateType.EQingGongState_Up), () => moves.isQingGong);
        yield return Tell(MSGID_SCENE_QINGGONG_NOTIFY, Leap(EQingGongStateType.EQingGongState_ForceFall), () => !moves.isQingGong);
        yield return Tell(MSGID_SCENE_QINGGONG_MOVE_NOTIFY,
            new PBMsgSceneQingGongMoveNotify { entity_id = Other, qg_move_type = EQingGongType.EQingGong_FindPath1 },
            () => _other.qingGongMoveType == EQingGongType.EQingGong_FindPath1);

        PBMsgSceneQingGongNotify Leap(EQingGongStateType type) => new() { entity_id = Other, stage = 1, qinggong_type = type };
    }

    private IEnumerator RideElevator()
    {
        var platform = Client.Scene.SceneElevator.GetSceneElevator(Elevator)!.m_AttachTans!;
        // With an empty pos the other stands at the platform's own place, which is read anew at
        // each check, so the platform may move.
        yield return Tell(MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY,
            new PBMsgSceneEntityMobileGroundStateNotify { entity_id = Other, pos = new(), elevator_id = Elevator },
            () => _other.inMobileGround && IsAt(_other, platform.Position.X, platform.Position.Z));
        // While the other is on the platform, a plain position such as (50, 24) must not pull it
        // off.
        yield return Tell(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, new PBMsgSceneEntityPosUpdateNotify { entity_id = Other, pos = At(50, 24) },
            () => IsAt(_other, platform.Position.X, platform.Position.Z));

        const int NextElevator = 99;
        // A second platform made by code: the next notice must carry the other straight over to
        // it, without getting off in between.
        var next = new SceneObject("next platform").AddComponent<Client.Scene.SceneElevator>();
        (next.mElevatorId, next.m_AttachTans, next.Transform.Position) = (NextElevator, next.Transform, new Vector3(54, 10, 20));
        yield return Tell(MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY,
            new PBMsgSceneEntityMobileGroundStateNotify { entity_id = Other, pos = new(), elevator_id = NextElevator }, () => IsAt(_other, 54, 20));
        // No elevator_id is set, which means getting off.
        yield return Tell(MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY, new PBMsgSceneEntityMobileGroundStateNotify { entity_id = Other, pos = new() },
            () => !_other.inMobileGround && _other.updateHeight);
    }

    private IEnumerator MoveUser()
    {
        int me = User.entityID;
        // The user must not jump on a notice about itself, so the effect is that nothing happens.
        yield return Tell(MSGID_SCENE_JUMP_NOTIFY, new PBMsgSceneJumpNotify { entity_id = me }, () => !User.m_MoveModule.isJumping);
        yield return Tell(MSGID_SCENE_SAME_SCENE_TELEPORT_NOTIFY, new PBMsgSceneEntitySameSceneTeleportNotify { entity_id = me, position = At(44, 20) },
            () => IsAt(User, 44, 20) && _events[^1] == ClientEventID.CE_SameSceneTeleport);
        yield return Watch.Until(() => Server.Received.Count(MSGID_SCENE_SAME_SCENE_TELEPORT_READY_REPORT) == 1, "the server should hear that it is done");

        // What the server says during a transition counts, and not the place that waits for its end.
        Script("function CallMethodFromCS.GetSameSceneChangeTransitionTime() return 0.3 end");
        // With 0.3 seconds of transition the move is put off, and delayResetPos tells so; the
        // reset in the next notice must cancel it.
        yield return Tell(MSGID_SCENE_SAME_SCENE_TELEPORT_NOTIFY, new PBMsgSceneEntitySameSceneTeleportNotify { entity_id = me, position = At(48, 22) },
            () => User.delayResetPos);
        yield return Tell(MSGID_SCENE_RESET_POSITION_NOTIFY, new PBMsgSceneEntityPositionResetNotify { entity_id = me, position = At(44, 20) },
            () => IsAt(User, 44, 20));
        // Longer than the 0.3 seconds, so a delayed move to (48, 22) would have shown by now.
        yield return Watch.Seconds(0.5);
        Watch.Check(IsAt(User, 44, 20) && !User.delayResetPos, $"the player should stay where it was put last, not at {User.position}");
        Script("function CallMethodFromCS.GetSameSceneChangeTransitionTime() return 0 end");

        // Here the leap begins on the client itself, and a refusal from the server has to take it
        // back. The same goes for qingGongMoveType below.
        User.m_MoveModule.OnQingGong(1);
        Watch.Check(User.m_MoveModule.isQingGong, "the player should leap");
        yield return Tell(MSGID_SCENE_QINGGONG_RESPONSE, new PBMsgSceneQingGongRespnose { return_code = Refused }, () => !User.m_MoveModule.isQingGong);
        User.qingGongMoveType = EQingGongType.EQingGong_FindPath1;
        yield return Tell(MSGID_SCENE_QINGGONG_MOVE_RESPONSE, new PBMsgSceneQingGongMoveResponse { return_code = Refused },
            () => User.qingGongMoveType == EQingGongType.EQingGong_None);

        yield return Tell(MSGID_SCENE_MOVE_LIMIT_NOTIFY, new PBMsgSceneMoveLimitNotify { limit = true, cur_dir = true, angle = 30 },
            () => User.MoveLimitModule.IsLimit && Vector3.Distance(User.MoveLimitModule.forwardDir, Vector3.UnitX) < 0.01f);
        yield return Tell(MSGID_SCENE_MOVE_LIMIT_NOTIFY, new PBMsgSceneMoveLimitNotify(), () => !User.MoveLimitModule.IsLimit);
        // The last reset put the user at x = 44, so beyond 45 it has walked more than a metre.
        yield return Tell(MSGID_SCENE_MOVE_FORWARD_NOTIFY, new PBMsgSceneMoveForwardNotify { limit = true }, () => User.position.X > 45);
        yield return Tell(MSGID_SCENE_MOVE_FORWARD_NOTIFY, new PBMsgSceneMoveForwardNotify(), () => !User.IsJoystaickInput());
    }

    private IEnumerator LeadMountPet()
    {
        const int Carp = 2;
        var kind = new PBPetMainData { pet_entity_type = EPetEntityType.EPetEntity_Mount, mount_id = Carp, owner_role_id = _other.roleID };
        var record = new PBEntityData { entity_type = (uint)EEntityType.Pet, owner_id = Other, pet_main_data = kind, pos = At(50, 24) };
        int id = Server.World.Spawn(Me.Scene!, record).Id;
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(id) is { mInited: true }, "the mount pet should come");
        var pet = EntityManager.GetInstance().GetEntity<PetEntity>(id)!;
        yield return Tell(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, new PBMsgSceneEntityPosUpdateNotify { entity_id = id, pos = At(47, 26) },
            () => IsAt(pet, 47, 26));
    }

    private IEnumerator LeadAndStopPaths()
    {
        int me = User.entityID;

        // At a crawl no path ends by itself, however late a notice comes.
        float speed = User.m_MoveModule.moveSpeed;
        User.m_MoveModule.moveSpeed = 0.1f;
        User.AIController!.DoMoveAction(new Vector3(44, 10, 44));
        // The path leads to z = 44 but the mark lies at z = 10, on the other side of the user, so
        // a forward.Z below -0.9 shows that it now follows the mark.
        yield return Tell(MSGID_SCENE_HELP_FIND_PATH_RESPONSE, new PBMsgSceneHelpFindPathResponse { mark_position = At(44, 10) },
            () => User.IsFindingPath() && User.forward.Z < -0.9f);

        // Each of the two notices below ends the path, so a new one is begun before each.
        User.AIController.DoMoveAction(new Vector3(44, 10, 44));
        yield return Tell(MSGID_SCENE_RESET_POSITION_NOTIFY, new PBMsgSceneEntityPositionResetNotify { entity_id = me, position = At(50, 20) },
            () => !User.IsFindingPath() && IsAt(User, 50, 20));
        User.AIController.DoMoveAction(new Vector3(44, 10, 44));
        yield return Tell(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, new PBMsgSceneEntityPosUpdateNotify { entity_id = me, pos = At(56, 20), stop_find_path = true },
            () => !User.IsFindingPath() && IsAt(User, 56, 20));
        User.m_MoveModule.moveSpeed = speed;
    }

    private IEnumerator HideGroups()
    {
        // Pairs each way to hide entities with the call that brings them back and with those it
        // should hide, listed in the order user, other, guard, because SequenceEqual compares by
        // position. Sparing the type Player is expected to hide the user too: of these three only
        // the other stays.
        var entities = EntityManager.GetInstance();
        (Action Hide, Action Show, CharacterEntity[] Hidden)[] groups =
        [
            (entities.TalkNpcStartHidePlayer, entities.TalkNpcEndShowPlayer, [_other]),
            (() => entities.HideEntityExceptByEntityType(EEntityType.Player), entities.PartnerActionShowEnd, [User, _guard]),
            (() => entities.HideEntityExceptByEntityId(User.entityID), () => entities.RecoverEntityExceptByEntityId(User.entityID), [_other, _guard]),
            (() => entities.SetEntityActiveByNpcID(GuardRow, active: false), () => entities.SetEntityActiveByNpcID(GuardRow, active: true), [_guard]),
        ];
        foreach (var (hide, show, hidden) in groups)
        {
            hide();
            yield return Watch.Seconds(0.5);
            Watch.Check(Unseen().SequenceEqual(hidden), $"{hidden.Length} should be hidden, not {string.Join(' ', Unseen())}");
            show();
            yield return Watch.Seconds(0.5);
            // All must be back before the next pair, or its result would include what this one
            // hid.
            Watch.Check(!Unseen().Any(), $"all should be back, also {string.Join(' ', Unseen())}");
        }

        // Evaluated anew whenever it is enumerated, so each use reads the present state.
        IEnumerable<CharacterEntity> Unseen() => new CharacterEntity[] { User, _other, _guard }.Where(entity => !entity.trans!.Owner.IsActive);
    }

    private IEnumerator RideFerry()
    {
        User.StartTrafficMove(Ferry, backward: false, staTime: 0);
        yield return Watch.Require(() => User.m_InTrafficPath, "the ferry should leave");
        User.PauseTraffic(pause: true);
        // Two frames let the pause take hold before the place is noted, as the next check compares
        // it exactly.
        yield return Watch.Frames(2);
        Vector3 halt = User.position;
        yield return Tell(MSGID_SCENE_TRAFFIC_PAUSE_NOTIFY, new PBMsgSceneTrafficPauseNotify { pause = true }, () => User.position == halt);
        // pause is unset, so the ride goes on; more than a metre cannot be a leftover of the halt.
        yield return Tell(MSGID_SCENE_TRAFFIC_PAUSE_NOTIFY, new PBMsgSceneTrafficPauseNotify(), () => Vector3.Distance(User.position, halt) > 1);

        _other.StartTrafficMove(Ferry, backward: false, staTime: 0);
        // Set by hand as if the other waited at node 0; after the notice a negative number shows
        // that it waits no more.
        _other.m_TrafficModule!.m_WaitGuideNode = 0;
        yield return Tell(MSGID_SCENE_GUIDE_TRAFFIC_RECOVER_NOTIFY, new PBMsgSceneGuideTrafficRecoverNotify { entity_id = Other },
            () => _other.m_TrafficModule is { m_WaitGuideNode: < 0 });
    }

    /// <summary>Sends a notice, waits for a mark behind it, and then for its effect. So a notice that must change nothing is checked too.</summary>
    private IEnumerator FillThePond()
    {
        var pond = new SceneObject("pond");
        pond.AddComponent<WaterLevelControl>().water_heights = [1, 5];
        new SceneObject("functions").AddComponent<SceneParamFunction>().scene_node_list = [pond];
        // The first part of the parameter, 1, picks the second height, 5; index 0 would give 1.
        yield return Tell(MSGID_SCENE_PARAM_FUNCTION_NOTIFY,
            new PBMsgSceneParamFunctionNotify { receiver_name = "pond", function_name = "SetHeight", function_param = "1;false" },
            () => pond.Transform.Position.Y == 5);
    }

    /// <summary>What the server stages during the load is about this scene, and must not wait for the next.</summary>
    private IEnumerator HearDuringReload()
    {
        const int SlowMotion = 11;
        SceneResManager.GetInstance().ReloadScene();
        Me.Send(MSGID_SCENE_CINEMA_PLAY_NOTIFY, new PBMsgSceneCinemaPlayNotify { cinema_type = SlowMotion, param = "0.5" });
        yield return Watch.Require(() => TimeScale.Current == 0.5f, "the slow motion should begin once the scene is loaded anew");
        // Back to normal speed, or the last check for 1 could not tell a new slow motion from this
        // one.
        EntityManager.GetInstance().ResetSceneTimeScale();

        SceneResManager.GetInstance().ReloadScene();
        Me.Send(MSGID_SCENE_CINEMA_PLAY_NOTIFY, new PBMsgSceneCinemaPlayNotify { cinema_type = SlowMotion, param = "0.5" });
        // This time another scene takes over before the notice has had its effect, so it must be
        // dropped with the old scene.
        Server.World.SwitchScene(Me, Town);
        yield return StandIn(Town);
        Watch.Check(TimeScale.Current == 1, "what a scene had yet to show should not follow the player into the next");
    }

    /// <summary>
    /// Notices are handled in order, so once the player's growth_time equals the new mark, the
    /// notice before it has been handled. The effect is tried only then, which lets a condition
    /// that holds from the start, such as a target that stays, still prove something. An effect
    /// that takes time is polled each frame for up to 6 seconds of game time; after that the check
    /// fails with the mark and the id in its message.
    /// </summary>
    private IEnumerator Tell(Enum id, WireRecord notice, Func<bool> effect)
    {
        Me.Send(id, notice);
        Me.Send(MSGID_SCENE_GROWTH_TIME_NOTIFY, new PBMsgSceneGrowthTimeNotify { entity_id = Me.Id, growth_time = ++_marks });

        // Both in one frame: on a busy machine a jump could be over before the mark is here.
        LetServerAnswer();
        yield return Watch.Require(() => User.pbEntityData!.growth_time == _marks, $"{id} should arrive");
        yield return null;

        // Once a notice is here, its effect depends on game time only.
        const double LongestEffect = 6;
        for (double limit = Time.Now + LongestEffect; !effect() && Time.Now < limit;)
            yield return null;
        Watch.Check(effect(), $"notice {_marks}, {id}, should have its effect");
    }

    /// <summary>
    /// Height 10 is that of the spawn points in Steps.
    /// </summary>
    private static PBPosition At(float x, float z) => WorldEntity.ToMessage(new Vector3(x, 10, z));

    /// <summary>
    /// Compares places on the ground within 0.1; height is left out, so standing on a platform does
    /// not disturb it.
    /// </summary>
    private static bool IsAt(BaseEntity entity, float x, float z) => Vector2.Distance(entity.position.XZ(), new Vector2(x, z)) < 0.1f;
}
