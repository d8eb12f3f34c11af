namespace Engine.Navigation;

/// <summary>The size of the characters for which a navigation mesh is built, and the precision. Units are metres and degrees.</summary>
public sealed record NavBuildSettings
{
    /// <summary>
    /// The radius of a character, including a small margin. The mesh keeps this distance from walls and drops, with a tolerance of half a cell, or up
    /// to one cell at corners. Gaps narrower than twice this value can't be passed.
    /// </summary>
    public float AgentRadius { get; init; } = 0.38f;
    public float AgentHeight { get; init; } = 1.8f;
    public float StepHeight { get; init; } = 0.4f;
    public float SteepestSlope { get; init; } = 50;

    /// <summary>In square metres. Smaller areas without a connection to others are removed.</summary>
    public float SmallestIsland { get; init; } = 8;
    public float CellSize { get; init; } = 0.2f;

    /// <summary>The number of cells along one side of a tile. A polygon can't be larger than a tile.</summary>
    public int TileCells { get; init; } = 160;
}
