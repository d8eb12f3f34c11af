namespace Client.Cinema;

/// <summary>Where a video shows: over the whole screen, or on the displays that panels offer.</summary>
public enum VideoTargetMode
{
    Default = 0,
    External = 1,
}
