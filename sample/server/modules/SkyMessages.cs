using PBProto;

namespace Sample.Server;

/// <summary>
/// Changes between day and night, fog and rain. Clients can't fade from one lighting to the next. So a scene keeps the weather that it had when its
/// first visitor arrived, until all players have left.
/// </summary>
public sealed class SkyMessages(GameServer server) : ServerModule(server)
{
    private const float SecondsOfEach = 300;

    /// <summary>The weather by scene. It is the same in all copies of the scene.</summary>
    private readonly Dictionary<int, int> _skies = [];

    /// <summary>
    /// The last scene of each character. A player who returns to it, for example after a lost connection, may not see a loading screen.
    /// </summary>
    private readonly Dictionary<Role, int> _places = [];

    private double _seconds;

    public override void Advance(float seconds) => _seconds += seconds;

    /// <summary>The scripts decide which weather each number stands for.</summary>
    public override void OnSwitching(Player player, PBMsgSceneSwitchSceneNotify notice)
    {
        int scene = notice.scene_id;
        if (_places.GetValueOrDefault(player.Role) != scene && World.Players.Count(other => other.Scene!.Id == scene) == 1)
            _skies[scene] = (int)(_seconds / SecondsOfEach);
        _places[player.Role] = scene;
        notice.cur_weather = _skies[scene];
    }
}
