namespace Client.Scene;

/// <summary>Collects the <see cref="SimpleShadow"/>s of a frame for one mesh. Created when it is first used, and kept until the program ends.</summary>
public sealed class SimpleShadowMgr : Component
{
    private static SimpleShadowMgr? s_Instance;

    private ShadowMesh m_ShadowMeshes = null!;

    public static SimpleShadowMgr instance => s_Instance = s_Instance.OrNull() ?? Create();

    public void Init() => m_ShadowMeshes = new SceneObject("_ShadowMesh", Transform) { Layer = LayerUtils.DefaultLayer }.AddComponent<ShadowMesh>();

    /// <summary>Adds a shadow for this frame. While shadows are hidden, nothing is added, because the mesh doesn't empty its list then.</summary>
    public void AddShadow(SimpleShadow shadow)
    {
        if (IsActiveAndEnabled)
            m_ShadowMeshes.AddShadow(shadow);
    }

    public void ShowShadow(bool show)
    {
        m_ShadowMeshes.ShowShadow(show);
        Owner.SetActive(show);
    }

    private static SimpleShadowMgr Create()
    {
        var manager = new SceneObject("SimpleShadowMgr").AddComponent<SimpleShadowMgr>();
        manager.Owner.SurviveSceneChange();
        manager.Init();
        return manager;
    }
}
