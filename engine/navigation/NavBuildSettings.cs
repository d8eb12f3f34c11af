namespace Engine.Navigation;

/// <summary>Who is to walk on a navigation mesh, and how finely the ground is looked at. Metres and degrees.</summary>
public sealed record NavBuildSettings
{
    /// <summary>
    /// With the skin around the character. The mesh keeps this far from walls and drops, give or take half a cell, and up to
    /// a cell less at corners. It leads through no gap that is narrower than twice this.
    /// </summary>
    public float AgentRadius { get; init; } = 0.38f;
    public float AgentHeight { get; init; } = 1.8f;
    public float StepHeight { get; init; } = 0.4f;
    public float SteepestSlope { get; init; } = 50;

    /// <summary>Square metres. Ground that is smaller and joined to no other is left out.</summary>
    public float SmallestIsland { get; init; } = 8;
    public float CellSize { get; init; } = 0.2f;

    /// <summary>Cells along one side of a tile. No polygon is larger than its tile.</summary>
    public int TileCells { get; init; } = 160;
}
