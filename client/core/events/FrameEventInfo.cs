namespace Client.Core;

/// <summary>A time for which the scripts want the average frame rate measured.</summary>
/// <param name="frame">In measured seconds since the measuring began.</param>
public sealed record FrameEventInfo(int frame, string key);
