namespace Engine.UI;

/// <summary>
/// Base of all handlers for pointer and selection events. An event goes to the object under the pointer, or else to the nearest object above it that
/// handles this type of event.
/// </summary>
public interface IEventHandler;

/// <summary>
/// Marks the top object of a page or panel that opens and closes as a whole. It is used to ignore clicks that were meant for the page that was at the
/// same place before.
/// </summary>
public interface IPage
{
    /// <summary>Tells pages apart. A page that is closed and opened anew is still the same page.</summary>
    string Name { get; }
}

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

/// <summary>The pointer went down on an object that can be dragged.</summary>
public interface IPotentialDragHandler : IEventHandler
{
    void OnPotentialDrag(PointerEvent? e);
}

public interface IBeginDragHandler : IEventHandler
{
    void OnBeginDrag(PointerEvent? e);
}

/// <summary>An object with this handler can be dragged.</summary>
public interface IDragHandler : IEventHandler
{
    void OnDrag(PointerEvent? e);
}

/// <summary>Also called with null, when the dragged object is disabled.</summary>
public interface IEndDragHandler : IEventHandler
{
    void OnEndDrag(PointerEvent? e);
}

/// <summary>A dragged object was dropped on this one.</summary>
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

/// <summary>Called in every frame on the selected object.</summary>
public interface IUpdateSelectedHandler : IEventHandler
{
    void OnUpdateSelected();
}

/// <summary>An arrow key was pressed while the object was selected.</summary>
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
