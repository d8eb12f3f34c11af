/*
 * Connects scripts to recycling lists, which reuse a limited set of items for many entries.
 * InitWarpContent gives the panel a filler made by ItemFiller, and the list runs it whenever an
 * item receives an entry. The other methods find the list by its id at each call, then scroll it,
 * change its measurements or register events. If the list isn't found, setters do nothing and
 * getters return a fixed value.
 */
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>Lists with cells of equal size. Each item is a part of the list's panel and always keeps its part number.</summary>
public partial class PanelManager
{
    /// <summary>
    /// Fills a list. Whenever an item gets an entry, the function is called with the panel, the list, the item's
    /// part number and the number of the entry.
    /// </summary>
    public static void InitWarpContent(int pid, int compid, int count, ScriptFunction? luafunc = null, bool keepPos = false) =>
        new PanelAddress(pid).Behaviour?.InitWarpContent(compid, count, ItemFiller(pid, compid, luafunc), keepPos);

    public static void ChangeAllWarpContent(int pid, int compid) => ListAt(pid, compid)?.ChangeAllItem();

    public static void ClearWarpContent(int pid, int compid) => new PanelAddress(pid).Behaviour?.ClearWarpContent(compid);

    public static void WarpContentDelItem(int pid, int compid, int dataIndex) => new PanelAddress(pid).Behaviour?.WarpContentDelItem(compid, dataIndex);

    public static void AddWarpItem(int pid, int compid, int count) => ListAt(pid, compid)?.AddItem(count, moveEnd: false);

    public static void SetSelectByIndex(int pid, int compid, int index) => ListAt(pid, compid)?.SetSelectByIndex(index);

    public static void MoveToStart(int pid, int compid, bool immediately = true) => ListAt(pid, compid)?.MoveToStart(immediately);

    public static void MoveTo(int pid, int compid, int index, bool immediately = true) => ListAt(pid, compid)?.MoveTo(index, immediately);

    public static void MoveToEx(int pid, int compid, int index, bool immediately = true) => ListAt(pid, compid)?.MoveToEx(index, immediately);

    public static void MoveToEnd(int pid, int compid, bool immediately = true) => ListAt(pid, compid)?.MoveToEnd(immediately);

    /// <summary>
    /// A list that isn't found counts as being at its end.
    /// </summary>
    public static bool IsMoveEnd(int pid, int compid) => ListAt(pid, compid)?.IsMoveEnd() ?? true;

    public static void GetCurMovePos(int pid, int compid, out float movePos) => movePos = ListAt(pid, compid)?.GetCurMovePos() ?? 0;

    /// <summary>
    /// Only 1 moves at once; any other number passes false. The similar methods above take a bool
    /// instead.
    /// </summary>
    public static void MoveToPos(int pid, int compid, float movePos, int immediately) => ListAt(pid, compid)?.MoveToPos(movePos, immediately == 1);

    public static void SetCellSpaceWidth(int pid, int compid, float width) => ListAt(pid, compid)?.SetCellSpaceWidth(width);

    public static void SetCellSpaceHeight(int pid, int compid, float height) => ListAt(pid, compid)?.SetCellSpaceHeight(height);

    public static void SetWarpContentCellInfo(int pid, int compid, int cellWidth, int cellHeight, int cellWidthSpace, int cellHeightSpace)
    {
        if (ListAt(pid, compid) is { } list)
            (list.cellWidth, list.cellHeight, list.cellWidthSpace, list.cellHeightSpace) = (cellWidth, cellHeight, cellWidthSpace, cellHeightSpace);
    }

    public static void SetWarpContentMaxPerLine(int pid, int compid, int maxPerLine) => ListAt(pid, compid)?.maxPerLine = maxPerLine;

    public static void SetWarpContentViewCount(int pid, int compid, int viewCount) => ListAt(pid, compid)?.viewCount = viewCount;

    public static void SetAnotherDirLimit(int pid, int compid, int count, bool active)
    {
        if (ListAt(pid, compid) is { } list)
            (list.anotherViewCount, list.anotherDirViweLimit) = (count, active);
    }

    public static int GetCurScrollPerLineIndex(int pid, int compid) => ListAt(pid, compid)?.GetCurScrollPerLineIndex() ?? -1;

    /// <summary>
    /// A null function is passed on as a null handler by DragNotice, for each end separately.
    /// </summary>
    public static void SetWarpDragToEndEvent(int pid, int compid, ScriptFunction? topLuaFunc, ScriptFunction? endLuaFunc) =>
        ListAt(pid, compid)?.SetWarpDragToEndEvent(DragNotice(topLuaFunc), DragNotice(endLuaFunc));

