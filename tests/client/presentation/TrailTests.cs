/*
 * Moves a blade one unit a frame for twenty frames at 60 frames a second and checks the mesh of
 * its trail, then hides, moves and enlarges the blade to see that the trail restarts without its
 * old path.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;
using Zk.Trail;

namespace Tests;

/// <summary>The ribbon behind a moving edge.</summary>
public sealed class TrailTests
{
    /// <summary>
    /// Three vertices a row, twelve indices between rows: 0.2 s is 12 frames, so 36 vertices and 11
    /// × 12 = 132 indices; 0.01 s, less than a frame, still gives 4 rows.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 36, 132)]
    [InlineData(0.01f, 12, 36)]
    public void TheRibbonBeginsAtTheEdgeAndStartsAnewAfterHidingInThePresentSize(float duration, int vertices, int indices)
    {
        using var client = new TestClient();
        var blade = new SceneObject("blade");
        var trail = blade.AddComponent<ZkTrail>();
        (trail.PointStart, trail.PointEnd) = (blade.Transform, new SceneObject("tip", blade.Transform).Transform);
        (trail.PointEnd.LocalPosition, trail.m_Duration, trail.m_Material) = (Vector3.UnitY, duration, new Material("Effects/Particle"));
        for (int frame = 0; frame < 20; frame++)
        {
            blade.Transform.Position += Vector3.UnitX;
            FrameLoop.RunFrame(1 / 60.0);
        }

        var pool = trail.mVertexPool!;
        Assert.Equal((vertices, indices), (pool.VertexUsed, pool.IndexUsed));
        Assert.Equal((trail.PointEnd.Position, trail.PointStart.Position), (pool.Vertices[0], pool.Vertices[2]));

        blade.SetActive(false);
        (blade.Transform.Position, blade.Transform.LocalScale) = (new Vector3(-100, 0, 0), new Vector3(3));
        blade.SetActive(true);
        FrameLoop.RunFrame(1 / 60.0);
        // A surviving old row would show an X above zero.
        Assert.All(pool.Vertices[..vertices], vertex => Assert.Equal(-100, vertex.X));
        Assert.Equal(3, pool.Vertices[0].Y - pool.Vertices[2].Y, 0.001f);
    }
}
