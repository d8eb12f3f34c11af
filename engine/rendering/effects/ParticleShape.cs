namespace Engine.Rendering;

/// <summary>Where particles start, around the object, and in which direction they fly.</summary>
public enum ParticleShape
{
    /// <summary>From one point, straight up.</summary>
    Point,

    /// <summary>From inside a ball, away from its middle.</summary>
    Sphere,

    /// <summary>From a flat disc upwards, spreading out by <see cref="ParticleSettings.Angle"/>.</summary>
    Cone,

    /// <summary>From anywhere in a box, straight up.</summary>
    Box,

    /// <summary>From the edge of a disc outwards.</summary>
    Circle
}
