using System.Numerics;

namespace Engine.Physics;

/// <summary>Solid ground, given by a grid of heights. The grid starts at the object's position and extends along +x and +z.</summary>
public sealed class HeightFieldCollider : Collider, IFilledFromData
{
    [Authored] private float[] _heights = [];
    [Authored] private int _width;
    [Authored] private float _cellSize = 1;

    private Task<TriangleTree>? _triangles;

    /// <param name="heights">The heights, row by row. The rows run along x.</param>
    /// <param name="width">The number of heights in a row.</param>
    public void SetHeights(float[] heights, int width, float cellSize)
    {
        (_heights, _width, _cellSize) = (heights, width, cellSize);
        _triangles = null;
        MarkChanged();
    }

    // Preparing the ground of a whole scene takes longer than a frame, so it is done on another thread while the scene is still being created.
    void IFilledFromData.OnFilled() => _triangles = Task.Run(MakeTriangles);

    internal override PlacedShape Place() =>
        PlacedShape.Mesh((_triangles ??= Task.FromResult(MakeTriangles())).Result, Transform.Position, Transform.Rotation, Transform.LossyScale);

    private TriangleTree MakeTriangles()
    {
        int length = _width > 1 ? _heights.Length / _width : 0;
        if (length < 2)
            return new TriangleTree([], []);

        var vertices = new Vector3[_width * length];
        for (int i = 0; i < vertices.Length; i++)
            vertices[i] = new Vector3(i % _width * _cellSize, _heights[i], i / _width * _cellSize);

        var indices = new int[(_width - 1) * (length - 1) * 6];
        int at = 0;
        for (int row = 0; row < length - 1; row++)
            for (int column = 0; column < _width - 1; column++)
            {
                int a = row * _width + column, b = a + _width;
                (indices[at], indices[at + 1], indices[at + 2]) = (a, b, b + 1);
                (indices[at + 3], indices[at + 4], indices[at + 5]) = (a, b + 1, a + 1);
                at += 6;
            }
        return new TriangleTree(vertices, indices);
    }
}
