/*
 * Adds a static method to SceneCameraEffect; calling it changes nothing.
 */
namespace Client.Scene;

public sealed partial class SceneCameraEffect
{
    [Pending("scene/environment")] public static void EnablerRainCameraEffect(Transform parent, bool active) { }
}
