using System.Numerics;

namespace Engine.Animation;

/// <summary>Moves its object from its current position through waypoints at constant speed.</summary>
public sealed class TweenPath : TweenComponent
{
    /// <summary>The positions, in the world or, when <see cref="IsLocal"/> is true, relative to the parent.</summary>
    [Authored] public List<Vector3> Waypoints = [];

    [Authored] public bool IsLocal;

    private PolylinePath? _path;

    /// <summary>The start position. For a local path it is relative to the anchor.</summary>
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
