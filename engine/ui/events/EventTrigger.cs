using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Receives all types of events on its object and does nothing with them. Derived classes override the methods they need. The other events still end
/// here and don't reach the objects above.
/// </summary>
public class EventTrigger : Component, IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler,
    IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IDropHandler, IScrollHandler,
    ISelectHandler, IDeselectHandler, IUpdateSelectedHandler, IMoveHandler, ISubmitHandler, ICancelHandler
{
    public virtual void OnPointerEnter(PointerEvent? e) { }
    public virtual void OnPointerExit(PointerEvent? e) { }
    public virtual void OnPointerDown(PointerEvent? e) { }
    public virtual void OnPointerUp(PointerEvent? e) { }
    public virtual void OnPointerClick(PointerEvent? e) { }
    public virtual void OnPotentialDrag(PointerEvent? e) { }
    public virtual void OnBeginDrag(PointerEvent? e) { }
    public virtual void OnDrag(PointerEvent? e) { }
    public virtual void OnEndDrag(PointerEvent? e) { }
    public virtual void OnDrop(PointerEvent? e) { }
    public virtual void OnScroll(PointerEvent? e) { }
    public virtual void OnSelect() { }
    public virtual void OnDeselect() { }
    public virtual void OnUpdateSelected() { }
    public virtual void OnMove(Vector2 direction) { }
    public virtual void OnSubmit() { }
    public virtual void OnCancel() { }
}
