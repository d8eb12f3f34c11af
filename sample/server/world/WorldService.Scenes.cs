using System.Numerics;
using Client.Config;
using Engine;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

// Scenes and the way of players between them.
public sealed partial class WorldService
{
    public const int Lines = 2;

    private readonly Dictionary<(int Scene, int Line), SceneLine> _scenes = [];

    /// <summary>A line of a scene, opened when it is first asked for. Null when the tables know no such scene.</summary>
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

    /// <summary>Sends a player to a scene: to a position, or else to the scene's point for those who come from where it stands.</summary>
    /// <returns>False when there is no such scene or place; the player then stays.</returns>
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

    /// <summary>Travellers arrive on the ground. Only who comes back after a lost connection flies on.</summary>
    private static void SetDown(Player player)
    {
        if (player.Data.fly_state == EFlyStateType.EFlyState_Normal)
            return;
        player.Data.fly_state = EFlyStateType.EFlyState_Normal;

        // The client would fly on in the new scene.
        player.Send(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_NOTIFY, new PBMsgFlyChangeStateNotify { entity_id = player.Id });
    }

    /// <summary>Sends a notice to every player.</summary>
    public void Send(Enum id, WireRecord? notice = null) => Array.ForEach(Players, player => player.Send(id, notice));

    /// <summary>Sends a notice about an entity to all who see it, and to the entity itself if it is a player.</summary>
    public void Tell(WorldEntity about, Enum id, WireRecord notice)
    {
        using var held = _server.Hold();
        about.Scene?.Tell(about, id, notice);
        (about as Player)?.Send(id, notice);
    }

    /// <summary>Moves the world's clock on. The server does so by itself unless <see cref="ServerSwitches.StopsClock"/> is set.</summary>
    public void Advance(float seconds)
    {
        using var held = _server.Hold();
        _clock += seconds;
        while (_later.TryPeek(out _, out double due) && due <= _clock)
            _later.Dequeue()();
        _server.ForEachModule(module => module.Advance(seconds));
        foreach (SceneLine scene in _scenes.Values)
        {
            scene.Advance(seconds);
            scene.RefreshViews();
        }
    }

    /// <summary>Does something when the world's clock has moved on by some seconds.</summary>
    public void After(float seconds, Action action)
    {
        using var held = _server.Hold();
        _later.Enqueue(action, _clock + seconds);
    }
}
