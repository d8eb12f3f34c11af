using System.Numerics;
using PBProto;

namespace Client.Scene;

// Finds the position to which the player must walk to meet a creature. The creature may be in another scene or too far away to be visible.
public sealed partial class GameSceneManager
{
    /// <summary>Finds the position of a creature by the id of its row. If the creature isn't in the scene, uses its position in the tables.</summary>
    /// <param name="auto_target">Whether the creature becomes the player's target if it exists in the scene.</param>
    public static bool GetTrackPosition(int sceneId, int npcId, out Vector3 targetPos, bool auto_target)
    {
        targetPos = Vector3.Zero;
        if (IsPresent(sceneId) && EntityManager.GetInstance().GetEntityBySheetID(npcId) is { } entity)
        {
            targetPos = Track(entity, auto_target);
            return true;
        }

        if (SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(npcId) is { creature_type: ECreatureType.ECreature_ClientNpc })
        {
            var local = ClientEntityManager.GetInstance().GetClientEntity(npcId);
            if (local != null)
                targetPos = OnGround(local.m_Position);
            return local != null;
        }

        if (SceneRowOrTell(sceneId) is not { } row)
            return false;
        return Locate(row, SearchTrackCreator(row, npcId, StartOfWalk(row)), out targetPos) || LocateSceneObject(row, npcId, out targetPos) || TellNoSuchNpc();
    }

    /// <summary>Does the same with the nickname of a creature or of its group.</summary>
    /// <param name="sheet_id">The id of the creature's row; 0 when nothing is found.</param>
    public static bool GetTrackPosition(int sceneId, string npcNickName, out Vector3 targetPos, out int sheet_id, bool auto_target)
    {
        (targetPos, sheet_id) = (Vector3.Zero, 0);
        if (IsPresent(sceneId) && EntityManager.GetInstance().GetEntityByNickName(npcNickName, canGroupFit: true) is { } entity)
        {
            (targetPos, sheet_id) = (Track(entity, auto_target), entity.GetSheetID());
            return true;
        }

        if (SceneRowOrTell(sceneId) is not { } row)
            return false;
        var placed = SearchTrackCreator(row, npcNickName, StartOfWalk(row));
        sheet_id = placed?.sheet_id ?? 0;
        return Locate(row, placed, out targetPos) || TellNoSuchNpc();
    }

    public static CfgCreatureInfo? SearchTrackCreator(CfgSceneSheet? sceneSheet, int npcSheetId, Vector3 fromPos)
        => BestPlacement(sceneSheet, placed => placed.sheet_id == npcSheetId, fromPos);

    public static CfgCreatureInfo? SearchTrackCreator(CfgSceneSheet? sceneSheet, string nickName, Vector3 fromPos)
        => nickName.Length == 0 ? null : BestPlacement(sceneSheet, placed => placed.nick_name == nickName || placed.group_nick_name == nickName, fromPos);

    public static Vector3 GetBornPosition(CfgBornPosition? position) => position == null ? Vector3.Zero : new Vector3(position.x, position.y, position.z);

    /// <summary>Returns the nearest of the fitting creatures. Those that are marked to be searched first come before all others.</summary>
    private static CfgCreatureInfo? BestPlacement(CfgSceneSheet? row, Func<CfgCreatureInfo, bool> fits, Vector3 from)
        => row?.creatures?.creature.Where(fits).MinBy(placed =>
        {
            Vector3 away = GetBornPosition(placed.born_pos) - from;
            return (!placed.search_first, Zk_Utils.fastApproxDeltaDistance(away.X, away.Z));
        });

    private static bool IsPresent(int sceneId) => sceneId == GetInstance().scene_id;

    private static Vector3 Track(BaseEntity entity, bool asTarget)
    {
        if (asTarget)
            UserTargetMgr.GetInstance().SetTargetForUserEntity(entity.m_EntityID);
        return entity.m_Pos;
    }

    /// <summary>Returns the player's position, or the point at which the player arrives if it is another scene.</summary>
    private static Vector3 StartOfWalk(CfgSceneSheet row)
    {
        if (IsPresent(row.id))
            return User?.m_Pos ?? Vector3.Zero;
        FindPoint(row, CallLuaMethodManager.GetSceneSpawnPointId(), out var arrival);
        return arrival;
    }

    private static bool Locate(CfgSceneSheet row, CfgCreatureInfo? placed, out Vector3 place)
    {
        place = GetBornPosition(placed?.born_pos);
        if (placed is { fly: false } && IsPresent(row.id))
            place = OnGround(place);
        return placed != null;
    }

    private static bool LocateSceneObject(CfgSceneSheet row, int sheetId, out Vector3 place)
    {
        place = Vector3.Zero;
        if (row.scene_res_id < 1 || ResourceRow(row)?.scene_object.Find(candidate => candidate.sheet_id == sheetId) is not { } found)
            return false;
        place = new Vector3(found.x, found.y, found.z);
        if (IsPresent(row.id))
            place = OnGround(place);
        return true;
    }

    private static Vector3 OnGround(Vector3 place)
    {
        Ray ray = default;
        return place.WithY(Zk_Utils.ComputePosHeight(place, ref ray));
    }

    private static CfgSceneSheet? SceneRowOrTell(int sceneId)
    {
        var row = SceneRow(sceneId);
        if (row == null)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SCENE_CONFIG_NOT_EXIST, sceneId);
        return row;
    }

    private static bool TellNoSuchNpc()
    {
        CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SCENE_NPC_NOT_EXIST);
        return false;
    }
}
