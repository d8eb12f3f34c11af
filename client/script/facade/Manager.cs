namespace Client.Script;

/// <summary>A component that can be found by name through the facade.</summary>
public abstract class Manager : Base;
