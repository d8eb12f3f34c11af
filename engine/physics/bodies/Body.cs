using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>The movements that are blocked for a body, as bits.</summary>
[Flags]
public enum BodyFreeze
{
    None = 0,
    PositionX = 2,
    PositionY = 4,
    PositionZ = 8,
    RotationX = 16,
    RotationY = 32,
    RotationZ = 64,
    Position = PositionX | PositionY | PositionZ,
    Rotation = RotationX | RotationY | RotationZ,
}

/// <summary>Makes an object fall, slide and be pushed. The colliders on and below it form its shape. Only game code moves a kinematic body.</summary>
public sealed partial class Body : Component
{
    private const float LightestMass = 1e-4f;

    /// <summary>
    /// The largest distance of a collider from its body, in metres. For larger shapes the physics library throws an exception, which would stop all.
    /// </summary>
    private const float FarthestReach = 1e6f;

    [Authored] private float _mass = 1;
    [Authored] private float _drag;
    [Authored] private float _angularDrag = 0.05f;
    [Authored] private bool _useGravity = true;
    [Authored] private bool _isKinematic;
    [Authored] private BodyFreeze _freeze;
    [Authored] private float _friction = 0.2f;

    private readonly List<Collider> _colliders = [];
    private RigidBody? _body;
    private Vector3? _centreOfMass;
    private Vector3 _centre, _velocity, _angularVelocity;
    private int _placeVersion, _shapeVersion, _seenChanges;

    /// <summary>The body in the physics library; null while this component is disabled.</summary>
    internal RigidBody? Simulated => _body;

    internal List<Collider> Colliders => _colliders;

    public float Mass
    {
        get => MathF.Max(_mass, LightestMass);
        set
        {
            if (!float.IsFinite(value))
                return;
            _mass = value;
            _shapeVersion = -1;
        }
    }

    /// <summary>The fraction of the speed that is lost per second.</summary>
    public float Drag
    {
        get => _drag;
        set => _drag = float.IsFinite(value) ? MathF.Max(value, 0) : _drag;
    }

    public float AngularDrag
    {
        get => _angularDrag;
        set => _angularDrag = float.IsFinite(value) ? MathF.Max(value, 0) : _angularDrag;
    }

    /// <summary>Between two bodies, the higher friction is used. The colliders of the scene have no friction of their own.</summary>
    public float Friction
    {
        get => _friction;
        set
        {
            if (!float.IsFinite(value))
                return;
            _friction = MathF.Max(value, 0);
            ApplySwitches();
        }
    }

    public bool UseGravity
    {
        get => _useGravity;
        set
        {
            _useGravity = value;
            ApplySwitches();
        }
    }

    public bool IsKinematic
    {
        get => _isKinematic;
        set
        {
            _isKinematic = value;
            ApplySwitches();
        }
    }

    public BodyFreeze Freeze
    {
        get => _freeze;
        set
        {
            _freeze = value;
            ApplySwitches();
        }
    }

    /// <summary>The centre of mass relative to the object. By default it is the centre of the colliders.</summary>
    public Vector3 CentreOfMass
    {
        get => _centreOfMass ?? _centre;
        set
        {
            if (!IsWithinReach(value))
                return;
            _centreOfMass = value;
            _shapeVersion = -1;
        }
    }

    /// <summary>The position after the last physics step. With smoothing, the visible object may not have reached it yet.</summary>
    public Vector3 Position
    {
        get => Glides && Transform.Position == _written.Position ? _latest.Position : Transform.Position;
        set => Transform.Position = value;
    }

    public Quaternion Rotation
    {
        get => Glides && Transform.Rotation == _written.Rotation ? _latest.Rotation : Transform.Rotation;
        set => Transform.Rotation = value;
    }

    /// <summary>In metres per second. For a kinematic body it is always zero.</summary>
    public Vector3 Velocity
    {
        get => _isKinematic ? Vector3.Zero : _velocity;
        set
        {
            if (!value.IsFinite() || _isKinematic)
                return;
            _velocity = value;
            if (_body != null)
                _body.Velocity = value.ToJitter();
        }
    }

    /// <summary>In radians per second around each axis of the world.</summary>
    public Vector3 AngularVelocity
    {
        get => _isKinematic ? Vector3.Zero : _angularVelocity;
        set
        {
            if (!value.IsFinite() || _isKinematic)
                return;
            _angularVelocity = value;
            if (_body != null)
                _body.AngularVelocity = value.ToJitter();
        }
    }

    /// <summary>The velocity of a point on the body.</summary>
    public Vector3 VelocityAt(Vector3 point) =>
        Velocity + Vector3.Cross(AngularVelocity, point - (Position + Vector3.Transform(CentreOfMass, Rotation)));

    /// <summary>Adds a force at a world position for the next step.</summary>
    internal void Push(Vector3 force, Vector3 point) => _body?.AddForce(force.ToJitter(), point.ToJitter(), true);

