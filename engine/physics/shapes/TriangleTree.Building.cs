/*
 * Turns vertices and indices into the nodes and triangles that the queries walk through. Read
 * copies the usable triangles and makes a small piece for each, then BuildNode cuts the pieces
 * into up to four ranges per node and calls itself for ranges too large for a leaf. Cutting moves
 * only the pieces, and each range is a contiguous slice of them. The triangles are copied in the
 * final order at the end, so the positions stored in leaves fit _triangles only after that step.
 */
using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine.Physics;

// Builds the tree with the surface area heuristic: the triangles are repeatedly divided where the boxes around the two parts are smallest.
public sealed partial class TriangleTree
{
    /// <summary>
    /// Must stay below 8, because a leaf stores its count in the lowest three bits of the child
    /// number.
    /// </summary>
    private const int LeafSize = 4;
    private const int BinCount = 8;

    // From this depth on, the triangles are divided into equal halves. This limits the depth of the tree, so that the stack is always large enough.
    private const int DeepestSearch = 24;

    // The ground of a whole scene has more triangles, and its arrays are let go. The shared pool would keep them for each thread that has built one.
    private const int MostKept = 1 << 13;
    private const int KeptOfASize = 4;

    private static readonly ArrayPool<Triangle> s_sources = ArrayPool<Triangle>.Create(MostKept, KeptOfASize);
    private static readonly ArrayPool<Piece> s_pieces = ArrayPool<Piece>.Create(MostKept, KeptOfASize);

    /// <summary>Three indices form a triangle. The front side is the one to which cross(b - a, c - a) points.</summary>
    public TriangleTree(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> indices)
    {
        int most = indices.Length / 3;
        // Rented arrays can be longer than asked for and hold old entries, so only the first count
        // entries are valid.
        Triangle[] source = s_sources.Rent(Math.Max(most, 1));
        Piece[] pieces = s_pieces.Rent(Math.Max(most, 1));
        try
        {
            int count = Read(vertices, indices, source, pieces);
            _triangles = new Triangle[count];
            if (count == 0)
                return;

            // At least 1, since one triangle gives 1 / 2 = 0 and the doubling in BuildNode could
            // never grow an empty array.
            _nodes = new Node[Math.Max(1, count / 2)];
            Range all = new(0, count, Extent.Of(pieces.AsSpan(0, count)));
            // The first node built gets number 0, which is where Sweep and Visit start.
            BuildNode(pieces, all, depth: 0);
            Bounds = new Box(all.Extent.Low.AsVector3(), all.Extent.High.AsVector3());

            for (int i = 0; i < count; i++)
                _triangles[i] = source[pieces[i].Triangle];
        }
        finally
        {
            s_sources.Return(source);
            s_pieces.Return(pieces);
        }
    }

    /// <summary>A triangle while the tree is being built: its bounds and its index in the source.</summary>
    private struct Piece
    {
        public Vector128<float> Low, High;
        public int Triangle;
    }

    private struct Extent
    {
        public Vector128<float> Low, High;

        public static Extent Nothing => new() { Low = Vector128.Create(float.PositiveInfinity), High = Vector128.Create(float.NegativeInfinity) };

        public static Extent Of(ReadOnlySpan<Piece> pieces)
        {
            Extent extent = Nothing;
            foreach (ref readonly Piece piece in pieces)
                extent.Add(piece.Low, piece.High);
            return extent;
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Add(Vector128<float> low, Vector128<float> high)
        {
            Low = Vector128.Min(Low, low);
            High = Vector128.Max(High, high);
        }

        /// <summary>
        /// Half the surface is enough because costs are only compared. A size of 2, 3 and 4 gives 6
        /// + 12 + 8 = 26, half of 52.
        /// </summary>
        public readonly float HalfArea
        {
            get
            {
                Vector128<float> size = High - Low;
                float x = size.GetElement(0), y = size.GetElement(1), z = size.GetElement(2);
                return x * y + y * z + z * x;
            }
        }
    }

    private readonly record struct Range(int First, int Count, Extent Extent);

