using Engine.UI;

namespace Client.UI;

/// <summary>
/// Draws a nested canvas some steps above its parent canvas. Masks don't affect nested canvases, so this component can also clip the canvas's
/// graphics to the masks above.
/// </summary>
public sealed class UICanvasAddOrder : Component
{
    /// <summary>The clip area is updated when the masks move further than this.</summary>
    private const float EPSILON = 0.1f;

    [Authored] public int m_OrderInLayer;

    /// <summary>Whether to clip to the masks above. It becomes false when there is no mask, until the element gets another parent.</summary>
    [Authored] public bool m_Maskable;

    private CanvasRenderer? m_CanvasRenderer;
    private bool m_ValidMask;
    private Rect m_ClipRect;
    private bool m_Reset;

    /// <summary>True when <see cref="m_Maskable"/> became false because there was no mask.</summary>
    private bool m_LacksMask;

    private readonly List<RectMask> m_Clippers = [];
    private static readonly List<CanvasRenderer> s_Renderers = [];

    private List<RectMask> clippers
    {
        get
        {
            if (m_Clippers.Count > 0)
                return m_Clippers;
            for (Transform? at = Transform; at != null; at = at.Parent)
                if (at.Owner.GetComponent<RectMask>() is { IsActiveAndEnabled: true } mask)
                    m_Clippers.Add(mask);
            return m_Clippers;
        }
    }

    public void ResetClipping()
    {
        if (!m_Maskable)
        {
            ClearClipping();
            return;
        }
        foreach (var renderer in Owner.GetComponentsInChildren<CanvasRenderer>())
            renderer.EnableRectClipping(m_ClipRect);
        m_ValidMask = true;
    }

    public void ClearClipping()
    {
        foreach (var renderer in Owner.GetComponentsInChildren<CanvasRenderer>())
            renderer.DisableRectClipping();
        m_ValidMask = false;
    }

    protected override void OnEnabled() => m_Reset = true;

    protected override void OnStarted()
    {
        if (Sort())
            m_CanvasRenderer = GetComponent<CanvasRenderer>();
    }

    /// <summary>Scripts move elements, and even whole panels, to other parents.</summary>
    protected override void OnParentChanged()
    {
        Sort();

        // Other masks may be above it now.
        m_Clippers.Clear();
        m_Maskable |= m_LacksMask;
        (m_LacksMask, m_Reset) = (false, true);
    }

    private bool Sort()
    {
        if (Transform.Parent?.Owner.GetComponentInParent<Canvas>() is not { } around || GetComponent<Canvas>() is not { } canvas)
            return false;
        canvas.SortingOrder = m_OrderInLayer + around.SortingOrder;
        return true;
    }

    protected override void OnUpdate()
    {
        if (!m_CanvasRenderer.IsAlive())
            return;
        if (m_Maskable)
        {
            if (clippers.Count == 0)
            {
                (m_Maskable, m_LacksMask) = (false, true);
                ClearClipping();
                return;
            }
            if (!RectMask.TryIntersect(m_Clippers, out var clip))
                return;
            if (m_Reset || HasMoved(clip))
            {
                m_ClipRect = clip;
                m_ValidMask = m_Reset = false;
            }
        }
        else if (m_Reset)
        {
            ResetClipping();
            m_Reset = false;
            return;
        }
        if (m_CanvasRenderer.HasRectClipping != m_ValidMask || m_Maskable != m_ValidMask || HasNewcomer())
            ResetClipping();
    }

    /// <summary>True when a graphic was added or shown since the last clipping.</summary>
    private bool HasNewcomer()
    {
        if (!m_Maskable)
            return false;
        Owner.GetComponentsInChildren(s_Renderers);
        bool found = s_Renderers.Exists(static renderer => !renderer.HasRectClipping);
        s_Renderers.Clear();
        return found;
    }

    private bool HasMoved(Rect clip) =>
        MathF.Abs(clip.X - m_ClipRect.X) > EPSILON || MathF.Abs(clip.Y - m_ClipRect.Y) > EPSILON
        || MathF.Abs(clip.Width - m_ClipRect.Width) > EPSILON || MathF.Abs(clip.Height - m_ClipRect.Height) > EPSILON;
}
