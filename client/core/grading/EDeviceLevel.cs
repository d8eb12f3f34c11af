namespace Client.Core;

/// <summary>How strong a device is, from the strongest down.</summary>
public enum EDeviceLevel
{
    /// <summary>Film quality.</summary>
    DianYing = 0,

    /// <summary>High.</summary>
    Gao = 1,

    /// <summary>Medium.</summary>
    Zhong = 2,

    /// <summary>Low.</summary>
    Di = 3,

    /// <summary>Very low.</summary>
    JiDi = 4,
    Count = 5,
}
