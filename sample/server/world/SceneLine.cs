using System.Numerics;
using Client.Config;
using Client.Core;
using Client.Net;
using Engine.Navigation;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

/// <summary>One copy of a scene with all that stands in it, and who sees what. Use it only under the server's lock.</summary>
public sealed class SceneLine(CfgSceneSheet row, int line)
{
    /// <summary>The point of a scene at which newcomers stand.</summary>
    public const int StartPoint = 1000;

    // How far apart those stand who arrive at one point, and for how many there is room.
    private const float ArmsLength = 1.2f;
    private const int MostArrivals = 30;
    private const float ViewDistance = 100;

    // What is in view stays a little longer, so that nothing flickers at the edge.
    private const float LeavingDistance = 106;

    // In a crowd somebody must be nearer than another by this to be seen instead.
    private const float LeadInACrowd = 5;
    private const float GroundReach = 4;

    // A client reads no longer message than this, and a scene's notice holds more than those who stand there.
    private const int MostBytesOfNewcomers = MessageProcessHelper.PARSE_BUFFER_SIZE * 3 / 4;
    private const float AboveAllGround = 150;
    private static readonly int s_onFoot = 1 << NavAreas.IndexOf("Walkable") | 1 << NavAreas.IndexOf("CenterWalkable");

    private readonly List<WorldEntity> _entities = [];
    private readonly List<Player> _players = [];
    private readonly Lazy<NavMesh?> _ground = new(() => GameData.ReadGround(row));

    public CfgSceneSheet Row => row;

    public int Id => row.id;

    public int Line => line;

    /// <summary>In the server's seconds.</summary>
    public int CreateTime { get; } = WorldService.Now;

    public IReadOnlyList<WorldEntity> Entities => _entities;

    public IReadOnlyList<Player> Players => _players;

    public CfgPoint? FindPoint(int id) => row.point_list?.point_list.Find(point => point.point_id == id);

    /// <summary>A point at which players arrive, or a place beside it for who finds others there.</summary>
    public Vector3 FreePlace(CfgPoint point, Player newcomer)
    {
        var middle = new Vector3(point.x, point.y, point.z);
        Vector3 place = middle;
        for (int i = 1; i <= MostArrivals && _players.Exists(other => other != newcomer && Vector3.Distance(other.Position, place) < ArmsLength / 2); i++)
        {
            // Like the seeds of a sunflower, whose turns are the golden angle: each has the same room.
            var (sin, cos) = MathF.SinCos(i * MathF.PI * (3 - MathF.Sqrt(5)));
            place = OnGround(middle + new Vector3(sin, 0, cos) * ArmsLength * MathF.Sqrt(i));
        }
        return place;
    }

    /// <summary>False also for what is no number.</summary>
    public bool Contains(Vector3 position)
        => position is { X: >= 0, Z: >= 0 } && position.X < row.width && position.Z < row.height && float.IsFinite(position.Y);

    public bool Contains(CfgPoint point) => Contains(new Vector3(point.x, point.y, point.z));

    /// <summary>The nearest place where one can stand; the position itself where there is none close by.</summary>
    public Vector3 OnGround(Vector3 position) => _ground.Value?.Nearest(position, GroundReach, s_onFoot, out Vector3 nearest) == true ? nearest : position;

    /// <summary>The same for a place on the map, whose height is a guess: on a hill the ground is far above that.</summary>
    public Vector3 OnGroundOfMap(Vector3 position)
    {
        if (_ground.Value is not { } ground)
            return position;
        if (ground.Nearest(position, GroundReach, s_onFoot, out Vector3 near) && (near.X, near.Z) == (position.X, position.Z))
            return near;
        return ground.Below(position with { Y = AboveAllGround }, s_onFoot, out Vector3 highest) ? highest : position;
    }

    /// <summary>Whether somebody can rest there: on the ground, not only near it, and where nobody else stands or is going.</summary>
    internal bool HasRoom(Vector3 place, WorldEntity newcomer)
    {
        Vector3 ground = OnGround(place);
        return Zk_Utils.GetDistance(ground, place) < 0.1f
            && _entities.TrueForAll(other => other == newcomer || Vector3.Distance(other.Walk?.Goal ?? other.Position, ground) > ArmsLength);
    }

    /// <summary>Around what stands in the way, and as far as one can get. Straight where the scene has no navigation mesh.</summary>
    public Walk FindWalk(Vector3 from, Vector3 to, float speed)
    {
        if (_ground.Value is not { } ground)
            return new Walk([to], speed);
        var path = new NavPath();
        ground.FindPath(OnGround(from), OnGround(to), s_onFoot, path);
        return new Walk(path.Corners, speed);
    }

    /// <summary>Sends a notice to everybody who sees an entity, but not to the one who reported it; a player does not see itself.</summary>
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
        // Clients let go at once of whom somebody carries. Told later, they would see the driver of a kart sit in the air and fade.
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

    /// <summary>Tells each client that is ready what has come into its view and what has left it.</summary>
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

    /// <summary>Tells a player which of those in its view stand on platforms.</summary>
    internal static void TellPlatforms(Player player, Predicate<WorldEntity> isMeant)
    {
        foreach (WorldEntity rider in player.InView)
            if (rider.OnPlatform is { } place && isMeant(rider))
                player.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY, place);
    }

    /// <summary>Brings a player's view up to date and gives the changes. Where a great many came at once, the others come with the next looks.</summary>
    internal (PBMsgSceneEntityInEyeshotNotify Came, PBMsgSceneEntityOutEyeshotNotify Left) LookAround(Player player)
    {
        var changes = (Came: new PBMsgSceneEntityInEyeshotNotify(), Left: new PBMsgSceneEntityOutEyeshotNotify());
        int room = player.MostPlayersInView - player.InView.Count(seen => seen is Player), bytes = 0;
        bool isFull = room <= 0;
        Vector3 eye = player.Position;
        foreach (WorldEntity entity in _entities)
        {
            // The player's client moves its own pet, and brings it along from wherever it was left.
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

    /// <summary>In a crowd the farthest player makes room for one who is nearer. One at a time, or clients would load models without end.</summary>
    private void SeeTheNearer(Player player, PBMsgSceneEntityInEyeshotNotify came, PBMsgSceneEntityOutEyeshotNotify left)
    {
        // Who rides or drives stays: what carries it, or whom it carries, may be in view too.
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
