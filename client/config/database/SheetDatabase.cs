namespace Client.Config;

/// <summary>The index of all sheets of the opened sheet databases.</summary>
public sealed class SheetDatabase
{
    private const uint NotIndexedById = 0x8000_0000;

    private static SheetDatabase? s_Instance;

    private readonly Dictionary<string, ISheetInfo> m_SheetInfos = [];
    private readonly DatabaseGroups m_Groups = new();

    public static SheetDatabase instance => s_Instance ??= new SheetDatabase();

    /// <summary>Indexes a database file and gives its group name; null without a stream or for a group that is open already.</summary>
    /// <remarks>Throws when the file is cut short or broken; what was indexed before the fault stays.</remarks>
    public string? Add2DatabaseFromStream(Stream? stream)
    {
        if (stream is null || m_Groups.Open(stream) is not { } group)
            return null;

        int[] offsets = new int[DatabaseStreamReader.ReadUShortVal(stream)];
        for (int i = 0; i < offsets.Length; i++)
            offsets[i] = DatabaseStreamReader.ReadIntVal(stream);

        string?[] names = new string?[offsets.Length];
        group.SetItemNames(names);
        for (int i = 0; i < offsets.Length; i++)
        {
            DatabaseStreamReader.Seek(stream, offsets[i]);
            names[i] = IndexSheet(stream, group);
        }

        // The type table follows the last sheet.
        ushort typeCount = DatabaseStreamReader.ReadUShortVal(stream);
        var typeNames = new Dictionary<ushort, string>(typeCount);
        for (int i = 0; i < typeCount; i++)
        {
            ushort index = DatabaseStreamReader.ReadUShortVal(stream);
            typeNames[index] = DatabaseStreamReader.ReadTypeName(stream);
        }

        group.SetTypes(typeNames);
        return group.GroupName;
    }

    public GroupDataInfo? GetGroupDataInfo(string groupName) => m_Groups.Find(groupName);

    public GroupDataInfo? RemoveGroupDataInfo(string groupName) => m_Groups.Remove(groupName);

    /// <summary>Unregisters a group with its sheets and gives back its stream, which the caller closes.</summary>
    public Stream? RemoveFromDatabase(string groupName) => m_Groups.Remove(groupName, m_SheetInfos);

    /// <summary>Forgets everything. The streams stay open.</summary>
    public void ResetData()
    {
        m_Groups.Clear();
        m_SheetInfos.Clear();
    }

    public byte[]? GetSheetBytes(string? sheetName, int typeIndex, int id) => Find(sheetName)?.GetSheetBytes(typeIndex, id);

    public WireRecord? GetSheetObj(string? sheetName, Type sheetType, int id) => Find(sheetName)?.GetSheetObj(sheetType, id);

    public T? GetSheetObj<T>(string sheetName, int id) where T : WireRecord => Find(sheetName)?.GetSheetObj<T>(id);

    public List<T> GetSheetObjs<T>(string sheetName, int id) where T : WireRecord => Find(sheetName)?.GetSheetObjs<T>(id) ?? [];

    public void GetAllSheets(List<string>? names) => names?.AddRange(m_SheetInfos.Keys);

    /// <summary>The ids of a sheet in file order.</summary>
    public int[] GetSheetObjIDs(string sheetName) => Find(sheetName)?.GetItemIDs() ?? [];

    private ISheetInfo? Find(string? sheetName)
        => string.IsNullOrEmpty(sheetName) ? null : m_SheetInfos.GetValueOrDefault(sheetName);

    /// <summary>Reads the sheet at the stream's position and gives its name, or null when an earlier sheet has it.</summary>
    private string? IndexSheet(Stream stream, GroupDataInfo group)
    {
        string name = DatabaseStreamReader.ReadName(stream);
        uint rows = DatabaseStreamReader.ReadUIntVal(stream);
        bool isIndexed = (rows & NotIndexedById) == 0;

        // The rows are read in any case, so that the stream stands behind them: what follows may be the type table.
        int[] ids = [], recordOffsets = [];
        if (isIndexed)
            DatabaseStreamReader.ReadPairs(stream, rows, out ids, out recordOffsets);

        if (m_SheetInfos.ContainsKey(name))
        {
            Log.Error($"Sheet :{name} is already existed !");
            return null;
        }

        if (isIndexed)
            m_SheetInfos.Add(name, new IDSheetInfo(group, ids, recordOffsets));
        return name;
    }
}
