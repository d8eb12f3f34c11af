namespace Engine.Video;

/// <summary>Where the sound of a film goes.</summary>
public enum VideoSound
{
    None = 0,

    /// <summary>Through a sound source, with its place, group and volume.</summary>
    Source = 1,

    /// <summary>Straight into the mix.</summary>
    Direct = 2,
}
