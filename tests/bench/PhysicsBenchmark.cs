/*
 * Measures the engine's ray casts, sphere casts and character steps on a large triangle landscape,
 * and then the same casts made directly with Jitter2. Run fills the shared arrays of starts and
 * directions first, since all the measurements read them, and builds the ground collider before
 * anything is cast. MeasureLibrary makes its own world from the same vertices and indices, so both
 * sides answer the same questions. Times are given per cast or step, in microseconds.
 */
using System.Numerics;
using Engine;
using Engine.Physics;
using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Bench;

/// <summary>Casts on a landscape of 200,000 triangles, beside the physics library's own casts on the same data.</summary>
public sealed class PhysicsBenchmark : IBenchmark
{
    /// <summary>
    /// Calls is both the length of the arrays and the number by which times are divided, so a
    /// measured action has to do exactly that many casts or steps.
    /// </summary>
    private const int Size = 316, Calls = 2000;
    private const float Cell = 1.5f;

    private readonly Vector3[] _starts = new Vector3[Calls];
    private readonly Vector3[] _ways = new Vector3[Calls];

    public void Run(Figures figures)
    {
        FrameLoop.Reset();
        var (vertices, indices) = BenchLand.Make(Size, Cell);
        // The fixed seed gives the same starts and directions on each run, which keeps the figures
        // comparable.
        var random = new Random(3);
        for (int i = 0; i < Calls; i++)
        {
            float x = 10 + random.NextSingle() * 450, z = 10 + random.NextSingle() * 450;
            _starts[i] = new Vector3(x, BenchLand.Height(x, z) + 2, z);
            // The fixed -0.3 tilts each direction downwards and also keeps the vector from being
            // zero, which Normalize could not handle.
            _ways[i] = Vector3.Normalize(new Vector3(random.NextSingle() * 2 - 1, -0.3f, random.NextSingle() * 2 - 1));
        }

        var ground = new SceneObject("ground").AddComponent<MeshCollider>();
        // The collider stays in place after this measurement; the casts and the walk below need it
        // as their ground.
        figures.Add("build a collider of 200,000 triangles", Figures.Milliseconds(() => ground.SetTriangles(vertices, indices), 5), "ms");
        MeasureCasts(figures);
        MeasureWalk(figures);
        MeasureLibrary(figures, vertices, indices);

        var (some, corners) = BenchLand.Make(39, 1);
        // Builds the tree alone, without a collider or scene object around it.
        figures.Add("build a collider of 3,000 triangles", Figures.Milliseconds(() => _ = new TriangleTree(some, corners)), "ms", "< 1");
        FrameLoop.Reset();
    }

    private void MeasureCasts(Figures figures)
    {
        void Down()
        {
            foreach (Vector3 start in _starts)
                Cast.Ray(start, -Vector3.UnitY, out _, 2000);
        }
        void Ahead()
        {
            for (int i = 0; i < Calls; i++)
                Cast.Ray(_starts[i], _ways[i], out _, 100);
        }
        void BallDown()
        {
            foreach (Vector3 start in _starts)
                Cast.Sphere(start, 0.3f, -Vector3.UnitY, out _, 2000);
        }
        void BallAhead()
        {
            for (int i = 0; i < Calls; i++)
                Cast.Sphere(_starts[i], 0.3f, _ways[i], out _, 100);
        }
        AddMicroseconds(figures, "ray down, 200,000 triangles", Down, "< 2");
        AddMicroseconds(figures, "ray ahead 100 m", Ahead, "< 2");
        AddMicroseconds(figures, "sphere down, 200,000 triangles", BallDown, "< 5");
        AddMicroseconds(figures, "sphere ahead 100 m", BallAhead, "< 5");
        // Four loops of 2,000 casts make the 8,000 in the name.
        figures.Add("allocated by 8,000 casts", Figures.BytesAllocated(() => { Down(); Ahead(); BallDown(); BallAhead(); }), "bytes", "0");
    }

    private void MeasureWalk(Figures figures)
    {
        var walker = new SceneObject("walker").AddComponent<CharacterController>();
        walker.Radius = 0.3f;
        walker.Height = 1.8f;
        // Half of the height, so the body stands on the object's origin instead of being centred
        // on it.
        walker.Centre = new Vector3(0, 0.9f, 0);
        walker.SlopeLimit = 80;
        void Walk()
        {
            for (int i = 0; i < Calls; i++)
            {
                // Puts the walker back on a known start every 50 steps, so 2,000 steps use 40
                // starts (0, 50, up to 1950). In between it asks for up to 5 units in x and 2.5 in
                // z.
                if (i % 50 == 0)
                    walker.Transform.Position = _starts[i];
                // The downward part presses the walker towards the ground on each step, so the
                // ground is part of what is measured.
                walker.Move(new Vector3(0.1f, -0.32f, 0.05f));
            }
        }
        AddMicroseconds(figures, "step of a character", Walk, "< 20");
        figures.Add("allocated by 2,000 steps", Figures.BytesAllocated(Walk), "bytes", "0");
    }

    private void MeasureLibrary(Figures figures, Vector3[] vertices, int[] indices)
    {
        // Also called inside the timed loops below, so the library's figures include this small
        // conversion.
        static JVector J(Vector3 v) => new(v.X, v.Y, v.Z);

        using var world = new World();
        var triangles = new JTriangle[indices.Length / 3];
        // Three indices in a row form a triangle: triangle 1 takes indices 3, 4 and 5.
        for (int i = 0; i < triangles.Length; i++)
            triangles[i] = new JTriangle(J(vertices[indices[i * 3]]), J(vertices[indices[i * 3 + 1]]), J(vertices[indices[i * 3 + 2]]));
        RigidBody body = world.CreateRigidBody();
        body.MotionType = MotionType.Static;
        body.AddShapes(TriangleShape.CreateAllShapes(new TriangleMesh(triangles, false)), MassInertiaUpdateMode.Preserve);
        world.Step(0.01f, false);

        AddMicroseconds(figures, "  the library's own ray down", () =>
        {
            foreach (Vector3 start in _starts)
                world.DynamicTree.RayCast(J(start), J(-Vector3.UnitY), 2000, null, null, out _, out _, out _);
        });
        AddMicroseconds(figures, "  the library's own ray ahead", () =>
        {
            for (int i = 0; i < Calls; i++)
                world.DynamicTree.RayCast(J(_starts[i]), J(_ways[i]), 100, null, null, out _, out _, out _);
        });
        AddMicroseconds(figures, "  the library's own sphere down", () =>
        {
            foreach (Vector3 start in _starts)
                world.DynamicTree.SweepCastSphere(0.3f, J(start), J(-Vector3.UnitY), 2000, null, null, out _, out _, out _, out _, out _);
        });
        AddMicroseconds(figures, "  the library's own sphere ahead", () =>
        {
            for (int i = 0; i < Calls; i++)
                world.DynamicTree.SweepCastSphere(0.3f, J(_starts[i]), J(_ways[i]), 100, null, null, out _, out _, out _, out _, out _);
        });
    }

    /// <summary>
    /// Nanoseconds are divided by 1000 to give microseconds. Without a goal the figure is only for
    /// comparison, as with the library's own casts.
    /// </summary>
    private static void AddMicroseconds(Figures figures, string name, Action action, string goal = "")
        => figures.Add(name, Figures.Nanoseconds(Calls, action, 15) / 1000, "µs", goal);
}
