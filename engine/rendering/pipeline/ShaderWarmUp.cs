using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Rendering;

/// <summary>
/// When a material is drawn for the first time, its shader is compiled and its textures are sent to the device. For a new scene this takes as long as
/// many frames. While a cover, such as a loading screen, hides the scene, this class spreads these first draws over several frames. Until all of them
/// are done, what has been drawn once is left out: nobody sees the picture, and drawing it again would only make the player wait longer.
/// </summary>
public static class ShaderWarmUp
{
    private const double LeastMilliseconds = 8, MostMilliseconds = 100;

    private static readonly HeldValue<int> s_coverLayer = new(0);
    private static readonly HashSet<Shader?> s_inCover = [];
    private static readonly HashSet<FirstDraw> s_built = [], s_seen = [];

    /// <summary>First draws that the last frame left out for lack of time.</summary>
    private static readonly HashSet<FirstDraw> s_left = [];

    // Weak references, because the next cover may be hours away: materials that are no longer used by then are freed.
    private static readonly ConditionalWeakTable<Material, object?> s_expected = new();
    private static bool s_wasCovered, s_wasBehind;
    private static long s_frameBegan;
    private static double s_allowed, s_spent, s_rest;

    /// <summary>Everything for which a driver may compile a shader again.</summary>
    private readonly record struct FirstDraw(Material Material, uint Keywords, ShaderUse Use, string Pass, Type VertexLayout);

    static ShaderWarmUp() => FrameLoop.WorldEmptied += () =>
    {
        s_coverLayer.ReleaseAll();
        Forget();
        s_wasCovered = false;
    };

    /// <summary>True when the last frame left something out behind the cover.</summary>
    public static bool IsBehind => s_left.Count > 0;

    /// <summary>How much of the new materials behind the cover has been drawn, from 0 to 1. It can fall when new objects come into view.</summary>
    public static float Progress
        => IsBehind ? (s_built.Count + s_seen.Count) / (2f * Math.Max(s_built.Count, s_seen.Count + s_left.Count)) : 1;

    /// <summary>
    /// Spreads first draws over several frames until the returned object is disposed. Cameras that draw into textures still draw everything.
    /// </summary>
    /// <param name="coverLayer">The layer of the cover itself, which is always drawn completely.</param>
    public static IDisposable Spread(int coverLayer) => s_coverLayer.Hold(coverLayer);

    /// <summary>
    /// Tells that copies of this object will be shown later, such as the effects of a fight. Its materials are drawn behind this cover or the next.
    /// </summary>
    public static void Expect(SceneObject template)
    {
        foreach (var renderer in template.GetComponentsInChildren<Renderer>(includeInactive: true))
            foreach (var material in renderer.SharedMaterials.OfType<Material>())
                s_expected.TryAdd(material, null);
    }

    internal static void BeginFrame()
    {
        // A single frame may be long for some other reason, so the shorter of the last two counts.
        double lastRest = s_rest;
        s_rest = Stopwatch.GetElapsedTime(s_frameBegan).TotalMilliseconds - s_spent;
        s_allowed = Allowance(Math.Min(s_rest, lastRest));
        s_frameBegan = Stopwatch.GetTimestamp();
        if (s_coverLayer.IsHeld)
            DrawExpected();
        else if (s_wasCovered)
            Forget();
        (s_spent, s_wasCovered, s_wasBehind) = (0, s_coverLayer.IsHeld, IsBehind);
        s_left.Clear();
    }

    private static void Forget()
    {
        s_built.Clear();
        s_seen.Clear();
        s_inCover.Clear();
        s_left.Clear();
        s_expected.Clear();
    }

    /// <param name="rest">The time that the rest of the frame takes, in milliseconds.</param>
    private static double Allowance(double rest)
    {
        // The frame in which a cover appears does other work (what the cover is there to hide) and says nothing about the length of normal frames.
        if (!s_wasCovered)
            return 0;

        // When frames take long anyway, small portions only lead to more long frames. So the first draws may take as long as the rest of the frame.
        return IsBehind && s_spent > 0 ? Math.Clamp(rest, LeastMilliseconds, MostMilliseconds) : LeastMilliseconds;
    }

    // Draws the expected materials with a size of zero, so that nobody sees them, and far below the world, where no lamp reaches them. Each is drawn
    // with two kinds of mesh, because particles have another vertex layout.
    private static void DrawExpected()
    {
        var place = Matrix4x4.CreateScale(0) * Matrix4x4.CreateTranslation(0, -10_000, 0);
        foreach (var camera in Camera.Active)
        {
            bool showsWorld = camera.Target == null && !camera.Orthographic;
            if (!showsWorld)
                continue;
            foreach (var (material, _) in s_expected)
            {
                Drawing.DrawMesh(MeshShapes.Quad, place, material, camera: camera);
                Drawing.DrawMesh(Drawing.FullScreen, place, material, camera: camera);
            }
        }
    }

    /// <summary>
    /// Called with everything that is about to be drawn. The cover itself is always drawn completely; when it contains a new shader, everything new
    /// behind it waits for the next frame.
    /// </summary>
    internal static void MakeRoom(ReadOnlySpan<DrawBatch> batches)
    {
        if (!s_coverLayer.IsHeld)
            return;
        foreach (ref readonly var batch in batches)
            if (batch.Layer == s_coverLayer.Current && s_inCover.Add(batch.Material.Shader))
                s_allowed = 0;
    }

    internal static bool IsBehindCover(in DrawBatch batch) => s_coverLayer.IsHeld && batch.Layer != s_coverLayer.Current;

    internal static void DrawBehindCover(in DrawBatch batch, string pass)
    {
        var first = Describe(batch, pass);
        if (s_seen.Contains(first))
        {
            if (!s_wasBehind)
                BatchDrawer.Draw(batch, pass);
            return;
        }

        // A software renderer compiles in two steps, which may be spread over two frames: the program, and its code at the first triangle.
        var nothing = batch;
        nothing.IndexCount = 0;
        if (!IsDone(s_built, first, nothing, pass) || !IsDone(s_seen, first, batch, pass))
            s_left.Add(first);
    }

    private static bool IsDone(HashSet<FirstDraw> done, FirstDraw first, in DrawBatch batch, string pass)
        => done.Contains(first) || DrawsInTime(batch, pass) && done.Add(first);

    private static bool DrawsInTime(in DrawBatch batch, string pass)
    {
        if (s_spent >= s_allowed)
            return false;

        // The driver may work on a thread of its own. It answers this call only when that thread has finished, so only the first draw is measured.
        GraphicsDevice.Gl.GetError();
        long began = Stopwatch.GetTimestamp();
        BatchDrawer.Draw(batch, pass);
        GraphicsDevice.Gl.GetError();
        s_spent += Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        return true;
    }

    private static FirstDraw Describe(in DrawBatch batch, string pass)
        => new(batch.Material, batch.Material.Shader?.SwitchedKeywords(batch.Material, batch.Properties, batch.Bounds) ?? 0, batch.Use, pass, batch.Geometry.GetType());
}
