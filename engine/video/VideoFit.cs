namespace Engine.Video;

/// <summary>How a film is scaled if its target has another shape.</summary>
public enum VideoFit
{
    /// <summary>Not scaled, in the middle of the target.</summary>
    None = 0,
    Vertically = 1,
    Horizontally = 2,

    /// <summary>The whole film is visible, with empty areas at two sides.</summary>
    Inside = 3,

    /// <summary>The film fills the whole target, and what doesn't fit is cut off.</summary>
    Outside = 4,
    Stretch = 5,
}
