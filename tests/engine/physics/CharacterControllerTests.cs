/*
 * Walks a character controller over floors, steps, slopes, walls, ceilings and a rising platform,
 * and checks its place and the sides that Move reports. Each call of Move is one step of the walk,
 * and no frames are run. Most steps also push down, so that the walker stays on the ground and
 * reports Below. Expected places come from the faces of the boxes plus the walker's radius and the
 * gap of 0.08 it keeps from surfaces.
 */
using System.Numerics;
using Engine.Physics;

namespace Tests;

public class CharacterControllerTests : PhysicsFixture
{
    private const float Down = -0.32f;

    private static CharacterController NewWalker(Vector3 position, float stepHeight = 0.3f)
    {
        var walker = NewSolid<CharacterController>(position, "walker");
        // Half the height, so the feet are at the object's origin and its Y can be compared with
        // the ground directly.
        walker.Centre = new Vector3(0, 0.9f, 0);
        walker.Height = 1.8f;
        walker.Radius = 0.3f;
        walker.SlopeLimit = 80;
        walker.StepHeight = stepHeight;
        return walker;
    }

    /// <summary>
    /// Takes the centre, so the top is half the height above it: centre -1 and height 2 put a floor
    /// at 0.
    /// </summary>
    private static BoxCollider NewBox(Vector3 centre, Vector3 size, Vector3 degrees = default)
    {
        var box = NewSolid<BoxCollider>(centre, "box");
        box.Size = size;
        box.Transform.EulerAngles = degrees;
        return box;
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 0, true)]
    [InlineData(1234.5f, 321.25f, true)]
    [InlineData(-7000, 812.4f, false)]
    public void FlatGroundIsBelowAndNothingElse(float x, float y, bool mesh)
    {
        if (mesh)
        {
            var (vertices, indices) = Landscape(120, (_, _) => 0);
            NewSolid<MeshCollider>(new Vector3(x - 60, y, -60)).SetTriangles(vertices, indices);
        }
        else
            NewBox(new Vector3(x, y - 1, 0), new Vector3(200, 2, 200));

        var walker = NewWalker(new Vector3(x, y + 0.1f, 0));
        var random = new Random(5);
        float height = float.NaN;
        for (int i = 0; i < 2000; i++)
        {
            // The angle goes a little beyond a full circle, so all directions occur, and every
            // third move only presses down.
            float angle = random.NextSingle() * 7, speed = i % 3 == 0 ? 0 : random.NextSingle() * 0.3f;
            Assert.Equal(CollisionFlags.Below, walker.Move(new Vector3(MathF.Cos(angle) * speed, Down, MathF.Sin(angle) * speed)));
            // The height after the first landing is the measure for all later moves, so slow
            // sinking or creeping up shows as well.
            height = i == 0 ? walker.Transform.Position.Y : height;
            Assert.Equal(height, walker.Transform.Position.Y, 2e-3f);
        }
        Assert.Equal(y + walker.SkinWidth, height, 5e-3f);
    }

    [Theory]
    [InlineData(0.9f, 0.95f, true)]
    [InlineData(1.0f, 0.95f, false)]
    [InlineData(0.29f, 0.3f, true)]
    [InlineData(0.35f, 0.3f, false)]
    public void ClimbsStepsUpToItsStepHeight(float height, float stepHeight, bool climbs)
    {
        NewBox(new Vector3(0, -1, 0), new Vector3(40, 2, 40));
        // Centred at height 0 and twice as high as the step, so its top is at the step's height;
        // its front is at z = 2.
        NewBox(new Vector3(0, 0, 5), new Vector3(10, height * 2, 6));
        var walker = NewWalker(new Vector3(0, 0.1f, 0), stepHeight);

        CollisionFlags seen = CollisionFlags.None;
        // Collects the flags of all moves: a climb may not report Sides even once on the way up.
        // Fifty moves cover 5 units when nothing stops them.
        for (int i = 0; i < 50; i++)
            seen |= walker.Move(new Vector3(0, Down, 0.1f));

        Assert.Equal(climbs, walker.Transform.Position.Y > height);
        Assert.Equal(climbs, walker.Transform.Position.Z > 4.5f);
        Assert.Equal(climbs ? CollisionFlags.Below : CollisionFlags.Below | CollisionFlags.Sides, seen);
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(55, true)]
    [InlineData(85, false)]
    public void ClimbsSlopesUpToItsLimit(float degrees, bool climbs)
    {
        NewBox(new Vector3(0, -1, 0), new Vector3(40, 2, 40));
        // An upright slab leaning back by 90 - degrees, so its face rises at the given angle from
        // the ground. The walker's limit is 80, which only the last case exceeds.
        NewBox(new Vector3(0, 0, 4), new Vector3(10, 30, 1), new Vector3(90 - degrees, 0, 0));
        var walker = NewWalker(new Vector3(0, 0.1f, 0));

        CollisionFlags last = CollisionFlags.None;
        for (int i = 0; i < 60; i++)
            last = walker.Move(new Vector3(0, Down, 0.1f));

        Assert.Equal(climbs, walker.Transform.Position.Y > 1);
        Assert.Equal(climbs ? CollisionFlags.Below : CollisionFlags.Below | CollisionFlags.Sides, last);
    }

    [Fact]
    public void SlidesAlongWallsAndStopsInCorners()
    {
        NewBox(new Vector3(0, -1, 0), new Vector3(40, 2, 40));
        NewBox(new Vector3(0, 2, 3), new Vector3(20, 4, 1));
        NewBox(new Vector3(6, 2, 0), new Vector3(1, 4, 20));
        var walker = NewWalker(new Vector3(0, 0.1f, 0));

        for (int i = 0; i < 40; i++)
            walker.Move(new Vector3(0.07f, Down, 0.07f));
        // The wall's face is at 2.5, and the walker stops its radius of 0.3 and the gap of 0.08
        // before it.
        Assert.Equal(2.5f - 0.38f, walker.Transform.Position.Z, 0.01f);
        // 40 * 0.07: sliding along the wall costs nothing of the sideways motion.
        Assert.Equal(2.8f, walker.Transform.Position.X, 0.05f);

        for (int i = 0; i < 100; i++)
            walker.Move(new Vector3(0.07f, Down, 0.07f));
        // Another 7 units would lead to 9.8, so the second wall at 5.5 has stopped it in the
        // corner.
        Assert.Equal(5.5f - 0.38f, walker.Transform.Position.X, 0.01f);
        // Moving away from a wall or just standing beside it must not count as touching it.
        Assert.Equal(CollisionFlags.Below, walker.Move(new Vector3(-0.1f, Down, 0)));
        Assert.Equal(CollisionFlags.Below, walker.Move(new Vector3(0, Down, 0)));
    }

    [Fact]
    public void CeilingsStopOnlyFromTheirFront()
    {
        NewBox(new Vector3(0, -1, 0), new Vector3(40, 2, 40));
        var ceiling = NewSolid<MeshCollider>(new Vector3(0, 3, 0));
        Vector3[] corners = [new(-5, 0, -5), new(-5, 0, 5), new(5, 0, 5), new(5, 0, -5)];
        var walker = NewWalker(new Vector3(0, 0.1f, 0));

        // The order of the corners decides which way a triangle faces; here the ceiling faces
        // down.
        ceiling.SetTriangles(corners, [0, 2, 1, 0, 3, 2]);
        Assert.Equal(CollisionFlags.Above, walker.Move(new Vector3(0, 5, 0)));
        Assert.Equal(3 - 1.8f - 0.08f, walker.Transform.Position.Y, 0.01f);

        // Turned over it lets the walker through from below and carries it afterwards.
        ceiling.SetTriangles(corners, [0, 1, 2, 0, 2, 3]);
        Assert.Equal(CollisionFlags.None, walker.Move(new Vector3(0, 5, 0)));
        // It went up from 1.12 to 6.12, so this fall meets the upper side, where it lands at 3
        // plus the gap.
        Assert.Equal(CollisionFlags.Below, walker.Move(new Vector3(0, -9, 0)));
        Assert.Equal(3.08f, walker.Transform.Position.Y, 0.01f);
    }

    [Fact]
    public void WalksUnderWhatHangsJustAboveItsHead()
    {
        NewBox(new Vector3(0, -1, 0), new Vector3(40, 2, 40));
        // The underside is at 2 and the head at 1.88. The 0.12 between them is less than the step
        // height, so a walker that lifts itself to look for steps would bump here.
        NewBox(new Vector3(0, 2.5f, 5), new Vector3(10, 1, 1));
        var walker = NewWalker(new Vector3(0, 0.1f, 0), stepHeight: 0.4f);
        for (int i = 0; i < 80; i++)
            Assert.Equal(CollisionFlags.Below, walker.Move(new Vector3(0, Down, 0.1f)));
        // 80 * 0.1: no move was shortened.
        Assert.Equal(8, walker.Transform.Position.Z, 0.01f);
    }

    [Fact]
    public void ARisingPlatformCarriesWhoStandsOnIt()
    {
        var platform = NewBox(new Vector3(0, -0.5f, 0), new Vector3(4, 1, 4));
        var walker = NewWalker(new Vector3(0, 0.1f, 0));
        for (int i = 0; i < 100; i++)
        {
            // The platform moves first, by less than the gap, and Move then has to lift the walker
            // although it pushes down. After 100 rounds the top is at 3, and the walker is 1 unit
            // from the middle, still on it.
            platform.Transform.Position += new Vector3(0, 0.03f, 0);
            Assert.Equal(CollisionFlags.Below, walker.Move(new Vector3(0.01f, Down, 0)));
        }
        Assert.Equal(3.08f, walker.Transform.Position.Y, 0.01f);
    }
}
