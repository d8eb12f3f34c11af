namespace Client.Presentation;

/// <summary>How it stands with the art of an effect.</summary>
public enum EFxArt
{
    /// <summary>Nobody holds the effect.</summary>
    None,

    /// <summary>Nothing is on its way: a switch or a full stage keeps it dark, or its moment passes before its files are there.</summary>
    HeldBack,

    /// <summary>Its files are still being fetched. It shows when they have come.</summary>
    Awaited,

    /// <summary>It comes within moments.</summary>
    Loading,
    There,
    Failed,
}
