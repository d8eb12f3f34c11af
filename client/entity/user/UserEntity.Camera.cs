using System.Numerics;

namespace Client.Entity;

// Where the camera turns about, and a camera that turns as the player does.
public sealed partial class UserEntity
{
    private const float FirstFollowSeconds = 0.2f;
    private const float ShortestFollowSeconds = 0.05f;

    public float m_PivotHeightOffset = DefaultPivotHeight;
    public bool m_CameraFollowUser = true;
    public bool m_CameraAngleFollowUser;
    public float m_PreFightCameraHeight;
    public float m_PreFightCameraAngleX;
    public bool m_FightCameraChange;

    private float m_CameraAngleFollowTime = FirstFollowSeconds;

    /// <summary>Seconds left of the camera's present turn.</summary>
    private float m_CameraAngleStaTime = FirstFollowSeconds;

    /// <summary>The pitch and yaw to which the camera turns, in degrees.</summary>
    private Vector2 m_CurCameraAngles;
    private float m_CameraAngleOffsetX;
    private float m_CameraAngleOffsetY;

    public float pivotHeightOffset { get => m_PivotHeightOffset; set => m_PivotHeightOffset = value; }
    public bool cameraFollowUser { get => m_CameraFollowUser; set => m_CameraFollowUser = value; }
    public bool cameraAngleFollowUser => m_CameraAngleFollowUser;

    /// <summary>On a ride, the player's swipe and the ride's own angles come first.</summary>
    private bool turnsCamera
        => m_CameraFollowUser && m_CameraAngleFollowUser
            && !(m_TrafficModule is { m_InTrafficPath: true } ride && (ride.m_IsTrafficModifyCamera || CustomManager.GetInstance().IsCustomJoystickSwiping()));

    /// <param name="isUser">The transform is the player's own, or its mount's.</param>
    public void SetPivotTran(Transform? pivot, bool isUser, float offset, bool reset)
    {
        if (m_UserController == null)
            return;

        // While the player builds, the view stays over the land, whatever happens to the model.
        if (HomelandBuildModeManager.GetInstance() is { m_IsCameraMode: true } building)
            (pivot, isUser, offset, reset) = (building.CameraPivot, false, 0, true);
        CameraControl.instance?.m_FollowUser = isUser;
        m_UserController.SetPivotTran(pivot, offset, reset);
        (m_PivotHeightOffset, m_CameraFollowUser) = (offset, isUser);

        // Also while the map is closed: the player can choose a better graphics level at any time.
        VarpZkUserShadow.SetTarget(pivot);
    }

    /// <summary>Somebody's model goes back to the pool. If the camera was put on it, it comes back to the player.</summary>
    public void TakeCameraFrom(ActorInstance model)
    {
        if (m_UserController?.pivotTran.Parent == model.trans)
            PutPivotOnModel();
    }

    public void SetCameraAngleFollow(float offsetX, float offsetY, float turnTime)
    {
        m_CameraAngleFollowUser = true;
        m_CurCameraAngles = CameraControl.instance is { } camera ? AnglesOf(camera) : Vector2.Zero;
        (m_CameraAngleOffsetX, m_CameraAngleOffsetY) = (offsetX, offsetY);
        m_CameraAngleFollowTime = turnTime > 0 ? turnTime : ShortestFollowSeconds;
    }

    public void CloseCameraAngleFollow() => m_CameraAngleFollowUser = false;

    public void UpdateCameraAngleFollow()
    {
        if (CameraControl.instance is not { } camera)
            return;
        Vector3 facing = Rotations.ToEuler(rotation);
        Vector2 target = new(Angles.Positive(facing.X) + m_CameraAngleOffsetX, Angles.Positive(facing.Y) + m_CameraAngleOffsetY);
        if (target != m_CurCameraAngles)
            (m_CurCameraAngles, m_CameraAngleStaTime) = (target, m_CameraAngleFollowTime);

        Vector2 present = AnglesOf(camera);
        if (present == target)
            return;
        float before = m_CameraAngleStaTime;
        m_CameraAngleStaTime = MathF.Max(before - Time.SmoothDelta, 0);
        float remaining = m_CameraAngleStaTime > 0 ? m_CameraAngleStaTime / before : 0;

        // The camera bounds its pitch about 0: a player who looks 10 degrees up must not give it 350.
        camera.currentAngleX = Angles.Delta(0, Angles.Lerp(target.X, present.X, remaining));
        camera.currentAngleY = Angles.Lerp(target.Y, present.Y, remaining);
    }

    public void InitFightCamera()
    {
        if (SettingMgr.GetInstance().fight_camera_setting != null && CameraControl.instance is { } camera)
            (m_PreFightCameraHeight, m_PreFightCameraAngleX) = (camera.viewDis, AnglesOf(camera).X);
    }

    /// <summary>The camera stays where the player has put it, when a fight begins and when it ends.</summary>
    public void LerpEnterFightCamera() { }

    public void LerpLeaveFightCamera() { }

    public void ClearFightCameraChange() => m_FightCameraChange = false;

    /// <summary>Where its shadow map draws it, it needs no blob.</summary>
    public override void InitShadowModule()
    {
        if (!m_EntityDisplay.isReady)
            return;
        if (EntityManager.GetInstance().m_RuntimeShadow < 1)
        {
            base.InitShadowModule();
            return;
        }

        // Without the module nothing can bring the blob back, such as the end of a cutscene.
        DisposeShadowModule();
        m_ShadowModule = null;
    }

    private static Vector2 AnglesOf(CameraControl camera) => new(camera.currentAngleX, camera.currentAngleY);

    /// <summary>What the camera looks at: the mount, or the own figure, also on the mount of somebody else.</summary>
    public Transform? watchedTrans => trans ?? m_EntityDisplay.ActorInstance?.trans;

    public void PutPivotOnModel()
    {
        if (watchedTrans is { } model)
            SetPivotTran(model, isUser: true, curCameraPovitOffset, reset: true);
    }

    private void ResetCamera()
    {
        m_PivotHeightOffset = DefaultPivotHeight;
        m_CameraFollowUser = true;
        m_CameraAngleFollowUser = m_FightCameraChange = false;
        m_CameraAngleFollowTime = m_CameraAngleStaTime = FirstFollowSeconds;
        m_CameraAngleOffsetX = m_CameraAngleOffsetY = m_PreFightCameraHeight = m_PreFightCameraAngleX = 0;
        m_CurCameraAngles = Vector2.Zero;
    }
}
