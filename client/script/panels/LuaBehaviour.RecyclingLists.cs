/*
 * Keeps two kinds of lists apart, UI_WarpContent and UI_DynamicWarpContent, and lets scripts fill,
 * clear and shorten those of the first kind. These calls go through RegisteredList and do nothing
 * for an unknown id.
 */
using static Client.UI.PanelCoreManager;

namespace Client.Script;

/// <summary>The lists that only create items for their visible entries.</summary>
public partial class LuaBehaviour
{
    public UIWarpContent? GetWarpContentById(int id) => GetWidget<UIWarpContent>(UIControlType.UI_WarpContent, id);

    /// <summary>
    /// Null gives -1, here and in AddDynamicWarpContent.
    /// </summary>
    public int AddWarpContent(UIWarpContent? widget) => AddWidget(UIControlType.UI_WarpContent, widget);

    public UIDynamicWarpContent? GetDynamicWarpContentById(int id) => GetWidget<UIDynamicWarpContent>(UIControlType.UI_DynamicWarpContent, id);

    public int AddDynamicWarpContent(UIDynamicWarpContent? widget) => AddWidget(UIControlType.UI_DynamicWarpContent, widget);

    /// <summary>Fills a list. The callback gets each item and the number of its entry.</summary>
    public void InitWarpContent(int compid, int count, RecyclingList.OnInitializeItem? onInitializeItem, bool keepPos)
    {
        if (RegisteredList(compid) is not { } list)
            return;
        // Set before Init, so that the new callback is in place when the list is filled. Null
        // replaces the old callback too.
        list.onInitializeItem = onInitializeItem;
        list.Init(count, keepPos);
    }

    public void ClearWarpContent(int compid) => RegisteredList(compid)?.Clear();

    public void WarpContentDelItem(int compid, int dataIndex) => RegisteredList(compid)?.DelItem(dataIndex);

    /// <summary>
    /// GetWarpContentById doesn't look at the panel's own number, so a panel that isn't registered
    /// is turned away here.
    /// </summary>
    private UIWarpContent? RegisteredList(int compid) => m_PanelIndex == -1 ? null : GetWarpContentById(compid);
}
