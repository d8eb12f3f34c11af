namespace Client.Presentation;

/// <summary>Whether the art of an effect has been loaded.</summary>
public enum EFxArt
{
    /// <summary>The instance is not in use.</summary>
    None,

    /// <summary>
    /// No art will be loaded: a switch or a limit holds the effect back, or its moment will be over before its files have been fetched.
    /// </summary>
    HeldBack,

    /// <summary>The files are still being fetched. This is a lasting effect, so it is shown when they have come.</summary>
    Awaited,

    /// <summary>The files are there, and the art comes within moments.</summary>
    Loading,
    There,
    Failed,
}
