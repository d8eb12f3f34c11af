using System.Reflection;

namespace Engine.Assets;

/// <summary>
/// The classes that content may name: components, assets made of data, and nested records of the assemblies listed here. A class is
/// looked up when it is first named, so nothing is scanned at the start of the program.
/// </summary>
public static class ContentClasses
{
    private static readonly List<Assembly> s_assemblies = [typeof(ContentClasses).Assembly];
    private static readonly Dictionary<string, Type?> s_byFullName = [];
    private static ILookup<string, Type>? s_byShortName;

    /// <summary>Lets content name the classes of an assembly.</summary>
    public static void Add(Assembly assembly)
    {
        lock (s_byFullName)
        {
            if (s_assemblies.Contains(assembly))
                return;
            s_assemblies.Add(assembly);
            s_byFullName.Clear();
            s_byShortName = null;
        }
    }

    public static IReadOnlyList<Assembly> Assemblies => s_assemblies;

    /// <summary>Every class that content may name. For tools: it looks through all assemblies.</summary>
    public static IEnumerable<Type> All => s_assemblies.SelectMany(a => a.GetTypes()).Where(IsContent);

    /// <summary>The class of a full name, or null when there is none that content may name.</summary>
    public static Type? Find(string fullName)
    {
        lock (s_byFullName)
        {
            if (s_byFullName.TryGetValue(fullName, out var known))
                return known;
            var found = s_assemblies.Select(a => a.GetType(fullName)).FirstOrDefault(t => t != null && IsContent(t));
            return s_byFullName[fullName] = found;
        }
    }

    /// <summary>All classes of a short name, for tools. The first question looks through all assemblies.</summary>
    public static IEnumerable<Type> FindByShortName(string name)
    {
        lock (s_byFullName)
        {
            s_byShortName ??= All.ToLookup(t => t.Name);
            return s_byShortName[name];
        }
    }

    /// <summary>A new object of a class whose constructor needs nothing.</summary>
    internal static object Create(Type type)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var constructor = Array.Find(type.GetConstructors(Any), c => Array.TrueForAll(c.GetParameters(), p => p.IsOptional))
            ?? throw new BrokenDataException($"a {type.Name} can't be made from data: its constructor needs something");
        return constructor.Invoke(BindingFlags.OptionalParamBinding, null, [.. constructor.GetParameters().Select(_ => Type.Missing)], null);
    }

    private static bool IsContent(Type type)
        => type is { IsAbstract: false, IsGenericTypeDefinition: false }
        && (typeof(Component).IsAssignableFrom(type) || typeof(Asset).IsAssignableFrom(type) || type.IsDefined(typeof(AuthoredAttribute), inherit: false));
}
