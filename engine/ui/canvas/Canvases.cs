using System.Numerics;
using Engine.Rendering;
using Engine.Window;

namespace Engine.UI;

/// <summary>
/// Manages all canvases. Once per frame, after all updates and before drawing, it calculates layouts, rebuilds changed elements and prepares the
/// draws for the cameras.
/// </summary>
public static class Canvases
{
    private static readonly List<Canvas> s_active = [];
    private static readonly List<CanvasLayer> s_layers = [];
    private static readonly Source s_source = new();
    private static bool s_orderStale = true;
    private static bool s_started;
    private static bool s_rebuilding;
    private static Vector2? s_ownScreenSize;

    /// <summary>Grows whenever elements may have got another canvas.</summary>
    internal static int StructureVersion { get; private set; } = 1;

    /// <summary>
    /// The size of the picture that the interface fills, in pixels. Follows the screen until it is set, and again after <see cref="FollowScreen"/>.
    /// </summary>
    public static Vector2 ScreenSize
    {
        get => s_ownScreenSize ?? (GameWindow.Current is { } window ? new Vector2(window.Width, window.Height) : new Vector2(1280, 720));
        set => s_ownScreenSize = value;
    }

    public static void FollowScreen() => s_ownScreenSize = null;

    /// <summary>The canvases that are drawn separately, from back to front.</summary>
    internal static IReadOnlyList<CanvasLayer> Layers => s_layers;

    internal static void Add(Canvas canvas)
    {
        Start();
        s_active.Add(canvas);
        MarkStructureChanged();
    }

    internal static void Remove(Canvas canvas)
    {
        s_active.Remove(canvas);
        MarkStructureChanged();
    }

    private static void Start()
    {
        if (s_started)
            return;
        s_started = true;
        FrameLoop.Register(FramePhase.CanvasRebuild, 0, "canvases", Rebuild);
        Drawing.AddSource(s_source);
        EventSystem.Start();
    }

    /// <summary>Calculates layouts and rebuilds changed elements now. The frame loop does this once per frame.</summary>
    public static void Rebuild()
    {
        // A call from within a rebuild needs nothing more, because the running rebuild also handles the new changes.
        if (s_rebuilding)
            return;
        s_rebuilding = true;
        try
        {
            for (int i = 0; i < s_active.Count; i++)
                s_active[i].Fit();
            GraphicRebuild.Run();
            SortLayers();
            foreach (var layer in s_layers)
                layer.Refresh();
        }
        finally
        {
            s_rebuilding = false;
        }
    }

    internal static Canvas? FindAbove(Transform from)
    {
        for (var at = from; at != null; at = at.Parent)
            if (at is RectTransform { Canvas: { } canvas } && canvas.IsAlive())
                return canvas;
        return null;
    }

    /// <summary>Called when elements at or below this place were added or removed, or have changed their order.</summary>
    internal static void MarkTreeStale(Transform from)
    {
        for (var canvas = FindAbove(from); canvas != null; canvas = canvas.Above)
        {
            if (canvas.Layer is { } layer)
                layer.IsTreeStale = true;
            if (canvas.IsLayer)
                return;
        }
    }

    /// <summary>Called when something has changed that affects all canvases below this place.</summary>
    internal static void MarkAllBelow(Transform from)
    {
        MarkTreeStale(from);
        foreach (var layer in s_layers)
            if (!layer.IsTreeStale && layer.Canvas.Transform.IsBelow(from))
                layer.IsTreeStale = true;
    }

    internal static void MarkOrderStale() => s_orderStale = true;

    internal static void MarkStructureChanged()
    {
        StructureVersion++;
        s_orderStale = true;
        foreach (var canvas in s_active)
            if (canvas.Layer is { } layer)
                layer.IsTreeStale = true;
    }

    private static void SortLayers()
    {
        if (!s_orderStale)
            return;
        s_orderStale = false;
        s_layers.Clear();
        foreach (var canvas in s_active)
        {
            if (canvas.IsLayer)
                s_layers.Add(canvas.Layer ??= new CanvasLayer(canvas));
        }
        s_layers.Sort(static (a, b) => Compare(a.Canvas, b.Canvas));
    }

    // Compares by sorting order. If it is the same, the canvas that comes later in the hierarchy is in front.
    private static int Compare(Canvas a, Canvas b)
    {
        int byOrder = a.SortingOrder.CompareTo(b.SortingOrder);
        return byOrder != 0 ? byOrder : CompareInHierarchy(a.Transform, b.Transform);
    }

    internal static int CompareInHierarchy(Transform a, Transform b)
    {
        if (a == b)
            return 0;
        int depthA = Depth(a), depthB = Depth(b);
        var upperA = Up(a, depthA - depthB);
        var upperB = Up(b, depthB - depthA);
        if (upperA == upperB)
            return depthA.CompareTo(depthB);
        while (upperA.Parent != upperB.Parent)
            (upperA, upperB) = (upperA.Parent!, upperB.Parent!);
        return upperA.SiblingIndex.CompareTo(upperB.SiblingIndex);
    }

    private static int Depth(Transform at)
    {
        int depth = 0;
        for (; at.Parent is { } parent; at = parent)
            depth++;
        return depth;
    }

    private static Transform Up(Transform at, int steps)
    {
        for (; steps > 0; steps--)
            at = at.Parent!;
        return at;
    }

    internal static void TellScaleChanged(Canvas root)
    {
        foreach (var graphic in GraphicRebuild.Active)
            if (graphic.Canvas?.Root == root)
                graphic.OnCanvasScaleChanged();
    }

    private sealed class Source : IDrawSource
    {
        public void CollectDraws(Camera camera, DrawList list)
        {
            foreach (var layer in s_layers)
            {
                if (!layer.IsShown)
                    continue;
                var root = layer.Canvas.Root;
                if (IsOverlay(root) || (camera.CullingMask & 1 << layer.Canvas.Owner.Layer) == 0)
                    continue;

                // A canvas in camera mode is made for its own camera. Other cameras only show it if they are orthographic.
                if (root.Mode == CanvasMode.Camera && root.WorldCamera != camera && !camera.Orthographic)
                    continue;
                layer.Collect(list, Vector3.Distance(list.Eye, root.Transform.Position));
            }
        }

        public void CollectOverlay(DrawList list)
        {
            foreach (var layer in s_layers)
                if (layer.IsShown && IsOverlay(layer.Canvas.Root))
                    layer.Collect(list, 0);
        }
    }

    internal static bool IsOverlay(Canvas root) => root.Mode == CanvasMode.Overlay || root.Mode == CanvasMode.Camera && root.WorldCamera == null;
}
