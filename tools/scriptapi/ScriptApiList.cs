/*
 * Checks a text list of script operations against the client's classes by reflection, in both
 * directions. ScriptOperation parses a line of the list into a normalized form, and the KindOf
 * methods of ScriptApiList bring reflected types into the same notation, so that both sides can be
 * compared as plain strings. The constructor does all the work: it first looks up each listed
 * operation, then goes through the marked classes for members without a line. The results are left
 * in Missing, Different and Unlisted, which Differences joins.
 */
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Engine;
using Engine.Scripting;

namespace Tools.ScriptApi;

/// <summary>A line in the list of everything that scripts can call.</summary>
public sealed partial record ScriptOperation(string Section, string Facade, string Name, string[] Parameters, string Result, bool IsAccess, bool IsInstance)
{
    /// <summary>The names of the parameters in their order.</summary>
    public string[] ParameterNames { get; private init; } = [];

    public override string ToString() => IsAccess ? $"{Facade}.{Name} -> {Result}" : $"{Facade}.{Name}({string.Join(", ", Parameters)}) -> {Result}";

    /// <summary>
    /// Returns null for headings and for text that doesn't have the form of an operation. "A.B(out
    /// x: int, y: int = 5) -&gt; string" gives the parameters "out int" and "int =" and the result
    /// "string". Without parentheses the line stands for a property or field, whereas "A.B()" is a
    /// call without parameters.
    /// </summary>
    public static ScriptOperation? Read(string section, string line)
    {
        if (line.StartsWith('#') || Form().Match(line) is not { Success: true } found)
            return null;
        string[] parameters = found.Groups[4].Value.Split(", ", StringSplitOptions.RemoveEmptyEntries);
        string result = found.Groups[5].Value;
        return new ScriptOperation(
            section, found.Groups[1].Value, found.Groups[2].Value, [.. parameters.Select(KindOf)], ResultOf(result),
            !found.Groups[3].Success, line.Contains("[instance]"))
        {
            ParameterNames = [.. parameters.Select(parameter => parameter.Split(": ")[0].Replace("out ", ""))],
        };
    }

    /// <summary>
    /// Returns only the type, without the words after it. Several results, such as "string, string", are returned as <see cref="ScriptResults"/>.
    /// </summary>
    private static string ResultOf(string text) => text.Split(' ')[0] is var kind && kind.EndsWith(',') ? nameof(ScriptResults) : kind;

    /// <summary>Converts "out x: int" to "out int" and "x: int = 5" to "int =".</summary>
    private static string KindOf(string parameter)
    {
        // This must come before the split below, because "..." has no ": " and thus no second
        // part.
        if (parameter == "...")
            return parameter;
        string kind = parameter.Split(": ")[1];
        // For "int = 5" the index is 3 and the first five characters, "int =", are kept. The
        // default value itself takes no part in comparisons, only the fact that there is one.
        int value = kind.IndexOf(" =", StringComparison.Ordinal);
        return (parameter.StartsWith("out ") ? "out " : "") + (value < 0 ? kind : kind[..(value + 2)]);
    }

    /// <summary>
    /// Group 3 is the parameter list with its parentheses and group 4 the text inside them. The
    /// result in group 5 ends before the first slash, which keeps a description after "//" out of
    /// it.
    /// </summary>
    [GeneratedRegex(@"^(\w+)\.(\w+)(\((.*?)\))? -> ([^/]*)")]
    private static partial Regex Form();
}

