using System.Numerics;
using Engine;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

// The part for creatures, bots and everything else that the server adds to scenes.
public sealed partial class WorldService
{
    public const float CorpseSeconds = 3;

    /// <summary>Long enough that the player who has killed the creature is no longer there when it appears again.</summary>
    public const float RespawnSeconds = 45;

    private const int HealthPerLevel = 100;
    private const float BotSpeed = 4;

    // These ids start far above those of characters, which are also the ids of their entities.
    private int _lastEntity = 10_000_000;

    public WorldEntity? Find(int entityId)
    {
        using var held = _server.Hold();
        return _scenes.Values.SelectMany(scene => scene.Entities).FirstOrDefault(entity => entity.Id == entityId);
    }

    /// <summary>
    /// Adds an entity with the given data to a scene, for example a drop, a pet or a projectile. If the data has no id, it gets one.
    /// </summary>
    public WorldEntity Spawn(SceneLine scene, PBEntityData data)
    {
        using var held = _server.Hold();
        if (data.entity_id == 0)
            data.entity_id = ++_lastEntity;
        var entity = new WorldEntity(data);
        scene.Add(entity);
        scene.RefreshViews();
        return entity;
    }

    /// <summary>Adds a creature from the tables to a scene. It stands still at first.</summary>
    /// <param name="change">Can change the data before any client gets it.</param>
    public WorldEntity Spawn(SceneLine scene, int creatureId, Vector3 position, Action<PBEntityData>? change = null)
    {
        CfgCreatureSheet row = GameData.Row<CfgCreatureSheet>(creatureId) ?? throw new ArgumentException($"There is no creature {creatureId}");
        var data = new PBEntityData
        {
            entity_type = WorldEntity.CreatureKind, sheet_id = (uint)creatureId, pos = WorldEntity.ToMessage(position),
            race_id = row.race_id, can_select = row.can_select, fight_mode = row.fight_mode, scale = 1,
            element = (EElementType)row.element_type,
        };
        data.view_prop.AddRange(FullHealth(row.level));
        change?.Invoke(data);
        return Spawn(scene, data);
    }

    /// <summary>Adds a player who is controlled by the server.</summary>
    public WorldEntity SpawnBot(SceneLine scene, string name, Vector3 position, Action<PBEntityData>? change = null)
    {
        using var held = _server.Hold();
        int id = ++_lastEntity, occupation = 1 + id / 2 % 2;
        var wish = new PBMsgNewRoleRequest { role_name = name, gender_id = 1 + id % 2, occup_id = occupation, style = occupation, fashion_view = Role.Outfit(id % 3) };
        PBEntityData data = new Role(id, wish).DescribeEntity();
        data.pos = WorldEntity.ToMessage(position);
        change?.Invoke(data);
        return Spawn(scene, data);
    }

    public void Remove(WorldEntity entity)
    {
        using var held = _server.Hold();
        entity.Scene?.Remove(entity);
    }

    /// <summary>Lets an entity walk to a destination. The speed is in metres per second.</summary>
    public void WalkTo(WorldEntity entity, Vector3 goal, float speed = 2)
    {
        using var held = _server.Hold();
        entity.Walk = entity.Scene?.FindWalk(entity.Position, goal, speed);
    }

    /// <summary>Moves an entity or player immediately to another place in the same scene.</summary>
    public void Teleport(WorldEntity entity, Vector3 position)
    {
        using var held = _server.Hold();
        (entity.Position, entity.Walk, entity.Data.speed) = (position, null, 0);
        (entity as Player)?.IsBeingPlaced = true;
        Tell(entity, SCENE_MOD_MSGID.MSGID_SCENE_SAME_SCENE_TELEPORT_NOTIFY,
            new PBMsgSceneEntitySameSceneTeleportNotify { entity_id = entity.Id, position = entity.Data.pos, angle = entity.Data.angle });
        entity.Scene?.RefreshViews();
    }

    /// <summary>
    /// Kills a creature. Its body disappears after a while, and creatures that belong to the scene appear again later. The caller must send the
    /// messages about the fight.
    /// </summary>
    public void Kill(WorldEntity creature)
    {
        using var held = _server.Hold();
        if (creature.IsDead || creature is Player)
            return;

        (creature.Data.state, creature.Data.speed, creature.Walk) = ((int)EEntityStateType.EEntityState_Death, 0, null);
        creature.Scene?.Tell(creature, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, Walk.Describe(creature.Data));
        After(CorpseSeconds, () => Remove(creature));
        if (creature.Respawn is { } respawn)
            After(RespawnSeconds, respawn);
    }

    internal static PBViewProp[] FullHealth(int level) =>
    [
        new() { prop_type = EViewPropType.EViewProp_CurHp, prop_value = level * HealthPerLevel },
        new() { prop_type = EViewPropType.EViewProp_MaxHp, prop_value = level * HealthPerLevel },
        new() { prop_type = EViewPropType.EViewProp_CurLevel, prop_value = level },
    ];

    private void Populate(SceneLine scene)
    {
        foreach (CfgCreatureInfo resident in scene.Row.creatures?.creature ?? [])
            Settle(scene, resident);

        foreach (CfgPathInfo path in scene.Row.path_list?.path ?? [])
        {
            Vector3[] stops = [.. path.path_node.Select(node => scene.OnGround(new Vector3(node.x, node.y, node.z)))];
            SpawnBot(scene, NameBook.TakeForBot(), stops[0]).Habit = Habit.Round(stops, BotSpeed);
        }
    }

    private void Settle(SceneLine scene, CfgCreatureInfo resident)
    {
        if (GameData.Row<CfgCreatureSheet>(resident.sheet_id) is not { } row || resident.born_pos is not { } born)
        {
            Log.Once(LogLevel.Warning, $"The creature {resident.sheet_id} of the scene {scene.Id} has no row or no place");
            return;
        }

        Vector3 home = scene.OnGround(new Vector3(born.x, born.y, born.z));
        WorldEntity creature = Spawn(scene, row.id, home,
            data => (data.angle, data.scale, data.nick_name) = (resident.angle, resident.scale_rate, resident.nick_name));
        creature.Respawn = () => Settle(scene, resident);
        if (resident.idle_ai == "wander")
            creature.Habit = Habit.Wander(home, MathF.Max(row.patrol_radius, Habit.LeastWanderRadius), row.walk_speed / 1000f);
    }
}
