namespace Client.Scene;

/// <summary>Effects of a scene that go with the camera.</summary>
[Pending("scene/environment")]
public sealed partial class SceneCameraEffect : Component
{
    public static void EnableCameraEffect(Transform parent) { }
}
