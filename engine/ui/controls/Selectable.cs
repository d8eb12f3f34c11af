/*
 * Turns what is known about a control (switched off, pressed, under the pointer, selected) into
 * one state and paints it on a graphic. EventSystem calls the pointer and selection handlers,
 * which store a flag and call ShowState. That works out State afresh and calls OnStateChanged if
 * it differs from the last one shown, or if a repaint is forced. Disabled components receive no
 * events, so OnDisabled clears the flags and OnEnabled reads them anew from EventSystem. Overrides
 * must call the base version, or the flags go stale.
 */
namespace Engine.UI;

/// <summary>
/// Base of all controls. It knows whether the control is highlighted, pressed, selected or disabled, and shows this by a colour or picture.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public abstract class Selectable : Component, IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IPointerUpHandler, ISelectHandler, IDeselectHandler
{
    [Authored] private bool _interactable = true;
    [Authored] private Graphic? _targetGraphic;
    [Authored] private ControlTransition _transition = ControlTransition.Tint;
    [Authored] private ControlColors _colors = new();
    [Authored] private ControlSprites _sprites = new();
    private bool _isUnderPointer;
    private bool _isSelected;
    private ControlState? _shown;
    /// <summary>
    /// Stays null until the first call of Lock, which IsInteractable treats as not locked.
    /// </summary>
    private HeldValue<bool>? _locks;

    public RectTransform RectTransform => (RectTransform)Transform;

    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            OnInteractableChanged();
        }
    }

    /// <summary>True when the control is switched on, not locked, and all groups above it allow input.</summary>
    public bool IsInteractable => _interactable && _locks is not { IsHeld: true } && CanvasGroup.AllowsInput(Transform);

    /// <summary>The graphic that shows the state. If none is set, it is the one on the same object.</summary>
    public Graphic? TargetGraphic
    {
        // A graphic found here is stored, but while there is none, the search is repeated on every
        // read.
        get => _targetGraphic.OrNull() ?? (_targetGraphic = GetComponent<Graphic>());
        set
        {
            _targetGraphic = value;
            ShowState(atOnce: true);
        }
    }

    public Image? Image => TargetGraphic as Image;

    public ControlTransition Transition
    {
        get => _transition;
        set
        {
            _transition = value;
            ShowState(atOnce: true);
        }
    }

    public ControlColors Colors
    {
        get => _colors;
        set
        {
            _colors = value;
            ShowState(atOnce: true);
        }
    }

    public ControlSprites Sprites
    {
        get => _sprites;
        set
        {
            _sprites = value;
            ShowState(atOnce: true);
        }
    }

    /// <summary>True while the pointer holds the control pressed.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>
    /// The first match wins. A selected control under the pointer is Highlighted, and a pressed one
    /// stays Pressed when the pointer slides off it.
    /// </summary>
    public ControlState State => !IsInteractable ? ControlState.Disabled
        : IsPressed ? ControlState.Pressed
        : _isUnderPointer ? ControlState.Highlighted
        : _isSelected ? ControlState.Selected
        : ControlState.Normal;

    /// <summary>Disables the control until the returned object is disposed. <see cref="Interactable"/> isn't changed.</summary>
    public IDisposable Lock() => (_locks ??= new HeldValue<bool>(false, OnInteractableChanged)).Hold(true);

    /// <summary>
    /// Clearing the selection calls OnDeselect, which may already show the new state. The ShowState
    /// below then finds nothing to change.
    /// </summary>
    private void OnInteractableChanged()
    {
        if (!IsInteractable && EventSystem.Selected == Owner)
            EventSystem.Selected = null;
        ShowState();
    }

    internal void OnGroupChanged() => ShowState();

    /// <summary>
    /// Setters pass atOnce because new colours or sprites need a repaint although the state is the
    /// same. An inactive control paints nothing, and OnEnabled catches up.
    /// </summary>
    private void ShowState(bool atOnce = false)
    {
        if (!IsActiveAndEnabled)
            return;
        var state = State;
        if (state == _shown && !atOnce)
            return;
        _shown = state;
        OnStateChanged(state, atOnce);
    }

    /// <summary>Shows the state by changing the graphic's colour or picture.</summary>
    protected virtual void OnStateChanged(ControlState state, bool atOnce)
    {
        if (TargetGraphic is not { } graphic || _transition == ControlTransition.None)
            return;
        // Null outside SwapSprite, which also removes a picture left from that transition. If
        // there is a picture, the tint is white. A state without one falls back to its colour.
        var sprite = _transition == ControlTransition.SwapSprite ? _sprites.Of(state) : null;
        (graphic as Image)?.OverrideSprite = sprite;
        ColorFades.Start(graphic.Renderer, sprite == null ? _colors.Of(state) : Color.White, atOnce ? 0 : _colors.FadeSeconds);
    }

    public virtual void OnPointerEnter(PointerEvent? e)
    {
        _isUnderPointer = true;
        ShowState();
    }

    public virtual void OnPointerExit(PointerEvent? e)
    {
        _isUnderPointer = false;
        ShowState();
    }

    public virtual void OnPointerDown(PointerEvent? e)
    {
        if (IsInteractable)
            EventSystem.Selected = Owner;
        // Stored even while the control is disabled, so it shows as Pressed if it becomes
        // interactable before the release.
        IsPressed = true;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent? e)
    {
        IsPressed = false;
        ShowState();
    }

    public virtual void OnSelect()
    {
        _isSelected = true;
        ShowState();
    }

    public virtual void OnDeselect()
    {
        _isSelected = false;
        ShowState();
    }

    protected internal override void OnEnabled()
    {
        _isSelected = EventSystem.Selected == Owner;
        (_isUnderPointer, IsPressed) = EventSystem.FindPointersOn(Owner);
        ShowState(atOnce: true);
    }

    protected internal override void OnDisabled()
    {
        // Cleared before the deselection below, since OnDeselect may not reach a disabled
        // component.
        IsPressed = _isUnderPointer = _isSelected = false;
        _shown = null;
        if (EventSystem.Selected == Owner)
            EventSystem.Selected = null;
    }

    protected internal override void OnParentChanged() => ShowState();
}
