namespace Engine.Rendering;

/// <summary>How the vertices of a draw find their place.</summary>
internal enum VertexKind { Static, Skinned }
