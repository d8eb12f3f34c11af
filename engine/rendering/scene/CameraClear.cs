namespace Engine.Rendering;

/// <summary>What a camera clears before it draws.</summary>
public enum CameraClear
{
    /// <summary>Everything; then the sky is drawn where nothing else is.</summary>
    Sky,
    Color,

    /// <summary>Only the depth, so that the camera draws over the picture of earlier cameras.</summary>
    Depth,
    Nothing
}
