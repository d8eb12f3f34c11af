/*
 * Builds the mount that trails its owner and moves it with each OnUpdate. SetFollow stores the
 * mount and stage and then releases or rebuilds the model; the updates after that place it, turn
 * it and choose between the stand, idle and fly clips. Distances, timers and the idle flag are
 * shared with FollowerModule, while speed rates, height and effects lie with MountTraits, which
 * gets the client info on build and null on release. The blob shadow has its own calls:
 * InitShadowModule sets it up and UpdateShadowModule must be called separately.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

/// <summary>A mount that is not ridden but accompanies its character, with a blob shadow of its own.</summary>
public sealed class FollowMountModule(CharacterEntity owner) : FollowerModule(owner)
{
    public int m_MountID;
    public int m_StageLV;
    public CfgMountSheet? m_MountSheet;
    public CfgMountClientInfo? m_CfgClinetInfo;

    private readonly MountTraits m_Traits = new(owner);
    private int m_StickBone;
    private bool m_IsSilence;
    private SimpleShadow? m_ProjectorShadow;

    public enum EFollowAniType { Stand = 0, Idle = 1, Fly = 2 }

    /// <summary>The kind of clip that was started last.</summary>
    public EFollowAniType eFollowAniType { get; private set; }

    public CharacterInstance? mountInstance => m_Instance;

    public int zoneEffectID => m_Traits.m_ZoneEffectID;

    public CfgAniSpeedSheet? cfgAniSpeedSheet => m_Traits.cfgAniSpeedSheet;

    /// <summary>
    /// The model as long as it may be moved, that is, while a mount is set and the model is not
    /// parked. The updates and the load handling go through this and not through m_Instance, so
    /// that a parked model is left alone.
    /// </summary>
    private CharacterInstance? follower => m_MountID == 0 || m_CacheID != 0 ? null : m_Instance;

    private Vector3 FollowPoint => m_OwnerEntity.m_EntityDisplay.GetBonePosition(m_StickBone, defaultHeight: 0) + m_Offset;

    public static CharacterInstance? CreateInstance(ref CfgMountClientInfo? clientInfo, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, EActorPriorityType priorityType, string? initialAnim = "")
    {
        if (clientInfo is not { } info)
            return null;
        var resInfo = AppearanceModels.Describe(info.prefab_name, info.animator_name, info.animation_info, closeCastShadows: false, initialAnim);
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckFollowMountRes(miniCheckResType.Replaces(), ref clientInfo, resInfo, ref miniResList);
        // Read after the check, which may have exchanged the client info; the first info only
        // serves if nothing came back.
        return AppearanceModels.Create(resInfo, CullingMode.AlwaysAnimate, isFake: false, priorityType, (clientInfo ?? info).scale);
    }

    /// <summary>Mount 0 sends it away.</summary>
    public void SetFollow(int mountId, int stageLv, bool silence)
    {
        // Stored before the early return, so a call with the same mount still changes it; it takes
        // effect at the next build, when the effects are played.
        m_IsSilence = silence;
        // Mount and stage count together: mount 5 going from stage 1 to stage 2 is built again.
        if (mountId == m_MountID && stageLv == m_StageLV)
            return;

        int oldID = m_MountID;
        (m_MountID, m_StageLV) = (mountId, stageLv);
        if (mountId == 0)
            ReleaseFollowMount(oldID);
        else
            Rebuild();
    }

    /// <summary>Builds the model. The next update puts it in its place.</summary>
    public bool BuildFollowMount()
    {
        // A fake owner gets no model, though the id stays set; SetMountActive builds it later.
        if (m_OwnerEntity.m_IsUseFake)
            return false;
        m_MountSheet = Row<CfgMountSheet>(m_MountID);
        m_CfgClinetInfo = MountConfigManager.GetInstance().GetMountClientInfoByMountId(m_MountID, m_StageLV);
        if (m_MountSheet == null || m_CfgClinetInfo == null)
            return false;

        List<string>? missing = null;
        // The field itself goes in by ref, so it holds the exchanged client info afterwards and
        // has to be checked again below.
        m_Instance = TakeParked(m_CacheID == m_MountID)
            ?? CreateInstance(ref m_CfgClinetInfo, EMiniCheckResType.EMiniCheckRes_Replace, ref missing, priority);
        if (m_Instance is not { } model || m_CfgClinetInfo is not { } info)
            return false;
        CheckNeedMiniResUpdate(missing);

        m_Traits.Take(info);
        // A row without client info gets the defaults of a new object instead of stopping the
        // build.
        TakeManners(model, m_MountSheet.client_info ?? new CfgMountBaseClientInfo());
        model.entityID = m_OwnerEntity.m_EntityID;
        Present(model, $"follow_mount_{m_OwnerEntity.m_EntityID}");
        Accompany(model);
        if (info.control_info is { } bound)
            model.SetControllerBound(bound.Center, bound.radius, bound.height, skinWidth: 0);
        // The user's mount gets a shadow only if the user has a shadow module too; for others
        // m_ShowShadow is enough.
        if (m_OwnerEntity.m_ShowShadow && (!m_OwnerEntity.IsUser() || m_OwnerEntity.m_ShadowModule != null))
            InitShadowModule(m_OwnerEntity.shadowFactor);
        m_Traits.PlayEffects(model, info, m_IsSilence);
        // Only marks the state and plays nothing. Play skips the kind that is already set, so a
        // resting owner's mount starts no clip from here until idle or fly is due.
        eFollowAniType = EFollowAniType.Stand;
        return true;
    }

    public void ReleaseFollowMount(int releaseMountID)
    {
        m_Traits.Take(null);
        StopFollowing();
        Release(releaseMountID, EntityManager.GetInstance().followMountCacheSwtich);
        // The shadow is kept while a model is still held after the release, and for the user in
        // any case, so that the next mount can use it again.
        if (m_Instance == null && !m_OwnerEntity.IsUser())
            DisposeShadowModule();
    }

    public void OnUpdate(float deltaTime)
    {
        if (m_OwnerEntity.m_IsUseFake || follower is not { } model)
            return;
        // Skipped only while the idle clip runs and the owner rests. As soon as the owner moves,
        // the idle is broken off and the mount follows.
        if (!m_IsPlayingIdle || !IsOwnerResting)
            UpdatePosition(model, deltaTime);
        UpdateRotation(model, deltaTime);
        UpdateFollow(model, deltaTime);
        UpdateAnim(model);
    }

    /// <summary>The owner's model has loaded, and with it the bone that is followed.</summary>
    public void PlayerInstanceLoaded()
    {
        if (follower is not { } model)
            return;
        m_StickBone = SettingMgr.GetInstance().mount_stickbone;
        // Placed there at once, instead of flying over from where it was before the body loaded.
        JumpTo(model, FollowPoint);
        model.trans.Rotation = m_OwnerEntity.rotation;
    }

    public void HideMount() => OnShowStateChange(disable: true);

    public void ShowMount() => OnShowStateChange(disable: false);

    public void SetMountActive(bool active)
    {
        // The mount may have been set while the owner was a fake, when no model is built.
        if (active && m_MountID != 0 && m_Instance == null)
            BuildFollowMount();

        // Through the view, so that a model that is still loading obeys too.
        m_Instance?.ChangeShowState(isFake: !active || m_OwnerEntity.m_IsUseFake);
    }

    public void InitShadowModule(float shadowFactor)
    {
        // The shadow object is made once and then pointed at the transform of each new model, so
        // it must be set up again after a rebuild.
        if (m_Instance is { } model)
            (m_ProjectorShadow ??= new SimpleShadow()).Init(model.trans, shadowFactor, checkGroundHeight: true);
    }

    public void DisposeShadowModule()
    {
        m_ProjectorShadow?.Dispose();
        m_ProjectorShadow = null;
    }

    public void UpdateShadowModule()
    {
        // A fake, a model that casts no shadow and an inactive owner object get no shadow update.
        if (follower is { isFake: false, CastsShadow: true, Owner.IsActive: true })
            m_ProjectorShadow?.OnUpdate();
    }

    public void PlayMountAction() => m_Instance?.PlayAnimation(LingqiManager.GetInstance().MountBornAnim);

    public float GetCurPlayAniSpeedRate(string? aniName) => m_Traits.GetCurPlayAniSpeedRate(aniName);

    public float MoveHeight(float deltaTime) => m_Traits.MoveHeight(deltaTime);

    /// <summary>
    /// Also true without a model, because null is not true, so nothing waits for a clip that cannot
    /// play.
    /// </summary>
    public bool IsIdleOver() => m_Instance?.IsAnimationPlaying(LingqiManager.GetInstance().MountIdleAnim, loopTimes: 1) != true;

    public override void Dispose()
    {
        ReleaseFollowMount(0);
        (m_MountID, m_StageLV, m_IsSilence) = (0, 0, false);
        (m_MountSheet, m_CfgClinetInfo) = (null, null);
    }

    protected override void Rebuild()
    {
        ReleaseFollowMount(0);
        BuildFollowMount();
    }

    private void TakeManners(CharacterInstance model, CfgMountBaseClientInfo manners)
    {
        m_StickBone = SettingMgr.GetInstance().mount_stickbone;
        (m_StandDistance, m_MoveDistance, m_Offset) = (manners.stand_distance, manners.move_distance, manners.PosOffset);
        (m_CircleMoveTime, m_MoveTime, m_RotationSpeed) = (manners.circle_move_time, manners.move_time, manners.rotation_speed);
        // Replaces the scale that CreateInstance took from the client info.
        model.SetScale(manners.scene_scale);
    }

    private void UpdatePosition(CharacterInstance model, float deltaTime)
    {
        bool rests = IsOwnerResting;
        // Counts up only while the owner rests: after 3 seconds of rest, one update in motion puts
        // it back to 0.
        m_CircleTimer = rests ? m_CircleTimer + deltaTime : 0;
        Play(model, rests ? EFollowAniType.Stand : EFollowAniType.Fly);
        m_LastOwnerPosition = m_OwnerEntity.position;

        // Asked after the timer has moved on. When the idle is due, its clip replaces the stand
        // clip chosen above and the mount gets no new target.
        m_IsPlayingIdle = IsIdleDue;
        if (m_IsPlayingIdle)
            Play(model, EFollowAniType.Idle);
        else
            HeadFor(model, FollowPoint);
    }

    private void UpdateAnim(CharacterInstance model)
    {
        // Ends the idle once its clip is over. The timer goes back to 0 with it, so the next idle
        // has to be waited for anew.
        if (!m_IsPlayingIdle || !IsIdleOver())
            return;
        (m_IsPlayingIdle, m_CircleTimer) = (false, 0);
        Play(model, EFollowAniType.Stand);
    }

    private void Play(CharacterInstance model, EFollowAniType kind)
    {
        // This is reached on every position update, so without the check the same clip would be
        // started over and over.
        if (kind == eFollowAniType)
            return;
        eFollowAniType = kind;
        var clips = LingqiManager.GetInstance();
        var (clip, crossFadeTime) = kind switch
        {
            EFollowAniType.Fly => (clips.MountFlyAnim, clips.MountFlyCrossFadeTime),
            EFollowAniType.Idle => (clips.MountIdleAnim, clips.MountIdleCrossFadeTime),
            _ => (clips.MountStandAnim, clips.MountStandCrossFadeTime),
        };
        model.PlayAnimation(clip, crossFadeTime);
    }
}
