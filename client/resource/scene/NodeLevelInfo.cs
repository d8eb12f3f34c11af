using Engine.Rendering;

namespace Client.Resource;

/// <summary>The component at the root of every world scene. It contains the effects of the scene and the objects that each quality level shows.</summary>
public sealed class NodeLevelInfo : Component
{
    [Authored] public List<SceneFxInfo> fx_list = [];

    /// <summary>The materials that search for their shaders again when the shaders have been loaded.</summary>
    [Authored] public List<Material> mat_list = [];

    /// <summary>
    /// The roots of the scene's objects. The first is only shown at high quality levels, the second also at the medium one, and the third always.
    /// </summary>
    [Authored] public SceneObject? high_root;
    [Authored] public SceneObject? mid_root;
    [Authored] public SceneObject? low_root;

    private readonly Dictionary<SceneFxInfo, FxInstance> m_FxInstanceList = [];

    /// <summary>Destroys the objects that aren't shown at this quality level.</summary>
    public void SetSceneQualityLevel(EDeviceLevel levelType)
    {
        low_root.OrNull()?.SetActive(true);
        if (levelType >= EDeviceLevel.Di)
            mid_root.OrNull()?.DestroyNow();
        if (levelType >= EDeviceLevel.Zhong)
            high_root.OrNull()?.DestroyNow();
    }

    public void StartDynamicLoadNode(bool enable_fx)
    {
        ResetAllShader();
        if (enable_fx)
            StartLoadFx();
    }

    public void ResetAllShader()
    {
        foreach (var material in mat_list)
            if (material.IsAlive() && material.Shader is { } shader)
                material.Shader = Shader.Find(shader.Name) ?? shader;
    }

    public void StartLoadFx() => ShowFx([]);

    /// <summary>Plays all effects of the scene except the given ones. Effects that were destroyed since they began are played again.</summary>
    internal void ShowFx(IReadOnlyCollection<string> leftOut)
    {
        foreach (var info in fx_list)
        {
            if (info is not { m_FxName.Length: > 0 })
                continue;
            if (leftOut.Contains(info.m_FxName))
                GiveBackFx(info);
            else if (info.m_Obj.IsAlive() && m_FxInstanceList.GetValueOrDefault(info) is not { IsIdle: false })
                StartFx(info, info.m_Obj);
        }
    }

    private void StartFx(SceneFxInfo info, SceneObject at)
    {
        if (FxManager.GetInstance().GetFxInstance(info.m_FxName, EFxType.EFx_Scene, at.Layer, lasts: true) is not { } fx)
            return;
        fx.Play();
        fx.rootTrans.SetParent(at.Transform, keepWorldPlace: false);
        fx.rootTrans.ResetLocal();
        if (FxInstance.s_enable_fx_visable)
            fx.AddLoadedCallback(OnFxLoaded);
        m_FxInstanceList[info] = fx;
    }

    private void GiveBackFx(SceneFxInfo info)
    {
        if (m_FxInstanceList.Remove(info, out var fx))
            FxManager.GetInstance().AddCache(fx, cache: true);
    }

    private static void OnFxLoaded(FxInstance? fxInstance)
    {
        if (fxInstance.IsAlive() && fxInstance.mFxSetting.IsAlive())
            fxInstance.Play();
    }

    /// <summary>Ends all effects of the scene.</summary>
    public void ClearAllResRef()
    {
        foreach (var info in m_FxInstanceList.Keys)
            GiveBackFx(info);
    }

    public void Clear() => mat_list.Clear();

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            ClearAllResRef();
    }
}
