namespace Client.UI;

/// <summary>Opens a feature of the game, given by its id, when clicked.</summary>
public sealed class OpenFunctionButton : Component
{
    [Authored] public int open_funcion_id;

    public void OnPointerClick() => CallLuaMethodManager.OpenFunctionById(open_funcion_id);

    protected override void OnCreated() => GetComponent<EventTriggerListener>()?.onClick.Add(OnPointerClick);
}
