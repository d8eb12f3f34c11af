using Engine.Physics;

namespace Client.Entity;

// Sliding down a steep slope, which only the local player does.
public abstract partial class CharacterEntity
{
    /// <summary>The body moves the character.</summary>
    public bool m_EnableRigidbody => m_SlideModule is { m_EnableRigidbody: true };

    public bool active_rigidbody => m_EnableRigidbody;

    public Body? Rigidbody => m_SlideModule?.Rigidbody;

    public void InitRigidbody() => (m_SlideModule ??= new SlideModule(this)).InitRigidbody();

    public void EnableRigidbody(bool enable) => m_SlideModule?.EnableRigidbody(enable);
}
