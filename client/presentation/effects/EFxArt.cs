namespace Client.Presentation;

/// <summary>Whether the art of an effect has been loaded.</summary>
public enum EFxArt
{
    /// <summary>The instance is not in use.</summary>
    None,

    /// <summary>
    /// No art will be loaded, because a switch or a limit prevents it, or because the effect would be over before its files have been downloaded.
    /// </summary>
    HeldBack,

    /// <summary>The files are being downloaded. The effect stays until its owner ends it, so it is shown afterwards.</summary>
    Awaited,

    /// <summary>The files are on the device, and the art will soon be loaded.</summary>
    Loading,
    There,
    Failed,
}
