namespace Engine.Device;

/// <summary>The kind of network connection.</summary>
public enum NetworkKind
{
    None = 0,
    Carrier = 1,
    Local = 2,
}
