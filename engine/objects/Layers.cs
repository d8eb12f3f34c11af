namespace Engine;

/// <summary>The names of the 32 layers. The application defines them at start-up; content refers to them.</summary>
public static class Layers
{
    private static readonly string?[] s_names = new string?[32];

    public static void Define(int layer, string name) => s_names[layer] = name;

    /// <summary>Returns -1 when there is no layer with this name.</summary>
    public static int Find(string name) => Array.IndexOf(s_names, name);

    /// <summary>Returns the mask of several layers. Unknown names are ignored.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        int mask = 0;
        foreach (var name in names)
            if (Find(name) is >= 0 and var layer)
                mask |= 1 << layer;
        return mask;
    }
}
