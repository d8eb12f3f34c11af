namespace Engine.Rendering;

/// <summary>Which way the flat picture of a particle is turned.</summary>
public enum ParticleFacing
{
    Camera,

    /// <summary>Stretched along the direction in which the particle flies, as for sparks and rain.</summary>
    Stretched,

    /// <summary>Lying flat on the ground.</summary>
    Ground
}
