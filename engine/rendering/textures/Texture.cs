using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

public enum TextureFilter { Point, Bilinear, Trilinear }

public enum TextureWrap { Repeat, Clamp, Mirror }

/// <summary>
/// An image on the graphics device that shaders read. It is sent when it is first drawn, so it can be created before a window is open.
/// </summary>
public abstract class Texture : Asset
{
    private static int s_skippedLevels;
    private static int s_skipVersion;

    private TextureFilter _filter = TextureFilter.Bilinear;
    private TextureWrap _wrap;
    private float _mipBias;
    private bool _samplingChanged = true;
    private int _skipSeen;
    private int _generation;

    private protected Texture(string name) : base(name)
    {
    }

    public int Width { get; protected set; }

    public int Height { get; protected set; }

    public Vector2 Size => new(Width, Height);

    public TextureFilter Filter
    {
        get => _filter;
        set => Change(ref _filter, value);
    }

    public TextureWrap Wrap
    {
        get => _wrap;
        set => Change(ref _wrap, value);
    }

    /// <summary>Values above 0 make the texture softer by using smaller mipmap levels, values below 0 make it sharper.</summary>
    public float MipBias
    {
        get => _mipBias;
        set => Change(ref _mipBias, value);
    }

    /// <summary>Call this after changing a setting that affects how all textures are read.</summary>
    internal static void RefreshSampling() => s_skipVersion++;

    /// <summary>
    /// How many of the largest mipmap levels aren't used, in all textures that have mipmaps. 1 halves the resolution. For weak devices.
    /// </summary>
    public static int SkippedLevels
    {
        get => s_skippedLevels;
        set
        {
            s_skippedLevels = Math.Max(value, 0);
            s_skipVersion++;
        }
    }

    internal abstract TextureTarget Target { get; }

    internal virtual bool HasLevels => false;

    private protected uint Handle { get; private set; }

    /// <summary>True when the texture currently exists on the device.</summary>
    public bool IsOnDevice => Handle != 0 && _generation == GraphicsDevice.Generation && GraphicsDevice.HasBegun;

    /// <summary>Makes the texture available to shaders in this slot, and first sends it to the device if needed.</summary>
    internal void Use(int unit)
    {
        Prepare();
        if (_samplingChanged || _skipSeen != s_skipVersion)
            SendSampling();
        GraphicsDevice.UseTexture(unit, Target, Handle);
    }

    /// <summary>Sends what has changed since the last use.</summary>
    private protected abstract void Prepare();

    /// <summary>Creates the texture on the device if it doesn't exist there, and selects it for changes. Returns true if it was created.</summary>
    private protected bool Edit()
    {
        var gl = GraphicsDevice.Gl;
        bool isNew = !IsOnDevice;
        if (isNew)
        {
            Handle = gl.GenTexture();
            _generation = GraphicsDevice.Generation;
            _samplingChanged = true;
        }

        GraphicsDevice.EditTexture(Target, Handle);

        // Otherwise some drivers reserve memory for mipmaps, a third more.
        if (isNew && !HasLevels)
            gl.TexParameter(Target, TextureParameterName.TextureMaxLevel, 0);
        return isNew;
    }

    private protected void FreeHandle()
    {
        if (IsOnDevice)
        {
            GraphicsDevice.ForgetTexture(Handle);
            GraphicsDevice.Gl.DeleteTexture(Handle);
        }

        Handle = 0;
    }

    protected override void OnDestroyed() => FreeHandle();

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _samplingChanged = true;
    }

    private void SendSampling()
    {
        _samplingChanged = false;
        _skipSeen = s_skipVersion;
        var gl = GraphicsDevice.Gl;
        GraphicsDevice.EditTexture(Target, Handle);

        var minimum = (HasLevels, _filter) switch
        {
            (false, TextureFilter.Point) => TextureMinFilter.Nearest,
            (false, _) => TextureMinFilter.Linear,
            (true, TextureFilter.Point) => TextureMinFilter.NearestMipmapNearest,
            (true, TextureFilter.Bilinear) => TextureMinFilter.LinearMipmapNearest,
            (true, _) when QualitySettings.Current.Lean => TextureMinFilter.LinearMipmapNearest,
            _ => TextureMinFilter.LinearMipmapLinear
        };
        var wrap = _wrap switch
        {
            TextureWrap.Clamp => TextureWrapMode.ClampToEdge,
            TextureWrap.Mirror => TextureWrapMode.MirroredRepeat,
            _ => TextureWrapMode.Repeat
        };
        gl.TexParameter(Target, TextureParameterName.TextureMinFilter, (int)minimum);
        gl.TexParameter(Target, TextureParameterName.TextureMagFilter, (int)(_filter == TextureFilter.Point ? TextureMagFilter.Nearest : TextureMagFilter.Linear));
        gl.TexParameter(Target, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(Target, TextureParameterName.TextureWrapT, (int)wrap);
        gl.TexParameter(Target, TextureParameterName.TextureLodBias, _mipBias);
        if (HasLevels)
            gl.TexParameter(Target, TextureParameterName.TextureBaseLevel, Math.Min(s_skippedLevels, BitOperations.Log2((uint)Math.Max(Width, Height))));
    }
}
