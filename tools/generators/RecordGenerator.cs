using System.Text;
using Client.Config;

namespace Tools.Generators;

/// <summary>Writes the classes for records and messages from the schema files. Each family has its own source file.</summary>
public static class RecordGenerator
{
    private static readonly HashSet<string> s_keywords = ["base", "params", "extern", "fixed"];

    /// <summary>Writes the classes next to the schema files below a folder.</summary>
    public static void Run(string root)
    {
        var schema = new Schema();
        var folders = new Dictionary<string, string>();
        foreach ((string file, string ns) in Schema.Files)
        {
            string path = Directory.GetFiles(Path.Combine(root, "client"), file, SearchOption.AllDirectories).Single();
            folders[ns] = Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(path)!, "generated")).FullName;
            schema.Read(File.ReadAllText(path), ns);
        }

        foreach (string old in folders.Values.SelectMany(folder => Directory.GetFiles(folder, "*.g.cs")))
            File.Delete(old);

        foreach (var (family, source) in Generate(schema))
        {
            string folder = folders.GetValueOrDefault(family.Namespace, folders[Schema.RecordNamespace]);
            File.WriteAllText(Path.Combine(folder, FileName(family.Title)), source);
        }
    }

    private static IEnumerable<((string Title, string Namespace) Family, string Source)> Generate(Schema schema)
    {
        var enums = schema.Enums.ToLookup(one => (one.Family, one.Namespace));
        var classes = schema.Classes.ToLookup(one => (one.Family, one.Namespace));

        foreach (var family in enums.Select(group => group.Key).Union(classes.Select(group => group.Key)))
        {
            var text = new StringBuilder("// Written by the record generator from the schema file. Do not edit.\n");
            text.Append("#nullable enable\nusing System.Numerics;\nusing Client.Config;\nusing PBProto;\nusing Solen.Common.Config;\n\n");
            text.Append($"namespace {family.Namespace};\n");
            foreach (SchemaClass one in classes[family])
                WriteClass(text, one, enums[family].Where(nested => nested.Inside == one.Name));
            foreach (SchemaEnum one in enums[family].Where(one => one.Inside is null))
                WriteEnum(text, one, "");
            yield return (family, text.ToString());
        }
    }

    private static string FileName(string title) => title.Split(':')[0] + ".g.cs";

    private static void WriteEnum(StringBuilder text, SchemaEnum one, string indent)
    {
        text.Append($"\n{indent}public enum {one.Name}\n{indent}{{\n");
        foreach (var (name, number) in one.Numbers)
            text.Append($"{indent}    {name} = {number},\n");
        text.Append($"{indent}}}\n");
    }

    private static void WriteClass(StringBuilder text, SchemaClass one, IEnumerable<SchemaEnum> nested)
    {
        text.Append($"\npublic partial class {one.Name} : WireRecord\n{{\n");
        foreach (SchemaMember member in one.Members)
            WriteMember(text, one, member);
        foreach (SchemaEnum inner in nested)
            WriteEnum(text, inner, "    ");

        WriteReader(text, one);
        WriteWriter(text, one);
        if (one.Attributes.Has("hand-written"))
            WriteDebugText(text, one);
        text.Append("}\n");
    }

    private static void WriteMember(StringBuilder text, SchemaClass owner, SchemaMember member)
    {
        string type = CSharpType(member);
        string name = FieldName(member);
        string remark = member.Remark is null ? "" : $" // {member.Remark}";
        bool listMayBeNull = owner.Attributes.Has("public-fields");

        if (member.IsList && listMayBeNull)
            text.Append($"    public List<{type}>? {name};{remark}\n");
        else if (member.IsList)
            text.Append($"    public {(member.Attributes.Has("settable") ? "" : "readonly ")}List<{type}> {name} = [];{remark}\n");
        else if (AbsentIsNull(owner, member))
            text.Append($"    public {type}? {name};{remark}\n");
        else if (Default(member) is { } value)
            text.Append($"    public {type} {name} = {value};{remark}\n");
        else
            text.Append($"    public {type} {name};{remark}\n");

        if (member.IsVector)
            WriteStoredVector(text, member.Name);
        foreach (string accessor in member.Attributes.All("vector"))
        {
            text.Append($"    private Vector3? m_{accessor};\n");
            text.Append($"    public Vector3 {accessor} => m_{accessor} ??= CfgUtils.Str2Vec3({name});\n");
        }
    }

    /// <summary>Writes a property for a vector, and one for its text form. The value itself is stored as a list of three floats.</summary>
    private static void WriteStoredVector(StringBuilder text, string name)
    {
        text.Append($"    public Vector3 {name} {{ get => StoredForms.Vector(_{name}); set => StoredForms.SetVector(_{name}, value); }}\n");
        text.Append($"    public string _{name}_X {{ get => StoredForms.Text({name}); set => StoredForms.ParseVector(_{name}, value); }}\n");
    }

    private static void WriteReader(StringBuilder text, SchemaClass one)
    {
        string other = one.KeepsUnknownFields ? "reader.Keep(this)" : "reader.Skip()";
        text.Append("\n    public override void Read(ref WireReader reader)\n    {\n        while (reader.Next(out int fieldNumber))\n");
        if (one.Members.Count == 0)
        {
            text.Append($"            {other};\n    }}\n");
            return;
        }

        text.Append("            switch (fieldNumber)\n            {\n");
        foreach (SchemaMember member in one.Members.OrderBy(member => member.Number))
            text.Append($"                case {member.Number}: {ReadCall(one, member)}; break;\n");
        text.Append($"                default: {other}; break;\n            }}\n    }}\n");
    }

    private static string ReadCall(SchemaClass owner, SchemaMember member)
    {
        string name = FieldName(member);
        string type = CSharpType(member);

        if (member.IsList)
        {
            string list = owner.Attributes.Has("public-fields") ? $"({name} ??= [])" : name;
            return member.Kind switch
            {
                EMemberKind.Record => $"{list}.Add(reader.Record(new {type}()))",
                EMemberKind.String or EMemberKind.Bytes => $"{list}.Add(reader.{member.Kind}())",
                _ => $"reader.{member.Kind}s({list})",
            };
        }

        return member.Kind switch
        {
            // If a record appears twice, tables merge both. In messages, the later one replaces the earlier one.
            EMemberKind.Record when owner.Namespace == Schema.MessageNamespace => $"{name} = reader.Record(new {type}())",
            EMemberKind.Record => $"{name} = reader.Record({name} ?? new {type}())",
            EMemberKind.Enum => $"{name} = ({type})reader.Int32()",
            _ => $"{name} = reader.{member.Kind}()",
        };
    }

    private static void WriteWriter(StringBuilder text, SchemaClass one)
    {
        text.Append("\n    public override void Write(WireWriter writer)\n    {\n");
        foreach (SchemaMember member in one.Members.OrderBy(member => member.Number))
            text.Append($"        {WriteCall(one, member)};\n");
        if (one.KeepsUnknownFields)
            text.Append("        writer.Unknown(this);\n");
        text.Append("    }\n");
    }

    private static string WriteCall(SchemaClass owner, SchemaMember member)
    {
        string name = FieldName(member);
        if (member.IsList)
            return $"writer.{(member.Kind == EMemberKind.Bytes ? "ByteString" : member.Kind)}s({member.Number}, {name})";

        string absent = Default(member) is { } value ? $", {value}" : "";
        return member.Kind switch
        {
            EMemberKind.Enum => $"writer.Int32({member.Number}, (int){name}{(member.Default is null ? "" : ", " + member.Default)})",
            EMemberKind.String when AbsentIsNull(owner, member) => $"writer.String({member.Number}, {name}, null)",
            EMemberKind.String when member.Default is null => $"writer.String({member.Number}, {name})",
            _ => $"writer.{member.Kind}({member.Number}, {name}{absent})",
        };
    }

    private static void WriteDebugText(StringBuilder text, SchemaClass one)
    {
        var parts = one.Members.Select(member =>
        {
            string value = member.IsList && !member.IsVector ? $"StoredForms.List2String({member.Name})" : member.Name;
            return $"{member.Name}:{{{value}}}";
        });
        text.Append($"\n    public override string ToString() => $\"[{one.Name}]{{{{{string.Join(", ", parts)}}}}}\";\n");
    }

    private static bool AbsentIsNull(SchemaClass owner, SchemaMember member) => member.Kind switch
    {
        EMemberKind.Record or EMemberKind.Bytes => true,
        EMemberKind.String => owner.Attributes.Has("hand-written") || owner.Attributes.Has("public-fields"),
        _ => false,
    };

    /// <summary>
    /// The stored members of vectors and colours have an underscore before their names. The property without it has the right type.
    /// </summary>
    private static string FieldName(SchemaMember member)
    {
        if (member.IsVector || member.IsColour)
            return $"_{member.Name}";
        return s_keywords.Contains(member.Name) ? $"@{member.Name}" : member.Name;
    }

    private static string CSharpType(SchemaMember member) => member.Kind switch
    {
        EMemberKind.Int32 => "int",
        EMemberKind.Int64 => "long",
        EMemberKind.UInt32 => "uint",
        EMemberKind.Bytes => "byte[]",
        EMemberKind.Enum when member.Enum!.Inside is { } outer => $"{outer}.{member.TypeName}",
        EMemberKind.Enum or EMemberKind.Record => member.TypeName,
        _ => member.TypeName,
    };

    /// <summary>Returns the default value as C# code, or null if it is the same as C#'s own default.</summary>
    private static string? Default(SchemaMember member) => member.Kind switch
    {
        EMemberKind.String => $"\"{member.Default}\"",
        _ when member.Default is null => null,
        EMemberKind.Float => member.Default + "f",
        EMemberKind.Enum => $"({CSharpType(member)}){member.Default}",
        _ => member.Default,
    };
}
