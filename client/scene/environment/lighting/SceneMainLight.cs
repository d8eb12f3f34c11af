namespace Client.Scene;

/// <summary>The sun of a scene.</summary>
[Pending("scene/environment")]
public sealed partial class SceneMainLight : Component
{
    public bool m_IsValid = true;

    public static Transform? light_tran => null;

    public static void SetSceneMainLightActive(bool active) { }

    public static void EnableSceneMainLight(bool enable) { }
}
