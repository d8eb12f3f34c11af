using System.Numerics;

namespace Engine.Rendering;

/// <summary>What the particles of a system are like.</summary>
[Authored]
public sealed class ParticleSettings
{
    /// <summary>Seconds for which new particles come.</summary>
    public float Duration = 5;
    public bool Loops = true;
    public bool PlaysAtOnce = true;

    /// <summary>Starts as if it had been running for its duration.</summary>
    public bool StartsFull;
    public float Delay;
    public int Limit = 1000;

    /// <summary>New particles a second.</summary>
    public float Rate = 10;

    /// <summary>Particles that come at once when it starts, and again at each loop.</summary>
    public int Burst;
    public ParticleRange Lifetime = 2;
    public ParticleRange Speed = 1;
    public ParticleRange Size = 0.3f;

    /// <summary>Degrees.</summary>
    public ParticleRange Rotation;

    /// <summary>Degrees a second.</summary>
    public ParticleRange Spin;
    public Color ColorA = Color.White;
    public Color ColorB = Color.White;

    /// <summary>Colours spread evenly over the life of a particle; multiplied with its own.</summary>
    public Color[] ColorsOverLife = [];
    public Curve? SizeOverLife;

    /// <summary>How much gravity pulls: 1 falls like a stone, below 0 rises.</summary>
    public float Gravity;

    /// <summary>The part of its speed that a particle loses in a second.</summary>
    public float Drag;

    /// <summary>Metres a second that a slow, wandering wind adds.</summary>
    public float Turbulence;

    /// <summary>Moves all particles along, in the world.</summary>
    public Vector3 Wind;
    public ParticleShape Shape = ParticleShape.Cone;
    public Vector3 ShapeSize = new(0.5f, 0.5f, 0.5f);

    /// <summary>Opening of the cone in degrees.</summary>
    public float Angle = 20;

    /// <summary>Particles move along with the object instead of staying in the world.</summary>
    public bool MovesWithObject;
    /// <summary>Sizes and speeds grow with the object's scale. Switched off, sizes are metres of the world whatever the object is like.</summary>
    public bool ScalesWithObject = true;

    public ParticleFacing Facing;

    /// <summary>Length of stretched particles in seconds of their way.</summary>
    public float Stretch = 0.1f;

    /// <summary>Pictures side by side and one above the other in the texture; they play through over the life.</summary>
    public int Columns = 1;
    public int Rows = 1;
}
