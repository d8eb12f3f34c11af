namespace Client.Config;

/// <summary>One opened database file with its type table. Owned by the database that indexed it.</summary>
public sealed class GroupDataInfo(string nameSpace, string groupName) : IDisposable
{
    private const string FolderPrefix = GameConfigConst.CfgDatPathPre;

    private readonly string m_NameSpace = nameSpace;
    private readonly Dictionary<ushort, Type> m_Types = [];
    private Dictionary<ushort, string> m_TypeNames = [];
    private string?[] m_ItemNames = [];
    private Stream? m_UsedStream;

    public string GroupName { get; } = groupName;

    public Stream? UsedStream => m_UsedStream;

    /// <summary>The type table: the full names of the record classes by their index.</summary>
    public IReadOnlyDictionary<ushort, string> TypeNames => m_TypeNames;

    /// <summary>The documents or sheets in file order; the place of a skipped one is empty.</summary>
    public string?[] ItemNames => m_ItemNames;

    /// <summary>Reads the group name at the start of a database file, without the folder that some files put before it.</summary>
    public static string ReadGroupName(Stream stream)
    {
        stream.Position = 0;
        string name = DatabaseStreamReader.ReadName(stream);
        return name.StartsWith(FolderPrefix, StringComparison.Ordinal) ? name[FolderPrefix.Length..] : name;
    }

    public void BindStream(Stream stream) => m_UsedStream = stream;

    public void SetItemNames(string?[] names) => m_ItemNames = names;

    public void SetTypes(Dictionary<ushort, string> typeNames)
    {
        m_TypeNames = typeNames;
        m_Types.Clear();
    }

    public string GetTypeName(ushort index) => m_TypeNames.GetValueOrDefault(index, "");

    /// <summary>The record class of a type index; null when the file does not name it or no class has the name.</summary>
    public Type? GetType(ushort index)
    {
        if (m_Types.TryGetValue(index, out Type? known))
            return known;
        if (m_NameSpace != RecordClasses.Library || !m_TypeNames.TryGetValue(index, out string? name) || RecordClasses.Find(name) is not { } found)
            return null;

        m_Types.Add(index, found);
        return found;
    }

    /// <summary>Decodes the record at the stream's position, where its length stands.</summary>
    public WireRecord ActionDeserialize(Type recordClass)
        => WireRecord.Decode(recordClass, DatabaseStreamReader.ReadPayload(m_UsedStream!));

    public T ActionDeserialize<T>(Type recordClass) where T : WireRecord => (T)ActionDeserialize(recordClass);

    /// <summary>Forgets the stream without closing it: it belongs to whoever opened it.</summary>
    public void Dispose()
    {
        m_UsedStream = null;
        m_ItemNames = [];
        SetTypes([]);
    }
}
