namespace Client.UI;

/// <summary>Opens a page of the game's rules when clicked.</summary>
public sealed class RuleButton : Component
{
    [Authored] public int rule_id;
    [Authored] public int pic_id;

    public void OnPointerClick() => CallLuaMethodManager.OpenRule(rule_id, pic_id);

    protected override void OnCreated() => GetComponent<EventTriggerListener>()?.onClick.Add(OnPointerClick);
}
