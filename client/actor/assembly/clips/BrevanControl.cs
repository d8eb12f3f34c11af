using System.Diagnostics.CodeAnalysis;
using Engine.Animation;
using Engine.Assets;

namespace Client.Actor;

/// <summary>
/// Plays clips by name on a model, without a state machine of its own: each clip is loaded on first use and borrows one of the fifteen
/// states of a controller that all models share. Sits on the model's root; its assembly sets it up and a view's animator drives it.
/// </summary>
public sealed partial class BrevanControl : Component
{
    public const int MAX_STATE_NUM = 15;

    /// <summary>A parked model keeps its controller.</summary>
    public static bool s_EnableControlOptimize;

    private static readonly string[] s_StateNames = [.. Enumerable.Range(1, MAX_STATE_NUM).Select(id => $"State{id}")];

    /// <summary>Writes the clips of the local player into the start-up log.</summary>
    [Authored] public bool m_ShowGUIInfo;

    private readonly List<AnimationInfo> m_AnimationInfoList = [];
    private readonly Dictionary<string, AnimationEventInfo> m_AniEventMap = [];
    private string mModelName = "";
    private SceneObject? m_ParentObj;
    private EActorType m_CurActorType = EActorType.EActor_Character;
    private EAssetType m_AssetType = EAssetType.EAsset_Actor;
    private bool mIsPlayer = true;
    private Animator? mAnimator;
    private ControllerOverrides? mOverrideController;
    private bool m_IsInited;
    private int m_LentStateCount;

    /// <summary>Receives the events of clips, with the clip's name.</summary>
    public Action<string>? AnimationEventNotify { get; set; }

    public CharacterInstance? character_instance => Owner.GetComponentInParent<CharacterInstance>();

    [MemberNotNullWhen(true, nameof(mAnimator), nameof(mOverrideController))]
    private bool IsReady => m_IsInited && mAnimator.IsAlive() && mOverrideController != null;

    /// <param name="modelName">The folder of the clips.</param>
    /// <param name="controllerName">A loaded controller; empty for the built-in one.</param>
    /// <param name="parent">Counted as the user of the clips that are loaded.</param>
    public void Init(string? modelName, string? controllerName, SceneObject? parent, bool isPlayer, EActorType actorType, EAssetType assetType)
    {
        if (string.IsNullOrEmpty(modelName))
        {
            Log.Error("BrevanControl modelName is null");
            return;
        }
        Clear();
        (mModelName, m_ParentObj, mIsPlayer, m_CurActorType, m_AssetType) = (modelName, parent, isPlayer, actorType, assetType);
        mAnimator = GetComponent<Animator>();
        if (mAnimator == null || FindController(controllerName) is not { } controller)
            return;
        if (mOverrideController?.Base != controller.Base)
            mOverrideController = new ControllerOverrides(controller);
        (mAnimator.ApplyRootMotion, mAnimator.Controller) = (false, mOverrideController);
        m_IsInited = true;
    }

    /// <summary>Makes a clip known that the caller has loaded and goes on holding.</summary>
    public void AddAnimation(string? name, string resourceName, AnimationClip? clip)
    {
        if (string.IsNullOrEmpty(name))
            return;
        var info = GetAnimationInfo(name);
        if (info == null)
            m_AnimationInfoList.Add(info = new AnimationInfo(name, resourceName));
        info.SetClip(clip);
    }

    public AnimationInfo? GetAnimationInfo(string? name)
    {
        foreach (var info in m_AnimationInfoList)
            if (info.name == name)
                return info;
        return null;
    }

    /// <summary>The record of a clip, whose load is begun if need be. A model that plays nothing plays this clip when it arrives.</summary>
    public AnimationInfo? LoadAnimation(string? name)
    {
        bool isNew = GetAnimationInfo(name) == null;
        var info = FindOrLoad(name);
        if (isNew && info != null && string.IsNullOrEmpty(m_CurrentParam.name))
            PlayAnimation(new PlayAnimationParameter(name));
        return info;
    }

    public bool IsAllAnimationLoaded() => !m_AnimationInfoList.Exists(static info => info.isLoading);

