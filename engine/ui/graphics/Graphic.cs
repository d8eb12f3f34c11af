using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Base of everything that is visible on a canvas. When something has changed, its mesh is rebuilt once in that frame, and then the mesh effects on
/// its object can change it.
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

    /// <summary>The material for all graphics that have none of their own.</summary>
    public static Material DefaultMaterial => s_defaultMaterial.IsAlive() ? s_defaultMaterial : s_defaultMaterial = new Material("UI/Default");

    /// <summary>Called when the mesh is marked for a rebuild, before the rebuild happens.</summary>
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

    /// <summary>The graphic's own material. Null uses the default one.</summary>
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

    /// <summary>The material that is actually used: the graphic's own one or the default.</summary>
    public virtual Material MaterialForRendering => Material ?? DefaultMaterial;

    public virtual Texture? MainTexture => Texture2D.White;

    /// <summary>Whether the pointer can hit the graphic. Its colour and alpha make no difference.</summary>
    public bool RaycastTarget
    {
        get => _raycastTarget;
        set => _raycastTarget = value;
    }

    public CanvasRenderer Renderer => _renderer.IsAlive() ? _renderer : FindRenderer();

    /// <summary>The nearest canvas at or above the object.</summary>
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

    /// <summary>Call this when the preferred size may have changed.</summary>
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

    /// <summary>Rebuilds what was marked. Anything that is marked during this is rebuilt in another round.</summary>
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

    /// <summary>Builds the mesh, lets the effects change it and passes it to the renderer.</summary>
    protected virtual void UpdateGeometry()
    {
        s_buffer.Clear();
        var rect = RectTransform.Rect;
        if (rect.Width >= 0 && rect.Height >= 0)
            OnPopulateMesh(s_buffer);
        ApplyEffects(s_buffer);
        Renderer.SetMesh(s_buffer);
    }

    /// <summary>Lets the mesh effects on the object change the mesh, in the order of the components.</summary>
    protected void ApplyEffects(VertexBuffer buffer)
    {
        s_effects.Clear();
        Owner.GetComponents(s_effects);
        foreach (var effect in s_effects)
            if (effect is not Component { IsActiveAndEnabled: false })
                effect.ModifyMesh(buffer);
        s_effects.Clear();
    }

    /// <summary>Passes the material and texture to the renderer.</summary>
    public virtual void UpdateMaterial()
    {
        var renderer = Renderer;
        renderer.Material = MaterialForRendering;
        renderer.Texture = MainTexture;
        renderer.SnapsToPixels = SnapsToPixels;
    }

    private protected virtual bool SnapsToPixels => Canvas is { PixelPerfect: true };

    /// <summary>Writes the mesh in local units. By default it is a rectangle of one colour.</summary>
    protected virtual void OnPopulateMesh(VertexBuffer buffer)
    {
        var rect = PixelAdjustedRect;
        buffer.AddQuad(rect.Min, rect.Max, (Color32)Color, Vector2.Zero, Vector2.One);
    }

    /// <summary>The rectangle. On a pixel-perfect canvas its edges are rounded to whole screen pixels.</summary>
    public Rect PixelAdjustedRect
    {
        get
        {
            var rect = RectTransform.Rect;
            return Canvas is { PixelPerfect: true } ? Rect.FromMinMax(PixelAdjustPoint(rect.Min), PixelAdjustPoint(rect.Max)) : rect;
        }
    }

    /// <summary>On a pixel-perfect canvas, rounds a point to the nearest whole pixel. Otherwise returns the point itself.</summary>
    public Vector2 PixelAdjustPoint(Vector2 point)
    {
        if (Canvas is not { PixelPerfect: true } canvas)
            return point;
        float scale = canvas.ScaleFactor;
        return new Vector2(MathF.Round(point.X * scale), MathF.Round(point.Y * scale)) / scale;
    }

    /// <summary>Sets the size at which the picture is shown pixel by pixel.</summary>
    public virtual void SetNativeSize()
    {
    }

    /// <summary>Returns whether the pointer can hit this graphic. All masks, groups and filters above it must allow it.</summary>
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

            // Masks don't clip a canvas that has its own sorting order, so the masks above such a canvas don't count here either.
            masksCount &= at is not UI.RectTransform { Canvas: { OverrideSorting: true } };
        }
        return true;
    }

    /// <summary>Called when the number of pixels per canvas unit has changed.</summary>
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
