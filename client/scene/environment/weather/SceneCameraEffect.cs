namespace Client.Scene;

/// <summary>Effects of a scene that move with the camera. Some of them are only shown in the rain.</summary>
public sealed class SceneCameraEffect : SceneSingleton<SceneCameraEffect>
{
    // The last request to show or hide the rain, if there was no scene at that time. It is carried out for the next scene.
    private static Transform? s_RainTran;
    private static bool s_RainActive;

    [Authored] public List<Transform?> m_CameraEffects = [];
    [Authored] public List<Transform?> m_CameraRainEffects = [];

    public static void EnableCameraEffect(Transform? parent)
    {
        if (instance is { } scene)
            Attach(scene.m_CameraEffects, parent, active: true);
    }

    public static void EnablerRainCameraEffect(Transform? parent, bool active)
    {
        if (instance is { } scene)
            Attach(scene.m_CameraRainEffects, parent, active);
        else
            (s_RainTran, s_RainActive) = (parent, active);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (s_RainTran.IsAlive())
            Attach(m_CameraRainEffects, s_RainTran, s_RainActive);
        else
            Hide(m_CameraRainEffects);
        (s_RainTran, s_RainActive) = (null, false);
    }

    /// <summary>Hides the effects. They are children of the camera and would otherwise still be visible while their scene is inactive.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Hide(m_CameraEffects);
        Hide(m_CameraRainEffects);
    }

    // The effects are children of the camera, so they aren't destroyed with their scene.
    protected override void OnDestroyed()
    {
        foreach (var effect in m_CameraEffects.Concat(m_CameraRainEffects))
            effect.OrNull()?.Owner.Destroy();
        m_CameraEffects.Clear();
        m_CameraRainEffects.Clear();
    }

    private static void Hide(List<Transform?> effects) => effects.ForEach(static effect => effect.OrNull()?.Owner.SetActive(false));

    private static void Attach(List<Transform?> effects, Transform? parent, bool active)
    {
        if (!parent.IsAlive())
            return;
        foreach (var effect in effects)
        {
            if (!effect.IsAlive())
                continue;
            effect.SetParent(parent, keepWorldPlace: false);
            effect.ResetLocal();
            effect.Owner.SetActive(active);
        }
    }
}
