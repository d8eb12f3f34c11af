namespace Engine.Device;

/// <summary>Information about the graphics device.</summary>
public sealed record GraphicsFacts
{
    public string Name { get; init; } = "";
    public string Vendor { get; init; } = "";
    public string Version { get; init; } = "";
    public int Id { get; init; }
    public int VendorId { get; init; }

    /// <summary>The memory in MiB; 0 when unknown.</summary>
    public int Memory { get; init; }
}