/// <summary>Compares the list of everything that scripts can call with the classes that the client really offers to them.</summary>
public sealed class ScriptApiList
{
    /// <summary>
    /// DeclaredOnly leaves out inherited members, so a member is found only under the class that
    /// declares it.
    /// </summary>
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    public ScriptApiList(string file)
    {
        var client = typeof(Client.Script.LuaManager).Assembly;
        // Inspecting types by reflection doesn't run the module's initializer, so it is run
        // explicitly before the first call of FindType.
        System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(client.ManifestModule.ModuleHandle);
        // A name can have several lines, one for each form. For a name that isn't listed, the
        // lookup gives an empty sequence instead of throwing, which the second loop relies on.
        var listed = Read(file).ToLookup(operation => (operation.Facade, operation.Name));
        foreach (var operation in listed.SelectMany(forms => forms))
        {
            var type = ScriptState.FindType(operation.Facade) ?? ScriptState.FindType("LuaFramework." + operation.Facade);
            // Reflection knows constructors as ".ctor". A type that wasn't found gives no members,
            // so its operations count as missing.
            var members = type?.GetMember(operation.Name == "New" ? ".ctor" : operation.Name, Public) ?? [];
            if (members.Length == 0)
                Missing.Add(operation);
            else if (!members.Any(member => Fits(member, operation)))
                Different.Add(operation);
        }

        foreach (var type in client.GetTypes())
            if (type.GetCustomAttribute<ScriptClassAttribute>() is { } mark)
                foreach (var member in type.GetMembers(Public).Where(member => IsOffered(member, mark)))
                {
                    // A facade in the list is a single word, so only the last part of a dotted
                    // name is used: "A.B" becomes "B".
                    string facade = mark.Name.Split('.')[^1];
                    Unlisted.AddRange(MissingLines(facade, member, [.. listed[(facade, member.Name)]]));
                }
    }

    /// <summary>
    /// Runs lazily: the file is opened only when the result is enumerated, and again for each
    /// enumeration.
    /// </summary>
    public static IEnumerable<ScriptOperation> Read(string file)
    {
        string section = "";
        foreach (string line in File.ReadLines(file))
        {
            if (line.StartsWith("##"))
                section = line.StartsWith("###") ? $"{section.Split(" ###")[0]} {line}" : line;
            else if (ScriptOperation.Read(section, line) is { } operation)
                yield return operation;
        }
    }

    /// <summary>Listed members that don't exist.</summary>
    public List<ScriptOperation> Missing { get; } = [];

    /// <summary>Members that exist, but not in the listed form.</summary>
    public List<ScriptOperation> Different { get; } = [];

    /// <summary>The lines that are missing in the list for existing members. A description must still be added to them.</summary>
    public List<string> Unlisted { get; } = [];

    /// <summary>All differences between the list and the code, one line for each.</summary>
    public IEnumerable<string> Differences =>
    [
        .. Missing.Select(static operation => $"missing    {operation}"),
        .. Different.Select(static operation => $"different  {operation}"),
        .. Unlisted.Select(static line => $"unlisted   {line}"),
    ];

    /// <summary>Uses the same rules as the binding. "New" needn't be listed, because most classes offer it whether scripts use it or not.</summary>
    private static bool IsOffered(MemberInfo member, ScriptClassAttribute mark)
        => !member.IsDefined(typeof(ScriptHiddenAttribute)) && (!mark.OnlyMarked || member.IsDefined(typeof(ScriptMemberAttribute)))
            && member is MethodInfo { IsSpecialName: false, IsGenericMethod: false } or PropertyInfo or FieldInfo;

    /// <summary>
    /// Returns a line for each form of a method that no listed line covers. For a property or
    /// field, one listed line without parentheses is enough.
    /// </summary>
    private static IEnumerable<string> MissingLines(string facade, MemberInfo member, ScriptOperation[] lines)
    {
        if (member is not MethodInfo method)
            return lines.Any(static line => line.IsAccess) ? [] : [$"{facade}.{member.Name}"];
        return FormsOf(method)
            .Where(form => !lines.Any(line => Covers(line.Parameters, [.. form.Select(KindOf)])))
            .Select(form => $"{facade}.{method.Name}({string.Join(", ", form.Select(Describe))}) -> {KindOf(method.ReturnType)}");
    }

