namespace Solen.Common;

// Effects that are loaded ahead and kept while nobody plays them.
public sealed partial class FxManager
{
    private sealed class PreloadFxInfo(EFxResPreloadType type)
    {
        public EFxResPreloadType m_PreloadType = type;
    }

    private readonly Dictionary<string, PreloadFxInfo> m_PreloadFxInfoList = [];

    public void PreloadRes(string? fxName, EFxResPreloadType type)
    {
        if (string.IsNullOrEmpty(fxName))
            return;
        if (m_PreloadFxInfoList.TryGetValue(fxName, out var known))
        {
            // An effect that is kept for ever stays so, even when it is also wanted for a while only.
            if (type == EFxResPreloadType.EFxResPreload_Always)
                known.m_PreloadType = type;
            return;
        }
        if (GetFxInstance(fxName, EFxType.EFx_Preload, lasts: true) is not { } fx)
            return;

        // The instance is hidden and given back at once; its load goes on and ends in the cache.
        fx.Owner.SetActive(false);
        AddCache(fx);
        if (type != EFxResPreloadType.EFxResPreload_Default)
            m_PreloadFxInfoList[fxName] = new PreloadFxInfo(type);
    }

    /// <summary>The effect is kept for later and must not be unloaded.</summary>
    public bool IsPreload(string? fxName) => !string.IsNullOrEmpty(fxName) && m_PreloadFxInfoList.ContainsKey(fxName);

    /// <summary>Forgets all that are not kept for ever.</summary>
    public void RemovePreloadRes()
    {
        foreach (var (name, info) in m_PreloadFxInfoList)
            if (info.m_PreloadType != EFxResPreloadType.EFxResPreload_Always)
                m_PreloadFxInfoList.Remove(name);
    }
}
