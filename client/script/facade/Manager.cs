namespace Client.Script;

/// <summary>A component that the facade keeps by name.</summary>
public abstract class Manager : Base;