    protected internal override void OnEnabled()
    {
        _body = Bodies.Add(this);
        _shapeVersion = _seenChanges = -1;
        ApplySwitches();
        BeforeStep(0);
        Velocity = _velocity;
        AngularVelocity = _angularVelocity;
    }

    protected internal override void OnDisabled()
    {
        Bodies.Remove(this);
        _body = null;
        _hasStepped = false;
        TakeColliders(null);
    }

    private void ApplySwitches()
    {
        if (_body == null)
            return;
        if (_isKinematic)
            (_velocity, _angularVelocity, _hasStepped) = (default, default, false);
        _body.MotionType = _isKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        _body.AffectedByGravity = _useGravity;
        _body.Friction = _friction;

        // The library's enumeration has the same order, but its bits are one position lower.
        _body.AllowedMotion = (MotionAxes)(~((int)_freeze >> 1) & (int)MotionAxes.All);
    }

    /// <summary>Applies changes made by game code to the simulated body, and reduces its speed by the drag.</summary>
    internal void BeforeStep(float seconds)
    {
        if (_body == null)
            return;

        int shapes = ShapeVersion();
        if (shapes != _shapeVersion)
        {
            RebuildShapes();
            _shapeVersion = shapes;
            _placeVersion = Transform.Version - 1;
        }

        if (Transform.Version != _placeVersion)
        {
            _placeVersion = Transform.Version;
            TakePlace();
        }

        if (_isKinematic || seconds <= 0)
            return;
        _body.Velocity = _body.Velocity * MathF.Max(1 - _drag * seconds, 0);
        _body.AngularVelocity = _body.AngularVelocity * MathF.Max(1 - _angularDrag * seconds, 0);
    }

    // A single body with an invalid position would stop all others. Such a position is ignored, and the object returns to the body's last one.
    private void TakePlace()
    {
        Quaternion rotation = Rotations.Unit(Transform.Rotation);
        Vector3 centre = Transform.Position + Vector3.Transform(CentreOfMass, rotation);
        if (!centre.IsFinite())
            return;
        _body!.Orientation = rotation.ToJitter();
        _body.Position = centre.ToJitter();
    }

    internal void AfterStep()
    {
        if (_body == null || _isKinematic)
            return;

        _velocity = _body.Velocity.ToVector();
        _angularVelocity = _body.AngularVelocity.ToVector();
        Quaternion rotation = _body.Orientation.ToQuaternion();
        NoteStep(_body.Position.ToVector() - Vector3.Transform(CentreOfMass, rotation), rotation);
    }

    /// <summary>Collects the colliders on this object and below it that don't belong to another body.</summary>
    private void TakeColliders(Body? owner)
    {
        foreach (Collider collider in _colliders)
            collider.Body = null;
        _colliders.Clear();
        if (owner == null)
            return;

        Owner.GetComponentsInChildren(_colliders, includeInactive: true);
        _colliders.RemoveAll(c => c.IsTrigger || c is CharacterController || c.Owner.GetComponentInParent<Body>() != this);
        foreach (Collider collider in _colliders)
            collider.Body = this;
    }

    private int ShapeVersion()
    {
        if (_seenChanges != Bodies.ColliderChanges)
        {
            _seenChanges = Bodies.ColliderChanges;
            TakeColliders(this);
        }
        var version = new HashCode();
        foreach (Collider collider in _colliders)
            version.Add((collider.InstanceId, collider.SettingsVersion, collider.IsActiveAndEnabled));
        return version.ToHashCode();
    }

    /// <summary>Also returns false for a vector that isn't finite.</summary>
    private static bool IsWithinReach(Vector3 fromObject) => fromObject.Length() < FarthestReach;

    private void RebuildShapes()
    {
        Vector3 position = Transform.Position;
        Quaternion back = Quaternion.Conjugate(Rotations.Unit(Transform.Rotation));

        var shapes = new List<(RigidBodyShape Shape, Vector3 Place, Quaternion Turn)>();
        foreach (Collider collider in _colliders)
        {
            if (!collider.IsActiveAndEnabled)
                continue;
            PlacedShape placed = collider.Place();
            if (IsWithinReach(placed.Bounds.Min - position) && IsWithinReach(placed.Bounds.Max - position) && BodyShapes.Of(placed) is { } made)
                shapes.Add((made.Shape, Vector3.Transform(made.Place - position, back), back * Rotations.Unit(made.Turn)));
        }

        _centre = default;
        foreach (var (_, place, _) in shapes)
            _centre += place / shapes.Count;

        _body!.ClearShapes();
        foreach (var (shape, place, turn) in shapes)
            _body.AddShape(new TransformedShape(shape, (place - CentreOfMass).ToJitter(), JMatrix.CreateFromQuaternion(turn.ToJitter())), MassInertiaUpdateMode.Preserve);

        // Without a shape, the body has the mass distribution of a small sphere.
        if (shapes.Count > 0)
            _body.SetMassInertia(Mass);
        else
            _body.SetMassInertia(JSymmetricMatrix.CreateScale(new JVector(0.4f * Mass)), Mass, false);
    }
}
