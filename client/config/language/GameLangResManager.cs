namespace Client.Config;

/// <summary>Knows which sounds exist in the language of the game, and under which names.</summary>
public static class GameLangResManager
{
    private static readonly Dictionary<string, bool> m_AllAudioResGameLangInfos = [];
    private static string m_CurGameLang = "";

    public static string curGameLang
    {
        get => m_CurGameLang;
        set
        {
            if (m_CurGameLang == value)
                return;
            m_CurGameLang = value;
            AudioResManager.GetInstance().ClearAllUselessRes();
            LoadGameLangResInfos();
        }
    }

    public static void LoadGameLangResInfos()
    {
        m_AllAudioResGameLangInfos.Clear();
        if (string.IsNullOrEmpty(m_CurGameLang))
            return;
        var document = XmlCfgManager.GetInstance().GetXmlConfigByName<CfgGameLangResConfig>($"game_lang_{m_CurGameLang}");
        foreach (var resource in document?.audio_res ?? [])
            if (resource.key.Length > 0)
                m_AllAudioResGameLangInfos[resource.key] = resource.flag;
    }

    public static void ClearConfig() => LoadGameLangResInfos();

    /// <summary>The name to load: that of the language's own sound, nothing when the language leaves it out, else the name as it is.</summary>
    public static string GetGameLangResKey(string key, EBundleType bundleType)
    {
        if (string.IsNullOrEmpty(m_CurGameLang) || string.IsNullOrEmpty(key) || bundleType != EBundleType.EBundle_Audio
            || !m_AllAudioResGameLangInfos.TryGetValue(key, out bool exists))
            return key;
        return exists ? $"_{m_CurGameLang}/{key}" : "";
    }
}
