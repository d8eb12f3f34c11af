/*
 * Runs a particle system far from the world's origin through sixty simulated frames and checks
 * after each one that its bounds stay around its holder, including the frames where few or no
 * particles live.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Tests;

public class ParticleTests
{
    /// <summary>An effect that rests while it is unseen would never play again if it were sought elsewhere.</summary>
    [Fact]
    public void ParticlesAreSoughtWhereTheyAreFromTheFirstOneOn()
    {
        using var client = new TestClient();
        var place = new Vector3(50, 10, 50);
        var holder = new SceneObject("motes");
        holder.Transform.Position = place;
        var motes = holder.AddComponent<ParticleSystem>();
        motes.Settings = new ParticleSettings { Rate = 12, Lifetime = 0.2f, Speed = 0.1f };
        for (int frame = 0; frame < 60; frame++)
        {
            // Emptying the system on frames 19, 39 and 59 makes it start again from nothing, so
            // bounds without particles must still lie at the holder.
            if (frame % 20 == 19)
                motes.Clear();
            FrameLoop.RunFrame(0.02);
            Assert.True(Vector3.Distance(motes.WorldBounds.Center, place) < 3, $"frame {frame}: {motes.ParticleCount} particles within {motes.WorldBounds}");
        }
    }
}
