using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Collects the constants of all cameras and shadow maps of a frame and sends them to the device in one go.</summary>
internal static unsafe class FrameConstantBuffer
{
    // Devices require that each range starts at a multiple of a number, which is at most 256.
    private const int Alignment = 256;
    private static readonly int s_stride = (sizeof(FrameConstants) + Alignment - 1) / Alignment * Alignment;

    private static byte[] s_data = new byte[s_stride * 8];
    private static int s_count;
    private static uint s_buffer;
    private static int s_generation;

    public static void Clear() => s_count = 0;

    public static int Add(in FrameConstants constants)
    {
        if ((s_count + 1) * s_stride > s_data.Length)
            Array.Resize(ref s_data, s_data.Length * 2);
        MemoryMarshal.Write(s_data.AsSpan(s_count * s_stride), in constants);
        return s_count++;
    }

    public static void Send()
    {
        var gl = GraphicsDevice.Gl;
        if (s_generation != GraphicsDevice.Generation)
        {
            s_generation = GraphicsDevice.Generation;
            s_buffer = gl.GenBuffer();
        }

        gl.BindBuffer(BufferTargetARB.UniformBuffer, s_buffer);
        fixed (byte* first = s_data)
            gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)(s_count * s_stride), first, BufferUsageARB.StreamDraw);
    }

    public static void Use(int index) =>
        GraphicsDevice.Gl.BindBufferRange(BufferTargetARB.UniformBuffer, 0, s_buffer, index * s_stride, (nuint)sizeof(FrameConstants));
}
