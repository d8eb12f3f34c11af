namespace Client.Core;

/// <summary>A time for which the scripts want the average frame rate measured.</summary>
/// <param name="frame">It ends when this many seconds have been measured in all, in earlier such times too.</param>
public sealed record FrameEventInfo(int frame, string key);
