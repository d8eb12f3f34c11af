namespace Engine.Navigation;

/// <summary>The kinds of ground in a navigation mesh. A mask of areas has the bit (1 &lt;&lt; index) for each of them.</summary>
public static class NavAreas
{
    public const int All = ~0;

    /// <summary>Marks ground that doesn't belong to the mesh.</summary>
    public const int Blocked = -1;

    private static readonly string[] s_names = ["Walkable", "CenterWalkable", "Water", "Fly"];

    /// <summary>Returns -1 when there is no area with this name.</summary>
    public static int IndexOf(string name) => Array.IndexOf(s_names, name);
}
