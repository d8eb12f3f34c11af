using System.Numerics;
using Engine.Device;
using Engine.Window;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// The OpenGL context of the open window. All calls to the graphics library go through this class, on the main thread. It remembers the current
/// settings, so that nothing is set twice.
/// </summary>
internal static unsafe class GraphicsDevice
{
    private const int TextureUnits = 16;

    private static GameWindow? s_window;
    private static GL s_gl = null!;
    private static uint s_program;
    private static uint s_vertexArray;
    private static uint s_target;
    private static readonly uint[] s_textures = new uint[TextureUnits];
    private static int s_activeUnit;
    private static DrawState s_state;
    private static bool s_stateKnown;
    private static (int X, int Y, int Width, int Height) s_viewport;
    private static (int X, int Y, int Width, int Height) s_scissor;

    /// <summary>Increased for each new window, because the objects created for an earlier one no longer exist.</summary>
    public static int Generation { get; private set; }

    /// <summary>True when drawing is done by software, without a graphics chip.</summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>
    /// True when a draw call can start at any entry of the <see cref="InstanceBuffer"/>. Otherwise the mesh must first be changed to point to the
    /// entry, after which some drivers compile the shader again.
    /// </summary>
    public static bool HasBaseInstance { get; private set; }

    public static bool IsReady => GameWindow.IsOpenHere;

    /// <summary>True when something has already been drawn in the open window, so graphics objects can exist.</summary>
    public static bool HasBegun => IsReady && s_window == GameWindow.Current;

    public static GL Gl
    {
        get
        {
            if (s_window != GameWindow.Current || s_window == null)
                Start(GameWindow.Current ?? throw new InvalidOperationException("Drawing needs an open window"));
            return s_gl;
        }
    }

    private static void Start(GameWindow window)
    {
        s_window = window;
        s_gl = GL.GetApi(window.FindGraphicsFunction);
        Generation++;
        ForgetBindings();
        s_gl.FrontFace(FrontFaceDirection.CW);
        s_gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        s_gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        SetAttributeDefaults();
        IsSoftware = (s_gl.GetStringS(StringName.Renderer) ?? "").Contains("llvmpipe");
        window.PresentsLate = IsSoftware;
        HasBaseInstance = s_gl.IsExtensionPresent("GL_ARB_base_instance");
        DeviceFacts.Graphics = new GraphicsFacts
        {
            Name = s_gl.GetStringS(StringName.Renderer) ?? "",
            Vendor = s_gl.GetStringS(StringName.Vendor) ?? "",
            Version = s_gl.GetStringS(StringName.Version) ?? "",
        };
    }

    // The values for vertex data that a mesh doesn't have: a white vertex that faces +Z.
    private static void SetAttributeDefaults()
    {
        s_gl.VertexAttrib4(VertexSlot.Normal, 0f, 0f, 1f, 0f);
        s_gl.VertexAttrib4(VertexSlot.Tangent, 1f, 0f, 0f, 1f);
        s_gl.VertexAttrib4(VertexSlot.Color, 1f, 1f, 1f, 1f);
        s_gl.VertexAttrib4(VertexSlot.Uv, 0f, 0f, 0f, 0f);
        s_gl.VertexAttrib4(VertexSlot.Uv2, 0f, 0f, 0f, 0f);
        s_gl.VertexAttrib4(VertexSlot.BoneWeights, 0f, 0f, 0f, 0f);
    }

    public static void ForgetBindings()
    {
        s_program = 0;
        s_vertexArray = 0;
        s_target = uint.MaxValue;
        Array.Clear(s_textures);
        s_activeUnit = -1;
        s_stateKnown = false;
        s_viewport = s_scissor = default;
    }

    public static void UseProgram(uint program)
    {
        if (s_program == program)
            return;
        s_program = program;
        Gl.UseProgram(program);
    }

    public static void UseVertexArray(uint vertexArray)
    {
        if (s_vertexArray == vertexArray)
            return;
        s_vertexArray = vertexArray;
        Gl.BindVertexArray(vertexArray);
    }

    public static void UseTexture(int unit, TextureTarget target, uint texture)
    {
        if (s_textures[unit] == texture)
            return;
        if (s_activeUnit != unit)
        {
            s_activeUnit = unit;
            Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        }
        s_textures[unit] = texture;
        Gl.BindTexture(target, texture);
    }

    /// <summary>Binds a texture in order to change its content.</summary>
    public static void EditTexture(TextureTarget target, uint texture)
    {
        // This can happen while the textures of a draw call are being bound, so a unit is used that no shader reads.
        const int EditingUnit = ShaderProgram.ReflectionUnit - 1;
        s_textures[EditingUnit] = 0;
        UseTexture(EditingUnit, target, texture);
    }

    public static void ForgetTexture(uint texture)
    {
        for (int i = 0; i < TextureUnits; i++)
            if (s_textures[i] == texture)
                s_textures[i] = 0;
    }

    public static void UseTarget(uint framebuffer, int x, int y, int width, int height)
    {
        if (s_target != framebuffer)
        {
            s_target = framebuffer;
            Gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        }
        if (s_viewport == (x, y, width, height))
            return;
        s_viewport = (x, y, width, height);
        Gl.Viewport(x, y, (uint)width, (uint)height);
    }

    /// <summary>Limits drawing and clearing to an area of the target. An empty area removes the limit.</summary>
    public static void SetScissor(int x = 0, int y = 0, int width = 0, int height = 0)
    {
        s_scissor = (x, y, width, height);
        Switch(EnableCap.ScissorTest, width > 0);
        if (width > 0)
            Gl.Scissor(x, y, (uint)width, (uint)height);
    }

