using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Sorts the particles and meshes below it just above or below the canvas that they stand in.</summary>
public sealed class UIRenderOrder : Component
{
    [Authored] public int m_OrderInLayer;

    protected override void OnStarted() => Refresh();

    protected override void OnParentChanged() => Refresh();

    /// <summary>Needed again after renderers were added.</summary>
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
