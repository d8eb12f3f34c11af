using Engine.Rendering;
using Solen.Common.IconAtlas;

namespace Client.UI;

/// <summary>Creates the icon atlas of a group when its first icon is needed. Its size depends on the device.</summary>
public static class AtlasManager
{
    private const int Padding = 1;

    /// <summary>The level of the device, which selects the sizes of a group.</summary>
    public static int s_Level;

    private static CfgAtlasGroupConfig? m_AtlasGroupConfig;
    private static readonly Dictionary<string, RenderTextureAtlas> m_RenderTextureAtlasList = [];

    public static void Init()
    {
        m_AtlasGroupConfig = XmlCfgManager.GetInstance().GetXmlConfigByName<CfgAtlasGroupConfig>("atlas_group_config");
        m_RenderTextureAtlasList.Clear();
        UIRenderTextureAtlasIcon.s_OnLoadRenderTexAtlasEvent = LoadRenderTextureAtlas;
    }

    public static RenderTextureAtlas? LoadRenderTextureAtlas(string? group)
    {
        if (string.IsNullOrEmpty(group))
            return null;
        if (m_RenderTextureAtlasList.TryGetValue(group, out var known))
            return known;
        return GetAtlasLevel(group) is { } level
            ? m_RenderTextureAtlasList[group] = new RenderTextureAtlas(level.atlas_width, level.atlas_height, RenderFormat.Rgba32, level.icon_width, level.icon_height, Padding, LoadIcon)
            : null;
    }

    /// <summary>The sizes of a group for this device. If the group is listed more than once, the first entry with this level is used.</summary>
    public static CfgAtlasLevel? GetAtlasLevel(string group) =>
        m_AtlasGroupConfig?.atlas_group.Where(one => one.key == group).SelectMany(one => one.level).FirstOrDefault(level => level.value == s_Level);

    public static void LoadIcon(string name, CustomLoaderCallback callback) => UIResManager.GetInstance().LoadIcon(name, (texture, isFinal) => callback(texture, isFinal));

    public static void Clear() => ReleaseAllAtlas();

    public static void ReleaseAllAtlas()
    {
        foreach (var atlas in m_RenderTextureAtlasList.Values)
            atlas.Dispose();
        m_RenderTextureAtlasList.Clear();
    }
}
