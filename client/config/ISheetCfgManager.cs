namespace Client.Config;

/// <summary>Gives the rows of the configuration sheets by their id.</summary>
public interface ISheetCfgManager
{
    void OnInit();

    void Clear();

    void ClearConfig();

    /// <summary>The T of that id in the common sheet, decoded once and then kept.</summary>
    T? GetSheetConfigByID<T>(int id) where T : WireRecord;

    T? GetSheetConfigByID<T>(int id, string sheetName) where T : WireRecord;

    /// <summary>The record of exactly the given class.</summary>
    WireRecord? GetSheetConfigByID(int id, string sheetName, Type sheetType);

    byte[]? GetSheetBytesByID(string sheetName, int typeIndex, int id);
}
