/*
 * Checks that Workers.Run has done all 300 parts exactly once when it returns, over 200 rounds,
 * though one part throws.
 */
using Engine;

namespace Tests;

public class WorkersTests
{
    [Fact]
    public void EveryPartIsDoneOnceAndBeforeTheCallReturns()
    {
        ExpectError("one part fails");
        var done = new int[300];
        Action<int> part = i =>
        {
            // Counted before the throw, so the failing part must reach the same count as the
            // others, and its error must not leave Run.
            done[i]++;
            if (i == 7)
                throw new InvalidOperationException("one part fails");
        };
        for (int round = 1; round <= 200; round++)
        {
            Workers.Run(done.Length, part);
            Assert.All(done, count => Assert.Equal(round, count));
        }
    }
}
