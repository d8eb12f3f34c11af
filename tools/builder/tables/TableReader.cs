using System.Globalization;
using Client.Config;
using Tools.Builder.Text;

namespace Tools.Builder.Tables;

/// <summary>A record from an authored table in packed form. Documents have no id.</summary>
public readonly record struct TableRow(SchemaClass Class, int? Id, byte[] Payload, int Line = 1);

/// <summary>
/// Reads authored tables and checks them against the schema. A row consists of its class, its id and its members in braces:
/// <code>
/// CfgSkillSheet 1001 {
///   skill_type: 2
///   area: [1, 2, 3]
///   ui_info { skillName: "Slash" }   // a list of records has one block for each record
/// }
/// </code>
/// Members that several records of a file share can be written above them as a part, and copied into each record:
/// <code>
/// part blow { max_range: 2.2  force_look_target: true }
/// CfgSkillSheet 1002 { skill_type: 1  copy blow }
/// </code>
/// </summary>
public sealed class TableReader
{
    private readonly SourceTokens _tokens;

    /// <summary>Where the content of each part begins.</summary>
    private readonly Dictionary<string, (int, int, string, bool)> _parts = [];

    private TableReader(string file, string text)
    {
        _tokens = new SourceTokens(file, text);
        _tokens.Advance();
    }

    /// <summary>Notes at the beginning of the file, such as "@sheet NAME".</summary>
    public Dictionary<string, string> Notes { get; } = [];

    public List<TableRow> Rows { get; } = [];

    public static TableReader Read(string file, string text)
    {
        var reader = new TableReader(file, text);
        while (reader._tokens.Accept('@'))
            reader.Notes[reader._tokens.Take("the name of a note")] = reader._tokens.Take("the value of a note");
        while (!reader._tokens.IsAtEnd)
            if (reader._tokens.Current == "part")
                reader.PassPart();
            else
                reader.Rows.Add(reader.ReadRow());
        return reader;
    }

    // A part is only skipped here. Its members can't be checked before it is copied into a record, because they depend on the record's class.
    private void PassPart()
    {
        _tokens.Advance();
        string name = _tokens.Take("the name of a part");
        _tokens.Expect('{');
        _parts[name] = _tokens.Place;
        for (int open = 1; open > 0;)
            if (_tokens.IsAtEnd)
                throw _tokens.Mistake($"the part {name} has no end");
            else if (_tokens.Accept('{'))
                open++;
            else if (_tokens.Accept('}'))
                open--;
            else
                _tokens.Advance();
    }

    private void CopyPart(SchemaClass schema, WireWriter writer)
    {
        string name = _tokens.Take("the name of a part");

        // The part is removed while it is read, so that it can't contain itself.
        if (!_parts.Remove(name, out var part))
            throw _tokens.Mistake($"there is no part {name} above");
        var place = _tokens.Place;
        _tokens.Place = part;
        ReadMembers(schema, writer);
        (_tokens.Place, _parts[name]) = (place, part);
    }

    private TableRow ReadRow()
    {
        int line = _tokens.Line;
        string name = _tokens.Take("the class of a row");
        SchemaClass schema = Schema.Shared.FindClass(name) ?? throw _tokens.Mistake($"there is no class {name}");
        int? id = int.TryParse(_tokens.Current, out int number) ? number : null;
        if (id is not null)
            _tokens.Advance();

        var writer = new WireWriter();
        _tokens.Expect('{');

        // Most rows also contain their id as a member. It needn't be written twice.
        if (id is not null && schema.TryFind("id", out SchemaMember? idMember) && _tokens.Current != "id")
            MemberText.Write(writer, idMember, id.ToString()!);
        ReadMembers(schema, writer);
        return new TableRow(schema, id, writer.Written.ToArray(), line);
    }

    private void ReadMembers(SchemaClass schema, WireWriter writer)
    {
        while (!_tokens.Accept('}'))
        {
            string name = _tokens.Take("a member or '}'");
            if (name == "copy")
            {
                CopyPart(schema, writer);
                continue;
            }
            if (!schema.TryFind(name, out SchemaMember? member))
                throw _tokens.Mistake($"{schema.Name} has no member {name}");

            if (member.Class is { } nested)
                ReadRecord(member, nested, writer);
            else
                ReadValues(member, writer);
        }
    }

    private void ReadRecord(SchemaMember member, SchemaClass nested, WireWriter writer)
    {
        _tokens.Accept(':');
        _tokens.Expect('{');
        int start = writer.Open(member.Number);
        ReadMembers(nested, writer);
        writer.Close(start);
    }

    private void ReadValues(SchemaMember member, WireWriter writer)
    {
        _tokens.Expect(':');
        if (!_tokens.Accept('['))
        {
            WriteValue(member, writer);
            return;
        }

        if (!member.IsList)
            throw _tokens.Mistake($"{member.Name} is no list");
        while (!_tokens.Accept(']'))
        {
            WriteValue(member, writer);
            _tokens.Accept(',');
        }
    }

    private void WriteValue(SchemaMember member, WireWriter writer)
    {
        bool isText = _tokens.IsText;
        string value = _tokens.Take($"the value of {member.Name}");
        if (member.Kind == EMemberKind.String && !isText)
            throw _tokens.Mistake($"the text of {member.Name} stands in quotes");

        if (member.IsVector && isText && !TypeParser.ParseVector3(value, out _) || member.IsColour && !TypeParser.ParseColor2Int(value, out _)
            || !IsFinite(member, value))
            throw _tokens.Mistake($"{value} is no value of {member.Name}");

        try
        {
            if (member.IsVector && !isText)
                writer.Fixed32(member.Number, float.Parse(value, CultureInfo.InvariantCulture));
            else
                MemberText.Write(writer, member, value);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            throw _tokens.Mistake($"{value} is no value of {member.Name} ({member.TypeName})");
        }
    }

    /// <summary>False for words such as nan and for numbers too large for the member. A vector in quotes holds three numbers.</summary>
    private static bool IsFinite(SchemaMember member, string value)
    {
        if (!member.IsVector && member.Kind is not (EMemberKind.Float or EMemberKind.Double))
            return true;
        foreach (string part in value.Split(',', '[', ']'))
        {
            if (double.TryParse(part, CultureInfo.InvariantCulture, out double number)
                && !double.IsFinite(member.Kind == EMemberKind.Double ? number : (float)number))
                return false;
        }

        return true;
    }
}
