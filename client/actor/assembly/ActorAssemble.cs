using Engine.Animation;
using Engine.Rendering;

namespace Client.Actor;

/// <summary>
/// Loads what one model needs and builds it. It holds two sets of leases: those of the model in sight, and those of the change that is
/// loading. Building moves the second into the first; whatever is replaced or cancelled is disposed. Owned by a view.
/// </summary>
public abstract partial class ActorAssemble
{
    protected const EActorElementType WholeModel = EActorElementType.EActorElement_Count;
    protected const int ElementCount = (int)EActorElementType.EActorElement_Count;

    /// <summary>The owner's object, which the caches count as the user.</summary>
    protected SceneObject? m_Parent;
    protected SceneObject? m_ActorObj;
    protected CharacterBoneInfo? m_ActorBoneInfo;
    protected EActorType m_ActorType;
    protected EAssetType m_AssetType = EAssetType.EAsset_Actor;
    protected Action? m_LoadResCompleteCallback;

    private readonly List<ActorElementRes> m_ActorElementResList = [];
    private readonly List<ActorElementRes> m_ShownResList = [];
    private Dictionary<string, Transform>? m_AllBoneTrans;
    private ActorElementRes? m_ModelRes;
    private string m_ClipFolder = "";

    public SceneObject? actorObj => m_ActorObj.OrNull();

    /// <summary>The groups of swinging bones that the parts ask for.</summary>
    public List<int> enable_dynamicbone { get; } = [];

    public BonesScaleInfo? bone_scale_info { get; private set; }

    public bool dynamicAnimation { get; private set; } = true;

    public BrevanControl? brevanControl { get; private set; }

    public bool isLoaded => m_ActorElementResList.TrueForAll(static res => res.m_Loaded);

    /// <summary>Files that the coming model needs are still being fetched.</summary>
    public bool AwaitsFiles => m_ActorElementResList.Exists(static res => res.AwaitsFiles);

    /// <summary>
    /// The bones by name. A scaled bone is replaced by the object that stands in for it, if there is one, see
    /// <see cref="BonesScaleInfo.FindAdjustBoneTran"/>.
    /// </summary>
    public IReadOnlyDictionary<string, Transform>? allBoneTrans => m_AllBoneTrans ??= m_ActorObj.IsAlive() ? MapBones(m_ActorObj) : null;

    /// <summary>A whole new description is loading or loaded, and not built yet.</summary>
    public bool IsWholePending { get; private set; }

    /// <summary>Begins to load a description. The present model stays until <see cref="OnAssemble"/>.</summary>
    public virtual bool Create(EActorType actorType, ActorResInfo? info, SceneObject? parent, Action? callback, EAssetType assetType) => true;

    /// <summary>Builds or changes the model from what was loaded. Null if its skeleton or template is missing.</summary>
    public abstract SceneObject? OnAssemble(SceneObject parent);

    public virtual void Clear()
    {
        ReleaseModel();
        ClearLogic();
    }

    public void OnLoadResComplete()
    {
        // Dropped first: the callback may begin the next change.
        var callback = m_LoadResCompleteCallback;
        m_LoadResCompleteCallback = null;
        callback?.Invoke();
    }

    /// <summary>Lists a resource for the change that is loading. False for an empty key.</summary>
    public bool AddActorElementRes(EActorElementType element, EActorResType kind, string? key)
    {
        if (string.IsNullOrEmpty(key) || kind == EActorResType.EActorRes_Invalid)
            return false;
        m_ActorElementResList.Add(new ActorElementRes(element, kind, key));
        return true;
    }

    /// <summary>Starts the loads of all listed resources that are not under way.</summary>
    public void LoadAllActorRes()
    {
        Action<string, EActorResType> loaded = OnActorResLoaded;
        foreach (var res in m_ActorElementResList)
            res.Load(m_Parent, m_ActorType, m_AssetType, loaded);
    }

    public void OnActorResLoaded(string key, EActorResType kind)
    {
        // Two parts may wait for the same resource, and one of them may have been withdrawn since: the answer counts for all.
        foreach (var res in m_ActorElementResList)
            res.m_Loaded |= res.m_ActorResType == kind && res.m_ResKey == key;
    }

    public Transform? GetBoneByName(string? name) => string.IsNullOrEmpty(name) ? null : allBoneTrans?.GetValueOrDefault(name).OrNull();

    /// <summary>The model's root stands in for a missing bone.</summary>
    public Transform? GetBoneByIndex(int index) => m_ActorBoneInfo.OrNull()?.GetBoneTrans(index) ?? actorObj?.Transform;

    public virtual SkinnedRenderer? GetHeadSkinMeshRender()
        => actorObj?.GetComponentsInChildren<SkinnedRenderer>(includeInactive: true).Find(IsHead);

    /// <summary>Cancels the change that is loading and forgets what was set for it. The model in sight stays.</summary>
    public void ClearLogic()
    {
        Release(m_ActorElementResList);
        enable_dynamicbone.Clear();
        (m_Parent, m_LoadResCompleteCallback) = (null, null);
        (dynamicAnimation, closeCastShadows, IsWholePending) = (true, false, false);
    }

    protected void BeginWhole(EActorType actorType, SceneObject parent, Action? callback, EAssetType assetType)
    {
        ClearLogic();
        (m_ActorType, m_Parent, m_LoadResCompleteCallback, m_AssetType) = (actorType, parent, callback, assetType);
        IsWholePending = true;
    }

