using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

// Getting on and off.
public sealed partial class MountModule
{
    /// <param name="clientInfo">A micro client may exchange it for that of its default mount.</param>
    public static CharacterInstance? CreateInstance(ref CfgMountClientInfo? clientInfo, bool closeCastShadows, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, EActorPriorityType priorityType, string? initialAnim = "")
    {
        if (clientInfo is not { } info)
            return null;
        var resInfo = AppearanceModels.Describe(info.prefab_name, info.animator_name, info.animation_info, closeCastShadows, initialAnim);
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckMountRes(miniCheckResType.Replaces(), ref clientInfo, resInfo, ref miniResList);
        return AppearanceModels.Create(resInfo, CullingMode.AlwaysAnimate, isFake: false, priorityType, (clientInfo ?? info).scale);
    }

    public bool BuildMount()
    {
        if (m_OwnerEntity.m_IsUseFake)
            return false;
        if (m_IsRide)
            return true;
        m_MountSheet = Row<CfgMountSheet>(m_MountID);
        m_CfgClinetInfo = MountConfigManager.GetInstance().GetMountClientInfoByMountId(m_MountID, m_StageLV);
        if (m_CfgClinetInfo == null || OwnerActor is not { } rider)
            return false;
        rideHideWing = !m_CfgClinetInfo.show_wing;

        List<string>? missing = null;
        m_Instance = TakeParked(m_CacheID == m_MountID && m_CacheStageLv == m_StageLV)
            ?? CreateInstance(ref m_CfgClinetInfo, !m_OwnerEntity.IsUser(), EMiniCheckResType.EMiniCheckRes_Replace, ref missing, priority);
        if (m_Instance is not { } mount || m_CfgClinetInfo is not { } info)
            return false;
        CheckNeedMiniResUpdate(missing);

        m_Traits.Take(info);
        PlaceMount(mount, rider, info);
        SeatRider(mount, rider, info);
        m_Traits.PlayEffects(mount, info, m_IsSilence);
        BeginRide(mount, info);
        ShowRideEffect();
        return true;
    }

    /// <summary>Puts the effect that the scripts have chosen for the rider on the mount, in place of the former one. It ends with the mount.</summary>
    public void ShowRideEffect()
    {
        var effects = AttachedFxManager.GetInstance();
        m_RideEffect?.ForEach(effects.RemoveActorFxByRuntimeID);
        m_RideEffect = null;
        if (m_IsRide && m_Instance is { } mount)
            mount.WhenShown(() => m_RideEffect ??= effects.AddFxByAnimationID4ActorByID((m_OwnerEntity as PlayerEntity)?.rideFxId ?? 0, mount,
                m_Traits.fxType, layer: m_OwnerEntity.layerMask));
    }

    public void LoadedCallBack(bool success)
    {
        if (!success || !m_IsRide)
            return;
        if (m_OwnerEntity.IsUser())
            m_OwnerEntity.SetMountAniEvent();
        KeepSizeOf(m_OwnerEntity);
        foreach (var entry in m_AttachDataList)
            if (PassengerOf(entry) is { } passenger)
                KeepSizeOf(passenger);
        if (m_OwnerEntity.IsWardrobeEntity())
            CallLuaMethodManager.WardrobeEntityBuildEnd();
        m_IsRealRide = true;
        RelayAnim();
        if (m_TrafficMount)
            EntityManager.GetInstance().CheckTrafficAttachClientNpc();
    }

    /// <param name="releaseMountID">Not 0: the model is parked for the next ride on this mount, if parking is on.</param>
    public void ReleaseMount(int releaseMountID, int releaseMountStage)
    {
        TryReleaseMultiMount();
        var mount = m_IsRide ? m_Instance : null;
        m_IsRide = m_IsRealRide = false;
        rideHideWing = false;

        var rider = OwnerActor;
        if (mount != null)
        {
            m_CacheStageLv = releaseMountStage;
            TakeRiderDown(mount, rider);
        }
        Release(releaseMountID, EntityManager.GetInstance().mountCacheSwtich);
        if (mount != null && rider != null)
            StandAgain(rider);
    }

    public void AddCache(int releaseMountID, int releaseMountStage)
    {
        AddCache(releaseMountID);
        m_CacheStageLv = releaseMountStage;
    }

