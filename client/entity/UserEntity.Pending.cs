/*
 * Gives the user entity its members marked Pending: plain fields that callers may set freely,
 * properties and a query with fixed answers, and methods that return without doing anything.
 */
namespace Client.Entity;

public sealed partial class UserEntity
{
    [Pending("entity")] public bool m_EnableManualOperation;
    [Pending("entity")] public bool m_DelayResetPos;
    [Pending("entity")] public bool mIsAutoAttack;
    [Pending("entity")] public bool m_EnableAutoTaskTrack;
    [Pending("entity")] public MoveLimitModule? m_MoveLimitModule;
    [Pending("entity")] public object? mKartMoveModule => null;
    /// <summary>
    /// Does not follow mIsAutoAttack: a caller that branches on it takes the same path whatever
    /// that field holds.
    /// </summary>
    [Pending("entity")] public bool IsAutoFight => false;
    [Pending("entity")] public bool IsPVPOrPVE() => false;
    [Pending("entity")] public void ClearClientArea() { }
    [Pending("entity")] public void FixTeleportHeight() { }
    [Pending("entity")] public void InitFightCamera() { }
    [Pending("entity")] public void ClearFightCameraChange() { }
    [Pending("entity")] public void CloseCameraAngleFollow() { }
    [Pending("entity")] public void SetPivotTran(Transform pivot, bool isUser, float offset, bool reset) { }
}
