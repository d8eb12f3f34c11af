using System.Diagnostics;

namespace Engine.Assets;

/// <summary>The share of one frame that building assets may take.</summary>
internal readonly struct TimeSlice()
{
    private static readonly long s_length = Stopwatch.Frequency * 2 / 1000;

    private readonly long _end = Stopwatch.GetTimestamp() + s_length;

    public bool IsOver => Stopwatch.GetTimestamp() >= _end;
}
