/*
 * Creates pet models, swaps them on a living entity and gives them back. The static factories work
 * from config rows alone, so panels can use them without an entity. CreatePet is the entity's own
 * path: it takes everything off the old model, releases it, builds and binds a new one and puts
 * everything back, and LoadedCallback finishes the work. When a resource wait ends well,
 * OnMiniResUpdateComplete runs that whole path again. A model released without haste moves to
 * m_PetInstanceTemp, where FadeFormerModel, called from OnUpdate, fades it and then removes it.
 */
using Engine.Animation;

namespace Client.Entity;

// The models of pets, for the entity and for the stages of panels.
public partial class PetEntity
{
    private const float FormerFadeSeconds = 0.5f;

    /// <summary>The model before the present one, while it fades out.</summary>
    private CharacterInstance? m_PetInstanceTemp;
    /// <summary>
    /// Seconds the former model has been fading; ReleasePet sets it back to 0 whenever it replaces
    /// that model.
    /// </summary>
    private float m_FormerFadeTime;

    /// <summary>The caller gives the model back to the actor manager.</summary>
    public static CharacterInstance? CreateInstance(CfgPetSheet? conf, CfgCreatureArtSheet? artSheet, bool is_ui, bool use_fake,
        EMiniCheckResType miniCheckResType, ref List<string>? miniResList, EActorPriorityType priorityType, string? initialAnim, int layer, EFxType fxType)
    {
        if (conf?.pet_client == null || artSheet == null)
            return null;

        var description = Describe(artSheet.prefab_name, artSheet.animator_name, artSheet.animation_info, initialAnim);
        description.closeCastShadows = layer != LayerUtils.UserLayer && layer != LayerUtils.UISceneLayer;
        // The check comes before the model is requested, because it is handed the same description
        // that the request uses.
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckPetRes(miniCheckResType.Replaces(), description, ref miniResList);
        var culling = is_ui ? CullingMode.AlwaysAnimate : (CullingMode)artSheet.culling_mode;
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(description, culling, use_fake, priorityType);
        // The priority, not is_ui, picks the list: Story takes the row's ui_effects, and any other
        // priority takes effects.
        AttachEffect(model, conf, ui: priorityType == EActorPriorityType.EActorPriority_Story, layer, fxType);
        AppearanceModels.AttachEffect(model, artSheet.attach_fx_id, EFxType.EFx_UI, layer);
        return model;
    }

    /// <summary>The caller gives the model back to the actor manager.</summary>
    public static CharacterInstance? CreateMountPetInstance(CfgMountClientInfo? clientConf, bool is_ui, bool use_fake, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, EActorPriorityType priorityType, string? initialAnim, int layer, EFxType fxType)
    {
        if (clientConf == null)
            return null;

        var description = Describe(clientConf.prefab_name, clientConf.animator_name, clientConf.animation_info, initialAnim);
        // CreatePet passes a mount pet its owner's layer, so the owner decides whether the model
        // casts a shadow of its own.
        description.closeCastShadows = layer != LayerUtils.UserLayer;
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckPetRes(miniCheckResType.Replaces(), description, ref miniResList);
        var culling = is_ui ? CullingMode.AlwaysAnimate : CullingMode.CullCompletely;
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(description, culling, use_fake, priorityType);
        AppearanceModels.AttachEffect(model, clientConf.attach_fx_id, fxType, layer);
        return model;
    }

    public static void AttachEffect(CharacterInstance? instance, CfgPetSheet? conf, bool ui, int layer, EFxType fxType)
    {
        if ((ui ? conf?.pet_client?.ui_effects : conf?.pet_client?.effects) is not { } effects)
            return;
        // The effects are not added here but in the callback, once the model is shown; a null
        // instance registers nothing.
        instance?.WhenShown(() =>
        {
            foreach (int effectID in effects)
                AttachedFxManager.GetInstance().AddFxByEffectID4Actor(effectID, instance, fxType, layer: layer);
        });
    }

    /// <summary>The first skin stands in for one that the row lacks.</summary>
    public static CfgCreatureArtSheet? GetPetSkinArtSheet(CfgPetSheet? conf, int skinIndex)
        => ArtOf(SkinOf(conf, skinIndex) ?? conf?.pet_client?.skin_list.FirstOrDefault());

