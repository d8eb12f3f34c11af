/*
 * Looks up a scene object by its id, takes the event source that belongs to it and adds a lambda
 * that runs the script function. The ids must come from the UI_GameObject list; the id of a button
 * or an image finds nothing. The lookup happens once, when the listener is set, so the lambdas go
 * on working after PanelClear has dropped the ids. A missing function or object makes a call do
 * nothing.
 */
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>
/// Calls script functions for pointer events on registered objects. Each call adds another function, which stays until the object is destroyed.
/// </summary>
public partial class LuaBehaviour
{
    public void SetEventListener(int compid, ScriptFunction? luafunc) => Listen(compid, luafunc, listener => listener.onClick);

    public void SetEventDownListener(int compid, ScriptFunction? luafunc) => Listen(compid, luafunc, listener => listener.onDown);

    public void SetExitEventListener(int compid, ScriptFunction? luafunc) => Listen(compid, luafunc, listener => listener.onExit);

    public void SetLongPressEventListener(int compid, ScriptFunction? luafunc) => Listen(compid, luafunc, listener => listener.onLongPress);

    public void SetLongPressRepeatedEventListener(int compid, ScriptFunction? luafunc) =>
        Listen(compid, luafunc, listener => listener.onLongPressRepeated);

    /// <summary>
    /// The exclusion is set on the object's listener as a whole and not just for this function.
    /// </summary>
    public void SetDoubleClickEventListener(int compid, bool clickExclusion, ScriptFunction? luafunc)
    {
        // Checked before the exclusion is set, so that a call without a function leaves the
        // object's setting unchanged.
        if (luafunc == null)
            return;
        SetEventListenerClickExclusion(compid, clickExclusion);
        Listen(compid, luafunc, listener => listener.onDoubleClick);
    }

    /// <summary>The function is called with the position of the click, relative to the object.</summary>
    public void SetPointEventListener(int compid, ScriptFunction? luafunc)
    {
        // Listen can't be used here, because its lambdas get no event and so no position.
        if (luafunc == null || GetGameObjectById(compid) is not { } go)
            return;
        EventTriggerListener.Get(go).onPointerClick.Add(e =>
        {
            // The script gets x and y as two separate arguments. It isn't called when the object
            // has no RectTransform or the point can't be converted.
            if (e != null && go.Transform is RectTransform rect && rect.TryGetLocalPoint(e.Position, e.HitCamera, out var place))
                luafunc.Call().With(place.X).With(place.Y).Run();
        });
    }

    /// <summary>Works only for objects with a <see cref="YuloRepeatButton"/>.</summary>
    public void SetOnPressEventListener(int compid, ScriptFunction? luafunc)
    {
        // The button component must be there when this is called; one that is added later isn't
        // connected.
        if (luafunc != null)
            GetGameObjectById(compid)?.GetComponent<YuloRepeatButton>()?.onPress.Add(() => luafunc.Call().Run());
    }

    public void SetOnReleaseEventListener(int compid, ScriptFunction? luafunc)
    {
        if (luafunc != null)
            GetGameObjectById(compid)?.GetComponent<YuloRepeatButton>()?.onRelease.Add(() => luafunc.Call().Run());
    }

    /// <summary>The click is also passed on to the object underneath.</summary>
    public void SetPastEventListener(int compid, ScriptFunction? luafunc)
    {
        // Uses PastEvent and not EventTriggerListener, which is where SetEventListenerLock and
        // SetEventListenerClickExclusion make their settings.
        if (luafunc != null && GetGameObjectById(compid) is { } go)
            PastEvent.Get(go).onClick.Add(() => luafunc.Call().Run());
    }

    public void SetEventListenerLock(int compid, bool is_lock)
    {
        if (GetGameObjectById(compid) is { } go)
            EventTriggerListener.Get(go).SetLockClick(is_lock);
    }

    public void SetEventListenerClickExclusion(int compid, bool clickExclusion)
    {
        if (GetGameObjectById(compid) is { } go)
            EventTriggerListener.Get(go).EnableClickExclusion(clickExclusion);
    }

    /// <summary>
    /// The event is chosen by a function, so that the listener is only fetched once both the script
    /// function and the object are known to exist.
    /// </summary>
    private void Listen(int compid, ScriptFunction? luafunc, Func<EventTriggerListener, Signal> signal)
    {
        if (luafunc != null && GetGameObjectById(compid) is { } go)
            signal(EventTriggerListener.Get(go)).Add(() => luafunc.Call().Run());
    }
}
