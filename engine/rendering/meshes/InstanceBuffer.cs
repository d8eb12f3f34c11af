using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>The single objects of all draws of a frame, sent to the device in one go.</summary>
internal static unsafe class InstanceBuffer
{
    private const uint Slots = 5;

    private static InstanceData[] s_data = new InstanceData[4096];
    private static int s_count;
    private static uint s_buffer;
    private static int s_generation;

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
