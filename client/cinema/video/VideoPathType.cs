namespace Client.Cinema;

/// <summary>Where a video lies.</summary>
public enum VideoPathType
{
    StreamingAssets = 0,
    LocalVideo = 1,
    AbsolutePath = 2,
}
