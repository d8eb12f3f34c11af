/*
 * Switches one particle system on and off through SetEnable, which the visibility callbacks, the
 * start and the reset call. m_Enable holds the last requested state.
 */
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Stops the particles of an effect while they aren't visible to any camera.</summary>
public sealed class FxVisable : Component, IFxReusable
{
    [Authored] public bool m_Enable = true;
    [Authored] public ParticleSystem? m_ParticleSystem;

    public void SetEnable(bool enable)
    {
        // Repeated requests end here, so a system that is already playing isn't started again.
        // With m_Enable authored as true, OnStarted changes nothing.
        if (enable == m_Enable)
            return;
        m_Enable = enable;
        if (!m_ParticleSystem.IsAlive())
            return;
        if (enable)
        {
            m_ParticleSystem.Play();
            return;
        }
        m_ParticleSystem.Stop();
        m_ParticleSystem.Clear();
    }

    protected override void OnStarted() => SetEnable(true);

    protected override void OnBecameVisible() => SetEnable(true);

    protected override void OnBecameInvisible() => SetEnable(false);

    void IFxReusable.Reset() => SetEnable(true);
}
