namespace Client.Resource;

/// <summary>Why memory is given back.</summary>
public enum EUnloadResType
{
    EUnloadRes_None = 0,

    /// <summary>Time has passed.</summary>
    EUnloadRes_Auto = 1,

    /// <summary>Panels were closed a while ago.</summary>
    EUnloadRes_UI = 2,

    /// <summary>Another scene was entered that uses the same resource.</summary>
    EUnloadRes_Scene = 3,
}
