using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// Collects the matrices of all bones that a frame draws and sends them to the device as one texture. A bone takes three texels, a row holds 256.
/// </summary>
internal static unsafe class BoneTexture
{
    private const int BonesInLine = 256;

    private static Vector4[] s_rows = new Vector4[BonesInLine * 3 * 16];
    private static int s_count;
    private static int s_lines;
    private static uint s_texture;
    private static int s_generation;

    /// <summary>Changes whenever the texture is emptied. A renderer that has added its bones for this version needn't add them again.</summary>
    public static int Version { get; private set; }

    public static void Clear()
    {
        s_count = 0;
        Version++;
    }

    public static int Add(int bones, out Span<Vector4> rows)
    {
        int first = s_count;
        s_count += bones;
        if (s_count * 3 > s_rows.Length)
            Array.Resize(ref s_rows, Math.Max(s_rows.Length * 2, (s_count / BonesInLine + 1) * BonesInLine * 3));
        rows = s_rows.AsSpan(first * 3, bones * 3);
        return first;
    }

    public static void Send()
    {
        if (s_count == 0)
            return;

        var gl = GraphicsDevice.Gl;
        if (s_generation != GraphicsDevice.Generation)
        {
            s_generation = GraphicsDevice.Generation;
            s_texture = gl.GenTexture();
            s_lines = 0;
        }

        int lines = (s_count + BonesInLine - 1) / BonesInLine;
        GraphicsDevice.EditTexture(TextureTarget.Texture2D, s_texture);
        fixed (Vector4* first = s_rows)
        {
            if (lines > s_lines)
            {
                s_lines = s_rows.Length / (BonesInLine * 3);
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba32f, BonesInLine * 3, (uint)s_lines, 0, PixelFormat.Rgba, PixelType.Float, first);
                gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Nearest);
                gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Nearest);
            }
            else
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, BonesInLine * 3, (uint)lines, PixelFormat.Rgba, PixelType.Float, first);
        }
        GraphicsDevice.UseTexture(ShaderProgram.BonesUnit, TextureTarget.Texture2D, s_texture);
    }
}
