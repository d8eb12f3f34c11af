using System.Numerics;

namespace Client.Entity;

/// <summary>The local player.</summary>
[Pending("entity")]
public sealed partial class UserEntity : PlayerEntity
{
    public static bool s_forceFlySyncPos;
    public static Vector3 s_UserPostion;
    public static bool isPhotoShieldFootstep;
    public AutoState m_AutoState;
    public UserController? m_UserController;
    public MoveLimitModule? m_MoveLimitModule;
    public bool m_EnableManualOperation = true;
    public bool m_CameraFollowUser = true;
    public bool m_DelayResetPos;
    public int m_WaitFixTeleportHeight;
    public bool mIsAutoAttack;
    public bool m_EnableAutoTaskTrack;
    public bool m_UserInDialog;
    public float m_PivotHeightOffset = 1.77f;

    public enum AutoState { None = 0, AutoFight = 1, ManualFromFight = 2 }

    public override EEntityType entityType => EEntityType.User;

    public override int layerMask => LayerUtils.UserLayer;

    public AutoState autoState { set => m_AutoState = value; }

    public KartMoveModule? KartMoveModule => null;

    public KartMoveModule? mKartMoveModule => null;

    public bool IsAutoFight => false;

    public static void TargetChangedNotify() { }

    public void StartAutoFight(bool fromServer) { }

    public bool IsPVPOrPVE() => false;

    public void ClearClientArea() { }

    public void FixTeleportHeight() { }

    public void InitFightCamera() { }

    public void ClearFightCameraChange() { }

    public void CloseCameraAngleFollow() { }

    public void SetPivotTran(Transform pivot, bool isUser, float offset, bool reset) { }

    public override void OnUpdate(float time, float deltaTime)
    {
        base.OnUpdate(time, deltaTime);
        s_UserPostion = m_Pos;
    }
    public bool fearMoving;
    public bool isGathering;
    public bool m_ShieldClickSelectTraget;
    public float skillMoveLockTimer;
    public float m_AutoGroundTimer;
    public KartComponent KartComponent { get; } = new();
    public void SetManualFight() { }
    public void StopAutoFight() { }

    public void CheckReturnHangupPosByRevive() { }
}
