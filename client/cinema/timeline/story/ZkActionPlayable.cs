namespace Client.Cinema;

public enum EZkActionType
{
    None = 0,
    QTE1 = 1,
}

/// <summary>Where an outcome of a quick-time action leads.</summary>
[Authored]
public sealed class TimelineActionMenuInfo
{
    public string jumpToMarker = "";
}

/// <summary>A quick-time action that the player has to meet while the clip lasts. One of no type is only a marker to jump to.</summary>
public sealed class ZkActionPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public string m_Marker = "", m_ParamStr = "";
    [Authored] public EZkActionType m_ActionType;
    [Authored] public TimelineActionMenuInfo m_SuccessFuncInfo = new(), m_FailFuncInfo = new(), m_TimeoutFuncInfo = new();

    /// <summary>The mixer of the timeline that is being built.</summary>
    internal ZkGlobalMixerBehaviour? mixer;

    protected override ZkGlobalPlayable CreatePlayable() => new ZkActionPlayable(this, mixer);
}

public sealed class ZkActionPlayable(ZkActionPlayableAsset clipAsset, ZkGlobalMixerBehaviour? mixer) : ZkGlobalPlayable<ZkActionPlayableAsset>(clipAsset)
{
    public static Action<ZkActionPlayable, string, bool>? s_OnPlayActionHandler;

    private bool m_IsTrigger;

    public EZkActionType m_ActionType => asset.m_ActionType;

    /// <param name="code">0 for success.</param>
    public void OnPlayActionEnd(int code)
    {
        m_IsTrigger = false;

        // If the jump leads back to this clip's own marker, the player may try again.
        if (mixer?.JumpToNextAction((code == 0 ? asset.m_SuccessFuncInfo : asset.m_FailFuncInfo).jumpToMarker) == true)
            m_HasTrigger = false;
    }

    protected override void Enter(object? playerData)
    {
        m_IsTrigger = true;
        s_OnPlayActionHandler?.Invoke(this, asset.m_ParamStr, true);
    }

    protected override void Leave()
    {
        if (!m_IsTrigger)
            return;
        m_IsTrigger = false;
        if (m_PlayableDirector.Time >= m_TimelineClip.End && mixer is { IsSkippingStage: false })
            mixer.JumpToNextAction(asset.m_TimeoutFuncInfo.jumpToMarker);
        s_OnPlayActionHandler?.Invoke(this, asset.m_ParamStr, false);
    }
}
