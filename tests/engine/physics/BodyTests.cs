/*
 * Lets bodies fall, slide, roll and collide in a running world and compares their places and
 * speeds with simple mechanics. The tests build solids through the helpers, set the body up, run
 * some simulated time and then look at it. Tolerances allow for motion being worked out in steps
 * rather than exactly. Odd values are tried with a second body nearby, to show that one bad body
 * does not stop the rest.
 */
using System.Numerics;
using Engine;
using Engine.Physics;

namespace Tests;

public class BodyTests : PhysicsFixture
{
    /// <summary>
    /// Writes down touches as "+name" and "-name", so that one list shows both their number and
    /// their order.
    /// </summary>
    private sealed class Bumps : Component
    {
        public readonly List<string> Lines = [];
        public Vector3 Normal;

        protected override void OnCollisionEnter(Collision collision)
        {
            Lines.Add("+" + collision.Object.Name);
            Normal = collision.Normals[0];
        }

        protected override void OnCollisionExit(Collision collision) => Lines.Add("-" + collision.Object.Name);
    }

    /// <summary>
    /// The collider is created first and the body joins its object, so the body has a shape from
    /// its first frame.
    /// </summary>
    private static Body NewBody<T>(Vector3 position, out T collider) where T : Collider, new()
    {
        collider = NewSolid<T>(position, "body");
        return collider.Owner.AddComponent<Body>();
    }

