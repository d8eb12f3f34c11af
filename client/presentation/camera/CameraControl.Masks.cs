namespace Client.Presentation;

// Sets which layers the camera, the second view and the camera for names draw. No other code may change their culling masks. The last call for a layer
// counts. While a panel covers the world, a change takes effect when the panel closes.
public sealed partial class CameraControl
{
    /// <summary>
    /// True when the UI layer, which contains the names above characters, is drawn by a separate camera. Then the depth of field doesn't blur the names.
    /// </summary>
    private bool m_EnableUICamera;

    /// <summary>The layers that were switched off individually. They stay off when a panel that covered the world is closed.</summary>
    private int m_ClosedLayers;

    /// <summary>The layers that the second view gets back when it is switched on again; null while it is on.</summary>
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

    /// <summary>Switches all layers of the second view off, or those that it had on again. Returns false if nothing changes.</summary>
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