    private static int Read(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> indices, Triangle[] source, Piece[] pieces)
    {
        int count = 0;
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            int ia = indices[i], ib = indices[i + 1], ic = indices[i + 2];
            // As unsigned numbers, negative indices become huge, so one comparison rejects both
            // ends of the range.
            if ((uint)ia >= (uint)vertices.Length || (uint)ib >= (uint)vertices.Length || (uint)ic >= (uint)vertices.Length)
                continue;

            Vector3 a = vertices[ia], b = vertices[ib], c = vertices[ic];
            if (!HasArea(a, b, c))
                continue;

            Vector128<float> va = a.AsVector128(), vb = b.AsVector128(), vc = c.AsVector128();
            // Skipped triangles leave gaps in i / 3 but not in count: the first is the place in
            // the mesh, the second the place in source.
            source[count] = new Triangle(a, b, c, i / 3);
            pieces[count] = new Piece
            {
                Low = Vector128.Min(Vector128.Min(va, vb), vc),
                High = Vector128.Max(Vector128.Max(va, vb), vc),
                Triangle = count,
            };
            count++;
        }
        return count;
    }

    // Written so that the result is also false when a coordinate is NaN.
    private static bool HasArea(Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a;
        // The squared cross product equals sides times the squared sine of the angle at a, so the
        // limit demands a sine above one millionth. Edges so long that sides overflows are
        // rejected too.
        float sides = ab.LengthSquared() * ac.LengthSquared();
        return Vector3.Cross(ab, ac).LengthSquared() > sides * 1e-12f && sides < float.PositiveInfinity;
    }

    private int BuildNode(Piece[] pieces, Range all, int depth)
    {
        if (_nodeCount == _nodes.Length)
            Array.Resize(ref _nodes, _nodes.Length * 2);
        // Taken before the children are built, because they take the following numbers. The node
        // is written last and through the field, since the recursion can replace the array.
        int number = _nodeCount++;

        Span<Range> ranges = stackalloc Range[4];
        ranges[0] = all;
        int parts = 1;
        while (parts < 4)
        {
            // The largest range that is too big for a leaf is cut next. With equal halves, 16
            // triangles become 8 and 8, then 4, 8 and 4, then four leaves of 4.
            int widest = -1;
            for (int i = 0; i < parts; i++)
                if (ranges[i].Count > LeafSize && (widest < 0 || ranges[i].Count > ranges[widest].Count))
                    widest = i;
            if (widest < 0)
                break;

            Range range = ranges[widest];
            (ranges[widest], ranges[parts++]) = depth < DeepestSearch
                ? Halve(pieces, range)
                : CutInMiddle(range, pieces.AsSpan(range.First, range.Count));
        }

        Span<int> children = stackalloc int[4];
        // The complement makes leaves negative, which tells them from node numbers. First 5 with
        // count 3 gives 5 * 8 + 3 = 43, stored as -44.
        for (int i = 0; i < parts; i++)
            children[i] = ranges[i].Count <= LeafSize ? ~(ranges[i].First << 3 | ranges[i].Count) : BuildNode(pieces, ranges[i], depth + 1);
        // Unused lanes become leaves without triangles, as ~0 decodes to first 0 and count 0.
        for (int i = parts; i < 4; i++)
            (ranges[i], children[i]) = (new Range(0, 0, Extent.Nothing), ~0);

        _nodes[number] = new Node
        {
            MinX = Side(ranges, low: true, 0),
            MinY = Side(ranges, low: true, 1),
            MinZ = Side(ranges, low: true, 2),
            MaxX = Side(ranges, low: false, 0),
            MaxY = Side(ranges, low: false, 1),
            MaxZ = Side(ranges, low: false, 2),
            Children = Vector128.Create(children[0], children[1], children[2], children[3]),
        };
        return number;
    }

    private static Vector128<float> Side(ReadOnlySpan<Range> ranges, bool low, int axis)
    {
        Span<float> values = stackalloc float[4];
        for (int i = 0; i < 4; i++)
            values[i] = (low ? ranges[i].Extent.Low : ranges[i].Extent.High).GetElement(axis);
        return Vector128.Create<float>(values);
    }

