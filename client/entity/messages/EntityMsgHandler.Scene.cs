/*
 * Keeps the client's set of entities in step with what the server says is in view, and carries out
 * a change of scene. AddRecords takes in new records for both purposes and sorts them between
 * EntityManager and ChunkManager, while leaving view removes an id from both. On a scene change
 * the local player is kept and placed, everything else is removed, the new scene is loaded, and
 * only then are its entities added. The remaining handlers pass a message on to the manager,
 * entity or scene script that it concerns.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// Entities that come into view and leave it, and the change of scene.
public sealed partial class EntityMsgHandler
{
    private static void OnEntityInEyeshotNotify(PBMsgSceneEntityInEyeshotNotify message) => AddRecords(message.entity_list);

    private static void OnEntityOutEyeshotNotify(PBMsgSceneEntityOutEyeshotNotify message)
    {
        // The message gives bare ids and does not say which manager holds them, so each id is
        // removed from both.
        foreach (int entityID in message.entity_id)
        {
            EntityManager.GetInstance().RemoveEntity(entityID);
            ChunkManager.instance.RemoveHomelandObject(entityID);
        }
    }

    /// <summary>
    /// Without a local player the whole message is dropped, its entity list included.
    /// </summary>
    private static void OnSwitchSceneNotify(PBMsgSceneSwitchSceneNotify message)
    {
        var entities = EntityManager.GetInstance();
        if (entities.userEntity is not { } user)
            return;

        StepOrder.Run(EMoment.Notice);
        // Taken before PlaceForScene moves the player, because LoadScene needs the place that was
        // left and not the new one.
        Vector3 lastPlace = user.position;
        Vector3 sent = message.pos.ToVector3();
        Vector3 place = new(EntityManager.FiniteOrZero(sent.X), EntityManager.FiniteOrZero(sent.Y), EntityManager.FiniteOrZero(sent.Z));
        if (message.pos != null)
            PlaceForScene(user, message.scene_id, place, EntityManager.FiniteOrZero(message.angle));
        // Runs also when the message has no position and the player has not been moved.
        EndActions(user);

        // Has to come before AddRecords below, or the entities of the new scene would be removed
        // with the old ones.
        entities.RemoveAllEntityNoUser();
        ChunkManager.instance.RemoveAllHomelandObject();
        CallLuaMethodManager.OnChangeScene();

        // Both values are set before LoadScene, so they already describe the new scene when
        // loading starts.
        var scenes = GameSceneManager.GetInstance();
        (scenes.server_create_time, scenes.has_chunk) = (message.create_time, message.has_chunk);
        scenes.LoadScene(message.scene_id, lastPlace);
        SwitchLineManager.GetInstance().SetCurrentLine(message.line_id);
        ScreenPromptManager.GetInstance().ClearAttackCount();

        AddRecords(message.entity_list);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Change_Scene, isImmediately: false);
    }

    /// <summary>
    /// For a place of (10, 0, 20) in scene 7, m_WaitFixTeleportHeight becomes 7: it holds the scene
    /// whose height is still to be found, not a height. The player is put at height 0 meanwhile.
    /// </summary>
    private static void PlaceForScene(UserEntity user, int sceneID, Vector3 place, float angle)
    {
        // Getting off puts a passenger where its driver is, and so comes first.
        if (user.IsUnderControlDrive())
            user.SetMultiMountRest(user.m_DriverEntityID, change_data: true);

        // A height of exactly 0 says that the server does not know the ground there.
        if (place.Y == 0)
            user.m_WaitFixTeleportHeight = sceneID;

        // Placing comes first, then the state is forced. Clearing m_DelayResetPos ends the mark
        // that a same-scene teleport sets while its transition runs.
        user.ForceResetPostion(place, angle, speed: 0, isInitAngle: false, checkJump: false);
        user.mStateManager.SetState(EAniStateType.ZhanLi, force: true);
        user.m_DelayResetPos = false;
        user.m_EnableManualOperation = true;
        user.AIController?.OnSceneStartChange(sceneID);
        UserController.enableRaycast = true;
    }

    /// <summary>
    /// Shared with OnUserTeleported, so a step added here also applies to teleports within a scene.
    /// </summary>
    private static void EndActions(UserEntity user)
    {
        user.m_MoveModule.EndAirborne();
        user.m_UseSkillModule?.ClearSkillCache();
    }

    /// <summary>
    /// The homeland flag is tested first, so the kind of such a record plays no part. With a local
    /// player of id 100, a record of kind User with id 205 is logged and skipped, while one with id
    /// 100 goes to AddEntity. While there is no local player, a record of kind User is accepted,
    /// which is how the first one can come in.
    /// </summary>
    private static void AddRecords(List<PBEntityData> records)
    {
        var entities = EntityManager.GetInstance();
        foreach (var record in records)
        {
            // A record that names no kind reads as the local player's kind, and would take the player's place.
            if (record.homeland_object)
                ChunkManager.instance.AddHomelandObject(record);
            else if ((EEntityType)record.entity_type == EEntityType.User && entities.userEntity != null && record.entity_id != entities.userEntityID)
                Log.Warning($"The record of entity {record.entity_id} names no kind and is ignored.");
            else
                entities.AddEntity(record.entity_id, (EEntityType)record.entity_type, record);
        }
    }

    /// <summary>
    /// A failing return code ends here, so neither the client's listeners nor the scripts hear that
    /// the scene is ready.
    /// </summary>
    private static void OnEnterReadyResponse(PBMsgSceneEnterReadyResponse message)
    {
        if (!NetManager.HandleReturnCode(message.return_code))
            return;

        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_SceneEnter_Ready, isImmediately: false);
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_SceneEnter_Ready);
    }

    private static void OnPreloadNotify(PBMsgScenePreloadNotify message) => PreloadResManager.GetInstance().OnAIPreloadRes(message.pre_cinema, message.pre_fx);

    private static void OnBulletDestroyNotify(PBMsgBulletDestroyNotify message)
        => EntityManager.GetInstance().GetEntity<BulletEntity>(message.entity_id)?.OnDestroy();

    /// <summary>
    /// The receiver is chosen by name if the message has one, and otherwise by index. Without a
    /// SceneParamFunction in the scene the call is logged as an error and lost.
    /// </summary>
    private static void OnParamFunctionNotify(PBMsgSceneParamFunctionNotify message)
    {
        if (SceneParamFunction.instance is not { } functions)
            Log.Error("服务器发送了数据,但是场景中没有挂SceneParamFunction脚本");
        else if (string.IsNullOrEmpty(message.receiver_name))
            functions.DoSceneParamFunction(message.receiver_index, message.function_name, message.function_param);
        else
            functions.DoSceneParamFunction(message.receiver_name, message.function_name, message.function_param);
    }
}
