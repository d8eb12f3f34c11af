namespace Engine.Device;

/// <summary>How the machine reaches the network.</summary>
public enum NetworkKind
{
    None = 0,
    Carrier = 1,
    Local = 2,
}
