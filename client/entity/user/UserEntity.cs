using Client.Movement;

namespace Client.Entity;

/// <summary>The local player.</summary>
[Pending("entity")]
public sealed partial class UserEntity : PlayerEntity
{
    public static bool s_forceFlySyncPos;

    public AutoState m_AutoState;

    public enum AutoState
    {
        None = 0,
        AutoFight = 1,
        ManualFromFight = 2,
    }

    public AutoState autoState { set => m_AutoState = value; }

    public AIController? AIController => null;

    public void StartAutoFight(bool fromServer) { }

    public UserController? m_UserController;

    public bool m_CameraFollowUser = true;

    public bool m_UserInDialog;

    public float m_PivotHeightOffset = 1.77f;
}
