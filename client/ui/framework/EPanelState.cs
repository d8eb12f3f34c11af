namespace Client.UI;

/// <summary>Whether a panel should be open. Its object may not be loaded yet.</summary>
public enum EPanelState
{
    Closed,

    /// <summary>
    /// The panel should open, but waits until its stage and its object are loaded. If a panel with another stage
    /// is opened meanwhile, this one is closed.
    /// </summary>
    WaitsForStage,

    Open,
}
