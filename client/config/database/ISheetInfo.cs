namespace Client.Config;

/// <summary>A sheet of the sheet database.</summary>
public interface ISheetInfo
{
    int[] GetItemIDs();

    /// <summary>The record at the one row where the search for the id ends, when it is a T.</summary>
    T? GetSheetObj<T>(int id) where T : WireRecord;

    /// <summary>The first record of the id that is of exactly the given class.</summary>
    WireRecord? GetSheetObj(Type sheetType, int id);

    /// <summary>Every record of the id that is a T, in the order of the rows.</summary>
    List<T> GetSheetObjs<T>(int id) where T : WireRecord;

    /// <summary>The payload of the first row of the id that has the type index.</summary>
    byte[]? GetSheetBytes(int typeIndex, int id);
}
