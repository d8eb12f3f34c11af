/*
 * Passes the server's chunk messages on to ChunkManager and sends the client's requests.
 * RegisterMsgHandler ties message ids to handlers and has to run before anything is heard.
 * Handlers that change blocks, rooms or models forward the fields to the one ChunkManager, while
 * the others start effects, sounds or an animation state. The Send methods wrap their arguments in
 * a request and return at once. No open request is remembered here: a load answer is matched by
 * the chunk index it carries, and ends in AddChunk or RejectChunk.
 */
using System.Numerics;
using PBProto;
using Solen.MsgHandle;
using static PBProto.CHUNK_MOD_MSGID;

namespace Client.Homeland;

/// <summary>The messages about the homeland's blocks. The rest of the module is heard by the scripts.</summary>
public sealed class ChunkMsgHandler : MsgHandlerBase
{
    private static ChunkManager World => ChunkManager.instance;

    public override void RegisterMsgHandler()
    {
        On<PBMsgChunkLoadResponse>(MSGID_CHUNK_LOAD_RESPONSE, OnLoadResponse);
        // ChunkManager takes a block type as a byte, so the message's number is narrowed here;
        // only 0 to 255 come through unchanged.
        On<PBMsgChunkBlockChangeNotify>(MSGID_CHUNK_BLOCK_CHANGE_NOTIFY, static cell => World.ChangeBlock(cell.x, cell.y, cell.z, (byte)cell.block));
        On<PBMsgChunkPutBlockResponse>(MSGID_CHUNK_PUT_BLOCK_RESPONSE, OnPutBlockResponse);
        On<PBMsgChunkBrokenBlockAddNotify>(MSGID_CHUNK_BROKEN_BLOCK_ADD_NOTIFY, OnBrokenBlockAdd);
        On<PBMsgChunkBrokenBlockChangeNotify>(MSGID_CHUNK_BROKEN_BLOCK_CHANGE_NOTIFY, OnBrokenBlockChange);
        On<PBMsgChunkBrokenBlockDeleteNotify>(MSGID_CHUNK_BROKEN_BLOCK_DELETE_NOTIFY, static cell => World.DeleteBrokenBlock(cell.x, cell.y, cell.z));
        On<PBMsgChunkBuildRoomNotify>(MSGID_CHUNK_BUILD_ROOM_NOTIFY, static notice => World.AddBuildRoomFx(notice.room));
        On<PBMsgChunkAddVoxelModelNotify>(MSGID_CHUNK_ADD_VOXEL_MODEL_NOTIFY, static notice => World.AddVoxelModel(notice.sheet_id));
        On<PBMsgChunkRemoveVoxelModelNotify>(MSGID_CHUNK_REMOVE_VOXEL_MODEL_NOTIFY, static notice => World.RemoveVoxelModel(notice.sheet_id));
        On<PBMsgChunkDestroyErrorFxNotify>(MSGID_CHUNK_DESTROY_ERRR_FX_NOTIFY, OnDestroyErrorFx);
        On<PBMsgChunkHomelandSceneInfoNotify>(MSGID_CHUNK_HOMELAND_SCENE_INFO_NOTIFY, OnSceneInfo);
        // Adds to the marks that are already there, unlike OnSceneInfo, which replaces them.
        On<PBMsgChunkRepairBlockAddNotify>(MSGID_CHUNK_REPAIR_BLOCK_ADD_NOTIFY, static notice => AddRepairBlock(notice.block));
        // Goes straight to NetManager, whose callback takes two arguments. Both are dropped,
        // because the arrival of the message is all that counts.
        NetManager.GetInstance().Register<PBMsgChunkDurabilityZeroNotify>((int)MSGID_CHUNK_DURABILITY_ZERO_NOTIFY, static (_, _) => OnDurabilityZero());
    }

    public static void SendLoadChunkRequest(int index) => SendToServer((int)MSGID_CHUNK_LOAD_REQUEST, new PBMsgChunkLoadRequest { index = index });

    public static void SendUnLoadChunkRequest(int index) => SendToServer((int)MSGID_CHUNK_UNLOAD_REQUEST, new PBMsgChunkUnloadRequest { index = index });

    public static void SendChangeBlockRequest(int x, int y, int z, byte block)
        => SendToServer((int)MSGID_CHUNK_BLOCK_CHANGE_REQUEST, new PBMsgChunkBlockChangeRequest { x = x, y = y, z = z, block = block });

