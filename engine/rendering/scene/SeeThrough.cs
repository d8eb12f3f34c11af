using System.Numerics;
using Engine.Physics;

namespace Engine.Rendering;

/// <summary>
/// Fades all renderers below its object together while one of the colliders there hides the character that the main camera follows, or comes too
/// close to the camera.
/// </summary>
public sealed class SeeThrough : Component
{
    private const float FadeSeconds = 0.25f;

    /// <summary>
    /// Radius of the line of sight that is kept free, and how far in front of the character it ends, because they may lean against a wall.
    /// </summary>
    private const float ViewRadius = 0.3f, BodyRadius = 0.8f;

    /// <summary>How much is still shown of a roof that the character stands on. Without it they would seem to float in the air.</summary>
    private const float FootingShown = 0.45f;

    /// <summary>How much is still shown of an obstacle that the character touches. Without it they would seem to run against nothing.</summary>
    private const float ObstacleShown = 0.35f;

    /// <summary>
    /// How close an obstacle must be to the middle of the body to count as touched, and how far the middle of the body is below
    /// <see cref="Camera.Watched"/>.
    /// </summary>
    private const float ObstacleReach = 0.5f, BodyDepth = 0.6f;

    /// <summary>
    /// How far the feet can be below <see cref="Camera.Watched"/>, also on a mount, and how high that must be above this object's origin for the
    /// character to stand on a roof and not on a step.
    /// </summary>
    private const float FeetDepth = 2.2f, RoofHeight = 3;

    [Authored] private float _eyeRoom = 0.5f;
    [Authored] private Vector4 _cover;
    [Authored] private SeeThrough? _carrier;
    private List<Renderer> _renderers = [];
    private List<Collider> _colliders = [];
    private float _shown = 1, _goal = 1;
    private bool _wasWatching;

    /// <summary>The object also fades when it is closer to the camera than this (metres), even if it hides nobody.</summary>
    public float EyeRoom { get => _eyeRoom; set => _eyeRoom = value; }

    /// <summary>
    /// Middle and radius of a ball that counts as another collider here. For leaves, cloth and roofs, which hide people but don't stop them.
    /// </summary>
    public Vector4 Cover { get => _cover; set => _cover = value; }

    /// <summary>The object that this one stands on. When the carrier disappears, this does too; otherwise it would float in the air.</summary>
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

        // When the player comes back from a panel or a conversation, the view is free at once, without fading.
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
        // The closer the camera is to the character, the less free space it needs. Otherwise the wall behind the character would fade.
        float eyeRoom = MathF.Min(_eyeRoom, Vector3.Distance(eye, watched) / 2);
        if (_cover.W > 0)
        {
            // Characters can stand inside a bush but not inside a wall, so here the line of sight ends closer to the character.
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
