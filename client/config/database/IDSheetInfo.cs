/*
 * Finds rows by binary search in an id array that must be sorted ascending, with the offset of
 * each row at the same index of a second array. Rows sharing an id lie side by side, and the
 * lookups by class or type index walk that whole run. A row holds a two-byte type index, then a
 * four-byte length and the payload. Reads move the group's shared stream, so a row must be opened
 * and decoded before another is sought.
 */
namespace Client.Config;

/// <summary>A sheet whose rows are found by id and read from the database file on demand.</summary>
public sealed class IDSheetInfo(GroupDataInfo group, int[] ids, int[] offsets) : ISheetInfo
{
    private readonly GroupDataInfo m_GroupDataInfo = group;
    private readonly int[] m_SheetIDs = ids;
    private readonly int[] m_Offsets = offsets;

    /// <summary>
    /// Hands out the searched array itself; a caller that reorders or changes it breaks the
    /// lookups.
    /// </summary>
    public int[] GetItemIDs() => m_SheetIDs;

    public T? GetSheetObj<T>(int id) where T : WireRecord
    {
        int index = GetFirstObjIndex(id);
        return index >= 0 ? ReadRow<T>(index) : null;
    }

    public WireRecord? GetSheetObj(Type sheetType, int id)
    {
        GetObjIndex(id, out int first, out int last);
        // For an unknown id first and last are both -1, and only the test of i against 0 keeps the
        // loop from running.
        for (int i = first; i <= last && i >= 0; i++)
        {
            // The class must match exactly here, while the generic lookups also accept a derived
            // class.
            if (OpenRow(i, out ushort typeIndex) && m_GroupDataInfo.GetType(typeIndex) == sheetType)
                return m_GroupDataInfo.ActionDeserialize(sheetType);
        }

        return null;
    }

    public List<T> GetSheetObjs<T>(int id) where T : WireRecord
    {
        List<T> records = [];
        GetObjIndex(id, out int first, out int last);
        for (int i = first; i <= last && i >= 0; i++)
        {
            // Rows of another class are skipped; an unknown id or a closed file gives an empty
            // list, not null.
            if (ReadRow<T>(i) is { } record)
                records.Add(record);
        }

        return records;
    }

    public byte[]? GetSheetBytes(int typeIndex, int id)
    {
        GetObjIndex(id, out int first, out int last);
        for (int i = first; i <= last && i >= 0; i++)
        {
            // Opening the row leaves the stream at the payload's length, just where ReadPayload
            // has to start.
            if (OpenRow(i, out ushort index) && index == typeIndex)
                return DatabaseStreamReader.ReadPayload(m_GroupDataInfo.UsedStream!);
        }

        return null;
    }

    /// <summary>The row where the search for the id ends: any one of those that share it. -1 without such a row.</summary>
    public int GetFirstObjIndex(int id)
    {
        int low = 0;
        int high = m_SheetIDs.Length;
        while (low < high)
        {
            int middle = (low + high) / 2;
            // For ids 3, 5, 5, 5, 9 the search for 5 stops at once at row 2, although the run
            // begins at row 1.
            if (m_SheetIDs[middle] == id)
                return middle;
            if (id < m_SheetIDs[middle])
                high = middle;
            else
                low = middle + 1;
        }

        return -1;
    }

    public bool GetObjIndex(int id, out int first, out int last)
    {
        first = last = GetFirstObjIndex(id);
        if (first < 0)
            return false;

        // Widens the hit in both directions to the whole run: from row 2 in 3, 5, 5, 5, 9 to first
        // 1 and last 3.
        while (last + 1 < m_SheetIDs.Length && m_SheetIDs[last + 1] == id)
            last++;
        while (first > 0 && m_SheetIDs[first - 1] == id)
            first--;
        return true;
    }

    private T? ReadRow<T>(int index) where T : WireRecord
    {
        if (!OpenRow(index, out ushort typeIndex))
            return null;

        Type? recordClass = m_GroupDataInfo.GetType(typeIndex);
        // IsAssignableFrom gives false for null, so a row whose type index has no known class
        // yields null as well.
        return typeof(T).IsAssignableFrom(recordClass) ? m_GroupDataInfo.ActionDeserialize<T>(recordClass) : null;
    }

    /// <summary>Goes to a row and reads its type index; false when the file is closed.</summary>
    private bool OpenRow(int index, out ushort typeIndex)
    {
        typeIndex = 0;
        if (m_GroupDataInfo.UsedStream is not { } stream)
            return false;

        DatabaseStreamReader.Seek(stream, m_Offsets[index]);
        typeIndex = DatabaseStreamReader.ReadUShortVal(stream);
        return true;
    }
}
