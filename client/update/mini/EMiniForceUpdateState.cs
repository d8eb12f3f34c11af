namespace Client.Update;

/// <summary>Which download of a micro client the loading screen shows.</summary>
public enum EMiniForceUpdateState
{
    EMiniForceUpdate_None = 0,

    /// <summary>Everything that is missing.</summary>
    EMiniForceUpdate_All = 1,

    /// <summary>A given set of bundles, such as a scene's.</summary>
    EMiniForceUpdate_Res = 2,
}
