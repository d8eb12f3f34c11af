using System.Numerics;

namespace Engine.Animation;

/// <summary>Moves its object from where it stands along waypoints, at the same speed all the way.</summary>
public sealed class TweenPath : TweenComponent
{
    /// <summary>Places in the world, or below the parent.</summary>
    [Authored] public List<Vector3> Waypoints = [];

    [Authored] public bool IsLocal;

    private PolylinePath? _path;

    public override bool IsValid => Waypoints.Count > 0;

    private protected override void TakeStart()
        => _path = new PolylinePath([IsLocal ? Transform.LocalPosition : Transform.Position, .. Waypoints]);

    private protected override void Move(float part)
    {
        var place = _path!.PointAt(_path.Length * part);
        if (IsLocal)
            Transform.LocalPosition = place;
        else
            Transform.Position = place;
    }
}
