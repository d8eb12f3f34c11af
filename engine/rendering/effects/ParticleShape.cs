namespace Engine.Rendering;

/// <summary>Where particles begin and which way they go, from the object's place.</summary>
public enum ParticleShape
{
    /// <summary>All from one point, up along +Y.</summary>
    Point,

    /// <summary>Out of a ball in all directions.</summary>
    Sphere,

    /// <summary>From a disc upwards, spreading by the angle.</summary>
    Cone,

    /// <summary>Anywhere in a box, all up along +Y.</summary>
    Box,

    /// <summary>From the edge of a disc outwards.</summary>
    Circle
}

/// <summary>How a particle is turned when it is drawn.</summary>
public enum ParticleFacing
{
    Camera,

    /// <summary>Drawn out along its way, as for sparks and rain.</summary>
    Stretched,

    /// <summary>Flat on the ground.</summary>
    Ground
}

/// <summary>How particles below a canvas are cut by its masks. Numbers are fixed by content.</summary>
public enum MaskInteraction { None = 0, Inside = 1, Outside = 2 }
