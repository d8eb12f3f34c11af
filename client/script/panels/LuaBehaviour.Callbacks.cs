/*
 * Binds script functions to buttons, toggles, dropdowns and sliders, with one ControlCallbacks set
 * for each kind. An Add method finds the control, wraps the function in a listener and hands the
 * set both an attach and a detach action; the matching Remove method or ClearClick later runs the
 * detach action. Adding a second function to a bound control throws, so scripts must remove the
 * first one before they replace it.
 */
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>
/// Connects script functions to the panel's controls. When the panel isn't registered, or the function or control is missing, nothing happens.
/// </summary>
public partial class LuaBehaviour
{
    /// <summary>
    /// Shared by AddButtonClick and AddItemClick, so a button bound through one of them can't be
    /// bound again through the other.
    /// </summary>
    private readonly ControlCallbacks buttons = new();
    private readonly ControlCallbacks toggles = new();
    private readonly ControlCallbacks dropdowns = new();
    private readonly ControlCallbacks sliders = new();

    public void AddButtonClick(int compid, ScriptFunction? luafunc)
    {
        if (CanBind(luafunc) && GetButtonById(compid) is { } button)
            AddClick(button, luafunc!, () => luafunc!.Call().Run());
    }

    /// <summary>Calls the function with the list item when it is clicked.</summary>
    public void AddItemClick(SceneObject? go, ScriptFunction? luafunc)
    {
        // CanBind isn't used, since the button comes from the object itself and not from an id.
        // List items can therefore be bound while m_PanelIndex is still -1.
        if (luafunc != null && go.IsAlive() && go.GetComponent<Button>() is { } button)
            AddClick(button, luafunc, () => luafunc.Call().With(go).Run());
    }

    /// <summary>
    /// An id without a control gives null, which the set ignores. The function is released only
    /// when no other button in the set still uses it.
    /// </summary>
    public void RemoveButtonClick(int compid) => buttons.Remove(GetButtonById(compid));

    public void AddToggleChange(int compid, ScriptFunction? luafunc)
    {
        if (!CanBind(luafunc) || GetToggleById(compid) is not { } toggle)
            return;
        // Kept in a variable because attaching and detaching must use the same delegate. A second,
        // identical lambda would not be equal, and the listener would stay attached.
        Action<bool> listener = on => luafunc!.Call().With(on).Run();
        toggles.Add(toggle, luafunc!, () => toggle.ValueChanged.Add(listener), () => toggle.ValueChanged.Remove(listener));
    }

    public void RemoveToggleChange(int compid) => toggles.Remove(GetToggleById(compid));

    public void AddDropDownChange(int compid, ScriptFunction? luafunc)
    {
        if (!CanBind(luafunc) || GetDropdownById(compid) is not { } dropdown)
            return;
        Action<int> listener = option => luafunc!.Call().With(option).Run();
        dropdowns.Add(dropdown, luafunc!, () => dropdown.ValueChanged.Add(listener), () => dropdown.ValueChanged.Remove(listener));
    }

    public void RemoveDropDownChange(int compid) => dropdowns.Remove(GetDropdownById(compid));

    public void AddSliderChange(int compid, ScriptFunction? luafunc)
    {
        if (!CanBind(luafunc) || GetSliderById(compid) is not { } slider)
            return;
        Action<float> listener = value => luafunc!.Call().With(value).Run();
        sliders.Add(slider, luafunc!, () => slider.ValueChanged.Add(listener), () => slider.ValueChanged.Remove(listener));
    }

    public void RemoveSliderChange(int compid) => sliders.Remove(GetSliderById(compid));

    /// <summary>Replaces the options and selects one. If the index is beyond the last option, caption and value don't change.</summary>
    public void InitDropdownView(int compid, string[] showNames, int index)
    {
        if (GetDropdownById(compid) is not { } dropdown)
            return;
        // The options are replaced even if the index is then rejected: with three names, index 3
        // or -1 shows the new list but selects nothing.
        dropdown.Options = showNames;
        if ((uint)index >= (uint)showNames.Length)
            return;
        if (dropdown.CaptionText is { } caption)
            caption.Text = showNames[index];
        // Set after the options, so that the index refers to the new list. A dropdown without a
        // caption gets its value too.
        dropdown.Value = index;
    }

    public void SetDropdownEnable(int compid, bool enable)
    {
        if (GetDropdownById(compid) is { } dropdown)
            dropdown.Interactable = enable;
    }

    /// <summary>Disconnects and releases all functions.</summary>
    public void ClearClick()
    {
        // The sets are empty afterwards, so the same controls can be bound again.
        buttons.Clear();
        toggles.Clear();
        dropdowns.Clear();
        sliders.Clear();
    }

    /// <summary>
    /// An index of -1 means that the panel isn't registered. Callers rely on the null check here
    /// when they write luafunc! afterwards.
    /// </summary>
    private bool CanBind(ScriptFunction? luafunc) => m_PanelIndex != -1 && luafunc != null;

    /// <summary>
    /// Takes the finished listener as a parameter, so both actions capture the same delegate.
    /// </summary>
    private void AddClick(Button button, ScriptFunction luafunc, Action listener) =>
        buttons.Add(button, luafunc, () => button.Clicked.Add(listener), () => button.Clicked.Remove(listener));
}
