namespace Client.Config;

/// <summary>Gives the files of the running operations (events and offers), whole and undecoded.</summary>
public interface IOperCfgManager
{
    void OnInit();

    void Clear();

    void ClearConfig();

    byte[]? GetXMLBytesByName(string name, out string typeName);

    byte[]? GetSheetBytesByID(string sheetName, int typeIndex, int id);
}
