using Engine.Scripting;

namespace Client.Script;

/// <summary>Finds widgets, and has the functions that all kinds of widgets share.</summary>
public partial class PanelManager
{
    /// <summary>Registers a widget of the panel, given by its kind and its name or path. Returns its id, or -1.</summary>
    public static int GetPanelComponent(PanelAddress panel, int gtype, string? subnode) =>
        Find(panel.Behaviour, panel.Behaviour?.Owner, gtype, subnode);

    /// <summary>The same for a widget below a registered object.</summary>
    public static int GetChildComponent(WidgetAddress parent_id, int gtype, string? subnode) =>
        Find(parent_id.Panel, parent_id.Object, gtype, subnode);

    /// <summary>A missing widget is reported in the log once. Calls for it then do nothing.</summary>
    private static int Find(LuaBehaviour? panel, SceneObject? parent, int kind, string? path)
    {
        int id = PanelCoreManager.GetPanelComponent(panel, parent, kind, path);
        if (id >= 0 || !panel.IsAlive() || !parent.IsAlive())
            return id;
        string where = parent == panel.Owner ? "" : $" below {parent.Name}";
        Log.Once(LogLevel.Warning, $"{panel.Owner.Name} has no {(PanelCoreManager.UIControlType)kind} at \"{path}\"{where}: {AppFacade.Instance.LuaManager?.CallingLines}");
        return id;
    }

    public static void SetActive(WidgetAddress widget, int gtype, int active) => PanelCoreManager.SetActive(widget.Panel, widget.Id, gtype, active == 1);

    public static void SetEnabled(WidgetAddress widget, int gtype, int enabled) => PanelCoreManager.SetEnabled(widget.Panel, widget.Id, gtype, enabled == 1);

    public static int ActiveSelf(WidgetAddress widget, int gtype) => PanelCoreManager.ActiveSelf(widget.Panel, widget.Id, gtype) ? 1 : 0;

    public static void DestroyGameObject(PanelAddress panel, string? subnode) => PanelCoreManager.DestroyPanelChild(panel.Behaviour?.Transform, subnode);

    public static void SetChildGray(WidgetAddress widget, int gtype, bool state) => PanelCoreManager.SetChildGray(widget.Panel, widget.Id, gtype, state);

    /// <summary>
    /// Sets the function that is called when a toggle, slider or dropdown changes. Each takes one function at a time; adding a
    /// second one is an error in the calling script.
    /// </summary>
    public static void OnChangeValue(int pid, int compid, int comptype, ScriptFunction? luafunc) =>
        PanelCoreManager.OnChangeValue(new PanelAddress(pid).Behaviour, compid, comptype, luafunc);

    public static void OnChangeRemove(int pid, int compid, int comptype) =>
        PanelCoreManager.OnChangeRemove(new PanelAddress(pid).Behaviour, compid, comptype);

    /// <summary>A name that the template stores for the scripts.</summary>
    public static string GetTemplateFlag(WidgetAddress widget) => widget.Object?.GetComponent<UITemplateFlag>()?.flagName ?? "";
}
