namespace Engine.Video;

/// <summary>How the sound of a film is played.</summary>
public enum VideoSound
{
    None = 0,

    /// <summary>Through an audio source, with its position, group and volume.</summary>
    Source = 1,

    /// <summary>Directly, without a position in the world.</summary>
    Direct = 2,
}
