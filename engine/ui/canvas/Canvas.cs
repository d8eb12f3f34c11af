using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Draws the interface elements below its object. A canvas below another one is drawn as part of that one, unless it has a sorting order of its own.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class Canvas : Component
{
    [Authored] private CanvasMode _mode;
    [Authored] private Camera? _camera;
    [Authored] private float _planeDistance = 100;
    [Authored] private int _sortingOrder;
    [Authored] private bool _overrideSorting;
    [Authored] private float _pixelsPerUnit = 1;
    [Authored] private CanvasChannels _extraChannels;
    [Authored] private bool _pixelPerfect;
    private float _scaleFactor = 1;

    // The position of the object before the canvas began to follow the screen.
    private OwnPlace? _ownPlace;

    internal CanvasLayer? Layer;

    public CanvasMode Mode
    {
        get => IsRoot ? _mode : Root._mode;
        set
        {
            _mode = value;
            if (value == CanvasMode.World)
                GiveBackPlace();
            Fit();
        }
    }

    /// <summary>The camera that draws the canvas. Without one, a canvas in camera mode behaves like an overlay.</summary>
    public Camera? WorldCamera
    {
        get => IsRoot ? _camera.OrNull() : Root.WorldCamera;
        set
        {
            _camera = value;
            Fit();
        }
    }

    /// <summary>The distance between the canvas and its camera.</summary>
    public float PlaneDistance
    {
        get => _planeDistance;
        set
        {
            _planeDistance = value;
            Fit();
        }
    }

    /// <summary>
    /// Canvases with a higher order are in front, also of particles and meshes. A canvas without its own order has that of the canvas above it.
    /// </summary>
    public int SortingOrder
    {
        get => IsRoot || _overrideSorting ? _sortingOrder : Above!.SortingOrder;
        set
        {
            if (_sortingOrder == value)
                return;
            _sortingOrder = value;
            Canvases.MarkOrderStale();
        }
    }

    /// <summary>Gives a canvas below another one its own sorting order. The setting is kept while the object is inactive.</summary>
    public bool OverrideSorting
    {
        get => _overrideSorting;
        set
        {
            if (_overrideSorting == value)
                return;
            _overrideSorting = value;
            Canvases.MarkStructureChanged();
        }
    }

    public CanvasChannels ExtraChannels
    {
        get => _extraChannels;
        set => _extraChannels = value;
    }

    /// <summary>Aligns the edges of pictures to whole pixels. Slow movements then go in visible steps.</summary>
    public bool PixelPerfect
    {
        get => (IsRoot ? _pixelPerfect : Root._pixelPerfect) && Mode != CanvasMode.World;
        set => _pixelPerfect = value;
    }

    /// <summary>How finely text is drawn on a canvas in the world, in pixels per unit.</summary>
    public float PixelsPerUnit
    {
        get => _pixelsPerUnit;
        set => _pixelsPerUnit = value;
    }

    /// <summary>How many screen pixels one unit of the canvas covers. A <see cref="CanvasScaler"/> on the object sets it.</summary>
    public float ScaleFactor
    {
        get => IsRoot ? _scaleFactor : Root._scaleFactor;
        set
        {
            value = MathF.Max(value, 0.001f);
            if (_scaleFactor == value)
                return;
            _scaleFactor = value;
            Fit();
            Canvases.TellScaleChanged(this);
        }
    }

    /// <summary>The number of pixels per unit with which text is drawn.</summary>
    public float TextScale => Mode == CanvasMode.World ? Root._pixelsPerUnit : ScaleFactor;

    /// <summary>The width and height of the area that the canvas fills, in pixels.</summary>
    public Vector2 PixelSize => WorldCamera is { } camera && Mode != CanvasMode.Overlay ? new Vector2(camera.PixelWidth, camera.PixelHeight) : Canvases.ScreenSize;

    /// <summary>The nearest canvas above this one in the hierarchy.</summary>
    public Canvas? Above => Transform.Parent is { } parent ? Canvases.FindAbove(parent) : null;

    public bool IsRoot => Above == null;

    public Canvas Root
    {
        get
        {
            var at = this;
            while (at.Above is { } above)
                at = above;
            return at;
        }
    }

    /// <summary>True when this canvas is drawn separately; false when it is part of the canvas above it.</summary>
    internal bool IsLayer => _overrideSorting || IsRoot;

    internal RectTransform Rect => (RectTransform)Transform;

    /// <summary>The camera that converts pointer positions for this canvas. Null when the canvas uses screen pixels directly.</summary>
    public Camera? EventCamera => Mode switch
    {
        CanvasMode.Overlay => null,
        CanvasMode.Camera => WorldCamera,
        _ => WorldCamera ?? Camera.Main,
    };

    /// <summary>Adapts a canvas that fills the screen or a camera's view to the current size.</summary>
    internal void Fit()
    {
        if (Owner == null || Owner.IsTemplate || !IsRoot || _mode == CanvasMode.World)
            return;

        var size = PixelSize;
        if (size.X < 1 || size.Y < 1)
            return;
        _ownPlace ??= new OwnPlace(
            Rect.AnchorMin, Rect.AnchorMax, Rect.Pivot, Rect.SizeDelta, Rect.AnchoredPosition, Rect.LocalPosition.Z, Rect.LocalRotation, Rect.LocalScale);
        GetComponent<CanvasScaler>()?.Apply(this, size);
        var middle = new Vector2(0.5f);
        Rect.Place(middle, middle, Rect.AnchoredPosition, size / _scaleFactor);
        if (_mode == CanvasMode.Camera && WorldCamera is { } camera)
            PlaceBefore(camera, size);
        else
            SetWorldPlace(new Vector3(size * 0.5f, 0), Quaternion.Identity, _scaleFactor);
    }

    private void GiveBackPlace()
    {
        if (_ownPlace is not { } place)
            return;
        _ownPlace = null;
        (Rect.LocalPosition, Rect.LocalRotation, Rect.LocalScale) = (Rect.LocalPosition.WithZ(place.Depth), place.Rotation, place.Scale);
        (Rect.AnchorMin, Rect.AnchorMax, Rect.Pivot) = (place.AnchorMin, place.AnchorMax, place.Pivot);
        (Rect.SizeDelta, Rect.AnchoredPosition) = (place.Size, place.Position);
    }

    private readonly record struct OwnPlace(
        Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Size, Vector2 Position, float Depth, Quaternion Rotation, Vector3 Scale);

    private void PlaceBefore(Camera camera, Vector2 size)
    {
        float height = camera.Orthographic
            ? camera.OrthographicSize * 2
            : 2 * _planeDistance * MathF.Tan(Angles.ToRadians(camera.FieldOfView) * 0.5f);
        SetWorldPlace(camera.Transform.Position + camera.Transform.Forward * _planeDistance, camera.Transform.Rotation, height / size.Y * _scaleFactor);
    }

    // Only writes values that have really changed, because each change makes everything below the canvas recalculate its position.
    private void SetWorldPlace(Vector3 position, Quaternion rotation, float scale)
    {
        float parentScale = Transform.Parent?.LossyScale.X ?? 1;
        var local = new Vector3(parentScale == 0 ? 0 : scale / parentScale);
        if (Vector3.DistanceSquared(local, Transform.LocalScale) > 1e-14f * local.LengthSquared())
            Transform.LocalScale = local;
        if (MathF.Abs(Quaternion.Dot(rotation, Transform.Rotation)) < 0.9999999f)
            Transform.Rotation = rotation;
        if (Vector3.DistanceSquared(position, Transform.Position) > 1e-12f * MathF.Max(1, position.LengthSquared()))
            Transform.Position = position;
    }

    protected internal override void OnCreated() => Rect.Canvas = this;

    protected internal override void OnEnabled()
    {
        Canvases.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => Canvases.Remove(this);

    protected internal override void OnParentChanged()
    {
        // What is about to go has left the canvas above it, and by itself would fill the screen for the rest of the frame.
        if (Owner.IsLeaving)
            Canvases.Remove(this);
        Canvases.MarkStructureChanged();

        // A canvas copied from a template has no parent at first and counts as a root canvas. With its parent it gets its own position back.
        if (!IsRoot)
            GiveBackPlace();
    }

    protected internal override void OnDestroyed()
    {
        if (Rect.Canvas == this)
            Rect.Canvas = null;
        Layer?.Dispose();
        Layer = null;
    }
}
