/*
 * Blends the four stored heights around a position, first along x and then along z; positions
 * outside the grid use its edge.
 */
using System.Numerics;

namespace Engine.Navigation;

/// <summary>The heights of the ground within one polygon, as a grid. Only needed where the ground isn't flat.</summary>
internal sealed class NavHeights(Vector2 start, float step, int width, float[] values)
{
    public Vector2 Start { get; } = start;
    public float Step { get; } = step;
    public int Width { get; } = width;
    public float[] Values { get; } = values;

    public int Length => Values.Length / Width;

    public float At(float x, float z)
    {
        float u = Math.Clamp((x - Start.X) / Step, 0, Width - 1), v = Math.Clamp((z - Start.Y) / Step, 0, Length - 1);
        // Stopping one before the last column keeps the right neighbour in the row: with Width 4,
        // u = 3 gives column 2 and fraction 1.
        int column = Math.Min((int)u, Math.Max(Width - 2, 0)), row = Math.Min((int)v, Math.Max(Length - 2, 0));
        u -= column;
        v -= row;
        // With a single column or row, the offset 0 blends a value with itself.
        int at = row * Width + column, right = Width > 1 ? 1 : 0, up = Length > 1 ? Width : 0;
        float low = Values[at] + (Values[at + right] - Values[at]) * u;
        float high = Values[at + up] + (Values[at + up + right] - Values[at + up]) * u;
        return low + (high - low) * v;
    }
}
