using Engine.UI;

namespace Client.UI;

/// <summary>
/// Forwards the presses, clicks and drags on its object to another object. The tutorial adds it to the copies of widgets that it highlights.
/// </summary>
public sealed class EventForward : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    [Authored] public SceneObject? Target;

    /// <summary>Called when the target has handled a click or a drag.</summary>
    [Authored] public readonly Signal SuccessAction = new();

    private PointerEvent? m_Press;

    // Presses are forwarded too, because long presses and skills start with the press.
    public void OnPointerDown(PointerEvent? e)
    {
        m_Press = e;
        if (Target.IsAlive())
            EventSystem.Execute<IPointerDownHandler>(Target, e, (target, data) => target.OnPointerDown(data));
    }

    public void OnPointerUp(PointerEvent? e)
    {
        if (Target.IsAlive())
            EventSystem.Execute<IPointerUpHandler>(Target, e, (target, data) => target.OnPointerUp(data));
    }

    public void OnPointerClick(PointerEvent? e) => Forward<IPointerClickHandler>(e, (target, data) => target.OnPointerClick(data));

    public void OnBeginDrag(PointerEvent? e) => ForwardDrag<IBeginDragHandler>(e, (target, data) => target.OnBeginDrag(data));

    public void OnDrag(PointerEvent? e) => ForwardDrag<IDragHandler>(e, (target, data) => target.OnDrag(data));

    public void OnEndDrag(PointerEvent? e) => ForwardDrag<IEndDragHandler>(e, (target, data) => target.OnEndDrag(data));

    // The tutorial removes its copy as soon as the player drags or has pressed long enough. The rest of the drag or
    // press then goes directly to the target.
    protected override void OnDisabled()
    {
        if (m_Press is not { } press || !Target.IsAlive())
            return;
        if (press.Pressed == Owner)
            press.Pressed = Target;
        if (press.Dragged == Owner)
            press.Dragged = Target;
        m_Press = null;
    }

    private void ForwardDrag<T>(PointerEvent? e, Action<T, PointerEvent?> call) where T : class, IEventHandler
    {
        if (e != null)
            Forward(e, call);
    }

    private void Forward<T>(PointerEvent? e, Action<T, PointerEvent?> call) where T : class, IEventHandler
    {
        if (Target.IsAlive() && EventSystem.Execute(Target, e, call))
            SuccessAction.Send();
    }
}
