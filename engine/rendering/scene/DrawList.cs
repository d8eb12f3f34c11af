using System.Numerics;

namespace Engine.Rendering;

/// <summary>The draws of one camera in one frame. It is reused, so that filling it allocates no memory.</summary>
public sealed class DrawList
{
    private DrawItem[] _items = new DrawItem[256];
    private int _count;

    internal DrawList()
    {
    }

    /// <summary>The position of the camera. For the overlay, the middle of the screen.</summary>
    public Vector3 Eye { get; internal set; }

    /// <summary>The direction in the world that points to the right in the picture.</summary>
    public Vector3 Right { get; internal set; } = Vector3.UnitX;

    /// <summary>The direction in the world that points up in the picture.</summary>
    public Vector3 Up { get; internal set; } = Vector3.UnitY;

    internal float DetailBias { get; set; } = 1;

    public int Count => _count;

    /// <summary>
    /// A mesh for triangles that are needed only in this frame, shared by everything that draws such. Add vertices (in world space if the draw's
    /// <see cref="DrawItem.Place"/> stays the identity), then add a draw for the range of indices that was added.
    /// </summary>
    public DynamicMesh FrameMesh => Drawing.FrameMesh;

    internal Span<DrawItem> Items => _items.AsSpan(0, _count);

    /// <summary>Adds a draw of the whole geometry at the origin. Set what differs through the returned reference, before the next call.</summary>
    public ref DrawItem Add(Geometry geometry, Material material)
    {
        if (_count == _items.Length)
            Array.Resize(ref _items, _count * 2);

        ref DrawItem item = ref _items[_count++];
        item = default;
        item.Geometry = geometry;
        item.IndexCount = geometry.IndexCount;
        item.Material = material;
        item.Place = Matrix4x4.Identity;
        item.ClipRectangle = ShaderProgram.NoClip;
        item.Fade = 1;
        return ref item;
    }

    internal void Clear() => CutTo(0);

    /// <summary>Removes all draws after the first so many.</summary>
    internal void CutTo(int count)
    {
        Array.Clear(_items, count, _count - count);
        _count = count;
    }
}
