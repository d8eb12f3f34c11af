/*
 * Builds the panel and cutscene folders for the current language on first read and keeps the
 * result; assigning an empty string makes the next read build it again.
 */
namespace Client.Resource;

/// <summary>The folders of content that exists once for each language. Emptied when the language changes.</summary>
public static partial class ResourceConst
{
    private static string m_LangResourcePanel = "";
    private static string m_LangResourceCinema = "";

    public static string langResourcePanel
    {
        get => m_LangResourcePanel.Length > 0 ? m_LangResourcePanel : m_LangResourcePanel = LanguageFolder(ResourcePanel);
        set => m_LangResourcePanel = value;
    }

    public static string langResourceCinema
    {
        get => m_LangResourceCinema.Length > 0 ? m_LangResourceCinema : m_LangResourceCinema = LanguageFolder(ResourceCinemaPath);
        set => m_LangResourceCinema = value;
    }

    /// <summary>
    /// With the language "en", "prefab/ui/panel/" becomes "prefab/ui/panel_en/". The home language
    /// or an empty one keeps the folder unchanged.
    /// </summary>
    private static string LanguageFolder(string folder)
        => LangManager.curLang is { Length: > 0 } language and not LangManager.HomeLanguage ? $"{folder.TrimEnd('/')}_{language}/" : folder;
}
