/*
 * Samples the distance to the clay on a regular grid and builds a mesh where its sign changes. The
 * static Cover finds a box around the blobs and hands it to a Field, whose constructor fills in
 * the samples. The Field's own Cover then puts one vertex into each cube with a sign change and
 * joins the vertices of adjoining cubes into faces. A distance below 0 counts as inside, 0 itself
 * as outside.
 */
using System.Numerics;

namespace Sample.Characters;

/// <summary>Lays a net of triangles over clay: one vertex in each small cube that the surface runs through.</summary>
public static class ClaySurface
{
    /// <summary>
    /// Bit 0 of the index is X, bit 1 is Y and bit 2 is Z, so corner 5 is (1, 0, 1). The pairs in
    /// s_edges rely on this order.
    /// </summary>
    private static readonly (int X, int Y, int Z)[] s_corners = [(0, 0, 0), (1, 0, 0), (0, 1, 0), (1, 1, 0), (0, 0, 1), (1, 0, 1), (0, 1, 1), (1, 1, 1)];
    private static readonly (int, int)[] s_edges = [(0, 1), (2, 3), (4, 5), (6, 7), (0, 2), (1, 3), (4, 6), (5, 7), (0, 4), (1, 5), (2, 6), (3, 7)];

    /// <param name="cell">The size of the cubes in metres.</param>
    public static (List<Vector3> Vertices, List<int> Triangles) Cover(Clay clay, float cell)
    {
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (var blob in clay.Blobs)
        {
            // Two cubes of room beyond the reach keep the surface off the border of the grid,
            // where AddFaces lays no faces.
            var reach = new Vector3(blob.Reach + cell * 2);
            low = Vector3.Min(low, Vector3.Min(blob.A, blob.B) - reach);
            high = Vector3.Max(high, Vector3.Max(blob.A, blob.B) + reach);
        }
        var size = (high - low) / cell;
        // The counts are samples, not cubes. A size of 10.4 gives 12 samples and so 11 cubes,
        // enough to cover the cut-off fraction.
        var field = new Field(clay, low, cell, (int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        return field.Cover();
    }

    private sealed class Field
    {
        private readonly Vector3 _low;
        private readonly float _cell;
        private readonly int _x, _y, _z;
        private readonly float[] _distances;
        /// <summary>
        /// Index into _vertices for the cube whose low corner is this sample, or -1 where no
        /// surface runs through.
        /// </summary>
        private readonly int[] _vertexOfCell;
        private readonly List<Vector3> _vertices = [];
        private readonly List<int> _triangles = [];

        public Field(Clay clay, Vector3 low, float cell, int x, int y, int z)
        {
            (_low, _cell, _x, _y, _z) = (low, cell, x, y, z);
            _distances = new float[x * y * z];
            _vertexOfCell = new int[x * y * z];
            // Each slice writes only its own part of the array, so no lock is needed.
            // Clay.Distance runs on several threads at once and must not change shared state.
            Parallel.For(0, z, k =>
            {
                for (int j = 0; j < y; j++)
                    for (int i = 0; i < x; i++)
                        _distances[IndexOf(i, j, k)] = clay.Distance(PlaceOf(i, j, k));
            });
        }

        private int IndexOf(int i, int j, int k) => (k * _y + j) * _x + i;

        private Vector3 PlaceOf(int i, int j, int k) => _low + new Vector3(i, j, k) * _cell;

        public (List<Vector3>, List<int>) Cover()
        {
            for (int k = 0; k < _z - 1; k++)
                for (int j = 0; j < _y - 1; j++)
                    for (int i = 0; i < _x - 1; i++)
                        _vertexOfCell[IndexOf(i, j, k)] = AddVertex(i, j, k);
            // Starts at 1 because AddFaces looks back at the cubes one step lower. The vertices of
            // all cubes must exist by now.
            for (int k = 1; k < _z - 1; k++)
                for (int j = 1; j < _y - 1; j++)
                    for (int i = 1; i < _x - 1; i++)
                        AddFaces(i, j, k);
            return (_vertices, _triangles);
        }

        private int AddVertex(int i, int j, int k)
        {
            Span<float> values = stackalloc float[8];
            for (int c = 0; c < 8; c++)
                values[c] = _distances[IndexOf(i + s_corners[c].X, j + s_corners[c].Y, k + s_corners[c].Z)];

            var sum = Vector3.Zero;
            int crossings = 0;
            foreach (var (a, b) in s_edges)
            {
                if (values[a] < 0 == values[b] < 0)
                    continue;
                var (from, to) = (s_corners[a], s_corners[b]);
                var start = new Vector3(from.X, from.Y, from.Z);
                // Finds the zero point between the two corners: -0.01 and 0.03 give 0.25 of the
                // way. The signs differ here, so the divisor is never 0.
                sum += start + (new Vector3(to.X, to.Y, to.Z) - start) * (values[a] / (values[a] - values[b]));
                crossings++;
            }
            if (crossings == 0)
                return -1;
            _vertices.Add(PlaceOf(i, j, k) + sum / crossings * _cell);
            return _vertices.Count - 1;
        }

        // Where the surface crosses an edge of the grid, the four cubes around that edge share a face.
        private void AddFaces(int i, int j, int k)
        {
            bool inside = _distances[IndexOf(i, j, k)] < 0;
            // Only the edges towards +X, +Y and +Z are tested, so no edge gets two faces. The four
            // cubes around a crossed edge all have a vertex, so no -1 reaches the triangles.
            if (inside != _distances[IndexOf(i + 1, j, k)] < 0)
                AddFace(inside, IndexOf(i, j - 1, k - 1), IndexOf(i, j, k - 1), IndexOf(i, j, k), IndexOf(i, j - 1, k));
            if (inside != _distances[IndexOf(i, j + 1, k)] < 0)
                AddFace(inside, IndexOf(i - 1, j, k - 1), IndexOf(i - 1, j, k), IndexOf(i, j, k), IndexOf(i, j, k - 1));
            if (inside != _distances[IndexOf(i, j, k + 1)] < 0)
                AddFace(inside, IndexOf(i - 1, j - 1, k), IndexOf(i, j - 1, k), IndexOf(i, j, k), IndexOf(i - 1, j, k));
        }

        private void AddFace(bool facesOn, int a, int b, int c, int d)
        {
            var (va, vb, vc, vd) = (_vertexOfCell[a], _vertexOfCell[b], _vertexOfCell[c], _vertexOfCell[d]);
            // The callers list the cubes in one sense around the positive axis. Swapping b and d
            // reverses that where the outside lies the other way.
            if (!facesOn)
                (vb, vd) = (vd, vb);
            _triangles.AddRange([va, vb, vc, vc, vd, va]);
        }
    }
}
