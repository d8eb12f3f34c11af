using System.Numerics;

namespace Engine.UI;

// The part that finds the elements at a screen position.
public static partial class EventSystem
{
    private static readonly List<(CanvasLayer Layer, float Front)> s_layers = [];

    /// <summary>Adds all elements at a screen position that react to the pointer, from front to back.</summary>
    public static void RaycastAll(Vector2 screenPoint, List<RayHit> hits)
    {
        s_layers.Clear();
        for (int i = Canvases.Layers.Count - 1; i >= 0; i--)
            AddLayer(Canvases.Layers[i]);
        foreach (var (layer, _) in s_layers)
            Raycast(layer, screenPoint, hits);
    }

    // Overlays are in front of all cameras, and cameras that are drawn later are in front of earlier ones. Within a camera the sorting order decides.
    private static void AddLayer(CanvasLayer layer)
    {
        if (!layer.Canvas.IsActiveAndEnabled)
            return;
        var camera = layer.Canvas.EventCamera;
        float front = camera == null ? float.MaxValue : camera.Depth;
        int at = s_layers.Count;
        while (at > 0 && s_layers[at - 1].Front < front)
            at--;
        s_layers.Insert(at, (layer, front));
    }

    private static void Raycast(CanvasLayer layer, Vector2 screenPoint, List<RayHit> hits)
    {
        var camera = layer.Canvas.EventCamera;
        var root = layer.Canvas.Root;

        // On a canvas that isn't in the world, comparing rectangles first quickly excludes most elements.
        bool isFlat = root.Rect.TryGetLocalPoint(screenPoint, camera, out var place) && root.Mode != CanvasMode.World;
        for (int i = layer.Entries.Length - 1; i >= 0; i--)
        {
            ref readonly var entry = ref layer.Entries[i];
            if (isFlat && !entry.Area.Contains(place))
                continue;
            if (entry.Step == StencilStep.Close || entry.Renderer.Graphic is not { RaycastTarget: true, IsActiveAndEnabled: true } graphic)
                continue;
            if (!graphic.RectTransform.ContainsScreenPoint(screenPoint, camera) || !GraphicRaycaster.IsOn(graphic.Canvas) || !graphic.Raycast(screenPoint, camera))
                continue;
            hits.Add(new RayHit(graphic.Owner, camera, screenPoint) { SortingOrder = layer.Canvas.SortingOrder });
        }
    }
}
