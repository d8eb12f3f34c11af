namespace Engine.Assets;

/// <param name="ClassName">With its name space.</param>
public sealed record ComponentData(string ClassName, bool Enabled, DataRecord Fields);
