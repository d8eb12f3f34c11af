using Engine.Scripting;

namespace Client.Script;

/// <summary>Tabs.</summary>
public partial class LuaBehaviour
{
    /// <summary>The function is given the place of the clicked tab. It replaces an earlier one.</summary>
    [Pending("ui/widgets")]
    public void SetUITabClick(int compid, ScriptFunction? luafunc) { }

    [Pending("ui/widgets")]
    public void SetActiveTab(int compid, int tabIndex) { }

    /// <summary>The selected tab; -1 without such a group.</summary>
    [Pending("ui/widgets")]
    public int SelectIndex(int compid) => -1;
}
