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

    /// <summary>The original sorting order of the canvas. It is stored before the first change.</summary>
    private int? m_CanvasSortingOrder;

    public void ResetSortingOrder() => SetSortingOrder(0);

    /// <param name="forceLayer">The sorting order; 0 for the original one of the canvas.</param>
    public void SetSortingOrder(int forceLayer)
    {
        if (m_Canvas == null)
            return;
        m_CanvasSortingOrder ??= m_Canvas.SortingOrder;
        m_Canvas.SortingOrder = forceLayer == 0 ? m_CanvasSortingOrder.Value : Math.Max(forceLayer, m_CanvasSortingOrderMin);
    }
}
