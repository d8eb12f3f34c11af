namespace Client.Scene;

/// <summary>One square metre of grass in the scene editor.</summary>
public sealed class GrassMeterInfo
{
    public float height = TerrainGrass.GrassHeightInvalid;
    public float shadow;

    public static bool IsNull(GrassMeterInfo? info) => info == null || info.height == TerrainGrass.GrassHeightInvalid;
}
