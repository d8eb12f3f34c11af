using System.Numerics;
using Engine.UI;

namespace Client.Script;

/// <summary>Sizes, pivots and anchors of elements, and their place in the object tree.</summary>
public partial class PanelManager
{
    public static void SetDeltaSize(int pid, int compid, float x, float y) => new WidgetAddress(pid, compid).Rect?.SizeDelta = new Vector2(x, y);

    /// <summary>For an element in a part of the panel, the size is limited to whole numbers.</summary>
    public static void SetDeltaSize(int pid, int subpid, int compid, int x, int y) =>
        new WidgetAddress(pid, subpid, compid).Rect?.SizeDelta = new Vector2(x, y);

    public static void SetWidth(WidgetAddress element, float width) => element.Rect?.SizeDelta = element.Rect.SizeDelta with { X = width };

    public static void SetHeight(WidgetAddress element, float height) => element.Rect?.SizeDelta = element.Rect.SizeDelta with { Y = height };

    public static float[]? GetDeltaSize(WidgetAddress element) => NumbersOf(element.Rect?.SizeDelta);

    /// <summary>Updates the layout first, so that the size is correct.</summary>
    public static float[]? GetDeltaSizeForce(WidgetAddress element)
    {
        ObjectCommonUtils.ForceRebuildLayoutImmediate(element.Rect);
        return GetDeltaSize(element);
    }

    public static float[]? GetRectTransformRect(WidgetAddress element) => element.Rect?.Rect is { } rect ? [rect.X, rect.Y, rect.Width, rect.Height] : null;

    public static void SetPivot(int pid, int compid, float x, float y) => new WidgetAddress(pid, compid).Rect?.Pivot = new Vector2(x, y);

    /// <summary>Despite the name, this sets the pivot of an element in a part of the panel.</summary>
    public static void SetAnchor(int pid, int subpid, int compid, float x, float y) => new WidgetAddress(pid, subpid, compid).Rect?.Pivot = new Vector2(x, y);

    public static void SetAnchor(WidgetAddress element, float min_x, float min_y, float max_x, float max_y)
    {
        if (element.Rect is { } rect)
            (rect.AnchorMin, rect.AnchorMax) = (new Vector2(min_x, min_y), new Vector2(max_x, max_y));
    }

    public static void GetAnchor(WidgetAddress element, out float min_x, out float min_y, out float max_x, out float max_y) =>
        (min_x, min_y, max_x, max_y) = element.Rect is { AnchorMin: var min, AnchorMax: var max } ? (min.X, min.Y, max.X, max.Y) : default;

    /// <summary>Shows an icon that ignores the pointer, and places the element relative to the upper left corner of its parent.</summary>
    public static void SetPivotAndAlignmentIcon2(
        WidgetAddress element, int icon_id, string? icon, float pivot_x, float pivot_y, float size_x, float size_y, float offset_x, float offset_y)
    {
        if (element.Rect is not { } rect || element.Panel!.GetRenderTextureAtlasIconById(icon_id) is not { } picture)
            return;
        picture.SetIcon(icon);
        picture.SetRaycastTarget(false);
        rect.Place(Vector2.UnitY, new Vector2(pivot_x, pivot_y), new Vector2(offset_x, offset_y), new Vector2(size_x, size_y));
    }

    public static void ChangeParent(int pid, int compid, int parentComId) =>
        Adopt(new WidgetAddress(pid, parentComId).Rect, new WidgetAddress(pid, compid).Rect, keepWorldPlace: true);

    /// <summary>The element is in a part of the panel, the new parent in the panel itself.</summary>
    public static void ChangeParent(int pid, int subpid, int compid, int parentComId) =>
        Adopt(new WidgetAddress(pid, parentComId).Rect, new WidgetAddress(pid, subpid, compid).Rect, keepWorldPlace: true);

    /// <summary>The new parent is given by its name or path and can be anywhere in the scene.</summary>
    public static void SetParent(WidgetAddress element, string? tran) =>
        Adopt(string.IsNullOrEmpty(tran) ? null : SceneObject.Find(tran)?.Transform as RectTransform, element.Rect, keepWorldPlace: false);

    /// <summary>Moves a whole part of the panel below another element of the panel.</summary>
    public static void SetControlLuaParent(int pid, int subpid, int compid) =>
        Adopt(new WidgetAddress(pid, compid).Rect, new PanelAddress(pid, subpid).Behaviour?.Transform, keepWorldPlace: true);

    /// <summary>Moves an element directly after another one in the order of their parent's children.</summary>
    public static void NextSibling(int pid, int subpid, int compid, int siblingSubId, int siblingComPid)
    {
        var (moved, sibling) = (new WidgetAddress(pid, subpid, compid).Rect, new WidgetAddress(pid, siblingSubId, siblingComPid).Rect);
        if (moved != null && sibling != null && moved.Parent == sibling.Parent)
            moved.SiblingIndex = sibling.SiblingIndex + (moved.SiblingIndex > sibling.SiblingIndex ? 1 : 0);
    }

    public static void SetSiblingIndex(WidgetAddress element, int index) => element.Rect?.SiblingIndex = index;

    public static void SetAsFirstSibling(WidgetAddress element) => element.Rect?.SetAsFirstSibling();

    public static void SetAsLastSibling(WidgetAddress element) => element.Rect?.SetAsLastSibling();

    public static Transform? GetComponentParent(WidgetAddress element) => element.Rect?.Parent;

    private static void Adopt(Transform? parent, Transform? child, bool keepWorldPlace)
    {
        if (parent != null)
            child?.SetParent(parent, keepWorldPlace);
    }
}
