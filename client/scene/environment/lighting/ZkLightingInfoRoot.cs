using System.Collections;
using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>Switches a scene from one of its lightings to another. The assets of a lighting are loaded first.</summary>
public sealed class ZkLightingInfoRoot : SceneSingleton<ZkLightingInfoRoot>
{
    /// <summary>Called with each lighting that is switched on.</summary>
    public static Action<ZkLightingInfo>? s_EnableCallBack;

    [Authored] public List<ZkLightingInfo> infos = [];
    [Authored] public int start_index = -1;

    private string m_LoadKey = "";
    private bool m_Loaded;
    private ZkLightingAssets? m_LightingAssets;
    private ZkLightingInfo? m_EnableInfo;

    /// <summary>A lighting has been asked for and is not shown yet.</summary>
    public bool IsChanging { get; private set; }

    /// <summary>The lighting that the scene begins with; empty for none.</summary>
    public string startKey => infos.ElementAtOrDefault(start_index).OrNull()?.lightmap_name ?? "";

    public static void ChangeLighting(string name)
    {
        if (instance == null || string.IsNullOrEmpty(name) || name == instance.m_LoadKey)
            return;
        instance.StopAllRoutines();
        instance.StartRoutine(instance.ActionChangeLighting(name));
    }

    public IEnumerator ActionChangeLighting(string name)
    {
        if (string.IsNullOrEmpty(name) || name == m_LoadKey || ZkLightingAssets.LightingAssetsLoad_Fun is not { } load)
            yield break;

        m_Loaded = false;
        IsChanging = true;
        m_LoadKey = name;
        load(name, assets =>
        {
            if (name == m_LoadKey)
                (m_Loaded, m_LightingAssets) = (true, assets);
        });
        while (!m_Loaded)
            yield return null;

        // The scene's loader runs this routine itself, so a later request can't stop it. That is why the name must be checked again.
        if (name != m_LoadKey)
            yield break;
        IsChanging = false;
        if (m_LightingAssets.IsAlive())
            Apply(name, m_LightingAssets);
    }

    /// <summary>
    /// Called when the scene is shown again after a stage. A lighting that was chosen meanwhile is switched on now. Changes that scripts have made are kept.
    /// </summary>
    internal void ShowSet()
    {
        if (m_EnableInfo.OrNull() is not { Owner.ActiveSelf: false } chosen)
            return;
        var settings = RenderSettings.Current with { };
        ZkCurrentSceneLightingInfo.RecoverSceneLighting();
        chosen.Owner.SetActive(true);
        RenderSettings.Current = settings with { Sun = RenderSettings.Current.Sun };
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < infos.Count; i++)
        {
            if (!infos[i].IsAlive() || !infos[i].Owner.ActiveSelf)
                continue;
            infos[i].Owner.SetActive(false);
            if (start_index == -1)
                start_index = i;
        }
    }

    /// <summary>When an inactive scene is shown again, its lighting is set again. That only works if the name has been reset.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_LoadKey = "";
        IsChanging = false;
    }

    private void Apply(string name, ZkLightingAssets assets)
    {
        m_EnableInfo.OrNull()?.Owner.SetActive(false);
        assets.Refresh();
        foreach (var info in infos)
        {
            if (!info.IsAlive() || info.lightmap_name != name)
                continue;
            m_EnableInfo = info;
            info.Owner.SetActive(true);
            s_EnableCallBack?.Invoke(info);
        }
    }
}
