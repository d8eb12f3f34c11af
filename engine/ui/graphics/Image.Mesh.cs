/*
 * Builds the triangles of an image from a sprite that OnPopulateMesh has already checked, with one
 * Add method for each way of drawing. Sliced and tiled images share the grid from FindSlices.
 * Filled images become a plain quad or a polygon from AddPart, and radial shapes are worked out in
 * a unit square before they are scaled to the drawing rectangle. No results are kept between
 * calls, so changed fields show only after the next rebuild.
 */
using System.Numerics;

namespace Engine.UI;

// The part that builds the meshes for the different types of images.
public partial class Image
{
    private const int MostTiles = 4000;

    /// <summary>Returns the rectangle for the sprite's own pixels, without the transparent margins that were cut off.</summary>
    protected Rect GetDrawingRect(Sprite sprite)
    {
        var rect = PixelAdjustedRect;
        if (sprite.Padding == Vector4.Zero)
            return rect;
        // The size including the margins, at least 1 to avoid a division by zero. For a sprite 80
        // wide with margins of 10 on both sides, a rectangle from 0 to 200 is drawn from 20 to
        // 180.
        var whole = Vector2.Max(sprite.Rect.Size + new Vector2(sprite.Padding.X + sprite.Padding.Z, sprite.Padding.Y + sprite.Padding.W), Vector2.One);
        var min = rect.Min + rect.Size * new Vector2(sprite.Padding.X, sprite.Padding.Y) / whole;
        var max = rect.Max - rect.Size * new Vector2(sprite.Padding.Z, sprite.Padding.W) / whole;
        return Rect.FromMinMax(min, max);
    }

    /// <summary>Returns the borders in canvas units (left, bottom, right, top). They are reduced where they wouldn't fit.</summary>
    protected Vector4 GetAdjustedBorders(Sprite sprite, Rect rect)
    {
        var border = sprite.Border / (PixelsPerUnit * _pixelsPerUnitFactor);
        var own = RectTransform.Rect.Size;
        for (int axis = 0; axis < 2; axis++)
        {
            float size = rect.Size[axis];
            float factor = own[axis] != 0 ? size / own[axis] : 1;
            float both = (border[axis] + border[axis + 2]) * factor;
            // Overlapping borders shrink in proportion until they just fit: 30 and 30 on a side of
            // 40 get the factor 40 / 60 and become 20 and 20.
            if (both > size && both != 0)
                factor *= size / both;
            border[axis] *= factor;
            border[axis + 2] *= factor;
        }
        return border;
    }

    private void AddSimple(VertexBuffer buffer, Sprite sprite)
    {
        var rect = GetDrawingRect(sprite);
        var uv = sprite.OuterUv;
        buffer.AddQuad(rect.Min, rect.Max, (Color32)Color, new Vector2(uv.X, uv.Y), new Vector2(uv.Z, uv.W));
    }

    private void AddSlices(VertexBuffer buffer, Sprite sprite)
    {
        var rect = PixelAdjustedRect;
        Span<Vector2> places = stackalloc Vector2[4];
        Span<Vector2> uvs = stackalloc Vector2[4];
        FindSlices(sprite, rect, places, uvs);
        var color = (Color32)Color;
        for (int x = 0; x < 3; x++)
        {
            for (int y = 0; y < 3; y++)
            {
                if (x == 1 && y == 1 && !_fillCenter)
                    continue;
                var min = new Vector2(places[x].X, places[y].Y);
                var max = new Vector2(places[x + 1].X, places[y + 1].Y);
                // A side without a border gives a column or row without width, which needs no
                // quad.
                if (max.X > min.X && max.Y > min.Y)
                    buffer.AddQuad(min, max, color, new Vector2(uvs[x].X, uvs[y].Y), new Vector2(uvs[x + 1].X, uvs[y + 1].Y));
            }
        }
    }

    /// <summary>Returns the four grid lines for slicing on both axes.</summary>
    protected void FindSlices(Sprite sprite, Rect rect, Span<Vector2> places, Span<Vector2> uvs)
    {
        // Each entry holds one grid line per axis, not a corner, so callers combine the X of one
        // with the Y of another. Both spans must keep the same order because cells use the same
        // index in both.
        var border = GetAdjustedBorders(sprite, rect);
        places[0] = rect.Min;
        places[1] = rect.Min + new Vector2(border.X, border.Y);
        places[2] = rect.Max - new Vector2(border.Z, border.W);
        places[3] = rect.Max;
        Vector4 outer = sprite.OuterUv, inner = sprite.InnerUv;
        uvs[0] = new Vector2(outer.X, outer.Y);
        uvs[1] = new Vector2(inner.X, inner.Y);
        uvs[2] = new Vector2(inner.Z, inner.W);
        uvs[3] = new Vector2(outer.Z, outer.W);
    }

