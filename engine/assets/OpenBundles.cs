namespace Engine.Assets;

/// <summary>The list of all open bundles. Only used on the main thread.</summary>
internal static class OpenBundles
{
    private static readonly List<Bundle> s_all = [];
    private static readonly Dictionary<string, Bundle> s_byName = new(StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyList<Bundle> All => s_all;

    public static Bundle? Find(string name) => s_byName.GetValueOrDefault(name);

    public static Bundle? FindByPath(string path) => s_all.Find(b => b.Path == path);

    public static void Add(Bundle bundle)
    {
        s_all.Add(bundle);
        s_byName[bundle.Name] = bundle;
    }

    public static void Remove(Bundle bundle)
    {
        s_all.Remove(bundle);
        if (s_byName.GetValueOrDefault(bundle.Name) != bundle)
            return;

        // A bundle with the same name from another folder may be open too.
        if (s_all.FindLast(b => b.Name.Equals(bundle.Name, StringComparison.OrdinalIgnoreCase)) is { } other)
            s_byName[bundle.Name] = other;
        else
            s_byName.Remove(bundle.Name);
    }

    public static SceneAsset? FindScene(string name)
    {
        for (int i = s_all.Count - 1; i >= 0; i--)
            if (s_all[i].Load<SceneAsset>(name) is { } scene)
                return scene;
        return null;
    }
}
