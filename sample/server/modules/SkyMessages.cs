using PBProto;

namespace Sample.Server;

/// <summary>
/// Lets day and night, mist and rain follow each other. A place keeps the sky under which its first visitor finds it until all have left:
/// clients can't go over from one light to the next.
/// </summary>
public sealed class SkyMessages(GameServer server) : ServerModule(server)
{
    private const float SecondsOfEach = 300;

    /// <summary>By scene, the same on all its lines.</summary>
    private readonly Dictionary<int, int> _skies = [];

    /// <summary>The scene in which each role was last. Who comes back to it, as after a lost connection, may see no loading screen.</summary>
    private readonly Dictionary<Role, int> _places = [];

    private float _seconds;

    public override void Advance(float seconds) => _seconds += seconds;

    /// <summary>Which skies there are is for the scripts to say.</summary>
    public override void OnSwitching(Player player, PBMsgSceneSwitchSceneNotify notice)
    {
        int scene = notice.scene_id;
        if (_places.GetValueOrDefault(player.Role) != scene && World.Players.Count(other => other.Scene!.Id == scene) == 1)
            _skies[scene] = (int)(_seconds / SecondsOfEach);
        _places[player.Role] = scene;
        notice.cur_weather = _skies[scene];
    }
}
