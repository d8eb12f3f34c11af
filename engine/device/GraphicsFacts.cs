namespace Engine.Device;

/// <summary>What the drawing learned of the graphics device.</summary>
public sealed record GraphicsFacts
{
    public string Name { get; init; } = "";
    public string Vendor { get; init; } = "";
    public string Version { get; init; } = "";
    public int Id { get; init; }
    public int VendorId { get; init; }

    /// <summary>Memory in MiB, 0 when unknown.</summary>
    public int Memory { get; init; }
}
