namespace Client.Resource;

/// <summary>How far the loading of a resource has come.</summary>
public enum EResStateType
{
    EResState_None = 0,
    EResState_Invalid = 1,

    /// <summary>Known and not loading.</summary>
    EResState_Indexed = 2,

    /// <summary>A loader is at work on it.</summary>
    EResState_Loading = 3,

    /// <summary>Unloaded while its loader was still at work.</summary>
    EResState_Cache = 4,

    /// <summary>The bundle is open, its assets are not loaded yet.</summary>
    EResState_Related = 5,

    /// <summary>Loaded, or failed.</summary>
    EResState_Loaded = 6,
}
