using Engine.Device;

namespace Client.Config;

/// <summary>The language of the interface. The folders of panels and cutscenes depend on it.</summary>
public static class LangManager
{
    /// <summary>The language that content is made in first.</summary>
    public const string HomeLanguage = "cn";

    private static string m_CurLang = "";

    public static string lang_config_path => $"{Folders.Package}/../conf/lua/conf/i18n.lua";

    public static string curLang
    {
        get => string.IsNullOrEmpty(m_CurLang) ? m_CurLang = HomeLanguage : m_CurLang;
        set => m_CurLang = value;
    }

    /// <summary>Forgets the language and the folders that were derived from it.</summary>
    public static void Clear()
    {
        m_CurLang = "";
        ResourceConst.langResourcePanel = "";
        ResourceConst.langResourceCinema = "";
    }

    /// <summary>The language that a development tree is set to: the line <c>lang = "…"</c> of its language script.</summary>
    public static string LoadLocalLangConf()
    {
        if (!File.Exists(lang_config_path))
            return HomeLanguage;
        foreach (string line in File.ReadLines(lang_config_path))
            if (line.Replace(" ", "").Split('=', '"', '\'') is { Length: > 2 } pieces && pieces[0].Trim() == "lang")
                return pieces[2].Trim();
        return HomeLanguage;
    }
}
