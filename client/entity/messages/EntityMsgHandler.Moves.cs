/*
 * Applies the server's movement messages to entities that it looks up by id. A handler finds its
 * target through Character, Other or User, drops the message when there is none, cleans the
 * numbers with PlaceOf and Finite, and passes them to the entity or one of its modules. Riding a
 * platform is a state of the entity: BoardElevator and LeavePlatform switch its moving ground and
 * its height updates together, and the position handlers test mInMobileGround to decide which of
 * them may place it. Mount pets take a separate path, since they are given a place to follow
 * instead of a move state.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// How the server moves entities: their walks, jumps and leaps, their rides on platforms, and the limits that it sets the local player.
public sealed partial class EntityMsgHandler
{
    private static EntityManager Entities => EntityManager.GetInstance();
    /// <summary>
    /// Null while there is no local player, so handlers reach it through a null check and a message
    /// then has no effect.
    /// </summary>
    private static UserEntity? User => Entities.userEntity;

    private static void OnEntityPosUpdateNotify(PBMsgSceneEntityPosUpdateNotify message)
    {
        // A missing position has to be dropped here, because PlaceOf would turn it into the origin
        // and send the entity there. A pet on a platform is placed by
        // OnEntityMobileGroundStateNotify instead.
        if (message.pos == null || Character(message.entity_id) is not { } entity || (entity.IsPet() && entity.mInMobileGround))
            return;
        Vector3 place = PlaceOf(message.pos);
        if (entity.IsPet() && entity is PetEntity { m_EPetEntityType: EPetEntityType.EPetEntity_Mount } pet)
        {
            // Only the follow target and the facing change here. The return keeps SetMoveState
            // from moving the pet as well.
            LeadMountPet(pet, place, message.angle);
            return;
        }

        // The body keeps facing its killer.
        if (entity is NPCEntity { rotateAfterDie: true } && entity.IsNpc() && entity.IsDead())
            return;

        // The server moves robots without knowing the ground.
        if (entity.IsRobot() || entity.IsRobotPet())
            place.Y = Zk_Utils.ComputePosHeight(place, ref CharacterEntity.s_Ray, Zk_Utils.ComputeUserPosHeightMask, getTag: false, out _, out _);
        // A player on a platform gets its place from the platform message, so a world position
        // must not compete with it. Other characters that reach this point are still moved.
        if (!(entity.IsPlayer() && entity.mInMobileGround))
        {
            Vector3 flyDir = message.fly_dir is { } dir ? new(Finite(dir.x), Finite(dir.y), Finite(dir.z)) : Vector3.Zero;
            entity.SetMoveState(place, Finite(message.angle), Finite(message.speed), flyDir, Finite(message.move_angle));
        }
        // Stands outside the block above, so the local player's path also stops while it rides a
        // platform.
        if (entity is UserEntity user && message.stop_find_path)
            StopPath(user, EPathStopType.EPathStop_ServerUpdatePos);
    }

    /// <summary>The place is measured from the platform. A move angle of 0 says that the entity stands.</summary>
    private static void OnEntityMobileGroundStateNotify(PBMsgSceneEntityMobileGroundStateNotify message)
    {
        if (message.pos == null || Character(message.entity_id) is not { } entity)
            return;
        // An id of zero or less means that the entity is on no platform; the position in such a
        // message is not used.
        if (message.elevator_id <= 0)
        {
            LeavePlatform(entity);
            return;
        }

        // The server doesn't announce that an entity has left a platform when it steps straight onto the next.
        if (entity.m_ElevatarId != message.elevator_id && !BoardElevator(entity, message.elevator_id) && !entity.mInMobileGround)
            return;

        if (entity.IsMountPetEntity() && entity is PetEntity pet)
        {
            MoveMountPetOnPlatform(pet, message);
        }
        else if (entity.trans is { } model)
        {
            // The local position is written first so that the model's parent turns it into a world
            // position, which MoveOnPlatform needs. With the model under an unrotated, unscaled
            // platform at (100, 20, 0), a message place of (1, 0, 2) reads back as (101, 20, 2).
            model.LocalPosition = PlaceOf(message.pos);
            MoveOnPlatform(entity, model.Position, message);
        }
    }

    /// <summary>
    /// Other returns null for the local player, so its own jump is not started a second time by the
    /// server's echo.
    /// </summary>
    private static void OnJumpNotify(PBMsgSceneJumpNotify message) => Other(message.entity_id)?.m_MoveModule.JumpUp(message.jump_state);

    private static void OnQingGongNotify(PBMsgSceneQingGongNotify message)
    {
        if (Other(message.entity_id)?.m_MoveModule is not { } moves)
            return;
        // Up is accepted whether or not a leap is running, and carries the stage to start. The
        // other states only alter a leap in progress: ForceFall ends it, None is ignored, and the
        // rest switch its stage type.
        if (message.qinggong_type == EQingGongStateType.EQingGongState_Up)
            moves.OnQingGong(message.stage);
        else if (moves.isQingGong && message.qinggong_type == EQingGongStateType.EQingGongState_ForceFall)
            moves.ForceStopQingGong();
        else if (moves.isQingGong && message.qinggong_type != EQingGongStateType.EQingGongState_None)
            moves.EnterNewStageType(message.qinggong_type);
    }

    private static void OnQingGongMoveNotify(PBMsgSceneQingGongMoveNotify message) => Other(message.entity_id)?.qingGongMoveType = message.qg_move_type;

    private static void OnQingGongResponse(PBMsgSceneQingGongRespnose message)
    {
        // A code other than 0 is a refusal, so the leap that the local player is already
        // performing is broken off. A code of 0 needs no action.
        if (message.return_code != 0 && User?.m_MoveModule is { isQingGong: true } moves)
            moves.ForceStopQingGong();
    }

    private static void OnQingGongMoveResponse(PBMsgSceneQingGongMoveResponse message)
    {
        // A refusal clears the move type of the local player; on success the current value stays.
        if (message.return_code != 0)
            User?.qingGongMoveType = EQingGongType.EQingGong_None;
    }

    private static void OnMoveLimitNotify(PBMsgSceneMoveLimitNotify message)
    {
        if (User is not { m_MoveLimitModule: var limit } user)
            return;
        // The cases are tried in order: lifting the limit, a line from where the player stands,
        // then a line between two given points. For cur_dir, a player at (10, 0, 5) facing (0, 0,
        // 1) gets a line from there to (10, 0, 6). If a point is missing in the last case, the
        // limit in force stays as it was.
        if (!message.limit)
            limit.UnLimit();
        else if (message.cur_dir)
            limit.SetLineLimit(user.position, user.position + user.forward, Finite(message.angle), message.stay);
        else if (message is { start_point: { } start, end_point: { } end })
            limit.SetLineLimit(PlaceOf(start), PlaceOf(end), Finite(message.angle), message.stay);
    }

    private static void OnMoveForwardNotify(PBMsgSceneMoveForwardNotify message) => User?.m_UserController?.m_ForceMoveForwardSticking = message.limit;

    private static void OnTrafficPauseNotify(PBMsgSceneTrafficPauseNotify message) => User?.PauseTraffic(message.pause);

    private static void OnGuideTrafficRecoverNotify(PBMsgSceneGuideTrafficRecoverNotify message) => Other(message.entity_id)?.RecoverTrafficByGuide();

    private static void OnHelpFindPathResponse(PBMsgSceneHelpFindPathResponse message)
    {
        // The path goes on only when HandleReturnCode accepts the code.
        if (NetManager.HandleReturnCode(message.return_code))
            User?.AIController?.ContinueFindingPath(message.mark_position);
    }

    /// <summary>
    /// Returns false when the platform or its attach transform can't be found. The caller then
    /// drops the message, unless the entity is still on moving ground.
    /// </summary>
    private static bool BoardElevator(CharacterEntity entity, int elevatorID)
    {
        if (SceneElevator.GetSceneElevator(elevatorID)?.m_AttachTans.OrNull() is not { } platform)
            return false;
        entity.SetInMobileGround(inMobileGround: true, platform);
        // The platform now decides the height, so the entity's own height updates are turned off
        // until LeavePlatform.
        entity.updateHeight = false;
        return true;
    }

    private static void LeavePlatform(CharacterEntity entity)
    {
        // Without this test, a message for an entity that rides nothing would still turn its
        // height updates on.
        if (!entity.mInMobileGround)
            return;
        entity.SetInMobileGround(inMobileGround: false, groundTran: null);
        // Turns height updates back on for all but mount pets, which keep the value they have:
        // false stays false for them, but becomes true for a player.
        entity.updateHeight |= !entity.IsMountPetEntity();
    }

    private static void MoveOnPlatform(CharacterEntity entity, Vector3 inWorld, PBMsgSceneEntityMobileGroundStateNotify message)
    {
        // A moving entity is handed to SetMoveState with the world position. The cases below are
        // for one that stands.
        if (message.move_angle != 0)
        {
            entity.SetMoveState(inWorld, Finite(message.angle), Finite(message.speed), Vector3.Zero, Finite(message.move_angle));
            return;
        }
        if (!entity.IsInTheAir)
        {
            entity.ForceResetPostion(inWorld, Finite(message.angle), speed: 0, isInitAngle: false, checkJump: true);
            return;
        }

        // The server tells the place in each frame of a jump. ForceResetPostion would end the jump.
        entity.SetPosition(inWorld);
        // ForceResetPostion is bypassed in the air, so the facing, the standing state and the zero
        // speed are set by hand.
        entity.forward = Zk_Utils.RadianToVector3(Finite(message.angle));
        entity.m_MoveModule.OnStand();
        entity.m_MoveModule.curRealSpeed = 0;
    }

    private static void MoveMountPetOnPlatform(PetEntity pet, PBMsgSceneEntityMobileGroundStateNotify message)
    {
        if (message.move_angle != 0)
        {
            pet.m_AutoFollow = true;
            // The place is passed on as measured from the platform, without the change to world
            // space that other entities get.
            LeadMountPet(pet, PlaceOf(message.pos), message.angle);
            return;
        }
        // A standing pet is put on its spot directly, then its following is stopped so that it
        // doesn't walk on to an older target.
        pet.trans?.LocalPosition = PlaceOf(message.pos);
        pet.StopMountPetFollow();
    }

    private static void LeadMountPet(PetEntity pet, Vector3 place, float angle)
    {
        // Sets a target, not a position: the pet turns at once but is not moved here.
        pet.followPosition = place;
        pet.forward = Zk_Utils.RadianToVector3(Finite(angle));
    }

    private static void StopPath(UserEntity user, EPathStopType code)
    {
        // Scripts hear of the stop only if a path was running, so this is tested before Stop ends
        // it. Stop is called in either case.
        if (user.IsFindingPath())
            CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_OnStopFindingPath);
        user.AIController?.Stop(code);
    }

    private static CharacterEntity? Character(int entityID) => Entities.GetEntity<CharacterEntity>(entityID);

    /// <summary>The character, unless it is the local player, who is not told of its own moves.</summary>
    private static CharacterEntity? Other(int entityID) => Character(entityID) is { } entity and not UserEntity ? entity : null;

    /// <summary>Moves are passed on from other clients, and a number that is not finite would spread to the colliders that all share.</summary>
    private static float Finite(float number) => EntityManager.FiniteOrZero(number);

    /// <summary>
    /// Each axis is cleaned by itself, so (NaN, 3, 5) becomes (0, 3, 5). A null gives the origin,
    /// so callers that must tell the two apart test for null first.
    /// </summary>
    private static Vector3 PlaceOf(PBPosition? pos) => pos == null ? Vector3.Zero : new(Finite(pos.x), Finite(pos.y), Finite(pos.z));
}
