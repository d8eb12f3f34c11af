using System.Numerics;

namespace Engine.Rendering;

/// <summary>A named change to the shape of a mesh, such as a smile: how far it moves each vertex at full weight (100).</summary>
public sealed record BlendShape(string Name, Vector3[] Moves, Vector3[]? NormalMoves = null);
