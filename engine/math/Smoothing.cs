using System.Numerics;

namespace Engine;

/// <summary>Smooth damp: following a goal like a critically damped spring. The caller keeps the velocity from frame to frame.</summary>
public static class Smoothing
{
    private const float ShortestTime = 1e-4f;

    /// <summary>One step towards the goal, never past it.</summary>
    /// <param name="smoothTime">Seconds by which it trails a goal that moves evenly.</param>
    /// <param name="delta">Seconds that this step takes.</param>
    public static float Damp(float current, float goal, ref float velocity, float smoothTime, float delta, float maxSpeed = float.PositiveInfinity)
    {
        var speed = new Vector3(velocity, 0, 0);
        float result = Damp(new Vector3(current, 0, 0), new Vector3(goal, 0, 0), ref speed, smoothTime, delta, maxSpeed).X;
        velocity = speed.X;
        return result;
    }

    public static Vector3 Damp(Vector3 current, Vector3 goal, ref Vector3 velocity, float smoothTime, float delta, float maxSpeed = float.PositiveInfinity)
    {
        if (delta <= 0)
            return current;

        smoothTime = MathF.Max(smoothTime, ShortestTime);
        float stiffness = 2 / smoothTime;
        float decay = MathF.Exp(-stiffness * delta);
        var behind = (current - goal).ClampLength(maxSpeed * smoothTime);
        var push = (velocity + stiffness * behind) * delta;
        var next = current - behind + (behind + push) * decay;
        velocity = (velocity - stiffness * push) * decay;
        if (Vector3.Dot(goal - current, next - goal) <= 0)
            return next;

        velocity = Vector3.Zero;
        return goal;
    }
}
