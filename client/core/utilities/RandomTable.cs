/*
 * Produces numbers by stepping through a table of fractions and scaling the one it lands on. Each
 * instance keeps its own position and starts it from the system's tick count, so two that start at
 * the same position give the same sequence. After the last entry the walk begins again at the
 * first.
 */
namespace Client.Core;

/// <summary>A cheap source of whole numbers that look random: walks a fixed table.</summary>
internal sealed class RandomTable
{
    private static readonly float[] _randTable =
    [
        0.06f, 0.83f, 0.74f, 0.15f, 0.33f, 0.91f, 0.21f, 0.67f, 0.95f, 0.13f, 0.64f, 0.42f, 0.99f, 0.14f, 0.94f, 0.32f, 0.02f, 0.26f, 0.28f, 0.56f,
        0.73f, 0.11f, 0.73f, 0.88f, 0.81f, 0.23f, 0.33f, 0.41f, 0.19f, 0.66f, 0.18f, 0.03f, 0.95f, 0.48f, 0.22f, 0.64f, 0.08f, 0.51f, 0.41f, 0.79f,
        0.23f, 0.12f, 0.62f, 0.26f, 0.84f, 0.46f, 0.75f, 0.23f, 0.95f, 0.73f, 0.21f, 0.84f, 0.07f, 0.18f, 0.22f, 0.72f, 0.87f, 0.37f, 0.81f, 0.25f,
        0.49f, 0.01f, 0.54f, 0.24f, 0.58f, 0.68f, 0.19f, 0.04f, 0.33f, 0.55f, 0.21f, 0.88f, 0.61f, 0.02f, 0.61f, 0.36f, 0.77f, 0.80f, 0.50f, 0.24f,
        0.69f, 0.07f, 0.23f, 0.82f, 0.98f, 0.85f, 0.15f, 0.39f, 0.62f, 0.58f, 0.23f, 0.44f, 0.33f, 0.76f, 0.09f, 0.65f, 0.33f, 0.77f, 0.12f, 0.56f,
        0.22f, 0.99f, 0.41f, 0.03f, 0.38f, 0.55f, 0.89f, 0.29f, 0.36f, 0.46f, 0.07f, 0.86f, 0.95f, 0.72f, 0.94f, 0.68f, 0.77f, 0.36f, 0.22f, 0.39f,
    ];

    /// <summary>
    /// The tick count turns negative after about 25 days of uptime, and so does the remainder; Next
    /// then puts the position back to 0.
    /// </summary>
    private int _nextRandId = Environment.TickCount % _randTable.Length;

    /// <summary>From 0 up to the range, which is not reached.</summary>
    public int Next(int range)
    {
        _nextRandId++;
        if (_nextRandId < 0 || _nextRandId >= _randTable.Length)
            _nextRandId = 0;
        // The cast cuts off the fraction: 0.83 with a range of 10 gives 8, and the largest entry,
        // 0.99, gives 9. A range of 0 gives 0.
        return (int)(_randTable[_nextRandId] * range);
    }
}
