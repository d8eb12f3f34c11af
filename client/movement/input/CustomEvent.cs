using System.Numerics;
using Engine.Window;

namespace Client.Movement;

/// <summary>One key binding: a chord and whom it calls. Move keys are held, the left button is clicked, all others are pressed.</summary>
public sealed class CustomEvent
{
    private const float LongestClick = 0.2f;
    private const float ClickPixels = 11;

    private Action<ECustomEvent>? OnCustomStartEvent;
    private Action<ECustomEvent>? OnCustomMoveEvent;
    private Action<ECustomEvent>? OnCustomEndEvent;
    private Action<ECustomEvent>? OnCustomDownEvent;
    private double? StartPressedTime;
    private Vector2 StartMousePosition;
    private ECustomEvent EventID = ECustomEvent.Count;
    private SCustom CustomCode;

    public EKeyState KeyState { get; private set; } = EKeyState.State_Up;

    public SCustom GetMyCustomKey() => CustomCode;

    public ECustomEvent GetMyECustomEvent() => EventID;

    public void SetCustomEvent(ECustomEvent id, Action<ECustomEvent>? down) => (EventID, OnCustomDownEvent) = (id, down);

    public void SetCustomMoveEvent(ECustomEvent id, Action<ECustomEvent>? start, Action<ECustomEvent>? move, Action<ECustomEvent>? end)
        => (EventID, OnCustomStartEvent, OnCustomMoveEvent, OnCustomEndEvent) = (id, start, move, end);

    public void SetCustomKey(KeyCode ctrl, KeyCode alt, KeyCode shift, KeyCode key) => CustomCode = new SCustom(key, ctrl, alt, shift);

    /// <summary>Looks at this frame's keys, given the modifiers that are held.</summary>
    public void KeysDown(KeyCode ctrl, KeyCode alt, KeyCode shift)
    {
        bool modifiersMatch = CustomCode.HasExactly(ctrl, alt, shift);
        if (EventID is >= ECustomEvent.MoveUp and <= ECustomEvent.D)
            FollowHeldKey(modifiersMatch || !CustomCode.HasModifiers);
        else if (modifiersMatch && EventID == ECustomEvent.Mouse0)
            FollowClick();
        else if (modifiersMatch && WentDown)
            OnCustomDownEvent?.Invoke(EventID);
    }

    /// <summary>Acts as if a held key had been let go.</summary>
    public void Release()
    {
        if (KeyState == EKeyState.State_Up)
            return;

        KeyState = EKeyState.State_Up;
        OnCustomEndEvent?.Invoke(EventID);
    }

    private bool WentDown => CustomCode.IsModifiersOnly || Input.WentDown(CustomCode.Key);

    private void FollowHeldKey(bool modifiersFit)
    {
        if (!modifiersFit || !(CustomCode.IsModifiersOnly || Input.IsDown(CustomCode.Key)))
        {
            Release();
            return;
        }

        if (KeyState == EKeyState.State_Up)
        {
            OnCustomStartEvent?.Invoke(EventID);
            KeyState = EKeyState.State_Down;
        }

        OnCustomMoveEvent?.Invoke(EventID);
    }

    private void FollowClick()
    {
        // The press decides whether the click was on the interface: a button that closes its panel is gone when the mouse is released.
        if (WentDown)
            (StartPressedTime, StartMousePosition) = (TouchCheck.IsPressOnWorld ? Time.UnscaledNow : null, Input.MousePosition);
        if (!Input.WentUp(CustomCode.Key))
            return;

        // The release was at some time in the last frame. That may have been a long one, so only the time before it counts.
        bool isClick = !Input.IsPressTakenBack && Time.UnscaledNow - Time.UnscaledDelta - StartPressedTime < LongestClick
            && Vector2.Distance(Input.MousePosition, StartMousePosition) < ClickPixels;
        StartPressedTime = null;
        if (isClick)
            OnCustomDownEvent?.Invoke(EventID);
    }
}
