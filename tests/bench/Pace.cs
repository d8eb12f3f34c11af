namespace Bench;

/// <summary>A fixed piece of work by which figures of two days or machines compare.</summary>
public static class Pace
{
    private static double s_sink;

    public static void Loop()
    {
        double x = 1;
        for (int i = 1; i < 2_000_000; i++)
            x = x * 0.999 + 1.0 / i;
        s_sink = x;
    }
}
