using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

public partial class PanelManager
{
    public static void SetButtonValue(WidgetAddress button, string? content) =>
        button.Button?.Owner.GetComponentInChildren<Label>()?.Text = content ?? "";

    /// <summary>Returns the text of the child object named "Text".</summary>
    public static string GetButtonValue(WidgetAddress button) =>
        ObjectCommonUtils.GetChildComponent<Label>(button.Button?.Owner, "Text")?.Text ?? "";

    /// <summary>A button takes one function at a time. Adding a second one is an error in the calling script.</summary>
    public static void ButtonAddClick(WidgetAddress button, ScriptFunction? luafunc) => button.Panel?.AddButtonClick(button.Id, luafunc);

    public static void ButtonRemoveClick(WidgetAddress button) => button.Panel?.RemoveButtonClick(button.Id);

    public static void SetButtonInteractable(WidgetAddress button, bool interactable) => button.Button?.Interactable = interactable;

    /// <summary>A grey button ignores the pointer and isn't animated.</summary>
    public static void SetButtonGray(WidgetAddress button, bool state)
    {
        if (button.Button is not { } found)
            return;
        PanelCoreManager.SetButtonGray(found, state);
        found.Interactable = !state;
        found.Image?.RaycastTarget = !state;
        found.GetComponent<ButtonScaleForClick>()?.IsInvaild = state;
        found.GetComponent<EventTriggerListener>()?.Enabled = !state;
    }

    public static void SetButtonScaleInvalid(WidgetAddress button, bool invalid) => button.ButtonScale?.IsInvaild = invalid;
}
