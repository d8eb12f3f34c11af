/*
 * Pins down the flat geometry and the random numbers of Zk_Utils with fixed inputs and known
 * results. Both tests call static methods directly and need no scene.
 */
using System.Numerics;
using Client.Core;
using Engine;

namespace Tests;

public sealed class GeometryTests
{
    [Fact]
    public void DistancesIgnoreHeightAndAnglesGrowFromXToZ()
    {
        Assert.Equal(5, Zk_Utils.GetDistance(Vector3.Zero, new(3, 100, 4)));
        // The true length for legs of 3 and 4 is 5, so the approximation may be this far off.
        Assert.Equal(5.26f, Zk_Utils.fastApproxDistance(0, 0, 3, 4), 4);
        Assert.True(Zk_Utils.IsXZEqualRough(Vector3.Zero, new(0.99f, 9, 0)));
        Assert.False(Zk_Utils.IsXZEqualRough(Vector3.Zero, new(1, 0, 0)));
        // The result is three quarters of a circle, 3π/2, and not -π/2.
        Assert.Equal(4.712389f, Zk_Utils.Vector3ToAngle(new(0, 0, -1)), 5);
        Assert.Equal(MathF.PI, Zk_Utils.Vector3ToAngle(-Vector3.UnitX), 5);
        // Pitched by 90 degrees, the forward direction is vertical and has no flat part, so the
        // angle is 0.
        Assert.Equal(0, Zk_Utils.GetRotationAngle(Rotations.FromEuler(-90, 0, 0)));
        Assert.Equal(MathF.PI / 2, Zk_Utils.GetRotationAngle(Quaternion.Identity), 5);
        Assert.Equal(new(0.707f, 0, 0.707f), Zk_Utils.RotatePos(new(1, 5, 0), true));
    }

    [Fact]
    public void RandomNumbersWalkTheTableInCircles()
    {
        // Two rounds of 120 draws are compared with each other, so it does not matter where
        // earlier calls left the position.
        int[] walk = [.. Enumerable.Range(0, 240).Select(_ => Zk_Utils.RandomInt(100))];
        Assert.Equal(walk[..120], walk[120..]);
        Assert.All(walk, number => Assert.InRange(number, 1, 99));
    }
}
