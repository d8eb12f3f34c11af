namespace Engine.UI;

/// <summary>A switch that shows a mark while it is on.</summary>
public class Toggle : Selectable, IPointerClickHandler, ISubmitHandler
{
    [Authored] public readonly Signal<bool> ValueChanged = new();

    [Authored] private bool _isOn;
    [Authored] private Graphic? _mark;
    [Authored] private ToggleGroup? _group;

    private static long s_turns;

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, tell: true);
    }

    /// <summary>
    /// Grows each time a toggle is switched on, even if it was on already. The toggle with the highest number was switched on last. 0 if the toggle
    /// was only on in its template.
    /// </summary>
    internal long TurnedOn { get; private set; }

    /// <summary>Shown only while the toggle is on.</summary>
    public Graphic? Mark
    {
        get => _mark.OrNull();
        set
        {
            _mark = value;
            ShowMark(0);
        }
    }

    /// <summary>If set, only one toggle of this group can be on at a time.</summary>
    public ToggleGroup? Group
    {
        get => _group.OrNull();
        set
        {
            Group?.Remove(this);
            _group = value;
            if (IsActiveAndEnabled)
                Group?.Add(this);
        }
    }

    public void SetSilently(bool on) => Set(on, tell: false);

    private void Set(bool on, bool tell)
    {
        if (on)
            TurnedOn = ++s_turns;
        if (_isOn == on || !on && Group is { } held && IsActiveAndEnabled && !held.MayTurnOff(this))
            return;
        _isOn = on;
        if (on && IsActiveAndEnabled)
            Group?.TurnOffOthers(this, tell);
        ShowMark(0.1f);
        if (tell)
            ValueChanged.Send(on);
    }

    private void ShowMark(float seconds)
    {
        if (Mark is { } mark)
            ColorFades.Start(mark.Renderer, Color.White.WithAlpha(_isOn ? 1 : 0), IsActiveAndEnabled ? seconds : 0);
    }

    public virtual void OnPointerClick(PointerEvent? e) => Turn();

    public virtual void OnSubmit() => Turn();

    private void Turn()
    {
        if (IsActiveAndEnabled && IsInteractable)
            IsOn = !_isOn;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Group?.Add(this);
        ShowMark(0);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Group?.Remove(this);
    }
}
