using System.Numerics;
using Client.Config;
using Client.Core;
using Client.Net;
using Engine.Navigation;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

/// <summary>One copy of a scene, with all its entities. It also decides who sees whom. Use it only under the server's lock.</summary>
public sealed class SceneLine(CfgSceneSheet row, int line)
{
    /// <summary>The point of a scene where new players start.</summary>
    public const int StartPoint = 1000;

    // The distance between players who arrive at the same point, and for how many of them there is space.
    private const float ArmsLength = 1.2f;
    private const int MostArrivals = 30;
    private const float ViewDistance = 100;

    // An entity only disappears at a slightly greater distance than it appears, so that it doesn't flicker at the limit.
    private const float LeavingDistance = 106;

    // If a client already sees as many players as it wants, another player must be this much closer to replace the most distant one.
    private const float LeadInACrowd = 5;
    private const float GroundReach = 4;

    // Clients can't read longer messages. The limit is for new entities, because the message contains other data too.
    private const int MostBytesOfNewcomers = MessageProcessHelper.PARSE_BUFFER_SIZE * 3 / 4;
    private const float AboveAllGround = 150;
    private static readonly int s_onFoot = 1 << NavAreas.IndexOf("Walkable") | 1 << NavAreas.IndexOf("CenterWalkable");

    private readonly List<WorldEntity> _entities = [];
    private readonly List<Player> _players = [];
    private readonly Lazy<NavMesh?> _ground = new(() => GameData.ReadGround(row));

    public CfgSceneSheet Row => row;

    public int Id => row.id;

    public int Line => line;

    /// <summary>The time in the server's seconds.</summary>
    public int CreateTime { get; } = WorldService.Now;

    public IReadOnlyList<WorldEntity> Entities => _entities;

    public IReadOnlyList<Player> Players => _players;

    public CfgPoint? FindPoint(int id) => row.point_list?.point_list.Find(point => point.point_id == id);

    /// <summary>Returns a free place for a player who arrives at a point: the point itself or a place next to it.</summary>
    public Vector3 FreePlace(CfgPoint point, Player newcomer)
    {
        var middle = new Vector3(point.x, point.y, point.z);
        Vector3 place = middle;
        for (int i = 1; i <= MostArrivals && _players.Exists(other => other != newcomer && Vector3.Distance(other.Position, place) < ArmsLength / 2); i++)
        {
            // The places are arranged like the seeds of a sunflower, each turned by the golden angle, so that all have the same distance.
            var (sin, cos) = MathF.SinCos(i * MathF.PI * (3 - MathF.Sqrt(5)));
            place = OnGround(middle + new Vector3(sin, 0, cos) * ArmsLength * MathF.Sqrt(i));
        }
        return place;
    }

    /// <summary>Returns false for NaN, too.</summary>
    public bool Contains(Vector3 position)
        => position is { X: >= 0, Z: >= 0 } && position.X < row.width && position.Z < row.height && float.IsFinite(position.Y);

    public bool Contains(CfgPoint point) => Contains(new Vector3(point.x, point.y, point.z));

    /// <summary>Returns the nearest place where characters can stand, or the position itself if there is none nearby.</summary>
    public Vector3 OnGround(Vector3 position) => _ground.Value?.Nearest(position, GroundReach, s_onFoot, out Vector3 nearest) == true ? nearest : position;

    /// <summary>
    /// Does the same for a place on the map, where the height is unknown. On a hill, the ground is much higher than the given height.
    /// </summary>
    public Vector3 OnGroundOfMap(Vector3 position)
    {
        if (_ground.Value is not { } ground)
            return position;
        if (ground.Nearest(position, GroundReach, s_onFoot, out Vector3 near) && (near.X, near.Z) == (position.X, position.Z))
            return near;
        return ground.Below(position with { Y = AboveAllGround }, s_onFoot, out Vector3 highest) ? highest : position;
    }

    /// <summary>Returns whether an entity can stand here: there must be ground, and nobody else may stand there or be on the way there.</summary>
    internal bool HasRoom(Vector3 place, WorldEntity newcomer)
    {
        Vector3 ground = OnGround(place);
        return Zk_Utils.GetDistance(ground, place) < 0.1f
            && _entities.TrueForAll(other => other == newcomer || Vector3.Distance(other.Walk?.Goal ?? other.Position, ground) > ArmsLength);
    }

    /// <summary>
    /// Returns a path around obstacles, as far as the destination can be reached. Without a navigation mesh, it is a straight line.
    /// </summary>
    public Walk FindWalk(Vector3 from, Vector3 to, float speed)
    {
        if (_ground.Value is not { } ground)
            return new Walk([to], speed);
        var path = new NavPath();
        ground.FindPath(OnGround(from), OnGround(to), s_onFoot, path);
        return new Walk(path.Corners, speed);
    }

