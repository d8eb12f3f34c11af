using System.Numerics;

namespace Engine.UI;

/// <summary>A simple joystick for touch screens. The further the finger is from the middle of its rectangle, the stronger it steers.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class Joystick : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler
{
    /// <summary>A child that follows the finger; may be null. It must be anchored in the middle.</summary>
    [Authored] public RectTransform? Knob;

    private bool _isHeld;

    public event Action? MoveStarted;

    /// <summary>Called with <see cref="Axis"/> in every frame while the joystick is held.</summary>
    public event Action<Vector2>? Moved;

    public event Action? MoveEnded;

    /// <summary>The direction: x to the right and y up, with a length of at most 1. Zero while the joystick isn't held.</summary>
    public Vector2 Axis { get; private set; }

    /// <summary>The area of the screen that the joystick covers, in pixels from the lower left corner.</summary>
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