    /// <summary>
    /// Takes a position in floats, where SendChangeBlockRequest takes whole cells. The answer comes
    /// to OnPutBlockResponse, which gives only the feedback and changes no block.
    /// </summary>
    public static void SendPutBlockRequest(float x, float y, float z, EDirectionType dir, int packPos)
        => SendToServer((int)MSGID_CHUNK_PUT_BLOCK_REQUEST, new PBMsgChunkPutBlockRequest { x = x, y = y, z = z, dir = dir, pack_pos = packPos });

    /// <summary>An answer that names no chunk ends nothing; its request runs into the time-out.</summary>
    public static void OnLoadResponse(PBMsgChunkLoadResponse response)
    {
        if (response.chunk is not { } chunk)
            return;
        // Tested after the chunk, because a refusal can only be passed on with an index: code 5
        // for chunk 12 rejects chunk 12 and leaves the others alone.
        if (response.return_code != 0)
        {
            World.RejectChunk(chunk.index, $"the server refused it with {response.return_code}");
            return;
        }

        try
        {
            // The payload is unpacked while the arguments are evaluated, so damaged data throws
            // before AddChunk is entered. A missing payload is unpacked as an empty array.
            World.AddChunk(chunk.index, chunk.x, chunk.z, CompressUtility.DecompressBytes(chunk.block ?? []), chunk.broken_block);
        }
        catch (InvalidDataException damage)
        {
            World.RejectChunk(chunk.index, $"it cannot be unpacked ({damage.Message})");
        }
    }

    /// <summary>
    /// Takes the enum and casts it once, so that the table above stays free of casts.
    /// </summary>
    private static void On<T>(CHUNK_MOD_MSGID id, Action<T> handler) where T : WireRecord, new()
        => Register((int)id, handler);

    private static void OnBrokenBlockAdd(PBMsgChunkBrokenBlockAddNotify notice)
    {
        // A notice without a block is dropped.
        if (notice.broken_block is { } broken)
            World.AddBrokenBlock(broken.x, broken.y, broken.z, broken.hp);
    }

    private static void OnBrokenBlockChange(PBMsgChunkBrokenBlockChangeNotify notice)
    {
        if (notice.broken_block is { } broken)
            World.ChangeBrokenBlock(broken.x, broken.y, broken.z, broken.hp);
    }

    private static void OnSceneInfo(PBMsgChunkHomelandSceneInfoNotify notice)
    {
        // The notice carries the whole list. Without clearing first, cells that are missing from
        // the new list would stay marked.
        World.ClearRepairBlock();
        notice.repair_block.ForEach(AddRepairBlock);
    }

    /// <summary>
    /// Accepts null because both callers hand over message fields unchecked.
    /// </summary>
    private static void AddRepairBlock(PBRepairBlock? block)
    {
        if (block != null)
            World.AddRepairBlock(block.x, block.y, block.z);
    }

    /// <summary>
    /// Does nothing while there is no user entity or it has no state manager.
    /// </summary>
    private static void OnDurabilityZero()
        => EntityManager.GetInstance().userEntity?.mStateManager?.SetState(EAniStateType.DurabilityZero, force: true, EAllowMoveType.None);

    private static void OnDestroyErrorFx(PBMsgChunkDestroyErrorFxNotify notice)
    {
        // An entity id other than 0 plays the effect on that entity, and the position is then
        // ignored. Otherwise half a unit is added on each axis to reach the middle of the cell:
        // (3, 1, 7) becomes (3.5, 1.5, 7.5).
        if (notice.entity_id != 0)
            ScreenPromptManager.GetInstance().PlaySceneFx(notice.fx, notice.entity_id);
        else
            ScreenPromptManager.GetInstance().PlaySceneFx(notice.fx, new Vector3(notice.x, notice.y, notice.z) + new Vector3(0.5f));
    }

    private static void OnPutBlockResponse(PBMsgChunkPutBlockResponse response)
    {
        if (response.return_code != 0 || EntityManager.GetInstance().userEntity is not { mStateManager: not null } user)
            return;

        // Played before the item is looked up, so an item without a sheet entry still gets the
        // animation effects and lacks only sound and put effect.
        AnimationFxManager.GetInstance().PlayAnimationFxSetByID(user.entityID, SettingMgr.GetInstance().GetLayDownAfxId());
        if (SheetCfgManager.GetInstance().GetSheetConfigByID<CfgItemSheet>(response.item_id)?.homeland is not { } item)
            return;

        var place = new Vector3(response.x, response.y, response.z);
        if (item.sound_id != 0)
            SoundManager.GetInstance().PlaySound(item.sound_id, isUser: true, pos: place);
        // The effect plays one unit below the place: for y = 5 it is shown at y = 4.
        if (item.put_fx.Length > 0)
            ScreenPromptManager.GetInstance().PlaySceneFx(item.put_fx, place - Vector3.UnitY);
    }
}
