/*
 * Holds a snapshot of the solid surfaces around a character and answers two questions about it:
 * how far a capsule can move, and how it gets out of an overlap. CharacterWalk first collects with
 * a box that covers the whole movement, then steps out of overlaps, then sweeps once for each
 * slide. Boxes and meshes are broken into world-space triangles, while round shapes are kept
 * whole. The buffers are reused, so a new collection replaces the previous one and an instance can
 * serve only one walk at a time.
 */
using System.Numerics;

namespace Engine.Physics;

/// <summary>The surfaces near a moving character. They are collected once per movement and then tested several times.</summary>
internal sealed class Obstacles
{
    /// <summary>
    /// The normal has unit length and follows the right-hand rule over A, B and C. The bounds are
    /// computed once here because each sweep and overlap test uses them to reject distant faces
    /// cheaply.
    /// </summary>
    internal readonly struct Face(Vector3 a, Vector3 b, Vector3 c, Vector3 normal)
    {
        public readonly Vector3 A = a, B = b, C = c, Normal = normal;
        public readonly Box Bounds = Box.Around(a, b, c);
    }

    /// <summary>A contact: the direction from the surface to the character, and the direction in which the surface itself faces.</summary>
    internal struct Contact
    {
        public float Distance;
        /// <summary>
        /// On a flat face the two directions agree. At an edge or corner they differ, and
        /// CharacterWalk compares them to recognise edges.
        /// </summary>
        public Vector3 Normal, FaceNormal;
    }

    /// <summary>
    /// Only the first _faceCount entries are valid. Resetting the count leaves old faces in the
    /// array until they are overwritten.
    /// </summary>
    private Face[] _faces = new Face[64];
    private int _faceCount;
    private readonly List<PlacedShape> _rounds = [];

    /// <summary>Collects all solid surfaces in a box that stop the character. Other characters don't.</summary>
    public void Collect(CharacterController character, in Box box)
    {
        _faceCount = 0;
        _rounds.Clear();
        var search = new Collector { Into = this, Character = character, Box = box };
        PhysicsWorld.Solids.Visit(in box, ref search);
    }

