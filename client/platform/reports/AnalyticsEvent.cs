namespace Client.Platform;

public enum EAnalyticsEventKind
{
    Plain,

    /// <summary>Counted once for each device, or for each id where it has one.</summary>
    First,
    Updatable,
    Overwritable,
}

public enum EUserChange
{
    Set,
    SetOnce,
    Add,
    Append,
}

/// <summary>Something that the player did. Its properties hold only during the call that tracks it.</summary>
/// <param name="Time">Local; null is now.</param>
public readonly record struct AnalyticsEvent(
    string Name, Dictionary<string, object?>? Properties = null, EAnalyticsEventKind Kind = EAnalyticsEventKind.Plain, string Id = "", DateTime? Time = null);
