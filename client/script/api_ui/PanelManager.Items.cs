using System.Numerics;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Simple lists, which are filled with copies of one of the panel's templates.</summary>
public partial class PanelManager
{
    /// <summary>Does nothing, and the function is never called. Scripts still call it.</summary>
    public static void LoadPrefabid(int pid, string? abName, ScriptFunction? func) { }

    /// <summary>
    /// Copies a template into a scroll view. The function is called with a copy when that is clicked. Afterwards
    /// the panel's list of templates is cleared.
    /// </summary>
    /// <returns>The numbers of the copies in the panel's list of items.</returns>
    public static int[] CreateItems(int pid, int count, int swid, int objId, string[] name, float[] Scale, float[] pos, ScriptFunction? func)
    {
        if (new PanelAddress(pid).Behaviour is not { } panel)
            return [];
        List<int> made = [];
        if (panel.GetScrollViewById(swid) is { } view && panel.GetObjById(objId) is SceneObject template)
        {
            for (int i = 0; i < count; i++)
            {
                var item = template.Copy(view);
                item.Name = name[i];
                item.Transform.LocalScale = new Vector3(Scale[0], Scale[1], Scale[2]);
                item.Transform.LocalPosition = new Vector3(pos[0], pos[1], pos[2]);
                made.Add(panel.AddItem(item));
                panel.AddItemClick(item, func);
            }
        }
        panel.ClearObjs();
        return [.. made];
    }

    public static void SetUIDragScrollRectEnabled(int pid, int compid, int enabled) => SetUIDragScrollRectEnabled(pid, -1, compid, enabled);

    /// <summary>With a subpid below 0, the element is in the panel itself and not in one of its parts.</summary>
    public static void SetUIDragScrollRectEnabled(int pid, int subpid, int compid, int enabled)
    {
        var address = subpid < 0 ? new WidgetAddress(pid, compid) : new WidgetAddress(pid, subpid, compid);
        address.Object?.GetComponent<UIDragScrollRect>()?.Enabled = enabled == 1;
    }
}
