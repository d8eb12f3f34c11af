namespace Solen.Common.IconAtlas;

/// <summary>An icon in its slot of an atlas. These objects are reused for other icons, so don't keep a reference to one.</summary>
public sealed class IconUsageData
{
    private const int MostCached = 21, NeverRetained = -1;

    private static readonly Stack<IconUsageData> s_CacheInstances = new();
    private static int s_LoadKeyCount = 1;

    private int m_RefCount;

    public string path { get; private set; } = "";

    /// <summary>The slot, from 0 to 1 across the atlas.</summary>
    public Rect uv { get; private set; }

    /// <summary>Identifies the load that may draw into the slot.</summary>
    public int loadKey { get; private set; }

    /// <summary>True when the final picture has been drawn.</summary>
    public bool isImageSet { get; set; }

    public static IconUsageData create(string path, Rect uv)
    {
        var record = s_CacheInstances.TryPop(out var cached) ? cached : new IconUsageData();
        (record.path, record.uv, record.loadKey) = (path, uv, s_LoadKeyCount++);
        (record.isImageSet, record.m_RefCount) = (false, NeverRetained);
        return record;
    }

    public static void cache(IconUsageData record)
    {
        if (s_CacheInstances.Count < MostCached)
            s_CacheInstances.Push(record);
    }

    /// <summary>Adds a user. Returns null if the last user has already released the icon.</summary>
    public IconUsageData? Retain()
    {
        if (m_RefCount == 0)
            return null;
        m_RefCount = Math.Max(m_RefCount, 0) + 1;
        return this;
    }

    /// <summary>Removes a user. Returns true if that was the last one.</summary>
    public bool Release() => m_RefCount < 1 || --m_RefCount == 0;
}
