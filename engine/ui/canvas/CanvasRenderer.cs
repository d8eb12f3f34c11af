using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Holds what one interface element draws: its mesh in local space, material, texture and clip rectangle. Usually a <see cref="Graphic"/> fills it;
/// other code can set its own mesh.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class CanvasRenderer : Component
{
    private DrawVertex[] _vertices = [];
    private int[] _indices = [];
    private int _vertexCount;
    private int _indexCount;
    private Material? _material;
    private Texture? _texture;
    private Color _color = Color.White;
    private Rect _clip;
    private bool _clips;

    /// <summary>The graphic that fills this renderer and receives the pointer for it.</summary>
    internal Graphic? Graphic;

    /// <summary>True when something other than the position has changed since the canvas last read it.</summary>
    internal bool IsDirty = true;

    /// <summary>Moves the whole mesh so that its origin is on a whole screen pixel. Text needs this to be sharp.</summary>
    internal bool SnapsToPixels;

    internal ReadOnlySpan<DrawVertex> Vertices => _vertices.AsSpan(0, _vertexCount);
    internal ReadOnlySpan<int> Indices => _indices.AsSpan(0, _indexCount);
    internal Vector2 BoundsMin { get; private set; }
    internal Vector2 BoundsMax { get; private set; }

    public bool IsEmpty => _indexCount == 0;

    /// <summary>Null uses the standard interface material.</summary>
    public Material? Material
    {
        get => _material.OrNull();
        set => Set(ref _material, value);
    }

    public Texture? Texture
    {
        get => _texture.OrNull();
        set => Set(ref _texture, value);
    }

    /// <summary>Multiplied with the colours of the vertices. Changing it is cheap, because the mesh isn't rebuilt.</summary>
    public Color Color
    {
        get => _color;
        set => Set(ref _color, value);
    }

    /// <summary>True when only a part of the element is shown.</summary>
    public bool HasRectClipping => _clips;

    /// <summary>The part that is shown, in the space of the root canvas.</summary>
    public Rect ClipRect => _clip;

    public void EnableRectClipping(Rect clip)
    {
        if (_clips && _clip == clip)
            return;
        _clips = true;
        _clip = clip;
        IsDirty = true;
    }

    public void DisableRectClipping()
    {
        if (!_clips)
            return;
        _clips = false;
        IsDirty = true;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        IsDirty = true;
    }

    public void Clear()
    {
        _vertexCount = _indexCount = 0;
        IsDirty = true;
    }

    public void SetMesh(VertexBuffer mesh)
    {
        var from = mesh.Vertices;
        var to = BeginMesh(from.Length, mesh.Indices);
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly UIVertex vertex = ref from[i];
            to[i] = new DrawVertex(vertex.Position, vertex.Color, vertex.Uv0, new Vector4(vertex.Uv1.X, vertex.Uv1.Y, vertex.Uv2.X, vertex.Uv2.Y));
        }
        MeasureBounds();
    }

    private Span<DrawVertex> BeginMesh(int vertexCount, ReadOnlySpan<int> indices)
    {
        if (_vertices.Length < vertexCount)
            _vertices = new DrawVertex[Math.Max(4, (int)BitOperations.RoundUpToPowerOf2((uint)vertexCount))];
        if (_indices.Length < indices.Length)
            _indices = new int[Math.Max(6, indices.Length + indices.Length / 2)];
        indices.CopyTo(_indices);
        _vertexCount = vertexCount;
        _indexCount = indices.Length;
        IsDirty = true;
        return _vertices.AsSpan(0, vertexCount);
    }

    private void MeasureBounds()
    {
        var min = new Vector2(float.PositiveInfinity);
        var max = new Vector2(float.NegativeInfinity);
        foreach (ref readonly var vertex in Vertices)
        {
            var place = vertex.Position.XY();
            min = Vector2.Min(min, place);
            max = Vector2.Max(max, place);
        }
        BoundsMin = min;
        BoundsMax = max;
    }

    protected internal override void OnCreated() => ((RectTransform)Transform).Renderer = this;

    protected internal override void OnEnabled() => Canvases.MarkTreeStale(Transform);

    protected internal override void OnDisabled() => Canvases.MarkTreeStale(Transform);

    protected internal override void OnParentChanged() => Canvases.MarkTreeStale(Transform);

    protected internal override void OnDestroyed()
    {
        var rect = (RectTransform)Transform;
        if (rect.Renderer == this)
            rect.Renderer = null;
    }
}
