/*
 * Holds a static switch for camera shaking that starts out false.
 */
namespace Client.Presentation;

/// <summary>Shakes the camera.</summary>
[Pending("presentation")]
public static partial class CameraShake
{
    public static bool s_DisableCameraShake;
}
