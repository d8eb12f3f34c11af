namespace Client.Scene;

/// <summary>Collects the <see cref="SimpleShadow"/>s of a frame for one mesh. Made on first use, and stays for the whole run.</summary>
public sealed class SimpleShadowMgr : Component
{
    private static SimpleShadowMgr? s_Instance;

    private ShadowMesh m_ShadowMeshes = null!;

    public static SimpleShadowMgr instance => s_Instance = s_Instance.OrNull() ?? Create();

    public void Init() => m_ShadowMeshes = new SceneObject("_ShadowMesh", Transform) { Layer = LayerUtils.DefaultLayer }.AddComponent<ShadowMesh>();

    /// <summary>While shadows are hidden, the mesh doesn't empty its list, so nothing is added.</summary>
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
