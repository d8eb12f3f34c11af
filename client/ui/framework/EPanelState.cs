namespace Client.UI;

/// <summary>Whether a panel is to be open. Its object may not be loaded yet.</summary>
public enum EPanelState
{
    Closed,

    /// <summary>The panel is to open, but waits for its stage and its object. It is dropped when another panel with a stage is opened.</summary>
    WaitsForStage,

    Open,
}
