namespace Client.UI;

/// <summary>Templates contain this component, but it does nothing.</summary>
public sealed class UIDepth : Component;
