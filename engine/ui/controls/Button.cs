/*
 * Pointer clicks and submits share one path, which sends the signal only while the button is
 * active, enabled and interactable.
 */
namespace Engine.UI;

/// <summary>A control that can be pressed.</summary>
public class Button : Selectable, IPointerClickHandler, ISubmitHandler
{
    [Authored] public readonly Signal Clicked = new();

    public virtual void OnPointerClick(PointerEvent? e) => Press();

    public virtual void OnSubmit() => Press();

    private void Press()
    {
        if (IsActiveAndEnabled && IsInteractable)
            Clicked.Send();
    }
}
