/*
 * Gives the mesher and the placing code whole-number cells, with conversions from and to
 * world-style vectors and a step to the neighbouring cell.
 */
using System.Numerics;

namespace Client.Homeland;

/// <summary>A cell of the block grid.</summary>
public record struct Zk_Voxel_Int3(int X, int Y, int Z)
{
    public readonly int Max => Math.Max(X, Math.Max(Y, Z));

    /// <summary>The cell of a place, each coordinate cut towards zero.</summary>
    public static Zk_Voxel_Int3 Of(Vector3 place) => new((int)place.X, (int)place.Y, (int)place.Z);

    public static Zk_Voxel_Int3 Round3(float x, float y, float z) => new(Round(x), Round(y), Round(z));

    /// <summary>
    /// An offset of 1 gives the far corner of a cell, as Zk_Voxel_Area needs for its size.
    /// </summary>
    public readonly Vector3 ToVector3(float offset = 0) => new(X + offset, Y + offset, Z + offset);

    /// <summary>The middle of the cell's floor.</summary>
    public readonly Vector3 Floor() => new(X + 0.5f, Y, Z + 0.5f);

    /// <summary>
    /// Does not check bounds: Left of x = 0 gives -1, which callers must test before indexing.
    /// </summary>
    public readonly Zk_Voxel_Int3 Beside(Zk_Voxel_Direction dir) => dir switch
    {
        Zk_Voxel_Direction.Up => new(X, Y + 1, Z),
        Zk_Voxel_Direction.Down => new(X, Y - 1, Z),
        Zk_Voxel_Direction.Left => new(X - 1, Y, Z),
        Zk_Voxel_Direction.Right => new(X + 1, Y, Z),
        Zk_Voxel_Direction.Front => new(X, Y, Z + 1),
        Zk_Voxel_Direction.Back => new(X, Y, Z - 1),
        _ => this,
    };

    public override readonly string ToString() => $"({X},{Y},{Z})";

    /// <summary>
    /// A whole number moves up: 2 becomes 2.501 and rounds to 3.
    /// </summary>
    private static int Round(float value) => (int)MathF.Round(value + 0.501f);
}