    /// <summary>
    /// Only the first entry of each list counts, and a skin's entry with id 0 falls through to the
    /// pet's row. A skin list starting with 0 and a pet list starting with 5 give 5; with neither
    /// list filled the result is 0.
    /// </summary>
    public static int CalculatePetUltimateSkillId(CfgPetSheet? petSheet, int skinIndex)
        => SkinOf(petSheet, skinIndex)?.pet_ultimate_skill is [{ skill_id: not 0 } own, ..] ? own.skill_id
            : petSheet?.pet_ultimate_skill is [var common, ..] ? common.skill_id : 0;

    public virtual void LoadedCallback(bool success)
    {
        if (!m_IsUseFake)
            InitHeadInfo();
        SetEntityAlpha(1);
        if (m_PetOwner is PlayerEntity owner)
            FollowLookOf(owner);
        // CreatePet sets IsArriving for each new model, so a replacement plays the born effect as
        // well. A mount pet plays none, but its flag is cleared below all the same.
        if (!isMount && IsArriving)
            PlayFxSet(m_CfgPetSheet?.pet_client?.born_afx ?? 0);
        IsArriving = false;
    }

    public override void OnMiniResUpdateComplete(bool isSuccess, object?[]? args)
    {
        // The finished wait is forgotten before CreatePet runs, since that checks for missing
        // resources again and may need a new wait.
        m_uMiniResRegisterID = MiniResWait.None;
        if (isSuccess)
            CreatePet();
    }

    /// <param name="immediate">False lets the model fade out.</param>
    public void ReleasePet(bool immediate)
    {
        ClearChangeMaterial(destroy: true);
        // There is room for one former model, so one that is still fading is removed at once
        // before the present model takes its place.
        ActorManager.GetInstance().RemoveActorInstance(m_PetInstanceTemp);
        (m_PetInstanceTemp, m_FormerFadeTime) = (immediate ? null : m_EntityDisplay.characterInstance, 0);
        // When fading, the display only lets go of the model, because m_PetInstanceTemp now holds
        // it and must keep it alive until the fade ends.
        if (immediate)
            m_EntityDisplay.Dispose();
        else
            m_EntityDisplay.BindInstance(null);
    }

    /// <summary>
    /// Matches the skin's own index field, not its place in the list: with skins indexed 1 and 3,
    /// asking for 3 gives the second, and asking for 2 gives null.
    /// </summary>
    protected static CfgPetSkinInfo? SkinOf(CfgPetSheet? pet, int skinIndex)
    {
        foreach (var skin in pet?.pet_client?.skin_list ?? [])
        {
            if (skin.index == skinIndex)
                return skin;
        }

        return null;
    }

    private static CfgCreatureArtSheet? ArtOf(CfgPetSkinInfo? skin)
        => skin == null ? null : SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureArtSheet>(skin.art_id);

    private static SimpleCharacterResInfo Describe(string prefab, string animator, List<CfgPreloadAnimationInfo> preloaded, string? initialAnim)
    {
        var clips = EntityResCheckManager.ClipNames(preloaded);
        if (!string.IsNullOrEmpty(initialAnim) && !clips.Contains(initialAnim))
            clips.Add(initialAnim);
        return new SimpleCharacterResInfo(prefab, animator) { actorAnimationList = clips };
    }

