namespace Engine.Rendering;

/// <summary>A range of a mesh's indices that is drawn with a material of its own.</summary>
public readonly record struct SubMesh(int FirstIndex, int IndexCount);
