using System.Buffers;
using System.Collections.Concurrent;

namespace Client.Config;

/// <summary>Finds record classes by the full names that databases and documents give.</summary>
public static class RecordClasses
{
    /// <summary>The name under which data files know the library of the record classes.</summary>
    public const string Library = "cfg_code";

    /// <summary>What a type's name can hold besides the name of a class.</summary>
    private static readonly SearchValues<char> s_Marks = SearchValues.Create(@",[]&*\");

    private static readonly ConcurrentDictionary<string, Type?> s_Classes = new();

    /// <summary>Null for a name that no record class has, whatever other class may have it.</summary>
    public static Type? Find(string fullName) => s_Classes.GetOrAdd(fullName, static name =>
        Load(name) is { IsAbstract: false } found && found.IsSubclassOf(typeof(WireRecord)) ? found : null);

    /// <summary>The classes of documents that are no sheets are compiled with the client, which adds operations to them.</summary>
    private static Type? Load(string name)
        => name.Length == 0 || name.AsSpan().ContainsAny(s_Marks) ? null : typeof(WireRecord).Assembly.GetType(name) ?? Type.GetType($"{name}, Client");
}
