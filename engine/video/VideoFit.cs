namespace Engine.Video;

/// <summary>How a film fills a target of another shape.</summary>
public enum VideoFit
{
    /// <summary>Pixel by pixel, in the middle.</summary>
    None = 0,
    Vertically = 1,
    Horizontally = 2,

    /// <summary>Whole, with free edges.</summary>
    Inside = 3,

    /// <summary>Without free edges; what stands over is cut.</summary>
    Outside = 4,
    Stretch = 5,
}
