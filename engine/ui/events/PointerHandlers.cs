namespace Engine.UI;

/// <summary>Base of all kinds of pointer and selection event. An event goes to the object under the pointer or the nearest above that takes its kind.</summary>
public interface IEventHandler;

/// <summary>Stands on the top object of what opens and closes as a whole. The second half of a double click is meant for the page of the first.</summary>
public interface IPage;

public interface IPointerEnterHandler : IEventHandler
{
    void OnPointerEnter(PointerEvent? e);
}

public interface IPointerExitHandler : IEventHandler
{
    void OnPointerExit(PointerEvent? e);
}

public interface IPointerDownHandler : IEventHandler
{
    void OnPointerDown(PointerEvent? e);
}

public interface IPointerUpHandler : IEventHandler
{
    void OnPointerUp(PointerEvent? e);
}

public interface IPointerClickHandler : IEventHandler
{
    void OnPointerClick(PointerEvent? e);
}

/// <summary>The pointer went down on something that could be dragged.</summary>
public interface IPotentialDragHandler : IEventHandler
{
    void OnPotentialDrag(PointerEvent? e);
}

public interface IBeginDragHandler : IEventHandler
{
    void OnBeginDrag(PointerEvent? e);
}

/// <summary>Taking this kind is what makes an object draggable.</summary>
public interface IDragHandler : IEventHandler
{
    void OnDrag(PointerEvent? e);
}

/// <summary>Also called without an event, when what was dragged is switched off.</summary>
public interface IEndDragHandler : IEventHandler
{
    void OnEndDrag(PointerEvent? e);
}

/// <summary>Something that was dragged was let go here.</summary>
public interface IDropHandler : IEventHandler
{
    void OnDrop(PointerEvent? e);
}

public interface IScrollHandler : IEventHandler
{
    void OnScroll(PointerEvent? e);
}

public interface ISelectHandler : IEventHandler
{
    void OnSelect();
}

public interface IDeselectHandler : IEventHandler
{
    void OnDeselect();
}

/// <summary>Called in each frame on the selected object.</summary>
public interface IUpdateSelectedHandler : IEventHandler
{
    void OnUpdateSelected();
}

/// <summary>An arrow key while the object is selected.</summary>
public interface IMoveHandler : IEventHandler
{
    void OnMove(System.Numerics.Vector2 direction);
}

public interface ISubmitHandler : IEventHandler
{
    void OnSubmit();
}

public interface ICancelHandler : IEventHandler
{
    void OnCancel();
}
