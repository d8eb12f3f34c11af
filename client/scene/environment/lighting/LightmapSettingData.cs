using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>The textures of one lightmap, as they are stored in content.</summary>
[Authored]
public sealed class LightmapSettingData
{
    public Texture2D? lightmapDir;
    public Texture2D? lightmapColor;
    public Texture2D? shadowMask;

    /// <summary>Converts the data to lightmaps. Returns null if there are none.</summary>
    public static Lightmap[]? GetLightmaps(LightmapSettingData[]? maps)
        => maps is { Length: > 0 }
            ? Array.ConvertAll(maps, map => new Lightmap { Direction = map.lightmapDir, Color = map.lightmapColor, ShadowMask = map.shadowMask })
            : null;
}
