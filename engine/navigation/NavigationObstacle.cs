using System.Numerics;

namespace Engine.Navigation;

public enum ObstacleShape
{
    Capsule,
    Box,
}

/// <summary>
/// Removes the ground under it from the navigation mesh. While it moves, the ground is free. It is removed again soon after the obstacle has stopped.
/// </summary>
public sealed class NavigationObstacle : Component
{
    private const int CapsuleCorners = 12;

    [Authored] private ObstacleShape _shape = ObstacleShape.Box;
    [Authored] private Vector3 _centre;
    [Authored] private Vector3 _size = Vector3.One;
    [Authored] private float _radius = 0.5f;
    [Authored] private float _height = 2;
    [Authored] private bool _carving;
    [Authored] private float _moveThreshold = 0.1f;
    [Authored] private float _timeToStationary = 0.5f;

    private NavMesh.Cut? _cut;
    private Vector3 _carvedAt, _lastPosition;
    private int _lastVersion;
    private double _standsSince;

    public ObstacleShape Shape
    {
        get => _shape;
        set => Change(ref _shape, value);
    }

    public Vector3 Centre
    {
        get => _centre;
        set => Change(ref _centre, value);
    }

    /// <summary>The size of a box.</summary>
    public Vector3 Size
    {
        get => _size;
        set => Change(ref _size, value);
    }

    /// <summary>The radius of a vertical capsule.</summary>
    public float Radius
    {
        get => _radius;
        set => Change(ref _radius, value);
    }

    public float Height
    {
        get => _height;
        set => Change(ref _height, value);
    }

    public bool Carving
    {
        get => _carving;
        set => Change(ref _carving, value);
    }

    /// <summary>The obstacle counts as moving when it is further than this from the place where it has removed the ground.</summary>
    public float MoveThreshold
    {
        get => _moveThreshold;
        set => _moveThreshold = value;
    }

    /// <summary>The seconds for which the obstacle must stand still before the ground is removed again.</summary>
    public float TimeToStationary
    {
        get => _timeToStationary;
        set => _timeToStationary = value;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsActiveAndEnabled)
            Begin();
    }

    protected internal override void OnEnabled()
    {
        Navigation.Add(this);
        Begin();
    }

    protected internal override void OnDisabled()
    {
        Navigation.Remove(this);
        StopCarving();
    }

    /// <summary>Removes the ground at the current position immediately.</summary>
    internal void Begin()
    {
        StopCarving();
        _lastPosition = Transform.Position;
        _lastVersion = Transform.Version;
        _standsSince = Time.Now;
        if (_carving && Navigation.Mesh is { } mesh)
        {
            _carvedAt = _lastPosition;
            _cut = Outline(mesh.Agent.Radius);
            mesh.Add(_cut);
        }
    }

    internal void StopCarving()
    {
        if (_cut != null)
            Navigation.Mesh?.Remove(_cut);
        _cut = null;
    }

    internal void Follow()
    {
        if (!_carving)
            return;

        int version = Transform.Version;
        if (version != _lastVersion)
        {
            _lastVersion = version;
            Vector3 position = Transform.Position;
            if (position != _lastPosition)
                (_lastPosition, _standsSince) = (position, Time.Now);
            if (_cut != null && Vector3.Distance(position, _carvedAt) > _moveThreshold)
                StopCarving();
        }
        else if (_cut == null && Time.Now - _standsSince >= _timeToStationary)
            Begin();
    }

    private NavMesh.Cut Outline(float agentRadius)
    {
        Vector3 scale = Vector3.Abs(Transform.LossyScale), centre = Transform.TransformPoint(_centre);
        if (_shape == ObstacleShape.Capsule)
        {
            float half = _height * scale.Y * 0.5f;

            // The corners are slightly outside the circle, so that the sides touch it.
            float reach = (_radius * MathF.Max(scale.X, scale.Z) + agentRadius) / MathF.Cos(MathF.PI / CapsuleCorners);
            var round = new Vector2[CapsuleCorners];
            for (int i = 0; i < round.Length; i++)
            {
                var (sine, cosine) = MathF.SinCos(MathF.Tau * i / CapsuleCorners);
                round[i] = new Vector2(centre.X + cosine * reach, centre.Z + sine * reach);
            }
            return new NavMesh.Cut(round, centre.Y - half, centre.Y + half);
        }

        Vector3 size = _size * scale * 0.5f, forward = Transform.Forward;
        Vector2 along = new Vector2(forward.X, forward.Z).Normalized();
        along = along == Vector2.Zero ? Vector2.UnitY : along;
        Vector2 aside = new Vector2(along.Y, -along.X) * (size.X + agentRadius), ahead = along * (size.Z + agentRadius), middle = Flat.Of(centre);
        return new NavMesh.Cut([middle - aside - ahead, middle + aside - ahead, middle + aside + ahead, middle - aside + ahead],
            centre.Y - size.Y, centre.Y + size.Y);
    }
}
