using System.Numerics;

namespace Sample.Characters;

/// <summary>
/// Calculates smooth normals for a grid of points and finds out which side is the outside. So the order of the points makes no difference.
/// </summary>
internal static class NetNormals
{
    /// <param name="isFlipped">True when the triangles must be in the opposite order for these rows.</param>
    public static Vector3[][] Of(Vector3[][] rows, NetStyle style, out bool isFlipped)
    {
        var inside = style.Inside ?? rows.SelectMany(row => row).Aggregate(Vector3.Add) / (rows.Length * rows[0].Length);
        Vector3[][] areas = [.. rows.Select((row, r) => row.Select((_, c) => AreaAt(rows, r, c, style.IsClosed)).ToArray())];
        float outwards = rows.Select((row, r) => row.Select((place, c) => Vector3.Dot(areas[r][c], place - inside)).Sum()).Sum();
        isFlipped = outwards < 0 != style.IsInsideOut;

        float sign = isFlipped ? -1 : 1;
        return [.. rows.Select((row, r) => row.Select((place, c) => style.Normal?.Invoke(place) ?? Direction(areas, r, c) * sign).ToArray())];
    }

    private static Vector3 AreaAt(Vector3[][] rows, int row, int column, bool isClosed)
    {
        int count = rows[row].Length;
        int left = isClosed ? (column + count - 1) % count : Math.Max(column - 1, 0);
        int right = isClosed ? (column + 1) % count : Math.Min(column + 1, count - 1);
        var along = rows[Math.Min(row + 1, rows.Length - 1)][column] - rows[Math.Max(row - 1, 0)][column];
        return Vector3.Cross(rows[row][right] - rows[row][left], along);
    }

    // A row that is only a point has no normal of its own. It uses the average of the next row.
    private static Vector3 Direction(Vector3[][] areas, int row, int column)
    {
        const float Tiny = 1e-20f;
        var area = areas[row][column];
        if (area.LengthSquared() < Tiny)
            area = areas[row == 0 ? 1 : row - 1].Aggregate(Vector3.Add);
        return area.LengthSquared() < Tiny ? Vector3.UnitY : Vector3.Normalize(area);
    }
}
