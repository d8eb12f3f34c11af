namespace Zk.Trail;

/// <summary>A range of the vertices and indices of a <see cref="VertexPool"/>.</summary>
public sealed record VertexSegment(int VertStart, int VertCount, int IndexStart, int IndexCount, VertexPool Pool);
