using System.Numerics;

namespace Engine.Animation;

/// <summary>Moves its object from where it stands along waypoints, at the same speed all the way.</summary>
public sealed class TweenPath : TweenComponent
{
    /// <summary>Places in the world, or below the parent.</summary>
    [Authored] public List<Vector3> Waypoints = [];

    [Authored] public bool IsLocal;

    private PolylinePath? _path;

    /// <summary>Where the object stood; below the parent it counts from the anchor.</summary>
    private Vector3 _start;
    private Vector3 _anchor;

    public override bool IsValid => Waypoints.Count > 0;

    private protected override void TakeStart()
    {
        _start = IsLocal ? Transform.AnchoredPlace : Transform.Position;
        LayPath();
    }

    private protected override void Move(float part)
    {
        if (IsLocal && _anchor != Transform.Anchor)
            LayPath();
        var place = _path!.PointAt(_path.Length * part);
        if (IsLocal)
            Transform.LocalPosition = place;
        else
            Transform.Position = place;
    }

    private void LayPath()
    {
        _anchor = IsLocal ? Transform.Anchor : Vector3.Zero;
        _path = new PolylinePath([_anchor + _start, .. Waypoints]);
    }
}
