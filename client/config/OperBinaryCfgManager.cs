/*
 * Keeps an index from the bare name of an operation file to its type and path, built from a
 * space-separated list in the persistent operation folder. OnInit must run before the first
 * lookup, which otherwise meets an empty index and yields null. Lookups read the file from disk on
 * each call and cache no contents.
 */
using Engine.Device;

namespace Client.Config;

/// <summary>Serves the operation files that the downloaded list names.</summary>
public sealed class OperBinaryCfgManager : IOperCfgManager
{
    private const string ListFileName = "oper_conf_files.txt";

    private readonly Dictionary<string, OperXmlFileInfo> m_OperXmlFileInfoList = [];

    public void OnInit() => InitOperConfigData();

    /// <summary>Does nothing: no file is held open.</summary>
    public void Clear()
    {
    }

    /// <summary>
    /// Rebuilds the index from the list on disk rather than leaving it empty, so a newly downloaded
    /// list takes effect here.
    /// </summary>
    public void ClearConfig() => InitOperConfigData();

    public byte[]? GetXMLBytesByName(string name, out string typeName)
    {
        if (!m_OperXmlFileInfoList.TryGetValue(name, out OperXmlFileInfo file))
        {
            typeName = "";
            Log.Error($"Get OperXmlConfigInfo is null : {name} !");
            return null;
        }

        typeName = file.m_XmlType;
        return File.ReadAllBytes(file.m_FilePath);
    }

    public byte[]? GetSheetBytesByID(string sheetName, int typeIndex, int id)
        => m_OperXmlFileInfoList.TryGetValue(sheetName, out OperXmlFileInfo file) ? File.ReadAllBytes(file.m_FilePath) : null;

    private void InitOperConfigData()
    {
        m_OperXmlFileInfoList.Clear();
        string folder = ResourcePath.persistentOperConfDataPath;
        string list = $"{folder}/{ListFileName}";
        if (!File.Exists(list))
            return;

        foreach (string line in File.ReadLines(list))
        {
            string[] pieces = line.Split(' ');
            if (pieces.Length < 2)
                continue;

            // The key drops folder and extension: "ui/shop.xml Shop" is stored as "shop" with type
            // "Shop". Of two entries with one key the first stays and the second is only logged.
            string key = Path.GetFileNameWithoutExtension(pieces[0]);
            if (Folders.PathInside(folder, pieces[0]) is not { } path)
                Log.Error($"The operation list names a file outside its folder: {pieces[0]}");
            else if (!m_OperXmlFileInfoList.TryAdd(key, new OperXmlFileInfo(key, pieces[1], path)))
                Log.Error($"Xml '{key}' is already existed !");
        }
    }
}
