namespace Client.UI;

/// <summary>What was last decided about a panel. Whether its object is loaded by now is another matter.</summary>
public enum EPanelState
{
    Closed,

    /// <summary>Asked for, but nothing has been done for it yet: it opens when its stage and its object are there, and gives way to the next panel with a stage.</summary>
    WaitsForStage,

    Open,
}
