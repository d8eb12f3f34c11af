/*
 * Hands requests on to the manager of client creatures, to the stall manager, or to the character
 * that rides a traffic route. Client creatures are addressed in two ways. Those made by
 * CreateClientEntity are found by their row, while those made through CreateAnother can share a
 * row, so the caller must keep the returned entity ID to remove a particular one. A walk sets the
 * pace first and then uses the creature's AI controller, or moves the body directly when it has
 * none.
 */
using System.Globalization;
using System.Numerics;
using static Client.Script.GameApi;

namespace Client.Script;

// Creatures that exist only on this client, player stalls, and rides along the scene's traffic routes.
public sealed partial class EntityManagerToLua
{
    private static BaitanEntityManager Stalls => BaitanEntityManager.GetInstance();

    /// <summary>Creates a client creature. There is only one for each creature row: a second call moves the existing one.</summary>
    public static void CreateClientEntity(int sheetID, string? mapIdList, int mapID, float posX, float posY, float posZ, float angle, out int entityID)
    {
        entityID = ClientEntities.CreateClientEntity(sheetID, mapIdList, mapID, new(posX, posY, posZ), angle, checkExist: true).entityID;
        // The head information is tied to the entity ID, so it can be added only after the
        // creature has its ID.
        CallLuaMethodManager.AddClientHeadInfo(sheetID, entityID);
    }

    public static void ResetClientEntity(int sheetID, string? mapIdList, int mapID, float posX, float posY, float posZ, float angle)
        => ClientEntities.ResetClientEntity(sheetID, mapIdList, mapID, new(posX, posY, posZ), angle);

    /// <summary>
    /// Each call makes a further creature, even for a row that is already in use.
    /// </summary>
    public static void CreateSpecialClientEntity(int sheetID, int mapID, float posX, float posY, float posZ, float angle, out int entityID)
        => entityID = CreateAnother(sheetID, mapID, new(posX, posY, posZ), angle).entityID;

    public static void CreateHomelandBuildingClientEntity(int sheetID, int mapID, float posX, float posY, float posZ, float angle, int itemId,
        out int entityID)
    {
        var building = CreateAnother(sheetID, mapID, new(posX, posY, posZ), angle);
        building.BuildingItemId = itemId;
        entityID = building.entityID;
    }

    /// <summary>
    /// Takes the entity ID, not the row, because several special creatures can have the same row.
    /// </summary>
    public static void DestorySpecialClientEntity(int entityID) => ClientEntities.DestoryClientEntityByEntityID(entityID);

    public static void DestoryClientEntity(int sheetID) => ClientEntities.DestoryClientEntity(sheetID);

    public static void DestoryClientEntity(int sheetID, int afxId, float afxDuration) => ClientEntities.DestoryClientEntity(sheetID, afxId, afxDuration);

    public static void AfterAlphaDestoryClientEntity(int sheetID) => ClientEntities.DestoryClientEntity(sheetID);

    /// <summary>
    /// The assignment is skipped when the row has no creature.
    /// </summary>
    public static void SetClientEntityNeedDestory(int sheetID) => ClientEntities.GetClientEntity(sheetID)?.needDestory = true;

    public static void UpdateClientEntity(int sheetID, bool isFollow) => ClientEntities.UpdateEntity(sheetID, isFollow);

    public static void IsFollowClientEntity(int sheetID, out int isFollow) => isFollow = Flag(ClientEntities.GetClientEntity(sheetID)?.isFollow);

    public static int[] GetFollowNpcIdList() => ClientEntities.GetFollowNpcIdList();

    public static void ResetAllClientFollowEntityForward() => ClientEntities.ResetAllFollowNpcForward();

    /// <summary>
    /// Exactly 1 means show; any other number, such as 2, hides.
    /// </summary>
    public static void SetClientFollowEntityFightingShow(int show) => ClientEntities.SetFightingShowFollowEntity(show == 1);

