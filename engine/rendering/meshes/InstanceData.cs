using System.Numerics;

namespace Engine.Rendering;

/// <summary>What a shader knows of a single drawn object: its place in the world as three rows, and four numbers.</summary>
internal struct InstanceData
{
    public Vector4 RowX;
    public Vector4 RowY;
    public Vector4 RowZ;

    /// <summary>First bone in the bone texture, which lights reach the object (bits), how much of it shows, whether it receives shadows.</summary>
    public Vector4 Numbers;

    /// <summary>Scale and offset in the lightmap; zeros without one.</summary>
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
