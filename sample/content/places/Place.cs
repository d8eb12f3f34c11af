using System.Numerics;
using Engine;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>
/// A square piece of land with everything on it, and the mountains around it. It goes from 0 to <see cref="Width"/> along x and z. Its template is
/// used in a scene, which adds the light, the navigation and everything that moves. All ground is above the height 0, as the client requires.
/// </summary>
internal abstract partial class Place(string name, int width, PlaceKit kit)
{
    private readonly Random _random = new(width);

    public string Name => name;

    public int Width => width;

    /// <summary>The land and everything on it.</summary>
    public SceneObject Template { get; } = SceneObject.NewTemplate(name);

    /// <summary>The lamps that are lit in the evening and at night.</summary>
    public SceneObject Lamps { get; } = SceneObject.NewTemplate(name + "_lamps");

    protected PlaceKit Kit => kit;

    protected abstract float WaterLevel { get; }

    /// <summary>The paths. Each is a line through its points.</summary>
    protected virtual Vector2[][] Ways => [];

    public virtual void Build()
    {
        AddLand();
        AddMountains();
        AddBorder();
        Furnish();
    }

    public float HeightAt(float x, float z)
    {
        float beyond = DistanceOutside(x, z);
        float height = GroundAt(new Vector2(x, z));
        if (beyond > 0)
        {
            height += Noise.Step(0, 45, beyond) * (9 + Noise.Layers(x / 50, z / 50, 3) * 12);
            height += Ground.Peaks(x + width * 7, z) * Noise.Step(50, 190, beyond) * 0.45f;
        }

        return Carve(new Vector2(x, z), height);
    }

    /// <summary>Returns the height of the land without mountains and lakes.</summary>
    protected abstract float GroundAt(Vector2 spot);

    /// <summary>Lowers the ground for lakes and ponds.</summary>
    protected abstract float Carve(Vector2 spot, float height);

    protected abstract void Furnish();

    protected float DistanceOutside(float x, float z)
        => Vector2.Distance(new Vector2(x, z), Vector2.Clamp(new Vector2(x, z), Vector2.Zero, new Vector2(width)));

    protected Vector3 At(float x, float z, float above = 0) => new(x, HeightAt(x, z) + above, z);

    protected float Chance(float from = 0, float to = 1) => float.Lerp(from, to, _random.NextSingle());

    protected float WayDistance(Vector2 spot)
    {
        float nearest = float.MaxValue;
        foreach (Vector2[] way in Ways)
            for (int i = 1; i < way.Length; i++)
            {
                Vector2 along = way[i] - way[i - 1];
                float part = Math.Clamp(Vector2.Dot(spot - way[i - 1], along) / along.LengthSquared(), 0, 1);
                nearest = MathF.Min(nearest, Vector2.Distance(spot, way[i - 1] + along * part));
            }
        return nearest;
    }

    /// <summary>Lowers the ground within a radius, with a slope of the given width.</summary>
    protected static float Hollow(Vector2 spot, float height, Vector2 middle, float radius, float bank, float bottom)
        => float.Lerp(bottom, height, Noise.Step(radius - bank, radius, Vector2.Distance(spot, middle)));

    private SceneObject Add(string objectName, string layer, Vector3 position, float yaw = 0)
    {
        var added = new SceneObject(objectName, Template.Transform) { Layer = Layers.Find(layer) };
        added.Transform.LocalPosition = position;
        added.Transform.LocalEulerAngles = new Vector3(0, yaw, 0);
        return added;
    }
}
