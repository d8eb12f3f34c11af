namespace Client.Config;

/// <summary>Looks up fixed texts by key.</summary>
public sealed class StaticStringManager : Singleton<StaticStringManager>
{
    private readonly Dictionary<EStaticStringType, string> m_StaticStringTypeNames = [];

    public override void ClearConfig() => m_StaticStringTypeNames.Clear();

    /// <summary>The text; the key itself when the document does not hold it, nothing when there is no document.</summary>
    public string GetStaticString(EStaticStringType type, string? key)
    {
        if (string.IsNullOrEmpty(key))
            return "";
        if (!m_StaticStringTypeNames.TryGetValue(type, out string? document))
            m_StaticStringTypeNames[type] = document = type.ToString();
        if (XmlCfgManager.GetInstance().GetXmlConfigByName<CfgStaticString>(document) is not { } texts)
            return "";

        foreach (var text in texts.info)
            if (text.key == key)
                return text.value;
        return key;
    }
}
