using System.Numerics;
using Engine.Animation;
using Engine.UI;

namespace Client.Cinema;

/// <summary>Stands on the root of a cutscene, whether the sequencer or a timeline plays it. <see cref="CinemaManager"/> talks to nothing else of it.</summary>
public sealed partial class CutsceneInfo : Component
{
    public const string AsidePanel = "AsidePanel";

    [Authored] public Cutscene? m_Cutscene;
    [Authored] public TimelineDirector? m_PlayableDirector;
    [Authored] public CutsceneActorGroup? m_CutsceneActorGroup;
    [Authored] public CutsceneFxGroup? m_CutsceneFxGroup;
    [Authored] public List<PlayCinemaTitleAction> m_PlayCinemaTitleActions = [];
    [Authored] public List<ZkTitlePlayableAsset> m_TitlePlayableAssets = [];
    [Authored] public Canvas? m_Canvas;
    [Authored] public bool m_HasDialog, m_HasLetter, m_HasTitle, m_HasVideo, m_HasAside;

    /// <summary>The local player is put to the place below, and stands there when the cutscene is over.</summary>
    [Authored] public bool m_SyncPlayerInfo;
    [Authored] public Vector3 m_SyncPlayerPos;
    [Authored] public float m_SyncPlayerRotY;

    private readonly List<FxInstance> m_PreloadFxInstanceList = [];
    private ZkGlobalMixerBehaviour? m_CurTagMixerBehaviour;
    private Action<Cutscene>? m_OnCutsceneFinished;
    private Action<TimelineDirector>? m_OnPlayableStopped;

    public Cutscene? cutscene => m_Cutscene.OrNull();

    public TimelineDirector? playableDirector => m_PlayableDirector.OrNull();

    public CutsceneActorGroup? cutsceneActorGroup { get => m_CutsceneActorGroup.OrNull(); set => m_CutsceneActorGroup = value; }

    public CutsceneFxGroup? cutsceneFxGroup { get => m_CutsceneFxGroup.OrNull(); set => m_CutsceneFxGroup = value; }

    public List<PlayCinemaTitleAction> playCinemaTitleActions => m_PlayCinemaTitleActions;

    public List<ZkTitlePlayableAsset> titlePlayableAssets => m_TitlePlayableAssets;

    public bool changeSceneBgMusic { get; set; }

    /// <summary>Without something to play it would never end.</summary>
    public bool canPlay => cutscene != null || playableDirector?.Timeline.OrNull() is { Duration: > 0 };

    public bool isLoaded
        => cutsceneActorGroup is not { isLoaded: false } && cutsceneFxGroup is not { isLoaded: false }
        && (!m_HasDialog || HasStarted(PanelConst.Panel_CinemaDialog))
        && (!m_HasLetter || HasStarted(PanelConst.Panel_CinemaLetter))
        && (!m_HasTitle || HasStarted(PanelConst.Panel_CinemaTitle))
        && (!m_HasAside || !PanelCoreManager.GetInstance().GetPanelInfo(AsidePanel).isLoading)
        && m_PreloadFxInstanceList.TrueForAll(CutsceneFx.IsReady);

    // A panel fills its hook slots when it starts; a line that came sooner would be lost. One that could not be opened, or was closed again, never starts.
    private static bool HasStarted(string panel) => PanelCoreManager.GetInstance().GetPanelInfo(panel) is { isLoaded: true, isInited: true } or { active: false };

    public void Init(Action<Cutscene> onCutsceneFinished, Action<TimelineDirector> onPlayableStopped)
    {
        StopReporting();
        (m_OnCutsceneFinished, m_OnPlayableStopped) = (onCutsceneFinished, onPlayableStopped);
        if (cutscene != null)
            cutscene.Finished += onCutsceneFinished;
        else
            playableDirector?.Stopped += onPlayableStopped;
        ZkGlobalMixerBehaviour.s_OnInitTagHandler = OnInitTagPlayable;
    }

    private void StopReporting()
    {
        m_Cutscene?.Finished -= m_OnCutsceneFinished;
        m_PlayableDirector?.Stopped -= m_OnPlayableStopped;
    }

    public void OnInitTagPlayable(ZkGlobalMixerBehaviour mixer) => m_CurTagMixerBehaviour = mixer;

    /// <summary>Makes the actors and effects, and opens the panels, or only loads them.</summary>
    public void LoadDependRes(bool preload)
    {
        cutsceneActorGroup?.CreateAllActors();
        cutsceneFxGroup?.CreateAllFxs();
        Prepare(PanelConst.Panel_Cinema, isNeeded: true, preload);
        Prepare(PanelConst.Panel_CinemaDialog, m_HasDialog, preload);
        Prepare(PanelConst.Panel_CinemaLetter, m_HasLetter, preload);
        Prepare(PanelConst.Panel_CinemaTitle, m_HasTitle, preload);
        Prepare(AsidePanel, m_HasAside, preload: true);

        ClearPreloadFx();
        foreach (var item in Owner.GetComponentsInChildren<PlayScreenFxEvent>(includeInactive: true))
            if (FxManager.GetInstance().GetFxInstance(item.m_FxName, EFxType.EFx_Preload, lasts: true) is { } effect)
                m_PreloadFxInstanceList.Add(effect);
    }

    private static void Prepare(string panel, bool isNeeded, bool preload)
    {
        if (isNeeded && preload)
            PanelCoreManager.GetInstance().PreloadPanel(panel);
        else if (isNeeded)
            PanelCoreManager.GetInstance().ShowUIPanel(panel, active: true);
    }

    public int GetReplaceCount() => cutsceneActorGroup?.GetReplaceCount() ?? 0;

    public CutscenePlayer? GetReplacePlayer(int index) => cutsceneActorGroup?.GetReplacePlayer(index);

    public CutsceneNpc? GetReplaceNpc(int index) => cutsceneActorGroup?.GetReplaceNpc(index);

    public bool IsShowWeapon(int index) => cutsceneActorGroup?.IsShowWeapon(index) ?? false;

    /// <summary>Takes the model over: one that finds no place goes back to the actor manager.</summary>
    public bool ReplacePlayerActor(int index, CharacterInstance? characterInstance, int style, int gender, int occu, float offsetMin)
    {
        if (cutsceneActorGroup?.ReplacePlayerActor(index, characterInstance, style, gender, occu, offsetMin) == true)
            return true;
        ActorManager.GetInstance().RemoveActorInstance(characterInstance);
        return false;
    }

    /// <summary>Gives back actors and effects. From here on it reports no end, though destroying it stops its player.</summary>
    public void Clear()
    {
        StopReporting();
        cutsceneActorGroup?.ClearAllActors();
        cutsceneFxGroup?.ClearAllFxs();
        ClearPreloadFx();
        m_CurTagMixerBehaviour = null;
    }

    public void ClearPreloadFx()
    {
        foreach (var effect in m_PreloadFxInstanceList)
            FxManager.GetInstance().AddCache(effect);
        m_PreloadFxInstanceList.Clear();
    }

    protected override void OnUpdate() => cutsceneActorGroup?.UpdateActors();

    protected override void OnDisabled()
    {
        if (!ApplicationSetting.is_playing)
            StopReporting();
    }

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            Clear();
    }
}