    /// <summary>Takes over the switches of a description and lists its clips and its controller.</summary>
    protected void ListAnimation(ActorResInfo info)
    {
        (dynamicAnimation, closeCastShadows, m_ClipFolder) = (info.dynamicAnimation, info.closeCastShadows, info.actorAnimator);
        if (!dynamicAnimation || string.IsNullOrEmpty(m_ClipFolder))
            return;
        foreach (string clip in info.actorAnimationList ?? [])
            if (!string.IsNullOrEmpty(clip))
                AddActorElementRes(WholeModel, EActorResType.EActorRes_Animation, $"{m_ClipFolder}/{clip}");
        AddActorElementRes(WholeModel, EActorResType.EActorRes_Controller, info.actorController);
    }

    /// <summary>Gives the model in sight back and takes the root of the loaded one. If there is none, the assembly is cleared.</summary>
    protected SceneObject? ReplaceModel(EActorResType rootKind)
    {
        ReleaseModel();
        ShowLoadedRes();
        IsWholePending = false;
        m_ModelRes = m_ShownResList.Find(res => res.m_ActorResType == rootKind);
        if (m_ModelRes?.TakeCopy() is not { } model)
        {
            Clear();
            return null;
        }

        // Parts are put on while it stands at the world's origin; the view moves it afterwards.
        model.Transform.SetParent(null, keepWorldPlace: false);
        model.Transform.ResetLocal();
        m_ActorObj = model;
        m_ActorBoneInfo = model.GetComponent<CharacterBoneInfo>();
        bone_scale_info = model.GetComponent<BonesScaleInfo>();

        // The model's own bones are listed now, before anything else hangs on it.
        m_AllBoneTrans = MapBones(model);
        model.SetActive(true);
        return model;
    }

    /// <summary>Builds a model that is one template. False if nothing new was loaded, or no template.</summary>
    protected bool BuildFromTemplate(SceneObject parent)
    {
        m_Parent = parent;
        if (!IsWholePending || ReplaceModel(EActorResType.EActorRes_Prefab) is not { } model)
            return false;
        AddRenderers(EActorElementType.EActorElement_Body, model.GetComponentsInChildren<Renderer>());
        return true;
    }

    /// <summary>Hands the model's clips to its clip control and starts the first one.</summary>
    protected void LoadAnimation(bool isPlayer)
    {
        if (!dynamicAnimation || actorObj?.GetComponent<Animator>() is not { } animator)
            return;
        (animator.ApplyRootMotion, animator.Controller) = (false, null);
        brevanControl = animator.Owner.GetOrAddComponent<BrevanControl>();
        if (string.IsNullOrEmpty(m_ClipFolder))
            return;
        brevanControl.Init(m_ClipFolder, FindShownRes(WholeModel, EActorResType.EActorRes_Controller)?.m_ResKey, m_Parent, isPlayer, m_ActorType, m_AssetType);

        string? first = null;
        foreach (var res in m_ShownResList)
        {
            if (res.m_ActorResType != EActorResType.EActorRes_Animation)
                continue;
            string name = res.m_ResKey[(m_ClipFolder.Length + 1)..];
            brevanControl.AddAnimation(name, res.m_ResKey, res.GetShared<AnimationClip>());
            first ??= name;
        }
        if (first != null)
            brevanControl.PlayAnimation(new PlayAnimationParameter(first));
    }

    /// <summary>Makes the model in sight as its template was, parks it, and gives back all resources that it used.</summary>
    protected virtual void ReleaseModel()
    {
        brevanControl.OrNull()?.Clear();
        bone_scale_info.OrNull()?.ResetScale();
        foreach (var lookAt in actorObj?.GetComponentsInChildren<ActorLookAtTarget>(includeInactive: true) ?? [])
            lookAt.SetTarget(null);

        bool isSpoilt = false;
        for (int element = 0; element < ElementCount; element++)
            isSpoilt |= !ReleaseRenderers((EActorElementType)element);
        if (isSpoilt)
            actorObj?.DestroyNow();
        else
            m_ModelRes?.Park(m_ActorObj);

        Release(m_ShownResList);
        (m_ActorObj, m_ModelRes, m_ActorBoneInfo, m_AllBoneTrans, bone_scale_info, brevanControl) = (null, null, null, null, null, null);
    }

    protected void ShowLoadedRes()
    {
        m_ShownResList.AddRange(m_ActorElementResList);
        m_ActorElementResList.Clear();
    }

    protected ActorElementRes? FindShownRes(EActorElementType element, EActorResType kind)
        => m_ShownResList.Find(res => res.m_ActorElementType == element && res.m_ActorResType == kind);

    protected void ReleaseShownRes(EActorElementType element) => Release(m_ShownResList, element);

    /// <summary>Cancels what is loading for one part.</summary>
    protected void ClearElementLogic(EActorElementType element) => Release(m_ActorElementResList, element);

    private static void Release(List<ActorElementRes> leases, EActorElementType? only = null)
    {
        for (int i = leases.Count - 1; i >= 0; i--)
        {
            if (only != null && leases[i].m_ActorElementType != only)
                continue;
            leases[i].Dispose();
            leases.RemoveAt(i);
        }
    }

    protected static bool IsHead(SkinnedRenderer renderer) => renderer.Name.Contains("head");

    private Dictionary<string, Transform> MapBones(SceneObject model)
    {
        Dictionary<string, Transform> bones = [];
        foreach (var bone in m_ActorBoneInfo?.GetAllBones() ?? [.. model.GetComponentsInChildren<Transform>(includeInactive: true)])
            if (bone.IsAlive())
                bones[bone.Name] = bone_scale_info?.FindAdjustBoneTran(bone) ?? bone;
        return bones;
    }
}
