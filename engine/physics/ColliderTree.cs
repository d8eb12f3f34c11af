/*
 * Stores colliders in a binary tree of boxes, so that a query can skip each branch whose box it
 * doesn't touch. The nodes lie in one array and refer to each other by index: a leaf holds a
 * collider, and an inner node has two children and a box around both. Add returns the index of the
 * leaf, which the caller needs for Move and Remove. Adding or pulling out a leaf changes the links
 * at one place, and Repair then goes up from there to the root to correct boxes, heights and
 * balance. Visit and Sweep walk down with a stack of indexes and hand the leaves to a visitor.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Physics;

/// <summary>
/// Contains all colliders of one kind in a bounding volume hierarchy (BVH). This is a tree of boxes that is kept balanced when colliders are added,
/// removed and moved. The boxes are slightly larger than their colliders, so that small movements don't change the tree.
/// </summary>
internal sealed class ColliderTree
{
    private struct Node
    {
        public Box Box;
        /// <summary>
        /// In a released node, Parent is the index of the next free one. A leaf has height 0.
        /// </summary>
        public int Parent, Left, Right, Height;
        public Collider? Collider;
        public readonly bool IsLeaf => Left < 0;
    }

    private const int None = -1;
    private const float Air = 0.1f;
    /// <summary>
    /// Each step takes one entry and adds at most two, so a tree of height h needs up to h + 1
    /// entries.
    /// </summary>
    private const int StackSize = 128;

    private Node[] _nodes = new Node[64];
    /// <summary>
    /// Counts the slots handed out so far, including those that now wait in the free list.
    /// </summary>
    private int _count;
    private int _root = None;
    private int _free = None;

    /// <summary>
    /// The index stays valid until Remove, because balancing only changes links and a larger array
    /// keeps the positions. The box is stored as given; only Move adds Air.
    /// </summary>
    public int Add(Collider collider, in Box box)
    {
        int leaf = Take();
        _nodes[leaf] = new Node { Box = box, Parent = None, Left = None, Right = None, Collider = collider };
        Insert(leaf);
        return leaf;
    }

    /// <summary>
    /// The slot can be reused by the next Add, even for an inner node, so the caller must forget
    /// the index.
    /// </summary>
    public void Remove(int leaf)
    {
        Pull(leaf);
        Release(leaf);
    }

    public void Move(int leaf, in Box box)
    {
        // The second condition replaces a box that has become much too large, for example after
        // the collider has shrunk. Without it, such a leaf would keep turning up in queries far
        // from its collider.
        if (_nodes[leaf].Box.Contains(box) && _nodes[leaf].Box.HalfArea < box.Grown(4 * Air).HalfArea)
            return;
        Pull(leaf);
        _nodes[leaf].Box = box.Grown(Air);
        Insert(leaf);
    }

    /// <summary>
    /// The stack isn't zeroed, which does no harm because only entries below top are read. The
    /// visitor must not change this tree, since the stack holds indexes of nodes that could be
    /// moved or released.
    /// </summary>
    [SkipLocalsInit]
    public void Visit<TVisitor>(in Box box, ref TVisitor visitor) where TVisitor : struct, IColliderVisitor, allows ref struct
    {
        if (_root == None)
            return;
        Span<int> stack = stackalloc int[StackSize];
        int top = 0;
        stack[top++] = _root;
        // The visitor's interface demands a length, but it has no meaning here and changes to it
        // have no effect.
        float unused = 0;
        while (top > 0)
        {
            ref Node node = ref _nodes[stack[--top]];
            if (!node.Box.Touches(box))
                continue;
            if (node.IsLeaf)
            {
                visitor.Visit(node.Collider!, ref unused);
                continue;
            }
            stack[top++] = node.Left;
            stack[top++] = node.Right;
        }
    }

    /// <summary>
    /// Visits the colliders that a moving box may hit, near ones first. When the visitor finds a hit, it reduces <paramref name="length"/>.
    /// </summary>
    [SkipLocalsInit]
    public void Sweep<TVisitor>(Vector3 origin, Vector3 direction, Vector3 reach, ref TVisitor visitor, ref float length)
        where TVisitor : struct, IColliderVisitor, allows ref struct
    {
        if (_root == None)
            return;

        Vector3 inverse = new(Inverse(direction.X), Inverse(direction.Y), Inverse(direction.Z));
        Span<(int Node, float Distance)> stack = stackalloc (int, float)[StackSize];
        int top = 0;
        if (Meets(in _nodes[_root].Box, origin, inverse, reach, length, out float first))
            stack[top++] = (_root, first);

        while (top > 0)
        {
            var (at, entered) = stack[--top];
            // The length may have shrunk since this node was pushed: one entered at 7 is dropped
            // after a hit at 5.
            if (entered > length)
                continue;

            ref Node node = ref _nodes[at];
            if (node.IsLeaf)
            {
                visitor.Visit(node.Collider!, ref length);
                continue;
            }

            bool left = Meets(in _nodes[node.Left].Box, origin, inverse, reach, length, out float toLeft);
            bool right = Meets(in _nodes[node.Right].Box, origin, inverse, reach, length, out float toRight);
            if (left && right)
            {
                // The nearer child is pushed last and so taken first. A hit in it can then rule
                // out the other one.
                bool leftFirst = toLeft <= toRight;
                stack[top++] = leftFirst ? (node.Right, toRight) : (node.Left, toLeft);
                stack[top++] = leftFirst ? (node.Left, toLeft) : (node.Right, toRight);
            }
            else if (left)
                stack[top++] = (node.Left, toLeft);
            else if (right)
                stack[top++] = (node.Right, toRight);
        }
    }

    /// <summary>
    /// Keeps the result finite. With a plain 1 / 0, an origin exactly on a side of a box would give
    /// 0 times infinity, which is NaN, and spoil the comparisons in Meets.
    /// </summary>
    private static float Inverse(float value) => 1 / (MathF.Abs(value) > 1e-15f ? value : value < 0 ? -1e-15f : 1e-15f);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static bool Meets(in Box box, Vector3 origin, Vector3 inverse, Vector3 reach, float length, out float enter)
    {
        // Growing the box by reach lets the moving shape be treated as a point. For a box from 4
        // to 6 on X, a reach of 1 and a start at 0 along +X, near.X is 3 and far.X is 7. Min and
        // Max put the two in order when the direction is negative, and a start inside gives 0.
        Vector3 one = (box.Min - reach - origin) * inverse, other = (box.Max + reach - origin) * inverse;
        Vector3 near = Vector3.Min(one, other), far = Vector3.Max(one, other);
        enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        return enter <= MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, length));
    }

    private int Take()
    {
        if (_free != None)
        {
            int taken = _free;
            _free = _nodes[taken].Parent;
            return taken;
        }
        // This replaces the array, so a ref to a node that was taken before the call would point
        // into the old one.
        if (_count == _nodes.Length)
            Array.Resize(ref _nodes, _count * 2);
        return _count++;
    }

    private void Release(int node)
    {
        // Also drops the reference to the collider, so that a free slot doesn't keep it in memory.
        _nodes[node] = new Node { Parent = _free, Left = None, Right = None };
        _free = node;
    }

    private void Insert(int leaf)
    {
        if (_root == None)
        {
            _root = leaf;
            _nodes[leaf].Parent = None;
            return;
        }

        int sibling = CheapestSibling(in _nodes[leaf].Box);
        // A new inner node takes the sibling's place and gets the sibling and the leaf as
        // children. If the sibling was the root, oldParent is None and Replace makes the new node
        // the root.
        int oldParent = _nodes[sibling].Parent, parent = Take();
        _nodes[parent] = new Node
        {
            Box = _nodes[leaf].Box.Joined(_nodes[sibling].Box),
            Parent = oldParent,
            Left = sibling,
            Right = leaf,
            Height = _nodes[sibling].Height + 1,
        };
        Replace(oldParent, sibling, parent);
        _nodes[sibling].Parent = parent;
        _nodes[leaf].Parent = parent;
        Repair(oldParent);
    }

    private int CheapestSibling(in Box box)
    {
        int at = _root;
        while (!_nodes[at].IsLeaf)
        {
            ref Node node = ref _nodes[at];
            // Joining here costs 2 * joined, while going down makes this box grow and costs twice
            // that growth on top. If the area rises from 10 to 12, stopping costs 24 and going
            // down 4 plus the cost below, so a leaf with a joined area of 9 wins with 13.
            float joined = node.Box.Joined(box).HalfArea, handedDown = 2 * (joined - node.Box.HalfArea);
            float left = CostBelow(node.Left, in box) + handedDown, right = CostBelow(node.Right, in box) + handedDown;
            if (2 * joined < left && 2 * joined < right)
                break;
            at = left < right ? node.Left : node.Right;
        }
        return at;
    }

    /// <summary>
    /// Next to a leaf a whole new box is needed, but an inner node already has one that only grows.
    /// </summary>
    private float CostBelow(int node, in Box box)
    {
        float joined = _nodes[node].Box.Joined(box).HalfArea;
        return _nodes[node].IsLeaf ? joined : joined - _nodes[node].Box.HalfArea;
    }

    /// <summary>
    /// Takes the leaf out together with its parent, whose place goes to the sibling. The leaf's own
    /// slot isn't released, so Move can insert it again under the same index.
    /// </summary>
    private void Pull(int leaf)
    {
        int parent = _nodes[leaf].Parent;
        if (parent == None)
        {
            _root = None;
            return;
        }
        int sibling = _nodes[parent].Left == leaf ? _nodes[parent].Right : _nodes[parent].Left;
        int above = _nodes[parent].Parent;
        Replace(above, parent, sibling);
        _nodes[sibling].Parent = above;
        Release(parent);
        Repair(above);
    }

    /// <summary>
    /// Sets only the link downwards; the callers set the Parent of the node that moves in.
    /// </summary>
    private void Replace(int parent, int child, int by)
    {
        if (parent == None)
            _root = by;
        else if (_nodes[parent].Left == child)
            _nodes[parent].Left = by;
        else
            _nodes[parent].Right = by;
    }

    /// <summary>
    /// Must go upwards, because Fit reads the boxes and heights of the children. Balance may put
    /// another node at this place, so the walk goes on from the one it returns.
    /// </summary>
    private void Repair(int at)
    {
        while (at != None)
        {
            at = Balance(at);
            Fit(at);
            at = _nodes[at].Parent;
        }
    }

    private void Fit(int at)
    {
        ref Node node = ref _nodes[at];
        node.Box = _nodes[node.Left].Box.Joined(_nodes[node.Right].Box);
        node.Height = 1 + Math.Max(_nodes[node.Left].Height, _nodes[node.Right].Height);
    }

    /// <summary>
    /// If one child is higher than the other by more than one level, it takes the place of its parent. Returns the node that is now at this place.
    /// </summary>
    private int Balance(int at)
    {
        ref Node node = ref _nodes[at];
        int tilt = _nodes[node.Left].Height - _nodes[node.Right].Height;
        if (Math.Abs(tilt) <= 1)
            return at;

        int risen = tilt > 0 ? node.Left : node.Right;
        ref Node up = ref _nodes[risen];
        // The higher grandchild stays with the risen node and the other goes to the old parent.
        // With heights 3 and 1 below, and 2 and 1 under the risen node, the old parent gets height
        // 2 and the risen one drops from 4 levels at this place to 3.
        bool leftHigher = _nodes[up.Left].Height > _nodes[up.Right].Height;
        int kept = leftHigher ? up.Left : up.Right, given = leftHigher ? up.Right : up.Left;

        // Has to be read before node.Parent is overwritten below.
        up.Parent = node.Parent;
        Replace(node.Parent, at, risen);
        node.Parent = risen;
        if (tilt > 0)
            node.Left = given;
        else
            node.Right = given;
        _nodes[given].Parent = at;
        up.Left = kept;
        up.Right = at;
        // The old parent is now a child, so it is fitted first; Repair then fits the risen node.
        Fit(at);
        return risen;
    }
}

internal interface IColliderVisitor
{
    /// <summary>
    /// In a sweep, a lower length makes the tree skip what lies beyond it, and an unchanged one
    /// keeps the search going at full range.
    /// </summary>
    void Visit(Collider collider, ref float length);
}
