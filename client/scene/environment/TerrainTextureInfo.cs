namespace Client.Scene;

/// <summary>Knows which texture is painted where on a terrain.</summary>
[Pending("scene/environment")]
public sealed partial class TerrainTextureInfo : Component
{
    public static string GetTagByPos(float x, float z) => "";
}
