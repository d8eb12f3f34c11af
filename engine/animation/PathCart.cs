namespace Engine.Animation;

/// <summary>Stands on a path and turns along it. Clips, code or its own speed move it.</summary>
public sealed class PathCart : Component
{
    [Authored] public SmoothPath? Path;
    [Authored] public PathUnit Unit = PathUnit.Distance;

    /// <summary>Units of the path a second; 0 when something else moves the cart.</summary>
    [Authored] public float Speed;

    [Authored] private float _position;

    /// <summary>Along the path. The cart goes there at once.</summary>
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
