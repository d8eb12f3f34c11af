using System.Numerics;

namespace Engine.Physics;

/// <summary>Makes its object solid, or a trigger that notices solid objects. Physics queries always use the current position.</summary>
public abstract class Collider : Component
{
    [Authored] private bool _isTrigger;

    private PlacedShape _shape;
    private readonly Action _onMoved;

    /// <summary>The index in the tree of colliders; -1 while the collider is disabled.</summary>
    internal int Leaf = -1;
    internal bool IsWaitingForRefresh;
    internal bool IsWaitingForTriggers;

    /// <summary>For a trigger, the colliders that are inside; otherwise the triggers in which this collider is.</summary>
    internal readonly List<Collider> Touching = [];

    /// <summary>The body to which this collider belongs.</summary>
    internal Body? Body;

    /// <summary>Increased whenever a value that affects the shape is changed.</summary>
    internal int SettingsVersion { get; private set; }

    /// <summary>The id of the collider in the physics library, for colliders that don't belong to a body.</summary>
    internal ulong SimulatedId { get; } = Jitter2.World.RequestId();

    protected Collider() => _onMoved = RefreshLater;

    /// <summary>A trigger doesn't stop anything. It informs both sides when something enters or leaves.</summary>
    public bool IsTrigger
    {
        get => _isTrigger;
        set
        {
            if (_isTrigger == value)
                return;
            bool stands = Leaf >= 0;
            if (stands)
                PhysicsWorld.Remove(this);
            _isTrigger = value;
            if (stands)
                PhysicsWorld.Add(this);
        }
    }

    /// <summary>The shape at its current position. Only valid while the collider is enabled.</summary>
    internal ref readonly PlacedShape Shape => ref _shape;

    /// <summary>Calculates the shape from the current values and the transform.</summary>
    internal abstract PlacedShape Place();

    internal void Refresh()
    {
        _shape = Place();
        if (!_shape.Bounds.Min.IsFinite() || !_shape.Bounds.Max.IsFinite())
        {
            // An infinite box in the tree would prevent rays from finding other colliders.
            Log.Once(LogLevel.Error, $"{Owner.Path}: a collider has no finite place and can't be hit");
            _shape = default;
        }

        // Reading the version makes the transform report its next change.
        _ = Transform.Version;
    }

    /// <summary>Call this after changing any value that affects the shape.</summary>
    protected void MarkChanged()
    {
        SettingsVersion++;
        RefreshLater();
    }

    private void RefreshLater()
    {
        if (Leaf >= 0)
            PhysicsWorld.RefreshLater(this);
    }

    protected internal override void OnEnabled()
    {
        Transform.WentStale += _onMoved;
        PhysicsWorld.Add(this);
    }

    protected internal override void OnDisabled()
    {
        Transform.WentStale -= _onMoved;
        PhysicsWorld.Remove(this);
    }

    private protected static float Largest(Vector3 v) => MathF.Max(MathF.Abs(v.X), MathF.Max(MathF.Abs(v.Y), MathF.Abs(v.Z)));
}
