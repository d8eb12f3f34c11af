using Engine.Rendering;

namespace Client.Cinema;

/// <summary>On a panel's camera: while it is enabled, that camera takes the main camera's place and swipes turn nothing.</summary>
public sealed class UIEffectCameraBlur : Component
{
    private bool m_IsInited;
    private Camera? m_Camera;
    private IDisposable? m_SwipeRest;

    protected override void OnStarted()
    {
        (m_IsInited, m_Camera) = (true, GetComponent<Camera>());
        OnEnabled();
    }

    protected override void OnEnabled()
    {
        if (!m_IsInited)
            return;
        DialogManager.GetInstance().ShowUserDialogCamera(m_Camera);
        m_SwipeRest ??= JoystickInput.RestSwipes();
    }

    protected override void OnDisabled()
    {
        m_SwipeRest?.Dispose();
        m_SwipeRest = null;
        if (SceneWorld.IsQuitting || !m_IsInited)
            return;
        DialogManager.GetInstance().SetDialogCameraActive(m_Camera, active: false);
    }
}
