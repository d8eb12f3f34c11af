namespace Engine.Audio;

/// <summary>How a sound gets quieter between its nearest and its farthest distance.</summary>
public enum DistanceRolloff
{
    /// <summary>Halves with each doubling of the distance, and is never quite gone.</summary>
    Natural,

    /// <summary>Evenly down to nothing.</summary>
    Linear,
}
