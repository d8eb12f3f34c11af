/*
 * Translates between protocol-buffers bytes and script tables, driven by the schema of one record
 * class. Prepare must run first, since it builds the member tables that both directions use.
 * Decode creates a table and Fill reads the bytes into it field by field, while Encode walks the
 * members in number order and writes those that the table has. Nested records go to the codec of
 * their own class with a depth one higher. Values travel over the script stack, so each step must
 * leave it exactly as the next one expects.
 */
using System.Globalization;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Converts encoded records of one class directly to script tables and back, without creating the record object.</summary>
internal sealed class RecordCodec
{
    /// <summary>
    /// Depths count from 0, so 60 levels work and the record at depth 60 is refused.
    /// </summary>
    private const int DeepestRecord = 60;

    /// <summary>
    /// Indexed by field number, with null in the gaps: members 1, 2 and 5 give six slots, of which
    /// 0, 3 and 4 are null.
    /// </summary>
    private MemberCodec?[] m_ByNumber = [];
    private MemberCodec[] m_Ordered = [];
    private KeptValue m_Absence;
    private bool m_Merges;
    /// <summary>
    /// Size hint for new tables. It only grows, up to the highest field count seen so far, which
    /// spares later tables from being enlarged while they fill.
    /// </summary>
    private int m_UsualCount = 4;

    /// <param name="absence">The metatable that the records get. It supplies the values of absent members.</param>
    public void Prepare(SchemaClass schema, ScriptState state, KeptValue absence)
    {
        m_Absence = absence;
        // The class that contains a nested record decides whether repeats are merged, not the
        // class of the nested record.
        m_Merges = schema.Namespace != Schema.MessageNamespace;
        m_Ordered = [.. schema.Members.OrderBy(member => member.Number).Select(member => new MemberCodec(member, state.KeepText(member.Name)))];
        m_ByNumber = new MemberCodec?[m_Ordered.Length == 0 ? 0 : m_Ordered[^1].Number + 1];
        foreach (var member in m_Ordered)
            m_ByNumber[member.Number] = member;
    }

    /// <summary>
    /// The type of the result matters, because MemberCodec.IsDefault picks its comparison by it:
    /// long for Int64, double for the other numbers. Null for records and bytes means they never
    /// count as default and are written whenever present.
    /// </summary>
    public static object? Default(SchemaMember member)
    {
        // Schema defaults use a decimal point, so parsing must not depend on the player's regional
        // settings.
        CultureInfo culture = CultureInfo.InvariantCulture;
        return member.Kind switch
        {
            EMemberKind.String => member.Default ?? "",
            EMemberKind.Bool => member.Default == "true",
            EMemberKind.Int64 => long.Parse(member.Default ?? "0", culture),
            EMemberKind.Record or EMemberKind.Bytes => null,
            EMemberKind.Float => (double)float.Parse(member.Default ?? "0", culture),
            _ => double.Parse(member.Default ?? "0", culture),
        };
    }

    /// <summary>Decodes a record and leaves the new table on the stack.</summary>
    public void Decode(ScriptStack stack, ReadOnlySpan<byte> bytes, int depth)
    {
        Enter(stack, depth);
        stack.PushTable(0, m_UsualCount);
        stack.SetClass(m_Absence);
        Fill(stack, bytes, depth);
    }

    /// <summary>Sets the fields of the table on top of the stack.</summary>
    private void Fill(ScriptStack stack, ReadOnlySpan<byte> bytes, int depth)
    {
        var reader = new WireReader(bytes);
        int count = 0;
        MemberCodec? list = null;
        int items = 0;
        while (reader.Next(out int number))
        {
            // The unsigned comparison rejects negative numbers as well as those beyond the array.
            // Unknown numbers give null.
            var member = (uint)number < (uint)m_ByNumber.Length ? m_ByNumber[number] : null;
            // The items of a list usually follow each other. So the list's table stays on the stack until a different field comes.
            if (list != null && member != list)
            {
                // The open list and its name lie above the record's table. They must be stored
                // before anything else is pushed, or the next SetField would act on the list.
                stack.SetField();
                list = null;
            }
            if (member == null)
            {
                // The value of an unknown field must still be consumed, or its bytes would be read
                // as the next field's key.
                reader.Skip();
                continue;
            }
            if (!member.IsList)
            {
                if (m_Merges && member.Kind == EMemberKind.Record)
                    PushMerged(stack, reader.Span(), member, depth + 1);
                else
                {
                    stack.Push(member.Name);
                    PushValue(stack, ref reader, member, depth);
                }
                stack.SetField();
                count++;
                continue;
            }
            if (list == null)
            {
                // If the list was closed earlier, OpenList returns its present length: after two
                // items and another field, the next item gets index 3.
                list = member;
                items = OpenList(stack, member);
                count++;
            }
            items = AddItems(stack, ref reader, member, items, depth);
        }
        // When the bytes end with a list item, no different field has come to store the list.
        if (list != null)
            stack.SetField();
        m_UsualCount = Math.Max(m_UsualCount, count);
    }

    /// <summary>Encodes the table on top of the stack. The table stays there.</summary>
    public void Encode(ScriptStack stack, WireWriter writer, int depth)
    {
        if (stack.Kind != ScriptKind.Table)
            throw new ArgumentException("A record must be a table.");
        // The depth limit also ends the recursion for a table that contains itself.
        Enter(stack, depth);
        foreach (var member in m_Ordered)
        {
            var kind = stack.GetField(member.Name);
            if (kind != ScriptKind.Nil && member.IsList)
                WriteList(stack, writer, member, depth);
            else if (kind != ScriptKind.Nil)
                WriteValue(stack, writer, member, depth, leaveOutDefault: true);
            // GetField pushes a value even when it is nil, so this pop is needed in every case to
            // bring the record back to the top.
            stack.Pop();
        }
    }

