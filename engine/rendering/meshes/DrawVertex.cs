using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>A vertex of a mesh that code rewrites often: interface, particles, trails, lines.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct DrawVertex(Vector3 Position, Color32 Color, Vector4 Uv, Vector4 Uv2);
