using System.Numerics;
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>Items that the player can drag, and joysticks.</summary>
public partial class PanelManager
{
    /// <summary>
    /// Sets the functions for the begin, the movement and the end of a drag. The last two are called with the item's position on the screen.
    /// </summary>
    public static void InitUIDragItem(WidgetAddress item, ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc) =>
        item.DragItem?.Init(Calling(beginDragFunc), CallingWithPlace(dragFunc), CallingWithPlace(endDragFunc));

    /// <summary>The same, but the positions are in the space of a root rectangle.</summary>
    public static void InitUIDragItemInverse(int pid, int compid, int root_pid, int root_compid,
        ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc) =>
        InitUIDragItemInverse(pid, -1, compid, root_pid, -1, root_compid, beginDragFunc, dragFunc, endDragFunc);

    /// <summary>With a subpid below 0, the element is in the panel itself and not in one of its parts.</summary>
    public static void InitUIDragItemInverse(int pid, int subpid, int compid, int root_pid, int root_subpid, int root_compid,
        ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc)
    {
        var root = (root_subpid < 0 ? new WidgetAddress(root_pid, root_compid) : new WidgetAddress(root_pid, root_subpid, root_compid)).Rect;
        var item = subpid < 0 ? new WidgetAddress(pid, compid) : new WidgetAddress(pid, subpid, compid);
        item.DragItem?.Init(Calling(beginDragFunc), CallingWithPlace(dragFunc, root), CallingWithPlace(endDragFunc, root));
    }

    public static void SetUIDragItemLock(WidgetAddress item, int isLock) => item.DragItem?.isLock = isLock == 1;

    /// <summary>Sets the functions for a joystick. They also receive the movement keys, until <see cref="EndUIRocker"/> is called.</summary>
    public static void InitUIRocker(WidgetAddress rocker, ScriptFunction? beginFunc, ScriptFunction? moveFunc, ScriptFunction? endFunc)
    {
        if (rocker.Rocker is not { } found)
            return;

        // Exceptions in the functions are only logged, because the player's own movement must still get the same key events.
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
