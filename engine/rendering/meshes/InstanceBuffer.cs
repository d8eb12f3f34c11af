using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Collects the data of all single objects that a frame draws and sends it to the device in one go.</summary>
internal static unsafe class InstanceBuffer
{
    private const uint Slots = 5;

    private static InstanceData[] s_data = new InstanceData[4096];
    private static int s_count;
    private static uint s_buffer;
    private static int s_generation;

    public static void Clear() => s_count = 0;

    /// <summary>Adds room for more objects and returns the number of the first.</summary>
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

    /// <summary>Lets the bound vertex array read the objects from this number on.</summary>
    public static void Start(int first)
    {
        var gl = GraphicsDevice.Gl;
        Bind(gl);
        for (uint i = 0; i < Slots; i++)
            gl.VertexAttribPointer(VertexSlot.Instance + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(InstanceData), (void*)(first * sizeof(InstanceData) + i * sizeof(Vector4)));
    }

    private static void Bind(GL gl)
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
