namespace Client.Config;

/// <summary>The index of all named documents of the opened document databases.</summary>
public sealed class XmlDatabase
{
    private static XmlDatabase? s_Instance;

    private readonly Dictionary<string, IDataInfo> m_DataInfos = [];
    private readonly DatabaseGroups m_Groups = new();

    public static XmlDatabase instance => s_Instance ??= new XmlDatabase();

    /// <summary>Indexes a database file and gives its group name; null without a stream or for a group that is open already.</summary>
    /// <remarks>Throws when the file is cut short or broken; what was indexed before the fault stays.</remarks>
    public string? Add2DatabaseFromStream(Stream? stream)
    {
        if (stream is null || m_Groups.Open(stream) is not { } group)
            return null;

        string?[] names = new string?[DatabaseStreamReader.ReadUShortVal(stream)];
        group.SetItemNames(names);
        for (int i = 0; i < names.Length; i++)
        {
            string name = DatabaseStreamReader.ReadName(stream);
            int offset = DatabaseStreamReader.ReadIntVal(stream);
            if (m_DataInfos.TryAdd(name, new StreamDataInfo(group, offset)))
                names[i] = name;
            else
                Log.Error($"Xml: {name} is already existed !");
        }

        ushort typeCount = DatabaseStreamReader.ReadUShortVal(stream);
        var typeNames = new Dictionary<ushort, string>(typeCount);
        for (ushort index = 0; index < typeCount; index++)
            typeNames[index] = DatabaseStreamReader.ReadTypeName(stream);

        group.SetTypes(typeNames);
        return group.GroupName;
    }

    public GroupDataInfo? GetGroupDataInfo(string groupName) => m_Groups.Find(groupName);

    public GroupDataInfo? RemoveGroupDataInfo(string groupName) => m_Groups.Remove(groupName);

    /// <summary>Unregisters a group with its documents and gives back its stream, which the caller closes.</summary>
    public Stream? RemoveFromDatabase(string groupName) => m_Groups.Remove(groupName, m_DataInfos);

    /// <summary>Forgets everything. The streams stay open.</summary>
    public void ResetData()
    {
        m_Groups.Clear();
        m_DataInfos.Clear();
    }

    public byte[]? GetXMLBytes(string? name, out string typeName)
    {
        typeName = "";
        return Fetch(name)?.GetXMLBytes(out typeName);
    }

    public T? GetXMLData<T>(string? name) where T : WireRecord => Fetch(name)?.GetXMLData<T>();

    public List<string> GetAllXmlList() => [.. m_DataInfos.Keys];

    /// <summary>Takes a group off the list of groups and appends the names of its documents.</summary>
    public bool GetGroupAllXmls(string groupName, List<string> names)
    {
        if (RemoveGroupDataInfo(groupName) is { } group)
            names.AddRange(group.ItemNames.OfType<string>());
        return true;
    }

    private IDataInfo? Fetch(string? name)
    {
        if (string.IsNullOrEmpty(name) || !m_DataInfos.TryGetValue(name, out IDataInfo? document))
            return null;
        document.usedCount++;
        return document;
    }
}
