using Client.Config;

namespace Tools.Builder.Tables;

/// <summary>Creates records of any class with random values. The same seed always gives the same values. For tests and measurements.</summary>
public sealed class SampleRecords(int seed)
{
    private const int DeepestNesting = 4;

    private readonly Random _random = new(seed);

    public byte[] Fill(SchemaClass schema) => Fill(schema, 0);

    private byte[] Fill(SchemaClass schema, int depth)
    {
        var writer = new WireWriter();
        foreach (SchemaMember member in schema.Members.OrderBy(member => member.Number))
        {
            // In large classes, most members are usually not set.
            int count = _random.Next(3) > 0 ? 0 : member.IsList ? _random.Next(1, 5) : 1;
            if (depth == 0 && schema.Members.Count < 4)
                count = member.IsList ? 10 : 1;
            for (int i = 0; i < count; i++)
                WriteValue(writer, member, depth);
        }

        return writer.Written.ToArray();
    }

    /// <summary>
    /// Writes a value that differs from the member's default, because default values would be left out when the record is written again.
    /// </summary>
    private void WriteValue(WireWriter writer, SchemaMember member, int depth)
    {
        switch (member.Kind)
        {
            case EMemberKind.Float: writer.Fixed32(member.Number, _random.Next(4000) + 0.0625f); break;
            case EMemberKind.Double: writer.Fixed64(member.Number, _random.Next(4000) + 0.0625); break;
            case EMemberKind.Bool: writer.Number(member.Number, member.Default == "true" ? 0ul : 1ul); break;
            case EMemberKind.String: writer.Text(member.Number, new string((char)_random.Next('a', 'z'), _random.Next(1, 30))); break;
            case EMemberKind.Bytes: writer.Delimited(member.Number, new byte[_random.Next(40)]); break;
            case EMemberKind.Enum: WriteEnum(writer, member); break;
            case EMemberKind.Record when depth < DeepestNesting: writer.Delimited(member.Number, Fill(member.Class!, depth + 1)); break;
            case EMemberKind.Record: break;
            default: writer.Number(member.Number, (ulong)WholeNumber(member)); break;
        }
    }

    private void WriteEnum(WireWriter writer, SchemaMember member)
    {
        int absent = int.Parse(member.Default ?? "0");
        int[] numbers = [.. member.Enum!.Numbers.Values.Where(number => number != absent)];
        if (numbers.Length > 0)
            writer.Number(member.Number, (ulong)numbers[_random.Next(numbers.Length)]);
    }

    private long WholeNumber(SchemaMember member)
    {
        int value = _random.Next(1, 1 << _random.Next(1, 30));
        if (value.ToString() == member.Default)
            value++;
        return member.Kind != EMemberKind.UInt32 && _random.Next(10) == 0 ? -1L - value : value;
    }
}
