using System.Numerics;

namespace Engine;

/// <summary>The game's chance. Main thread only; set the seed to make a run repeatable.</summary>
public static class GameRandom
{
    private static Random s_random = new();

    public static void Seed(int seed) => s_random = new Random(seed);

    /// <summary>From low up to high, high included.</summary>
    public static float Range(float low, float high) => low + (high - low) * s_random.NextSingle();

    /// <summary>From low up to high, high excluded. Low when there is nothing between.</summary>
    public static int Range(int low, int high) => high <= low ? low : s_random.Next(low, high);

    /// <summary>From 0 to 1.</summary>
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
