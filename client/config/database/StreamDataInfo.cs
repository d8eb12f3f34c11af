/*
 * Holds just a group and an offset, and seeks the group's shared stream on each read, so both
 * getters move its position and return null once the group has no stream.
 */
namespace Client.Config;

/// <summary>A document that is read from its database file each time it is asked for.</summary>
public sealed class StreamDataInfo(GroupDataInfo group, int offset) : IDataInfo
{
    private readonly GroupDataInfo m_GroupMetaInfo = group;
    private readonly int m_Offset = offset;
    private int m_UsedCount;

    public int usedCount
    {
        get => m_UsedCount;
        set => m_UsedCount = value;
    }

    public byte[]? GetXMLBytes(out string typeName)
    {
        typeName = "";
        if (m_GroupMetaInfo.UsedStream is not { } stream)
            return null;

        DatabaseStreamReader.Seek(stream, m_Offset);
        // The type index precedes the payload, so this read must come first to leave the stream at
        // the payload.
        typeName = m_GroupMetaInfo.GetTypeName(DatabaseStreamReader.ReadUShortVal(stream));
        return DatabaseStreamReader.ReadPayload(stream);
    }

    public T? GetXMLData<T>() where T : WireRecord
    {
        if (m_GroupMetaInfo.UsedStream is not { } stream)
            return null;

        DatabaseStreamReader.Seek(stream, m_Offset);
        Type? recordClass = m_GroupMetaInfo.GetType(DatabaseStreamReader.ReadUShortVal(stream));
        // IsAssignableFrom gives false for null, so an unresolved or unrelated class yields null
        // with the payload unread.
        return typeof(T).IsAssignableFrom(recordClass) ? m_GroupMetaInfo.ActionDeserialize<T>(recordClass) : null;
    }
}
