using System.Diagnostics;
using System.Numerics;
using Engine.Window;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// Draws each frame: first all cameras in their order, then the overlay in front of them, and then copies the picture to the window. Call
/// <see cref="Start"/> once after the window has opened.
/// </summary>
public static partial class Drawing
{
    private static readonly List<IDrawSource> s_sources = [];
    private static readonly List<CameraPass> s_passes = [];
    private static readonly Stack<CameraPass> s_freePasses = new();
    private static readonly OverlayPass s_overlay = new();
    private static RenderTexture? s_screen;
    private static bool s_preparing;

    /// <summary>The picture of the whole screen. Read it after the frame was drawn, for example in an end-of-frame routine.</summary>
    public static RenderTexture Screen
    {
        get
        {
            int width = GameWindow.Current?.Width ?? 1280, height = GameWindow.Current?.Height ?? 720;
            if (s_screen.IsAlive() && s_screen.Width == width && s_screen.Height == height)
                return s_screen;
            s_screen?.Destroy();
            RenderTexture.TidyTemporaries(framesToKeep: 0);
            return s_screen = new RenderTexture(width, height, 24, name: "screen");
        }
    }

    /// <summary>When false, frames pass without drawing, for example while nobody sees the window.</summary>
    public static bool IsOn { get; set; } = true;

    /// <summary>The cost of the last frame.</summary>
    public static DrawStatistics Statistics { get; } = new();

    /// <summary>
    /// Called for each camera before any camera of the frame is prepared. Use it to draw textures that the camera will show, such as mirrors.
    /// </summary>
    public static event Action<Camera>? BeforeCamera;

    internal static DynamicMesh FrameMesh { get; } = new(4096, "frame mesh");

    internal static List<IDrawSource> Sources => s_sources;

    /// <summary>Registers drawing with the frame loop and resets the render settings to their defaults.</summary>
    public static void Start()
    {
        FrameLoop.Register(FramePhase.Draw, 0, "drawing", DrawWhenOn);
        (RenderSettings.Current, RenderSettings.Override) = (new RenderSettings(), null);
    }

    public static void AddSource(IDrawSource source)
    {
        if (!s_sources.Contains(source))
            s_sources.Add(source);
    }

    public static void RemoveSource(IDrawSource source) => s_sources.Remove(source);

    /// <summary>Draws a mesh in this frame only, for one camera or for all that see the layer.</summary>
    public static void DrawMesh(Geometry mesh, in Matrix4x4 place, Material material, int layer = 0, Camera? camera = null, PropertyBlock? properties = null, bool castsShadows = false) =>
        DrawInstanced(mesh, 0, material, [place], layer, camera, properties, castsShadows);

    /// <summary>Draws a sub-mesh at many places in this frame only, with one draw call.</summary>
    public static void DrawInstanced(Geometry mesh, int subMesh, Material material, ReadOnlySpan<Matrix4x4> places, int layer = 0, Camera? camera = null,
        PropertyBlock? properties = null, bool castsShadows = false)
    {
        if (places.IsEmpty || !mesh.IsAlive() || !material.IsAlive())
            return;

        var part = mesh is Mesh { SubMeshes: { } parts } && subMesh < parts.Count ? parts[subMesh] : new SubMesh(0, mesh.IndexCount);
        var item = new DrawItem
        {
            Geometry = mesh,
            FirstIndex = part.FirstIndex,
            IndexCount = part.IndexCount,
            Material = material,
            Properties = properties,
            ClipRectangle = ShaderProgram.NoClip,
            Layer = layer,
            Fade = 1,
            ReceivesShadows = true
        };
        DrawnOnce.Add(item, places, camera, castsShadows);
    }

    private static void DrawWhenOn()
    {
        if (IsOn)
            DrawFrame();
        else
            DrawnOnce.Clear();
    }

