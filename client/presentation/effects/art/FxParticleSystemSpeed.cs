using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Sets the speed of the listed particle systems to the one in the effect's record.</summary>
public sealed class FxParticleSystemSpeed : Component
{
    [Authored] public List<ParticleSystem?> m_ParticleSystemList = [];

    /// <param name="speed">The new speed. It replaces the speed that the artist has set.</param>
    public void SetSpeed(float speed)
    {
        foreach (var system in m_ParticleSystemList)
            system.OrNull()?.SimulationSpeed = speed;
    }
}
