/*
 * Holds static grass settings that start as false and 0 until other code assigns them.
 */
namespace Client.Scene;

/// <summary>Grows grass around the player.</summary>
[Pending("scene/environment")]
public static partial class TerrainGrass
{
    public static bool EnableGrass;
    public static bool EnableCompleteEffect;
    public static int addGridHigh;
    public static int addGridMed;
    public static int addGridLow;
}
