using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The script interface to the user interface. Most methods take the address of a widget, which scripts pass as (panel, widget) or as (panel, part,
/// widget). When there is no such widget, nothing happens and the result is a neutral value such as 0 or null. All methods are static; an instance
/// only exists because scripts may hold one.
/// </summary>
[ScriptClass("LuaFramework.PanelManager")]
public sealed partial class PanelManager : Singleton<PanelManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() => Clear();

    public override void Clear() { }
}
