namespace Engine.Rendering;

/// <summary>How a particle is turned when it is drawn.</summary>
public enum ParticleFacing
{
    Camera,

    /// <summary>Drawn out along its way, as for sparks and rain.</summary>
    Stretched,

    /// <summary>Flat on the ground.</summary>
    Ground
}
