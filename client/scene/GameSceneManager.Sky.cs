using Engine.Rendering;
using Zk.Lighting;

namespace Client.Scene;

// The sky, the lighting and the fog. Scripts and cutscenes can change them for some time.
public sealed partial class GameSceneManager
{
    private const float SkyFadeSeconds = 1;

    /// <summary>The name of the lighting that was chosen during play. It is used until the resource of the scene changes.</summary>
    private string? m_CurDynamicLight;

    /// <summary>The name of the requested sky; empty for the scene's own.</summary>
    private string m_CurLogicSkyboxName = "";

    /// <summary>The sky that was loaded through the material cache, and its name.</summary>
    private Material? m_LoadedSkyboxMat;
    private string m_CurSkyboxResName = "";

    private Material? m_CurSceneSkyboxMat;
    private Tween? m_SkyboxTweener;

    private static Material? ShownSky
    {
        get => RenderSettings.Current.Skybox.OrNull();
        set => RenderSettings.Current.Skybox = value;
    }

    /// <summary>Loads another sky and fades to it, unless a different one has been requested meanwhile.</summary>
    public void ChangeSceneSkybox(string? name)
    {
        if (string.IsNullOrEmpty(name) || name == m_CurLogicSkyboxName)
            return;
        m_CurLogicSkyboxName = name;
        MatResManager.GetInstance().LoadRes("", name, OnLoadSkyboxResCompleted, EAssetType.EAsset_Mat);
    }

    /// <summary>Fades back to the scene's own sky.</summary>
    public void ShowCurSceneSkybox()
    {
        m_CurLogicSkyboxName = "";
        SettleSky();
        if (m_CurSceneSkyboxMat.OrNull() is not { } own)
            return;
        if (own == ShownSky)
            ReleaseLoadedSky();
        else
            FadeSky(own, ReleaseLoadedSky);
    }

    /// <summary>Goes back to the scene's own sky at once.</summary>
    public void ClearSceneSkyboxMat()
    {
        m_CurLogicSkyboxName = "";
        SettleSky();
        ShownSky = m_CurSceneSkyboxMat;
        ReleaseLoadedSky();
    }

    /// <summary>Called with the loaded sky. Returns whether the material is kept.</summary>
    public bool OnLoadSkyboxResCompleted(string matName, Material? mat)
    {
        if (string.IsNullOrEmpty(matName) || matName != m_CurLogicSkyboxName || !mat.IsAlive())
            return false;
        SettleSky();
        if (matName == m_CurSkyboxResName && mat == ShownSky)
            return false;
        FadeSky(mat, () =>
        {
            ReleaseLoadedSky();
            (m_CurSkyboxResName, m_LoadedSkyboxMat) = (matName, mat);
        });
        return true;
    }

    /// <summary>Switches to one of the scene's lightings. While a scene is being loaded, this is done at the end.</summary>
    public void ChangeSceneLight(string? lighting)
    {
        if (string.IsNullOrEmpty(lighting))
            return;
        m_CurDynamicLight = lighting;
        if (!isLoadingState)
            RefreshSceneLighting();
    }

    /// <summary>
    /// Switches to the lighting that was chosen during play. If there is none, uses that of the scene's row, or else the one with which the scene
    /// begins.
    /// </summary>
    public void RefreshSceneLighting()
    {
        if (ZkLightingInfoRoot.instance is { } root && (m_CurDynamicLight ?? ClientBlock?.lighting_name) is { } name)
            ZkLightingInfoRoot.ChangeLighting(OrElse(name, root.startKey));
    }

    /// <summary>Changes the fog. The components of the colour are between 0 and 255.</summary>
    public void ChangeFogSetting(int colorR, int colorG, int colorB, int colorA, float starDis, float endDis)
    {
        var settings = RenderSettings.Current;
        settings.FogColor = new Color(colorR / 255f, colorG / 255f, colorB / 255f, colorA / 255f);
        (settings.FogStart, settings.FogEnd) = (starDis, endDis);
    }

    /// <summary>Ends a running fade. If the current sky wasn't loaded by this class, it is stored as the scene's own.</summary>
    private void SettleSky()
    {
        m_SkyboxTweener?.Complete();
        if (m_LoadedSkyboxMat == null || ShownSky != m_LoadedSkyboxMat)
            m_CurSceneSkyboxMat = ShownSky;
    }

    private void FadeSky(Material to, Action arrived)
    {
        var from = ShownSky ?? to;
        var blend = to.Copy();
        blend.Mix(from, to, 0);
        ShownSky = blend;
        m_SkyboxTweener = Tweens.Float(0, 1, SkyFadeSeconds, part => blend.Mix(from, to, part)).Ease(Ease.Linear).OnComplete(() =>
        {
            m_SkyboxTweener = null;

            // If another sky is shown now, a lighting has set it meanwhile. It isn't replaced.
            if (ShownSky == blend)
                ShownSky = to;
            blend.Destroy();
            arrived();
        });
    }

    private void ReleaseLoadedSky()
    {
        if (m_LoadedSkyboxMat != null)
            MatResManager.GetInstance().RemoveMatResRef(m_CurSkyboxResName, m_LoadedSkyboxMat);
        (m_CurSkyboxResName, m_LoadedSkyboxMat) = ("", null);
    }
}
