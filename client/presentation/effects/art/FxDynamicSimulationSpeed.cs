/*
 * Multiplies the simulation speeds recorded in OnCreated by a factor, so repeated calls don't add
 * up and a factor of 1 restores them.
 */
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Adjusts the speed of an effect's particles to its duration.</summary>
public sealed class FxDynamicSimulationSpeed : FxDynamicParam
{
    [Authored] public List<ParticleSystem?> m_ParticleSystemList = [];

    private float[] m_AuthoredSpeeds = [];

    protected override void OnCreated() => m_AuthoredSpeeds = [.. m_ParticleSystemList.Select(static system => system?.SimulationSpeed ?? 1)];

    public override void Reset() => SetSpeed(1);

    public override void SetSpeed(float speed)
    {
        // Both collections share the index, so the list must not be shortened or reordered after
        // OnCreated.
        for (int i = 0; i < m_AuthoredSpeeds.Length; i++)
            m_ParticleSystemList[i].OrNull()?.SimulationSpeed = m_AuthoredSpeeds[i] * speed;
    }
}
