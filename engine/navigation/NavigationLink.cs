namespace Engine.Navigation;

/// <summary>
/// A connection between two places without ground between them, such as a ladder, a jump or a lift. Both places are corners of a path that uses it.
/// </summary>
public sealed class NavigationLink : Component
{
    [Authored] private Transform? _start;
    [Authored] private Transform? _end;
    [Authored] private bool _bothWays = true;

    private NavMesh? _mesh;
    private NavMesh.Leap _leap;

    public Transform? Start
    {
        get => _start.OrNull();
        set
        {
            _start = value;
            UpdateEnds();
        }
    }

    public Transform? End
    {
        get => _end.OrNull();
        set
        {
            _end = value;
            UpdateEnds();
        }
    }

    public bool BothWays
    {
        get => _bothWays;
        set
        {
            _bothWays = value;
            UpdateEnds();
        }
    }

    protected internal override void OnEnabled()
    {
        Navigation.Add(this);
        UpdateEnds();
    }

    protected internal override void OnDisabled()
    {
        Navigation.Remove(this);
        Disconnect();
    }

    /// <summary>Updates the connection after one of the ends has moved. This doesn't happen automatically.</summary>
    public void UpdateEnds()
    {
        Disconnect();
        if (!IsActiveAndEnabled || Navigation.Mesh == null || Start == null || End == null)
            return;
        _mesh = Navigation.Mesh;
        _leap = new NavMesh.Leap(Start.Position, End.Position);
        _mesh.Add(_leap);
        if (_bothWays)
            _mesh.Add(Back(_leap));
    }

    private void Disconnect()
    {
        _mesh?.Remove(_leap);
        _mesh?.Remove(Back(_leap));
        _mesh = null;
    }

    private static NavMesh.Leap Back(NavMesh.Leap leap) => new(leap.To, leap.From);
}
