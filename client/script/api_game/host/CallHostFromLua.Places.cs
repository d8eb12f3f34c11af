using System.Numerics;
using Engine.Physics;
using Engine.Rendering;
using static Client.Script.GameApi;

namespace Client.Script;

// Positions of entities in the world and on the screen. Angles are in radians.
public sealed partial class CallHostFromLua
{
    private const float TerrainPickRange = 1000;

    public static float[]? GetEntityPos(int entity_id) => EntityOf(entity_id) is { } entity ? TableOf(entity.position) : null;

    public static void GetEntityPosition(int entity_id, out float posX, out float posY, out float posZ)
        => Split(EntityOf(entity_id)?.position, out posX, out posY, out posZ);

    public static void GetClientEntityPosition(int entityID, out float posX, out float posY, out float posZ)
        => GetClientEntityPosition(entityID, out posX, out posY, out posZ, out _);

    /// <summary>The id is that of an entity or, if there is none with that id, that of a creature row.</summary>
    public static void GetClientEntityPosition(int entityID, out float posX, out float posY, out float posZ, out float angle)
    {
        var entity = ClientEntities.GetClientEntityByEntityID(entityID) ?? ClientEntities.GetClientEntity(entityID);
        Split(entity?.position, out posX, out posY, out posZ);
        angle = entity?.angle ?? 0;
    }

    public static void GetEntityAngle(int entity_id, out float angle)
        => angle = EntityOf(entity_id) is { pbEntityData: not null } entity ? Zk_Utils.Vector3ToAngle(entity.forward) : 0;

    public static float[]? EntityWorldPosToScreenPos(int entity_id)
        => EntityOf(entity_id) is { } entity && Camera.Main is { } camera ? TableOf(camera.WorldToScreen(entity.GetHeadPosition())) : null;

    /// <summary>Returns the ground position behind a screen position. The screen position is measured from the middle of the screen.</summary>
    public static float[] GetUIPosRaycastTerrainPosition(float x, float y, float z)
    {
        var point = new Vector2(AutoUIScale.Screen.Width / 2 + x, AutoUIScale.Screen.Height / 2 + y);
        int ground = LayerUtils.MaskOf(LayerUtils.TerrainLayer, LayerUtils.PointToObjectLayer);
        return TableOf(Camera.Main is { } camera && Cast.Ray(camera.ScreenToRay(point), out var hit, TerrainPickRange, ground) ? hit.Point : default);
    }

    public static bool IsClientEntityBuyEntityId(int entityID) => ClientEntities.IsClientEntityBuyEntityId(entityID);

    public static int GetSheetIdBuyEntityId(int entityID) => ClientEntities.GetSheetIdBuyEntityId(entityID);

    public static float GetClientEntityDistance(int sheetID) => ClientEntities.GetClientEntityDistance(sheetID);
}