    /// <summary>
    /// The function is called with the same values as that of InitWarpContent, when an item is removed from its entry.
    /// </summary>
    public static void SetWarpClearEvent(int pid, int compid, ScriptFunction? clearLuaFunc) =>
        ListAt(pid, compid)?.SetWarpClearItemEvent(clearLuaFunc == null ? null : (item, dataIndex) =>
        {
            // An item without this component has no part number to report, so the script isn't
            // told about it.
            if (item.GetComponent<ControlLuaBehaviour>() is { } part)
                GameApi.RunLogged(clearLuaFunc.Call().With(pid).With(compid).With(part.PanelId).With(dataIndex));
        });

    public static void AddMoveStopListener(int pid, int compid, ScriptFunction? luaFunc)
    {
        // The assignment replaces an earlier function, so a list has one listener at a time.
        // Passing null keeps the earlier one.
        if (luaFunc != null)
            ListAt(pid, compid)?.onMoveStop = (x, y) => luaFunc.Call().With(x).With(y).Run();
    }

    /// <summary>Shows a panel, which must be loaded, as the header of the list.</summary>
    public static void SetWarpContentSpecialShow(int pid, int compid, string? panelName)
    {
        if (!string.IsNullOrEmpty(panelName))
            ListAt(pid, compid)?.SetSpecialShow(panelName, PanelCoreManager.GetInstance().GetPanelInfo(panelName)?.panelObject);
    }

    public static void RemoveWarpContentSpecialShow(int pid, int compid) => ListAt(pid, compid)?.RemoveSpecialShow();

    /// <summary>Allows or forbids the player to scroll. Here compid is the id of the scroll view, not of the list.</summary>
    public static void SetWarpContentDrag(int pid, int compid, bool active)
    {
        if (ListScrollViewAt(pid, compid) is not { } view)
            return;
        // Switching off the view alone isn't enough, as the lists inside carry their own drag
        // flag, which is set below.
        view.Enabled = active;
        // Inactive lists are included so that they have the right flag when they are shown later.
        // A list that belongs to another scroll view nested in this one is skipped and keeps its
        // own setting.
        foreach (var list in view.Owner.GetComponentsInChildren<UIWarpContent>(includeInactive: true))
            if (YuloTools.FindInParents<ScrollView>(list.Owner) == view)
                list.IsDragAllowed = active;
    }

    public static void SetScrollRectElasticity(int pid, int compid, float value) => ListScrollViewAt(pid, compid)?.Elasticity = value;

    /// <summary>
    /// The value is static, so it applies to the lists of all panels and not to a single one.
    /// </summary>
    public static void SetWarpContentCreateCountFrame(int createCountFrame) => UIWarpContent.s_create_count_frame = createCountFrame;

    private static UIWarpContent? ListAt(int pid, int compid) => new PanelAddress(pid).Behaviour?.GetWarpContentById(compid);

    /// <summary>
    /// The id leads to an object registered as a scroll view, and the component is then taken from
    /// it. The result is null if any step finds nothing.
    /// </summary>
    private static ScrollView? ListScrollViewAt(int pid, int compid) => new PanelAddress(pid).Behaviour?.GetScrollViewById(compid)?.GetComponent<ScrollView>();

    /// <summary>
    /// Null stays null, so that the list gets no handler at all instead of one that does nothing.
    /// </summary>
    private static RecyclingList.OnDragNotification? DragNotice(ScriptFunction? function) => function == null ? null : GameApi.Logged(function).Invoke;

    private static RecyclingList.OnInitializeItem ItemFiller(int pid, int compid, ScriptFunction? luafunc)
    {
        // The panel is looked up once, when the filler is made, and the returned function keeps it
        // for all later fills.
        var panel = new PanelAddress(pid).Behaviour;
        return (item, dataIndex) =>
        {
            // A recycled item already has the component, so it is added only at the item's first
            // fill.
            var part = item.GetOrAddComponent<ControlLuaBehaviour>();
            // The number is -1 when no panel was found as the filler was made.
            int t_pid = panel?.AddControlLuaBehaviour(part) ?? -1;
            if (t_pid == -1)
                Log.Error("!!!!!!!!!!!!!!!!!InitWarpContent t_luaBeh.PanelId == -1");
            // This must come before the script call, since the script uses the part number to
            // reach the widgets inside the item.
            part.Init(pid, t_pid);
            try
            {
                // For example, if part 5 of panel 12 shows entry 7 of list 3, the function
                // receives 12, 3, 5 and 7. On reuse for entry 8, only the last value changes.
                luafunc?.Call().With(pid).With(compid).With(t_pid).With(dataIndex).Run();
            }
            catch (ScriptException error)
            {
                // A script error is logged with the entry and the item's path and goes no further,
                // so one bad entry doesn't stop the list from filling the others. Other kinds of
                // exception still pass through.
                Log.Exception(error, $"filling entry {dataIndex} of {item.Path}");
            }
        };
    }
}
