using System.Numerics;
using Silk.NET.OpenGL;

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

/// <summary>The single objects of all draws of a frame, sent to the device in one go.</summary>
internal static unsafe class InstanceBuffer
{
    private const uint Slots = 5;

    private static InstanceData[] s_data = new InstanceData[4096];
    private static int s_count;
    private static uint s_buffer;
    private static int s_generation;

    public static int Count => s_count;

    public static void Clear() => s_count = 0;

    /// <summary>Room for more objects; the answer is the number of the first.</summary>
    public static int Add(int count, out Span<InstanceData> room)
    {
        int first = s_count;
        s_count += count;
        if (s_count > s_data.Length)
            Array.Resize(ref s_data, Math.Max(s_count, s_data.Length * 2));
        room = s_data.AsSpan(first, count);
        return first;
    }

    public static void Send()
    {
        var gl = GraphicsDevice.Gl;
        Bind(gl);
        if (s_count == 0)
            return;
        fixed (InstanceData* first = s_data)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(s_count * sizeof(InstanceData)), first, BufferUsageARB.StreamDraw);
    }

    /// <summary>Directs the bound vertex array to the objects from this one on.</summary>
    public static void Start(int first)
    {
        var gl = GraphicsDevice.Gl;
        for (uint i = 0; i < Slots; i++)
            gl.VertexAttribPointer(VertexSlot.Instance + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(InstanceData), (void*)(first * sizeof(InstanceData) + i * sizeof(Vector4)));
    }

    public static void Bind(GL gl)
    {
        if (s_generation != GraphicsDevice.Generation)
        {
            s_generation = GraphicsDevice.Generation;
            s_buffer = gl.GenBuffer();
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_buffer);
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)sizeof(InstanceData), null, BufferUsageARB.StreamDraw);
        }

        gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_buffer);
    }

    public static void Describe(GL gl)
    {
        Bind(gl);
        for (uint i = 0; i < Slots; i++)
        {
            gl.EnableVertexAttribArray(VertexSlot.Instance + i);
            gl.VertexAttribDivisor(VertexSlot.Instance + i, 1);
        }

        Start(0);
    }
}
