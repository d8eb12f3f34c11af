namespace Client.Presentation;

// Hides the world, for example behind a panel. Each caller has a request of its own. The world is shown again when the last request has been disposed.
public sealed partial class CameraControl
{
    private const int Everything = ~0, Nothing = 0;

    private readonly List<WorldHold> m_WorldHolds = [];

    // The requests that scripts hold, one for each of their two switches.
    private IDisposable? m_ScriptsCameraHold, m_ScriptsLayersHold;

    /// <summary>`using var hold = camera.HideWorld(EWorldRest.Camera);` hides the world until the hold is disposed.</summary>
    /// <param name="set_mainlight">Whether the scene's main light is switched off too.</param>
    /// <param name="needsLight">True when other cameras show the world instead. The main light then stays on, even if another hold switches it off.</param>
    public IDisposable HideWorld(EWorldRest rest, bool set_mainlight = true, bool needsLight = false)
    {
        var hold = new WorldHold(this, rest, set_mainlight, needsLight);
        m_WorldHolds.Add(hold);
        ShowWorld(rest, set_mainlight || needsLight);
        return hold;
    }

    /// <summary>Switches the main camera for scripts. When it is switched on, only the scripts' own request ends.</summary>
    public void SetCameraActive(bool active, bool set_mainlight = true)
        => SwitchForScripts(ref m_ScriptsCameraHold, EWorldRest.Camera, active, set_mainlight);

    /// <summary>Switches all layers of the main camera on or off for scripts.</summary>
    public void SetCameraCullingMask(bool active)
    {
        if (active)
            m_ClosedLayers = Nothing;
        SwitchForScripts(ref m_ScriptsLayersHold, EWorldRest.Layers, active, set_mainlight: true);
    }

    /// <summary>Ends the requests of scripts. Used when the scripts may no longer be able to do it themselves.</summary>
    public void ShowForScripts()
    {
        m_ScriptsCameraHold?.Dispose();
        m_ScriptsLayersHold?.Dispose();
        m_ScriptsCameraHold = m_ScriptsLayersHold = null;
        m_ClosedLayers = Nothing;
        ShowWorld(EWorldRest.Layers, set_mainlight: false);
    }

    private void SwitchForScripts(ref IDisposable? hold, EWorldRest rest, bool active, bool set_mainlight)
    {
        var last = hold;
        hold = active ? null : HideWorld(rest, set_mainlight);
        last?.Dispose();
        ShowWorld(rest, set_mainlight);
    }

    /// <summary>Switches one part of the camera on or off, depending on the requests.</summary>
    private void ShowWorld(EWorldRest part, bool set_mainlight)
    {
        if (!mainCamera.IsAlive())
            return;
        bool isShown = !IsHidden(part);
        switch (part)
        {
            case EWorldRest.Layers: mainCamera.CullingMask = isShown ? ~(m_ClosedLayers | (m_EnableUICamera ? 1 << LayerUtils.UILayer : 0)) : Nothing; break;
            case EWorldRest.Camera:
                mainCamera.Enabled = isShown;

                // The second view is switched off together with the main camera. But if only scripts have switched that off, the second view stays on, because
                // the scripts may want to show it alone.
                SetViceCameraEnable(!m_WorldHolds.Exists(hold => hold.Rest == part && hold != m_ScriptsCameraHold));
                break;
            case EWorldRest.Object: mainCamera.Owner.SetActive(isShown); break;
        }
        if (set_mainlight)
            SceneMainLight.EnableSceneMainLight(m_WorldHolds.Exists(static hold => hold.NeedsLight) || !m_WorldHolds.Exists(static hold => hold.RestsLight));
    }

    private bool IsHidden(EWorldRest part) => m_WorldHolds.Exists(hold => hold.Rest == part);

    private sealed class WorldHold(CameraControl camera, EWorldRest rest, bool restsLight, bool needsLight) : IDisposable
    {
        public EWorldRest Rest => rest;

        public bool RestsLight => restsLight;

        public bool NeedsLight => needsLight;

        public void Dispose()
        {
            if (camera.m_WorldHolds.Remove(this))
                camera.ShowWorld(rest, restsLight || needsLight);
        }
    }
}
