using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>Simulates two bodies once, so that the physics library is loaded and compiled before the game needs it.</summary>
internal static class BodyRehearsal
{
    private const float Seconds = 0.02f;

    /// <summary>Can run on any thread, even while the game simulates its own bodies.</summary>
    public static void Run()
    {
        using var world = new World { AllowDeactivation = false };
        AddBody(world, height: 0);
        AddBody(world, height: 1);
        world.Step(Seconds, multiThread: false);
    }

    /// <summary>Sets the same properties as <see cref="Body"/>.</summary>
    private static void AddBody(World world, float height)
    {
        RigidBody body = world.CreateRigidBody();
        body.Damping = (0, 0);
        body.MotionType = MotionType.Dynamic;
        body.AffectedByGravity = true;
        body.Friction = 0;
        body.AllowedMotion = MotionAxes.Linear;
        body.ClearShapes();
        body.AddShape(new TransformedShape(new CapsuleShape(radius: 0.5f, length: 1), JVector.Zero, JMatrix.Identity), MassInertiaUpdateMode.Preserve);
        body.SetMassInertia(1);
        body.Orientation = JQuaternion.Identity;
        body.Position = new(0, height, 0);
        body.Velocity = body.AngularVelocity = JVector.Zero;
    }
}
