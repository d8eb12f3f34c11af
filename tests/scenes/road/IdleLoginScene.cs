using System.Collections;
using Engine;

namespace Watched.Road;

/// <summary>The login screen costs no memory while nobody does anything.</summary>
public sealed class IdleLoginScene : ClientScene
{
    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        yield return Settle();
        yield return Watch.Seconds(2);
        yield return Idle();
    }

    // Now and then a frame is charged with the runtime's own work, as when optimised code takes over or a collection ends.
    // So a quiet stretch is looked for: whatever the game allocates again and again leaves none.
    private IEnumerator Idle()
    {
        const int QuietFrames = 120, MostFrames = 5 * QuietFrames;
        int quiet = 0;
        var taken = new List<(long Frame, long Bytes)>(MostFrames);
        for (int i = 0; i < MostFrames && quiet < QuietFrames; i++)
        {
            yield return null;
            quiet = FrameMeter.BytesAllocated == 0 ? quiet + 1 : 0;
            if (quiet == 0)
                taken.Add((Time.Frame - 1, FrameMeter.BytesAllocated));
        }
        Watch.Check(quiet == QuietFrames, $"an idle login screen should allocate nothing, but it does (frame, bytes): {string.Join(" ", taken.TakeLast(10))}");
    }
}
