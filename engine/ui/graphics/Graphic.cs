using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Base of everything that shows on a canvas. A graphic builds its mesh when something marked it as changed, once a frame,
/// and lets the mesh effects on its object rewrite it.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public abstract class Graphic : Component
{
    private static readonly VertexBuffer s_buffer = new();
    private static readonly List<IMeshEffect> s_effects = [];
    private static Material? s_defaultMaterial;

    [Authored] private Color _color = Color.White;
    [Authored] private Material? _material;
    [Authored] private bool _raycastTarget = true;
    private CanvasRenderer? _renderer;
    private Canvas? _canvas;
    private int _canvasSeen;
    private bool _verticesDirty;
    private bool _materialDirty;

    internal int ActiveIndex;

    /// <summary>The material of interface elements that have none of their own.</summary>
    public static Material DefaultMaterial => s_defaultMaterial.IsAlive() ? s_defaultMaterial : s_defaultMaterial = new Material("UI/Default");

    /// <summary>Called whenever the mesh is marked for a rebuild, before it happens.</summary>
    public event Action? VerticesMarkedDirty;

    public RectTransform RectTransform => (RectTransform)Transform;

    public virtual Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            _color = value;
            SetVerticesDirty();
        }
    }

    /// <summary>The graphic's own material; null for the default one.</summary>
    public virtual Material? Material
    {
        get => _material.OrNull();
        set
        {
            if (_material == value)
                return;
            _material = value;
            SetMaterialDirty();
        }
    }

    /// <summary>What is drawn with: the own material, else the default one.</summary>
    public virtual Material MaterialForRendering => Material ?? DefaultMaterial;

    public virtual Texture? MainTexture => Texture2D.White;

    /// <summary>Whether the pointer can hit this. Colour and alpha do not matter.</summary>
    public bool RaycastTarget
    {
        get => _raycastTarget;
        set => _raycastTarget = value;
    }

    public CanvasRenderer Renderer => _renderer.IsAlive() ? _renderer : FindRenderer();

    /// <summary>The next canvas at or above the object.</summary>
    public Canvas? Canvas
    {
        get
        {
            if (_canvasSeen != Canvases.StructureVersion || !_canvas.IsAlive())
            {
                _canvas = Canvases.FindAbove(Transform);
                _canvasSeen = Canvases.StructureVersion;
            }
            return _canvas;
        }
    }

    private CanvasRenderer FindRenderer()
    {
        _renderer = Owner.GetOrAddComponent<CanvasRenderer>();
        _renderer.Graphic ??= this;
        return _renderer;
    }

    public virtual void SetAllDirty()
    {
        SetLayoutDirty();
        SetVerticesDirty();
        SetMaterialDirty();
    }

    public virtual void SetVerticesDirty()
    {
        if (!IsActiveAndEnabled)
            return;
        VerticesMarkedDirty?.Invoke();
        Mark(ref _verticesDirty);
    }

    public virtual void SetMaterialDirty()
    {
        if (IsActiveAndEnabled)
            Mark(ref _materialDirty);
    }

    /// <summary>The preferred size may be another one now.</summary>
    public virtual void SetLayoutDirty()
    {
        if (IsActiveAndEnabled)
            LayoutRebuild.Mark(RectTransform);
    }

    private void Mark(ref bool dirty)
    {
        if (!_verticesDirty && !_materialDirty)
            GraphicRebuild.Add(this);
        dirty = true;
    }

    /// <summary>Builds what is marked. What is marked meanwhile is built in a further round.</summary>
    internal void Rebuild()
    {
        bool vertices = _verticesDirty, material = _materialDirty;
        _verticesDirty = _materialDirty = false;
        if (!IsActiveAndEnabled)
            return;
        if (vertices)
            UpdateGeometry();
        if (material)
            UpdateMaterial();
    }

    /// <summary>Builds the mesh, lets the effects rewrite it and hands it to the renderer.</summary>
    protected virtual void UpdateGeometry()
    {
        s_buffer.Clear();
        var rect = RectTransform.Rect;
        if (rect.Width >= 0 && rect.Height >= 0)
            OnPopulateMesh(s_buffer);
        ApplyEffects(s_buffer);
        Renderer.SetMesh(s_buffer);
    }

    /// <summary>Runs the mesh effects on the object, in the order of the components.</summary>
    protected void ApplyEffects(VertexBuffer buffer)
    {
        s_effects.Clear();
        Owner.GetComponents(s_effects);
        foreach (var effect in s_effects)
            if (effect is not Component { IsActiveAndEnabled: false })
                effect.ModifyMesh(buffer);
        s_effects.Clear();
    }

    /// <summary>Hands material and texture to the renderer.</summary>
    public virtual void UpdateMaterial()
    {
        var renderer = Renderer;
        renderer.Material = MaterialForRendering;
        renderer.Texture = MainTexture;
        renderer.SnapsToPixels = SnapsToPixels;
    }

    private protected virtual bool SnapsToPixels => Canvas is { PixelPerfect: true };

    /// <summary>Writes the mesh in local units. The plain graphic is a filled rectangle.</summary>
    protected virtual void OnPopulateMesh(VertexBuffer buffer)
    {
        var rect = PixelAdjustedRect;
        buffer.AddQuad(rect.Min, rect.Max, (Color32)Color, Vector2.Zero, Vector2.One);
    }

    /// <summary>The rectangle, on a pixel-perfect canvas with its edges on whole pixels of the screen.</summary>
    public Rect PixelAdjustedRect
    {
        get
        {
            var rect = RectTransform.Rect;
            return Canvas is { PixelPerfect: true } ? Rect.FromMinMax(PixelAdjustPoint(rect.Min), PixelAdjustPoint(rect.Max)) : rect;
        }
    }

    /// <summary>On a pixel-perfect canvas the nearest point that lies on a whole pixel, elsewhere the point itself.</summary>
    public Vector2 PixelAdjustPoint(Vector2 point)
    {
        if (Canvas is not { PixelPerfect: true } canvas)
            return point;
        float scale = canvas.ScaleFactor;
        return new Vector2(MathF.Round(point.X * scale), MathF.Round(point.Y * scale)) / scale;
    }

    /// <summary>Changes the size so that the picture shows pixel for pixel.</summary>
    public virtual void SetNativeSize()
    {
    }

    /// <summary>Whether the pointer hits this graphic: all masks, groups and filters above must agree.</summary>
    public virtual bool Raycast(Vector2 screenPoint, Camera? camera)
    {
        bool groupsCount = true, masksCount = true;
        for (Transform? at = Transform; at != null; at = at.Parent)
        {
            for (int i = 1; i < at.Owner.ComponentCount; i++)
            {
                if (at.Owner.GetComponentAt(i) is not IRaycastFilter filter || filter is Component { IsActiveAndEnabled: false })
                    continue;
                var group = filter as CanvasGroup;
                if (!(group != null ? groupsCount : masksCount))
                    continue;
                if (!filter.IsRaycastLocationValid(screenPoint, camera))
                    return false;
                groupsCount &= group is not { IgnoreParentGroups: true };
            }

            // Masks do not cut a canvas with its own order, so those beyond it must not hide it from the pointer either.
            masksCount &= at is not UI.RectTransform { Canvas: { OverrideSorting: true } };
        }
        return true;
    }

    /// <summary>The canvas shows its units with another number of pixels.</summary>
    protected internal virtual void OnCanvasScaleChanged() => SetVerticesDirty();

    protected internal override void OnEnabled()
    {
        FindRenderer().Graphic = this;
        GraphicRebuild.Join(this);
        _verticesDirty = _materialDirty = false;
        SetAllDirty();
    }

    protected internal override void OnDisabled()
    {
        GraphicRebuild.Leave(this);
        if (_renderer.IsAlive())
            _renderer.Clear();
        LayoutRebuild.Mark(RectTransform);
    }

    protected internal override void OnParentChanged()
    {
        _canvas = null;
        SetAllDirty();
    }

    protected internal override void OnRectChanged()
    {
        SetVerticesDirty();
        SetLayoutDirty();
    }
}
