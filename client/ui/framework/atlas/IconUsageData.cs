namespace Solen.Common.IconAtlas;

/// <summary>An icon in its slot of an atlas.</summary>
public sealed class IconUsageData(string path, Rect uv)
{
    private static int s_LoadKeyCount = 1;

    public string path { get; } = path;

    /// <summary>The slot, from 0 to 1 across the atlas.</summary>
    public Rect uv { get; } = uv;

    /// <summary>Only the load that was given this key may draw into the slot.</summary>
    public int loadKey { get; } = s_LoadKeyCount++;

    public int refCount { get; internal set; } = 1;

    /// <summary>The final picture has been drawn.</summary>
    public bool isImageSet { get; set; }
}
