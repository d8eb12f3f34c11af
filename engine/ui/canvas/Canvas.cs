using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Shows the interface elements below its object. A canvas below another one belongs to that one's picture,
/// unless it has a sorting order of its own.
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

    // Where the object stood before the canvas began to follow the screen.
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

    /// <summary>The camera that sees the canvas. Camera mode without one behaves as an overlay.</summary>
    public Camera? WorldCamera
    {
        get => IsRoot ? _camera.OrNull() : Root.WorldCamera;
        set
        {
            _camera = value;
            Fit();
        }
    }

    /// <summary>How far in front of its camera the canvas stands.</summary>
    public float PlaneDistance
    {
        get => _planeDistance;
        set
        {
            _planeDistance = value;
            Fit();
        }
    }

    /// <summary>Higher ones lie in front, also of particles and meshes. A canvas without an order of its own has that of the one above.</summary>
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

    /// <summary>Lets a canvas below another one have a sorting order of its own. Kept also while the object is inactive.</summary>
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

    /// <summary>Puts the edges of still pictures on whole pixels. What moves slowly then moves in steps.</summary>
    public bool PixelPerfect
    {
        get => (IsRoot ? _pixelPerfect : Root._pixelPerfect) && Mode != CanvasMode.World;
        set => _pixelPerfect = value;
    }

    /// <summary>How finely text is drawn on a canvas in the world: pixels of its glyphs for one unit.</summary>
    public float PixelsPerUnit
    {
        get => _pixelsPerUnit;
        set => _pixelsPerUnit = value;
    }

    /// <summary>Pixels of the screen for one unit of the canvas. Set by the scaler, if there is one.</summary>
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

    /// <summary>Pixels that one unit covers for the drawing of text.</summary>
    public float TextScale => Mode == CanvasMode.World ? Root._pixelsPerUnit : ScaleFactor;

    /// <summary>Width and height of what the canvas fills, in pixels.</summary>
    public Vector2 PixelSize => WorldCamera is { } camera && Mode != CanvasMode.Overlay ? new Vector2(camera.PixelWidth, camera.PixelHeight) : Canvases.ScreenSize;

    /// <summary>The next canvas above this one.</summary>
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

    /// <summary>Whether this canvas is drawn for itself and not as a part of the one above.</summary>
    internal bool IsLayer => _overrideSorting || IsRoot;

    internal RectTransform Rect => (RectTransform)Transform;

    /// <summary>The camera through which the pointer sees the canvas; null when the screen's pixels are its world.</summary>
    public Camera? EventCamera => Mode switch
    {
        CanvasMode.Overlay => null,
        CanvasMode.Camera => WorldCamera,
        _ => WorldCamera ?? Camera.Main,
    };

    /// <summary>Makes a canvas that fills the screen or the view of a camera follow it.</summary>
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

    // Only real changes are written: everything below would have to be placed anew.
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

        // A canvas within a template is a root from when it is copied until the copy is put in its place.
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
