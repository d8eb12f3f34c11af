namespace Client.Presentation;

// Which layers the cameras of the rig draw. Nobody else writes their culling masks. The last call for a layer counts; while a panel covers the world,
// it takes effect when that closes.
public sealed partial class CameraControl
{
    /// <summary>The UI layer, with the names over the heads, is drawn by a camera of its own, so that depth of field leaves it sharp.</summary>
    private bool m_EnableUICamera;

    /// <summary>The layers that the main camera leaves out one by one. They stay out when a panel that covered the world has closed.</summary>
    private int m_ClosedLayers;

    /// <summary>The layers that the vice camera gets back; null while it isn't blanked.</summary>
    private int? m_ViceCameraCullingMask;

    public void CloseMainCullingMask(int layer)
    {
        m_ClosedLayers |= 1 << layer;
        mainCamera.OrNull()?.CullingMask &= ~(1 << layer);
    }

    public void OpenMainCullingMask(int layer)
    {
        m_ClosedLayers &= ~(1 << layer);
        Draw(1 << layer);
    }

    public void SetMainCullingMask()
    {
        m_ClosedLayers = Nothing;
        Draw(Everything);
    }

    private void Draw(int layers)
    {
        if (!IsHidden(EWorldRest.Layers))
            mainCamera.OrNull()?.CullingMask |= layers;
    }

    public void EnableUICamera(bool active)
    {
        if (!uiCamera.IsAlive())
            return;
        m_EnableUICamera = active;
        uiCamera.Owner.SetActive(active);
        if (active)
            CloseMainCullingMask(LayerUtils.UILayer);
        else
            OpenMainCullingMask(LayerUtils.UILayer);
    }

    public void SetCameraFarClipPlane(float far)
    {
        mainCamera.OrNull()?.Far = far;
        if (m_EnableUICamera)
            uiCamera.OrNull()?.Far = far;
    }

    public void EnableOcclusion(bool enabled) => mainCamera.OrNull()?.OcclusionCulling = enabled;

    public void SetViceCameraActive(bool active)
    {
        if (!viceCamera.IsAlive())
            return;
        viceCamera.Owner.SetActive(active);
        isOpenViceCamera = active;
    }

    public void SetViceCameraEnable(bool enabled) => viceCamera.OrNull()?.Enabled = enabled;

    /// <summary>Blanks the vice camera, or gives it back the layers that it had. False when it was so already.</summary>
    public bool SetViceCameraCullingMask(bool active)
    {
        if (!viceCamera.IsAlive() || active == (m_ViceCameraCullingMask == null))
            return false;
        int layers = viceCamera.CullingMask;
        viceCamera.CullingMask = m_ViceCameraCullingMask ?? Nothing;
        m_ViceCameraCullingMask = active ? null : layers;
        return true;
    }

    public void OpenViceCameraCullingMask(int layer)
    {
        m_ViceCameraCullingMask |= 1 << layer;
        viceCamera.OrNull()?.CullingMask |= 1 << layer;
    }

    public void CloseViceCameraCullingMask(int layer)
    {
        m_ViceCameraCullingMask &= ~(1 << layer);
        viceCamera.OrNull()?.CullingMask &= ~(1 << layer);
    }
}
