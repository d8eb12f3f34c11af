using System.Numerics;
using Engine.Animation;
using Engine.Rendering;

namespace Client.Actor;

/// <summary>
/// The view of every animated model: players, creatures, mounts, wings, the actors of cutscenes and panels. It has an assembly load
/// and build the model, and installs it below its child "root".
/// </summary>
public sealed partial class CharacterInstance : ActorInstance
{
    private EActorPriorityType m_ActorPriorityType = EActorPriorityType.EActorPriority_Character;
    private ActorResInfo? m_ActorResInfo;
    private ActorAssemble? m_ActorAssemble;

    // Built the model that is in sight, which stays there until the present assembly has built the next. Only used when the two are of different kinds.
    private ActorAssemble? m_OldActorAssemble;
    private bool mRefreshShadowCastingModeOnce;
    private long m_RealPartsWait = MiniResWait.None;

    public CullingMode animatorCullingMode { get; set; }

    /// <summary>The player's weapons, which follow the alpha and the tint of this view.</summary>
    public PlayerWeaponData? weapon_data { get; set; }

    public bool needWeaponInfo { get; set; }

    public override bool isVisible => m_ActorAssemble is { isVisible: true };

    public override bool AwaitsFiles => m_ActorAssemble is { AwaitsFiles: true };

    protected override ActorAssemble? assembly => m_ActorAssemble;

    /// <summary>Without a body, which may still be being fetched, what it wears and carries would hang in the air.</summary>
    protected override bool ShowsModel => base.ShowsModel
        && (m_ActorResInfo as CharacterResInfo)?.GetActorElementInfo(EActorElementType.EActorElement_Body) is not { meshName: "", StandsFor: not null };

    public override float attachFxScale => m_CharacterEntity?.attachFxScale ?? 1;

    public override float standardScale => m_CharacterEntity?.standardScale ?? 1;

    public override float artFlyHeight => m_CharacterEntity?.artFlyHeight ?? 0;

    private static ActorAssembleManager Assemblies => ActorAssembleManager.GetInstance();

    /// <param name="isFake">Nothing is loaded until the view is shown.</param>
    public bool CreateCharacter(ActorResInfo? resInfo, bool isFake, EActorPriorityType priorityType)
    {
        if (resInfo != null)
        {
            (m_ActorResInfo, m_ActorPriorityType, m_IsFake) = (resInfo, priorityType, isFake);
            AwaitRealParts();
            if (isFake)
                return true;
            m_ActorResLoadType = EActorResLoadType.EActorResLoad_None;
            if (StartAssembly(resInfo, priority: priorityType == EActorPriorityType.EActorPriority_Story))
                return true;
        }
        m_ActorResLoadType = EActorResLoadType.EActorResLoad_Failed;
        return false;
    }

    /// <summary>Changes the whole look. The present model stays until the new one is built; what is attached to it goes at once.</summary>
    public bool ChangeActorRes(ActorResInfo? resInfo)
    {
        if (resInfo == null)
            return false;
        (m_ActorResInfo, m_IsLoadVizovaAnim, m_CurLogicPlayAnimName) = (resInfo, false, "");
        ForgetElements();
        var type = resInfo.GetAssembleType();
        AwaitRealParts();
        if (!m_IsFake && type is not (EAssembleType.EAssemble_Character or EAssembleType.EAssemble_SimpleCharacter))
            return false;

        ClearActorAllFx();
        UnattachAll();
        m_ActorResLoadType = EActorResLoadType.EActorResLoad_None;
        m_WhenShown = null;
        if (m_IsFake)
        {
            RemoveAssemblies();
            return true;
        }
        if (m_ActorAssemble is CharacterAssemble != (type == EAssembleType.EAssemble_Character))
            RetireAssembly();
        return StartAssembly(resInfo, priority: false);
    }

    /// <summary>Exchanges one part of a character that is made of parts.</summary>
    /// <param name="colors">The dyes with which it comes.</param>
    public bool ChangeElementRes(EActorElementType elementType, ActorElementInfo? elementInfo, IReadOnlyList<Color>? colors = null)
    {
        if (elementInfo == null || m_ActorResInfo is not CharacterResInfo resInfo)
            return false;

        // At once, and not when the new part has loaded: a dye that is set in between is meant for the new part.
        m_Dyes.Remove(elementType);
        if (colors is { Count: > 0 })
            m_Dyes[elementType] = DyesOf(colors);
        if (!EntityResCheckManager.IsMeshThere(elementInfo))
        {
            // The part in sight stays until this one has come.
            var shown = resInfo.GetActorElementInfo(elementType)?.Copy() ?? new ActorElementInfo();
            shown.StandsFor = elementInfo;
            resInfo.SetActorElementInfo(elementType, shown);
            AwaitRealParts();
            return true;
        }
        if (!m_IsFake)
            return ExchangeElement(elementType, elementInfo);

        resInfo.SetActorElementInfo(elementType, elementInfo);
        if (m_ActorAssemble != null)
            WhenShown(() => ExchangeElement(elementType, resInfo.GetActorElementInfo(elementType)));
        AwaitOtherRealParts();
        return true;
    }

