using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Sets the sorting order of the particles and meshes below it, relative to the canvas that contains them.</summary>
public sealed class UIRenderOrder : Component
{
    [Authored] public int m_OrderInLayer;

    protected override void OnStarted() => Refresh();

    protected override void OnParentChanged() => Refresh();

    /// <summary>Applies the sorting order. Call it again after adding renderers.</summary>
    public void Refresh()
    {
        if (Owner.GetComponentInParent<Canvas>() is { } canvas)
            RefreshOrder(m_OrderInLayer + canvas.SortingOrder);
    }

    public void RefreshOrder(int order)
    {
        foreach (var renderer in Owner.GetComponentsInChildren<Renderer>())
            renderer.SortingOrder = order;
    }
}