    public static void ForgetTarget() => s_target = uint.MaxValue;

    /// <summary>Draws or clears something else in between. What was being drawn then continues with the same target and state.</summary>
    public static void Interrupt(Action work)
    {
        // In a new window, this first forgets what was set in the last one.
        _ = Gl;
        var (target, viewport, scissor, state, isStateKnown) = (s_target, s_viewport, s_scissor, s_state, s_stateKnown);
        SetScissor();
        work();
        SetScissor(scissor.X, scissor.Y, scissor.Width, scissor.Height);
        if (isStateKnown)
            SetState(state);
        if (target == uint.MaxValue)
            ForgetTarget();
        else
            UseTarget(target, viewport.X, viewport.Y, viewport.Width, viewport.Height);
    }

    public static void SetState(in DrawState state)
    {
        if (s_stateKnown && s_state == state)
            return;

        if (!s_stateKnown || s_state.Blend != state.Blend)
            SetBlend(state.Blend);
        if (!s_stateKnown || s_state.Cull != state.Cull)
            SetCull(state.Cull);
        if (!s_stateKnown || s_state.DepthTest != state.DepthTest || s_state.DepthWrite != state.DepthWrite)
            SetDepth(state);
        if (!s_stateKnown || s_state.ColorMask != state.ColorMask)
            Gl.ColorMask((state.ColorMask & 1) != 0, (state.ColorMask & 2) != 0, (state.ColorMask & 4) != 0, (state.ColorMask & 8) != 0);
        if (!s_stateKnown || s_state.DepthOffset != state.DepthOffset)
            SetDepthOffset(state.DepthOffset);
        if (!s_stateKnown || s_state.Stencil != state.Stencil)
            SetStencil(state.Stencil);

        s_state = state;
        s_stateKnown = true;
    }

    public static void Clear(ClearBufferMask what, Vector4 color = default)
    {
        SetState(DrawState.Everything);
        if ((what & ClearBufferMask.ColorBufferBit) != 0)
            Gl.ClearColor(color.X, color.Y, color.Z, color.W);
        if ((what & ClearBufferMask.StencilBufferBit) != 0)
            Gl.StencilMask(255);
        Gl.Clear(what);
    }

    private static void Switch(EnableCap what, bool on)
    {
        if (on)
            Gl.Enable(what);
        else
            Gl.Disable(what);
    }

    private static void SetBlend(BlendMode blend)
    {
        Switch(EnableCap.Blend, blend != BlendMode.Off);
        var (source, target) = blend switch
        {
            BlendMode.Alpha => (BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha),
            BlendMode.Premultiplied => (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha),
            BlendMode.Add => (BlendingFactor.SrcAlpha, BlendingFactor.One),
            BlendMode.Multiply => (BlendingFactor.DstColor, BlendingFactor.Zero),
            BlendMode.Screen => (BlendingFactor.OneMinusDstColor, BlendingFactor.One),
            _ => (BlendingFactor.One, BlendingFactor.Zero)
        };
        if (blend == BlendMode.Off)
            return;

        // The alpha channel of the target stores how much of each pixel is covered, independently of how the colours are mixed.
        var coverage = blend is BlendMode.Add or BlendMode.Multiply or BlendMode.Screen ? BlendingFactor.Zero : BlendingFactor.One;
        var keep = blend is BlendMode.Alpha or BlendMode.Premultiplied ? BlendingFactor.OneMinusSrcAlpha : BlendingFactor.One;
        Gl.BlendFuncSeparate(source, target, coverage, keep);
    }

    private static void SetCull(CullMode cull)
    {
        Switch(EnableCap.CullFace, cull != CullMode.Off);
        if (cull != CullMode.Off)
            Gl.CullFace(cull == CullMode.Back ? TriangleFace.Back : TriangleFace.Front);
    }

    private static void SetDepth(in DrawState state)
    {
        Switch(EnableCap.DepthTest, state.DepthTest != CompareMode.Always || state.DepthWrite);
        Gl.DepthFunc(Function(state.DepthTest));
        Gl.DepthMask(state.DepthWrite);
    }

    private static void SetDepthOffset(float offset)
    {
        Switch(EnableCap.PolygonOffsetFill, offset != 0);
        Gl.PolygonOffset(offset, offset);
    }

    private static void SetStencil(StencilUse stencil)
    {
        Switch(EnableCap.StencilTest, stencil.IsOn);
        if (!stencil.IsOn)
            return;
        Gl.StencilFunc(Function(stencil.Test), stencil.Reference, stencil.ReadMask);
        Gl.StencilMask(stencil.WriteMask);
        Gl.StencilOp(StencilOp.Keep, StencilOp.Keep, stencil.OnPass switch
        {
            StencilChange.Replace => StencilOp.Replace,
            StencilChange.Increase => StencilOp.Incr,
            StencilChange.Decrease => StencilOp.Decr,
            StencilChange.Zero => StencilOp.Zero,
            StencilChange.Invert => StencilOp.Invert,
            _ => StencilOp.Keep
        });
    }

    private static GLEnum Function(CompareMode mode) => mode switch
    {
        CompareMode.Never => GLEnum.Never,
        CompareMode.Less => GLEnum.Less,
        CompareMode.Equal => GLEnum.Equal,
        CompareMode.LessOrEqual => GLEnum.Lequal,
        CompareMode.Greater => GLEnum.Greater,
        CompareMode.NotEqual => GLEnum.Notequal,
        CompareMode.GreaterOrEqual => GLEnum.Gequal,
        _ => GLEnum.Always
    };
}
