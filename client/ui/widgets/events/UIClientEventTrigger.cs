namespace Client.UI;

/// <summary>Reports clicks on its object to the scripts, under a name set in the panel's template.</summary>
public sealed class UIClientEventTrigger : Component
{
    [Authored] public string m_Event = "";

    protected override void OnCreated() => EventTriggerListener.Get(Owner).onPointerClick.Add(e =>
    {
        if (e != null && m_Event.Length > 0)
            CallLuaMethodManager.UIClientEventTrigger(m_Event, e.PressPosition.X, e.PressPosition.Y);
    });
}
