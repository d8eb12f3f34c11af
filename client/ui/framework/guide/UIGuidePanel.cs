using Engine.UI;

namespace Client.UI;

/// <summary>Gives the guide manager the masks, the ring and the canvas of the guide panel.</summary>
public sealed class UIGuidePanel : Component
{
    [Authored] public HighLightMask? m_ForceMask;
    [Authored] public HighLightMask? m_NoForceMask;
    [Authored] public Guide? m_Guide;
    [Authored] public Canvas? m_Canvas;

    /// <summary>The lowest sorting order that a step can set.</summary>
    [Authored] public int m_CanvasSortingOrderMin;

    /// <summary>The canvas's own order, noted before it is first changed.</summary>
    private int? m_CanvasSortingOrder;

    public void ResetSortingOrder() => SetSortingOrder(0);

    /// <param name="forceLayer">0 for the canvas's own order.</param>
    public void SetSortingOrder(int forceLayer)
    {
        if (m_Canvas == null)
            return;
        m_CanvasSortingOrder ??= m_Canvas.SortingOrder;
        m_Canvas.SortingOrder = forceLayer == 0 ? m_CanvasSortingOrder.Value : Math.Max(forceLayer, m_CanvasSortingOrderMin);
    }
}
