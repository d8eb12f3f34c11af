namespace Client.Config;

/// <summary>Gives the named documents of the configuration.</summary>
public interface IFileCfgManager
{
    void OnInit();

    void Clear();

    void ClearConfig();

    /// <summary>The named document, decoded once and then kept; null when it is unknown or of another class.</summary>
    T? GetXmlConfigByName<T>(string name) where T : WireRecord;

    byte[]? GetXMLBytesByName(string name, out string typeName);

    /// <summary>Reads a whole XML text as one record; null when it is empty or not such a document.</summary>
    T? GetXmlConfigByText<T>(string? text) where T : WireRecord, new();

    List<string> GetAllXmlList();
}
