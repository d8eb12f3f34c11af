using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// Makes its object solid, or a trigger that notices solid ones. Casts find it at its present place, whenever it moved.
/// </summary>
public abstract class Collider : Component
{
    [Authored] private bool _isTrigger;

    private PlacedShape _shape;
    private readonly Action _onMoved;

    /// <summary>Where it stands in the tree of the physics world; −1 while it is switched off.</summary>
    internal int Leaf = -1;
    internal bool IsWaitingForRefresh;
    internal bool IsWaitingForTriggers;

    /// <summary>For a trigger what is inside, for anything else the triggers it is in.</summary>
    internal readonly List<Collider> Touching = [];

    /// <summary>The body that this is a part of.</summary>
    internal Body? Body;

    /// <summary>Grows with every change of the values that the shape is made from.</summary>
    internal int SettingsVersion { get; private set; }

    /// <summary>The number by which the physics library knows a standing collider.</summary>
    internal ulong SimulatedId { get; } = Jitter2.World.RequestId();

    protected Collider() => _onMoved = RefreshLater;

    /// <summary>Triggers stop nothing; they tell both sides who enters and leaves.</summary>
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

    /// <summary>The shape where it stands now. Only good for colliders that are switched on.</summary>
    internal ref readonly PlacedShape Shape => ref _shape;

    /// <summary>Works out the shape from the present values and the transform.</summary>
    internal abstract PlacedShape Place();

    internal void Refresh()
    {
        _shape = Place();
        if (!_shape.Bounds.Min.IsFinite() || !_shape.Bounds.Max.IsFinite())
        {
            // An infinite box in the tree would keep rays from finding the colliders around it.
            Log.Once(LogLevel.Error, $"{Owner.Path}: a collider has no finite place and can't be hit");
            _shape = default;
        }

        // Reading the place arms the transform's next notice, whatever the shape made of it.
        _ = Transform.Version;
    }

    /// <summary>To be called after any value that the shape is made from.</summary>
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
