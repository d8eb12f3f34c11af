using System.Numerics;

namespace Engine;

/// <summary>Follows a moving target smoothly, like a critically damped spring. The caller stores the velocity between the frames.</summary>
public static class Smoothing
{
    private const float ShortestTime = 1e-4f;

    /// <summary>Moves one step towards the target, but never beyond it.</summary>
    /// <param name="smoothTime">The delay, in seconds, with which the result follows a target that moves at constant speed.</param>
    /// <param name="delta">The duration of the step in seconds.</param>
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