    public static void SetClientEntityStateID(int sheetID, int stateID, int force) => ClientEntities.SetClientEntityStateID(sheetID, stateID, force == 1);

    public static void SetClientEntityRealPosition(int sheetID) => ClientEntities.SetClientEntityRealPosition(sheetID);

    public static void EnableClientEntityVisible(int entity_id, int visible) => ClientEntities.EnableClientEntityVisible(entity_id, visible == 1);

    public static void ClientEntityMove(int sheetID, float x, float y, float z, float speed)
    {
        // Does nothing unless the row has a creature whose real entity is a character, since the
        // walk needs a movement module.
        if (ClientEntities.GetClientEntity(sheetID) is not { reallyEntity: CharacterEntity body } entity)
            return;
        var goal = OnGround(new(x, y, z));
        // Must come before the move action, because DoMoveAction has no parameter for the speed.
        // The direct movement below gets the speed as an argument as well.
        SetPace(body, speed);
        if (body.AIController is { } walker)
            walker.DoMoveAction(entity.entityID, Scenes.scene_id, goal, offset: 0, isCameraFollow: true, forceMoveDis: 0, arrivedType: default);
        else
            body.MoveToPosition(goal, GroundDirection(body.position, goal), speed, adjustTargetPos: false);
    }

    public static void ClientEntityStopMove(int sheetID)
    {
        if (ClientEntities.GetClientEntity(sheetID) is not { reallyEntity: CharacterEntity body } entity)
            return;
        // The speed is cleared even when the character has no AI controller to stop.
        entity.curSpeed = 0;
        body.AIController?.Stop(code: default);
    }

    public static int CreateBaitanEntity(int sheetId, int mapId, float x, float y, float z, float angle)
        => Stalls.CreateBaitanEntity(sheetId, mapId, new(x, y, z), angle);

    public static void DestroyBaitanEntity(int entityId) => Stalls.DestroyBaitanEntity(entityId);

    public static void SetBaitanPosition(int entityId, int mapId, float x, float y, float z, float angle)
        => Stalls.SetEntityPosition(entityId, mapId, new(x, y, z), angle);

    public static void SetBaitanState(int entityId, int stateId, bool force) => Stalls.SetEntityStateID(entityId, stateId, force);

    public static void PlayEntityTraffic(int entityID, int trafficID, float staTime)
        => CharacterOf(entityID)?.StartTrafficMove(trafficID, backward: false, staTime);

    /// <summary>
    /// An unknown entity gives null, which the comparison turns into false.
    /// </summary>
    public static bool IsTraffic(int entityID) => CharacterOf(entityID)?.inTraffic == true;

    public static void PauseEntityTraffic(int entityID, bool pause) => CharacterOf(entityID)?.PauseTraffic(pause);

    public static void StopEntityTraffic(int entityID, int trafficID) => CharacterOf(entityID)?.StopTrafficMove(trafficID, setPos: true);

    public static void RecoverTrafficByGuide()
    {
        // Without a player, neither the report to the server side nor the local recovery takes
        // place.
        if (User is not { } user)
            return;
        EntityMsgHandler.SendSceneGuideTrafficRecoverReport();
        user.RecoverTrafficByGuide();
    }

    /// <summary>
    /// The scene serves both as the map and as the whole list of maps, so scene 1203 is passed as
    /// 1203 and as the text "1203". The invariant culture keeps that text the same on every system.
    /// With checkExist false, a creature that already has this row is not reused.
    /// </summary>
    private static ClientEntity CreateAnother(int sheetId, int sceneId, Vector3 place, float angle)
        => ClientEntities.CreateClientEntity(sheetId, sceneId.ToString(CultureInfo.InvariantCulture), sceneId, place, angle, checkExist: false);

    /// <summary>
    /// Sets the speed of a walk to a point. Only the movement module gets it: if the entity's own speed were changed, the entity would start to run
    /// when it is next placed.
    /// </summary>
    private static void SetPace(CharacterEntity body, float speed) => body.moveModule.moveSpeed = speed;
}