    /// <summary>
    /// Writes a parameter the way ScriptOperation.Read expects it: an optional bool x that defaults
    /// to true becomes "x: bool = true", and a null default becomes "nil".
    /// </summary>
    private static string Describe(ParameterInfo parameter)
    {
        string kind = KindOf(parameter.ParameterType);
        string value = parameter.IsOptional ? $" = {parameter.DefaultValue?.ToString()?.ToLowerInvariant() ?? "nil"}" : "";
        return kind == "..." ? kind : $"{(parameter.IsOut ? "out " : "")}{parameter.Name}: {kind}{value}";
    }

    /// <summary>
    /// A line that ends in "..." covers each form that begins with its named parameters: "int, ..."
    /// covers "int" and "int, string", but not an empty form.
    /// </summary>
    private static bool Covers(string[] line, string[] form)
        => line is [.. var named, "..."] ? form.Take(named.Length).SequenceEqual(named) : form.SequenceEqual(line);

    /// <summary>
    /// For a property or field, only the missing parentheses count. A method needs a form with
    /// exactly the listed parameters, and must be static unless the line is marked as instance. Its
    /// result must match too, except that a listed "object" accepts any type. Constructors are
    /// exempt from the last two checks.
    /// </summary>
    private static bool Fits(MemberInfo member, ScriptOperation operation)
    {
        if (member is not MethodBase method)
            return operation.IsAccess;
        return FormsOf(method).Any(form => form.Select(KindOf).SequenceEqual(operation.Parameters))
            && (operation.Name == "New" || method.IsStatic != operation.IsInstance)
            && (method is not MethodInfo { ReturnType: var result } || operation.Result == "object" || KindOf(result) == operation.Result);
    }

    /// <summary>
    /// Returns the parameters that scripts pass. If the first value is passed in parts, there is one form for each of its constructors.
    /// </summary>
    private static IEnumerable<ParameterInfo[]> FormsOf(MethodBase method)
    {
        var parameters = method.GetParameters().Where(parameter => parameter.ParameterType != typeof(ScriptStack)).ToArray();
        // If the first type has constructors (float, float) and (string), a method that takes it
        // and an int has the forms (float, float, int) and (string, int).
        if (parameters is not [{ ParameterType: var first }, .. var others] || !first.IsDefined(typeof(ScriptPartsAttribute)))
            return [parameters];
        return first.GetConstructors().Select(maker => maker.GetParameters().Concat(others).ToArray());
    }

    private static string KindOf(ParameterInfo parameter) =>
        (parameter.IsOut ? "out " : "") + KindOf(parameter.ParameterType) + (parameter.IsOptional ? " =" : "");

    private static string KindOf(Type type)
    {
        // Parameters passed by reference have a type of their own, which matches none of the
        // checks below, so the type behind it is used.
        if (type.IsByRef)
            return KindOf(type.GetElementType()!);
        // Must precede the array check, which would turn byte[] into "Byte[]".
        if (type == typeof(byte[]) || type == typeof(ReadOnlySpan<byte>))
            return "bytes";
        if (type.IsArray)
            return KindOf(type.GetElementType()!) + "[]";
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return KindOf(type.GetGenericArguments()[0]) + "[]";
        if (type.IsEnum || type == typeof(int))
            return "int";
        // A type without an entry in the table appears under its plain class name, without the
        // namespace.
        return s_kinds.GetValueOrDefault(type) ?? type.Name;
    }

    /// <summary>
    /// Several types share a name, such as float and double, so the comparison can't tell them
    /// apart.
    /// </summary>
    private static readonly Dictionary<Type, string> s_kinds = new()
    {
        [typeof(void)] = "none",
        [typeof(bool)] = "bool",
        [typeof(float)] = "float",
        [typeof(double)] = "float",
        [typeof(string)] = "string",
        [typeof(long)] = "long",
        [typeof(uint)] = "uint",
        [typeof(ulong)] = "ulong",
        [typeof(object)] = "object",
        [typeof(Engine.SceneObject)] = "object",
        [typeof(Type)] = "type",
        [typeof(Vector3)] = "vector",
        [typeof(Transform)] = "transform",
        [typeof(ScriptFunction)] = "function",
        [typeof(ScriptArguments)] = "...",
        [typeof(ScriptTable)] = "table",
    };
}
