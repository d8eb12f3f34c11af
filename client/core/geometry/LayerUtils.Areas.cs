/*
 * Resolves navigation area names to their indexes through NavAreas. Each property hands FindArea
 * its name and its own static field, which FindArea fills by reference.
 */
using Engine.Navigation;

namespace Client.Core;

/// <summary>The numbers of the navigation mesh's areas that content knows by name.</summary>
public static partial class LayerUtils
{
    private static int mAreaWalkable = -1;
    private static int mAreaCenterWalkable = -1;
    private static int mAreaWater = -1;
    private static int mAreaNotWalkable = -1;
    private static int mAreaJump = -1;
    private static int mAreaFly = -1;

    public static int AreaWalkable => FindArea("Walkable", ref mAreaWalkable);
    public static int AreaCenterWalkable => FindArea("CenterWalkable", ref mAreaCenterWalkable);
    public static int AreaWater => FindArea("Water", ref mAreaWater);
    public static int AreaNotWalkable => FindArea("Not Walkable", ref mAreaNotWalkable);
    public static int AreaJump => FindArea("Jump", ref mAreaJump);
    public static int AreaFly => FindArea("Fly", ref mAreaFly);

    /// <summary>
    /// Zero and above count as found and stay cached for good; after a negative result the next
    /// access asks again.
    /// </summary>
    private static int FindArea(string name, ref int cache) => cache >= 0 ? cache : cache = NavAreas.IndexOf(name);
}
