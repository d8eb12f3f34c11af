using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>
/// Remembers the lighting that the scene's own set gives it. While a stage of the interface shows its own lighting, it also remembers
/// what that covers: the scene's set with the sky and the fog that scripts have chosen.
/// </summary>
public static class ZkCurrentSceneLightingInfo
{
    public static ZkRenderSetting? render_setting;
    public static Material? skybox;
    public static Texture? customReflection;
    public static Lightmap?[]? maps;

    private static Lighting? s_Covered;

    /// <summary>A lighting as a whole.</summary>
    public sealed record Lighting(ZkRenderSetting? Settings, Texture? Reflection, Lightmap?[]? Maps)
    {
        public Material? Sky { get; set; }

        internal static Lighting OfScreen()
        {
            var (from, settings) = (RenderSettings.Current, new ZkRenderSetting());
            settings.Record();
            return new Lighting(settings, from.CustomReflection, from.Lightmaps) { Sky = from.Skybox };
        }

        internal void Show()
        {
            var to = RenderSettings.Current;
            (to.Skybox, to.CustomReflection, to.Lightmaps) = (Sky.OrNull(), Reflection, Maps ?? []);
            Settings?.Refresh();
        }
    }

    /// <summary>What <see cref="Record"/> has noted.</summary>
    public static Lighting Recorded
    {
        get => new(render_setting, customReflection, maps) { Sky = skybox };
        set => (render_setting, skybox, customReflection, maps) = (value.Settings, value.Sky, value.Reflection, value.Maps);
    }

    /// <summary>The sky of the world, also while a stage covers it.</summary>
    public static Material? Sky
    {
        get => (WorldBelowStage is { } world ? world.Sky : RenderSettings.Current.Skybox).OrNull();
        set
        {
            if (WorldBelowStage is { } world)
                world.Sky = value;
            else
                RenderSettings.Current.Skybox = value;
        }
    }

    /// <summary>Null while the world is seen.</summary>
    private static Lighting? WorldBelowStage => ZkUISceneLightingInfo.opens.Find(static stage => stage.IsWorld) is { } world ? world.Covered : s_Covered;

    public static void SetFog(Color color, float start, float end)
    {
        if (WorldBelowStage?.Settings is { } covered)
        {
            (covered.fogColor, covered.fogStartDistance, covered.fogEndDistance) = (color, start, end);
            return;
        }
        var settings = RenderSettings.Current;
        (settings.FogColor, settings.FogStart, settings.FogEnd) = (color, start, end);
    }

    public static void Record()
    {
        Recorded = Lighting.OfScreen();
        if (ZkUISceneLightingInfo.active_instance.OrNull() is not { } stage)
            return;
        s_Covered = Lighting.OfScreen();
        stage.Refresh(withRenderers: false);
    }

    public static void Clear()
    {
        (render_setting, skybox, customReflection, maps) = (null, null, null, null);
        s_Covered = s_Covered == null ? null : Recorded;
    }

    public static void RecoverSceneLighting() => Recorded.Show();

    /// <summary>The first stage opens.</summary>
    internal static void Cover() => s_Covered ??= Lighting.OfScreen();

    /// <summary>The last stage has closed. A set that was chosen meanwhile has waited for that.</summary>
    internal static void Uncover()
    {
        var covered = s_Covered;
        s_Covered = null;
        RecoverSceneLighting();
        ZkLightingInfoRoot.instance?.ShowSet();
        covered?.Show();
    }
}
