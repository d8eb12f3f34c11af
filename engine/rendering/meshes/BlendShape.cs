using System.Numerics;

namespace Engine.Rendering;

/// <summary>A named change of a mesh's form: how far each vertex moves at full weight (100).</summary>
public sealed record BlendShape(string Name, Vector3[] Moves, Vector3[]? NormalMoves = null);