    private static void Enter(ScriptStack stack, int depth)
    {
        if (depth >= DeepestRecord)
            throw new ArgumentException("Records are nested too deep.");
        stack.EnsureRoom();
    }

    /// <summary>
    /// Pushes the field's name and the nested record. In configuration data, a record that occurs twice is merged; in messages the later one replaces
    /// the first.
    /// </summary>
    private static void PushMerged(ScriptStack stack, ReadOnlySpan<byte> bytes, MemberCodec member, int depth)
    {
        // Both paths leave the name and a table for the caller's SetField. If {a=1, b=2} is
        // followed by {b=3}, the result is {a=1, b=3}, and items of a repeated list are appended.
        if (stack.OpenField(member.Name) == ScriptKind.Table)
        {
            // Fill doesn't check the depth itself; on the other path Decode does.
            Enter(stack, depth);
            member.Record.Fill(stack, bytes, depth);
            return;
        }
        stack.Pop();
        member.Record.Decode(stack, bytes, depth);
    }

    /// <summary>Pushes the field's name and its list. The list may already exist, when other fields came between its items.</summary>
    private static int OpenList(ScriptStack stack, MemberCodec member)
    {
        if (stack.OpenField(member.Name) == ScriptKind.Table)
            return stack.Length;
        // Removes only the value that isn't a table. The name stays below the new list.
        stack.Pop();
        stack.PushTable(4, 0);
        return 0;
    }

    private static int AddItems(ScriptStack stack, ref WireReader reader, MemberCodec member, int items, int depth)
    {
        // Strings, bytes and records are delimited too, so the wire type alone doesn't reveal a
        // packed block. Both forms of a number list are accepted.
        if (reader.WireType != WireReader.Delimited || !member.CanBePacked)
        {
            PushValue(stack, ref reader, member, depth);
            stack.SetItem(++items);
            return items;
        }
        // Taking the span moves the outer reader past the whole block. With 2 items so far, a
        // block of 3 values returns 5.
        var packed = new WireReader(reader.Span());
        while (packed.NextPacked(member.Kind))
        {
            PushValue(stack, ref packed, member, depth);
            stack.SetItem(++items);
        }
        return items;
    }

    /// <summary>
    /// The reader is passed by reference so that the caller continues after the value read here.
    /// </summary>
    private static void PushValue(ScriptStack stack, ref WireReader reader, MemberCodec member, int depth)
    {
        switch (member.Kind)
        {
            case EMemberKind.Int32 or EMemberKind.Enum: stack.PushNumber(reader.Int32()); break;
            case EMemberKind.String or EMemberKind.Bytes: stack.PushText(reader.Span()); break;
            case EMemberKind.Float: stack.PushNumber(reader.Float()); break;
            case EMemberKind.Bool: stack.PushBoolean(reader.Bool()); break;
            case EMemberKind.Record: member.Record.Decode(stack, reader.Span(), depth + 1); break;
            case EMemberKind.UInt32: stack.PushNumber(reader.UInt32()); break;
            case EMemberKind.Double: stack.PushNumber(reader.Double()); break;
            // Kept apart from PushNumber because a double holds whole numbers exactly only up to
            // 2^53.
            case EMemberKind.Int64: stack.PushLong(reader.Int64()); break;
        }
    }

    private static void WriteList(ScriptStack stack, WireWriter writer, MemberCodec member, int depth)
    {
        if (stack.Kind != ScriptKind.Table)
            throw new ArgumentException($"The member {member} is a list and needs a table.");
        int items = stack.Length;
        for (int i = 1; i <= items; i++)
        {
            stack.GetItem(i);
            // Default items must be written as well: without its zero, {5, 0, 7} would arrive as
            // {5, 7}.
            WriteValue(stack, writer, member, depth, leaveOutDefault: false);
            stack.Pop();
        }
    }

    private static void WriteValue(ScriptStack stack, WireWriter writer, MemberCodec member, int depth, bool leaveOutDefault)
    {
        // IsDefault also reads the value, so a wrong type can show up there and it belongs inside
        // the try. The new exception passes through outer levels unchanged, so the message names
        // the innermost member.
        try
        {
            if (!leaveOutDefault || !member.IsDefault(stack))
                WriteValue(stack, writer, member, depth);
        }
        catch (ScriptArgumentException wrong)
        {
            throw new ArgumentException($"The member {member}: {wrong.Message}.");
        }
    }

    private static void WriteValue(ScriptStack stack, WireWriter writer, MemberCodec member, int depth)
    {
        int number = member.Number;
        switch (member.Kind)
        {
            // The cast extends the sign: -1 becomes 0xFFFFFFFFFFFFFFFF, the form protocol buffers
            // use for negative int32 values.
            case EMemberKind.Int32 or EMemberKind.Enum: writer.Number(number, (ulong)stack.Read<int>()); break;
            case EMemberKind.String or EMemberKind.Bytes: writer.Delimited(number, stack.ReadSpan()); break;
            case EMemberKind.Float: writer.Fixed32(number, stack.Read<float>()); break;
            case EMemberKind.Bool: writer.Number(number, stack.Read<bool>() ? 1ul : 0ul); break;
            case EMemberKind.UInt32: writer.Number(number, stack.Read<uint>()); break;
            case EMemberKind.Double: writer.Fixed64(number, stack.Read<double>()); break;
            case EMemberKind.Int64: writer.Number(number, (ulong)stack.Read<long>()); break;
            case EMemberKind.Record:
                // The record's length is known only after its content is written, so Close needs
                // the position that Open returned.
                int start = writer.Open(number);
                member.Record.Encode(stack, writer, depth + 1);
                writer.Close(start);
                break;
        }
    }
}
