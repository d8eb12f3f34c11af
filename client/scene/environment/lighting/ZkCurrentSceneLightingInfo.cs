using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>Remembers the lighting as the scene has set it, to restore it after scripts have changed the sky or the fog.</summary>
public static class ZkCurrentSceneLightingInfo
{
    public static ZkRenderSetting? render_setting;
    public static Material? skybox;
    public static Texture? customReflection;
    public static Lightmap?[]? maps;

    public static void Record()
    {
        var from = RenderSettings.Current;
        (skybox, customReflection, maps) = (from.Skybox, from.CustomReflection, from.Lightmaps);
        render_setting = new ZkRenderSetting();
        render_setting.Record();
    }

    public static void Clear() => (render_setting, skybox, customReflection, maps) = (null, null, null, null);

    public static void RecoverSceneLighting()
    {
        var to = RenderSettings.Current;
        (to.Skybox, to.CustomReflection, to.Lightmaps) = (skybox.OrNull(), customReflection, maps ?? []);
        render_setting?.Refresh(to);
    }
}
