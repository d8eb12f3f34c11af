namespace Client.Config;

/// <summary>The opened groups of a database, in the order of their opening.</summary>
internal sealed class DatabaseGroups
{
    private readonly List<GroupDataInfo> m_GroupDataInfoList = [];

    public GroupDataInfo? Find(string groupName) => m_GroupDataInfoList.FindLast(group => group.GroupName == groupName);

    /// <summary>Begins a group for the file; null when a group of its name is open already.</summary>
    public GroupDataInfo? Open(Stream stream)
    {
        string name = GroupDataInfo.ReadGroupName(stream);
        if (Find(name) is not null)
            return null;

        var group = new GroupDataInfo(RecordClasses.Library, name);
        group.BindStream(stream);
        m_GroupDataInfoList.Add(group);
        return group;
    }

    public GroupDataInfo? Remove(string groupName)
    {
        GroupDataInfo? group = Find(groupName);
        if (group is not null)
            m_GroupDataInfoList.Remove(group);
        return group;
    }

    /// <summary>Removes a group and its names from the index; gives back the stream for its owner to close.</summary>
    public Stream? Remove<TItem>(string groupName, Dictionary<string, TItem> index)
    {
        if (Remove(groupName) is not { } group)
            return null;

        foreach (string? name in group.ItemNames)
        {
            if (!string.IsNullOrEmpty(name))
                index.Remove(name);
        }

        Stream? stream = group.UsedStream;
        group.Dispose();
        return stream;
    }

    public void Clear()
    {
        foreach (GroupDataInfo group in m_GroupDataInfoList)
            group.Dispose();
        m_GroupDataInfoList.Clear();
    }
}