    private void AddTiles(VertexBuffer buffer, Sprite sprite)
    {
        Span<Vector2> places = stackalloc Vector2[4];
        Span<Vector2> uvs = stackalloc Vector2[4];
        FindSlices(sprite, PixelAdjustedRect, places, uvs);
        var tile = (sprite.Rect.Size - new Vector2(sprite.Border.X + sprite.Border.Z, sprite.Border.Y + sprite.Border.W)) / (PixelsPerUnit * _pixelsPerUnitFactor);
        var middle = places[2] - places[1];
        // If the borders take up the whole sprite, the tile size would be zero and the loops that
        // add tiles would never advance.
        tile = Vector2.Max(tile, Vector2.One);

        // A tiny sprite on a huge image would need an enormous number of tiles, so the tiles are enlarged.
        float count = middle.X / tile.X * (middle.Y / tile.Y);
        // The root spreads the enlargement over both axes: for 16000 tiles both sides double, and
        // 4000 remain.
        if (count > MostTiles)
            tile *= MathF.Sqrt(count / MostTiles);

        // Borders repeat only along their edge; float.MaxValue makes a single tile span the cell
        // in the other direction.
        for (int x = 0; x < 3; x++)
            for (int y = 0; y < 3; y++)
                if (x != 1 || y != 1 || _fillCenter)
                    AddTiles(buffer, places, uvs, x, y, new Vector2(x == 1 ? tile.X : float.MaxValue, y == 1 ? tile.Y : float.MaxValue));
    }

    private void AddTiles(VertexBuffer buffer, ReadOnlySpan<Vector2> places, ReadOnlySpan<Vector2> uvs, int column, int row, Vector2 tile)
    {
        var from = new Vector2(places[column].X, places[row].Y);
        var to = new Vector2(places[column + 1].X, places[row + 1].Y);
        var uvFrom = new Vector2(uvs[column].X, uvs[row].Y);
        var uvTo = new Vector2(uvs[column + 1].X, uvs[row + 1].Y);
        var color = (Color32)Color;
        // The tolerance keeps rounding errors from adding a sliver at the end.
        for (float y = from.Y; y < to.Y - 1e-3f; y += tile.Y)
        {
            for (float x = from.X; x < to.X - 1e-3f; x += tile.X)
            {
                var min = new Vector2(x, y);
                var max = Vector2.Min(min + tile, to);
                // The last tile is cut off, not squeezed: with tiles of 30 in a cell of 100, the
                // fourth is 10 wide and shows a third of the texture range.
                var part = new Vector2(tile.X > 1e30f ? 1 : (max.X - x) / tile.X, tile.Y > 1e30f ? 1 : (max.Y - y) / tile.Y);
                buffer.AddQuad(min, max, color, uvFrom, uvFrom + (uvTo - uvFrom) * part);
            }
        }
    }

    private void AddFilled(VertexBuffer buffer, Sprite sprite)
    {
        if (_fillAmount <= 0)
            return;
        // A full circle would begin and end at the same edge point, so complete fills use the
        // plain quad.
        if (_fillAmount >= 1)
        {
            AddSimple(buffer, sprite);
            return;
        }

        if (_fillMethod is FillMethod.Horizontal or FillMethod.Vertical)
        {
            // The value serves as a vector index, so Horizontal must be 0 and Vertical 1.
            int axis = (int)_fillMethod;
            Vector2 min = Vector2.Zero, max = Vector2.One;
            if (_fillOrigin == 1)
                min[axis] = 1 - _fillAmount;
            else
                max[axis] = _fillAmount;
            AddPart(buffer, sprite, [min, new Vector2(min.X, max.Y), max, new Vector2(max.X, min.Y)]);
            return;
        }
        AddRadial(buffer, sprite);
    }

