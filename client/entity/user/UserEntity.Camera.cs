namespace Client.Entity;

// What the camera turns about.
public sealed partial class UserEntity
{
    public float m_PivotHeightOffset = DefaultPivotHeight;
    public bool m_CameraFollowUser = true;
    public float m_PreFightCameraHeight;
    public float m_PreFightCameraAngleX;
    public bool m_FightCameraChange;

    public float pivotHeightOffset { get => m_PivotHeightOffset; set => m_PivotHeightOffset = value; }
    public bool cameraFollowUser { get => m_CameraFollowUser; set => m_CameraFollowUser = value; }
    public bool cameraAngleFollowUser => m_CameraFollowModule.m_CameraAngleFollowUser;

    /// <param name="isUser">The transform is the player's own, or its mount's.</param>
    public void SetPivotTran(Transform? pivot, bool isUser, float offset, bool reset)
    {
        if (m_UserController == null)
            return;

        // While the player builds, the view stays over the land, whatever happens to the model.
        if (HomelandBuildModeManager.GetInstance() is { m_IsCameraMode: true } building)
            (pivot, isUser, offset, reset) = (building.CameraPivot, false, 0, true);
        CameraControl.instance?.m_FollowUser = isUser;
        var formerPivot = m_UserController.pivotTran.Position;
        m_UserController.SetPivotTran(pivot, offset, reset);
        CameraControl.instance?.GlideOverHop(m_UserController.pivotTran.Position - formerPivot);
        (m_PivotHeightOffset, m_CameraFollowUser) = (offset, isUser);

        // Also while the shadow map is off: the player can choose a better graphics level at any time.
        VarpZkUserShadow.SetTarget(pivot);
    }

    /// <summary>Somebody's model goes back to the pool. If the camera was put on it, it comes back to the player.</summary>
    public void TakeCameraFrom(ActorInstance model)
    {
        if (m_UserController?.pivotTran.Parent == model.trans)
            PutPivotOnModel();
    }

    public void SetCameraAngleFollow(float offsetX, float offsetY, float turnTime) => m_CameraFollowModule.SetCameraAngleFollow(offsetX, offsetY, turnTime);

    public void CloseCameraAngleFollow() => m_CameraFollowModule.CloseCameraAngleFollow();

    public void InitFightCamera()
    {
        if (SettingMgr.GetInstance().fight_camera_setting != null && CameraControl.instance is { } camera)
            (m_PreFightCameraHeight, m_PreFightCameraAngleX) = (camera.viewDis, camera.currentAngleX);
    }

    /// <summary>These do nothing: the camera stays where the player has put it, when a fight begins and when it ends.</summary>
    public void LerpEnterFightCamera() { }

    public void LerpLeaveFightCamera() { }

    public void ClearFightCameraChange() => m_FightCameraChange = false;

    /// <summary>Gives it a blob shadow only where no shadow map draws its shadow.</summary>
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

    public void PutPivotOnModel()
    {
        if (WatchedTrans is { } model)
            SetPivotTran(model, isUser: true, curCameraPovitOffset, reset: true);
    }

    private void ResetCamera()
    {
        m_PivotHeightOffset = DefaultPivotHeight;
        m_CameraFollowUser = true;
        m_FightCameraChange = false;
        m_PreFightCameraHeight = m_PreFightCameraAngleX = 0;
    }
}
