/*
 * Formats one record as indented text with nested blocks in braces. The static Print reads the
 * bytes into a tree of nodes and creates a printer for this one call, whose text buffer is then
 * filled. PrintBody and PrintMember call each other to descend into nested records, and Value
 * formats the single values.
 */
using System.Text;
using Client.Config;

namespace Tools.Printer;

/// <summary>Prints records in the same form in which tables are authored.</summary>
public sealed class RecordPrinter
{
    private readonly StringBuilder _text = new();
    private readonly bool _hidesSecrets;

    private RecordPrinter(bool hidesSecrets) => _hidesSecrets = hidesSecrets;

    /// <summary>Prints a record's data. Without a class, the values are shown with the numbers of their members.</summary>
    public static string Print(SchemaClass? schema, ReadOnlySpan<byte> payload, string id = "")
    {
        RecordNode node = RecordNode.Read(schema ?? SchemaClass.Undeclared, payload);
        // The class of the outermost record decides about masking, and the decision then holds for
        // the records nested in it.
        var printer = new RecordPrinter(hidesSecrets: node.Class.Namespace != Schema.RecordNamespace);
        printer._text.Append(id.Length > 0 ? $"{node.Class.Name} {id}" : node.Class.Name);
        printer.PrintBody(node, 0);
        return printer._text.ToString();
    }

    private void PrintBody(RecordNode node, int depth)
    {
        if (node.Values.Count + node.Unknown.Count == 0)
        {
            _text.Append(" { }\n");
            return;
        }

        _text.Append(" {\n");
        // Grouping gathers the values of a member even if they are apart in the data, and keeps
        // the order in which members first appear.
        foreach (var values in node.Values.GroupBy(value => value.Member))
            PrintMember(values.Key, [.. values], depth + 1);
        foreach (RecordValue value in node.Unknown)
            _text.Append(' ', 2 * (depth + 1)).Append($"// {value.Member.Name}: {Value(value)}\n");
        _text.Append(' ', 2 * depth).Append("}\n");
    }

    private void PrintMember(SchemaMember member, List<RecordValue> values, int depth)
    {
        if (member.Class is null)
        {
            // Values 1 and 2 of a list member x give "x: [1, 2]"; a member that is no list gets no
            // brackets.
            string list = string.Join(", ", values.Select(Value));
            _text.Append(' ', 2 * depth).Append($"{member.Name}: {(member.IsList ? $"[{list}]" : list)}\n");
            return;
        }

        foreach (RecordValue value in values)
        {
            _text.Append(' ', 2 * depth).Append(member.Name);
            // The body gets the depth of the member's name, not one more, so that its closing
            // brace lines up with the name.
            PrintBody(value.Node!, depth);
        }
    }

    private string Value(RecordValue value)
    {
        if (value.Member.Kind is not (EMemberKind.String or EMemberKind.Bytes))
            return value.Text;
        if (_hidesSecrets && IsSecret(value.Member.Name))
            return "\"***\"";
        // Backslashes must be doubled first. Otherwise the backslash that is added before a quote
        // would itself be doubled, and the quote would end the text early.
        return '"' + value.Text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("\n", "\\n").Replace("\t", "\\t") + '"';
    }

    /// <summary>Passwords and keys aren't printed, because the output may be shown to other people.</summary>
    private static bool IsSecret(string name)
        => name.Contains("passw", StringComparison.OrdinalIgnoreCase)
            || name.Contains("secret", StringComparison.OrdinalIgnoreCase)
            || name.EndsWith("token", StringComparison.OrdinalIgnoreCase)
            || name.EndsWith("_key", StringComparison.OrdinalIgnoreCase);
}