    /// <summary>Draws the frame now. The frame loop normally does this.</summary>
    public static void DrawFrame()
    {
        if (!GraphicsDevice.IsReady)
        {
            DrawnOnce.Clear();
            return;
        }

        // A for loop, because a listener may switch cameras on or off.
        for (int i = 0; BeforeCamera != null && i < Camera.Active.Count; i++)
            Camera.Active[i].Guard(static camera => BeforeCamera?.Invoke((Camera)camera), nameof(BeforeCamera));

        try
        {
            DrawCameras();
        }
        finally
        {
            End();
            DrawnOnce.Clear();
        }
        RenderTexture.TidyTemporaries();
        ShowOnWindow();
        Renderer.TellVisibility();
    }

    private static void DrawCameras()
    {
        long start = Stopwatch.GetTimestamp();
        ShaderWarmUp.BeginFrame();
        Begin();
        for (int i = 0; i < Camera.Active.Count; i++)
            Prepare(Camera.Active[i]);
        s_overlay.Prepare();
        Statistics.PreparingMilliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        WaitForLastFrame();
        start = Stopwatch.GetTimestamp();
        Send();
        if (s_passes.TrueForAll(static pass => !pass.FillsScreen))
            ClearScreen();
        foreach (var pass in s_passes)
            pass.Draw();
        s_overlay.Draw();
        Statistics.SendingMilliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    // The device draws the last frame while this one is prepared. Never more than one frame waits, otherwise the picture would lag behind the input.
    private static void WaitForLastFrame()
    {
        if (GraphicsDevice.IsSoftware)
            GraphicsDevice.Gl.Finish();
    }

    internal static void RenderNow(Camera camera, Action? handIn)
    {
        if (s_preparing)
        {
            Log.Error($"{camera.Owner.Path}: a camera can't be drawn while the frame is being collected");
            return;
        }

        if (!GraphicsDevice.IsReady)
            return;
        var mark = DrawnOnce.Mark;
        try
        {
            handIn?.Invoke();
            Begin();
            Prepare(camera);
            Send();
            foreach (var pass in s_passes)
                pass.Draw();
        }
        finally
        {
            End();
            DrawnOnce.CutTo(mark);
        }
    }

    private static void Begin()
    {
        s_preparing = true;
        Statistics.Begin();
        InstanceBuffer.Clear();
        BoneTexture.Clear();
        FrameConstantBuffer.Clear();
        FrameMesh.Clear();
    }

    private static void Prepare(Camera camera)
    {
        if (camera.PixelWidth < 1 || camera.PixelHeight < 1)
            return;
        var pass = s_freePasses.TryPop(out var free) ? free : new CameraPass();
        try
        {
            pass.Prepare(camera);
            s_passes.Add(pass);
        }
        catch (Exception exception)
        {
            camera.LogFailure(exception, "drawing");
            pass.Clear();
            s_freePasses.Push(pass);
        }
    }

    private static void Send()
    {
        s_preparing = false;
        BoneTexture.Send();
        FrameConstantBuffer.Send();
        FrameMesh.Prepare();
        foreach (var pass in s_passes)
            pass.Send();
        s_overlay.Send();
        InstanceBuffer.Send();
    }

    private static void End()
    {
        s_preparing = false;
        s_overlay.Clear();
        foreach (var pass in s_passes)
        {
            pass.Clear();
            s_freePasses.Push(pass);
        }
        s_passes.Clear();
        Statistics.End();
    }

    private static void ClearScreen()
    {
        Screen.UseAsTarget();
        GraphicsDevice.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit, new Vector4(0, 0, 0, 1));
    }

    // Without a display nobody sees the window, so nothing is copied to it.
    private static void ShowOnWindow()
    {
        if (GameWindow.Current is not { IsOffScreen: false } window)
            return;
        GraphicsDevice.UseTarget(0, 0, 0, window.SurfaceWidth, window.SurfaceHeight);
        DrawCopy(Screen, CopyMaterial);
    }
}
