using System.Diagnostics;

namespace Engine.Assets;

/// <summary>The share of one frame that building assets may take.</summary>
internal readonly struct TimeSlice()
{
    private const int Milliseconds = 2;
    private const int HastyMilliseconds = 8;

    private readonly long _end = Stopwatch.GetTimestamp() + Stopwatch.Frequency * (Haste.IsOn ? HastyMilliseconds : Milliseconds) / 1000;

    public bool IsOver => Stopwatch.GetTimestamp() >= _end;
}
