using System.Numerics;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>
/// Finds the contacts of bodies with the colliders of the scene and with each other, and calls the collision callbacks on both sides.
/// </summary>
internal static class BodyContacts
{
    /// <summary>The distance, in metres, that a body can move into a mesh in one step and still be pushed out again.</summary>
    private const float SafeSinking = 0.05f;

    private sealed class Touch
    {
        public Collider One = null!, Other = null!;
        public bool IsNew, IsSeen;

        /// <summary>The data for the two callbacks. The normals point towards the object that is informed, so they are opposite.</summary>
        public readonly Collision ForOne = new(), ForOther = new();
    }

    private static readonly Dictionary<(Collider, Collider), Touch> s_touches = [];
    private static readonly List<Touch> s_order = [];
    private static readonly Stack<Touch> s_spare = [];

    public static void TouchWorld(World world, Body body, float seconds)
    {
        RigidBody simulated = body.Simulated!;
        int number = 0;
        foreach (Collider collider in body.Colliders)
        {
            if (!collider.IsActiveAndEnabled || collider is MeshCollider || number >= simulated.Shapes.Count)
                continue;

            RigidBodyShape shape = simulated.Shapes[number++];
            shape.CalculateBoundingBox(simulated.Orientation, simulated.Position, out JBoundingBox bounds);
            Vector3 middle = (bounds.Min + bounds.Max).ToVector() / 2;
            Vector3 way = simulated.Velocity.ToVector() * seconds;
            Box near = new Box(bounds.Min.ToVector(), bounds.Max.ToVector()).Grown(0.02f);
            near = near.Joined(new Box(near.Min + way, near.Max + way));

            var search = new Search { World = world, Body = body, Own = collider, Shape = shape, Near = near, Middle = middle, Way = way };
            PhysicsWorld.Solids.Visit(in near, ref search);
        }
    }

    private struct Search : IColliderVisitor
    {
        public World World;
        public Body Body;
        public Collider Own;
        public RigidBodyShape Shape;
        public Box Near;

        /// <summary>
        /// The middle of the shape. The centre of mass isn't used, because it may be so low that it is below the ground after a landing.
        /// </summary>
        public Vector3 Middle;

        /// <summary>The movement of the body in the next step.</summary>
        public Vector3 Way;

        public readonly void Visit(Collider collider, ref float length)
        {
            // The physics library itself handles the contacts between bodies.
            if (collider.Body != null || !collider.Shape.Bounds.Touches(Near) || collider is CharacterController && !Stops(collider))
                return;

            if ((PhysicsWorld.LayersBodiesPass & 1 << collider.Owner.Layer) != 0)
                return;

            ref readonly PlacedShape solid = ref collider.Shape;
            if (solid.Kind != ShapeKind.Mesh)
            {
                Meet(new SolidShape(solid), collider, Vector3.Zero);
                return;
            }
            var triangles = new Triangles(this, collider);
            Box local = Near.Placed(-solid.Position, Quaternion.Identity).Placed(Vector3.Zero, Quaternion.Conjugate(solid.Rotation));
            solid.Triangles!.Visit(Box.Around(local.Min / solid.Size, local.Max / solid.Size), ref triangles);
        }

        /// <summary>
        /// A triangle has no thickness, so a fast body could pass through it. Its contact is therefore registered one step in advance.
        /// </summary>
        public readonly void Foresee(Vector3 a, Vector3 b, Vector3 c, Collider mesh, Vector3 front)
        {
            float approach = -Vector3.Dot(Way, front);
            if (approach <= SafeSinking)
                return;

            RigidBody simulated = Body.Simulated!;
            Quaternion turn = simulated.Orientation.ToQuaternion();
            Shape.SupportMap(Vector3.Transform(-front, Quaternion.Conjugate(turn)).ToJitter(), out JVector local);
            Vector3 nearest = simulated.Position.ToVector() + Vector3.Transform(local.ToVector(), turn);
            float gap = Vector3.Dot(nearest - a, front);
            Vector3 impact = nearest + Way * (gap / approach);
            if (gap <= 0 || approach - gap <= SafeSinking || !IsInside(a, b) || !IsInside(b, c) || !IsInside(c, a))
                return;

            JVector onSolid = (nearest - front * gap).ToJitter();
            World.RegisterContact(mesh.SimulatedId, Shape.ShapeId, World.NullBody, simulated, onSolid, nearest.ToJitter(), front.ToJitter(), default);

            bool IsInside(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, impact - from), front) >= 0;
        }

        private readonly bool Stops(Collider character)
            => (PhysicsWorld.LayersOfSolidCharacters & 1 << character.Owner.Layer) != 0 && !character.Transform.IsBelow(Body.Transform);

