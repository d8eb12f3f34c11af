namespace Engine.Assets;

/// <param name="ClassName">The full name, including the namespace.</param>
public sealed record ComponentData(string ClassName, bool Enabled, DataRecord Fields);
