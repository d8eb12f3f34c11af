using System.Reflection;

namespace Engine.Assets;

/// <summary>
/// The classes whose names may appear in content: components, data assets and nested records of the registered assemblies. A class is looked up when
/// its name first appears, so that nothing has to be searched at start-up.
/// </summary>
public static class ContentClasses
{
    private static readonly List<Assembly> s_assemblies = [typeof(ContentClasses).Assembly];
    private static readonly Dictionary<string, Type?> s_byFullName = [];
    private static ILookup<string, Type>? s_byShortName;

    /// <summary>Registers an assembly, so that content can use its classes.</summary>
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

    /// <summary>All classes whose names may appear in content. Only for tools, because it searches all assemblies.</summary>
    public static IEnumerable<Type> All => s_assemblies.SelectMany(a => a.GetTypes()).Where(IsContent);

    /// <summary>Returns the class with this full name, or null when content may not use it.</summary>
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

    /// <summary>Returns all classes with this short name, for tools. The first call searches all assemblies.</summary>
    public static IEnumerable<Type> FindByShortName(string name)
    {
        lock (s_byFullName)
        {
            s_byShortName ??= All.ToLookup(t => t.Name);
            return s_byShortName[name];
        }
    }

    /// <summary>Creates an object of a class that has a constructor without required parameters.</summary>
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
