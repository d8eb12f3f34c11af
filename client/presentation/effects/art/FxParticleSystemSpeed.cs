using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Lists the particle systems of an effect that run at the speed given in its record.</summary>
public sealed class FxParticleSystemSpeed : Component
{
    [Authored] public List<ParticleSystem?> m_ParticleSystemList = [];

    /// <param name="speed">The speed itself, not a factor.</param>
    public void SetSpeed(float speed)
    {
        foreach (var system in m_ParticleSystemList)
            system.OrNull()?.SimulationSpeed = speed;
    }
}
