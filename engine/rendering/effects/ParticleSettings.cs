using System.Numerics;

namespace Engine.Rendering;

/// <summary>How many particles a system emits, how they start, move and look.</summary>
[Authored]
public sealed class ParticleSettings
{
    /// <summary>For how many seconds new particles appear, before the system stops or starts its next loop.</summary>
    public float Duration = 5;
    public bool Loops = true;
    public bool PlaysAtOnce = true;

    /// <summary>Starts with the particles that it would have after running for its whole duration.</summary>
    public bool StartsFull;
    public float Delay;
    public int Limit = 1000;

    /// <summary>New particles per second.</summary>
    public float Rate = 10;

    /// <summary>Particles that appear together at the start, and again at the start of each loop.</summary>
    public int Burst;
    public ParticleRange Lifetime = 2;
    public ParticleRange Speed = 1;
    public ParticleRange Size = 0.3f;

    /// <summary>The angle at which a particle starts, in degrees.</summary>
    public ParticleRange Rotation;

    /// <summary>How fast a particle turns, in degrees per second.</summary>
    public ParticleRange Spin;
    public Color ColorA = Color.White;
    public Color ColorB = Color.White;

    /// <summary>Colours spread evenly over the life of a particle. They are multiplied with the particle's own colour.</summary>
    public Color[] ColorsOverLife = [];
    public Curve? SizeOverLife;

    /// <summary>Strength of gravity: 1 is normal, 0 is none, and particles with a negative value rise.</summary>
    public float Gravity;

    /// <summary>The part of its speed that a particle loses per second.</summary>
    public float Drag;

    /// <summary>Strength of a random, changing wind, in metres per second that it adds each second.</summary>
    public float Turbulence;

    /// <summary>Moves all particles in this direction of the world, in metres per second.</summary>
    public Vector3 Wind;
    public ParticleShape Shape = ParticleShape.Cone;
    public Vector3 ShapeSize = new(0.5f, 0.5f, 0.5f);

    /// <summary>The angle by which the cone opens, in degrees.</summary>
    public float Angle = 20;

    /// <summary>True when the particles move along with the object; false when they stay where they are in the world.</summary>
    public bool MovesWithObject;
    /// <summary>Sizes and speeds grow with the object's scale. Otherwise sizes are metres in the world, whatever the scale.</summary>
    public bool ScalesWithObject = true;

    public ParticleFacing Facing;

    /// <summary>Length of stretched particles: the distance that they fly in so many seconds.</summary>
    public float Stretch = 0.1f;

    /// <summary>
    /// The texture holds a grid of pictures with so many columns and rows. Each particle shows them one after the other during its life.
    /// </summary>
    public int Columns = 1;
    public int Rows = 1;
}
