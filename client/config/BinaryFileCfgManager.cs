/*
 * Answers requests for configuration documents from one database file, which OnInit opens and
 * Clear closes. A request by name looks in a dictionary first and goes to the database only on a
 * miss; the decoded document is then kept under its name. Raw bytes and records read from a text
 * bypass that dictionary.
 */
namespace Client.Config;

/// <summary>Serves the document database and keeps every document that it has decoded.</summary>
public sealed class BinaryFileCfgManager : IFileCfgManager
{
    private readonly Dictionary<string, WireRecord> m_CachedXmlConfigs = [];

    /// <exception cref="FileNotFoundException">The database is missing.</exception>
    public void OnInit()
    {
        RecordWarmUp.Start();
        XmlDatabase database = XmlDatabase.instance;
        // A database already registered under this name is taken out and disposed before the file
        // is added again.
        database.RemoveFromDatabase(GameConfigConst.XmlConfigFileName)?.Dispose();
        database.ResetData();
        DatabaseFile.Open(GameConfigConst.XmlConfigFileName, database.Add2DatabaseFromStream);
    }

    public void Clear()
    {
        m_CachedXmlConfigs.Clear();
        XmlDatabase.instance.RemoveFromDatabase(GameConfigConst.XmlConfigFileName)?.Dispose();
    }

    /// <summary>Does nothing: what was read stays until <see cref="Clear"/>.</summary>
    public void ClearConfig()
    {
    }

    public T? GetXmlConfigByName<T>(string name) where T : WireRecord
    {
        if (name is null)
            return null;
        // The key is the name alone, so a document kept as one class gives null when it is asked
        // for as an unrelated one.
        if (m_CachedXmlConfigs.TryGetValue(name, out WireRecord? cached))
            return cached as T;

        try
        {
            // A null result is not kept, so the next request for that name asks the database
            // again.
            if (XmlDatabase.instance.GetXMLData<T>(name) is not { } read)
                return null;
            m_CachedXmlConfigs.Add(name, read);
            return read;
        }
        catch (Exception exception)
        {
            Log.Info($"XmlDatabase Get {name} fail : {exception}");
            return null;
        }
    }

    public byte[]? GetXMLBytesByName(string name, out string typeName) => XmlDatabase.instance.GetXMLBytes(name, out typeName);

    /// <summary>
    /// Each call parses the text anew; a parse failure is logged and ends as null.
    /// </summary>
    public T? GetXmlConfigByText<T>(string? text) where T : WireRecord, new()
    {
        if (string.IsNullOrEmpty(text))
            return null;

        try
        {
            return RecordXml.Read<T>(text);
        }
        catch (Exception exception)
        {
            Log.Warning($"A text is no {typeof(T).Name}: {exception}");
            return null;
        }
    }

    public List<string> GetAllXmlList() => XmlDatabase.instance.GetAllXmlList();
}
