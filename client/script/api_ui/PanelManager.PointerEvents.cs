using Engine.Scripting;

namespace Client.Script;

/// <summary>Pointer events on registered objects. Each call adds another function, which stays until the object is destroyed.</summary>
public partial class PanelManager
{
    public static void SetEventListener(WidgetAddress obj, ScriptFunction? luafunc) => obj.Panel?.SetEventListener(obj.Id, luafunc);

    public static void SetEventDownListener(WidgetAddress obj, ScriptFunction? luafunc) => obj.Panel?.SetEventDownListener(obj.Id, luafunc);

    /// <summary>The function is called with the position of the click, relative to the object.</summary>
    public static void SetPointEventListener(WidgetAddress obj, ScriptFunction? luafunc) => obj.Panel?.SetPointEventListener(obj.Id, luafunc);

    public static void SetExitEventListener(WidgetAddress obj, ScriptFunction? luafunc) => obj.Panel?.SetExitEventListener(obj.Id, luafunc);

    public static void SetDoubleClickEventListener(WidgetAddress obj, int clickExclusion, ScriptFunction? luafunc) =>
        obj.Panel?.SetDoubleClickEventListener(obj.Id, clickExclusion == 1, luafunc);

    public static void SetLongPressEventListener(WidgetAddress obj, ScriptFunction? luafunc) => obj.Panel?.SetLongPressEventListener(obj.Id, luafunc);

    public static void SetLongPressRepeatedEventListener(WidgetAddress obj, ScriptFunction? luafunc) =>
        obj.Panel?.SetLongPressRepeatedEventListener(obj.Id, luafunc);

    /// <summary>Works only for objects with a <see cref="YuloRepeatButton"/>.</summary>
    public static void SetOnPressEventListener(WidgetAddress obj, ScriptFunction? luafunc) => obj.Panel?.SetOnPressEventListener(obj.Id, luafunc);

    public static void SetOnReleaseEventListener(WidgetAddress obj, ScriptFunction? luafunc) => obj.Panel?.SetOnReleaseEventListener(obj.Id, luafunc);

    /// <summary>The click is also passed on to the object underneath.</summary>
    public static void SetPastEventListener(WidgetAddress obj, ScriptFunction? luafunc) => obj.Panel?.SetPastEventListener(obj.Id, luafunc);

    public static void SetEventListenerLock(WidgetAddress obj, bool is_lock) => obj.Panel?.SetEventListenerLock(obj.Id, is_lock);

    public static void SetEventListenerClickExclusion(WidgetAddress obj, int clickExclusion) =>
        obj.Panel?.SetEventListenerClickExclusion(obj.Id, clickExclusion == 1);

    public static void SetDoubleClickInterval(float interval) => EventTriggerListener.s_DoubleClickInterval = interval;

    /// <summary>Adds a function for an event given by its number, see <see cref="PanelCoreManager.UIEventType"/>.</summary>
    public static void OnRegisterEvent(WidgetAddress obj, int eventType, ScriptFunction? luafunc) =>
        PanelCoreManager.OnRegisterEvent(obj.Panel, obj.Id, eventType, luafunc);
}
