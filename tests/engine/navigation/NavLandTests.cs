using System.Numerics;
using Engine;
using Engine.Navigation;
using Engine.Physics;

namespace Tests;

/// <summary>Ways over flat lands that are made at random: ponds to swim through, walls with gaps, boxes.</summary>
public class NavLandTests : PhysicsFixture
{
    private readonly NavPath _path = new();

    [Fact]
    public void AShoreIsOpenAllAround()
    {
        const int Size = 44;
        for (int seed = 0; seed < 8; seed++)
        {
            var random = new Random(seed);
            var builder = new NavMeshBuilder(new NavBuildSettings());
            var (vertices, indices) = Landscape(Size, (_, _) => 0);
            builder.AddTriangles(vertices, indices);
            for (int i = 0; i < 4; i++)
                AddPond(builder, random, new Vector3(random.NextSingle() * Size, 0, random.NextSingle() * Size));
            NavMesh mesh = builder.Build();

            Vector3 Spot() => new(1 + random.NextSingle() * (Size - 2), 0, 1 + random.NextSingle() * (Size - 2));
            for (int i = 0; i < 1000; i++)
            {
                Vector3 from = Spot(), to = Spot();
                Assert.False(mesh.Ray(from, to, NavAreas.All, out NavHit hit), $"land {seed}: {from} to {to} ends at {hit.Point}");
            }
        }
    }

    private static void AddPond(NavMeshBuilder builder, Random random, Vector3 middle)
    {
        const int Corners = 24;
        var vertices = new Vector3[Corners + 1];
        var indices = new List<int>();
        for (int i = 0; i < Corners; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * i / Corners);
            vertices[i] = middle + new Vector3(sine, 0, cosine) * (4 + random.NextSingle() * 2);
            indices.AddRange([Corners, i, (i + 1) % Corners]);
        }
        vertices[Corners] = middle;
        builder.AddTriangles(vertices, [.. indices], NavAreas.IndexOf("Water"));
    }

    [Theory]
    [InlineData(0.7f, false)]
    [InlineData(1.05f, true)]
    public void AGapIsOpenForWhomItIsWideEnough(float width, bool isOpen)
    {
        var random = new Random(1);
        for (int i = 0; i < 40; i++)
        {
            FrameLoop.Reset();
            float yaw = i % 2 == 0 ? 0 : random.NextSingle() * 90;
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Angles.ToRadians(yaw));
            Vector3 gap = new(6 + random.NextSingle() * 0.2f, 0, 6 + random.NextSingle() * 0.2f), ahead = Vector3.Transform(new Vector3(0, 0, 3), turn);

            var builder = new NavMeshBuilder(new NavBuildSettings());
            var (vertices, indices) = Landscape(12, (_, _) => 0);
            builder.AddTriangles(vertices, indices);
            foreach (int side in new[] { -1, 1 })
            {
                var wall = NewSolid<BoxCollider>(gap + Vector3.Transform(new Vector3(side * (width / 2 + 6), 0, 0), turn));
                wall.Transform.Rotation = turn;
                wall.Size = new Vector3(12, 6, 0.6f);
                builder.AddCollider(wall, NavAreas.Blocked);
            }

            Assert.True(builder.Build().FindPath(gap - ahead, gap + ahead, NavAreas.All, _path));
            Assert.True(_path.Status == NavPathStatus.Complete == isOpen, $"gap {i}, turned by {yaw}");
        }
    }
}
