using System.Numerics;

namespace Client.Entity;

// What a character tells those around it: name plates, the camera, step effects, and the scripts when the local player comes near.
public abstract partial class CharacterEntity
{
    public const float DefaultPivotHeight = 1.77f;
    private const int DefaultCloseCheckFrames = 15;

    public Vector3 m_HeadPos;
    public bool m_CloseToUser;

    /// <summary>The distance within which the local player counts as close; -1 before the row was read, 0 when the creature does not care.</summary>
    public float m_CloseToUserDistance = -1;

    /// <summary>How high above the feet the camera turns.</summary>
    public float curCameraPovitOffset
        => CameraControl.instance is { } camera ? CameraPivotOffsetAt(camera.viewDis) : MountPivotOffset ?? SettingMgr.GetInstance().GetOccuCameraPovitOffset();

    private float? MountPivotOffset => isRiding ? m_MountModule?.GetMountCameraPovotOffset() : null;

    /// <summary>The same for another view distance.</summary>
    public float CameraPivotOffsetAt(float viewDistance) => MountPivotOffset ?? SettingMgr.GetInstance().GetOccuCameraPovitOffsetByView(viewDistance);

    /// <summary>A camera that trails the local player would lag behind what carries it. Other characters leave the camera alone.</summary>
    internal void SmoothCamera(bool smooth)
    {
        if (IsUser())
            CameraControl.instance?.smoothTargetPosFollow = smooth;
    }

    public Vector3 GetPivotBonePosition() => m_EntityDisplay.GetBonePosition(SettingMgr.GetInstance().pivot_stickbone, DefaultPivotHeight);

    public override Vector3 GetHeadPosition()
    {
        if (m_IsRideMultiMount)
            return GetMultiHeadPosition();
        return m_MountModule is { m_IsRide: true } mount ? mount.GetHeadPosition() : GetOwnHeadPosition();
    }

    /// <summary>All riders of one mount have their plates at one height.</summary>
    public Vector3 GetMultiHeadPosition()
    {
        if (m_EntityDisplay.ActorInstance is not { } model)
            return Vector3.Zero;

        return EntityManager.GetInstance().GetEntity<CharacterEntity>(m_DriverEntityID)?.m_MountModule is { } mount
            ? model.trans.Position.WithY(mount.GetHeadPosition().Y)
            : GetOwnHeadPosition();
    }

    public void InitHeadInfo() => CallLuaMethodManager.InitEntityHeadInfo(m_EntityID);

    /// <summary>A hidden character has no name plate, which would give it away. Nor has a corpse that is gone.</summary>
    public void ShowHeadInfo()
    {
        if (IsVisible && !m_PropertyModule.IsBodyReplaced)
            CallLuaMethodManager.AddEntityHeadInfo(m_EntityID);
    }

    public void HideHeadInfo() => CallLuaMethodManager.RemoveEntityHeadInfo(m_EntityID);

    /// <summary>The kind of ground under its feet has been found. In the air there is none.</summary>
    public virtual void ChangeMoveZone(string zoneTag) => m_ZoneEffectModule?.ChangeZone(IsInTheAir || UserEntity.isPhotoShieldFootstep ? "" : zoneTag);

    public string GetZoneTag() => m_ZoneEffectModule?.m_CurZoneTag ?? "";

    public void ResetZoneEffectModule(bool isRegister)
    {
        m_ZoneEffectModule?.ResetZoneEffectInfo();
        if (isRegister)
            ListenToSteps(m_EntityDisplay.ActorInstance);
    }

    public void SetMountAniEvent() => ListenToSteps(m_MountModule?.m_MountInstance);

    public void UpdateCloseToUser()
    {
        if (m_CloseToUserDistance == 0)
            return;

        int frames = SettingMgr.GetInstance().framecount_update_close;
        if (Time.Frame % (frames == 0 ? DefaultCloseCheckFrames : frames) != 0 || cfgCreatureSheet is not { } creature)
            return;

        if (m_CloseToUserDistance < 0)
            m_CloseToUserDistance = creature.client_info?.close_user?.close_distance ?? 0;
        if (m_CloseToUserDistance == 0 || EntityManager.GetInstance().userEntity is not { } user)
            return;

        bool isClose = IsVisible && !IsDead() && Zk_Utils.GetDistance(user.position, m_Pos) <= m_CloseToUserDistance;
        if (isClose == m_CloseToUser)
            return;

        m_CloseToUser = isClose;
        if (isClose)
            CallLuaMethodManager.CloseToUser(m_EntityID, creature.id);
        else
            CallLuaMethodManager.AwayFromUser(m_EntityID, creature.id);
    }

    private Vector3 GetOwnHeadPosition() => base.GetHeadPosition() + (isFlying ? Vector3.UnitY * FlyManager.GetInstance().HeadHeight : Vector3.Zero);

    protected void ListenToSteps(ActorInstance? model)
    {
        if (m_ZoneEffectModule == null || !model.IsAlive())
            return;

        model.SetAnimationEventNotify(m_ZoneEffectModule.OnAnimationEventNotify);
        m_ZoneEffectModule.RegisterAniEvent(model);
    }
}
