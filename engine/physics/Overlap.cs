/*
 * Answers box overlap questions in two stages: the collider trees of PhysicsWorld narrow the
 * search by bounds, then Search tests layer and shape. Solids are visited first, triggers only if
 * the rule allows them. Reading the trees also brings moved colliders up to date.
 */
using System.Numerics;

namespace Engine.Physics;

/// <summary>Finds the colliders that overlap a box.</summary>
public static class Overlap
{
    public static int Box(Vector3 centre, Vector3 halfSize, Quaternion rotation, List<Collider> found, int layers = Cast.AllLayers, TriggerRule triggers = default)
        => Find(PlacedShape.TurnedBox(centre, Vector3.Abs(halfSize), rotation), found, layers, triggers);

    private static int Find(in PlacedShape shape, List<Collider> found, int layers, TriggerRule triggers)
    {
        if (!shape.Bounds.Min.IsFinite() || !shape.Bounds.Max.IsFinite())
        {
            Log.Once(LogLevel.Error, "An overlap question got a number that is not finite; nothing is there");
            return 0;
        }

        // Hits are appended to the caller's list: with 3 entries before and 2 hits, it holds 5 and
        // the result is 2.
        int before = found.Count;
        var search = new Search { Shape = shape, Found = found, Layers = layers };
        PhysicsWorld.Solids.Visit(in shape.Bounds, ref search);
        if (Cast.HitsTriggers(triggers))
            PhysicsWorld.TriggerZones.Visit(in shape.Bounds, ref search);
        return found.Count - before;
    }

    private struct Search : IColliderVisitor
    {
        public PlacedShape Shape;
        public List<Collider> Found;
        public int Layers;

        public readonly void Visit(Collider collider, ref float length)
        {
            // The shift binds before the &, so layer 3 tests the bit of value 8.
            if ((Layers & 1 << collider.Owner.Layer) != 0 && ShapeCasts.Overlaps(in Shape, in collider.Shape))
                Found.Add(collider);
        }
    }
}
