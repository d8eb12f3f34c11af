namespace Watched;

/// <summary>Marks a scene that starts the whole client. The client starts once in a process, so the tests give each such scene its own.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StartsClientAttribute : Attribute;