        /// <param name="front">The direction of a triangle's front side; zero for shapes that are solid on all sides.</param>
        public readonly void Meet<T>(in T solid, Collider other, Vector3 front) where T : struct, ISupportMappable
        {
            RigidBody simulated = Body.Simulated!;
            if (!NarrowPhase.MprEpa(solid, Shape, simulated.Orientation, simulated.Position, out JVector onSolid, out JVector onBody, out JVector normal, out _))
                return;

            // At the edges between the triangles of a flat surface, the calculated direction may be wrong, so the triangle's own is used.
            if (front != Vector3.Zero)
            {
                float facing = Vector3.Dot(front, normal.ToVector());
                if (facing < 0)
                    return;
                if (facing > 0.7f)
                    normal = front.ToJitter();
            }

            World.RegisterContact(other.SimulatedId, Shape.ShapeId, World.NullBody, simulated, onSolid, onBody, normal, default);
            Note(Own, other, normal.ToVector());
        }
    }

    private readonly struct Triangles(Search search, Collider mesh) : ITriangleVisitor
    {
        private readonly MeshCorners _corners = new(mesh.Shape.Size);

        public bool Visit(in TriangleTree.Triangle triangle, ref float length)
        {
            _corners.Get(in triangle, out Vector3 a, out Vector3 b, out Vector3 c);
            ref readonly PlacedShape shape = ref mesh.Shape;
            a = shape.Position + Vector3.Transform(a, shape.Rotation);
            b = shape.Position + Vector3.Transform(b, shape.Rotation);
            c = shape.Position + Vector3.Transform(c, shape.Rotation);

            Vector3 normal = Vector3.Cross(b - a, c - a).Normalized();
            if (normal == Vector3.Zero || Vector3.Dot(search.Middle - a, normal) <= 0)
                return true;

            search.Meet(new SolidTriangle(a, b, c), mesh, normal);
            search.Foresee(a, b, c, mesh, normal);
            return true;
        }
    }

    /// <summary>Reads the contacts with other bodies that the physics library has found.</summary>
    public static void TouchBodies(Body body)
    {
        if (body.Colliders.Count == 0)
            return;
        foreach (Arbiter arbiter in body.Simulated!.Contacts)
        {
            if (arbiter.Body1 != body.Simulated || arbiter.Body2.Tag is not Body other || other.Colliders.Count == 0)
                continue;
            ref ContactData data = ref arbiter.Handle.Data;
            if ((data.UsageMask & 15) == 0)
                continue;
            ContactData.Contact contact = (data.UsageMask & 1) != 0 ? data.Contact0 : (data.UsageMask & 2) != 0 ? data.Contact1
                : (data.UsageMask & 4) != 0 ? data.Contact2 : data.Contact3;
            Note(body.Colliders[0], other.Colliders[0], -contact.Normal.ToVector());
        }
    }

    private static void Note(Collider one, Collider other, Vector3 normal)
    {
        if (!s_touches.TryGetValue((one, other), out Touch? touch))
        {
            if (!s_spare.TryPop(out touch))
                touch = new Touch();
            touch.One = one;
            touch.Other = other;
            touch.IsNew = true;
            touch.IsSeen = false;
            s_touches[(one, other)] = touch;
            s_order.Add(touch);
        }
        if (!touch.IsSeen)
        {
            touch.IsSeen = true;
            touch.ForOne.Begin(other);
            touch.ForOther.Begin(one);
        }
        touch.ForOne.Add(normal);
        touch.ForOther.Add(-normal);
    }

    public static void Tell()
    {
        for (int i = s_order.Count - 1; i >= 0; i--)
        {
            Touch touch = s_order[i];
            if (touch.IsSeen)
            {
                TellBoth(touch, touch.IsNew ? Callbacks.CollisionEnter : Callbacks.CollisionStay);
                (touch.IsNew, touch.IsSeen) = (false, false);
                continue;
            }

            s_order.RemoveAt(i);
            s_touches.Remove((touch.One, touch.Other));
            TellBoth(touch, Callbacks.CollisionExit);
            (touch.One, touch.Other) = (null!, null!);
            s_spare.Push(touch);
        }
    }

    private static void TellBoth(Touch touch, Callbacks callback)
    {
        Collider one = touch.One, other = touch.Other;
        PhysicsCallbacks.Tell(BodyObject(one), callback, other, touch.ForOne);
        PhysicsCallbacks.Tell(BodyObject(other), callback, one, touch.ForOther);
    }

    // For a collider that belongs to a body, the callbacks are called on the body's object.
    private static SceneObject BodyObject(Collider collider) => collider.Body.IsAlive() ? collider.Body.Owner : collider.Owner;
}
