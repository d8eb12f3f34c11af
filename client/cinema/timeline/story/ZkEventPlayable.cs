/*
 * Hands an event type and two strings to a static handler when the clip is entered. Nothing is
 * undone on leaving, so a lasting change needs another event to take it back.
 */
namespace Client.Cinema;

public enum EZkEventType
{
    OpenUI = 1,
    EnableSkip = 2,
    PlaySceneObjAnim = 3,
    SceneSyncAnim = 4,
    CustomUIEvent = 5,
    SceneObjActive = 6,
    ChangeSceneLight = 7,
    EntityAFXByNickname = 8,
}

/// <summary>Does one thing to the scene or the interface. The cutscene waits for a panel that it opens.</summary>
public sealed class ZkEventPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public EZkEventType m_EventType = EZkEventType.OpenUI;
    [Authored] public string m_ParamStr = "", m_ParamStr1 = "";

    protected override ZkGlobalPlayable CreatePlayable() => new ZkEventPlayable(this);
}

public sealed class ZkEventPlayable(ZkEventPlayableAsset clipAsset) : ZkGlobalPlayable<ZkEventPlayableAsset>(clipAsset)
{
    public static Action<EZkEventType, string, string>? s_OnPlayEventHandler;

    protected override void Enter(object? playerData)
    {
        // The pause comes before the handler, so that a handler which lets the cutscene go on at
        // once is not overruled by a pause that follows it.
        if (asset.m_EventType == EZkEventType.OpenUI)
            Bound<CutsceneInfo>(playerData)?.PauseCutsceneExtra();
        s_OnPlayEventHandler?.Invoke(asset.m_EventType, asset.m_ParamStr, asset.m_ParamStr1);
    }
}
