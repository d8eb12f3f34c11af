using System.Numerics;

namespace Client.UI;

/// <summary>
/// Movements that slow down towards their end. They are calculated in whole milliseconds, so that the result doesn't depend on the frame rate.
/// </summary>
public static partial class YuloMath
{
    /// <summary>The distance that a slowing movement covers in this frame. The speed is reduced accordingly.</summary>
    public static Vector3 SpringDampen(ref Vector3 velocity, float strength, float deltaTime)
    {
        float slowed = MathF.Max(0, 1 - strength * 0.001f);
        float total = MathF.Pow(slowed, Milliseconds(deltaTime));

        // Without any slowing, the formula would divide 0 by 0. Its limit is the elapsed time.
        float way = slowed == 1 ? Milliseconds(deltaTime) : (total - 1) / MathF.Log(slowed);
        var moved = velocity * (way * 0.06f);
        velocity *= total;
        return moved;
    }

    public static Vector2 SpringDampen(ref Vector2 velocity, float strength, float deltaTime)
    {
        var inSpace = new Vector3(velocity, 0);
        var moved = SpringDampen(ref inSpace, strength, deltaTime);
        velocity = inSpace.XY();
        return moved.XY();
    }

    /// <summary>The fraction of the distance, from 0 to 1, that a spring of this strength covers in this frame.</summary>
    public static float SpringLerp(float strength, float deltaTime) => SpringLerp(0, 1, strength, deltaTime);

    public static float SpringLerp(float from, float to, float strength, float deltaTime)
    {
        float step = Math.Clamp(strength * 0.001f, 0, 1);
        for (int left = Milliseconds(deltaTime); left > 0; left--)
            from += step * (to - from);
        return from;
    }

    public static Vector2 SpringLerp(Vector2 from, Vector2 to, float strength, float deltaTime) =>
        from + (to - from) * Math.Clamp(SpringLerp(strength, deltaTime), 0, 1);

    public static Vector3 SpringLerp(Vector3 from, Vector3 to, float strength, float deltaTime) =>
        from + (to - from) * Math.Clamp(SpringLerp(strength, deltaTime), 0, 1);

    public static Quaternion SpringLerp(Quaternion from, Quaternion to, float strength, float deltaTime) =>
        Quaternion.Slerp(from, to, SpringLerp(strength, deltaTime));

    private static int Milliseconds(float seconds) => Round(MathF.Min(seconds, 1) * 1000);
}
