/*
 * Pins down the conventions of the rotation and vector helpers: the signs of Euler angles, the way
 * back from a quaternion, and the answers to input without a direction.
 */
using System.Numerics;
using Engine;

namespace Tests;

public class RotationTests
{
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)] // a quarter turn right looks along +X
    [InlineData(90, 0, 0, 0, -1, 0)] // positive pitch looks down
    [InlineData(-30, 180, 0, 0, 0.5f, -0.8660254f)]
    public void EulerAnglesFollowTheWorldsConventions(float x, float y, float z, float fx, float fy, float fz)
        => Assert.True(Vector3.Distance(Vector3.Transform(Vector3.UnitZ, Rotations.FromEuler(x, y, z)), new Vector3(fx, fy, fz)) < 1e-5f);

    [Fact]
    public void EulerAnglesReadBackTheSameRotation()
    {
        GameRandom.Seed(5);
        for (int i = 0; i < 1000; i++)
        {
            // Every seventh pitch is exactly 90, where yaw and roll turn about the same axis and
            // many triples mean one rotation. So the rotations are compared, not the angles.
            var angles = new Vector3(i % 7 == 0 ? 90 : GameRandom.Range(-89f, 89f), GameRandom.Range(-400f, 400f), GameRandom.Range(-180f, 180f));
            var rotation = Rotations.FromEuler(angles);
            var back = Rotations.ToEuler(rotation);
            Assert.True(Rotations.Angle(rotation, Rotations.FromEuler(back)) < 0.2f, $"{angles} came back as {back}");
            Assert.InRange(back.Y, 0, 359.99999f);
        }
    }

    [Fact]
    public void OddInputGivesTheAgreedAnswers()
    {
        Assert.Equal(Quaternion.Identity, Rotations.Look(Vector3.Zero));
        Assert.Equal(Vector3.Zero, new Vector3(1e-6f, 0, 0).Normalized());
        Assert.Equal(0, Vectors.Angle(Vector3.Zero, Vector3.UnitX));
        // The default quaternion is all zeros and has no inverse; it must give zeros and not NaN.
        Assert.Equal(default, Rotations.Inverse(default) * Quaternion.Identity);
        Assert.True(float.IsFinite(Rotations.ToEuler(default).X));
        Assert.True(Vectors.SignedAngle(Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY) > 89);
        // Looking straight up leaves no sideways direction to derive from the up axis, yet forward
        // must still be right.
        Assert.True(Vector3.Distance(Vector3.Transform(Vector3.UnitZ, Rotations.Look(Vector3.UnitY)), Vector3.UnitY) < 1e-5f);
    }
}
