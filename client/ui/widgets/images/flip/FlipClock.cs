/*
 * Passes the local time to three pairs of displays in each update. Repeating an unchanged digit is
 * harmless, because a display that rests on it ignores the call.
 */
namespace Client.UI;

/// <summary>Shows the device's time on split-flap displays.</summary>
public sealed class FlipClock : Component
{
    /// <summary>When the displayed seconds are further behind than this, they flip faster.</summary>
    private const int LongestLag = 3;

    [Authored] public FlipBase? hourHigh;
    [Authored] public FlipBase? hourLow;
    [Authored] public FlipBase? minuteHigh;
    [Authored] public FlipBase? minuteLow;
    [Authored] public FlipBase? secondHigh;
    [Authored] public FlipBase? secondLow;

    protected override void OnUpdate()
    {
        var now = DateTime.Now;
        int shown = DigitOf(secondHigh) * 10 + DigitOf(secondLow);
        FlipBase.ShowNumber(hourHigh, hourLow, now.Hour);
        FlipBase.ShowNumber(minuteHigh, minuteLow, now.Minute);
        // With 10 shown at second 14, the lag is 4 and the low digit flips fast. At second 0, a
        // shown 59 would give 59 although it is one step behind.
        FlipBase.ShowNumber(secondHigh, secondLow, now.Second, isLowFast: Math.Abs(now.Second - shown) > LongestLag && now.Second is not (0 or 59));
    }

    private static int DigitOf(FlipBase? place) => int.TryParse(place.OrNull()?.GetCurrentText(), out int digit) ? digit : 0;
}
