using System.Numerics;
using Engine.Rendering;
using PBProto;
using static Client.Script.GameApi;

namespace Client.Script;

// Positions and directions of entities and of task targets, and whether they are visible on the screen. Angles are in degrees.
public sealed partial class EntityManagerToLua
{
    private const int Unknown = -1;

    public static float[]? GetEntityPosition(int entityID) => CharacterOf(entityID) is { } character ? TableOf(character.position) : null;

    public static float[]? GetEntityForwardPosition(int entityId, float offsetX, float offsetY, float offsetZ)
        => EntityOf(entityId) is { } entity ? TableOf(entity.position + Vector3.Transform(new Vector3(offsetX, offsetY, offsetZ), entity.rotation)) : null;

    public static void GetEntityBonePos(int entityID, string? boneName, out float posX, out float posY, out float posZ)
        => Split(User == null ? null : EntityOf(entityID)?.GetBoneByName(boneName ?? "")?.Position, out posX, out posY, out posZ);

    public static void GetEntityEulerAngles(int entityID, out float angleX, out float angleY, out float angleZ)
        => Split(EntityOf(entityID) is { } entity ? Rotations.ToEuler(entity.rotation) : null, out angleX, out angleY, out angleZ);

    public static void SetEntityEulerAngles(int entityID, float angleX, float angleY, float angleZ)
        => EntityOf(entityID)?.rotation = Rotations.FromEuler(angleX, angleY, angleZ);

    public static void SetUserEulerAngles(float angleX, float angleY, float angleZ)
    {
        User?.rotation = Rotations.FromEuler(angleX, angleY, angleZ);
        User?.SendMoveReport(force: true);
    }

    /// <summary>The direction in which an entity faces, in degrees from the x axis towards the z axis.</summary>
    public static float GetEntityForwardAngle(int entityID) => EntityOf(entityID) is { } entity ? Bearing(Vector3.UnitX, entity.forward) : 0;

    /// <summary>Sets front to 1 when the local player is in front of the entity and to 0 when he is behind it.</summary>
    public static void GetRelativeEntityForward(int entityID, out int front) => front = User is { } user && EntityOf(entityID) is { } entity
            ? Flag(Vectors.Angle(GroundDirection(entity.position, user.position), entity.forward) <= 90)
            : Unknown;

    public static float GetEntityAndCameraAngle(int entityID) => User is { } user && EntityOf(entityID) is { } entity && Camera.Main is { } camera
            ? Bearing(camera.Transform.Forward, entity.position - user.position)
            : 0;

    /// <summary>True when the entity is visible on the screen, and also when there is no entity or no camera.</summary>
    public static bool EntityIsInCamera(int entityID)
    {
        if (EntityOf(entityID) is not { position: var place } || Camera.Main is not { } camera)
            return true;
        return camera.WorldToViewport(place) is { X: > 0 and < 1, Y: > 0 and < 1 } && Aheadness(camera, place) > 0;
    }

    /// <summary>
    /// Returns four numbers: how far the point is ahead of the camera (negative when behind), its x and y in the
    /// viewport, and the scale of the interface.
    /// </summary>
    public static float[]? PositionInCameraViewPoint(float x, float y, float z)
    {
        if (Camera.Main is not { } camera)
            return null;
        var place = new Vector3(x, y, z);
        var inView = camera.WorldToViewport(place);
        return [Aheadness(camera, place), inView.X, inView.Y, AutoUIScale.s_UIScreenScale];
    }

    public static void GetScreenPositionByEntityId(int entityId, out float x, out float y)
    {
        (x, y) = (AutoUIScale.Screen.Width / 2, AutoUIScale.Screen.Height / 2);
        if (EntityOf(entityId) is { } entity && Rig?.mainCamera.OrNull() is { } camera)
            Split(camera.WorldToScreen(entity.position), out x, out y, out _);
    }

    public static float GetNpcDistance(int mapId, int npcId)
    {
        if (!IsClientCreature(npcId))
            return DistanceToTracked(mapId, npcId);
        return ClientEntities.GetSimpleEntityPos(mapId, npcId, out var place, autoTarget: false) ? GroundDistanceTo(place) : Unknown;
    }

    public static float GetNpcRealDistance(int mapId, int npcId)
        => IsClientCreature(npcId)
            ? GroundDistanceTo(ClientEntities.GetClientEntity(npcId)?.reallyEntity?.position ?? default)
            : DistanceToTracked(mapId, npcId);

    public static float[]? GetTaskTrackPosition(int mapId, int npcId)
        => GameSceneManager.GetTrackPosition(mapId, npcId, out var place, auto_target: false) ? TableOf(place) : null;

    public static float[]? GetTaskTrackPosByNickName(int mapId, string? nick_name)
        => GameSceneManager.GetTrackPosition(mapId, nick_name ?? "", out var place, out _, auto_target: false) ? TableOf(place) : null;

    public static float[]? GetTaskTarckPositionByAttack2(int mapId, int userLv)
        => UserAI != null && FightSettingConfigManager.GetInstance().GetMonsterInfo(userLv, mapId) is { } monster
            ? GetTaskTrackPosition(monster.scene_id, monster.npc_id)
            : null;

    public static void GetEntityAniState(int entityID, out int state) => state = (int?)CharacterOf(entityID)?.stateManager.curState ?? Unknown;

    public static void GetEntitySwim(int entity_id, out int is_swim) => is_swim = Flag(CharacterOf(entity_id)?.is_swim);

    public static void SetEntitySwim(int entity_id, int is_swim) => CharacterOf(entity_id)?.is_swim = is_swim == 1;

    public static void IsEntityUseFake(int entity_id, out int isUseFake) => isUseFake = Flag(CharacterOf(entity_id)?.isUseFake);

    /// <summary>The horizontal angle from one direction to another, counterclockwise as seen from above, from 0 to 360 degrees.</summary>
    private static float Bearing(Vector3 from, Vector3 to)
    {
        float angle = Vectors.Angle(from.WithY(0), to.WithY(0));
        return to.X * from.Z - to.Z * from.X > 0 ? (360 - angle) % 360 : angle;
    }

    private static float Aheadness(Camera camera, Vector3 place) => Vector3.Dot((place - camera.Transform.Position).Normalized(), camera.Transform.Forward);

    private static bool IsClientCreature(int npcId) => Fight.Row<CfgCreatureSheet>(npcId)?.creature_type == ECreatureType.ECreature_ClientNpc;

    private static float DistanceToTracked(int sceneId, int npcId)
    {
        Vector3 place = default;
        if (Fight.Row<CfgCreatureSheet>(npcId) != null)
            GameSceneManager.GetTrackPosition(sceneId, npcId, out place, auto_target: false);
        return GroundDistanceTo(place);
    }

    private static float GroundDistanceTo(Vector3 place) => (place - Entities.GetUserPosition()).XZ().Length();
}
