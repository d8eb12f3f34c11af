namespace Client.Entity;

/// <summary>
/// Decides a few times a second which characters are real models and which are fakes. In such a pass each character checks itself during
/// its update and hides or applies; afterwards the applicants are shown, enemies first, while the registry's budget lasts.
/// </summary>
public static class EntityVisibilityManager
{
    public static UserEntity? s_UserEntity;
    public static float s_ShowDistance = float.MaxValue;

    /// <summary>Farther than the show distance, so that an entity at the edge does not flicker.</summary>
    public static float s_HideDistance;

    private static readonly List<CharacterEntity> s_EntityList = [];
    private static readonly List<CharacterEntity> s_EnemyList = [];
    private static readonly List<CharacterEntity> s_PetEntityList = [];
    private static readonly List<CharacterEntity> s_MountPetEntityList = [];
    private static double s_FlushTime;

    /// <summary>In this frame it is decided anew who is shown. This is not done in every frame.</summary>
    private static bool s_Compute = true;

    /// <summary>A scene has given its distances.</summary>
    private static bool s_ChangeScene;

    private static EntityManager Entities => EntityManager.GetInstance();

    public static void OnChangeSceneInit()
    {
        var scene = GameSceneManager.GetInstance();
        var settings = SettingMgr.GetInstance();
        s_ShowDistance = scene.show_distance != 0 ? scene.show_distance : settings.show_dis;
        s_HideDistance = s_ShowDistance + (scene.delta_distance != 0 ? scene.delta_distance : settings.delta_dis);
        s_FlushTime = 0;
        s_ChangeScene = true;
    }

    public static void UpdateEntityInfo()
    {
        if (!s_ChangeScene)
            return;

        s_Compute = Time.Now > s_FlushTime;
        if (!s_Compute)
            return;

        s_FlushTime = Time.Now + SettingMgr.GetInstance().flush_interval;
        s_UserEntity = Entities.userEntity;
    }

    public static void CheckHideEntity(CharacterEntity? entity)
    {
        if (!s_Compute || entity == null || s_UserEntity == null)
            return;

        entity.UpdateEntityDistance();
        if (entity.IsMyEntity() || entity.m_IsAlwaysVisibility || Entities.IsUserCompaion(entity))
            return;

        if (!CheckEntityNeedHide(entity))
            ApplicantsLike(entity).Add(entity);
        else if (Fades(entity))
            entity.PlayDisappearAlpha(destory: false);
        else
            entity.OnChangeShowState(disable: true);
    }

    public static void UpdateEntityVisible()
    {
        ShowApplicants(s_EnemyList);
        ShowApplicants(s_EntityList);
        ShowApplicants(s_MountPetEntityList);
        ShowApplicants(s_PetEntityList);
    }

    public static bool CheckEntityNeedHide(CharacterEntity? entity)
    {
        if (entity == null || s_UserEntity == null || entity.m_IsUseFake || IsMustShowEntity(entity))
            return false;
        if (HasFakeOwner(entity))
            return true;

        var entities = Entities;
        if (entity.IsPet() && !entities.m_ShowPet)
            return true;

        // Over the budget plain pets give way first, then mount pets, then players.
        if (entities.isOutMaxShowPlayerEntity && entity.IsPlayer())
            return entities.realPetCount <= 0 && entities.realPlayerMountPetCount <= 0;
        if (entities.isOutMaxShowPlayerEntity && entity.IsPet())
            return !entity.IsMountPetEntity() || entities.realPetCount <= 0;

        return entity.userDistance >= s_HideDistance;
    }

    public static bool IsMustShowEntity(CharacterEntity? entity)
    {
        if (entity == null || s_UserEntity == null)
            return false;

        int targetID = UserTargetMgr.GetInstance().mTargetId;
        return entity.m_IsAlwaysVisibility
            || entity.IsSkillReportEntity()
            || (entity.m_CurEntityLogicType == EEntityLogicType.EEntityLogic_Teammate && !entity.IsInvisible())
            || (targetID != 0 && (targetID == entity.m_EntityID || targetID == entity.ownerID))
            || Drives(entity, s_UserEntity)
            || Drives(s_UserEntity, entity)
            || IsSeenByBuilder(entity);
    }

