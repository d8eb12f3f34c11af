using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Pictures;
using Engine.Window;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

public enum TextureFormat
{
    /// <summary>Red, green, blue and alpha, 8 bits each.</summary>
    Rgba32,

    /// <summary>A single channel of 8 bits. Shaders read it as white with this alpha. For text and masks.</summary>
    Alpha8
}

/// <summary>
/// A texture whose pixels code can change. Row 0 is the bottom one. Write into <see cref="Pixels"/> and call <see cref="Apply()"/>, or replace the
/// whole picture with <see cref="SetPixels"/>. The pixels can be read on the main thread.
/// </summary>
public sealed class Texture2D : Texture
{
    private static readonly Dictionary<string, Texture2D> s_plain = [];

    /// <summary>Textures whose pixels exist only on the device. Weak references, so that unused textures can be freed.</summary>
    private static readonly ConditionalWeakTable<Texture2D, object?> s_onDeviceOnly = new();

    private readonly bool _levels;
    private byte[]? _bytes;

    /// <summary>The pixels as they are stored in the bundle. Empty once the device has them or code has asked to change them.</summary>
    private ReadOnlyMemory<byte> _stored;

    /// <summary>The levels below the stored pixels, if they have already been calculated.</summary>
    private (byte[] Bytes, int Width, int Height)[]? _storedLevels;
    private Area _changed;

    private readonly record struct Area(int X, int Y, int Width, int Height)
    {
        public bool IsEmpty => Width == 0;

        public Area With(Area other)
        {
            if (IsEmpty)
                return other;
            int x = Math.Min(X, other.X), y = Math.Min(Y, other.Y);
            return new Area(x, y, Math.Max(X + Width, other.X + other.Width) - x, Math.Max(Y + Height, other.Y + other.Height) - y);
        }
    }

    static Texture2D() => GameWindow.Closing += TakeAllBack;

