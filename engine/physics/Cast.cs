/*
 * Finds what a ray, sphere or box meets as it moves in a straight line through the physics world.
 * The public methods describe the moving shape in a Moving, and Nearest or All prepares it and
 * sweeps the tree of solids, then the tree of trigger zones if the rule allows it. The trees pick
 * candidates by their boxes, and a visitor passes each one to Moving.Meets for the exact test. In
 * a nearest search the visitor lets the remaining length shrink with each hit, while the search
 * for all hits leaves it alone. Prepare must come before the sweep, because it normalizes the
 * direction.
 */
using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// Moves rays, spheres and boxes through the world and finds the colliders that they hit. Colliders that already overlap the start are ignored, and
/// so is the back of triangles. When a number is NaN or infinite, nothing is hit.
/// </summary>
public static class Cast
{
    public const int AllLayers = ~0;

    /// <summary>
    /// Longer casts, including those with the default infinite length, are cut to this, so the
    /// shape tests always get a finite length.
    /// </summary>
    private const float Longest = 1e7f;

    /// <summary>Finds the nearest collider on a ray.</summary>
    public static bool Ray(Vector3 origin, Vector3 direction, out CastHit hit, float length = float.PositiveInfinity, int layers = AllLayers, TriggerRule triggers = default)
        => Nearest(new Moving { Origin = origin, Direction = direction, Layers = layers }, length, triggers, out hit);

    public static bool Ray(Ray ray, out CastHit hit, float length = float.PositiveInfinity, int layers = AllLayers, TriggerRule triggers = default)
        => Ray(ray.Origin, ray.Direction, out hit, length, layers, triggers);

    /// <summary>Finds the nearest collider that a moving sphere hits.</summary>
    public static bool Sphere(Vector3 origin, float radius, Vector3 direction, out CastHit hit, float length = float.PositiveInfinity, int layers = AllLayers, TriggerRule triggers = default)
        => Nearest(new Moving { Origin = origin, Direction = direction, Radius = radius, Layers = layers }, length, triggers, out hit);

    /// <summary>Finds the nearest collider that a moving box hits.</summary>
    public static bool Box(Vector3 centre, Vector3 halfSize, Quaternion rotation, Vector3 direction, out CastHit hit, float length = float.PositiveInfinity,
        int layers = AllLayers, TriggerRule triggers = default)
        => Nearest(new Moving { Origin = centre, Direction = direction, IsBox = true, HalfSize = Vector3.Abs(halfSize), Rotation = rotation, Layers = layers }, length, triggers, out hit);

    /// <summary>Adds every collider on a ray to a list. Each appears once; they are not sorted.</summary>
    public static int RayAll(Vector3 origin, Vector3 direction, List<CastHit> hits, float length = float.PositiveInfinity, int layers = AllLayers, TriggerRule triggers = default)
        => All(new Moving { Origin = origin, Direction = direction, Layers = layers }, length, triggers, hits);

    /// <summary>A ray that ignores the body from which it comes, triggers, characters and the layers that bodies pass through.</summary>
    internal static bool RayPast(Body? own, Vector3 origin, Vector3 direction, float length, out CastHit hit)
        => Nearest(new Moving { Origin = origin, Direction = direction, Layers = AllLayers & ~PhysicsWorld.LayersBodiesPass, Own = own }, length, TriggerRule.Ignore, out hit);

    private static bool Nearest(Moving moving, float length, TriggerRule triggers, out CastHit hit)
    {
        hit = default;
        if (!moving.Prepare(length))
            return false;

        var search = new NearestHit { Moving = moving };
        length = MathF.Min(length, Longest);
        Vector3 reach = moving.Reach;
        PhysicsWorld.Solids.Sweep(moving.Origin, moving.Direction, reach, ref search, ref length);
        // The length goes in as the solids left it. After a solid hit at 5, a trigger zone whose
        // box is entered at 7 is skipped.
        if (HitsTriggers(triggers))
            PhysicsWorld.TriggerZones.Sweep(moving.Origin, moving.Direction, reach, ref search, ref length);

        // Without a collider, length is still only the limit of the search and not the distance of
        // a hit.
        if (search.Collider == null)
            return false;
        hit = moving.HitAt(length, search.Normal, search.Collider);
        return true;
    }

    private static int All(Moving moving, float length, TriggerRule triggers, List<CastHit> hits)
    {
        if (!moving.Prepare(length))
            return 0;

        // The list isn't cleared, so entries from earlier casts stay and the result counts only
        // the new ones.
        int before = hits.Count;
        var search = new AllHits { Moving = moving, Hits = hits };
        length = MathF.Min(length, Longest);
        Vector3 reach = moving.Reach;
        PhysicsWorld.Solids.Sweep(moving.Origin, moving.Direction, reach, ref search, ref length);
        if (HitsTriggers(triggers))
            PhysicsWorld.TriggerZones.Sweep(moving.Origin, moving.Direction, reach, ref search, ref length);
        return hits.Count - before;
    }

