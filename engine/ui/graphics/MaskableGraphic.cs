namespace Engine.UI;

/// <summary>A graphic that can be clipped by masks above it.</summary>
public abstract class MaskableGraphic : Graphic
{
    [Authored] private bool _maskable = true;
    private RectMask? _mask;

    /// <summary>When false, the graphic is always shown completely.</summary>
    public bool Maskable
    {
        get => _maskable;
        set
        {
            _maskable = value;
            RecalculateClipping();
        }
    }

    /// <summary>The nearest rectangle mask that clips this graphic.</summary>
    public RectMask? NearestMask => _maskable ? RectMask.FindAbove(Transform) : null;

    /// <summary>Finds the nearest rectangle mask again and applies it.</summary>
    public virtual void RecalculateClipping()
    {
        var mask = IsActiveAndEnabled ? NearestMask : null;
        if (mask == _mask)
        {
            mask?.Apply(this);
            return;
        }
        if (_mask.IsAlive())
            _mask.Remove(this);
        _mask = mask;
        if (mask != null)
            mask.Add(this);
        else
            Renderer.DisableRectClipping();
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        RecalculateClipping();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (_mask.IsAlive())
            _mask.Remove(this);
        _mask = null;
    }

    protected internal override void OnParentChanged()
    {
        base.OnParentChanged();
        RecalculateClipping();
    }
}
