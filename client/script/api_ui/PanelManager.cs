using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The one facade through which scripts drive the interface. Operations on a widget take its address, which scripts pass as
/// (panel, widget) or as (panel, part, widget); where nothing lies there they do nothing and answer the neutral value.
/// The instance has no work; scripts may hold it.
/// </summary>
[ScriptClass("LuaFramework.PanelManager")]
public sealed partial class PanelManager : Singleton<PanelManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() => Clear();

    public override void Clear() { }
}