    protected override void Rebuild()
    {
        ReleaseMount(0, 0);
        BuildMount();
    }

    private void PlaceMount(CharacterInstance mount, ActorInstance rider, CfgMountClientInfo info)
    {
        StandInPlaceOf(rider, mount, m_OwnerEntity.rotation);
        if (info.control_info is { } bound)
            mount.SetControllerBound(bound.Center, bound.radius, bound.height, SettingMgr.GetInstance().petSkilWidth);
        mount.entityID = m_OwnerEntity.m_EntityID;
        Present(mount, $"mount_{m_OwnerEntity.m_EntityID}");
        m_OwnerEntity.GiveLookTo(mount, isBody: false);
    }

    private void BeginRide(CharacterInstance mount, CfgMountClientInfo info)
    {
        m_IsRide = true;
        m_OwnerEntity.ApplyShowState();
        m_OwnerEntity.ResetZoneEffectModule(isRegister: false);
        if (m_OwnerEntity is UserEntity user)
        {
            user.SetPivotTran(mount.trans, isUser: false, info.camera_povit_offset, reset: true);
            user.EnableCloth(false);
        }
        mount.AddLoadedCallback(LoadedCallBack);
        TryRideMultiMount();
        TellUserSurroundings();
    }

    private void TakeRiderDown(CharacterInstance mount, ActorInstance? rider)
    {
        m_Traits.Take(null);
        m_OwnerEntity.ResetZoneEffectModule(isRegister: true);
        (m_OwnerEntity as PlayerEntity)?.SetControllerBound(centerOffsetY: 0, partFigureInfoList: null);
        if (rider != null)
            LiftRiderOff(mount, rider);
    }

    private void LiftRiderOff(CharacterInstance mount, ActorInstance rider)
    {
        // A rider who has turned into a kart is off the mount already.
        if (!mount.IsInstanceAttach(rider))
            return;

        mount.UnattachInstance(rider);
        StandInPlaceOf(mount, rider, mount.trans.Rotation);
        rider.SetScale(m_OwnerEntity.OwnScale);
    }

    /// <summary>Puts a model where the former one stood: on a platform or a traffic line, below the same parent.</summary>
    private void StandInPlaceOf(ActorInstance former, ActorInstance next, Quaternion rotation)
    {
        bool isCarried = m_OwnerEntity.mInMobileGround || m_OwnerEntity.m_InTrafficPath;
        if (isCarried)
            next.trans.SetParent(former.trans.Parent, keepWorldPlace: true);
        next.trans.SetWorldPlace(isCarried ? former.trans.Position : m_OwnerEntity.position, rotation);
    }

    /// <summary>
    /// Keeps the driver and the passengers at their own size although they are children of the scaled mount. Somebody whose seat has no
    /// bone hangs on the mount's view, which is not scaled.
    /// </summary>
    internal void KeepSizeOf(CharacterEntity rider)
    {
        if (m_CfgClinetInfo is { scale: > 0 and not 1 } info && rider.m_EntityDisplay.ActorInstance is { } model
            && m_Instance is { actorObj: { } body } mount && mount.IsInstanceAttach(model))
            model.SetScale(model.trans.IsBelow(body.Transform) ? rider.OwnScale / info.scale : rider.OwnScale);
    }

    private void StandAgain(ActorInstance rider)
    {
        m_OwnerEntity.ApplyShowState();
        m_OwnerEntity.m_BuffModule.ActionBuffScale();
        if (m_OwnerEntity is UserEntity { IsKartControlActive: false } user && CameraControl.instance is { } camera)
        {
            user.SetPivotTran(rider.trans, isUser: true, SettingMgr.GetInstance().GetOccuCameraPovitOffsetByView(camera.viewDis), reset: true);
            user.EnableCloth(true);
        }
        RelayAnim();
        m_OwnerEntity.StandLentFigure();
        TellUserSurroundings();

        // The owner may have been a passenger of somebody else when it called this mount. It still has that seat, and takes it again.
        if (m_OwnerEntity.IsUnderControlDrive())
            m_OwnerEntity.m_SharedMountModule.SitDownAgain();
    }

    private void TellUserSurroundings()
    {
        if (!m_OwnerEntity.IsUser())
            return;
        CameraControl.instance?.ChangeRideState();
        ClientEntityManager.GetInstance().ResetClientFollowEntityVisible();
    }
}
