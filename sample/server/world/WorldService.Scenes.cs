using System.Numerics;
using Client.Config;
using Engine;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

// The part for scenes and for the players who travel between them.
public sealed partial class WorldService
{
    public const int Lines = 2;

    private readonly Dictionary<(int Scene, int Line), SceneLine> _scenes = [];

    /// <summary>Returns a copy of a scene and creates it if necessary. Returns null if the tables don't contain the scene.</summary>
    public SceneLine? FindScene(int sceneId, int line = 1)
    {
        using var held = _server.Hold();
        if (_scenes.TryGetValue((sceneId, line), out SceneLine? open))
            return open;
        if (line is < 1 or > Lines || GameData.Row<CfgSceneSheet>(sceneId) is not { } row)
            return null;

        SceneLine scene = _scenes[(sceneId, line)] = new SceneLine(row, line);
        foreach (CfgPoint point in row.point_list?.point_list.Where(point => !scene.Contains(point)) ?? [])
            Log.Once(LogLevel.Warning, $"The point {point.point_id} of the scene {sceneId} lies outside it: nobody can arrive there. The scene reaches from 0 to {row.width} and {row.height}");
        if (!_server.Switches.KeepsScenesEmpty)
            Populate(scene);
        return scene;
    }

    /// <summary>
    /// Sends a player to a scene. Without a position, the player arrives at the point for players who come from their current scene.
    /// </summary>
    /// <returns>False if the scene or place doesn't exist. The player then stays.</returns>
    public bool SwitchScene(Player player, int sceneId, Vector3? position = null, int line = 1)
    {
        using var held = _server.Hold();
        if (FindScene(sceneId, line) is not { } scene)
            return false;

        CfgPoint? point = position == null ? scene.FindPoint(player.Scene?.Id ?? 0) ?? scene.FindPoint(SceneLine.StartPoint) : null;
        if ((point == null ? position : scene.FreePlace(point, player)) is not { } arrival || !scene.Contains(arrival))
            return false;

        player.Data.angle = point?.angle ?? player.Data.angle;
        player.IsReady = player.IsBeingPlaced = false;
        if (player.Scene is { } last)
        {
            last.Remove(player);
            SetDown(player);
        }
        (player.Position, player.Data.speed) = (arrival, 0);
        scene.Add(player);
        var notice = new PBMsgSceneSwitchSceneNotify
        {
            scene_id = sceneId, line_id = line, pos = player.Data.pos, angle = player.Data.angle, create_time = scene.CreateTime,
        };
        notice.entity_list.AddRange(scene.LookAround(player).Came.entity_list);
        _server.ForEachModule(module => module.OnSwitching(player, notice));
        player.Send(SCENE_MOD_MSGID.MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY, notice);
        return true;
    }

    /// <summary>After a change of scene, players stand on the ground. Only after a lost connection can they continue to fly.</summary>
    private static void SetDown(Player player)
    {
        if (player.Data.fly_state == EFlyStateType.EFlyState_Normal)
            return;
        player.Data.fly_state = EFlyStateType.EFlyState_Normal;

        // Otherwise the client would continue to fly in the new scene.
        player.Send(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_NOTIFY, new PBMsgFlyChangeStateNotify { entity_id = player.Id });
    }

    /// <summary>Sends a message to all players.</summary>
    public void Send(Enum id, WireRecord? notice = null) => Array.ForEach(Players, player => player.Send(id, notice));

    /// <summary>Sends a message about an entity to all players who see it, and to the entity itself if it is a player.</summary>
    public void Tell(WorldEntity about, Enum id, WireRecord notice)
    {
        using var held = _server.Hold();
        about.Scene?.Tell(about, id, notice);
        (about as Player)?.Send(id, notice);
    }

    /// <summary>Advances the world's clock. The server does this by itself unless <see cref="ServerSwitches.StopsClock"/> is set.</summary>
    public void Advance(float seconds)
    {
        using var held = _server.Hold();
        Clock += seconds;
        while (_later.TryPeek(out _, out double due) && due <= Clock)
            _later.Dequeue()();
        _server.ForEachModule(module => module.Advance(seconds));
        foreach (SceneLine scene in _scenes.Values)
        {
            scene.Advance(seconds);
            scene.RefreshViews();
        }
    }

    /// <summary>Runs an action when the world's clock has advanced by this many seconds.</summary>
    public void After(float seconds, Action action)
    {
        using var held = _server.Hold();
        _later.Enqueue(action, Clock + seconds);
    }
}