    private bool ExchangeElement(EActorElementType elementType, ActorElementInfo? elementInfo)
    {
        if (m_ActorAssemble is not CharacterAssemble assemble || !assemble.ChangeElementRes(elementType, elementInfo, OnAssembleAction))
            return false;
        Assemblies.ReEntryActorAssemble(EAssembleType.EAssemble_Character, assemble);
        m_ActorResLoadType = EActorResLoadType.EActorResLoad_None;
        AwaitOtherRealParts();
        return true;
    }

    public override void ChangeShowState(bool isFake)
    {
        m_IsFake = isFake;
        actorObj?.SetActive(ShowsModel);
        if (!isFake && m_ActorResInfo != null)
            ShowModel(m_ActorResInfo);
        base.ChangeShowState(isFake);
    }

    private void ShowModel(ActorResInfo resInfo)
    {
        // A model that is on its way is not asked for again: owners may repeat this call, and the dye would be lost.
        // A model that has failed to load is asked for again. Until the failure is known it counts as loading.
        if (!m_ActorObj.IsAlive() && !Assemblies.IsWaitLoading(m_ActorAssemble) && StartAssembly(resInfo, priority: false))
            m_ActorResLoadType = EActorResLoadType.EActorResLoad_None;
        if (m_ActorObj.IsAlive() && m_HasClipToPlay)
            ResumePose();
    }

    /// <summary>Builds the model from the loaded resources, and does to it all that was asked before it existed.</summary>
    public void OnAssembleAction()
    {
        if (m_ActorAssemble is not { } assemble)
            return;
        bool isNewModel = assemble.IsWholePending;
        LetGoOfModel(goesOnPlaying: !isNewModel);
        Assemblies.RemoveActorAssemble(m_OldActorAssemble);
        m_OldActorAssemble = null;
        if (assemble.OnAssemble(Owner) is not { } model)
        {
            m_CharacterAnimator.Detach();
            FailLoading();
            return;
        }

        m_ActorObj = model;
        CollectDynamicBoneRoots(model);
        m_ActorResLoadType = EActorResLoadType.EActorResLoad_Success;
        InstallModel(model, GetOrMakeRoot(), height: 0);
        ChangeLayer(Owner.Layer);
        InitCloth();
        InitPartScale();
        AutoSettingDynamicBone();
        if (m_ClothWish is { } mayMove)
            SwitchCloth(mayMove);
        model.SetActive(ShowsModel);
        FindModelComponents(model);
        PlayAnimationSetUIHeadPosition(m_CurLogicPlayAnimName);
        if (isNewModel)
        {
            m_CharacterAnimator.Init(model, assemble.dynamicAnimation, assemble.brevanControl, animatorCullingMode);
            m_CharacterAnimator.SetAnimationEventNotify(AnimationEventNotify);
        }
        DelaySelfOffsetMove();
        ProcessWaitAttachObject();
        ApplyLook();

        // The owner may give the view back from inside its callback.
        LoadActorResComplete();
        if (m_ActorObj != model)
            return;

        if (isNewModel || m_HasClipToPlay)
            ResumePose();
        else
            PoseNewPart();
        m_CharacterAnimator.ResumeLayers(m_CurLogicPlayAnimName2, m_CurLogicPlayExtraLayerAnim[(int)EExtraLayerType.EExtraLayer_Mouth]);
        m_CharacterAnimator.FlushQueue();
        DelaySetAttachBoneParam();
        m_Animator = animator;
        m_Animator?.ApplyRootMotion = m_ApplyMotion;
    }

    public void ChangeLayer(int layer)
    {
        Owner.Layer = layer;
        actorObj?.Layer = layer;
        m_RootObj.OrNull()?.Layer = layer;
        m_ActorAssemble?.SetRendererLayer(layer);
    }

    public override void RefreshShadowCastingMode()
    {
        if (mRefreshShadowCastingModeOnce)
            return;
        mRefreshShadowCastingModeOnce = true;
        m_ActorAssemble?.OnRefreshShadowCastingMode();
        TellAttached(0, static (attached, _) => attached.RefreshShadowCastingMode(), withRiders: true);
        mRefreshShadowCastingModeOnce = false;
    }

    public SkinnedRenderer? GetHeadSkinMeshRender() => m_ActorAssemble?.GetHeadSkinMeshRender();

    public override Transform? GetBoneByNameEx(string? boneName)
        => m_ActorAssemble != null ? m_ActorAssemble.GetBoneByName(boneName) : base.GetBoneByNameEx(boneName);

