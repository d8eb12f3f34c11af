using PBProto;

namespace Sample.Server;

/// <summary>
/// Lets day and night, mist and rain follow each other. A place keeps the sky under which its first visitor finds it until all have left:
/// clients can't go over from one light to the next.
/// </summary>
public sealed class SkyMessages(GameServer server) : ServerModule(server)
{
    private const float SecondsOfEach = 300;

    private readonly Dictionary<SceneLine, int> _skies = [];
    private float _seconds;

    public override void Advance(float seconds) => _seconds += seconds;

    /// <summary>Which skies there are is for the scripts to say.</summary>
    public override void OnSwitching(Player player, PBMsgSceneSwitchSceneNotify notice)
    {
        SceneLine scene = player.Scene!;
        if (scene.Players.Count == 1)
            _skies[scene] = (int)(_seconds / SecondsOfEach);
        notice.cur_weather = _skies[scene];
    }
}
