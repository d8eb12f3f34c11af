namespace Client.Scene;

/// <summary>One square metre of grass while it is being authored.</summary>
public sealed class GrassMeterInfo
{
    public float height = TerrainGrass.GrassHeightInvalid;
    public float shadow;

    public static bool IsNull(GrassMeterInfo? info) => info == null || info.height == TerrainGrass.GrassHeightInvalid;
}
