using System.Numerics;

namespace Client.Scene;

/// <summary>One cell of a <see cref="GrassInfo"/>, with its tufts at full, medium and low density.</summary>
[Authored]
public sealed class GrassGrid
{
    public Matrix4x4[]? grassMaterix4X4;
    public Matrix4x4[]? grassMaterix4X4_Mid;
    public Matrix4x4[]? grassMaterix4X4_Low;
    public Vector3 center_pos;

    /// <summary>The box for the visibility test. It doesn't depend on the size of the cell.</summary>
    public Bounds bounds => new(center_pos, new Vector3(8, 5, 8));
}
