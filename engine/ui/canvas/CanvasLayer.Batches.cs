using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.UI;

// Joining elements into few draws. An element may join an earlier batch as long as nothing that it lies on comes later.
internal sealed partial class CanvasLayer
{
    private const int Columns = 64;
    private const int Rows = 36;

    private readonly DynamicMesh _mesh = new(name: "canvas");
    private readonly List<LayerBatch> _batches = [];
    private readonly List<(int Entry, int Batch)> _drawn = [];

    /// <summary>For each part of the canvas the last batch that draws there.</summary>
    private readonly short[] _lastBatch = new short[Columns * Rows];
    private Matrix4x4 _toRoot;
    private Rect _area;
    private float _pixelsPerUnit;

    private void BuildBatches()
    {
        var root = _canvas.Root;
        _toRoot = root.Transform.WorldToLocal;
        _area = root.Rect.Rect;
        _pixelsPerUnit = root.Mode == CanvasMode.World ? 0 : root.ScaleFactor;
        _batches.Clear();
        _drawn.Clear();
        _mesh.Clear();
        Array.Fill(_lastBatch, (short)-1);

        for (int i = 0; i < _entries.Count; i++)
            Assign(i);
        LayOutRanges();
        foreach (var (entry, batch) in _drawn)
            Write(_entries[entry], batch);
    }

    private void Assign(int index)
    {
        ref var entry = ref CollectionsMarshal.AsSpan(_entries)[index];
        var renderer = entry.Renderer;
        var matrix = renderer.Transform.LocalToWorld * _toRoot;
        var rect = ((RectTransform)renderer.Transform).Rect;
        FindBounds(rect.Min, rect.Max, matrix, out var min, out var max);
        entry.Area = Rect.FromMinMax(min, max);
        if (renderer.IsEmpty || entry.Alpha * renderer.Color.A <= 0 && entry.Step == StencilStep.Show)
            return;

        FindBounds(renderer.BoundsMin, renderer.BoundsMax, matrix, out min, out max);
        if (IsOutOfSight(renderer, min, max))
            return;

        int left = Column(min.X), right = Column(max.X), bottom = Row(min.Y), top = Row(max.Y);
        int after = -1;
        for (int row = bottom; row <= top; row++)
            foreach (short last in _lastBatch.AsSpan(row * Columns + left, right - left + 1))
                after = Math.Max(after, last);

        int batch = FindBatch(Describe(entry), Math.Max(after, 0));
        for (int row = bottom; row <= top; row++)
            _lastBatch.AsSpan(row * Columns + left, right - left + 1).Fill((short)batch);

        ref var chosen = ref CollectionsMarshal.AsSpan(_batches)[batch];
        chosen.IndexCount += renderer.Indices.Length;
        chosen.VertexCount += renderer.Vertices.Length;
        _drawn.Add((index, batch));
    }

    private static void FindBounds(Vector2 from, Vector2 to, in Matrix4x4 matrix, out Vector2 min, out Vector2 max)
    {
        var centre = (from + to) * 0.5f;
        var half = (to - from) * 0.5f;
        var moved = Vector3.Transform(new Vector3(centre, 0), matrix).XY();
        var reach = new Vector2(
            MathF.Abs(matrix.M11) * half.X + MathF.Abs(matrix.M21) * half.Y,
            MathF.Abs(matrix.M12) * half.X + MathF.Abs(matrix.M22) * half.Y);
        min = moved - reach;
        max = moved + reach;
    }

    // Whole panels are parked far away; a little room around the screen is kept for cameras of another shape.
    private bool IsOutOfSight(CanvasRenderer renderer, Vector2 min, Vector2 max)
    {
        if (renderer.HasRectClipping)
        {
            var clip = renderer.ClipRect;
            if (max.X <= clip.X || min.X >= clip.XMax || max.Y <= clip.Y || min.Y >= clip.YMax)
                return true;
        }
        if (_pixelsPerUnit == 0)
            return false;
        return max.X < _area.X - _area.Width || min.X > _area.XMax + _area.Width || max.Y < _area.Y - _area.Height || min.Y > _area.YMax + _area.Height;
    }

    private int Column(float x) => (int)Math.Clamp((x - _area.X) / _area.Width * Columns, 0, Columns - 1);

    private int Row(float y) => (int)Math.Clamp((y - _area.Y) / _area.Height * Rows, 0, Rows - 1);

