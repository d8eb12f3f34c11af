/*
 * Reads and writes the transform of an element that a script names by its address, and converts
 * between screen, scene and element coordinates. Each method first resolves the address to a
 * RectTransform; setters do nothing when there is none. Getters pass their vector through
 * NumbersOf, which turns it into an array of two or three numbers for the script. Paths end in
 * MoveAlong, and map markers get their follower component from MapMarkerAt.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>
/// Positions, rotations and scales of elements, and the markers on the map. Angles are in degrees. For a missing element the methods return nil.
/// </summary>
public partial class PanelManager
{
    private const int LinearPathEase = 1;

    public static void SetLocalScale(WidgetAddress element, float x, float y, float z) => element.Rect?.LocalScale = new Vector3(x, y, z);

    public static float[]? GetLocalScale(WidgetAddress element) => NumbersOf(element.Rect?.LocalScale);

    /// <summary>
    /// Sets the angles relative to the parent, so GetLocalRotation gives back the same rotation
    /// only while the parents aren't rotated.
    /// </summary>
    public static void SetLocalRotation(WidgetAddress element, float x, float y, float z) => element.Rect?.LocalEulerAngles = new Vector3(x, y, z);

    /// <summary>Despite the name, these are the angles in the world.</summary>
    public static float[]? GetLocalRotation(WidgetAddress element) => NumbersOf(element.Rect?.EulerAngles);

    /// <summary>x and y are relative to the element's anchors.</summary>
    public static void SetLocalPosition(WidgetAddress element, float x, float y, float z)
    {
        if (element.Rect is not { } rect)
            return;
        // AnchoredPosition has no depth, so z goes in through LocalPosition, with its old x and y.
        // The anchored x and y are written afterwards and decide the final place.
        rect.LocalPosition = rect.LocalPosition.WithZ(z);
        rect.AnchoredPosition = new Vector2(x, y);
    }

    /// <summary>
    /// Keeps y. The right side is evaluated only when the element exists, so reading element.Rect
    /// there again needs no check of its own.
    /// </summary>
    public static void SetLocalPosX(WidgetAddress element, float x) => element.Rect?.AnchoredPosition = element.Rect.AnchoredPosition with { X = x };

    public static void SetLocalPosY(WidgetAddress element, float y) => element.Rect?.AnchoredPosition = element.Rect.AnchoredPosition with { Y = y };

    /// <summary>
    /// Here x and y come from LocalPosition, not from the anchors. To save a place and restore it
    /// with SetLocalPosition, read it with GetArchoredPosition.
    /// </summary>
    public static float[]? GetLocalPosition(WidgetAddress element) => NumbersOf(element.Rect?.LocalPosition);

    /// <summary>
    /// Mixes the anchored x and y with the local z, the same three values that SetLocalPosition
    /// writes.
    /// </summary>
    public static float[]? GetArchoredPosition(WidgetAddress element) =>
        element.Rect is { } rect ? [rect.AnchoredPosition.X, rect.AnchoredPosition.Y, rect.LocalPosition.Z] : null;

    public static void SetPosition(WidgetAddress element, float x, float y, float z) => element.Rect?.Position = new Vector3(x, y, z);

    public static float[]? GetPosition(WidgetAddress element) => NumbersOf(element.Rect?.Position);

    public static void SetScreenPosition(WidgetAddress element, float x, float y, float z)
    {
        // The element keeps its depth, because the canvas isn't at depth 0.
        if (element.Rect is { } rect && UIPointer.TryGetWorldPoint(new Vector2(x, y), rect, out var place))
            rect.Position = place;
    }

    /// <summary>
    /// Also null when there is no UI camera.
    /// </summary>
    public static float[]? GetScreenPosition(WidgetAddress element) =>
        element.Rect is { } rect ? NumbersOf(YuloCamera.uiCamera.OrNull()?.WorldToScreen(rect.Position)) : null;

    /// <summary>Moves the element over a position in the scene.</summary>
    public static void SetPositionByScenePos(WidgetAddress element, float x, float y, float z)
    {
        // The scene position is seen through the main camera. When no matching point is found, the
        // element stays where it is.
        if (element.Rect is { } rect && UIPointer.TryGetWorldPoint(new Vector3(x, y, z), Camera.Main, rect, out var place))
            rect.Position = place;
    }

    public static float[]? InverseScreenTransformPoint(WidgetAddress element, float x, float y) =>
        element.Rect is { } rect && UIPointer.TryGetLocalPoint(new Vector2(x, y), rect, out var point) ? NumbersOf(point) : null;

    /// <summary>
    /// The point is taken at world depth 0, and only x and y of the result are returned.
    /// </summary>
    public static float[]? InverseWorldTransformPoint(WidgetAddress element, float x, float y) =>
        NumbersOf(element.Rect?.InverseTransformPoint(new Vector3(x, y, 0)).XY());

    /// <summary>
    /// Moves the element at constant speed from its current position through the given points. They are written as "x,y,z" and separated by ":".
    /// </summary>
    public static void DOLocalPath(WidgetAddress element, string? vector3Str, float during, ScriptFunction? func = null) =>
        MoveAlong(element.Rect, vector3Str, during, func);

    public static void DOLocalPath(LuaBehaviour? behaviour, int compid, string? vector3Str, float during, ScriptFunction? func = null) =>
        MoveAlong(behaviour?.GetRectTransformById(compid), vector3Str, during, func);

    /// <summary>
    /// The values go into static fields, so they belong to no single panel object and stay until
    /// the next call.
    /// </summary>
    public static void SetUIMapScalling(float scallingWidth, float scallingHeight, float offsetWidth, float offsetHeight)
    {
        (UIHudMapPanel.s_MapScallingWidth, UIHudMapPanel.s_MapScallingHeight) = (scallingWidth, scallingHeight);
        (UIHudMapPanel.s_MapOffsetWidth, UIHudMapPanel.s_MapOffsetHeight) = (offsetWidth, offsetHeight);
    }

    public static void SetUIMapInfo(WidgetAddress marker, int entity_id) => MapMarkerAt(marker)?.SetInfo(entity_id);

    public static void SetClientUIMapInfo(WidgetAddress marker, int entity_id) => MapMarkerAt(marker)?.SetClientInfo(entity_id);

    /// <summary>
    /// Adds the follower on first use and finds the same one later, so setting a marker again
    /// doesn't add a second. It is also switched on again in case it was disabled.
    /// </summary>
    private static UIMapInfoUpdate? MapMarkerAt(WidgetAddress marker)
    {
        var follower = marker.Object?.GetOrAddComponent<UIMapInfoUpdate>();
        follower?.Enabled = true;
        return follower;
    }

    private static void MoveAlong(RectTransform? rect, string? points, float seconds, ScriptFunction? func)
    {
        // Without an element or points nothing moves, and func isn't called either.
        if (rect == null || string.IsNullOrEmpty(points))
            return;
        // The path starts at the current place: from 0,0,0 the text "1,2,0:5,2,0" gives three
        // points. A field that can't be parsed becomes 0,0,0 and isn't skipped, so the element
        // passes through its local origin.
        Vector3[] path = [rect.LocalPosition, .. points.Split(':').Select(text => TypeParser.ParseVector3(text, out var point) ? point : default)];
        Tweens.Path(path, seconds, place => rect.LocalPosition = place).Ease(LinearPathEase).For(rect).OnComplete(() => func?.Call().Run());
    }

    /// <summary>
    /// Null stays null, which lets the getters chain with ?. and still return nil for a missing
    /// element.
    /// </summary>
    private static float[]? NumbersOf(Vector3? vector) => vector is { } v ? [v.X, v.Y, v.Z] : null;

    private static float[]? NumbersOf(Vector2? vector) => vector is { } v ? [v.X, v.Y] : null;
}
