using Engine.Scripting;

namespace Client.Script;

/// <summary>Tabs and the lists that make only the items they show.</summary>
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

    /// <summary>Fills a list; each item is given to the callback with its place in the data.</summary>
    [Pending("ui/widgets")]
    public void InitWarpContent(int compid, int count, Action<SceneObject, int>? onInitializeItem, bool keepPos) { }

    [Pending("ui/widgets")]
    public void ClearWarpContent(int compid) { }

    [Pending("ui/widgets")]
    public void WarpContentDelItem(int compid, int dataIndex) { }
}