    /// <summary>
    /// Since &amp;&amp; binds before ||, Hit always counts, AsWorldSays follows the world's setting
    /// and Ignore gives false.
    /// </summary>
    internal static bool HitsTriggers(TriggerRule rule) => rule == TriggerRule.Hit || rule == TriggerRule.AsWorldSays && PhysicsWorld.CastsHitTriggers;

    /// <summary>The ray, sphere or box that is moving.</summary>
    private struct Moving
    {
        public Vector3 Origin, Direction, HalfSize;
        public Quaternion Rotation;
        public float Radius;
        public bool IsBox;
        public int Layers;
        public Body? Own;

        /// <summary>
        /// Half the size of an upright box around the shape, by which the tree enlarges its own
        /// boxes. It is zero for a ray, whose Radius is never set.
        /// </summary>
        public readonly Vector3 Reach => IsBox ? new Box(-HalfSize, HalfSize).Placed(Vector3.Zero, Rotation).Max : new Vector3(Radius);

        /// <summary>
        /// Changes Direction in place, so it has to run before the struct is copied into a visitor.
        /// An infinite length passes, because the callers cap it afterwards, but NaN doesn't.
        /// </summary>
        public bool Prepare(float length)
        {
            if (!Origin.IsFinite() || !Direction.IsFinite() || !HalfSize.IsFinite() || !float.IsFinite(Radius) || float.IsNaN(length)
                || IsBox && !float.IsFinite(Rotation.LengthSquared()))
            {
                Log.Once(LogLevel.Error, "A cast got a number that is not finite; it meets nothing");
                return false;
            }
            // With a direction of length one, length is a true distance: (0, 0, 5) becomes (0, 0,
            // 1). A length or radius of zero is still valid.
            Direction = Direction.Normalized();
            return Direction != Vector3.Zero && length >= 0 && Radius >= 0;
        }

        public readonly bool Meets(Collider collider, ref float length, out Vector3 normal)
        {
            normal = default;
            // The shift comes before the &, so layer 3 tests bit 8 of the mask. Characters are
            // skipped only when Own is set.
            if ((Layers & 1 << collider.Owner.Layer) == 0 || Own != null && (collider.Body == Own || collider is CharacterController))
                return false;
            return IsBox
                ? ShapeCasts.TurnedBox(in collider.Shape, Origin, HalfSize, Rotation, Direction, ref length, out normal)
                : ShapeCasts.Ball(in collider.Shape, Origin, Direction, Radius, ref length, out normal);
        }

        /// <summary>
        /// Goes from the shape's centre at the moment of contact back against the normal. A sphere
        /// of radius 0.5 that falls from height 10 to a floor at 0 moves 9.5, and 0.5 less gives a
        /// point at height 0.
        /// </summary>
        public readonly CastHit HitAt(float distance, Vector3 normal, Collider collider) => new()
        {
            Point = Origin + Direction * distance - (IsBox ? TowardsContact(normal) : normal * Radius),
            Normal = normal,
            Distance = distance,
            Collider = collider,
        };

        // Returns the corner of the box that touches the surface, or the middle of the edge or side that does.
        private readonly Vector3 TowardsContact(Vector3 normal)
        {
            // In the box's own space the sign of each part of the normal picks a side. Parts near
            // zero leave that axis in the middle: with half size (1, 2, 3) and normal (0, 1, 0)
            // the result is (0, 2, 0), which the caller subtracts to reach the middle of the
            // underside.
            Vector3 own = Vector3.Transform(normal, Quaternion.Conjugate(Rotation)), deepest = default;
            for (int axis = 0; axis < 3; axis++)
                if (MathF.Abs(own[axis]) > 1e-3f)
                    deepest[axis] = MathF.CopySign(HalfSize[axis], own[axis]);
            return Vector3.Transform(deepest, Rotation);
        }
    }

    private struct NearestHit : IColliderVisitor
    {
        public Moving Moving;
        public Collider? Collider;
        public Vector3 Normal;

        /// <summary>
        /// The length is handed straight on, so each hit limits the rest of the search and a later
        /// one can replace the earlier.
        /// </summary>
        public void Visit(Collider collider, ref float length)
        {
            if (Moving.Meets(collider, ref length, out Vector3 normal))
                (Collider, Normal) = (collider, normal);
        }
    }

    private struct AllHits : IColliderVisitor
    {
        public Moving Moving;
        public List<CastHit> Hits;

        public readonly void Visit(Collider collider, ref float length)
        {
            // Works on a copy, because a shorter length would make the tree skip colliders behind
            // this one.
            float distance = length;
            if (Moving.Meets(collider, ref distance, out Vector3 normal))
                Hits.Add(Moving.HitAt(distance, normal, collider));
        }
    }
}