    /// <summary>Moves a vertical capsule and finds the first contact. Returns false when there is none.</summary>
    public bool Sweep(Vector3 centre, Vector3 direction, float length, float half, float radius, out Contact contact)
    {
        // The full length is the first limit, and each hit shortens it. Without a hit, the normals
        // stay zero.
        contact = new Contact { Distance = length };
        Vector3 axis = new(0, half, 0), end = centre + direction * length;
        // Encloses the capsule at the start and the end, and so everything it passes between them.
        Box way = Box.Around(centre - axis, end - axis).Joined(Box.Around(centre + axis, end + axis)).Grown(radius);
        bool hit = false;

        for (int i = 0; i < _faceCount; i++)
        {
            ref Face face = ref _faces[i];
            if (!face.Bounds.Touches(way))
                continue;

            // The result is taken over below without a comparison, so this relies on the sweep to
            // report only hits nearer than the distance passed in.
            float distance = contact.Distance;
            if (!CapsuleSweep.Triangle(centre, direction, axis, radius, face.A, face.B, face.C, face.Normal, ref distance, out Vector3 normal))
                continue;

            contact = new Contact { Distance = distance, Normal = normal, FaceNormal = face.Normal };
            hit = true;
        }

        foreach (ref readonly PlacedShape round in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_rounds))
        {
            // Here the contact's distance is shortened in place, so only the normals remain to be
            // set.
            if (!round.Bounds.Touches(way)
                || !CapsuleSweep.Capsule(centre, direction, axis, radius, round.From, round.To, round.Radius, ref contact.Distance, out Vector3 normal))
                continue;
            // A round shape has no flat faces, so both directions are equal and CharacterWalk
            // doesn't take the contact for an edge.
            contact.Normal = contact.FaceNormal = normal;
            hit = true;
        }
        return hit;
    }

    /// <summary>Returns the shortest movement out of the surface that the capsule overlaps most; zero when there is no overlap.</summary>
    public Vector3 WayOut(Vector3 centre, float half, float radius)
    {
        Vector3 axis = new(0, half, 0), low = centre - axis, high = centre + axis, way = default;
        Box own = Box.Around(low, high).Grown(radius);
        // Only the deepest overlap is resolved. Leaving one surface may lead into another, so
        // CharacterWalk repeats the call after each step.
        float deepest = 0;

        for (int i = 0; i < _faceCount; i++)
        {
            ref Face face = ref _faces[i];
            float height = Vector3.Dot(centre - face.A, face.Normal);
            // Faces count only from their front. The limit is how far the capsule reaches towards
            // the plane: with half and radius 0.5, that is 1 above a floor but 0.5 beside a wall.
            if (height < 0 || height >= radius + MathF.Abs(face.Normal.Y) * half || !face.Bounds.Touches(own))
                continue;

            var (inner, surface) = Distances.SegmentToTriangle(low, high, face.A, face.B, face.C);
            Consider(inner - surface, radius, face.Normal, ref deepest, ref way);
        }

        foreach (ref readonly PlacedShape round in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_rounds))
        {
            if (!round.Bounds.Touches(own))
                continue;
            var (inner, other) = Distances.BetweenSegments(low, high, round.From, round.To);
            // The axes are compared, so the reach is the sum of both radii. If the axes meet, the
            // way out is up.
            Consider(inner - other, radius + round.Radius, Vector3.UnitY, ref deepest, ref way);
        }
        return way;
    }

    /// <summary>
    /// Replaces the result only if this overlap is deeper. With reach 0.5, distance 0.3 and deepest
    /// 0.1, the depth is 0.2, so the way becomes 0.2 long, pointing away from the surface.
    /// </summary>
    private static void Consider(Vector3 apart, float reach, Vector3 otherwise, ref float deepest, ref Vector3 way)
    {
        float distance = apart.Length(), depth = reach - distance;
        if (depth <= deepest)
            return;
        deepest = depth;
        // Points that almost coincide give no reliable direction, so the caller's fallback is
        // used.
        way = (distance > 1e-4f ? apart / distance : otherwise) * depth;
    }

    /// <summary>
    /// The order of the corners decides which side is the front.
    /// </summary>
    private void Add(Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 normal = Vector3.Cross(b - a, c - a);
        float length = normal.Length();
        // The length is twice the triangle's area. A triangle without area has no normal, and
        // dividing by its length would spoil later tests.
        if (length < 1e-8f)
            return;
        if (_faceCount == _faces.Length)
            Array.Resize(ref _faces, _faceCount * 2);
        _faces[_faceCount++] = new Face(a, b, c, normal / length);
    }

    private struct Collector : IColliderVisitor
    {
        public Obstacles Into;
        public CharacterController Character;
        public Box Box;

        public readonly void Visit(Collider collider, ref float length)
        {
            // The shift binds more tightly than the mask: layer 3 tests the bit with value 8.
            if ((PhysicsWorld.LayersCharactersPass & 1 << collider.Owner.Layer) != 0)
                return;

            // Colliders below the character's own object, such as those of its equipment, don't stop it.
            if (collider is CharacterController || !collider.Shape.Bounds.Touches(Box) || collider.Transform.IsBelow(Character.Transform))
                return;

            ref readonly PlacedShape shape = ref collider.Shape;
            switch (shape.Kind)
            {
                case ShapeKind.Round:
                    Into._rounds.Add(shape);
                    break;

                case ShapeKind.Box:
                    for (int i = 0; i < BoxFaces.Count; i++)
                    {
                        BoxFaces.Get(in shape, i, out Vector3 a, out Vector3 b, out Vector3 c);
                        Into.Add(a, b, c);
                    }
                    break;

                case ShapeKind.Mesh:
                    var near = new NearTriangles(Into, in shape);
                    // The mesh's triangles are stored without position, rotation and size, so the
                    // box is taken back through these in reverse order.
                    Box local = Box.Placed(-shape.Position, Quaternion.Identity).Placed(Vector3.Zero, Quaternion.Conjugate(shape.Rotation));
                    // A negative size swaps minimum and maximum: 2 and 4 divided by -2 give -1 and
                    // -2. Box.Around puts them in order again.
                    shape.Triangles!.Visit(Box.Around(local.Min / shape.Size, local.Max / shape.Size), ref near);
                    break;
            }
        }
    }

    /// <summary>
    /// Brings each triangle found in the mesh back to world space: size first, then rotation, then
    /// position. Another order would misplace the corners.
    /// </summary>
    private readonly struct NearTriangles(Obstacles into, in PlacedShape mesh) : ITriangleVisitor
    {
        private readonly MeshCorners _corners = new(mesh.Size);
        private readonly Vector3 _position = mesh.Position;
        private readonly Quaternion _rotation = mesh.Rotation;
        /// <summary>
        /// Spares unrotated meshes three rotations per triangle.
        /// </summary>
        private readonly bool _turned = !mesh.Rotation.IsIdentity;

        public bool Visit(in TriangleTree.Triangle triangle, ref float length)
        {
            _corners.Get(in triangle, out Vector3 a, out Vector3 b, out Vector3 c);
            if (_turned)
            {
                a = Vector3.Transform(a, _rotation);
                b = Vector3.Transform(b, _rotation);
                c = Vector3.Transform(c, _rotation);
            }
            into.Add(a + _position, b + _position, c + _position);
            return true;
        }
    }
}
