namespace Client.Presentation;

public sealed partial class CameraControl
{
    /// <summary>Forgets what belonged to the last scene.</summary>
    public void Clear() { }

    public void EnableOcclusion(bool enabled) { }

    /// <summary>Draws all layers, or none.</summary>
    public void SetCameraCullingMask(bool active) { }
}
