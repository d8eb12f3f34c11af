using System.Globalization;
using System.Numerics;
using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The line puzzle, the drawing board and the colour picker. For boards and pickers, the address is that of the object they are on.
/// </summary>
public partial class PanelManager
{
    /// <summary>Copies a point into a puzzle. Returns the number of the copy among the panel's parts, or -1.</summary>
    public static int InstantiateDragLinePoint(int pid, int template_id, int group_id)
    {
        var template = new WidgetAddress(pid, template_id);
        if (new WidgetAddress(pid, group_id).LinePuzzle is not { } group || CopyInto(template.Object, group.Owner) is not { } copy)
            return -1;
        copy.GetComponent<UIDragLinePoint>()?.dragLineGroup = group;
        return PanelCoreManager.AddPart(template.Panel!, copy);
    }

    public static void SetDragLineStartPointEvent(WidgetAddress puzzle, ScriptFunction? endLuaFunc) =>
        puzzle.LinePuzzle?.SetDragLineStartPointEvent(point => endLuaFunc?.Call().With(point).Run());

    public static void SetDragLineEndEvent(WidgetAddress puzzle, ScriptFunction? endLuaFunc) =>
        puzzle.LinePuzzle?.SetDragLineEndEvent(isSolved => endLuaFunc?.Call().With(isSolved).Run());

    /// <summary>Does nothing, and the function is never called. Scripts still call it.</summary>
    public static void SetDragLinePointScenePos(int pid, int subpid, ScriptFunction? endLuaFunc) { }

    public static void ClearDragLines(WidgetAddress puzzle) => puzzle.LinePuzzle?.ClearDragLines();

    /// <summary>Null when the player isn't drawing. Inside the end function the order is still available.</summary>
    public static int[]? GetDragLineOrder(WidgetAddress puzzle) => puzzle.LinePuzzle?.GetDragLineOrder();

    public static void GetDragLineOrderStr(WidgetAddress puzzle, out string order) => order = string.Join(':', GetDragLineOrder(puzzle) ?? []);

    public static void SetDrawBrushColor(WidgetAddress board, int r, int g, int b) => board.Carried<UIDrawControl>()?.ChangeColor(ColorOfChannels(r, g, b));

    public static void SetDrawBrushSize(WidgetAddress board, float size) => board.Carried<UIDrawControl>()?.ChangeSize(size);

    /// <summary>Call this before setting the points: the width of the strips along the shape is fixed at that moment.</summary>
    public static void SetDrawCheckInfo(WidgetAddress board, float offset, float size)
    {
        if (board.Carried<UIDrawControl>() is { } found)
            (found.m_CheckPointOffset, found.m_CheckSize) = (offset, size);
    }

    /// <summary>Sets the points from a text like "x,y,x,y". Anything that isn't a number counts as 0.</summary>
    public static void SetDrawPointInfos(WidgetAddress board, string? points)
    {
        if (string.IsNullOrEmpty(points))
            return;
        var numbers = points.Split(',').Select(field => float.TryParse(field, CultureInfo.InvariantCulture, out float number) ? number : 0);
        board.Carried<UIDrawControl>()?.SetPoints(numbers.Chunk(2).Where(pair => pair.Length == 2).Select(pair => new Vector2(pair)));
    }

    public static void ClearDrawContent(WidgetAddress board) => board.Carried<UIDrawControl>()?.Clear();

    /// <summary>Sets code to 0 when the shape is complete, otherwise to -1.</summary>
    public static void CheckDrawComplete(WidgetAddress board, out int code) => code = board.Carried<UIDrawControl>()?.CheckComplete() == true ? 0 : -1;

    public static void SetColorPickEvent(WidgetAddress picker, ScriptFunction? luafunc) =>
        picker.Carried<ColorPick>()?.SetUpdateColorEvent(color => luafunc?.Call().With((int)color.R).With((int)color.G).With((int)color.B).Run());

    public static void ClearColorPick(WidgetAddress picker) => picker.Carried<ColorPick>()?.Clear();

    public static void SetColor(WidgetAddress picker, int r, int g, int b) => picker.Carried<ColorPick>()?.SetColor(ColorOfChannels(r, g, b));
}
