using System.Numerics;

namespace Engine.Rendering;

/// <summary>The six planes around what a camera sees. Their normals point inwards.</summary>
public struct Frustum
{
    private Plane _left, _right, _bottom, _top, _near, _far;

    public Frustum(in Matrix4x4 viewProjection)
    {
        var m = viewProjection;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        _left = Plane.Normalize(new Plane(w + x));
        _right = Plane.Normalize(new Plane(w - x));
        _bottom = Plane.Normalize(new Plane(w + y));
        _top = Plane.Normalize(new Plane(w - y));
        _near = Plane.Normalize(new Plane(w + z));
        _far = Plane.Normalize(new Plane(w - z));
    }

    /// <summary>The planes in the order left, right, bottom, top, near, far.</summary>
    public readonly Plane this[int index] => index switch { 0 => _left, 1 => _right, 2 => _bottom, 3 => _top, 4 => _near, _ => _far };

    /// <summary>Returns false only when the box is certainly outside. Some boxes just outside also return true.</summary>
    public readonly bool Touches(in Bounds box) =>
        IsInside(_left, box) && IsInside(_right, box) && IsInside(_near, box) && IsInside(_bottom, box) && IsInside(_top, box) && IsInside(_far, box);

    private static bool IsInside(in Plane plane, in Bounds box) =>
        Plane.DotCoordinate(plane, box.Center) + Vector3.Dot(Vector3.Abs(plane.Normal), box.Extents) >= 0;
}
