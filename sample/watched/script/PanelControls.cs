using Client.Script;
using Client.UI;
using Engine.Scripting;
using Engine.UI;
using static Client.UI.PanelCoreManager;

namespace Sample.Watched.Script;

/// <summary>The few operations that the scripted panel of the watched scene needs.</summary>
[ScriptClass("PanelControls")]
public static class PanelControls
{
    /// <summary>Registers a text or a button of the panel and gives its id.</summary>
    public static int Find(int pid, int kind, string path)
    {
        var panel = GetLuaBehaviourByID(pid);
        if (panel?.Transform.Find(path)?.Owner is not { } owner)
            return -1;
        int index = kind == (int)UIControlType.UI_Text ? panel.AddText(owner.GetComponent<Label>()) : panel.AddButton(owner.GetComponent<Button>());
        return LuaBehaviour.GetIDByIndex(kind, index);
    }

    public static void Show(string panelName, bool show) => PanelCoreManager.GetInstance().ShowUIPanel(panelName, show);

    public static void SetText(int pid, int compid, string text)
    {
        if (GetLuaBehaviourByID(pid)?.GetTextById(compid) is { } label)
            label.Text = text;
    }

    public static void OnClick(int pid, int compid, ScriptFunction? func) => GetLuaBehaviourByID(pid)?.AddButtonClick(compid, func);
}
