using Client.Core;
using Engine;

namespace Sample;

/// <summary>Wakes the world behind the loading screen once the client has started: until then nobody sees it.</summary>
public sealed class AfterLoading : Component
{
    [Authored] private SceneObject? _world;

    protected override void OnUpdate()
    {
        if (ClientStateMgr.GetInstance().cur_stateType == EGameStateType.None)
            return;
        _world?.SetActive(true);
        Enabled = false;
    }
}
