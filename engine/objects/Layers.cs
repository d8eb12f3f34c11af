namespace Engine;

/// <summary>The names of the 32 layers. The application defines them once; content uses the names.</summary>
public static class Layers
{
    private static readonly string?[] s_names = new string?[32];

    public static void Define(int layer, string name) => s_names[layer] = name;

    /// <summary>−1 for a name that nobody defined.</summary>
    public static int Find(string name) => Array.IndexOf(s_names, name);

    /// <summary>The bits of some layers; unknown names are left out.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        int mask = 0;
        foreach (var name in names)
            if (Find(name) is >= 0 and var layer)
                mask |= 1 << layer;
        return mask;
    }
}
