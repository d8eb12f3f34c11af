namespace Engine.Navigation;

/// <summary>The kinds of ground that the navigation mesh tells apart. A mask has bit (1 &lt;&lt; index) for each.</summary>
public static class NavAreas
{
    public const int All = ~0;

    /// <summary>For marks that take ground away from the mesh.</summary>
    public const int Blocked = -1;

    private static readonly string[] s_names = ["Walkable", "CenterWalkable", "Water", "Fly"];

    /// <summary>−1 for a name that is no area.</summary>
    public static int IndexOf(string name) => Array.IndexOf(s_names, name);
}
