using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Six square pictures that surround a place: right, left, top, bottom, front, back. Used for skies and reflections.</summary>
public sealed class Cubemap : Texture
{
    private readonly Color32[][] _faces = new Color32[6][];

    public Cubemap(int size, string name = "") : base(name)
    {
        Width = Height = size;
        Wrap = TextureWrap.Clamp;
        for (int i = 0; i < 6; i++)
            _faces[i] = new Color32[size * size];
    }

    internal override TextureTarget Target => TextureTarget.TextureCubeMap;

    internal override bool HasLevels => true;

    /// <summary>The pixels of one side as seen from inside, row by row from the top. Set them before the texture is first used.</summary>
    public Span<Color32> Face(int face) => _faces[face];

    private protected override unsafe void Prepare()
    {
        if (IsOnDevice)
            return;

        Edit();
        var gl = GraphicsDevice.Gl;
        for (int i = 0; i < 6; i++)
            fixed (byte* bytes = MemoryMarshal.AsBytes(_faces[i].AsSpan()))
                gl.TexImage2D(TextureTarget.TextureCubeMapPositiveX + i, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, bytes);
        gl.GenerateMipmap(Target);
    }
}
