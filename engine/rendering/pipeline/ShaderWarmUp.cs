using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Rendering;

/// <summary>
/// The first draw of a material compiles its shader and sends its pictures to the device; for a whole scene that takes the time of
/// many frames. While something covers the screen, the cameras behind it leave out what is new once the frame has done its share, and as long as
/// anything is missing, what is known too: nobody sees their picture, and drawing it would only make more of a wait.
/// </summary>
public static class ShaderWarmUp
{
    private const double LeastMilliseconds = 8, MostMilliseconds = 100;

    private static readonly HeldValue<int> s_coverLayer = new(0);
    private static readonly HashSet<Shader?> s_inCover = [];
    private static readonly HashSet<FirstDraw> s_built = [], s_seen = [];

    /// <summary>What the last frame had to leave out.</summary>
    private static readonly HashSet<FirstDraw> s_left = [];

    // Weak, for the next cover may be hours away: what nobody uses any more by then is freed.
    private static readonly ConditionalWeakTable<Material, object?> s_expected = new();
    private static bool s_wasCovered, s_wasBehind;
    private static long s_frameBegan;
    private static double s_allowed, s_spent, s_rest;

    /// <summary>All that a driver may compile a shader anew for.</summary>
    private readonly record struct FirstDraw(Material Material, uint Keywords, ShaderUse Use, string Pass, Type VertexLayout);

    static ShaderWarmUp() => FrameLoop.WorldEmptied += () =>
    {
        s_coverLayer.ReleaseAll();
        Forget();
        s_wasCovered = false;
    };

    /// <summary>The last frame had to leave something out behind the cover.</summary>
    public static bool IsBehind => s_left.Count > 0;

    /// <summary>How much of what is new behind the cover has been drawn, from 0 to 1. It falls when something else comes into sight.</summary>
    public static float Progress
        => IsBehind ? (s_built.Count + s_seen.Count) / (2f * Math.Max(s_built.Count, s_seen.Count + s_left.Count)) : 1;

    /// <summary>Spreads first draws over frames until the hold is disposed. Cameras that draw into textures leave nothing out.</summary>
    /// <param name="coverLayer">The layer of the cover itself, which is always drawn whole.</param>
    public static IDisposable Spread(int coverLayer) => s_coverLayer.Hold(coverLayer);

    /// <summary>Copies of this will show later, such as the effects of a fight. Its materials are drawn behind the cover too, or behind the next one.</summary>
    public static void Expect(SceneObject template)
    {
        foreach (var renderer in template.GetComponentsInChildren<Renderer>(includeInactive: true))
            foreach (var material in renderer.SharedMaterials.OfType<Material>())
                s_expected.TryAdd(material, null);
    }

    internal static void BeginFrame()
    {
        // One frame may be long for a reason of its own, so the shorter of two counts.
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

    /// <param name="rest">How long a frame takes without what is new.</param>
    private static double Allowance(double rest)
    {
        // The frame in which a cover comes up is busy with what needed one, and says nothing about how long others take.
        if (!s_wasCovered)
            return 0;

        // Where a frame takes long anyway, small shares would only mean more such frames: what is new may take as long as all the rest.
        return IsBehind && s_spent > 0 ? Math.Clamp(rest, LeastMilliseconds, MostMilliseconds) : LeastMilliseconds;
    }

    // Without any size nobody sees them, and far below no lamp reaches them. Particles lay out their vertices in another way than meshes.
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

    /// <summary>Tells what will be drawn in this frame. The cover is always drawn whole: when it has something new, all behind it waits.</summary>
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

        // A software renderer compiles twice, which may fall into two frames: when the program is made, and at the first triangle.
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

        // A driver may work on a thread of its own. It answers a question only when it has caught up, so what it still had to do does not count.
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
