/*
 * Gives derived physics tests a reset engine and ready-made solids to check against arithmetic.
 * FrameLoop is reset in the constructor and again on disposal, and xUnit builds one instance per
 * test case, so a test starts and ends with no scene left over. RandomSolid pairs a collider with
 * a distance function that is worked out from the same random numbers and never asks the collider,
 * so the two answers are independent. BoxMesh and Landscape supply triangle lists, and passing a
 * seeded Random makes a failing case repeatable.
 */
using System.Numerics;
using Engine;
using Engine.Physics;

namespace Tests;

/// <summary>A fresh world, and solids whose distance is also known by plain formulas.</summary>
public abstract class PhysicsFixture : IDisposable
{
    protected PhysicsFixture() => FrameLoop.Reset();

    public void Dispose()
    {
        FrameLoop.Reset();
        GC.SuppressFinalize(this);
    }

    protected static T NewSolid<T>(Vector3 position, string name = "solid") where T : Collider, new()
    {
        var o = new SceneObject(name);
        o.Transform.Position = position;
        return o.AddComponent<T>();
    }

    /// <summary>
    /// The random numbers are drawn in a fixed order before the kind is looked at, so one seed
    /// gives the same place, turn and half sizes for each kind. Inside a ball or capsule the
    /// distance is negative, while for the box kinds it is 0.
    /// </summary>
    protected static (Collider Solid, Func<Vector3, float> Distance) RandomSolid(string kind, Random random)
    {
        Vector3 place = RandomVector(random);
        Quaternion turn = RandomTurn(random);
        Vector3 half = new(0.5f + random.NextSingle() * 2, 0.5f + random.NextSingle() * 2, 0.5f + random.NextSingle() * 2);
        // Undoes the turn about the solid's centre. The conjugate is the inverse here because the
        // quaternion has unit length.
        Vector3 Local(Vector3 p) => Vector3.Transform(p - place, Quaternion.Conjugate(turn));
        float ToBox(Vector3 p) => Vector3.Max(Vector3.Abs(Local(p)) - half, Vector3.Zero).Length();

        Collider solid;
        Func<Vector3, float> distance;
        switch (kind)
        {
            case "ball":
                solid = NewSolid<SphereCollider>(place);
                ((SphereCollider)solid).Radius = half.X;
                distance = p => Vector3.Distance(p, place) - half.X;
                break;
            case "capsule":
                solid = NewSolid<CapsuleCollider>(place);
                ((CapsuleCollider)solid).Radius = half.X;
                ((CapsuleCollider)solid).Height = 2 * (half.X + half.Y);
                // Measures to the nearest point of the core segment, then takes off the radius.
                // Height includes both round ends: radius 1 and half.Y 0.5 give height 3.
                distance = p => Vector3.Distance(Local(p), new Vector3(0, Math.Clamp(Local(p).Y, -half.Y, half.Y), 0)) - half.X;
                break;
            case "mesh":
                // A box too, its size coming from a mirrored scale.
                solid = NewSolid<MeshCollider>(place);
                var (vertices, indices) = BoxMesh();
                ((MeshCollider)solid).SetTriangles(vertices, indices);
                // The mesh reaches from −1 to 1, so a scale of half yields the wanted half sizes.
                // The negative X turns the winding of the triangles inside out without changing
                // the shape.
                solid.Transform.LocalScale = new Vector3(-half.X, half.Y, half.Z);
                distance = ToBox;
                break;
            default:
                solid = NewSolid<BoxCollider>(place);
                ((BoxCollider)solid).Size = half * 2;
                distance = ToBox;
                break;
        }
        solid.Transform.Rotation = turn;
        return (solid, distance);
    }

    /// <summary>A box from −1 to 1, its sides facing out.</summary>
    protected static (Vector3[], int[]) BoxMesh()
    {
        var vertices = new Vector3[8];
        // Each bit of i picks a side on one axis: i = 5 is binary 101 and gives (1, −1, 1).
        for (int i = 0; i < 8; i++)
            vertices[i] = new Vector3((i & 1) * 2 - 1, (i >> 1 & 1) * 2 - 1, (i >> 2 & 1) * 2 - 1);
        return (vertices, [0, 2, 3, 0, 3, 1, 4, 5, 7, 4, 7, 6, 0, 1, 5, 0, 5, 4, 2, 6, 7, 2, 7, 3, 0, 4, 6, 0, 6, 2, 1, 3, 7, 1, 7, 5]);
    }

    protected static (Vector3[] Vertices, int[] Indices) Landscape(int size, Func<float, float, float> height)
    {
        var vertices = new Vector3[(size + 1) * (size + 1)];
        for (int z = 0, i = 0; z <= size; z++)
            for (int x = 0; x <= size; x++, i++)
                vertices[i] = new Vector3(x, height(x, z), z);

        var indices = new List<int>();
        for (int z = 0; z < size; z++)
            for (int x = 0; x < size; x++)
            {
                // With size 2, the cell x = 1, z = 1 has a = 4 and b = 7, giving triangles 4, 7, 8
                // and 4, 8, 5.
                int a = z * (size + 1) + x, b = a + size + 1;
                indices.AddRange([a, b, b + 1, a, b + 1, a + 1]);
            }
        return (vertices, [.. indices]);
    }

    protected static Vector3 RandomVector(Random random) =>
        new(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1);

    protected static Quaternion RandomTurn(Random random) =>
        Quaternion.CreateFromYawPitchRoll(random.NextSingle() * 6, random.NextSingle() * 6, random.NextSingle() * 6);
}
