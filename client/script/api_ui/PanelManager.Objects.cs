using System.Numerics;
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>Copies of a panel's objects, objects given by their path, and elements that follow entities.</summary>
public partial class PanelManager
{
    /// <summary>Copies a template below a parent. Returns the number of the copy among the panel's parts, or -1.</summary>
    public static int GetPanelCloneGameObject(int pid, int template_id, int parent_id) => GetPanelCloneGameObjectSetName(pid, template_id, parent_id, null);

    public static int GetPanelCloneGameObjectSetName(int pid, int template_id, int parent_id, string? obj_name)
    {
        var template = new WidgetAddress(pid, template_id);
        var copy = CopyInto(template.Object, new WidgetAddress(pid, parent_id).Object, obj_name, keepsScale: true);
        return copy == null ? -1 : PanelCoreManager.AddPart(template.Panel!, copy);
    }

    /// <summary>Copies an object inside a part of the panel. The copy doesn't become a part of its own.</summary>
    public static void CloneSubGameObject(int pid, int sub_pid, int template_id, int parent_id, string? name) =>
        CopyInto(new WidgetAddress(pid, sub_pid, template_id).Object, new WidgetAddress(pid, sub_pid, parent_id).Object, name);

    public static int GetChildCount(int pid, int parent_id) => new WidgetAddress(pid, parent_id).Object?.Transform.ChildCount ?? 0;

    public static void DestroyChildren(int pid, int parent_id) => DestroyChildrenOf(new WidgetAddress(pid, parent_id).Object);

    /// <summary>With an empty path, the children of the panel itself are destroyed.</summary>
    public static void DestroyChildren(int pid, string? path) =>
        DestroyChildrenOf(ObjectCommonUtils.GetChild(new PanelAddress(pid).Behaviour?.Owner, path, includeSelf: false));

    /// <summary>The path of an object, beginning with the nearest panel above it, or with the root object if there is none.</summary>
    public static string GetUINodeFullPath(SceneObject? obj)
    {
        string path = obj.OrNull()?.Name ?? "";
        for (var above = obj.OrNull()?.Transform.Parent; above != null; above = above.Parent)
        {
            path = $"{above.Name}/{path}";
            if (above.Name.EndsWith(PanelSuffix, StringComparison.Ordinal))
                break;
        }
        return path;
    }

    /// <summary>Sets the text and makes the object visible.</summary>
    public static void SetTextValueByObjPath(string? path, string? value)
    {
        if (Panels.GetUIObjByPath(path)?.GetComponent<Label>() is not { } label)
            return;
        label.Owner.SetActive(true);
        label.Text = value ?? "";
    }

    public static void SetActiveByObjPath(string? path, int value) => Panels.GetUIObjByPath(path)?.SetActive(value == 1);

    public static void SetScrollRectHorizontalNormalizedPosition(WidgetAddress obj, float value) =>
        ScrollViewAt(obj)?.ScrollTo(value, axis: 0);

    public static float GetScrollRectHorizontalNormalizedPosition(WidgetAddress obj) => ScrollViewAt(obj)?.HorizontalNormalizedPosition ?? 0;

    public static void SetScrollRectVerticalNormalizedPosition(WidgetAddress obj, float value) => ScrollViewAt(obj)?.ScrollTo(value, axis: 1);

    public static float GetScrollRectVerticalNormalizedPosition(WidgetAddress obj) => ScrollViewAt(obj)?.VerticalNormalizedPosition ?? 0;

    /// <summary>The function is called when the money bar is loaded.</summary>
    public static void AddUIMoneyBar(WidgetAddress bar, ScriptFunction? func)
    {
        if (func != null)
            bar.MoneyBar?.RegisterFunc(func);
    }

    /// <summary>Keeps a panel, or a part of one, above an entity's head. The offset is in world units.</summary>
    public static void InitUIEntityFollowItem(PanelAddress panel, int entity_id, float x, float y, float z) =>
        panel.Behaviour?.Owner.GetOrAddComponent<UIEntityFollow>().Init(entity_id, x, y, z);

    public static bool GetSkillBarPanelIsFightState() => UIMainWindowPanel.GetInstance()?.GetSkillBarPanel() is { IsFightHudShow: true };

    // These do nothing. Scripts still call them.
    public static string GetUIFullPath(WidgetAddress widget) => "";

    public static void ShowEditorDialog(string? content, string? title = null, string? ok = null, string? cancel = null) { }

    public static void PlayResAnim(int pid, int subPid, string? animName, ScriptFunction? luafunc) { }

    public static void SetSubPidPos2EntityHead(int pid, int subPid, int entityId) { }

    /// <summary>
    /// Returns the scroll view after updating its layout, because scripts scroll to the end of something that they have only just filled in.
    /// </summary>
    private static ScrollView? ScrollViewAt(WidgetAddress obj)
    {
        var view = obj.Carried<ScrollView>();
        if (view?.Content is { } content)
            LayoutRebuild.Settle(content);
        return view;
    }

    private static SceneObject? CopyInto(SceneObject? template, SceneObject? parent, string? name = null, bool keepsScale = false)
    {
        if (template == null || parent == null)
            return null;
        var copy = template.Copy(parent.Transform);
        copy.Name = name ?? copy.Name;
        copy.Transform.LocalScale = keepsScale ? template.Transform.LocalScale : Vector3.One;
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.SetActive(true);
        return copy;
    }

    private static void DestroyChildrenOf(SceneObject? parent)
    {
        if (parent != null)
            YuloTools.DestroyChildren(parent.Transform);
    }
}
