namespace Engine.Animation;

/// <summary>
/// Keeps its object on a path and turns it in the path's direction. It moves with its own speed, or when a clip or code sets its position.
/// </summary>
public sealed class PathCart : Component
{
    [Authored] public SmoothPath? Path;
    [Authored] public PathUnit Unit = PathUnit.Distance;

    /// <summary>Path units per second; 0 when something else sets the position.</summary>
    [Authored] public float Speed;

    [Authored] private float _position;

    /// <summary>The position along the path. Setting it moves the object at once.</summary>
    public float Position
    {
        get => _position;
        set
        {
            _position = Path.IsAlive() ? Path.Normalize(value, Unit) : value;
            Place();
        }
    }

    protected internal override void OnEnabled() => Place();

    protected internal override void OnUpdate()
    {
        if (Speed != 0)
            Position += Speed * Time.Delta;
    }

    private void Place()
    {
        if (Path.IsAlive())
            Transform.SetWorldPlace(Path.PositionAt(_position, Unit), Path.RotationAt(_position, Unit));
    }
}
