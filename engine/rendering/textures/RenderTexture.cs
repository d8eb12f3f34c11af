using Engine.Pictures;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

public enum RenderFormat
{
    /// <summary>Colours as they look on the screen, a byte each with alpha.</summary>
    Rgba32,

    /// <summary>Light without an upper end, with alpha.</summary>
    Hdr,

    /// <summary>One byte.</summary>
    Single8,

    /// <summary>Only depth, read by shadow look-ups.</summary>
    Shadow,

    /// <summary>Light up to white, in ten bits a colour: half the memory of <see cref="Hdr"/>.</summary>
    Rgb30
}

/// <summary>A texture that cameras and copies draw into. Its content is lost when it is released.</summary>
public sealed class RenderTexture : Texture
{
    private static readonly List<(RenderTexture Texture, long Frame)> s_free = [];

    private uint _framebuffer;
    private uint _depthBuffer;
    private uint _drawnFramebuffer;
    private uint _drawnColor;

    /// <param name="depthBits">0 for none; any other number gives depth with a stencil.</param>
    /// <param name="samples">1, or 4 for anti-aliasing.</param>
    public RenderTexture(int width, int height, int depthBits = 0, RenderFormat format = RenderFormat.Rgba32, int samples = 1, string name = "") : base(name)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        HasDepth = depthBits > 0;
        Format = format;
        Samples = samples > 1 ? 4 : 1;
        Wrap = TextureWrap.Clamp;
    }

    public RenderFormat Format { get; }

    public bool HasDepth { get; }

    public int Samples { get; }

    internal override TextureTarget Target => TextureTarget.Texture2D;

    internal DepthView? Depth { get; private set; }

    /// <summary>A texture for a short time, often one that was used before. Give it back with <see cref="ReleaseTemporary"/>. Its content is undefined.</summary>
    public static RenderTexture GetTemporary(int width, int height, int depthBits = 0, RenderFormat format = RenderFormat.Rgba32, int samples = 1)
    {
        width = Math.Max(width, 1);
        height = Math.Max(height, 1);
        samples = samples > 1 ? 4 : 1;
        for (int i = s_free.Count - 1; i >= 0; i--)
        {
            var free = s_free[i].Texture;
            if (free.Width != width || free.Height != height || free.HasDepth != depthBits > 0 || free.Format != format || free.Samples != samples)
                continue;
            s_free.RemoveAt(i);
            if (free.IsAlive())
                return free;
        }

        return new RenderTexture(width, height, depthBits, format, samples, "temporary");
    }

    public static void ReleaseTemporary(RenderTexture? texture)
    {
        if (!texture.IsAlive())
            return;
        texture.Filter = TextureFilter.Bilinear;
        s_free.Add((texture, Time.Frame));
    }

    /// <summary>Destroys temporary textures that nobody asked for lately.</summary>
    /// <param name="framesToKeep">0 destroys all that are free, as when the window has got another size and none will fit again.</param>
    internal static void TidyTemporaries(int framesToKeep = 120)
    {
        for (int i = s_free.Count - 1; i >= 0; i--)
        {
            if (Time.Frame - s_free[i].Frame < framesToKeep)
                continue;
            s_free[i].Texture.Destroy();
            s_free.RemoveAt(i);
        }
    }

    /// <summary>Makes its place on the device now instead of at the first use.</summary>
    public void Create() => Prepare();

    /// <summary>Gives its place on the device back; the next use makes an empty one.</summary>
    public void Release()
    {
        if (IsOnDevice)
            Free(GraphicsDevice.Gl);
        FreeHandle();
    }

    /// <summary>Reads what was drawn, row by row from below.</summary>
    public unsafe Color32[] ReadPixels()
    {
        Prepare();
        var pixels = new Color32[Width * Height];
        GraphicsDevice.UseTarget(_framebuffer, 0, 0, Width, Height);
        fixed (Color32* place = pixels)
            GraphicsDevice.Gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, place);
        return pixels;
    }

    /// <summary>What was drawn, as a picture to keep or to write to a file.</summary>
    public Picture ToPicture()
    {
        var pixels = ReadPixels();
        var picture = new Picture(Width, Height);
        for (int y = 0; y < Height; y++)
            pixels.AsSpan((Height - 1 - y) * Width, Width).CopyTo(picture.Pixels.AsSpan(y * Width));
        return picture;
    }

    /// <summary>While this is set, draws go past the samples into the texture that shaders read. To be used after <see cref="Settle"/>.</summary>
    internal bool IsDrawnSettled { get; set; }

    private uint Drawn => Samples > 1 && !IsDrawnSettled ? _drawnFramebuffer : _framebuffer;

    /// <summary>Directs the next draws into this texture.</summary>
    internal void UseAsTarget(int x, int y, int width, int height)
    {
        Prepare();
        GraphicsDevice.UseTarget(Drawn, x, y, width, height);
    }

    internal void UseAsTarget() => UseAsTarget(0, 0, Width, Height);

    /// <summary>Directs the next draws and clears into a part of this texture. What lies beside it stays.</summary>
    internal void UsePartAsTarget((int X, int Y, int Width, int Height) part)
    {
        UseAsTarget(part.X, part.Y, part.Width, part.Height);
        LimitTo(part);
    }

    /// <summary>Keeps draws and clears from what lies beside a part of this texture.</summary>
    internal void LimitTo((int X, int Y, int Width, int Height) part)
    {
        if (part == (0, 0, Width, Height))
            GraphicsDevice.SetScissor();
        else
            GraphicsDevice.SetScissor(part.X, part.Y, part.Width, part.Height);
    }

    /// <summary>Brings what was drawn with several samples a pixel into the texture that shaders read.</summary>
    internal void Settle(bool withDepth)
    {
        if (Samples == 1)
            return;
        var gl = GraphicsDevice.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _drawnFramebuffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _framebuffer);
        var what = withDepth && HasDepth ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit;
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, what, BlitFramebufferFilter.Nearest);
        GraphicsDevice.ForgetTarget();
    }

    /// <summary>Copies the depth of another texture into a part of this one, so that later draws are hidden by what stands there.</summary>
    internal void TakeDepth(RenderTexture from, (int X, int Y, int Width, int Height) part)
    {
        Prepare();
        var gl = GraphicsDevice.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from._framebuffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, Drawn);
        gl.BlitFramebuffer(0, 0, from.Width, from.Height, part.X, part.Y, part.X + part.Width, part.Y + part.Height, ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
        GraphicsDevice.ForgetTarget();
    }

    protected override void OnDestroyed() => Release();

    private protected override unsafe void Prepare()
    {
        if (IsOnDevice)
            return;

        Edit();
        var gl = GraphicsDevice.Gl;
        var (inner, outer, type) = Format switch
        {
            RenderFormat.Hdr => (InternalFormat.Rgba16f, PixelFormat.Rgba, PixelType.HalfFloat),
            RenderFormat.Rgb30 => (InternalFormat.Rgb10A2, PixelFormat.Rgba, PixelType.UnsignedInt2101010Rev),
            RenderFormat.Single8 => (InternalFormat.R8, PixelFormat.Red, PixelType.UnsignedByte),
            RenderFormat.Shadow => (InternalFormat.DepthComponent24, PixelFormat.DepthComponent, PixelType.UnsignedInt),
            _ => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte)
        };
        gl.TexImage2D(Target, 0, inner, (uint)Width, (uint)Height, 0, outer, type, null);
        if (Format == RenderFormat.Shadow)
        {
            gl.TexParameter(Target, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
            gl.TexParameter(Target, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
        }

        _framebuffer = gl.GenFramebuffer();
        GraphicsDevice.UseTarget(_framebuffer, 0, 0, Width, Height);
        if (Format == RenderFormat.Shadow)
        {
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, Target, Handle, 0);
            gl.DrawBuffer(DrawBufferMode.None);
            gl.ReadBuffer(ReadBufferMode.None);
            return;
        }

        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, Target, Handle, 0);
        if (HasDepth)
        {
            Depth = new DepthView(Width, Height);
            Depth.Attach();
        }

        if (Samples > 1)
            MakeSamples(gl, inner);
    }

    private void MakeSamples(GL gl, InternalFormat format)
    {
        _drawnFramebuffer = gl.GenFramebuffer();
        GraphicsDevice.UseTarget(_drawnFramebuffer, 0, 0, Width, Height);
        _drawnColor = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _drawnColor);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, _drawnColor);
        if (!HasDepth)
            return;

        _depthBuffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _depthBuffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, InternalFormat.Depth24Stencil8, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, _depthBuffer);
    }

    private void Free(GL gl)
    {
        GraphicsDevice.ForgetTarget();
        gl.DeleteFramebuffer(_framebuffer);
        Depth?.Destroy();
        Depth = null;
        if (_drawnFramebuffer == 0)
            return;

        gl.DeleteFramebuffer(_drawnFramebuffer);
        gl.DeleteRenderbuffer(_drawnColor);
        if (_depthBuffer != 0)
            gl.DeleteRenderbuffer(_depthBuffer);
        _drawnFramebuffer = _drawnColor = _depthBuffer = 0;
    }

    /// <summary>The depth of a render texture, readable by shaders.</summary>
    internal sealed class DepthView : Texture
    {
        public DepthView(int width, int height) : base("depth")
        {
            Width = width;
            Height = height;
            Filter = TextureFilter.Point;
            Wrap = TextureWrap.Clamp;
        }

        internal override TextureTarget Target => TextureTarget.Texture2D;

        public void Attach()
        {
            Prepare();
            GraphicsDevice.Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, Target, Handle, 0);
        }

        private protected override unsafe void Prepare()
        {
            if (!IsOnDevice && Edit())
                GraphicsDevice.Gl.TexImage2D(Target, 0, InternalFormat.Depth24Stencil8, (uint)Width, (uint)Height, 0, PixelFormat.DepthStencil, PixelType.UnsignedInt248, null);
        }
    }
}
