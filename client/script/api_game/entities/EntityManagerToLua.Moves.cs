/*
 * Turns script requests into movement. The public methods work out a goal, often a point at some
 * distance from an entity and put on the ground, and give it to the player's AI controller through
 * Walk, WalkOnGround, GatherFrom or WalkInDialog; a missing goal or controller ends the request
 * silently. LineMoveToEntityNearbyPos instead drives the player entity directly. Forced placements
 * skip walking altogether, and those made for the local player end with a forced move report. The
 * parameter isTrackPath has no effect here.
 */
using System.Numerics;
using static Client.Script.GameApi;

namespace Client.Script;

// Sends the local player to a place, and moves entities at once.
public sealed partial class EntityManagerToLua
{
    /// <summary>
    /// The arrival offset for walks to a bone, whose callers cannot choose one themselves.
    /// </summary>
    private const float BoneArrivalOffset = 0.1f;
    private const float GroundSearchHeight = 2;

    /// <summary>
    /// Takes the goal as given and keeps the camera from following, while ItemMovePath first puts
    /// the goal on the ground and lets the camera follow. Both stop automatic fighting first.
    /// </summary>
    public static void ItemFindPath(int mapId, float posX, float posY, float posZ)
        => LeaveAutoFight()?.DoMoveAction(mapId, lineID: 0, new Vector3(posX, posY, posZ), isCameraFollow: false);

    public static void ItemMovePath(int mapId, float posX, float posY, float posZ) => Walk(LeaveAutoFight(), mapId, OnGround(new(posX, posY, posZ)));

    public static void MoveToPosition(int mapID, float x, float y, float z, bool isTrackPath, float offset, int arrivedType)
        => UserAI?.DoMoveAction(0, mapID, new Vector3(x, y, z), offset, isCameraFollow: true, forceMoveDis: 0, (EAIMoveArrivedType)arrivedType);

    public static void MoveToPosition(int mapID, int lineID, float x, float y, float z, bool isTrackPath, float offset, int arrivedType)
        => UserAI?.DoMoveAction(0, mapID, lineID, new Vector3(x, y, z), offset, isCameraFollow: true, (EAIMoveArrivedType)arrivedType);

    /// <summary>
    /// Only the height changes, and only when the target map is the current scene, since the ground
    /// can be measured only there. With scene 3 loaded, a goal on map 5 with y = 12 keeps 12.
    /// </summary>
    public static void MoveToGroundPostion(int mapID, int lineID, float x, float y, float z, bool isTrackPath, float offset, int arrivedType)
        => MoveToPosition(mapID, lineID, x, mapID == Scenes.scene_id ? OnGround(new(x, y, z)).Y : y, z, isTrackPath, offset, arrivedType);

    public static void MoveToEntityPos(int mapID, int entityID, bool isTrackPath) => MoveToEntityPos(mapID, entityID, isTrackPath, offset: 0);

    public static void MoveToEntityPos(int mapID, int entityID, bool isTrackPath, float offset)
    {
        // The position is read once, so the walk goes to where the entity stands now and does not
        // follow it if it moves.
        if (EntityOf(entityID) is { } entity)
            Walk(UserAI, mapID, entity.position, offset);
    }

    public static void MoveToEntityPosRandom(int mapID, int entityID, float random_dis, bool isTrackPath, float offset)
    {
        if (UserAI != null && EntityOf(entityID) is { } entity)
            Entities.MoveToRandomPos(mapID, entity.position, random_dis, offset);
    }

    /// <summary>Walks in a straight line to the given distance from the entity. If the player is closer than that, he walks backwards.</summary>
    public static void LineMoveToEntityNearbyPos(int entityID, float radius, out float moveTime)
    {
        // Set before the checks, so a script gets 0 when the player or the entity is missing.
        moveTime = 0;
        if (User is not { } user || EntityOf(entityID) is not { } entity)
            return;
        var direction = GroundDirection(user.position, entity.position);
        // The goal lies radius short of the entity on the player's side. With the entity at x = 10
        // and radius 3 the goal is x = 7: a player at 0 walks forwards, one at 8 walks backwards.
        var goal = OnGround(entity.position - direction * radius);
        float speed = user.moveModule.movingSpeed;
        // A speed of 0 would make the division give infinity, so the time stays 0. A distance of 7
        // at speed 3.5 gives 2.
        if (speed != 0)
            moveTime = Vector3.Distance(user.position, goal) / speed;
        // The flag belongs to the move that has just begun, so it can be set only after
        // MoveToPosition has succeeded. It keeps the player facing the entity while he steps back.
        if (user.MoveToPosition(goal, direction, speed, adjustTargetPos: false) && user.moveModule.m_CurBaseMove is ManualMove walk)
            walk.keepsFacing = true;
    }

    public static void MoveToEntityAheadPos(int entityID, float dis, float offset, float forceMoveDis)
        => WalkOnGround(PointOnPlayersSide(entityID, dis), offset, forceMoveDis);

    public static void MoveToEntitySelfAheadPos(int entityID, float dis, float forceMoveDis)
        => WalkOnGround(PointInFront(entityID, dis), offset: 0, forceMoveDis);

    public static void MoveToEntityPointAheadPos(int entityID, string? boneName, float dis, float forceMoveDis)
    {
        // When the bone is not found, the whole sum becomes null and WalkOnGround does nothing.
        if (EntityOf(entityID) is { } entity)
            WalkOnGround(entity.GetBoneByName(boneName ?? "")?.Position + entity.forward * dis, BoneArrivalOffset, forceMoveDis);
    }

