/*
 * Lets scripts read, fill and control text fields. Each call looks the field up again, either from
 * a ready WidgetAddress or through InputAt. When there is no field, setters do nothing and getters
 * return an empty string, 0 or false.
 */
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>Input fields. Methods with a pid parameter only reach fields of the panel itself, not those of its parts.</summary>
public partial class PanelManager
{
    public static void SetInputFieldValue(WidgetAddress field, string? content) => field.Input?.Text = content ?? "";

    public static void AddInputFieldValue(int pid, int compid, string? content) => InputAt(pid, compid)?.Text += content;

    public static string GetInputFieldValue(int pid, int compid) => InputAt(pid, compid)?.Text ?? "";

    public static int GetInputLength(int pid, int compid) => InputAt(pid, compid)?.Text.Length ?? 0;

    public static void SetInputLimit(int pid, int compid, int len)
    {
        // A negative length leaves the present limit as it is.
        if (len >= 0)
            InputAt(pid, compid)?.CharacterLimit = len;
    }

    public static void SetInputType(int pid, int compid, int itype)
    {
        // Numbers that aren't defined in InputType are ignored, because the cast alone would
        // accept any integer.
        if (Enum.IsDefined((InputType)itype))
            InputAt(pid, compid)?.InputType = (InputType)itype;
    }

    /// <summary>
    /// Each call adds a listener and removes none, so registering twice runs both functions at
    /// every change.
    /// </summary>
    public static void OnInputValueChanged(WidgetAddress field, ScriptFunction? luafunc) =>
        field.Input?.ValueChanged.Add(text => luafunc?.Call().With(text).Run());

    public static void FocusInputField(int pid, int compid) => InputAt(pid, compid)?.Focus();

    public static void UnFocusInputField(int pid, int compid) => InputAt(pid, compid)?.Unfocus();

    public static bool GetInputFieldIsFocused(int pid, int compid) => InputAt(pid, compid) is { IsFocused: true };

    public static void InputFieldMoveTextEnd(int pid, int compid, bool isShift) => InputAt(pid, compid)?.MoveTextEnd(isShift);

    public static void SetInputFieldInteractable(WidgetAddress field, bool interactable) => field.Input?.Interactable = interactable;

    private static InputField? InputAt(int pid, int compid) => new WidgetAddress(pid, compid).Input;
}
