using System.Numerics;
using PBProto;

namespace Client.Entity;

// The server puts an entity elsewhere in its scene.
public sealed partial class EntityMsgHandler
{
    /// <summary>Seconds after which the rest of the client hears of the local player's teleport.</summary>
    private const float TeleportEventDelay = 0.1f;

    private static ClientEventManager Events => ClientEventManager.GetInstance();

    private static void OnEntityPositionResetNotify(PBMsgSceneEntityPositionResetNotify message)
    {
        if (message.position == null || Character(message.entity_id) is not { } entity)
            return;
        entity.m_ServerPlacings++;
        entity.ForceResetPostion(PlaceOf(message.position), Finite(message.angle), Finite(message.speed));
        if (entity is not UserEntity user)
            return;
        user.m_DelayResetPos = false;
        StopPath(user, EPathStopType.EPathStop_ServerForceUpdatePos);
        user.m_UseSkillModule?.ClearSkillCache();
    }

    /// <summary>Where the scripts show a transition, the entity moves when that has covered the picture.</summary>
    private static void OnEntitySameSceneTeleportNotify(PBMsgSceneEntitySameSceneTeleportNotify message)
    {
        if (message.position == null || Character(message.entity_id) is not { } entity)
            return;
        bool wasPassenger = entity.IsUser() && entity.IsUnderControlDrive();
        if (wasPassenger)
            entity.LeaveDriver();
        (Vector3 place, float angle, float speed) = (PlaceOf(message.position), Finite(message.angle), Finite(message.speed));
        float transition = CallLuaMethodManager.GetSameSceneChangeTransitionTime();
        int placing = ++entity.m_ServerPlacings;
        (entity as UserEntity)?.m_DelayResetPos = transition > 0;
        if (transition > 0)
        {
            Events.PushEvent(ClientEventID.CE_Entity_ForceResetPos, isImmediately: false, transition, message.entity_id, place, angle, speed,
                Entities.SceneNumber, placing);
        }
        else
        {
            entity.ForceResetPostion(place, angle, speed, isInitAngle: true, message.check_jump);
        }

        if (entity is UserEntity user)
            OnUserTeleported(user);
        Send(SCENE_MOD_MSGID.MSGID_SCENE_SAME_SCENE_TELEPORT_READY_REPORT, new PBMsgSceneEntitySameSceneTeleportReadyReport());

        // Until it has heard of both, the server takes a passenger to be where its driver is.
        if (wasPassenger)
            entity.SendMoveReport(force: true);
    }

    private static void OnUserTeleported(UserEntity user)
    {
        Events.PushEvent(ClientEventID.CE_SameSceneTeleport, isImmediately: false, TeleportEventDelay);
        Events.PushEventToLua(ClientEventID.CE_SameSceneTeleport, isImmediately: true);

        // Also when the placing itself still waits for a transition.
        user.m_MoveModule.FlyAbort();
        EndActions(user);
        if (GameSceneManager.GetInstance().is_bangpai_boss)
            PutCameraBehind(user);
    }

    private static void PutCameraBehind(UserEntity user)
    {
        float yaw = Angles.Positive(Rotations.ToEuler(user.rotation).Y);
        CameraControl.instance?.ChangeCameraParam(isSmooth: false, angle_x: yaw, angle_y: 0, EIgnoreAngleType.EIgnoreAngle_Y);
        if (user.IsPVPOrPVE())
            user.InitFightCamera();
        else
            user.ClearFightCameraChange();
    }
}
