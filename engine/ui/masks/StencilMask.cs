using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Shows the elements below its object only where the object's own graphic has visible pixels, so it can have any shape. These masks can be nested.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class StencilMask : Component, IRaycastFilter
{
    private static Material? s_shapeMaterial;

    [Authored] private bool _showsGraphic = true;

    /// <summary>Draws no colours, only the shape of the mask into the stencil buffer.</summary>
    internal static Material ShapeMaterial => s_shapeMaterial.IsAlive() ? s_shapeMaterial : s_shapeMaterial = new Material("UI/MaskShape");

    /// <summary>Whether the mask's own graphic is also visible, behind the masked elements.</summary>
    public bool ShowsGraphic
    {
        get => _showsGraphic;
        set
        {
            _showsGraphic = value;
            Canvases.MarkTreeStale(Transform);
        }
    }

    internal bool IsMasking => IsActiveAndEnabled && GetComponent<Graphic>() is { IsActiveAndEnabled: true };

    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera)
        => ((RectTransform)Transform).ContainsScreenPoint(screenPoint, camera);

    protected internal override void OnCreated() => ((RectTransform)Transform).Mask = this;

    protected internal override void OnEnabled() => Canvases.MarkTreeStale(Transform);

    protected internal override void OnDisabled() => Canvases.MarkTreeStale(Transform);

    protected internal override void OnDestroyed()
    {
        var rect = (RectTransform)Transform;
        if (rect.Mask == this)
            rect.Mask = null;
    }
}
