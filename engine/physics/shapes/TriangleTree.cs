using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine.Physics;

/// <summary>
/// The triangles of a mesh in a bounding volume hierarchy (BVH), so that a query only needs to test a few of them. Each node has four boxes. The tree
/// never changes after it is built, so several colliders can share it. Triangles are only solid on their front side.
/// </summary>
public sealed partial class TriangleTree
{
    internal readonly struct Triangle(Vector3 a, Vector3 b, Vector3 c, int index)
    {
        public readonly Vector3 A = a;
        public readonly Vector3 B = b;
        public readonly Vector3 C = c;

        /// <summary>The index of the triangle in the source mesh.</summary>
        public readonly int Index = index;
    }

    /// <summary>
    /// Four boxes that are tested together. A child is either the index of a node, or the complement of (first triangle * 8 + number of triangles).
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Node
    {
        public Vector128<float> MinX, MinY, MinZ, MaxX, MaxY, MaxZ;
        public Vector128<int> Children;
    }

    private const int StackSize = 256;

    private readonly Triangle[] _triangles;
    private Node[] _nodes = [];
    private int _nodeCount;

    /// <summary>The number of triangles, without those that have no area or invalid coordinates.</summary>
    public int Count => _triangles.Length;

    internal Box Bounds { get; private set; } = Box.Empty;

    internal ReadOnlySpan<Triangle> Triangles => _triangles;

    /// <summary>Visits the triangles along a line, near ones first. When the visitor finds a hit, it reduces <paramref name="length"/>.</summary>
    [SkipLocalsInit]
    internal void Sweep<TVisitor>(in SweepLine line, ref TVisitor visitor, ref float length)
        where TVisitor : struct, ITriangleVisitor, allows ref struct
    {
        if (_nodeCount == 0)
            return;

        Span<(int Child, float Distance)> stack = stackalloc (int, float)[StackSize];
        int top = 0;
        stack[top++] = (0, 0);

        ref Node nodes = ref MemoryMarshal.GetArrayDataReference(_nodes);
        var (nearX, nearY, nearZ) = line.NearSides;

        while (top > 0)
        {
            (int child, float entered) = stack[--top];
            if (entered > length)
                continue;

            if (child < 0)
            {
                int first = ~child >> 3, end = first + (~child & 7);
                for (int i = first; i < end; i++)
                    if (!visitor.Visit(in _triangles[i], ref length))
                        return;
                continue;
            }

            ref Node node = ref Unsafe.Add(ref nodes, child);
            ref Vector128<float> sides = ref node.MinX;
            var enter = Vector128.Max(
                Vector128.Max((Unsafe.Add(ref sides, nearX) - line.NearX) * line.InverseX, (Unsafe.Add(ref sides, nearY) - line.NearY) * line.InverseY),
                Vector128.Max((Unsafe.Add(ref sides, nearZ) - line.NearZ) * line.InverseZ, Vector128<float>.Zero));
            var leave = Vector128.Min(
                Vector128.Min((Unsafe.Add(ref sides, 3 - nearX) - line.FarX) * line.InverseX, (Unsafe.Add(ref sides, 5 - nearY) - line.FarY) * line.InverseY),
                Vector128.Min((Unsafe.Add(ref sides, 7 - nearZ) - line.FarZ) * line.InverseZ, Vector128.Create(length)));

            uint hits = Vector128.LessThanOrEqual(enter, leave).ExtractMostSignificantBits();
            int groupStart = top;
            while (hits != 0)
            {
                int lane = BitOperations.TrailingZeroCount(hits);
                hits &= hits - 1;

                // Sorted so that the nearest child is on top of the stack.
                float distance = enter.GetElement(lane);
                int place = top++;
                while (place > groupStart && stack[place - 1].Distance < distance)
                {
                    stack[place] = stack[place - 1];
                    place--;
                }
                stack[place] = (node.Children.GetElement(lane), distance);
            }
        }
    }

    /// <summary>Visits every triangle whose bounds touch the given box.</summary>
    [SkipLocalsInit]
    internal void Visit<TVisitor>(in Box box, ref TVisitor visitor)
        where TVisitor : struct, ITriangleVisitor, allows ref struct
    {
        if (_nodeCount == 0)
            return;

        Span<int> stack = stackalloc int[StackSize];
        int top = 0;
        stack[top++] = 0;
        float unused = 0;

        while (top > 0)
        {
            int child = stack[--top];
            if (child < 0)
            {
                int first = ~child >> 3, end = first + (~child & 7);
                for (int i = first; i < end; i++)
                {
                    ref readonly Triangle triangle = ref _triangles[i];
                    if (Box.Around(triangle.A, triangle.B, triangle.C).Touches(box) && !visitor.Visit(in triangle, ref unused))
                        return;
                }
                continue;
            }

            ref Node node = ref _nodes[child];
            var apart = Vector128.GreaterThan(node.MinX, Vector128.Create(box.Max.X)) | Vector128.LessThan(node.MaxX, Vector128.Create(box.Min.X))
                      | Vector128.GreaterThan(node.MinY, Vector128.Create(box.Max.Y)) | Vector128.LessThan(node.MaxY, Vector128.Create(box.Min.Y))
                      | Vector128.GreaterThan(node.MinZ, Vector128.Create(box.Max.Z)) | Vector128.LessThan(node.MaxZ, Vector128.Create(box.Min.Z));
            uint hits = ~apart.ExtractMostSignificantBits() & 15;
            for (; hits != 0; hits &= hits - 1)
                stack[top++] = node.Children.GetElement(BitOperations.TrailingZeroCount(hits));
        }
    }
}

/// <summary>Processes the triangles found in a triangle tree.</summary>
internal interface ITriangleVisitor
{
    /// <summary>Returns false to end the search.</summary>
    bool Visit(in TriangleTree.Triangle triangle, ref float length);
}
