/*
 * Joins the elements of a canvas layer into batches and writes them into one shared mesh, in the
 * space of the root canvas. BuildBatches measures what changed, gives each visible element a
 * batch, lays out the ranges of the batches and writes vertices and indices into them. The grid of
 * cells serves only to choose batches and starts empty in each build. Elements are taken in the
 * order of the entries, and that order decides what covers what. Collect then turns the finished
 * batches into draws, so it shows the state of the last build.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.UI;

// The part that joins elements into as few draws as possible. An element can join an earlier batch if nothing that it covers is drawn in a later one.
internal sealed partial class CanvasLayer
{
    /// <summary>
    /// The grid only narrows the search for covered elements. Its size changes the cost, not the
    /// batches, because two overlapping areas always share a cell.
    /// </summary>
    private const int Columns = 32;
    private const int Rows = 18;

    private readonly DynamicMesh _mesh = new(name: "canvas");
    private readonly List<LayerBatch> _batches = [];

    /// <summary>Which elements were drawn in which batch, this time and last time.</summary>
    private List<Drawn> _drawn = [];
    private List<Drawn> _drawnBefore = [];

    private readonly Cell[] _cells = new Cell[Columns * Rows];
    private readonly List<CellEntry> _cellEntries = [];
    private int _rootVersion = -1;
    private Matrix4x4 _toRoot;
    private Rect _area;
    /// <summary>
    /// 0 under a root canvas in the world, which turns off both snapping and the test for being out
    /// of sight.
    /// </summary>
    private float _pixelsPerUnit;

    /// <summary>
    /// Compared by value with the last build. Equal lists give equal ranges in the mesh, so old
    /// vertices are still in the right place.
    /// </summary>
    private readonly record struct Drawn(int Entry, int Batch, int Vertices, int Indices);

    /// <summary>
    /// A small area of the canvas: the last batch that draws in it, and the first of the elements there. The others follow as a linked list.
    /// </summary>
    private record struct Cell(int LastBatch, int First);

    private readonly record struct CellEntry(Rect Area, int Batch, int Next);

    private void BuildBatches()
    {
        // LookAtRoot stands first because it also refreshes the root values, which are needed even
        // when _isNew is set.
        bool keeps = !LookAtRoot() && !_isNew;
        (_drawn, _drawnBefore) = (_drawnBefore, _drawn);
        _drawn.Clear();
        _batches.Clear();
        // Index -1 ends a chain. Batch 0 lets FindLastBelow leave an empty cell at once, since its
        // search starts from 0.
        Array.Fill(_cells, new Cell(0, -1));
        _cellEntries.Clear();

        var entries = CollectionsMarshal.AsSpan(_entries);
        for (int i = 0; i < entries.Length; i++)
        {
            if (!keeps || entries[i].Changed)
                Measure(ref entries[i]);
            Assign(entries[i], i);
        }

        // Often only a few elements have moved or changed. If the batches are the same as last time, the vertices of all others are kept.
        keeps &= CollectionsMarshal.AsSpan(_drawn).SequenceEqual(CollectionsMarshal.AsSpan(_drawnBefore));
        LayOutRanges(keeps);
        foreach (var drawn in _drawn)
            Write(ref entries[drawn.Entry], drawn, keeps);
    }

    /// <returns>True when the root canvas is another one than last time, or has changed.</returns>
    private bool LookAtRoot()
    {
        var root = _canvas.Root;
        float pixelsPerUnit = root.Mode == CanvasMode.World ? 0 : root.ScaleFactor;
        int version = HashCode.Combine(root.InstanceId, root.Transform.Version, root.Rect.Rect, pixelsPerUnit);
        if (version == _rootVersion)
            return false;
        _rootVersion = version;
        _toRoot = root.Transform.WorldToLocal;
        _area = root.Rect.Rect;
        _pixelsPerUnit = pixelsPerUnit;
        return true;
    }

    private void Measure(ref LayerEntry entry)
    {
        var renderer = entry.Renderer;
        // With row vectors the left matrix applies first: from the element to the world, then into
        // the root canvas.
        entry.ToRoot = renderer.Transform.LocalToWorld * _toRoot;
        var rect = ((RectTransform)renderer.Transform).Rect;
        entry.Area = FindBounds(rect.Min, rect.Max, entry.ToRoot);
        entry.MeshArea = FindBounds(renderer.BoundsMin, renderer.BoundsMax, entry.ToRoot);
        entry.Look = Describe(entry);
        // Write clears this flag. An element that is not drawn keeps it and is measured again in
        // the next build.
        entry.Changed = true;
    }

    private void Assign(in LayerEntry entry, int index)
    {
        var renderer = entry.Renderer;
        // A fully transparent element is skipped only in the Show step. A transparent mask shape
        // must still change the stencil.
        if (renderer.IsEmpty || entry.Alpha * renderer.Color.A <= 0 && entry.Step == StencilStep.Show || IsOutOfSight(entry))
            return;

        var area = entry.MeshArea;
        int left = Column(area.X), right = Column(area.XMax), bottom = Row(area.Y), top = Row(area.YMax);
        // The result is the earliest batch allowed, and it may be the covered element's own.
        // Within a batch, indices are written in element order, so the later element still lands
        // on top.
        int after = 0;
        for (int row = bottom; row <= top; row++)
            for (int column = left; column <= right; column++)
                after = FindLastBelow(_cells[row * Columns + column], area, after);

        int batch = FindBatch(entry.Look, after);
        for (int row = bottom; row <= top; row++)
            for (int column = left; column <= right; column++)
                Remember(ref _cells[row * Columns + column], area, batch);

        // Taken only after FindBatch, which may add to the list and move its storage.
        ref var chosen = ref CollectionsMarshal.AsSpan(_batches)[batch];
        chosen.IndexCount += renderer.Indices.Length;
        chosen.VertexCount += renderer.Vertices.Length;
        _drawn.Add(new Drawn(index, batch, renderer.Vertices.Length, renderer.Indices.Length));
    }

    /// <summary>Returns the last batch that contains an element below this area, or the known one if that is later.</summary>
    private int FindLastBelow(Cell cell, in Rect area, int known)
    {
        // Nothing here can raise the result: with 3 known and 2 as the last batch, the chain need
        // not be walked.
        if (cell.LastBatch <= known)
            return known;
        var chain = CollectionsMarshal.AsSpan(_cellEntries);
        for (int i = cell.First; i >= 0; i = chain[i].Next)
            if (chain[i].Batch > known && chain[i].Area.Overlaps(area))
                known = chain[i].Batch;
        return known;
    }

    private void Remember(ref Cell cell, in Rect area, int batch)
    {
        _cellEntries.Add(new CellEntry(area, batch, cell.First));
        // An element can join an earlier batch than the last one here. If the cell is at 4 and the
        // element joins 1, it stays at 4.
        cell = new Cell(Math.Max(cell.LastBatch, batch), _cellEntries.Count - 1);
    }

    /// <summary>
    /// Gives the upright box around the transformed rectangle. Half sizes of 2 and 1, turned by 90
    /// degrees, give a reach of 1 and 2.
    /// </summary>
    private static Rect FindBounds(Vector2 from, Vector2 to, in Matrix4x4 matrix)
    {
        var centre = (from + to) * 0.5f;
        var half = (to - from) * 0.5f;
        var moved = Vector3.Transform(new Vector3(centre, 0), matrix).XY();
        var reach = new Vector2(
            MathF.Abs(matrix.M11) * half.X + MathF.Abs(matrix.M21) * half.Y,
            MathF.Abs(matrix.M12) * half.X + MathF.Abs(matrix.M22) * half.Y);
        return new Rect(moved - reach, reach * 2);
    }

    // Hidden panels are often kept far outside the screen. Up to one screen size outside is still drawn, for cameras of another shape.
    private bool IsOutOfSight(in LayerEntry entry)
    {
        var area = entry.MeshArea;
        if (entry.Renderer.HasRectClipping && !area.Overlaps(entry.Renderer.ClipRect))
            return true;
        // For a root area from 0 to 800, anything touching -800 to 1600 is kept.
        return _pixelsPerUnit > 0 && !area.Overlaps(new Rect(_area.Min - _area.Size, _area.Size * 3));
    }

    /// <summary>
    /// Places outside go to the edge columns. In an area 640 wide that starts at 0, x = 100 gives
    /// column 5 and x = 700 gives 31.
    /// </summary>
    private int Column(float x) => (int)Math.Clamp((x - _area.X) / _area.Width * Columns, 0, Columns - 1);

    private int Row(float y) => (int)Math.Clamp((y - _area.Y) / _area.Height * Rows, 0, Rows - 1);

    private static LayerLook Describe(in LayerEntry entry)
    {
        var renderer = entry.Renderer;
        byte depth = (byte)entry.MaskDepth;
        // At depth 1, Open passes where the stencil is 1 and raises it to 2; Close passes at 2 and
        // lowers it back to 1. Show draws only where the stencil equals its own depth.
        var stencil = entry.Step switch
        {
            StencilStep.Open => new StencilUse(CompareMode.Equal, depth, OnPass: StencilChange.Increase),
            StencilStep.Close => new StencilUse(CompareMode.Equal, (byte)(depth + 1), OnPass: StencilChange.Decrease),
            _ => depth == 0 ? default : new StencilUse(CompareMode.Equal, depth),
        };
        var material = entry.Step == StencilStep.Show ? renderer.Material ?? Graphic.DefaultMaterial : StencilMask.ShapeMaterial;
        // Without clipping the rectangle is left at its default, so that an unused value can't
        // keep two equal looks apart.
        return new LayerLook(renderer.Texture, material, renderer.HasRectClipping, renderer.HasRectClipping ? renderer.ClipRect : default, stencil);
    }

    private int FindBatch(in LayerLook look, int from)
    {
        var batches = CollectionsMarshal.AsSpan(_batches);
        // Starting at the given batch keeps the element above all it covers. Comparing textures
        // first avoids most full comparisons.
        for (int i = from; i < batches.Length; i++)
            if (ReferenceEquals(batches[i].Look.Texture, look.Texture) && batches[i].Look == look)
                return i;
        _batches.Add(new LayerBatch { Look = look });
        return _batches.Count - 1;
    }

    /// <summary>
    /// Sets the write positions even when the mesh is kept, because Write steps through them for
    /// each drawn element. If the first batch has 8 vertices and 12 indices, the second starts at 8
    /// and 12.
    /// </summary>
    private void LayOutRanges(bool keeps)
    {
        int vertices = 0, indices = 0;
        foreach (ref var batch in CollectionsMarshal.AsSpan(_batches))
        {
            batch.NextVertex = vertices;
            batch.FirstIndex = batch.NextIndex = indices;
            vertices += batch.VertexCount;
            indices += batch.IndexCount;
        }
        if (keeps)
        {
            _mesh.Apply();
            return;
        }
        _mesh.Clear();
        _mesh.AddVertices(vertices, out _);
        _mesh.AddIndices(indices);
    }

    private void Write(ref LayerEntry entry, in Drawn drawn, bool keeps)
    {
        ref var batch = ref CollectionsMarshal.AsSpan(_batches)[drawn.Batch];
        int firstVertex = batch.NextVertex, firstIndex = batch.NextIndex;
        // Moves on before the early return, or the elements after a skipped one would be written
        // over its range.
        batch.NextVertex += drawn.Vertices;
        batch.NextIndex += drawn.Indices;
        if (keeps && !entry.Changed)
            return;

        entry.Changed = false;
        WriteVertices(entry, _mesh.Vertices.Slice(firstVertex, drawn.Vertices));
        var indices = _mesh.Indices.Slice(firstIndex, drawn.Indices);
        var from = entry.Renderer.Indices;
        // The renderer counts from its own first vertex: index 2 becomes 10 when its vertices
        // start at 8.
        for (int i = 0; i < indices.Length; i++)
            indices[i] = from[i] + firstVertex;
    }

    private void WriteVertices(in LayerEntry entry, Span<DrawVertex> to)
    {
        var renderer = entry.Renderer;
        var matrix = entry.ToRoot;
        if (renderer.SnapsToPixels && _pixelsPerUnit > 0)
            Snap(ref matrix);

        var from = renderer.Vertices;
        var tint = renderer.Color;
        // The group alpha applies only to the Show step; mask shapes keep their own.
        tint.A *= entry.Step == StencilStep.Show ? entry.Alpha : 1;
        bool plain = tint == Color.White;
        for (int i = 0; i < from.Length; i++)
        {
            to[i] = from[i];
            to[i].Position = Vector3.Transform(from[i].Position, matrix);
            if (!plain)
                to[i].Color = (Color32)((Color)from[i].Color * tint);
        }
    }

    private void Snap(ref Matrix4x4 matrix)
    {
        // A rotated or skewed element has no edges along the pixel grid, so it stays where it is.
        if (MathF.Abs(matrix.M12) > 1e-4f || MathF.Abs(matrix.M21) > 1e-4f)
            return;
        matrix.M41 = Snap(matrix.M41, _area.X);
        matrix.M42 = Snap(matrix.M42, _area.Y);
    }

    /// <summary>
    /// Pixels are counted from the edge of the root area. With 2 pixels per unit and an edge at -5,
    /// 10.3 becomes 30.6 pixels, rounds to 31 and ends at 10.5.
    /// </summary>
    private float Snap(float place, float edge) => MathF.Round((place - edge) * _pixelsPerUnit) / _pixelsPerUnit + edge;

    /// <summary>Adds the batches to the draws of a camera.</summary>
    public void Collect(DrawList list, float distance)
    {
        if (_batches.Count == 0)
            return;
        // The vertices are in root space, so the root gives the place, while sorting order and
        // layer come from this layer's own canvas.
        var place = _canvas.Root.Transform.LocalToWorld;
        int order = _canvas.SortingOrder;
        int layer = _canvas.Owner.Layer;
        foreach (ref readonly var batch in CollectionsMarshal.AsSpan(_batches))
        {
            // The material may have been destroyed since the batches were built.
            if (!batch.Look.Material.IsAlive())
                continue;
            ref var item = ref list.Add(_mesh, batch.Look.Material);
            item.FirstIndex = batch.FirstIndex;
            item.IndexCount = batch.IndexCount;
            item.Place = place;
            item.Texture = batch.Look.Texture.OrNull() ?? Texture2D.White;
            item.SortingOrder = order;
            item.Distance = distance;
            item.Layer = layer;
            item.Stencil = batch.Look.Stencil;
            // Passed as two corners, not as corner and size: a clip at 10, 20 of size 100 by 50
            // becomes 10, 20, 110, 70.
            if (batch.Look.Clips)
                item.ClipRectangle = new Vector4(batch.Look.Clip.X, batch.Look.Clip.Y, batch.Look.Clip.XMax, batch.Look.Clip.YMax);
        }
    }
}
