using Engine.Pictures;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

public enum RenderFormat
{
    /// <summary>Screen colours with alpha, 8 bits each.</summary>
    Rgba32,

    /// <summary>Linear light without an upper limit, with alpha.</summary>
    Hdr,

    /// <summary>A single channel of 8 bits.</summary>
    Single8,

    /// <summary>Only depth, for shadow maps.</summary>
    Shadow,

    /// <summary>Linear light up to white, 10 bits per colour. Needs half the memory of <see cref="Hdr"/>.</summary>
    Rgb30
}

/// <summary>A texture that cameras and copies can draw into. Its content is lost when it is released.</summary>
public sealed class RenderTexture : Texture
{
    private static readonly List<(RenderTexture Texture, long Frame)> s_free = [];

    private uint _framebuffer;
    private uint _depthBuffer;
    private uint _drawnFramebuffer;
    private uint _drawnColor;

    /// <param name="depthBits">0 for no depth. Any other number gives depth and a stencil.</param>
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

    /// <summary>
    /// Returns a texture for short use, often one that was used before, with undefined content. Return it with <see cref="ReleaseTemporary"/>.
    /// </summary>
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

    /// <summary>Destroys temporary textures that haven't been used for a while.</summary>
    /// <param name="framesToKeep">With 0 all unused textures are destroyed, for example when the window's size has changed and none fits any more.</param>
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

    /// <summary>Creates the texture on the device now instead of when it is first used.</summary>
    public void Create() => Prepare();

    /// <summary>Frees the device's memory. The next use creates an empty texture again.</summary>
    public void Release()
    {
        if (IsOnDevice)
            Free(GraphicsDevice.Gl);
        FreeHandle();
    }

    /// <summary>Reads the pixels from the device, row by row from the bottom.</summary>
    public unsafe Color32[] ReadPixels()
    {
        Prepare();
        var pixels = new Color32[Width * Height];
        GraphicsDevice.UseTarget(_framebuffer, 0, 0, Width, Height);
        fixed (Color32* place = pixels)
            GraphicsDevice.Gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, place);
        return pixels;
    }

    /// <summary>Copies the texture into a picture that can be kept or saved to a file.</summary>
    public Picture ToPicture()
    {
        var pixels = ReadPixels();
        var picture = new Picture(Width, Height);
        for (int y = 0; y < Height; y++)
            pixels.AsSpan((Height - 1 - y) * Width, Width).CopyTo(picture.Pixels.AsSpan(y * Width));
        return picture;
    }

    /// <summary>
    /// While this is true, draws go directly into the texture that shaders read, instead of the copy with several samples per pixel. Call
    /// <see cref="Settle"/> first.
    /// </summary>
    internal bool IsDrawnSettled { get; set; }

    private uint Drawn => Samples > 1 && !IsDrawnSettled ? _drawnFramebuffer : _framebuffer;

    /// <summary>Lets the next draws go into this texture.</summary>
    internal void UseAsTarget(int x, int y, int width, int height)
    {
        Prepare();
        GraphicsDevice.UseTarget(Drawn, x, y, width, height);
    }

    internal void UseAsTarget() => UseAsTarget(0, 0, Width, Height);

    /// <summary>Lets the next draws and clears go into a part of this texture. The rest isn't changed.</summary>
    internal void UsePartAsTarget((int X, int Y, int Width, int Height) part)
    {
        UseAsTarget(part.X, part.Y, part.Width, part.Height);
        LimitTo(part);
    }

    /// <summary>Limits draws and clears to a part of this texture.</summary>
    internal void LimitTo((int X, int Y, int Width, int Height) part)
    {
        if (part == (0, 0, Width, Height))
            GraphicsDevice.SetScissor();
        else
            GraphicsDevice.SetScissor(part.X, part.Y, part.Width, part.Height);
    }

    /// <summary>Copies what was drawn with several samples per pixel into the texture that shaders read.</summary>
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

    /// <summary>Copies the depth of another texture into a part of this one, so that the objects drawn there hide later ones.</summary>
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

    private protected override void Prepare()
    {
        // This can happen in the middle of a pass, by the first draw that reads the texture.
        if (!IsOnDevice)
            GraphicsDevice.Interrupt(Make);
    }

    private unsafe void Make()
    {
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
            GraphicsDevice.Clear(ClearBufferMask.DepthBufferBit);
            return;
        }

        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, Target, Handle, 0);
        if (HasDepth)
        {
            Depth = new DepthView(Width, Height);
            Depth.Attach();
        }
        Empty();

        if (Samples == 1)
            return;
        MakeSamples(gl, inner);
        Empty();
    }

    // New memory may contain anything, and the texture may be shown before something is drawn into it.
    private void Empty()
        => GraphicsDevice.Clear(HasDepth ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit : ClearBufferMask.ColorBufferBit);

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

    /// <summary>The depth of a render texture as a texture that shaders can read.</summary>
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
