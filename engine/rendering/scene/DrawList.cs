using System.Numerics;

namespace Engine.Rendering;

/// <summary>The draws of one camera in one frame. Keeps its memory, so that filling it allocates nothing.</summary>
public sealed class DrawList
{
    private DrawItem[] _items = new DrawItem[256];
    private int _count;

    internal DrawList()
    {
    }

    /// <summary>Where the camera stands; the middle of the screen for the overlay.</summary>
    public Vector3 Eye { get; internal set; }

    /// <summary>Which way the right edge of the picture lies in the world.</summary>
    public Vector3 Right { get; internal set; } = Vector3.UnitX;

    /// <summary>Which way the upper edge of the picture lies in the world.</summary>
    public Vector3 Up { get; internal set; } = Vector3.UnitY;

    internal float DetailBias { get; set; } = 1;

    public int Count => _count;

    /// <summary>
    /// A mesh for triangles that live for this frame only, shared by all who draw such. Add vertices (in world space when the place of the draw is
    /// the identity) and hand in the range of indices that was added.
    /// </summary>
    public DynamicMesh FrameMesh => Drawing.FrameMesh;

    internal Span<DrawItem> Items => _items.AsSpan(0, _count);

    /// <summary>Hands in a draw of the whole geometry at the origin. Change what differs through the reference, before the next call.</summary>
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

    /// <summary>Takes back what was handed in since there were so many.</summary>
    internal void CutTo(int count)
    {
        Array.Clear(_items, count, _count - count);
        _count = count;
    }
}
