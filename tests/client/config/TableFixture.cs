/*
 * Packs the given texts in a folder of the test client and loads both files into the shared
 * databases. The old content is cleared first, and Dispose clears again, so tests must not use it
 * side by side.
 */
using Client.Config;
using Tools.Builder.Tables;

namespace Tests;

/// <summary>Documents and rows of a test's own in the place of the databases.</summary>
public sealed class TableFixture : IDisposable
{
    private readonly TestClient _client = new();

    /// <param name="rows">Rows of the common sheet, one after the other.</param>
    public TableFixture(string rows = "", params (string Name, string Text)[] documents)
    {
        string folder = _client.PathOf("tables");
        var tables = new ConfigTables();
        // The sheet file is read below even without rows, so Write has to make it either way.
        if (rows.Length > 0)
            tables.AddSheetText("rows.txt", rows);
        foreach (var (name, text) in documents)
            tables.AddDocumentText(name + ".txt", text);
        tables.Write(folder);

        Clear();
        XmlDatabase.instance.Add2DatabaseFromStream(new MemoryStream(File.ReadAllBytes(Path.Combine(folder, GameConfigConst.XmlConfigFileName))));
        SheetDatabase.instance.Add2DatabaseFromStream(new MemoryStream(File.ReadAllBytes(Path.Combine(folder, GameConfigConst.SheetConfigFileName))));
    }

    public void Dispose()
    {
        Clear();
        _client.Dispose();
    }

    /// <summary>
    /// Managers keep decoded objects apart from the databases, so both layers must be emptied.
    /// </summary>
    private static void Clear()
    {
        XmlCfgManager.GetInstance().Clear();
        SheetCfgManager.GetInstance().Clear();
        XmlDatabase.instance.ResetData();
        SheetDatabase.instance.ResetData();
    }
}