    /// <summary>Sends a message to all players who see an entity, except the one who reported it. A player doesn't see itself.</summary>
    public void Tell(WorldEntity about, Enum id, WireRecord notice, Player? reporter = null)
    {
        foreach (Player player in _players)
            if (player != reporter && player.InView.Contains(about))
                player.Send(id, notice);
    }

    internal void Add(WorldEntity entity)
    {
        entity.Scene = this;
        _entities.Add(entity);
        if (entity is Player player)
            _players.Add(player);
    }

    internal void Remove(WorldEntity entity)
    {
        // An entity that is carried by this one is removed first. Otherwise clients would show, for example, the driver of a kart sitting in the air
        // and fading.
        if (_entities.Find(other => other.Data.attached_entity_id == entity.Id) is { } carried)
            Remove(carried);
        Tell(entity, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_OUT_EYESHOT_NOTIFY, new PBMsgSceneEntityOutEyeshotNotify { entity_id = { entity.Id } });
        _players.ForEach(other => other.InView.Remove(entity));
        (entity.Scene, entity.Walk, entity.OnPlatform) = (null, null, null);
        _entities.Remove(entity);
        if (entity is Player player && _players.Remove(player))
            player.InView.Clear();
    }

    internal void Advance(float seconds)
    {
        if (_players.Count == 0)
            return;
        foreach (WorldEntity entity in _entities)
        {
            if (entity.Walk == null && !entity.IsDead)
                entity.Habit?.Advance(entity, this, seconds);
            entity.Walk?.Advance(entity, this, seconds);
        }
    }

    /// <summary>Tells each client that has loaded the scene which entities have become visible or invisible.</summary>
    internal void RefreshViews()
    {
        foreach (Player player in _players.Where(player => player.IsReady))
        {
            var (came, left) = LookAround(player);
            if (left.entity_id.Count > 0)
                player.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_OUT_EYESHOT_NOTIFY, left);
            if (came.entity_list.Count == 0)
                continue;
            player.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY, came);
            TellPlatforms(player, rider => came.entity_list.Contains(rider.Data));
        }
    }

    /// <summary>Tells a player which visible entities stand on moving platforms.</summary>
    internal static void TellPlatforms(Player player, Predicate<WorldEntity> isMeant)
    {
        foreach (WorldEntity rider in player.InView)
            if (rider.OnPlatform is { } place && isMeant(rider))
                player.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY, place);
    }

    /// <summary>
    /// Updates what a player sees and returns the changes. If there are too many new entities for one message, the others follow in the next updates.
    /// </summary>
    internal (PBMsgSceneEntityInEyeshotNotify Came, PBMsgSceneEntityOutEyeshotNotify Left) LookAround(Player player)
    {
        var changes = (Came: new PBMsgSceneEntityInEyeshotNotify(), Left: new PBMsgSceneEntityOutEyeshotNotify());
        int room = player.MostPlayersInView - player.InView.Count(seen => seen is Player), bytes = 0;
        bool isFull = room <= 0;
        Vector3 eye = player.Position;
        foreach (WorldEntity entity in _entities)
        {
            // The player's client moves its own pet and brings it along, so the pet is always visible to it.
            bool isOwnPet = entity.Data.pet_main_data != null && entity.Data.owner_id == player.Id;
            float distance = isOwnPet ? 0 : entity.IsPutAway ? float.PositiveInfinity : Vector3.Distance(eye, entity.Position);
            if (distance > LeavingDistance && player.InView.Remove(entity))
            {
                changes.Left.entity_id.Add(entity.Id);
            }
            else if (distance <= ViewDistance && entity != player && (entity is not Player || room > 0) && bytes < MostBytesOfNewcomers
                && player.InView.Add(entity))
            {
                changes.Came.entity_list.Add(entity.Data);
                bytes += entity.Data.Encode().Length;
                room -= entity is Player ? 1 : 0;
            }
        }

        if (isFull)
            SeeTheNearer(player, changes.Came, changes.Left);
        return changes;
    }

    /// <summary>
    /// If a client already sees the greatest number of players, the most distant one is replaced by a nearer one. Only one is replaced at a time,
    /// because otherwise clients would load models all the time.
    /// </summary>
    private void SeeTheNearer(Player player, PBMsgSceneEntityInEyeshotNotify came, PBMsgSceneEntityOutEyeshotNotify left)
    {
        // Players who ride or drive aren't replaced, because their mount, passenger or kart may also be visible.
        if (player.InView.OfType<Player>().Where(seen => seen.Data is { mount: null, driver_role_id: 0, attach_entity_id: 0 }).MaxBy(DistanceTo) is not { } farthest
            || _players.Where(other => other != player && !player.InView.Contains(other)).MinBy(DistanceTo) is not { } nearest
            || DistanceTo(nearest) + LeadInACrowd > DistanceTo(farthest))
            return;

        player.InView.Remove(farthest);
        left.entity_id.Add(farthest.Id);
        player.InView.Add(nearest);
        came.entity_list.Add(nearest.Data);

        float DistanceTo(Player other) => Vector3.Distance(player.Position, other.Position);
    }
}
