/*
 * Lets scripts fill, scroll and configure lists whose entries can each have their own size. Every
 * method finds its list through DynamicListAt and does nothing, or returns a fixed value, when
 * there is none. Init and change calls with a count go through WiredDynamicList, which sets the
 * function that fills entries before the list is told to build them. Sizes come from a script
 * function through SizeOf, or are set one by one with SetWarpContentItemSize.
 */
using Engine.Scripting;

namespace Client.Script;

/// <summary>Lists whose entries differ in size.</summary>
public partial class PanelManager
{
    /// <summary>
    /// The filler is replaced on every call, even when luafunc is left out, so a script must pass
    /// its function again each time.
    /// </summary>
    public static void InitDynamicWarpContent(int pid, int compid, int count, ScriptFunction? luafunc = null) =>
        WiredDynamicList(pid, compid, luafunc)?.Init(count);

    public static void ChangeDynamicWarpContent(int pid, int compid, int count, ScriptFunction? luafunc = null) =>
        WiredDynamicList(pid, compid, luafunc)?.ChangeAllItem(count);

    /// <summary>
    /// Unlike ChangeDynamicWarpContent, this keeps the current filler and gives no new count.
    /// </summary>
    public static void ChangeAllDynamicWarpContent(int pid, int compid) => DynamicListAt(pid, compid)?.ChangeAllItem();

    public static void ClearDynamicWarpContent(int pid, int compid) => DynamicListAt(pid, compid)?.Clear();

    public static void SetDynamicSelectByIndex(int pid, int compid, int index) => DynamicListAt(pid, compid)?.SetSelectByIndex(index);

    public static void SetWarpContentItemSize(int pid, int compid, int index, int size) => DynamicListAt(pid, compid)?.SetItemSizeData(index, size);

    /// <summary>The function is called with the number of an entry and returns its size.</summary>
    public static void SetDynamicWarpGetItemSize(int pid, int compid, ScriptFunction? sizeFunc)
    {
        // A null function is passed on as null and not wrapped, so the list can tell that there is
        // no size function. Otherwise the lambda keeps this list, because SizeOf needs it for the
        // fallback size.
        if (DynamicListAt(pid, compid) is { } list)
            list.SetWarpGetItemSize(sizeFunc == null ? null : dataIndex => SizeOf(list, sizeFunc, dataIndex));
    }

    public static void DynamicMoveToStart(int pid, int compid, bool immediately = true) => DynamicListAt(pid, compid)?.MoveToStart(immediately);

    public static void DynamicMoveTo(int pid, int compid, int index, bool immediately = true) => DynamicListAt(pid, compid)?.MoveTo(index, immediately);

    public static void DynamicMoveToEx(int pid, int compid, int index, bool immediately = true) => DynamicListAt(pid, compid)?.MoveToEx(index);

    public static void DynamicMoveToEnd(int pid, int compid, bool immediately = true) => DynamicListAt(pid, compid)?.MoveToEnd(immediately);

    /// <summary>
    /// A missing list counts as being at its end, so a script that waits for the end doesn't wait
    /// forever.
    /// </summary>
    public static bool IsDynamicMoveEnd(int pid, int compid) => DynamicListAt(pid, compid)?.IsMoveEnd() ?? true;

    public static void SetDynamicWarpDragToEndEvent(int pid, int compid, ScriptFunction? topLuaFunc, ScriptFunction? endLuaFunc) =>
        DynamicListAt(pid, compid)?.SetWarpDragToEndEvent(DragNotice(topLuaFunc), DragNotice(endLuaFunc));

    /// <summary>
    /// An error in the script function is logged and doesn't reach the list while it is clearing
    /// entries.
    /// </summary>
    public static void SetDynamicWarpClearEvent(int pid, int compid, ScriptFunction? clearLuaFunc) =>
        DynamicListAt(pid, compid)?.SetWarpClearItemEvent(clearLuaFunc == null ? null : dataIndex => GameApi.RunLogged(clearLuaFunc.Call().With(dataIndex)));

    public static void SetDynamicWarpContentMaxRemoveFirstCell(int pid, int compid, bool active, int count)
    {
        // The switch and its limit are set together, so the list never has a new switch with an
        // old limit once this returns.
        if (DynamicListAt(pid, compid) is { } list)
            (list.maxRemoveFirstCell, list.maxCell) = (active, count);
    }

    /// <summary>
    /// The -1 means that there is no list.
    /// </summary>
    public static int GetCurDynamicWarpScrollPerLineIndex(int pid, int compid) => DynamicListAt(pid, compid)?.GetCurScrollPerLineIndex() ?? -1;

    public static void SetDynamicWarpCellSpaceWidth(int pid, int compid, float width) => DynamicListAt(pid, compid)?.SetCellSpaceWidth(width);

    public static void SetDynamicWarpCellSpaceHeight(int pid, int compid, float height) => DynamicListAt(pid, compid)?.SetCellSpaceHeight(height);

    // If the function fails, the entry gets the normal cell size, so that the rest of the list still works. The
    // function is not called again for this entry.
    private static float SizeOf(UIDynamicWarpContent list, ScriptFunction sizeFunc, int dataIndex)
    {
        try
        {
            // The result is read as a float. Errors with EndsCallers set aren't caught below and
            // pass through the list to its caller.
            return sizeFunc.Call().With(dataIndex).Run<float>();
        }
        catch (ScriptException error) when (!error.EndsCallers)
        {
            Log.Exception(error, $"asking for the size of entry {dataIndex} of {list.Owner.Path}");
            // Along picks the component of the cell size that is used: with a Cell of (100, 40)
            // and Along equal to 1, the entry gets 40.
            return list.Cell[list.Along];
        }
    }

    private static UIDynamicWarpContent? DynamicListAt(int pid, int compid) => new PanelAddress(pid).Behaviour?.GetDynamicWarpContentById(compid);

    private static UIDynamicWarpContent? WiredDynamicList(int pid, int compid, ScriptFunction? luafunc)
    {
        var list = DynamicListAt(pid, compid);
        // This has to happen before the caller uses the returned list, because Init and
        // ChangeAllItem need the filler for their entries. When the list is missing, no filler is
        // created and null is returned.
        list?.onInitializeItem = ItemFiller(pid, compid, luafunc);
        return list;
    }
}
