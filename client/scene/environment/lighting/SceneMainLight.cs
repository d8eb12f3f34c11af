using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>The sun of a scene. It also gives the shaders the separate light for characters and the colour of shadows.</summary>
public sealed class SceneMainLight : Component
{
    private static SceneMainLight? s_instance;
    private static bool sEnablePlayerLight;
    private static bool sEnablePlayerAmbient;

    /// <summary>Whether this light becomes the main light when it is enabled.</summary>
    [Authored] public bool m_IsValid = true;
    [Authored] public bool EnablePlayerLightColor = true;
    [Authored] public Color PlayerLightColor = Color.White;
    [Authored] public float PlayerLightIntensity = 1;

    /// <summary>The direction of the light for characters. If this is null, that of the sun is used.</summary>
    [Authored] public Transform? PlayerLight;
    [Authored] public bool EnablePlayerAmbient;
    [Authored] public Cubemap? PlayerCube;
    [Authored] public Color PlayerAmbientColor = Color.White;

    /// <summary>The light in the shadow of the sun.</summary>
    [Authored] public Color m_SceneAmbientColor = new(0.3f, 0.3f, 0.3f);
    [Authored] public bool m_IsSunSource;
    [Authored] public Light? m_Light;

    public static Transform? light_tran => s_instance.OrNull()?.Transform;

    public static void EnableSceneMainLight(bool enable) => s_instance.OrNull()?.Enabled = enable;

    public static void SetSceneMainLightActive(bool active) => s_instance.OrNull()?.Owner.SetActive(active);

    public static void SetEnablePlayerLight(bool enable, Color color)
    {
        sEnablePlayerLight = enable;
        if (enable)
            Shader.Globals.SetColor("_PlayerLightColor", color);
        Shader.Globals.SetInt("_EnablePlayerLightColor", enable ? 1 : 0);
    }

    public static void SetEnablePlayerAmbient(bool enable, Color color, Cubemap? cube)
    {
        sEnablePlayerAmbient = enable;
        if (enable)
        {
            Shader.Globals.SetColor("_AmbientLightColor", color);
            Shader.Globals.SetTexture("_SceneCubeMap", cube);
        }

        Shader.Globals.SetInt("_EnablePlayerAmbient", enable ? 1 : 0);
    }

    public static void SetSceneShadowColor(Color color) => Shader.Globals.SetColor("_SceneShadowColor", color);

    public void SetPlayerLightDir(Transform? light)
    {
        Shader.Globals.SetVector("_PlayerLight_Dir", new Vector4(-(light.OrNull() ?? Transform).Forward, 0));
        Shader.Globals.SetFloat("_PlayerLight_Enable", light.IsAlive() ? 1 : 0);
    }

    public void RefreshColor()
    {
        SetEnablePlayerLight(EnablePlayerLightColor, PlayerLightColor * PlayerLightIntensity);
        SetEnablePlayerAmbient(EnablePlayerAmbient, PlayerAmbientColor, PlayerCube);
        SetSceneShadowColor(m_SceneAmbientColor);
        SetPlayerLightDir(PlayerLight);
    }

    public void Clear()
    {
        SetPlayerLightDir(null);
        SetEnablePlayerLight(enable: false, Color.White);
        SetEnablePlayerAmbient(enable: false, Color.White, null);
        SetSceneShadowColor(Color.Black);
    }

    protected override void OnEnabled()
    {
        m_Light ??= GetComponent<Light>();
        if (!m_IsValid)
            return;

        // The former main light may be switched off because something hides the world. It is switched on here, because it is no longer the one that
        // will be switched on later.
        if (s_instance.OrNull() is { } former && former != this)
        {
            former.Enabled = true;
            if (former.Transform.Parent is { Owner.IsActive: false })
                former.Owner.SetActive(true);
        }
        s_instance = this;
        if (m_IsSunSource && m_Light.IsAlive())
            RenderSettings.Current.Sun = m_Light;
    }

    protected override void OnUpdate()
    {
        if (EnablePlayerLightColor != sEnablePlayerLight || EnablePlayerAmbient != sEnablePlayerAmbient)
            RefreshColor();
    }

    protected override void OnDisabled()
    {
        Clear();
        if (m_IsSunSource && RenderSettings.Current.Sun == m_Light)
            RenderSettings.Current.Sun = null;
    }

    protected override void OnDestroyed()
    {
        if (s_instance == this)
            s_instance = null;
    }
}
