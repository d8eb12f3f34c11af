/*
 * Starts automatic walks of the local player and reports on their paths. The walks and path
 * queries go through UserAI, so without it nothing starts and the queries return null or 0.
 * IsBlock asks the navigation mesh directly and doesn't need a player.
 */
using System.Numerics;
using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

// The local player's automatic walks.
public sealed partial class CallHostFromLua
{
    public static void NpcTalk(int mapID, int npcID) => UserAI?.DoNpcTalkAction(mapID, lineId: 0, npcID, funcID: 0, isCameraFollow: false);

    public static void DoMove2NpcTalk(int mapID, int entityID, int npcID)
        => UserAI?.DoNpcTalkAction(mapID, lineId: 0, entityID, npcID, funcID: 0, isCameraFollow: false);

    /// <summary>
    /// The callback receives whether the walk succeeded. Without UserAI no walk starts and the
    /// callback isn't called, so a script must not rely on it to continue.
    /// </summary>
    public static void DoSimpleMove(int mapId, float x, float y, float z, ScriptFunction? callback)
        => UserAI?.DoSimpleMoveAction(mapId, new(x, y, z), success => callback?.Call().With(success).Run());

    public static void DoSimpleMove(int mapId, float x, float y, float z, float offset, ScriptFunction? callback)
        => UserAI?.DoSimpleMoveAction(mapId, new(x, y, z), offset, success => callback?.Call().With(success).Run());

    public static Vector3[]? GetPathList() => UserAI?.GetAllPaths();

    public static Vector3[]? GetAllFittingPaths() => UserAI?.GetAllFittingPaths();

    /// <summary>
    /// A missing UserAI gives 0, the same number as a path state whose value is 0.
    /// </summary>
    public static int GetPathState() => (int?)UserAI?.GetPathStateType() ?? 0;

    public static bool IsBlock(float x, float y, float z, bool is_fly)
    {
        var place = new Vector3(x, y, z);
        // For a flying character, water and air count as passable besides the two walkable areas.
        // On foot, the overload without a mask is used.
        int inFlight = LayerUtils.MaskOf(LayerUtils.AreaWalkable, LayerUtils.AreaCenterWalkable, LayerUtils.AreaFly, LayerUtils.AreaWater);
        return is_fly ? NavMeshManager.GetInstance().IsBlock(place, inFlight) : NavMeshManager.GetInstance().IsBlock(place);
    }
}