    private static LayerBatch Describe(in LayerEntry entry)
    {
        var renderer = entry.Renderer;
        var material = renderer.Material ?? Graphic.DefaultMaterial;
        byte depth = (byte)entry.MaskDepth;
        return new LayerBatch
        {
            Material = entry.Step == StencilStep.Show ? material : StencilMask.ShapeMaterial,
            Texture = renderer.Texture,
            Clips = renderer.HasRectClipping,
            Clip = renderer.ClipRect,
            Stencil = entry.Step switch
            {
                StencilStep.Open => new StencilUse(CompareMode.Equal, depth, OnPass: StencilChange.Increase),
                StencilStep.Close => new StencilUse(CompareMode.Equal, (byte)(depth + 1), OnPass: StencilChange.Decrease),
                _ => depth == 0 ? default : new StencilUse(CompareMode.Equal, depth),
            },
        };
    }

    private int FindBatch(in LayerBatch wanted, int from)
    {
        for (int i = from; i < _batches.Count; i++)
            if (_batches[i].Takes(wanted))
                return i;
        _batches.Add(wanted);
        return _batches.Count - 1;
    }

    private void LayOutRanges()
    {
        int vertices = 0, indices = 0;
        foreach (ref var batch in CollectionsMarshal.AsSpan(_batches))
        {
            batch.NextVertex = vertices;
            batch.FirstIndex = batch.NextIndex = indices;
            vertices += batch.VertexCount;
            indices += batch.IndexCount;
        }
        if (vertices == 0)
            return;
        _mesh.AddVertices(vertices, out _);
        _mesh.AddIndices(indices);
    }

    private void Write(in LayerEntry entry, int batchNumber)
    {
        ref var batch = ref CollectionsMarshal.AsSpan(_batches)[batchNumber];
        var renderer = entry.Renderer;
        var matrix = renderer.Transform.LocalToWorld * _toRoot;
        if (renderer.SnapsToPixels && _pixelsPerUnit > 0)
            Snap(ref matrix);

        var from = renderer.Vertices;
        var to = _mesh.Vertices.Slice(batch.NextVertex, from.Length);
        var tint = renderer.Color;
        tint.A *= entry.Step == StencilStep.Show ? entry.Alpha : 1;
        bool plain = tint == Color.White;
        for (int i = 0; i < from.Length; i++)
        {
            to[i] = from[i];
            to[i].Position = Vector3.Transform(from[i].Position, matrix);
            if (!plain)
                to[i].Color = (Color32)((Color)from[i].Color * tint);
        }

        var indices = _mesh.Indices.Slice(batch.NextIndex, renderer.Indices.Length);
        for (int i = 0; i < indices.Length; i++)
            indices[i] = renderer.Indices[i] + batch.NextVertex;
        batch.NextVertex += from.Length;
        batch.NextIndex += indices.Length;
    }

    private void Snap(ref Matrix4x4 matrix)
    {
        if (MathF.Abs(matrix.M12) > 1e-4f || MathF.Abs(matrix.M21) > 1e-4f)
            return;
        matrix.M41 = Snap(matrix.M41, _area.X);
        matrix.M42 = Snap(matrix.M42, _area.Y);
    }

    private float Snap(float place, float edge) => MathF.Round((place - edge) * _pixelsPerUnit) / _pixelsPerUnit + edge;

    /// <summary>Hands the batches to a camera's drawing order.</summary>
    public void Collect(DrawList list, float distance)
    {
        if (_batches.Count == 0)
            return;
        var place = _canvas.Root.Transform.LocalToWorld;
        int order = _canvas.SortingOrder;
        int layer = _canvas.Owner.Layer;
        foreach (ref readonly var batch in CollectionsMarshal.AsSpan(_batches))
        {
            if (!batch.Material.IsAlive())
                continue;
            ref var item = ref list.Add(_mesh, batch.Material);
            item.FirstIndex = batch.FirstIndex;
            item.IndexCount = batch.IndexCount;
            item.Place = place;
            item.Texture = batch.Texture ?? Texture2D.White;
            item.SortingOrder = order;
            item.Distance = distance;
            item.Layer = layer;
            item.Stencil = batch.Stencil;
            if (batch.Clips)
                item.ClipRectangle = new Vector4(batch.Clip.X, batch.Clip.Y, batch.Clip.XMax, batch.Clip.YMax);
        }
    }
}
