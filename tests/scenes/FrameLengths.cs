namespace Watched;

/// <summary>How long frames last off screen, in seconds, one after the other without end.</summary>
public static class FrameLengths
{
    private const double Fastest = 300, Slowest = 8, LongestStretch = 4, ShortestFreeze = 0.4, LongestFreeze = 1.5;

    public static IEnumerable<double> InTurn(params double[] seconds)
    {
        while (true)
            foreach (double length in seconds)
                yield return length;
    }

    /// <summary>As on all players' machines in turn: quick, slow, even, uneven, and now and then a single long one.</summary>
    public static IEnumerable<double> Drawn(int seed)
    {
        var dice = new Random(seed);
        while (true)
        {
            double one = Length(dice), other = dice.Next(2) == 0 ? one : Length(dice);
            for (double left = dice.NextDouble() * LongestStretch; left > 0;)
            {
                double length = dice.Next(3) == 0 ? other : one;
                left -= length;
                yield return length;
            }
            if (dice.Next(4) == 0)
                yield return ShortestFreeze + dice.NextDouble() * (LongestFreeze - ShortestFreeze);
        }
    }

    // Twice as fast is as likely everywhere.
    private static double Length(Random dice) => 1 / (Slowest * Math.Pow(Fastest / Slowest, dice.NextDouble()));
}
