using Engine.Scripting;

namespace Client.Script;

/// <summary>Items to drag, and pictures of players' heads.</summary>
public partial class PanelManager
{
    [Pending("ui/widgets")]
    public static void InitUIDragItem(WidgetAddress item, ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc) { }

    [Pending("ui/widgets")]
    public static void InitUIDragItemInverse(int pid, int compid, int root_pid, int root_compid, ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc) { }

    /// <summary>A part below 0 is the panel itself.</summary>
    [Pending("ui/widgets")]
    public static void InitUIDragItemInverse(int pid, int subpid, int compid, int root_pid, int root_subpid, int root_compid, ScriptFunction? beginDragFunc, ScriptFunction? dragFunc, ScriptFunction? endDragFunc) { }

    [Pending("ui/widgets")]
    public static void SetUIDragItemLock(WidgetAddress item, int isLock) { }

    [Pending("ui/widgets")]
    public static void SetCustomHead(WidgetAddress head, int role_id, string? portrait_id) { }

    [Pending("ui/widgets")]
    public static void SetAnchorHead(WidgetAddress head, string? url) { }
}
