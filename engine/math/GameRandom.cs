using System.Numerics;

namespace Engine;

/// <summary>Random numbers for the game. Only for the main thread. Set the seed to get the same numbers in every run.</summary>
public static class GameRandom
{
    private static Random s_random = new();

    public static void Seed(int seed) => s_random = new Random(seed);

    /// <summary>A number from low to high, including high.</summary>
    public static float Range(float low, float high) => low + (high - low) * s_random.NextSingle();

    /// <summary>An integer from low to high, excluding high. Returns low when high isn't greater.</summary>
    public static int Range(int low, int high) => high <= low ? low : s_random.Next(low, high);

    /// <summary>A number from 0 to 1.</summary>
    public static float Value => s_random.NextSingle();

    public static Vector3 InsideUnitSphere
    {
        get
        {
            Vector3 point;
            do
                point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            while (point.LengthSquared() > 1);
            return point;
        }
    }

    public static Vector3 OnUnitSphere
    {
        get
        {
            var direction = InsideUnitSphere.Normalized();
            return direction == Vector3.Zero ? Vector3.UnitY : direction;
        }
    }
}
