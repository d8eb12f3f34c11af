using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Draws many copies of one mesh at once, such as grass, clouds and blob shadows.</summary>
internal static class Instancing
{
    public const int MostAtOnce = 1023;

    /// <summary>Draws at most <see cref="MostAtOnce"/> copies, and nothing without a mesh or material.</summary>
    public static void Draw(Mesh? mesh, Material? material, ReadOnlySpan<Matrix4x4> places, int layer, PropertyBlock? properties = null)
    {
        if (mesh.IsAlive() && material.IsAlive())
            Drawing.DrawInstanced(mesh, 0, material, places[..Math.Min(places.Length, MostAtOnce)], layer, properties: properties);
    }

    /// <summary>A copy of a material with a keyword switched on; null without a material.</summary>
    public static Material? WithKeyword(Material? material, string keyword)
    {
        var copy = material.OrNull()?.Copy();
        copy?.SetKeyword(keyword, on: true);
        return copy;
    }
}
