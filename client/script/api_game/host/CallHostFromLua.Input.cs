/*
 * Answers questions of scripts about the mouse and keyboard, and changes the input state held by
 * CustomManager. The GetMousePosition overloads with a component id find the panel and leave the
 * conversion to PointIn, which returns null if the panel, the component or the point is missing.
 * The overload without parameters works out a tooltip position on the main canvas instead.
 */
using System.Numerics;
using Engine.UI;
using Engine.Window;
using static Client.Script.GameApi;

namespace Client.Script;

// Mouse and keyboard.
public sealed partial class CallHostFromLua
{
    private const string MainCanvas = "Canvas1";
    /// <summary>
    /// The gap between pointer and tip is one eleventh of the canvas in each direction, so 100 on a
    /// canvas 1100 wide.
    /// </summary>
    private const float TipGapsPerCanvas = 11;
    private const float TipMargin = 50;

    public static float[]? GetMousePosition(int pid, int compid)
        => PointIn(PanelCoreManager.GetLuaBehaviourByID(pid), compid, Input.MousePosition);

    public static float[]? GetMousePosition(int pid, int subpid, int compid)
        => PointIn(PanelCoreManager.GetLuaBehaviourByID(pid)?.GetControlLuaBehaviourByID(subpid), compid, Input.MousePosition);

    /// <summary>
    /// Converts the given screen point instead of the pointer; z plays no part.
    /// </summary>
    public static float[]? GetMousePosition(int pid, int compid, int x, int y, int z)
        => PointIn(PanelCoreManager.GetLuaBehaviourByID(pid), compid, new Vector2(x, y));

    /// <summary>Returns a position for a tooltip on the main canvas: to the lower right of the pointer, but within the screen.</summary>
    public static float[]? GetMousePosition()
    {
        if (SceneObject.Find(MainCanvas)?.Transform is not RectTransform canvas)
            return null;
        canvas.TryGetLocalPoint(Input.MousePosition, YuloCamera.uiCamera, out var pointer);
        var (width, height) = (canvas.Rect.Width, canvas.Rect.Height);
        // The local origin is taken as the middle of the canvas with y pointing up, so the edges
        // lie half a size away.
        float right = width * 0.5f;
        float bottom = height * -0.5f;
        var tip = pointer + new Vector2(width, -height) / TipGapsPerCanvas;
        // The tip only moves right and down, so only those two edges are checked. With a width of
        // 1100 the right edge is 550: a pointer at 500 gives 600, which becomes 500, while one at
        // 400 gives 500 and stays.
        return [tip.X > right ? right - TipMargin : tip.X, tip.Y < bottom ? bottom + TipMargin : tip.Y];
    }

    public static void SetCustomInputState(int inputState) => CustomManager.GetInstance().EnterState((EInputState)inputState);

    public static void ResetCustomInput() => CustomManager.GetInstance().ResetCustomInput();

    public static void SetMoveActive(bool canMove) => CustomManager.GetInstance().customKeyInput?.canMove = canMove;

    public static bool isKeyShift() => Input.IsDown(KeyCode.LeftShift) || Input.IsDown(KeyCode.RightShift);

    public static bool isKeyCtrl() => Input.IsDown(KeyCode.LeftControl) || Input.IsDown(KeyCode.RightControl);

    public static bool InputGetKeyDown(int code) => Input.WentDown((KeyCode)code);

    /// <summary>
    /// A selected but inactive object does not count, and the name must match exactly.
    /// </summary>
    public static bool EventSelectIs(string? name) => EventSystem.Selected.OrNull() is { IsActive: true } selected && selected.Name == name;

    // These do nothing. Scripts still call them.
    public static void StartSetPcCustomKey(int customEvent) { }

    public static void ResetPcCustomKey() { }

    public static void EndSetPcCustomKey(bool isCancel) { }

    // The point is in the plane of the element, so that whatever a script places there is visible.
    private static float[]? PointIn(LuaBehaviour? panel, int compid, Vector2 onScreen)
        => panel?.GetRectTransformById(compid) is { } widget && UIPointer.TryGetLocalPoint(onScreen, widget, out var point)
            ? TableOf(new Vector3(point, 0))
            : null;
}