    public void RegisterAniEvent(string? aniName, float eventStartTime, float eventLoopInterval)
    {
        if (string.IsNullOrEmpty(aniName))
            return;
        m_AniEventMap[aniName] = new AnimationEventInfo(eventStartTime, eventLoopInterval);
        if (m_CurrentInfo?.name == aniName)
            PrepareEvents(m_CurrentInfo);
    }

    public void ClearAniEvent() => m_AniEventMap.Clear();

    [Callable]
    public void AniEventNotify(string text) => AnimationEventNotify?.Invoke(text);

    /// <summary>Gives all clips back and forgets what was playing, without calling any end callback.</summary>
    public void Clear()
    {
        ClearLayers();
        ClearPlaying();
        mOverrideController?.Clear();
        if (mAnimator.IsAlive())
        {
            (mAnimator.CullingMode, mAnimator.Speed) = (CullingMode.AlwaysAnimate, 1);

            // A model that was given back frozen must move for its next user.
            mAnimator.Enabled = true;
            mAnimator.Rebind();
            if (!s_EnableControlOptimize)
                (mAnimator.Controller, mOverrideController) = (null, null);
        }
        foreach (var info in m_AnimationInfoList)
            info.lease?.Dispose();
        m_AnimationInfoList.Clear();
        (m_IsInited, m_LentStateCount, m_ParentObj) = (false, 0, null);
        (m_CurActorType, m_AssetType) = (EActorType.EActor_Character, EAssetType.EAsset_Actor);
    }

    protected override void OnDestroyed() => Clear();

    private ControllerAsset? FindController(string? controllerName)
    {
        if (ActorControllerResManager.GetInstance().GetActorResTemplate(controllerName) is ControllerAsset named)
            return named;
        string builtIn = mIsPlayer ? "controller2" : "controller1";
        var controller = BuiltIn.Load<ControllerAsset>(builtIn);
        if (controller == null)
            Log.Once(LogLevel.Error, $"The package lacks the controller \"{builtIn}\"");
        return controller;
    }

    private AnimationInfo? FindOrLoad(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        if (GetAnimationInfo(name) is { } known)
        {
            PrepareEvents(known);
            return known;
        }
        if (!m_IsInited || !EntityResCheckManager.CheckActorAnimRes(mModelName, name))
            return null;

        var info = new AnimationInfo(name, $"{mModelName}/{name}") { loadStatus = AnimationInfo.LOAD_STATUS.LOADING };
        m_AnimationInfoList.Add(info);
        info.lease = new ActorElementRes(EActorElementType.EActorElement_Count, EActorResType.EActorRes_Animation, info.resourceName);
        info.lease.Load(m_ParentObj, m_CurActorType, m_AssetType, OnLoadAnimationComplete);
        return info;
    }

    private void OnLoadAnimationComplete(string key, EActorResType kind)
    {
        if (m_AnimationInfoList.Find(record => record.resourceName == key) is not { } info)
            return;
        mFirstLayer2 = true;
        info.SetClip(info.lease?.GetShared<AnimationClip>());
        PrepareEvents(info);
        if (info == m_CurrentInfo)
            StartCurrent(m_CurrentParam.transitionSeconds);
        StartLayersWaitingFor(info.name);
    }

    private void PrepareEvents(AnimationInfo info)
    {
        if (info.clip.IsAlive() && m_AniEventMap.TryGetValue(info.name, out var events))
            events.AddTo(info.clip, nameof(AniEventNotify), info.name);
    }

    // When all states are in use, the one whose clip was played longest ago is taken.
    private string GetNextState()
    {
        if (m_LentStateCount < MAX_STATE_NUM)
            return s_StateNames[m_LentStateCount++];
        AnimationInfo? oldest = null;
        foreach (var info in m_AnimationInfoList)
            if (info.state != null && (oldest == null || info.accessTime < oldest.accessTime))
                oldest = info;
        string state = oldest!.state!;
        oldest.state = null;
        return state;
    }

    private bool IsTraced => m_ShowGUIInfo && character_instance is { entityType: (int)EEntityType.User };
}
