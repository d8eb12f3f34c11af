using System.Numerics;
using Engine.Physics;

namespace Engine.Rendering;

/// <summary>
/// Fades all that is shown below its object, as one thing, while one of the colliders there hides whom the main camera watches or comes close to
/// the eye.
/// </summary>
public sealed class SeeThrough : Component
{
    private const float FadeSeconds = 0.25f;

    /// <summary>How wide the view to the watched one is kept free, and how far in front of them it ends: they may lean against a wall.</summary>
    private const float ViewRadius = 0.3f, BodyRadius = 0.8f;

    /// <summary>So much is left of a roof that the watched one stands on, so that they don't seem to hang in the air.</summary>
    private const float FootingShown = 0.45f;

    /// <summary>So much is left of what stops the watched one, so that they don't seem to run against nothing.</summary>
    private const float ObstacleShown = 0.35f;

    /// <summary>How near something comes to the middle of a body that it stops, and how far below the watched point that lies.</summary>
    private const float ObstacleReach = 0.5f, BodyDepth = 0.6f;

    /// <summary>How far below the watched point the feet may be, also on a mount, and from which height on a footing is a roof and not a step.</summary>
    private const float FeetDepth = 2.2f, RoofHeight = 3;

    [Authored] private float _eyeRoom = 0.5f;
    [Authored] private Vector4 _cover;
    [Authored] private SeeThrough? _carrier;
    private List<Renderer> _renderers = [];
    private List<Collider> _colliders = [];
    private float _shown = 1, _goal = 1;
    private bool _wasWatching;

    /// <summary>What comes nearer to the eye than so many metres fades, though it hides nobody.</summary>
    public float EyeRoom { get => _eyeRoom; set => _eyeRoom = value; }

    /// <summary>Middle and radius of a ball that counts like a collider, for leaves, cloth and roofs: they hide people, but stop nobody.</summary>
    public Vector4 Cover { get => _cover; set => _cover = value; }

    /// <summary>What this stands on. Where that disappears, this does too, and doesn't hang in the air.</summary>
    public SeeThrough? Carrier { get => _carrier; set => _carrier = value; }

    protected internal override void OnStarted()
    {
        _renderers = Owner.GetComponentsInChildren<Renderer>(includeInactive: true);
        _colliders = Owner.GetComponentsInChildren<Collider>(includeInactive: true);
    }

    protected internal override void OnLateUpdate()
    {
        var camera = Camera.Main;
        _goal = Goal(camera);

        // Who comes back from a panel or a talk finds the view free already.
        bool isWatching = camera?.Watched != null, isBack = isWatching && !_wasWatching;
        _wasWatching = isWatching;
        if (_shown == _goal)
            return;
        float step = isBack ? 1 : Time.Delta / FadeSeconds;
        _shown = Math.Clamp(_goal, _shown - step, _shown + step);
        foreach (var renderer in _renderers)
            renderer.Fade = _shown;
    }

    private float Goal(Camera? camera)
    {
        if (_carrier.IsAlive() && _carrier._goal <= ObstacleShown)
            return _carrier._goal;
        if (camera is not { Watched: { } watched } || !IsInTheWay(camera.Transform.Position, watched))
            return 1;
        if (IsFooting(watched))
            return FootingShown;
        return Touches(PlacedShape.Ball(watched - Vector3.UnitY * BodyDepth, ObstacleReach)) ? ObstacleShown : 0;
    }

    private bool IsInTheWay(Vector3 eye, Vector3 watched)
    {
        // The nearer the eye comes to the watched one, the less room it needs: the wall that they stand at is not in the way.
        float eyeRoom = MathF.Min(_eyeRoom, Vector3.Distance(eye, watched) / 2);
        if (_cover.W > 0)
        {
            // One may stand in a bush, but not in a wall.
            Vector3 middle = Transform.TransformPoint(_cover.AsVector3());
            float radius = _cover.W * Transform.LocalScale.Y;
            Vector3 nearest = Distances.OnSegment(middle, eye, Vectors.MoveTowards(watched, eye, MathF.Min(BodyRadius, radius / 3)));
            if (Vector3.Distance(middle, nearest) < radius + ViewRadius || Vector3.Distance(middle, eye) < radius + eyeRoom)
                return true;
        }

        return Touches(PlacedShape.Capsule(eye, Vectors.MoveTowards(watched, eye, BodyRadius), ViewRadius)) || Touches(PlacedShape.Ball(eye, eyeRoom));
    }

    private bool IsFooting(Vector3 watched)
        => watched.Y - Transform.Position.Y > RoofHeight && Touches(PlacedShape.Capsule(watched, watched - Vector3.UnitY * FeetDepth, ViewRadius));

    private bool Touches(in PlacedShape place)
    {
        foreach (var collider in _colliders)
            if (collider.Leaf >= 0 && ShapeCasts.Overlaps(in place, in collider.Shape))
                return true;
        return false;
    }
}