    public static void TryShowEntity(CharacterEntity? entity)
    {
        // Fading in would call off the removal of one that the server has taken away.
        if (entity is not { m_IsUseFake: true, MayBeShown: true, m_AlphaEndDestory: false } || s_UserEntity == null)
            return;

        bool mustShow = IsMustShowEntity(entity);
        if (!mustShow && (entity.userDistance > s_ShowDistance || HasFakeOwner(entity) || !HasRoomFor(entity)))
            return;

        entity.OnChangeShowState(disable: false);
        if (Fades(entity))
            entity.PlayAppearAlpha(forcePlay: false);
        else if (!mustShow && entity.IsPet())
            entity.ShowHeadInfo();
    }

    /// <summary>Whether an entity that is being built starts as a fake.</summary>
    public static bool IsUseFake(CharacterEntity? entity)
    {
        if (entity == null || entity.IsUser())
            return false;
        if (!entity.MayBeShown)
            return true;
        if (IsMustShowEntity(entity))
            return false;
        if (entity.IsPlayer())
            return !Entities.canShowPlayer;
        if (entity.IsBaitan())
            return BaitanEntityManager.GetInstance().IsUseFake(entity);
        if (entity.IsPetEntity())
            return !Entities.MayPetBeSeen(entity);
        if (HasFakeOwner(entity))
            return true;

        // The build comes before the placing, so only the record knows where the entity will stand.
        var place = entity.m_PBEntityData?.pos?.ToVector3() ?? entity.position;
        return Zk_Utils.fastApproxDistance(place.X, place.Z, UserEntity.s_UserPostion.X, UserEntity.s_UserPostion.Z) >= s_ShowDistance;
    }

    private static bool HasRoomFor(CharacterEntity entity)
    {
        if (entity.IsPlayer())
            return Entities.canShowPlayer;
        if (entity.IsPet())
            return Entities.MayPetBeSeen(entity);
        return !entity.IsBaitan() || !BaitanEntityManager.GetInstance().IsUseFake(entity);
    }

    private static List<CharacterEntity> ApplicantsLike(CharacterEntity entity)
    {
        if (entity.IsPet())
            return entity.IsMountPetEntity() ? s_MountPetEntityList : s_PetEntityList;

        bool isHostile = entity.m_CurEntityLogicType is EEntityLogicType.EEntityLogic_ButcherPlayer or EEntityLogicType.EEntityLogic_Enemy;
        return isHostile && entity.IsPlayer() ? s_EnemyList : s_EntityList;
    }

    private static void ShowApplicants(List<CharacterEntity> applicants)
    {
        for (int i = 0; i < applicants.Count; i++)
        {
            try
            {
                TryShowEntity(applicants[i]);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"showing entity {applicants[i].m_EntityID}");
            }
        }

        applicants.Clear();
    }

    private static bool Fades(CharacterEntity entity) => entity.IsNpc() || entity.IsUserPet();

    /// <summary>A building of the land over which the player looks while it builds.</summary>
    internal static bool IsSeenByBuilder(CharacterEntity entity)
        => HomelandBuildModeManager.GetInstance().m_IsBuildMode
            && ClientEntityManager.GetInstance().GetClientEntityByEntityID(entity.m_EntityID) is { IsSeenByBuilder: true };

    /// <summary>Its owner or the driver of its mount is a fake. In sight it would show where its owner hides, or sit in the air without the mount.</summary>
    internal static bool HasFakeOwner(CharacterEntity entity)
        => IsFake(entity.ownerID) || (entity.m_DriverEntityID != entity.m_EntityID && IsFake(entity.m_DriverEntityID));

    private static bool IsFake(int entityID) => Entities.GetEntity(entityID) is { m_IsUseFake: true };

    private static bool Drives(CharacterEntity driver, CharacterEntity rider) => rider.m_DriverEntityID != 0 && rider.m_DriverEntityID == driver.m_EntityID;
}
