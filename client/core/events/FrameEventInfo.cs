namespace Client.Core;

/// <summary>A time for which the scripts want the average frame rate measured.</summary>
/// <param name="frame">After how many measured seconds it ends, counted from the first one that was asked for.</param>
public sealed record FrameEventInfo(int frame, string key);
