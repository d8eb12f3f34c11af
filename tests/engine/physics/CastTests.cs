/*
 * Compares rays, swept balls and swept boxes with independent answers: distance functions, overlap
 * queries or heights known beforehand. The random tests build one solid per case, cast at it and
 * check place, distance and normal of the hit; fixed seeds make a failing case repeatable. March
 * and Closest work the expected result out from the distance function alone. The remaining tests
 * pin down rules: what starts inside or comes from behind, masks, triggers, and colliders that
 * move, shrink or lose their place.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Physics;

namespace Tests;

public class CastTests : PhysicsFixture
{
    [Theory]
    [InlineData("box", 0)]
    [InlineData("box", 0.4f)]
    [InlineData("ball", 0)]
    [InlineData("ball", 0.4f)]
    [InlineData("capsule", 0)]
    [InlineData("capsule", 0.4f)]
    [InlineData("mesh", 0)]
    [InlineData("mesh", 0.4f)]
    public void BallsAndRaysStopWhereTheSurfaceIs(string kind, float radius)
    {
        var random = new Random(7);
        int hits = 0;
        for (int i = 0; i < 400; i++)
        {
            // Each case needs a world with only its own solid, since the distance function knows
            // of no other.
            FrameLoop.Reset();
            var (solid, distance) = RandomSolid(kind, random);
            Vector3 origin = RandomVector(random) * 12, aim = RandomVector(random) * 2.5f;
            // Leaves out starts that touch the solid already, where March would answer 0 but a
            // cast ignores it.
            if (distance(origin) <= radius + 0.01f)
                continue;

            Vector3 direction = Vector3.Normalize(aim - origin);
            // March returns the full length of 40 for a miss, so "expected < 40" means a hit; in
            // the condition below it is evaluated before the "!=".
            float expected = March(distance, origin, direction, radius, 40);
            bool hit = radius == 0
                ? Cast.Ray(origin, direction, out CastHit met, 40)
                : Cast.Sphere(origin, radius, direction, out met, 40);

            // What only brushes by may go either way.
            if (hit != expected < 40)
            {
                // A disagreement is accepted only if the path passes within 0.002 of just touching
                // the surface.
                Assert.True(Closest(distance, origin, direction, 40) - radius is > -2e-3f and < 2e-3f, $"case {i}: hit {hit}, expected {expected}");
                continue;
            }
            if (!hit)
                continue;

            hits++;
            Assert.Same(solid, met.Collider);
            Assert.Equal(expected, met.Distance, 0.01f);
            // The point is where the surface is touched, also for a ball, whose centre is then
            // still a radius away.
            Assert.Equal(0, distance(met.Point), 2e-3f);
            Assert.Equal(1, met.Normal.Length(), 1e-3f);
            Assert.True(Vector3.Dot(met.Normal, direction) < 0);
            // Going 0.2 out along the normal must gain the full 0.2 of distance; a tilted normal
            // would gain less.
            Assert.Equal(0.2f, distance(met.Point + met.Normal * 0.2f), 5e-3f);
        }
        // Cases may be skipped above, so this makes sure that enough of them were really compared.
        Assert.True(hits > 100);
    }

    [Theory]
    [InlineData("box")]
    [InlineData("ball")]
    [InlineData("capsule")]
    [InlineData("mesh")]
    public void BoxesStopAtTheFirstTouch(string kind)
    {
        var random = new Random(11);
        var found = new List<Collider>();
        int hits = 0;
        for (int i = 0; i < 300; i++)
        {
            FrameLoop.Reset();
            RandomSolid(kind, random);
            Vector3 origin = RandomVector(random) * 12, half = new(0.3f, 0.7f, 0.5f);
            Quaternion turn = RandomTurn(random);
            Vector3 direction = Vector3.Normalize(RandomVector(random) * 2 - origin);
            // A box that overlaps at the start has no first touch to find, so those cases are left
            // out along with the misses.
            if (Overlap.Box(origin, half, turn, found) > 0 || !Cast.Box(origin, half, turn, direction, out CastHit met, 40))
                continue;

            hits++;
            found.Clear();
            // Brackets the touch: just before the reported distance the box is free, and just
            // beyond it overlaps the solid.
            Assert.Equal(0, Overlap.Box(origin + direction * (met.Distance - 0.01f), half, turn, found));
            Assert.Equal(1, Overlap.Box(origin + direction * (met.Distance + 0.03f), half, turn, found));
            found.Clear();
        }
        Assert.True(hits > 80);
    }

    [Fact]
    public void NoRayFallsThroughALandscape()
    {
        // The ground is placed far from the origin, so the casts also have to convert between
        // world and mesh coordinates.
        var (vertices, indices) = Landscape(60, (x, z) => MathF.Sin(x * 0.3f) * MathF.Cos(z * 0.2f) * 3);
        var ground = NewSolid<MeshCollider>(new Vector3(500, 20, -300));
        ground.SetTriangles(vertices, indices);

        // Rays a quarter of a cell apart, 241 each way, including the outermost edges of the mesh.
        for (int x = 0; x <= 240; x++)
            for (int z = 0; z <= 240; z++)
            {
                // Every fourth ray goes exactly through a corner or along an edge.
                var from = new Vector3(500 + x * 0.25f, 1020, -300 + z * 0.25f);
                Assert.True(Cast.Ray(from, -Vector3.UnitY, out CastHit hit, 2000), $"{x}, {z}");
                // Only the corners lie on the formula, as the triangles between them are flat. The
                // integer division is exact here because x and z are multiples of 4.
                if (x % 4 == 0 && z % 4 == 0)
                    Assert.Equal(20 + MathF.Sin(x / 4 * 0.3f) * MathF.Cos(z / 4 * 0.2f) * 3, hit.Point.Y, 1e-3f);
            }
    }

    [Fact]
    public void StartsInsideFacesFromBehindAndMasksAreHonoured()
    {
        ExpectError("not finite");
        var box = NewSolid<BoxCollider>(Vector3.Zero);
        box.Size = new Vector3(4);
        var floor = NewSolid<MeshCollider>(new Vector3(0, -5, 0));

        // Triangles without an area or a place are left out, the others count.
        floor.SetTriangles([new(-5, 0, -5), new(-5, 0, 5), new(5, 0, 5), new(5, 0, -5), new(float.NaN)], [0, 0, 1, 0, 1, 2, 3, 4, 1, 0, 2, 3]);
        // Of the four triangles 0-0-1 has no area and 3-4-1 uses the corner that is not a number;
        // 0-1-2 and 0-2-3 remain.
        Assert.Equal(2, floor.Triangles.Count);
        floor.Owner.Layer = 9;

        // The ray starts within the box, which reaches 2 units each way, and must pass out of it
        // unhindered.
        Assert.True(Cast.Ray(Vector3.Zero, -Vector3.UnitY, out CastHit hit));
        Assert.Same(floor, hit.Collider);
        // The ball is 0.2 from the side of the box with a radius of 0.3, so it overlaps at the
        // start and ignores the box just as the ray does. It stops a radius above the floor, after
        // 5 - 0.3.
        Assert.True(Cast.Sphere(new Vector3(2.2f, 0, 0), 0.3f, -Vector3.UnitY, out hit));
        Assert.Same(floor, hit.Collider);
        Assert.Equal(4.7f, hit.Distance, 1e-4f);

        // The floor faces upwards and lets the ray through from below. With the mask for layer 9
        // only the floor is left, and so nothing is hit.
        Assert.True(Cast.Ray(new Vector3(0, -8, 0), Vector3.UnitY, out hit));
        Assert.Same(box, hit.Collider);
        Assert.False(Cast.Ray(new Vector3(0, -8, 0), Vector3.UnitY, out _, layers: 1 << 9));
        // The top of the box is 6 away, just out of reach.
        Assert.False(Cast.Ray(new Vector3(0, 8, 0), -Vector3.UnitY, out _, length: 5.9f));

        box.IsTrigger = true;
        var up = new Vector3(0, 8, 0);
        Assert.True(Cast.Ray(up, -Vector3.UnitY, out hit) && hit.Collider == box);
        Assert.True(Cast.Ray(up, -Vector3.UnitY, out hit, triggers: TriggerRule.Ignore) && hit.Collider == floor);
        Assert.Equal(2, Cast.RayAll(up, -Vector3.UnitY, []));
        // A start that is not a number or a direction without length is a miss, not an exception.
        Assert.False(Cast.Ray(new Vector3(float.NaN, 0, 0), -Vector3.UnitY, out _));
        Assert.False(Cast.Ray(up, Vector3.Zero, out _));
    }

    [Fact]
    public void MovedObjectsAreHitAtTheirNewPlaceAtOnce()
    {
        var lift = new SceneObject("lift");
        var platform = NewSolid<BoxCollider>(Vector3.Zero);
        platform.Transform.SetParent(lift.Transform, keepWorldPlace: false);
        for (int i = 1; i < 50; i++)
        {
            // Only the parent moves and no frame runs before the cast, so the query itself has to
            // notice that the child has moved too.
            lift.Transform.Position = new Vector3(i * 10, i, 0);
            Assert.True(Cast.Ray(new Vector3(i * 10, 100, 0), -Vector3.UnitY, out CastHit hit));
            Assert.Equal(i + 0.5f, hit.Point.Y, 1e-4f);
            // The place it left, 10 units back, must be empty.
            Assert.False(Cast.Ray(new Vector3(i * 10 - 10, 100, 0), -Vector3.UnitY, out _));
        }

        platform.Enabled = false;
        Assert.False(Cast.Ray(new Vector3(490, 100, 0), -Vector3.UnitY, out _));
        // Switched on again so that the last miss is owed to the destruction alone.
        platform.Enabled = true;
        lift.DestroyNow();
        Assert.False(Cast.Ray(new Vector3(490, 100, 0), -Vector3.UnitY, out _));
    }

    [Fact]
    public void CollidersBelowAnimatedBonesAreHitWhereTheyStandNow()
    {
        // So many that several threads pose them.
        var colliders = new List<BoxCollider>();
        var rise = new AnimationClip("rise") { Loops = true };
        // Rises 100 units a second, so 60 frames of 0.1 end near 600, before the clip loops at 10
        // seconds.
        rise.SetCurve("bone", "localPosition.y", Curve.Linear(0, 0, 10, 1000));
        for (int i = 0; i < 400; i++)
        {
            var rider = new SceneObject("rider");
            rider.Transform.Position = new Vector3(i * 3, 0, 0);
            var bone = new SceneObject("bone", rider.Transform);
            colliders.Add(bone.AddComponent<BoxCollider>());
            var player = rider.AddComponent<ClipPlayer>();
            player.DefaultClip = rise;
            player.Play();
        }

        for (int frame = 0; frame < 60; frame++)
        {
            FrameLoop.RunFrame(0.1);
            // Has the physics look up the colliders in every frame; places kept from an earlier
            // one would fail the check at the end.
            Cast.Ray(Vector3.Zero, Vector3.UnitY, out _);
        }
        Assert.All(colliders, collider =>
        {
            var place = collider.Transform.Position;
            Assert.True(place.Y > 500);
            // The ray starts 1 above the centre and is 1 long, so it hits only if the collider is
            // where its transform says.
            Assert.True(Cast.Ray(place + Vector3.UnitY, -Vector3.UnitY, out CastHit hit, 1) && hit.Collider == collider);
        });
    }

    /// <summary>
    /// Walks along the ray by the free distance each time. Nothing can be nearer than that, so no
    /// step jumps through the surface. Returns the length itself when nothing is met.
    /// </summary>
    private static float March(Func<Vector3, float> distance, Vector3 origin, Vector3 direction, float radius, float length)
    {
        float at = 0;
        while (at < length)
        {
            float free = distance(origin + direction * at) - radius;
            if (free < 1e-4f)
                return at;
            at += free;
        }
        return length;
    }

    /// <summary>
    /// Samples the path every 0.001, some 40000 times for a length of 40, so it is called only when
    /// cast and March disagree.
    /// </summary>
    private static float Closest(Func<Vector3, float> distance, Vector3 origin, Vector3 direction, float length)
    {
        float closest = float.MaxValue;
        for (float at = 0; at < length; at += 0.001f)
            closest = MathF.Min(closest, distance(origin + direction * at));
        return closest;
    }

    /// <summary>The search for the ground would otherwise return a height that is not a number.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatHasShrunkToNothingIsHitWhereItIs(bool isBall)
    {
        var place = new Vector3(1, 2, 3);
        RoundCollider solid = isBall ? NewSolid<SphereCollider>(place) : NewSolid<CapsuleCollider>(place);
        solid.Transform.LocalScale = Vector3.Zero;
        Assert.True(Cast.Ray(place + Vector3.UnitY * 3, -Vector3.UnitY, out CastHit hit));
        // The solid is now a single point, so the hit is the point itself, and the normal, which
        // no surface can give, looks back along the ray.
        Assert.Equal((place, Vector3.UnitY), (hit.Point, hit.Normal));
    }

    [Fact]
    public void AColliderWithoutAPlaceHidesNoOther()
    {
        ExpectError("no finite place");
        for (int i = 0; i < 8; i++)
            NewSolid<BoxCollider>(new Vector3(i * 3, 0, 0));
        var lost = NewSolid<BoxCollider>(new Vector3(30, 0, 0));
        foreach (float odd in new[] { float.NaN, float.PositiveInfinity })
        {
            // A place without a number or without an end must not spoil the search for the eight
            // sound boxes.
            lost.Transform.Position = new Vector3(odd, 0, 0);
            for (int i = 0; i < 8; i++)
                Assert.True(Cast.Ray(new Vector3(i * 3, 10, 0), -Vector3.UnitY, out _));
        }
        // The collider is only out of reach while its place is odd; with a finite one it must be
        // found again.
        lost.Transform.Position = new Vector3(30, 0, 0);
        Assert.True(Cast.Ray(new Vector3(30, 10, 0), -Vector3.UnitY, out CastHit hit));
        Assert.Same(lost, hit.Collider);
    }
}
