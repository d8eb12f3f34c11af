/*
 * Turns the mesh's separate lists into one interleaved vertex layout and uploads it with the
 * indices. Geometry.Prepare drives this: when it has to make buffers, it calls DescribeVertices to
 * record the layout, and then SendChanges fills them; later only SendChanges runs, and only after
 * a change. The field order of PackedVertex and the offsets in DescribePacked must agree, so
 * change them together.
 */
using System.Buffers;
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

// The part that converts the mesh for the device.
public sealed partial class Mesh
{
    /// <summary>
    /// One vertex takes 48 bytes: 12 for the position, 4 each for normal, tangent and colour, 8 for
    /// each pair of texture coordinates and 8 for the bones.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    internal struct PackedVertex
    {
        public Vector3 Position;
        public uint Normal;
        public uint Tangent;
        public Color32 Color;
        public Vector2 Uv;
        public Vector2 Uv2;
        public BoneWeight Bones;
    }

    internal void Pack(Span<PackedVertex> packed)
    {
        // An optional list counts only if it has exactly one entry per vertex. Otherwise the whole
        // list is ignored and each vertex gets the default below.
        bool normals = _normals.Count == _vertices.Count, tangents = _tangents.Count == _vertices.Count;
        bool colors = _colors.Count == _vertices.Count, bones = _boneWeights.Count == _vertices.Count;
        bool uv = _uv.Count == _vertices.Count, uv2 = _uv2.Count == _vertices.Count;
        for (int i = 0; i < packed.Length; i++)
        {
            packed[i] = new PackedVertex
            {
                Position = _vertices[i],
                Normal = PackDirection(new Vector4(normals ? _normals[i] : Vector3.UnitZ, 0)),
                Tangent = PackDirection(tangents ? _tangents[i] : new Vector4(1, 0, 0, 1)),
                Color = colors ? _colors[i] : Color32.White,
                Uv = uv ? _uv[i] : default,
                Uv2 = uv2 ? _uv2[i] : uv ? _uv[i] : default,
                Bones = bones ? _boneWeights[i].StrongestFirst() : default
            };
        }
    }

    /// <summary>Packs a direction into 32 bits: ten for each axis and two for the sign in w.</summary>
    internal static uint PackDirection(Vector4 direction)
    {
        // Masking keeps the low ten bits of the two's complement: -1 becomes -511, stored as 513.
        // In the two bits for w, 3 means -1 and 1 means +1.
        static uint Part(float value) => (uint)(int)MathF.Round(Math.Clamp(value, -1, 1) * 511) & 1023;
        return Part(direction.X) | Part(direction.Y) << 10 | Part(direction.Z) << 20 | (direction.W < 0 ? 3u : 1u) << 30;
    }

    internal static unsafe void DescribePacked(GL gl)
    {
        int stride = sizeof(PackedVertex);
        Describe(gl, VertexSlot.Position, 3, VertexAttribPointerType.Float, false, stride, 0);
        Describe(gl, VertexSlot.Normal, 4, VertexAttribPointerType.Int2101010Rev, true, stride, 12);
        Describe(gl, VertexSlot.Tangent, 4, VertexAttribPointerType.Int2101010Rev, true, stride, 16);
        Describe(gl, VertexSlot.Color, 4, VertexAttribPointerType.UnsignedByte, true, stride, 20);
        Describe(gl, VertexSlot.Uv, 2, VertexAttribPointerType.Float, false, stride, 24);
        Describe(gl, VertexSlot.Uv2, 2, VertexAttribPointerType.Float, false, stride, 32);
        gl.EnableVertexAttribArray(VertexSlot.BoneIndices);
        gl.VertexAttribIPointer(VertexSlot.BoneIndices, 4, VertexAttribIType.UnsignedByte, (uint)stride, (void*)40);
        Describe(gl, VertexSlot.BoneWeights, 4, VertexAttribPointerType.UnsignedByte, true, stride, 44);
    }

    private protected override void SendChanges()
    {
        _changed = false;
        SendPacked();
        if (IndexType == DrawElementsType.UnsignedInt)
            SendIndices(Triangles);
        else
            SendShortIndices();
    }

    // Effects change their meshes in every frame, so the converted copy uses a pooled array.
    private void SendPacked()
    {
        // Rent may return a longer array with old contents, hence the slice. BufferSubData copies
        // the data before it returns, so the array can go back to the pool right after sending.
        var borrowed = ArrayPool<PackedVertex>.Shared.Rent(_vertices.Count);
        var packed = borrowed.AsSpan(0, _vertices.Count);
        Pack(packed);
        SendVertices<PackedVertex>(packed);
        ArrayPool<PackedVertex>.Shared.Return(borrowed);
    }

    /// <summary>
    /// Used for up to 65535 vertices, where the highest valid index, 65534, fits into 16 bits.
    /// </summary>
    private void SendShortIndices()
    {
        ushort[] borrowed = ArrayPool<ushort>.Shared.Rent(_indices.Count);
        for (int i = 0; i < _indices.Count; i++)
            borrowed[i] = (ushort)_indices[i];
        SendIndices<ushort>(borrowed.AsSpan(0, _indices.Count));
        ArrayPool<ushort>.Shared.Return(borrowed);
    }

    private protected override void DescribeVertices(GL gl) => DescribePacked(gl);
}
