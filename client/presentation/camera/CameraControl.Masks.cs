namespace Client.Presentation;

// What the cameras of the rig draw. Nobody else writes their culling masks, and the last call holds.
public sealed partial class CameraControl
{
    /// <summary>The UI layer, with the names over the heads, is drawn by a camera of its own, so that depth of field leaves it sharp.</summary>
    private bool m_EnableUICamera;

    private int m_ViceCameraCullingMask;

    public void CloseMainCullingMask(int layer) => mainCamera.OrNull()?.CullingMask &= ~(1 << layer);

    public void OpenMainCullingMask(int layer) => mainCamera.OrNull()?.CullingMask |= 1 << layer;

    public void SetMainCullingMask() => mainCamera.OrNull()?.CullingMask = Everything;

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

    /// <summary>Blanks the vice camera, or gives it back the layers that it had.</summary>
    public void SetViceCameraCullingMask(bool active)
    {
        if (!viceCamera.IsAlive())
            return;
        if (!active && viceCamera.CullingMask != Nothing)
            m_ViceCameraCullingMask = viceCamera.CullingMask;
        viceCamera.CullingMask = active ? m_ViceCameraCullingMask : Nothing;
    }

    public void OpenViceCameraCullingMask(int layer)
    {
        if (viceCamera.IsAlive())
            m_ViceCameraCullingMask = viceCamera.CullingMask |= 1 << layer;
    }

    public void CloseViceCameraCullingMask(int layer)
    {
        if (viceCamera.IsAlive())
            m_ViceCameraCullingMask = viceCamera.CullingMask &= ~(1 << layer);
    }
}
