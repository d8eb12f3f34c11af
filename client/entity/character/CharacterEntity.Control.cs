namespace Client.Entity;

// Being placed by something else: a two-person action, a traffic ride or the driver of a mount.
public abstract partial class CharacterEntity
{
    public bool m_IsMoveControl;

    /// <summary>Something else places it: a two-person action, as the scripts say, a traffic ride, or the camera of the building mode.</summary>
    public bool m_IsDongzuoConterol;

    /// <summary>The map by which the scripts replace animation states; 0 for none.</summary>
    public int m_StateMapID;

    public bool isControlled => m_IsMoveControl || m_IsDongzuoConterol || IsUnderControlDrive();

    public bool isControlledCanNotUseSkill => m_IsMoveControl || (m_IsDongzuoConterol && !trafficMount) || IsUnderControlDrive();

    private PairActionModule MadePairActionModule => m_PairActionModule ??= new PairActionModule(this);

    /// <summary>It is a passenger on somebody else's mount.</summary>
    public bool IsUnderControlDrive() => m_SharedMountModule.IsPassenger;

    public bool IsDongZuoControl() => m_IsDongzuoConterol && !m_InTraffic;

    public bool IsFindingPath() => m_AIController?.IsFindingPath() == true;

    public void SetDongzuoControl(bool state) => m_IsDongzuoConterol = state;

    public bool GetDongzuoControl() => m_IsDongzuoConterol;

    public void SetDongzuoData(int dongzuo_id, int src_id, int tar_id) => MadePairActionModule.SetDongzuoData(dongzuo_id, src_id, tar_id);

    public void ClearDongzuoData() => m_PairActionModule?.Clear();

    public void SetDongzuoFlyState(int fly_up_state, int drop_state, int drop_up_state, int gliding_state)
        => MadePairActionModule.SetDongzuoFlyState(fly_up_state, drop_state, drop_up_state, gliding_state);

    public bool IsSpecialDongzuo() => m_PairActionModule?.IsSpecialDongzuo() == true;

    public void SetStateMapID(int mapID) => m_StateMapID = mapID;

    public int GetStateMapID() => m_StateMapID;

    public void UpdateControl()
    {
        // A passenger who is sent on a traffic line together with its driver stays in its seat, and so leaves the line's vehicle empty.
        bool isOnEmptyVehicle = m_InTraffic && IsUnderControlDrive() && trans == null;
        if (m_IsDongzuoConterol && !isOnEmptyVehicle)
        {
            if (EntityManager.GetInstance().GetEntity(m_PairActionModule?.m_DongzuoSrcID ?? 0) is not { } source)
                return;

            SetPosition(source.position);
            forward = source.forward;
        }
        else if (IsUnderControlDrive() && EntityManager.GetInstance().GetEntity(m_DriverEntityID) is { } driver)
        {
            SetPosition(driver.position);
            forward = driver.forward;
        }
    }
}