    /// <summary>Adds a convex part of the sprite. The corners are given as fractions of the sprite.</summary>
    private void AddPart(VertexBuffer buffer, Sprite sprite, ReadOnlySpan<Vector2> corners)
    {
        var rect = GetDrawingRect(sprite);
        var uv = sprite.OuterUv;
        var uvMin = new Vector2(uv.X, uv.Y);
        var uvSize = new Vector2(uv.Z, uv.W) - uvMin;
        var color = (Color32)Color;
        int first = buffer.Count;
        foreach (var corner in corners)
            buffer.Add(new Vector3(rect.Min + rect.Size * corner, 0), color, uvMin + uvSize * corner);
        // Makes a fan around the first corner: four corners give the triangles 0 1 2 and 0 2 3.
        // The corners must follow the outline in order. Radial fills put their centre first, so
        // the fan also works for turns above 180 degrees.
        for (int i = 1; i + 1 < corners.Length; i++)
            buffer.AddTriangle(first, first + i, first + i + 1);
    }

    // Calculates the shape in a square with sides of 1, where all angles are right. It is stretched to the image afterwards.
    private void AddRadial(VertexBuffer buffer, Sprite sprite)
    {
        // The start angle is where a clockwise fill begins: origin 0 of Radial90 turns around the
        // lower left corner from 90 down to 0.
        var (centre, start, range) = _fillMethod switch
        {
            FillMethod.Radial90 => (s_corners[_fillOrigin & 3], 90f - 90 * (_fillOrigin & 3), 90f),
            FillMethod.Radial180 => (s_edges[_fillOrigin & 3], 180f - 90 * (_fillOrigin & 3), 180f),
            _ => (new Vector2(0.5f), 270f + 90 * (_fillOrigin & 3), 360f),
        };

        // Angles are in degrees, counted counterclockwise from the right.
        float sweep = range * _fillAmount;
        // A counterclockwise fill begins at the other end of the range. For that corner and an
        // amount of 0.5 it runs from 0 to 45, the clockwise one from 90 to 45.
        float from = _fillClockwise ? start : start - range;
        if (_fillMethod == FillMethod.Radial360 && !_fillClockwise)
            from = start;
        float to = _fillClockwise ? from - sweep : from + sweep;

        Span<Vector2> corners = stackalloc Vector2[8];
        int count = 0;
        corners[count++] = centre;
        corners[count++] = EdgePoint(centre, from);
        float step = _fillClockwise ? -1 : 1;
        float passed = 0;
        // The limit of 7 leaves a place for the end point. Half a clockwise Radial360 from the
        // bottom passes the lower left corner after 45 degrees and the upper left after 135.
        while (count < 7 && NextCorner(centre, from, step, sweep, ref passed, out var corner))
            corners[count++] = corner;
        corners[count++] = EdgePoint(centre, to);
        AddPart(buffer, sprite, corners[..count]);
    }

    /// <summary>
    /// The fill origin is the index here, so the order must match the start angles in AddRadial,
    /// which fall by 90 with each entry.
    /// </summary>
    private static readonly Vector2[] s_corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
    private static readonly Vector2[] s_edges = [new(0.5f, 0), new(0, 0.5f), new(0.5f, 1), new(1, 0.5f)];

    /// <summary>Finds the next corner of the square that the turn passes after the given angle.</summary>
    private static bool NextCorner(Vector2 centre, float from, float step, float sweep, ref float passed, out Vector2 corner)
    {
        corner = default;
        float nearest = float.MaxValue;
        foreach (var candidate in s_corners)
        {
            var way = candidate - centre;
            if (way == Vector2.Zero)
                continue;
            float angle = Angles.ToDegrees(MathF.Atan2(way.Y, way.X));
            float turn = (step * (angle - from) % 360 + 360) % 360;
            // Corners at either end of the turn are left out because EdgePoint already supplies
            // those points. The value in passed keeps corners from being found twice.
            if (turn <= passed + 0.01f || turn >= sweep - 0.01f || turn >= nearest)
                continue;
            nearest = turn;
            corner = candidate;
        }
        passed = nearest;
        return nearest < float.MaxValue;
    }

    private static Vector2 EdgePoint(Vector2 centre, float degrees)
    {
        float radians = Angles.ToRadians(degrees);
        var way = new Vector2(MathF.Cos(radians), MathF.Sin(radians));
        float reach = float.MaxValue;
        // The nearer side of the square limits the ray. Directions almost parallel to an axis skip
        // the other one; otherwise a rounding error at 90 degrees from the corner (0, 0) would
        // give a reach of 0.
        for (int axis = 0; axis < 2; axis++)
            if (MathF.Abs(way[axis]) > 1e-5f)
                reach = MathF.Min(reach, MathF.Max(0, ((way[axis] > 0 ? 1 : 0) - centre[axis]) / way[axis]));
        return Vector2.Clamp(centre + way * reach, Vector2.Zero, Vector2.One);
    }
}