    public Texture2D(int width, int height, bool levels = false, TextureFormat format = TextureFormat.Rgba32, string name = "") : base(name)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        Width = width;
        Height = height;
        Format = format;
        _levels = levels;
        _changed = new Area(0, 0, width, height);
    }

    /// <summary>
    /// Creates a texture from a bundle. Most of these are only drawn, so after the pixels have been sent they are no longer kept in memory here. When
    /// code asks for them, they are read back from the device. For a software renderer, the levels are calculated here, on the thread that loads.
    /// </summary>
    internal Texture2D(int width, int height, ReadOnlyMemory<byte> stored, bool levels, TextureFormat format) : this(width, height, levels, format)
    {
        _stored = stored;
        if (levels && GraphicsDevice.IsSoftware)
            _storedLevels = [.. TextureLevels.Below(stored, width, height)];
    }

    public Texture2D(Picture picture, bool levels = false, string name = "") : this(picture.Width, picture.Height, levels, name: name) =>
        SetPixels(picture.Pixels, fromTop: true);

    public static Texture2D White => Plain("white", new Color32(255, 255, 255));
    public static Texture2D Black => Plain("black", new Color32(0, 0, 0));
    public static Texture2D Grey => Plain("grey", new Color32(128, 128, 128));
    public static Texture2D Red => Plain("red", new Color32(255, 0, 0));
    public static Texture2D Clear => Plain("clear", new Color32(0, 0, 0, 0));

    /// <summary>A normal map for a flat surface.</summary>
    public static Texture2D FlatNormal => Plain("bump", new Color32(128, 128, 255));

    public TextureFormat Format { get; }

    /// <summary>The pixels, row by row from the bottom. Changes become visible after <see cref="Apply()"/>.</summary>
    public Span<Color32> Pixels => MemoryMarshal.Cast<byte, Color32>(Format == TextureFormat.Rgba32 ? Bytes : throw new InvalidOperationException("This texture has one byte a pixel"));

    /// <summary>The pixels as bytes, in the texture's format.</summary>
    public Span<byte> Bytes => _bytes ??= TakeBytes();

    private PixelFormat DeviceFormat => Format == TextureFormat.Rgba32 ? PixelFormat.Rgba : PixelFormat.Red;

    internal override TextureTarget Target => TextureTarget.Texture2D;

    internal override bool HasLevels => _levels;

    private int BytesPerPixel => Format == TextureFormat.Rgba32 ? 4 : 1;

    /// <summary>Returns a built-in plain texture by its name: white, black, grey, red, clear or bump.</summary>
    public static Texture2D FindPlain(string name) => name switch
    {
        "white" => White,
        "black" => Black,
        "red" => Red,
        "clear" => Clear,
        "bump" => FlatNormal,
        _ => Grey
    };

    /// <summary>Makes changed pixels visible from the next draw on.</summary>
    public void Apply() => Apply(0, 0, Width, Height);

    /// <summary>Makes changes within a part visible. Only that part is sent again.</summary>
    public void Apply(int x, int y, int width, int height)
    {
        int left = Math.Clamp(x, 0, Width), bottom = Math.Clamp(y, 0, Height);
        int right = Math.Clamp(x + width, left, Width), top = Math.Clamp(y + height, bottom, Height);
        if (right > left && top > bottom)
            _changed = _changed.With(new Area(left, bottom, right - left, top - bottom));
    }

    /// <summary>
    /// Replaces all pixels, for example with the next frame of a video. <paramref name="fromTop"/> says that the given rows start at the top.
    /// </summary>
    public void SetPixels(ReadOnlySpan<Color32> pixels, bool fromTop = false)
    {
        if (pixels.Length != Width * Height)
            throw new ArgumentException($"{Width * Height} pixels are needed, not {pixels.Length}");

        if (!fromTop)
            pixels.CopyTo(Pixels);
        else
            for (int y = 0; y < Height; y++)
                pixels.Slice(y * Width, Width).CopyTo(Pixels.Slice((Height - 1 - y) * Width, Width));
        Apply();
    }

    public Color32 GetPixel(int x, int y) => Pixels[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)];

    public void SetPixel(int x, int y, Color32 color) => Pixels[y * Width + x] = color;

    /// <summary>Returns the colour at a place, given from 0 to 1. It is interpolated between the four nearest pixels.</summary>
    public Color Sample(float u, float v)
    {
        float x = u * Width - 0.5f, y = v * Height - 0.5f;
        int left = (int)MathF.Floor(x), bottom = (int)MathF.Floor(y);
        var lower = Color.Lerp(GetPixel(left, bottom), GetPixel(left + 1, bottom), x - left);
        var upper = Color.Lerp(GetPixel(left, bottom + 1), GetPixel(left + 1, bottom + 1), x - left);
        return Color.Lerp(lower, upper, y - bottom);
    }

    private static Texture2D Plain(string name, Color32 color)
    {
        if (s_plain.TryGetValue(name, out var known) && known.IsAlive())
            return known;

        var texture = new Texture2D(2, 2, name: name);
        texture.Pixels.Fill(color);
        return s_plain[name] = texture;
    }

    private protected override unsafe void Prepare()
    {
        if (IsOnDevice && _changed.IsEmpty)
            return;

        var pixels = _stored.IsEmpty ? _bytes ??= TakeBytes() : _stored;
        bool isNew = Edit();
        var gl = GraphicsDevice.Gl;
        var (inner, outer) = (Format == TextureFormat.Rgba32 ? InternalFormat.Rgba8 : InternalFormat.R8, DeviceFormat);
        if (isNew)
        {
            fixed (byte* bytes = pixels.Span)
                gl.TexImage2D(Target, 0, inner, (uint)Width, (uint)Height, 0, outer, PixelType.UnsignedByte, bytes);
            if (Format == TextureFormat.Alpha8)
                ReadAsAlpha(gl);
        }
        else
        {
            gl.PixelStore(PixelStoreParameter.UnpackRowLength, Width);
            fixed (byte* bytes = pixels.Span)
                gl.TexSubImage2D(Target, 0, _changed.X, _changed.Y, (uint)_changed.Width, (uint)_changed.Height, outer, PixelType.UnsignedByte,
                    bytes + (_changed.Y * Width + _changed.X) * BytesPerPixel);
            gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        }

        // On a software renderer, GenerateMipmap first compiles code, which takes as long as several frames.
        if (_levels && isNew && GraphicsDevice.IsSoftware)
            SendLevels(gl, pixels, inner, outer);
        else if (_levels)
            gl.GenerateMipmap(Target);
        _changed = default;
        if (_stored.IsEmpty)
            return;
        (_stored, _storedLevels) = (default, null);
        s_onDeviceOnly.Add(this, null);
    }

    private byte[] TakeBytes()
    {
        byte[] bytes = s_onDeviceOnly.Remove(this) ? ReadBack() : _stored.IsEmpty ? new byte[Width * Height * BytesPerPixel] : _stored.ToArray();
        (_stored, _storedLevels) = (default, null);
        return bytes;
    }

    private unsafe byte[] ReadBack()
    {
        if (!IsOnDevice)
            throw new InvalidOperationException($"The device has the pixels of {this}: only the thread that draws can ask for them");
        byte[] pixels = GC.AllocateUninitializedArray<byte>(Width * Height * BytesPerPixel);
        Edit();
        fixed (byte* bytes = pixels)
            GraphicsDevice.Gl.GetTexImage(Target, 0, DeviceFormat, PixelType.UnsignedByte, bytes);
        return pixels;
    }

    /// <summary>
    /// When the window closes, its device and the textures on it are lost. They may be drawn in another window later, so their pixels are read back.
    /// Not needed when the whole program ends.
    /// </summary>
    private static void TakeAllBack()
    {
        if (SceneWorld.IsQuitting)
            return;
        foreach (var (texture, _) in s_onDeviceOnly)
            texture._stored = texture.ReadBack();
        s_onDeviceOnly.Clear();
    }

    protected override void OnDestroyed()
    {
        s_onDeviceOnly.Remove(this);
        base.OnDestroyed();
    }

    private void SendLevels(GL gl, ReadOnlyMemory<byte> pixels, InternalFormat inner, PixelFormat outer)
    {
        int level = 0;
        foreach (var (bytes, width, height) in _storedLevels ?? TextureLevels.Below(pixels, Width, Height))
            gl.TexImage2D<byte>(Target, ++level, inner, (uint)width, (uint)height, 0, outer, PixelType.UnsignedByte, bytes);
    }

    private void ReadAsAlpha(GL gl)
    {
        gl.TexParameter(Target, TextureParameterName.TextureSwizzleR, (int)GLEnum.One);
        gl.TexParameter(Target, TextureParameterName.TextureSwizzleG, (int)GLEnum.One);
        gl.TexParameter(Target, TextureParameterName.TextureSwizzleB, (int)GLEnum.One);
        gl.TexParameter(Target, TextureParameterName.TextureSwizzleA, (int)GLEnum.Red);
    }
}