    public override void Clear()
    {
        ClearBoneScale();
        ClearAllSpecialEffect();
        ClearChangeMaterial(destroy: true);

        // Before the skeleton is parked: what hangs on it would go along.
        ClearActorAllFx();
        ClearAllAttach();
        RemoveAssemblies();

        ClearBones();
        ClearAnimation();
        ClearEffects();
        ClearMotion();
        MiniResWait.Cancel(ref m_RealPartsWait);
        (m_ActorResInfo, m_ActorPriorityType) = (null, EActorPriorityType.EActorPriority_Character);
        (weapon_data, needWeaponInfo) = (null, false);
        (animatorCullingMode, mRefreshShadowCastingModeOnce) = (CullingMode.AlwaysAnimate, false);
        base.Clear();
    }

    protected override void OnUpdate()
    {
        // On a hidden model every clip would count as over at once.
        if (!m_IsFake)
            mSimpleAniFsm?.OnUpdate();
        if (!m_ActorObj.IsAlive())
            return;
        mFaceExpression?.Update();
        UpdateRootMotion(m_ActorObj.Transform);
    }

    protected override void OnLateUpdate()
    {
        if (m_HeadLookAt)
            UpdateHeadDirection();
    }

    private void AwaitRealParts()
    {
        var missing = m_ActorResInfo is CharacterResInfo look ? EntityResCheckManager.MissingBehind(look) : null;
        if (missing != null && ActorManager.GetActorAssetType(m_ActorPriorityType) == EAssetType.EAsset_User)
            MiniClientManager.GetInstance().FetchUrgently(missing);
        MiniResWait.Begin(ref m_RealPartsWait, missing, OnRealPartsCame);
    }

    // Waits for the parts that are still missing. Where none is, the others that have stand-ins can be put on now.
    private void AwaitOtherRealParts()
    {
        AwaitRealParts();
        if (m_RealPartsWait == MiniResWait.None)
            PutOnRealParts();
    }

    private void OnRealPartsCame(bool isSuccess, object?[]? args)
    {
        m_RealPartsWait = MiniResWait.None;
        if (isSuccess)
            PutOnRealParts();
    }

    private void PutOnRealParts()
    {
        if (m_ActorResInfo is not CharacterResInfo look)
            return;
        foreach (var (element, real) in look.StandIns)
        {
            // An exchange may call this method again, which has then put on this part already.
            if (look.GetActorElementInfo(element)?.StandsFor != real)
                continue;
            var dyes = m_Dyes.GetValueOrDefault(element);
            ChangeElementRes(element, real);
            if (dyes != null)
                Dye(element, dyes);
        }
    }

    private bool StartAssembly(ActorResInfo resInfo, bool priority)
    {
        Assemblies.ReEntryActorAssemble(resInfo.GetAssembleType(), m_ActorAssemble);
        m_ActorAssemble ??= Assemblies.GetActorAssemble(resInfo.GetAssembleType(), priority);
        var actorType = m_ActorPriorityType == EActorPriorityType.EActorPriority_User ? EActorType.EActor_User : EActorType.EActor_Character;
        return m_ActorAssemble?.Create(actorType, resInfo, Owner, OnAssembleAction, ActorManager.GetActorAssetType(m_ActorPriorityType)) == true;
    }

    // Makes room for an assembly of the other kind.
    private void RetireAssembly()
    {
        if (m_ActorAssemble is not { } current)
            return;
        m_ActorAssemble = null;
        if (Assemblies.IsWaitLoading(current))
        {
            if (current.actorObj != null)
                LetGoOfModel();
            Assemblies.RemoveActorAssemble(current);
            return;
        }
        Assemblies.RemoveActorAssemble(m_OldActorAssemble);
        m_OldActorAssemble = current;
    }

    private void RemoveAssemblies()
    {
        LetGoOfModel();
        Assemblies.RemoveActorAssemble(m_OldActorAssemble);
        Assemblies.RemoveActorAssemble(m_ActorAssemble);
        (m_OldActorAssemble, m_ActorAssemble) = (null, null);
    }

    // The model goes to the next character, so nothing of this one may stay on it or keep pointing at it.
    private void LetGoOfModel(bool goesOnPlaying = false)
    {
        if (!goesOnPlaying)
            m_CharacterAnimator.Detach();
        LetGoOfBones();
        (m_ActorObj, m_Animator) = (null, null);
    }

    private Transform GetOrMakeRoot()
    {
        if (m_RootObj.IsAlive())
            return m_RootObj.Transform;
        m_RootObj = new SceneObject("root", trans);
        Place(m_RootObj.Transform, new Vector3(0, m_RootHeightOff, 0));
        return m_RootObj.Transform;
    }
}
