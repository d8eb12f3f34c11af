namespace Client.UI;

/// <summary>Opens a function of the game.</summary>
public sealed class OpenFunctionButton : Component
{
    [Authored] public int open_funcion_id;

    public void OnPointerClick() => CallLuaMethodManager.OpenFunctionById(open_funcion_id);

    protected override void OnCreated() => GetComponent<EventTriggerListener>()?.onClick.Add(OnPointerClick);
}