    public static void LineMoveToCollectEntityNearbyPos(int entityID, int npc_id, float radius, bool isTrackPath)
    {
        // The spot is radius away from the entity towards the player: entity at x = 10, player at
        // 0 and radius 2 give x = 8.
        if (User is { } user && EntityOf(entityID) is { } entity)
            GatherFrom(entity.position - GroundDirection(user.position, entity.position) * radius, npc_id);
    }

    public static void MoveToCollectEntityAheadPos(int entityID, int npc_id, float dis, bool isTrackPath)
        => GatherFrom(PointOnPlayersSide(entityID, dis), npc_id);

    public static void MoveToCollectEntitySelfAheadPos(int entityID, int npc_id, float dis, bool isTrackPath)
        => GatherFrom(PointInFront(entityID, dis), npc_id);

    /// <summary>Moves the local player or a client creature to its place in a dialog: at once when forced, otherwise on foot.</summary>
    public static void DialogEntityMoveToPos(int entity_id, float posX, float posY, float posZ, int force)
    {
        var place = new Vector3(posX, posY, posZ);
        // The local player is matched only if he has an AI controller; otherwise the id is looked
        // up among the client entities.
        if (User is { AIController: { } walker } user && user.entityID == entity_id)
        {
            if (force == 1)
                PlaceAndReport(user, place);
            else
                WalkInDialog(walker, entity_id, place);
        }
        else if (ClientEntities.GetClientEntityByEntityID(entity_id) is { } entity)
        {
            if (force == 1)
            {
                // A client creature is put at exactly the given coordinates and nothing is
                // reported, whereas the local player gets a height measured from the ground and a
                // move report.
                entity.ForceSetPosition(posX, posY, posZ);
            }
            else if (entity.reallyEntity is CharacterEntity { AIController: { } own } body)
            {
                // The pace is set before the walk is ordered, so that the creature goes at story
                // speed from its first step.
                SetPace(body, Settings.client_npc_story_speed);
                WalkInDialog(own, entity_id, place);
            }
        }
    }

    /// <summary>The angle is in radians; -1000 keeps the current direction.</summary>
    public static void ForceResetUserPos(float posX, float posY, float posZ, float angle)
    {
        if (User is not { curInstance: not null } user)
            return;
        user.ForceResetPostion(OnPlayersGround(new(posX, posY, posZ)), angle, speed: 0, isInitAngle: true);
        // Sent after the placement, so that it reports the new position.
        user.SendMoveReport(force: true);
    }

    /// <summary>Moves a character at once. If the place is above the ground, the character starts to fall.</summary>
    public static void ForceSetEntityPosition(int entity_id, float x, float y, float z)
        => CharacterOf(entity_id)?.ForceResetPostion(new(x, y, z), checkJump: true);

    public static void SetEntityOnStand(int entity_id) => CharacterOf(entity_id)?.moveModule.OnStand();

    public static bool GetUserPathSuccess(float x, float y, float z) => Entities.GetUserPathSuccess(x, y, z);

    /// <summary>
    /// A result of 0 is ambiguous: it is the answer for any map other than the current scene, but
    /// may also be a real ground height.
    /// </summary>
    public static float GetTargetPositionY(int mapID, float x, float y, float z) => mapID == Scenes.scene_id ? OnGround(new(x, y, z)).Y : 0;

    /// <summary>
    /// Stops automatic fighting even if the player turns out to have no controller, in which case
    /// the result is null and the callers do not walk.
    /// </summary>
    private static AIController? LeaveAutoFight()
    {
        if (User is { IsAutoFightOrManual: true } user)
            user.StopAutoFight();
        return UserAI;
    }

    private static void Walk(AIController? walker, int sceneId, Vector3 goal, float offset = 0, float forceMoveDis = 0)
        => walker?.DoMoveAction(0, sceneId, goal, offset, isCameraFollow: true, forceMoveDis, arrivedType: default);

    /// <summary>
    /// Accepts null so that callers can pass on the result of a failed lookup unchecked. The goal
    /// is always taken to be in the current scene.
    /// </summary>
    private static void WalkOnGround(Vector3? goal, float offset, float forceMoveDis)
    {
        if (goal is { } point)
            Walk(UserAI, Scenes.scene_id, OnGround(point), offset, forceMoveDis);
    }

    private static void WalkInDialog(AIController walker, int entityId, Vector3 goal)
        => walker.DoMoveAction(entityId, Scenes.scene_id, goal, offset: 0, isCameraFollow: false, forceMoveDis: 0, arrivedType: default);

    private static void GatherFrom(Vector3? spot, int npcId)
    {
        if (spot is { } point)
            UserAI?.DoCollectInternal(Scenes.scene_id, npcId, point, offset: 0, isCameraFollow: false);
    }

    private static void PlaceAndReport(UserEntity user, Vector3 place)
    {
        user.ForceResetPostion(OnPlayersGround(place));
        user.SendMoveReport(force: true);
    }

    private static Vector3? PointInFront(int entityId,
        float distance) => EntityOf(entityId) is { } entity ? entity.position + entity.forward * distance : null;

    /// <summary>
    /// Picks the side of the entity where the player already is, so he need not walk round it. With
    /// distance 2 and the player behind, the result is 2 behind the entity. An unknown side (-1) is
    /// treated as behind.
    /// </summary>
    private static Vector3? PointOnPlayersSide(int entityId, float distance)
    {
        GetRelativeEntityForward(entityId, out int front);
        return PointInFront(entityId, front == 1 ? distance : -distance);
    }

    /// <summary>
    /// Keeps x and z and replaces only the height with the one computed for the player.
    /// </summary>
    private static Vector3 OnPlayersGround(Vector3 place)
    {
        Ray ray = default;
        return place.WithY(Zk_Utils.ComputeUserPosHeight(place, ref ray, Zk_Utils.ComputeUserPosHeightMask, getTag: false, out _, out _, out _,
            GroundSearchHeight));
    }
}
