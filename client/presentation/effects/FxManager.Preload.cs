namespace Solen.Common;

// Loads effects in advance and keeps them while they aren't used.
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
            // An effect that is always kept stays so, even if it is now requested for a limited time.
            if (type == EFxResPreloadType.EFxResPreload_Always)
                known.m_PreloadType = type;
            return;
        }
        if (GetFxInstance(fxName, EFxType.EFx_Preload, lasts: true) is not { } fx)
            return;

        // The instance is hidden and returned at once. The load continues, and the cache then keeps the art.
        fx.Owner.SetActive(false);
        AddCache(fx);
        if (type != EFxResPreloadType.EFxResPreload_Default)
            m_PreloadFxInfoList[fxName] = new PreloadFxInfo(type);
    }

    /// <summary>True for an effect that was loaded in advance and must not be unloaded.</summary>
    public bool IsPreload(string? fxName) => !string.IsNullOrEmpty(fxName) && m_PreloadFxInfoList.ContainsKey(fxName);

    /// <summary>Allows the unloading of all effects that were loaded in advance, except those that are always kept.</summary>
    public void RemovePreloadRes()
    {
        foreach (var (name, info) in m_PreloadFxInfoList)
            if (info.m_PreloadType != EFxResPreloadType.EFxResPreload_Always)
                m_PreloadFxInfoList.Remove(name);
    }
}