    private void CreatePet()
    {
        // Effects, carried things and the seat are tied to the old model, so they are detached
        // before it is released. RevertAllAttachFx, PutOnCarried and ReturnToSeat undo this below,
        // and must stay after the new model is bound.
        HideAllAttachFx();
        TakeOffCarried();
        LeaveSeatForNow();
        ReleasePet(immediate: true);

        // A new pet in the place of another one arrives as well.
        IsArriving = true;
        int layer = isMount ? m_PetOwner?.layerMask ?? layerMask : layerMask;
        List<string>? missing = null;
        if (BuildModel(layer, ref missing) is not { } model)
            return;

        m_EntityDisplay.BindInstance(model);
        CheckNeedMiniResUpdate(missing);
        if (model.isFake)
            HideHeadInfo();
        ClaimModel(model, layer, isMount ? $"mount_pet_{m_EntityID}" : $"pet_{m_EntityID}");
        Fit(model);
        ApplyShowState();
        GiveLookTo(model, isBody: true);
        if (IsCanShowShadow())
            InitShadowModule();
        // A new model starts without the entity's running effects and animation, so an entity
        // already in use has both replayed on it.
        if (mInited)
        {
            RevertAllAttachFx();
            mStateManager.ReplayAni();
        }

        // ReleasePet cleared the changed material along with the old model, so the owner's current
        // one is applied anew.
        ChangeMaterial(m_PetOwner?.cur_logic_mat_name);
        SyncActiveSkill();
        PutOnCarried();
        ReturnToSeat();
        // Registered after the setup, so that the callback finds the model bound, placed and
        // dressed.
        model.AddLoadedCallback(LoadedCallback);
        if (IsUserPet())
            ClientEventManager.GetInstance().PushEvent(ClientEventID.GE_Partner_HudChange, isImmediately: false);
    }

    private CharacterInstance? BuildModel(int layer, ref List<string>? missing)
    {
        const EMiniCheckResType Replace = EMiniCheckResType.EMiniCheckRes_Replace;
        // Neither priority is Story, so a pet in the scene gets its row's effects and not its
        // ui_effects. Either factory returns null when its config row is missing, and CreatePet
        // then stops.
        var priority = BelongsToUser ? EActorPriorityType.EActorPriority_UserOwn : EActorPriorityType.EActorPriority_Player;
        var fxType = BelongsToUser ? EFxType.EFx_UserPet : EFxType.EFx_PlayerPet;
        return isMount
            ? CreateMountPetInstance(m_CfgClientInfo, is_ui: false, m_IsUseFake, Replace, ref missing, priority, initialAnim: "", layer, fxType)
            : CreateInstance(m_CfgPetSheet, m_CfgPetArtSheet, is_ui: false, m_IsUseFake, Replace, ref missing, priority, initialAnim: "", layer, fxType);
    }

    private void Fit(CharacterInstance model)
    {
        model.MoveTo(m_Pos);
        model.SetRotation(rotation);
        if (isMount)
        {
            model.SetScale(m_CfgMountSheet?.client_info?.scene_scale ?? 1);
            // A mount pet shares its owner's shadow factor and keeps its present one while it has
            // no owner.
            m_ShadowFactor = m_PetOwner?.m_ShadowFactor ?? m_ShadowFactor;
        }
        else if (m_CfgPetArtSheet is { control_info: { } control } art)
        {
            model.SetScale(art.scale);
            model.SetControllerBound(control.Center, control.radius, control.height, SettingMgr.GetInstance().petSkilWidth);
            m_ShadowFactor = art.shadow_factor;
        }
    }

    private void FollowLookOf(PlayerEntity owner)
    {
        // LoadedCallback has just set the alpha to 1; this takes over the owner's upper limit, so
        // that the pet is no more opaque than its owner.
        SetMaxAlpha(owner.GetMaxAlpha());
        if (owner is UserEntity { m_IsHidePet: true })
            ClientEventManager.GetInstance().PushEvent(ClientEventID.GE_Partner_BuffChange, isImmediately: true);
    }

    private void FadeFormerModel(float deltaTime)
    {
        if (m_PetInstanceTemp.OrNull() is not { } former)
            return;

        m_FormerFadeTime += deltaTime;
        // Falls evenly from 1 to 0: after 0.125 of the 0.5 seconds the alpha is 0.75. The cap at 1
        // keeps a long frame from making it negative.
        former.PlayAlphaEffect(1 - MathF.Min(m_FormerFadeTime / FormerFadeSeconds, 1));
        if (m_FormerFadeTime < FormerFadeSeconds)
            return;
        // Reached in the same frame that brings the alpha to 0. Clearing the field afterwards ends
        // the fade and keeps ReleasePet from removing the model a second time.
        ActorManager.GetInstance().RemoveActorInstance(former);
        m_PetInstanceTemp = null;
    }
}
