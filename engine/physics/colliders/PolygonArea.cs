using System.Numerics;

namespace Engine.Physics;

/// <summary>A flat area in the object's own x and y, for questions about places. Nothing bumps into it.</summary>
public sealed class PolygonArea : Component
{
    [Authored] private List<Vector2> _path = [];

    public void SetPath(ReadOnlySpan<Vector2> corners)
    {
        _path.Clear();
        _path.AddRange(corners);
    }

    /// <summary>Whether a place of the world lies inside, whatever its z.</summary>
    public bool Contains(Vector2 place)
    {
        bool inside = false;
        for (int i = 0; i < _path.Count; i++)
        {
            Vector2 a = ToWorld(_path[i]), b = ToWorld(_path[(i + 1) % _path.Count]);
            if (a.Y > place.Y != b.Y > place.Y && place.X < a.X + (b.X - a.X) * (place.Y - a.Y) / (b.Y - a.Y))
                inside = !inside;
        }
        return inside;
    }

    private Vector2 ToWorld(Vector2 corner) => Transform.TransformPoint(new Vector3(corner, 0)).XY();
}
