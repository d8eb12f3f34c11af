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
