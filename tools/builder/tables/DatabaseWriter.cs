using System.Text;

namespace Tools.Builder.Tables;

/// <summary>A record as it is stored in a database: the number of its class and its data.</summary>
public readonly record struct PackedRecord(ushort TypeIndex, byte[] Payload);

/// <summary>Writes the two database files from which the client reads its configuration.</summary>
public static class DatabaseWriter
{
    /// <summary>Writes documents with their names. The number of a type is its position in the list of type names.</summary>
    public static void WriteDocuments(Stream file, string groupName, IReadOnlyList<(string Name, PackedRecord Record)> documents, IReadOnlyList<string> typeNames)
    {
        using var writer = new BinaryWriter(file, Encoding.UTF8, leaveOpen: true);
        WriteName(writer, groupName);
        writer.Write(checked((ushort)documents.Count));

        var offsets = new List<long>();
        foreach ((string name, _) in documents)
        {
            WriteName(writer, name);
            offsets.Add(LeaveOffset(writer));
        }

        writer.Write(checked((ushort)typeNames.Count));
        foreach (string name in typeNames)
            WriteTypeName(writer, name);

        for (int i = 0; i < documents.Count; i++)
            WriteRecord(writer, offsets[i], documents[i].Record);
    }

    /// <summary>Writes sheets with rows. Rows with the same id keep their order.</summary>
    public static void WriteSheets(
        Stream file,
        string groupName,
        IReadOnlyList<(string Name, IEnumerable<(int Id, PackedRecord Record)> Rows)> sheets,
        IReadOnlyCollection<(ushort Index, string Name)> typeNames)
    {
        using var writer = new BinaryWriter(file, Encoding.UTF8, leaveOpen: true);
        WriteName(writer, groupName);
        writer.Write(checked((ushort)sheets.Count));
        List<long> sheetOffsets = [.. sheets.Select(_ => LeaveOffset(writer))];

        var records = new List<(long Offset, PackedRecord Record)>();
        for (int i = 0; i < sheets.Count; i++)
        {
            FillOffset(writer, sheetOffsets[i]);
            WriteName(writer, sheets[i].Name);

            var rows = sheets[i].Rows.OrderBy(row => row.Id).ToList();
            writer.Write((uint)rows.Count);
            foreach ((int id, PackedRecord record) in rows)
            {
                writer.Write(id);
                records.Add((LeaveOffset(writer), record));
            }
        }

        writer.Write(checked((ushort)typeNames.Count));
        foreach ((ushort index, string name) in typeNames)
        {
            writer.Write(index);
            WriteTypeName(writer, name);
        }

        foreach ((long offset, PackedRecord record) in records)
            WriteRecord(writer, offset, record);
    }

    private static void WriteRecord(BinaryWriter writer, long offset, PackedRecord record)
    {
        FillOffset(writer, offset);
        writer.Write(record.TypeIndex);
        writer.Write(record.Payload.Length);
        writer.Write(record.Payload);
    }

    private static long LeaveOffset(BinaryWriter writer)
    {
        long place = writer.BaseStream.Position;
        writer.Write(0);
        return place;
    }

    /// <summary>Writes the current position to a place that was reserved for it.</summary>
    private static void FillOffset(BinaryWriter writer, long place)
    {
        long here = writer.BaseStream.Position;
        writer.BaseStream.Position = place;
        writer.Write(checked((int)here));
        writer.BaseStream.Position = here;
    }

    private static void WriteName(BinaryWriter writer, string name)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(name);
        writer.Write(checked((ushort)bytes.Length));
        writer.Write(bytes);
    }

    private static void WriteTypeName(BinaryWriter writer, string name)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(name);
        writer.Write(checked((byte)bytes.Length));
        writer.Write(bytes);
    }
}
