namespace Client.Presentation;

/// <summary>How it stands with the art of an effect.</summary>
public enum EFxArt
{
    /// <summary>Nobody holds the effect.</summary>
    None,

    /// <summary>No art is on its way: a switch or a cap holds the effect back, or its moment passes before its files have been fetched.</summary>
    HeldBack,

    /// <summary>The files are still being fetched. The effect lasts, so it shows when they have come.</summary>
    Awaited,

    /// <summary>The files are there, and the art comes within moments.</summary>
    Loading,
    There,
    Failed,
}
