/*
 * Checks the spring smoothing, the turn between two directions and the spherical blend against
 * values worked out by hand.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class SmallMathTests
{
    [Theory]
    [InlineData(10)]
    [InlineData(240)]
    public void DampingFollowsTheSameSpringAtAnyFrameRate(int steps)
    {
        float at = 0, velocity = 0;
        for (int i = 0; i < steps; i++)
            at = Smoothing.Damp(at, 10, ref velocity, smoothTime: 1, delta: 1f / steps);
        // The exact path of a critically damped spring after one smooth time, 10 - 10 * (1 + 2) *
        // e^-2, about 5.94, whether taken in 10 steps or 240.
        Assert.Equal(10 - 10 * 3 * MathF.Exp(-2), at, 0.001f);

        // At this speed one step would shoot past 10, so the result must stop on the target and
        // the velocity drop to zero. The tuple reads velocity after the call, as its parts are
        // evaluated from left to right.
        velocity = 1000;
        Assert.Equal((10f, 0f), (Smoothing.Damp(at, 10, ref velocity, smoothTime: 1, delta: 0.1f), velocity));
    }

    [Theory]
    [InlineData(0, 0, 2, 4, 0, 0)]
    [InlineData(0, 0, 2, 0, 0, -4)]
    [InlineData(0, 2, 0, 0, -4, 0)]
    [InlineData(2, 0, 0, 4, 0, 0)]
    public void ATurnReachesItsDirectionAlsoTheOppositeOne(float x, float y, float z, float toX, float toY, float toZ)
    {
        Vector3 from = new(x, y, z), to = new(toX, toY, toZ);
        // Each start has length 2 and each target length 4, so the turned start is doubled. The
        // last three cases are exact opposites, where the cross product gives no axis.
        Assert.InRange(Vector3.Distance(Vector3.Transform(from, Rotations.FromTo(from, to)) * 2, to), 0, 1e-4f);

        var halfway = Vectors.Slerp(from, to, 0.5f);
        // Lengths blend as well as directions: halfway between 2 and 4 is 3.
        Assert.Equal(3, halfway.Length(), 1e-4f);
        Assert.Equal(Vectors.Angle(from, to) / 2, Vectors.Angle(halfway, to), 0.1f);
    }
}
