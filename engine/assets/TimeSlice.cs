using System.Diagnostics;

namespace Engine.Assets;

/// <summary>The part of a frame's time that may be spent on creating assets.</summary>
internal readonly struct TimeSlice()
{
    private const int Milliseconds = 2;
    private const int HastyMilliseconds = 8;

    private readonly long _end = Stopwatch.GetTimestamp() + Stopwatch.Frequency * (Haste.IsOn ? HastyMilliseconds : Milliseconds) / 1000;

    public bool IsOver => Stopwatch.GetTimestamp() >= _end;
}
