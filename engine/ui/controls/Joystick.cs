using System.Numerics;

namespace Engine.UI;

/// <summary>A plain stick for a thumb: a press on its graphic steers by how far it is from the middle of its rectangle.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class Joystick : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler
{
    /// <summary>Follows the thumb, if there is one; a child anchored in the middle.</summary>
    [Authored] public RectTransform? Knob;

    private bool _isHeld;

    public event Action? MoveStarted;

    /// <summary>In every frame while it is held, with <see cref="Axis"/>.</summary>
    public event Action<Vector2>? Moved;

    public event Action? MoveEnded;

    /// <summary>x to the right and y up, at most 1 long; zero while it is not held.</summary>
    public Vector2 Axis { get; private set; }

    /// <summary>What it covers of the screen, in pixels from the lower left corner.</summary>
    public Rect Area
    {
        get
        {
            var camera = Owner.GetComponentInParent<Canvas>()?.EventCamera;
            Vector2 OnScreen(Vector2 corner) => RectTransform.ToScreenPoint(camera, Pad.TransformPoint(new Vector3(corner, 0)));
            return Rect.FromMinMax(OnScreen(Pad.Rect.Min), OnScreen(Pad.Rect.Max));
        }
    }

    private RectTransform Pad => (RectTransform)Transform;

    public void OnPointerDown(PointerEvent? e)
    {
        if (e == null)
            return;
        _isHeld = true;
        OnDrag(e);
        MoveStarted?.Invoke();
    }

    public void OnDrag(PointerEvent? e)
    {
        if (e != null && _isHeld && Pad.TryGetLocalPoint(e.Position, e.PressCamera, out var local))
            Steer(((local - Pad.Rect.Center) / Vector2.Max(Pad.Rect.Size / 2, Vector2.One)).ClampLength(1));
    }

    public void OnPointerUp(PointerEvent? e) => LetGo();

    protected internal override void OnUpdate()
    {
        if (_isHeld)
            Moved?.Invoke(Axis);
    }

    protected internal override void OnDisabled() => LetGo();

    private void Steer(Vector2 axis)
    {
        Axis = axis;
        if (Knob.IsAlive())
            Knob.AnchoredPosition = axis * Pad.Rect.Size / 2;
    }

    private void LetGo()
    {
        if (!_isHeld)
            return;
        _isHeld = false;
        Steer(Vector2.Zero);
        MoveEnded?.Invoke();
    }
}
