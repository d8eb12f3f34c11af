using Engine.UI;

namespace Client.UI;

/// <summary>Sends clicks and drags of its object on to another one. The tutorial puts it on copies of widgets.</summary>
public sealed class EventForward : Component, IPointerClickHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    [Authored] public SceneObject? Target;

    /// <summary>Called when the target has taken an event.</summary>
    [Authored] public readonly Signal SuccessAction = new();

    public void OnPointerClick(PointerEvent? e) => Forward<IPointerClickHandler>(e, (target, data) => target.OnPointerClick(data));

    public void OnBeginDrag(PointerEvent? e) => ForwardDrag<IBeginDragHandler>(e, (target, data) => target.OnBeginDrag(data));

    public void OnDrag(PointerEvent? e) => ForwardDrag<IDragHandler>(e, (target, data) => target.OnDrag(data));

    public void OnEndDrag(PointerEvent? e) => ForwardDrag<IEndDragHandler>(e, (target, data) => target.OnEndDrag(data));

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
