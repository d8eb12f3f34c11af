namespace Engine.Rendering;

/// <summary>What a camera wipes before it draws.</summary>
public enum CameraClear
{
    /// <summary>Everything, then the sky fills what stays free.</summary>
    Sky,
    Color,

    /// <summary>Only the depth: draws over what earlier cameras left.</summary>
    Depth,
    Nothing
}
