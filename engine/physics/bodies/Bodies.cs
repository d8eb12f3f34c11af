using Jitter2;
using Jitter2.Dynamics;

namespace Engine.Physics;

/// <summary>
/// Moves all bodies in each fixed step. The physics library handles the contacts between bodies. The colliders of the scene aren't part of its
/// simulation; for each body, only the nearby ones are passed to it.
/// </summary>
internal static class Bodies
{
    private static readonly List<Body> s_bodies = [];
    private static readonly List<WheelRay> s_wheels = [];
    private static World? s_world;

    static Bodies()
    {
        FrameLoop.Register(FramePhase.FixedPhysics, 0, "bodies", Step);
        FrameLoop.Register(FramePhase.FixedUpdate, -100, "bodies at their last step", ShowLatest);
        FrameLoop.Register(FramePhase.TweensAndTimers, -100, "bodies between steps", ShowBetween);
    }

    /// <summary>Counts how many times colliders were switched on or off, because a body may have gained or lost one.</summary>
    public static int ColliderChanges { get; set; }

    public static RigidBody Add(Body body)
    {
        if (s_world == null)
        {
            s_world = new World { AllowDeactivation = false };
            s_world.NullBody.Friction = 0;
        }

        s_bodies.Add(body);
        RigidBody simulated = s_world.CreateRigidBody();
        simulated.Damping = (0, 0);
        simulated.Tag = body;
        return simulated;
    }

    public static void Remove(Body body)
    {
        s_bodies.Remove(body);
        if (body.Simulated != null)
            s_world!.Remove(body.Simulated);
    }

    public static void Add(WheelRay wheel) => s_wheels.Add(wheel);

    public static void Remove(WheelRay wheel) => s_wheels.Remove(wheel);

    private static void ShowLatest()
    {
        for (int i = 0; i < s_bodies.Count; i++)
            s_bodies[i].ShowLatest();
    }

    private static void ShowBetween()
    {
        float part = (float)((Time.Now - Time.FixedNow) / Time.FixedStep);
        for (int i = 0; i < s_bodies.Count; i++)
            s_bodies[i].ShowBetween(part);
    }

    private static void Step()
    {
        if (s_world == null || s_bodies.Count == 0)
            return;

        float seconds = (float)Time.FixedStep;
        s_world.Gravity = PhysicsWorld.Gravity.ToJitter();
        for (int i = 0; i < s_bodies.Count; i++)
            s_bodies[i].BeforeStep(seconds);
        for (int i = 0; i < s_wheels.Count; i++)
            s_wheels[i].BeforeStep(seconds);
        for (int i = 0; i < s_bodies.Count; i++)
            if (!s_bodies[i].IsKinematic)
                BodyContacts.TouchWorld(s_world, s_bodies[i], seconds);

        s_world.Step(seconds, false);

        for (int i = 0; i < s_bodies.Count; i++)
            BodyContacts.TouchBodies(s_bodies[i]);
        for (int i = 0; i < s_bodies.Count; i++)
            s_bodies[i].AfterStep();
        BodyContacts.Tell();
    }
}
