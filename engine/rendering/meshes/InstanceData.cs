using System.Numerics;

namespace Engine.Rendering;

/// <summary>What a shader knows about a single object: its matrix in the world as three rows, and some numbers.</summary>
internal struct InstanceData
{
    public Vector4 RowX;
    public Vector4 RowY;
    public Vector4 RowZ;

    /// <summary>
    /// The object's first bone in the bone texture, the lights that reach it (as bits), how much of it is shown (0 to 1), 1 if it receives shadows.
    /// </summary>
    public Vector4 Numbers;

    /// <summary>Scale and offset of the object's area in the lightmap. Zeros without a lightmap.</summary>
    public Vector4 Lightmap;

    public InstanceData(in Matrix4x4 place, Vector4 numbers, Vector4 lightmap = default)
    {
        Lightmap = lightmap;
        RowX = new Vector4(place.M11, place.M21, place.M31, place.M41);
        RowY = new Vector4(place.M12, place.M22, place.M32, place.M42);
        RowZ = new Vector4(place.M13, place.M23, place.M33, place.M43);
        Numbers = numbers;
    }
}
