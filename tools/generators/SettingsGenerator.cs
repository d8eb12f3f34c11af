using System.Text;
using Client.Config;

namespace Tools.Generators;

/// <summary>Writes the properties for the client's settings from a table.</summary>
public static class SettingsGenerator
{
    private const string RootClass = "CfgClientSettingConfig";

    /// <summary>A line of the table: the property's name and type, and where its value is stored.</summary>
    private sealed record Accessor(string Name, string Type, string Section, string Member, string Default, string Kind, string Remark);

    public static void Run(string root)
    {
        string folder = Path.Combine(root, "client/config");
        var text = new StringBuilder("// Written by the settings generator from client_settings.txt. Do not edit.\n");
        text.Append("#nullable enable\n\nnamespace Client.Config;\n\npublic partial class SettingMgr\n{\n");
        foreach (string line in File.ReadLines(Path.Combine(folder, "client_settings.txt")).Where(line => !line.StartsWith('#')))
        {
            string[] columns = [.. line.Split('\t'), ""];
            Write(text, new Accessor(columns[0], columns[1], columns[2], columns[3], columns[4], columns[5], columns[6]));
        }

        text.Append("}\n");
        Directory.CreateDirectory(Path.Combine(folder, "generated"));
        File.WriteAllText(Path.Combine(folder, "generated", "SettingMgr.g.cs"), text.ToString());
    }

    private static void Write(StringBuilder text, Accessor accessor)
    {
        SchemaMember member = FindMember(accessor);
        string value = WayTo(accessor);
        string type = CSharpType(accessor.Type);

        int parameter = accessor.Name.IndexOf('(');
        string argument = parameter < 0 ? "" : accessor.Name[(parameter + 1)..^1];
        string head = argument.Length == 0 ? accessor.Name : $"{accessor.Name[..parameter]}({(member.Kind == EMemberKind.String ? "string" : "int")} {argument})";

        if (accessor.Remark.Contains("when the list holds"))
            text.Append($"    public bool {head} => {value}.Contains({argument}) ?? false;\n");
        else if (member.Class is not null)
            text.Append($"    public {type}? {head} => {value}.Find(entry => entry.id == {argument});\n");
        else if (accessor.Remark.Contains("not above 0"))
            text.Append($"    public {type} {head} => {value} is > 0 and var set ? set : {Default(accessor)};\n");
        else if (accessor.Default == "null")
            text.Append($"    public {type}? {head} => {value};\n");
        else
            text.Append($"    public {type} {head} => {value} ?? {Default(accessor)};\n");
    }

    /// <summary>Returns the code that reads the value. The kinds of properties differ in what happens if the document hasn't been loaded yet.</summary>
    private static string WayTo(Accessor accessor)
    {
        string section = accessor.Section == "-" ? "" : $"?.{accessor.Section}";
        string start = accessor.Kind switch
        {
            "fetch" => "cfg_setting" + section,
            "cached" => "mConfig" + section,
            "fresh" => accessor.Section,
            _ => throw new FormatException($"{accessor.Name}: no kind {accessor.Kind}"),
        };
        return $"{start}?.{accessor.Member.Replace(".", "?.")}";
    }

    private static SchemaMember FindMember(Accessor accessor)
    {
        SchemaClass owner = Schema.Shared.FindClass(RootClass)!;
        SchemaMember? member = null;
        foreach (string name in $"{accessor.Section}.{accessor.Member}".Replace("-.", "").Split('.'))
        {
            if (!owner.TryFind(name, out member))
                throw new FormatException($"{accessor.Name}: {owner.Name} has no member {name}");
            owner = member.Class ?? owner;
        }

        return member!;
    }

    private static string CSharpType(string type) => type switch
    {
        "int32" => "int",
        "int32[]" => "List<int>",
        _ => type,
    };

    private static string Default(Accessor accessor)
    {
        if (accessor.Type != "float")
            return accessor.Default;
        return accessor.Remark.Contains("largest finite float") ? "float.MaxValue" : accessor.Default + "f";
    }
}
