namespace Engine.Audio;

/// <summary>How the volume decreases between the minimum and the maximum distance.</summary>
public enum DistanceRolloff
{
    /// <summary>The volume halves whenever the distance doubles. The sound never disappears completely.</summary>
    Natural,

    /// <summary>The volume decreases evenly to zero.</summary>
    Linear,
}