    /// <summary>Divides the triangles along the longest axis at the best of several positions, and sorts them accordingly.</summary>
    [SkipLocalsInit]
    private static (Range, Range) Halve(Piece[] pieces, Range range)
    {
        Span<Piece> all = pieces.AsSpan(range.First, range.Count);

        Extent centres = Extent.Nothing;
        foreach (ref readonly Piece piece in all)
        {
            // This is twice the centre, which is enough for comparing positions. Bin has to use
            // the same sum.
            Vector128<float> centre = piece.Low + piece.High;
            centres.Add(centre, centre);
        }

        Vector128<float> spread = centres.High - centres.Low;
        float x = spread.GetElement(0), y = spread.GetElement(1), z = spread.GetElement(2);
        int axis = x >= y && x >= z ? 0 : y >= z ? 1 : 2;
        float width = spread.GetElement(axis);
        // Equal centres can't be separated by position, and the scale below would divide by zero.
        // Written this way, the test also catches NaN.
        if (!(width > 0))
            return CutInMiddle(range, all);

        // Slightly less than BinCount / width, so that the highest centre lands at about 7.9992
        // and therefore in bin 7, not in a ninth bin.
        float start = centres.Low.GetElement(axis), scale = BinCount * 0.9999f / width;
        Span<Extent> bins = stackalloc Extent[BinCount];
        Span<int> counts = stackalloc int[BinCount];
        // SkipLocalsInit leaves stack memory with arbitrary contents, so both spans must be set
        // before use.
        bins.Fill(Extent.Nothing);
        counts.Clear();
        foreach (ref Piece piece in all)
        {
            int bin = Bin(in piece, axis, start, scale);
            bins[bin].Add(piece.Low, piece.High);
            counts[bin]++;
        }

        int cut = CheapestCut(bins, counts, out Extent lowExtent, out Extent highExtent, out int lowCount);
        // A lowCount of 0 means that no cut was usable, for example because the costs overflowed
        // to infinity. An empty part would leave the other one as large as before.
        if (lowCount == 0 || lowCount == range.Count)
            return CutInMiddle(range, all);

        // Swaps pieces from both ends until those in bins up to the cut come first. With cut 2,
        // the bins 5, 1, 2, 7 become 2, 1, 5, 7. Bin must give the same results as in the counting
        // above, or lowCount and the extents wouldn't match the two parts.
        int left = 0, right = all.Length - 1;
        while (true)
        {
            while (left < all.Length && Bin(in all[left], axis, start, scale) <= cut)
                left++;
            while (right >= 0 && Bin(in all[right], axis, start, scale) > cut)
                right--;
            if (left >= right)
                break;
            (all[left], all[right]) = (all[right], all[left]);
        }

        return (new Range(range.First, lowCount, lowExtent), new Range(range.First + lowCount, range.Count - lowCount, highExtent));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int Bin(in Piece piece, int axis, float start, float scale)
    {
        float centre = Unsafe.Add(ref Unsafe.As<Vector128<float>, float>(ref Unsafe.AsRef(in piece.Low)), axis)
                     + Unsafe.Add(ref Unsafe.As<Vector128<float>, float>(ref Unsafe.AsRef(in piece.High)), axis);
        return Math.Clamp((int)((centre - start) * scale), 0, BinCount - 1);
    }

    /// <summary>
    /// Cut i puts bins 0 to i in the low part and the rest in the high part. The first loop gathers
    /// the high parts from the top down, the second grows the low part and compares costs. The last
    /// entry of above stays unset, and the second loop stops before it.
    /// </summary>
    [SkipLocalsInit]
    private static int CheapestCut(ReadOnlySpan<Extent> bins, ReadOnlySpan<int> counts, out Extent low, out Extent high, out int lowCount)
    {
        Span<Extent> above = stackalloc Extent[BinCount];
        Span<int> countAbove = stackalloc int[BinCount];
        Extent extent = Extent.Nothing;
        int count = 0;
        for (int i = BinCount - 1; i > 0; i--)
        {
            extent.Add(bins[i].Low, bins[i].High);
            count += counts[i];
            (above[i - 1], countAbove[i - 1]) = (extent, count);
        }

        (low, high, lowCount) = (extent, extent, 0);
        extent = Extent.Nothing;
        count = 0;
        int best = 0;
        float bestCost = float.PositiveInfinity;
        for (int i = 0; i < BinCount - 1; i++)
        {
            extent.Add(bins[i].Low, bins[i].High);
            count += counts[i];
            // Both parts need triangles. An empty extent would also give 0 times infinity, which
            // is NaN.
            if (count == 0 || countAbove[i] == 0)
                continue;

            float cost = count * extent.HalfArea + countAbove[i] * above[i].HalfArea;
            if (cost < bestCost)
                (best, bestCost, low, high, lowCount) = (i, cost, extent, above[i], count);
        }
        return best;
    }

    /// <summary>
    /// Keeps the order of the pieces, so all must be exactly the slice that range describes. A
    /// count of 5 gives 2 and 3.
    /// </summary>
    private static (Range, Range) CutInMiddle(Range range, ReadOnlySpan<Piece> all)
    {
        int half = range.Count / 2;
        return (new Range(range.First, half, Extent.Of(all[..half])),
                new Range(range.First + half, range.Count - half, Extent.Of(all[half..])));
    }
}
