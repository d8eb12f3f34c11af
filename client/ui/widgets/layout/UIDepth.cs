namespace Client.UI;

/// <summary>Marks an object of a template; it does nothing.</summary>
public sealed class UIDepth : Component;
