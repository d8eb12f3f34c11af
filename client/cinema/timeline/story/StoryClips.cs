/*
 * Holds story clips whose playables carry data and add no Enter or Leave of their own. Letters,
 * titles, asides and time scales are found by ZkGlobalMixerBehaviour, which looks up the active
 * playable in each frame and acts when it differs from the last one. Tags go another way:
 * ZkGlobalTrack files them by tag while it builds the mixer, and a skip jumps to the next one.
 */
namespace Client.Cinema;

/// <summary>A letter to the player.</summary>
public sealed class ZkLetterPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public string m_Key = "", m_HeadBgSpr = "", m_HeadSpr = "", m_SignatureSpr = "", m_FxName = "";
    [Authored] public string m_TitleText = "", m_CallText = "", m_ShowName = "", m_FromName = "", m_Content = "";

    /// <summary>
    /// The mixer may overwrite the playable's copy with the player's name, so the asset keeps the
    /// authored one.
    /// </summary>
    protected override ZkGlobalPlayable CreatePlayable() => new ZkLetterPlayable(this) { m_ShowName = m_ShowName };
}

public sealed class ZkLetterPlayable(ZkLetterPlayableAsset clipAsset) : ZkGlobalPlayable<ZkLetterPlayableAsset>(clipAsset)
{
    public string m_ShowName = "";
}

/// <summary>A title card.</summary>
public sealed class ZkTitlePlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public string m_Key = "", m_ShowName = "", m_ShowTitle = "", m_BgResName = "";
    [Authored] public bool m_IsReplace = true;

    protected override ZkGlobalPlayable CreatePlayable() => new ZkTitlePlayable(this);
}

public sealed class ZkTitlePlayable(ZkTitlePlayableAsset clipAsset) : ZkGlobalPlayable<ZkTitlePlayableAsset>(clipAsset);

/// <summary>A narrator's text, which the scripts show while the cutscene waits.</summary>
public sealed class ZkAsidePlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    /// <summary>
    /// The mixer reports only IDs of 1 or more, so the default 0 shows nothing.
    /// </summary>
    [Authored] public int m_AsideID;
    [Authored] public bool m_IsTransition = true;
    [Authored] public float m_Time = -1;

    protected override ZkGlobalPlayable CreatePlayable() => new ZkAsidePlayable(this);
}

public sealed class ZkAsidePlayable(ZkAsidePlayableAsset clipAsset) : ZkGlobalPlayable<ZkAsidePlayableAsset>(clipAsset);

/// <summary>Lets game time run at another speed while it lasts.</summary>
public sealed class ZkTimeScalePlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public float m_TimeScale = 1;

    protected override ZkGlobalPlayable CreatePlayable() => new ZkTimeScalePlayable(this);
}

public sealed class ZkTimeScalePlayable(ZkTimeScalePlayableAsset clipAsset) : ZkGlobalPlayable<ZkTimeScalePlayableAsset>(clipAsset);

/// <summary>Marks a moment. Those tagged "skip" begin the stages through which a skip leads.</summary>
public sealed class ZkTagPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    /// <summary>
    /// Clips may share a tag. A skip takes the earliest that starts strictly later: with stages at
    /// 5, 12 and 20, a skip at 12 leads to 20. An empty tag is not filed.
    /// </summary>
    [Authored] public string m_Tag = "";

    protected override ZkGlobalPlayable CreatePlayable() => new ZkTagPlayable(this);
}

public sealed class ZkTagPlayable(ZkTagPlayableAsset clipAsset) : ZkGlobalPlayable<ZkTagPlayableAsset>(clipAsset);
