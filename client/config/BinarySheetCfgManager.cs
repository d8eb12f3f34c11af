/*
 * Looks up configuration rows by id and class, in a cache first and then in the sheet database,
 * which OnInit opens and Clear closes. The generic lookups share First for the cache and Read for
 * the database, while the lookup by a runtime Type does both steps itself. CacheOf picks the cache
 * that belongs to a sheet, and Keep files new records there. Missing rows and read failures are
 * logged and come back as null, and raw bytes pass the caches by.
 */
namespace Client.Config;

/// <summary>Serves the sheet database and keeps every row that it has decoded, for as long as the program runs.</summary>
public sealed class BinarySheetCfgManager : ISheetCfgManager
{
    /// <summary>
    /// One id leads to a list because records of several classes can share it: once id 7 has been
    /// read as two unrelated classes, its list holds both.
    /// </summary>
    private readonly Dictionary<int, List<WireRecord>> m_CachedISheetConfigs = [];
    private readonly Dictionary<string, Dictionary<int, List<WireRecord>>> m_CachedOtherSheets = [];

    /// <summary>Missing rows that somebody has asked for. Each is logged once.</summary>
    private readonly HashSet<(Type, int)> m_MissingRows = [];

    /// <exception cref="FileNotFoundException">The database is missing.</exception>
    public void OnInit()
    {
        SheetDatabase database = SheetDatabase.instance;
        database.RemoveFromDatabase(GameConfigConst.SheetConfigFileName)?.Dispose();
        database.ResetData();
        DatabaseFile.Open(GameConfigConst.SheetConfigFileName, database.Add2DatabaseFromStream);
    }

    /// <summary>Closes the database. The rows read so far stay available.</summary>
    public void Clear() => SheetDatabase.instance.RemoveFromDatabase(GameConfigConst.SheetConfigFileName)?.Dispose();

    /// <summary>Does nothing: the rows read so far stay available.</summary>
    public void ClearConfig()
    {
    }

    public T? GetSheetConfigByID<T>(int id) where T : WireRecord
    {
        // Finding a list for the id is not enough. If it holds no T, the row is still read and
        // added to the same list.
        if (m_CachedISheetConfigs.TryGetValue(id, out List<WireRecord>? records) && First<T>(records) is { } cached)
            return cached;
        return Read<T>(m_CachedISheetConfigs, GameConfigConst.IntSheetNameStr, id);
    }

    public T? GetSheetConfigByID<T>(int id, string sheetName) where T : WireRecord
    {
        Dictionary<int, List<WireRecord>> cache = CacheOf(sheetName);
        if (cache.TryGetValue(id, out List<WireRecord>? records) && First<T>(records) is { } cached)
            return cached;
        return Read<T>(cache, sheetName, id);
    }

    public WireRecord? GetSheetConfigByID(int id, string sheetName, Type sheetType)
    {
        if (id == 0)
            return null;

        Dictionary<int, List<WireRecord>> cache = CacheOf(sheetName);
        // The class must match exactly here, whereas First also accepts a record of a derived
        // class.
        if (cache.TryGetValue(id, out List<WireRecord>? records) && records.Find(record => record.GetType() == sheetType) is { } cached)
            return cached;

        try
        {
            WireRecord? read = SheetDatabase.instance.GetSheetObj(sheetName, sheetType, id);
            if (read is null)
                TellMissing(sheetType, id);
            else
                Keep(cache, id, read);
            return read;
        }
        catch (Exception exception)
        {
            Log.Error($"Row {id} of the sheet {sheetName} can't be read: {exception.Message}");
            return null;
        }
    }

    public byte[]? GetSheetBytesByID(string sheetName, int typeIndex, int id)
        => SheetDatabase.instance.GetSheetBytes(sheetName, typeIndex, id);

    private static T? First<T>(List<WireRecord> records) where T : WireRecord
    {
        for (int i = 0; i < records.Count; i++)
        {
            if (records[i] is T match)
                return match;
        }

        return null;
    }

    private static void Keep(Dictionary<int, List<WireRecord>> cache, int id, WireRecord record)
    {
        if (!cache.TryGetValue(id, out List<WireRecord>? records))
            cache.Add(id, records = []);
        records.Add(record);
    }

    /// <summary>
    /// Call this only after the cache has turned out to hold no T for the id, because Keep appends
    /// without looking for duplicates. Id 0 stands for no row: it gives null without a database
    /// request or a warning.
    /// </summary>
    private T? Read<T>(Dictionary<int, List<WireRecord>> cache, string sheetName, int id) where T : WireRecord
    {
        if (id == 0)
            return null;

        try
        {
            List<T> read = SheetDatabase.instance.GetSheetObjs<T>(sheetName, id);
            // All records found are kept in the order read, so a later First returns the same one
            // as read[0] below.
            foreach (T record in read)
                Keep(cache, id, record);
            if (read.Count > 0)
                return read[0];
            TellMissing(typeof(T), id);
            return null;
        }
        catch (Exception exception)
        {
            // A failure is not remembered, so the next request for this row tries the database
            // again.
            Log.Error($"Row {id} of the sheet {sheetName} can't be read: {exception.Message}");
            return null;
        }
    }

    private void TellMissing(Type type, int id)
    {
        // Add returns false for a pair that is already in the set, which silences repeated
        // warnings. The set does not spare the database: a missing row is looked up again on each
        // request.
        if (m_MissingRows.Add((type, id)))
            Log.Warning($"The tables have no {type.Name} {id}");
    }

    /// <summary>Each sheet has its own cache, so that equal ids of two sheets never stand for each other.</summary>
    private Dictionary<int, List<WireRecord>> CacheOf(string sheetName)
    {
        // No sheet name and the common sheet's own name lead to the same cache as the lookup
        // without a sheet name, so rows read one way are found the other way.
        if (sheetName is null or GameConfigConst.IntSheetNameStr)
            return m_CachedISheetConfigs;
        if (!m_CachedOtherSheets.TryGetValue(sheetName, out Dictionary<int, List<WireRecord>>? cache))
            m_CachedOtherSheets.Add(sheetName, cache = []);
        return cache;
    }
}