    private static void Run(double seconds)
    {
        // The sum of 0.02 steps is rounded, so a run may take one frame more than the exact
        // quotient; the tolerances have to cover that.
        for (double t = 0; t < seconds; t += 0.02)
            FrameLoop.RunFrame(0.02);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FallsLandsAndTellsBothSides(bool onMesh)
    {
        Collider ground;
        if (onMesh)
        {
            ground = NewSolid<MeshCollider>(new Vector3(-10, 0, -10), "ground");
            // Twenty cells from -10 to 10 at height 0, the same surface as the top of the box in
            // the other case.
            var (vertices, indices) = Landscape(20, (_, _) => 0);
            ((MeshCollider)ground).SetTriangles(vertices, indices);
        }
        else
        {
            ground = NewSolid<BoxCollider>(new Vector3(0, -1, 0), "ground");
            ((BoxCollider)ground).Size = new Vector3(20, 2, 20);
        }
        var groundsBumps = ground.Owner.AddComponent<Bumps>();
        Body body = NewBody(new Vector3(0.3f, 5, 0.2f), out BoxCollider box);
        // Raises the unit box by half its height, so that its underside is at the body's origin
        // and the body rests at height 0.
        box.Centre = new Vector3(0, 0.5f, 0);
        var bumps = body.Owner.AddComponent<Bumps>();

        Run(0.5);
        // Free fall for 0.5 seconds: 5 - 1.23 = 3.77.
        Assert.Equal(5 - 0.5f * 9.81f * 0.25f, body.Position.Y, 0.15f);
        Assert.Empty(bumps.Lines);
        Run(3);
        Assert.Equal(0, body.Position.Y, 0.03f);
        Assert.Equal(0, body.Velocity.Length(), 0.05f);
        Assert.Equal(1, body.Transform.Up.Y, 1e-3f);
        // Exactly one entry after three seconds: no bouncing off and no repeat while it lies
        // there.
        Assert.Equal(["+ground"], bumps.Lines);
        Assert.Equal(["+body"], groundsBumps.Lines);
        // The normal points out of the ground towards the body that receives the message.
        Assert.Equal(1, bumps.Normal.Y, 0.01f);

        // A body at rest must take up a new velocity; in 0.3 seconds it rises about a metre, which
        // ends the touch.
        body.Velocity = new Vector3(0, 5, 0);
        Run(0.3);
        Assert.Equal(["+ground", "-ground"], bumps.Lines);
    }

    [Fact]
    public void SwitchesHoldAndFreeIt()
    {
        Body body = NewBody(new Vector3(0, 10, 0), out SphereCollider _);
        body.IsKinematic = true;
        Run(0.5);
        // Compared without a tolerance, as a kinematic body must not move at all.
        Assert.Equal(10, body.Position.Y);

        body.IsKinematic = false;
        body.UseGravity = false;
        body.Freeze = BodyFreeze.Rotation | BodyFreeze.PositionX;
        body.Drag = 1;
        body.Velocity = new Vector3(3, 0, 2);
        body.AngularVelocity = new Vector3(1, 1, 1);
        Run(1);
        Assert.Equal(0, body.Position.X, 1e-4f);
        Assert.Equal(10, body.Position.Y, 1e-4f);
        // With drag 1 the speed falls as e^-t, so the way after one second is 2 * (1 - e^-1),
        // about 1.26.
        Assert.Equal(2 * (1 - MathF.Exp(-1)), body.Position.Z, 0.05f);
        Assert.Equal(Quaternion.Identity, body.Rotation);

        // The freeze stops motion along X, not being placed there.
        body.Position = new Vector3(50, 1, 0);
        Run(0.1);
        Assert.Equal(50, body.Position.X, 1e-4f);
    }

    /// <summary>Those of some layers stop it; the others step aside. What hangs on the body itself never does.</summary>
    [Theory]
    [InlineData(17, 1.5f)]
    [InlineData(28, 4)]
    public void ABodyStopsAtSolidCharacters(int layer, float end)
    {
        // The setting is static and outlives the test, so it is put back even when an assertion
        // fails.
        int before = PhysicsWorld.LayersOfSolidCharacters;
        PhysicsWorld.LayersOfSolidCharacters = 1 << 17;
        try
        {
            NewSolid<CharacterController>(new Vector3(0, 0, 2.5f)).Owner.Layer = layer;
            Body body = NewBody(Vector3.Zero, out SphereCollider _);
            NewSolid<CharacterController>(Vector3.Zero, "rider").Owner.Layer = layer;
            SceneObject.Find("rider")!.Transform.SetParent(body.Transform, keepWorldPlace: false);
            body.UseGravity = false;
            body.Velocity = new Vector3(0, 0, 4);
            Run(1);
            // The character stands at 2.5, and the two radii together keep the centres 1 apart,
            // which gives 1.5. On layer 28, outside the mask, the body covers the full 4 units.
            Assert.Equal(end, body.Position.Z, 0.2f);
        }
        finally
        {
            PhysicsWorld.LayersOfSolidCharacters = before;
        }
    }

    [Fact]
    public void AKartStandsOnItsWheelsAndGripsTheRoad()
    {
        var (vertices, indices) = Landscape(200, (_, _) => 0);
        NewSolid<MeshCollider>(new Vector3(-100, 0, -100)).SetTriangles(vertices, indices);
        Body kart = NewBody(new Vector3(0, 1, 0), out CapsuleCollider capsule);
        capsule.Direction = 2;
        capsule.Height = 2;
        capsule.Radius = 0.4f;
        capsule.Centre = new Vector3(0, 0.6f, 0);
        kart.Mass = 300;
        kart.CentreOfMass = new Vector3(0, 0.2f, 0);

        var wheels = new List<WheelRay>();
        foreach (var place in new Vector3[] { new(-0.6f, 0.4f, 0.8f), new(0.6f, 0.4f, 0.8f), new(-0.6f, 0.4f, -0.8f), new(0.6f, 0.4f, -0.8f) })
        {
            var wheel = new SceneObject("wheel", kart.Transform);
            wheel.Transform.LocalPosition = place;
            wheels.Add(wheel.AddComponent<WheelRay>());
            wheels[^1].Radius = 0.25f;
            wheels[^1].SuspensionDistance = 0.2f;
            wheels[^1].Suspension = new WheelSpring(20000, 1500, 0.5f);
        }

        Run(0.1);
        // At full reach a wheel ends at 0.4 - 0.2 - 0.25 = -0.05 from the kart's origin, still
        // about 0.9 above the road after 0.1 seconds.
        Assert.DoesNotContain(wheels, w => w.IsGrounded);
        Run(3);
        Assert.All(wheels, w => Assert.True(w.IsGrounded));
        Assert.Equal(1, kart.Transform.Up.Y, 0.01f);
        // The underside of the capsule is 0.2 above the kart's origin, so at this height the
        // springs carry the kart and not its collider.
        Assert.InRange(kart.Position.Y, -0.1f, 0.1f);
        Assert.Equal(0, kart.Velocity.Length(), 0.05f);

        // It rolls on along its wheels, and hardly slips across them.
        kart.Velocity = new Vector3(0, 0, 8);
        // Without losses it would roll 4 units.
        Run(0.5);
        Assert.True(kart.Position.Z > 3.5f);
        // Replaces the forward speed by a purely sideways one. Unbraked it would slide 4 units;
        // the tyres must hold it below 2.5 without tipping it over.
        kart.Velocity = new Vector3(4, 0, 0);
        Run(1);
        Assert.True(MathF.Abs(kart.Position.X) < 2.5f);
        Assert.True(kart.Transform.Up.Y > 0.9f);
    }

    [Theory]
    [InlineData(30, false)]
    [InlineData(144, false)]
    [InlineData(30, true)]
    public void MovesEvenlyAtAnyFrameRateAndJumpsWhenItIsPlaced(int framesPerSecond, bool isSteered)
    {
        var body = NewBody<SphereCollider>(Vector3.Zero, out _);
        (body.UseGravity, body.Velocity) = (false, new Vector3(20, 0, 0));
        // Gets the motion going first, so that the frames measured below are not the very first
        // ones.
        Run(0.1);
        for (int frame = 0; frame < 20; frame++)
        {
            float before = body.Transform.Position.X;
            // Writing the rotation to the transform each frame must not disturb the place that the
            // body shows there.
            if (isSteered)
                body.Transform.EulerAngles = new Vector3(0, frame * 5, 0);
            FrameLoop.RunFrame(1.0 / framesPerSecond);
            // Checked for each frame and not on average: 0.667 units at 30 frames per second,
            // 0.139 at 144. Moving in bursts would fail even if the total were right.
            Assert.Equal(20f / framesPerSecond, body.Transform.Position.X - before, 0.002f);
        }

        body.Position = new Vector3(-100, 0, 0);
        for (int frame = 0; frame < 4; frame++)
        {
            FrameLoop.RunFrame(1.0 / framesPerSecond);
            // It must show at the new place at once, not glide there from the old one. Four frames
            // at 30 per second add at most 2.67, so -97 is the upper bound.
            Assert.InRange(body.Transform.Position.X, -100, -97);
        }
    }

    [Theory]
    [InlineData("mass")]
    [InlineData("drag")]
    [InlineData("centre")]
    [InlineData("far centre")]
    [InlineData("shape")]
    [InlineData("rotation")]
    [InlineData("place")]
    public void ABodyWithAValueThatMakesNoSenseStopsNoOther(string value)
    {
        NewSolid<BoxCollider>(new Vector3(0, -1, 0)).Size = new Vector3(20, 2, 20);
        // The second body falls almost onto the odd one, so the two also have to get on when they
        // touch.
        Body odd = NewBody(new Vector3(0, 5, 0), out BoxCollider _), other = NewBody(new Vector3(0.5f, 7, 0), out BoxCollider _);
        Run(0.1);
        switch (value)
        {
            case "mass": odd.Mass = float.NaN; break;
            case "drag": odd.Drag = float.NaN; break;
            case "centre": odd.CentreOfMass = new Vector3(float.NaN); break;
            // Finite itself, but its square is beyond the range of a float and becomes infinite.
            case "far centre": odd.CentreOfMass = new Vector3(1e20f); break;
            // The default quaternion is all zeros, which has no length and stands for no rotation.
            case "rotation": odd.Rotation = default; break;
            case "shape":
                ExpectError("no finite place");
                odd.Owner.AddComponent<SphereCollider>().Radius = float.NaN;
                break;
            default:
                ExpectError("no finite place");
                odd.Position = new Vector3(float.NaN);
                break;
        }
        Run(2);

        // A place that is not a number fails these ranges too, so both bodies must really have
        // landed. The other may lie on top of the odd one, hence the higher bound.
        Assert.InRange(odd.Position.Y, 0, 1);
        Assert.InRange(other.Position.Y, 0, 2);
    }
}
