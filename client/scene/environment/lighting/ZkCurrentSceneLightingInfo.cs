using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>Remembers the lighting of the scene while a stage of the interface has its own.</summary>
public static class ZkCurrentSceneLightingInfo
{
    public static ZkRenderSetting? render_setting;
    public static Material? skybox;
    public static Texture? customReflection;
    public static Lightmap?[]? maps;

    public static void Record()
    {
        var settings = RenderSettings.Current;
        (skybox, customReflection, maps) = (settings.Skybox, settings.CustomReflection, settings.Lightmaps);
        render_setting = new ZkRenderSetting();
        render_setting.Record();
        ZkUISceneLightingInfo.active_instance.OrNull()?.Refresh(withRenderers: false);
    }

    public static void Clear() => (render_setting, skybox, customReflection, maps) = (null, null, null, null);

    public static void RecoverSceneLighting()
    {
        var settings = RenderSettings.Current;
        (settings.Skybox, settings.CustomReflection, settings.Lightmaps) = (skybox, customReflection, maps ?? []);
        render_setting?.Refresh();
    }
}
