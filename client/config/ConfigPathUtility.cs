using Engine.Device;

namespace Client.Config;

/// <summary>Looks up which documents and sheets a build contains, in the description that the build tools leave beside it.</summary>
public static class ConfigPathUtility
{
    public const string DETAIL_CONFIG = "config/detail_config.xml";

    private static ConfigGroups? s_ConfigGroups;

    public static SheetConfigGroup? GetSheetConfigGroupByName(string? name)
        => string.IsNullOrEmpty(name) ? null : Groups()?.m_SheetConfigGroups.Find(group => group.m_Group == name);

    public static XmlConfigGroup? GetXmlConfigGroupByName(string? name)
        => string.IsNullOrEmpty(name) ? null : Groups()?.m_XmlConfigGroups.Find(group => group.m_Group == name);

    private static ConfigGroups? Groups()
    {
        string path = $"{Folders.Package}/../conf/{DETAIL_CONFIG}";
        if (s_ConfigGroups is null && File.Exists(path))
            s_ConfigGroups = XmlCfgManager.GetInstance().GetXmlConfigByText<ConfigGroups>(File.ReadAllText(path));
        return s_ConfigGroups;
    }
}
