using System.Numerics;
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>Items to drag, and joysticks.</summary>
public partial class PanelManager
{
    /// <summary>The last two functions are given the item's place on the screen.</summary>
    public static void InitUIDragItem(WidgetAddress item, ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc) =>
        item.DragItem?.Init(Calling(beginDragFunc), CallingWithPlace(dragFunc), CallingWithPlace(endDragFunc));

    /// <summary>The same with places in the space of a root rectangle.</summary>
    public static void InitUIDragItemInverse(int pid, int compid, int root_pid, int root_compid,
        ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc) =>
        InitUIDragItemInverse(pid, -1, compid, root_pid, -1, root_compid, beginDragFunc, dragFunc, endDragFunc);

    /// <summary>A part below 0 is the panel itself.</summary>
    public static void InitUIDragItemInverse(int pid, int subpid, int compid, int root_pid, int root_subpid, int root_compid,
        ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc)
    {
        var root = (root_subpid < 0 ? new WidgetAddress(root_pid, root_compid) : new WidgetAddress(root_pid, root_subpid, root_compid)).Rect;
        var item = subpid < 0 ? new WidgetAddress(pid, compid) : new WidgetAddress(pid, subpid, compid);
        item.DragItem?.Init(Calling(beginDragFunc), CallingWithPlace(dragFunc, root), CallingWithPlace(endDragFunc, root));
    }

    public static void SetUIDragItemLock(WidgetAddress item, int isLock) => item.DragItem?.isLock = isLock == 1;

    /// <summary>The movement keys reach the functions too, until <see cref="EndUIRocker"/>.</summary>
    public static void InitUIRocker(WidgetAddress rocker, ScriptFunction? beginFunc, ScriptFunction? moveFunc, ScriptFunction? endFunc)
    {
        if (rocker.Rocker is not { } found)
            return;

        // The player's own steering listens to the same keys, and an error must not keep them from it.
        found.Init(GameApi.Logged(beginFunc), (x, y) => GameApi.RunLogged(moveFunc?.Call().With(x).With(y)), GameApi.Logged(endFunc));
        var input = CustomManager.GetInstance();
        input.BindMoveStart(found.OnInputMoveStart);
        input.BindRockerMove(found.OnInputMove);
        input.BindMoveEnd(found.OnInputMoveEnd);
    }

    public static void EndUIRocker(WidgetAddress rocker)
    {
        if (rocker.Rocker is not { } found)
            return;
        var input = CustomManager.GetInstance();
        input.UnBindMoveStart(found.OnInputMoveStart);
        input.UnBindRockerMove(found.OnInputMove);
        input.UnBindMoveEnd(found.OnInputMoveEnd);
    }

    public static void SetUIRockerDown(WidgetAddress rocker, ScriptFunction? func) => rocker.Rocker?.SetClickDownCallback(CallingWithPlace(func));

    public static void SetUIRockerUp(WidgetAddress rocker, ScriptFunction? func) => rocker.Rocker?.SetClickUpCallback(CallingWithPlace(func));

    private static Action Calling(ScriptFunction? func) => () => func?.Call().Run();

    private static Action<float, float> CallingWithPlace(ScriptFunction? func, RectTransform? root = null) => (x, y) =>
    {
        if (root.IsAlive() && UIPointer.TryGetLocalPoint(new Vector2(x, y), root, out var local))
            (x, y) = (local.X, local.Y);
        func?.Call().With(x).With(y).Run();
    };
}
