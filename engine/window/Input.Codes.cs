using System.Numerics;

namespace Engine.Window;

// The part for keys and buttons by their key codes, and for axes.
public static partial class Input
{
    private const float AxisUnitsPerPixel = 0.03f;

    // A key code and the corresponding key have the same name.
    private static readonly Dictionary<KeyCode, Key> s_keysByCode = Enum.GetValues<KeyCode>()
        .ToDictionary(code => code, code => Enum.TryParse(code.ToString(), out Key key) ? key : Key.None);

    /// <summary>True while any key or mouse button is held.</summary>
    public static bool IsAnythingDown => s_down.AsSpan().Contains(true) || s_mouseDown.AsSpan().Contains(true);

    /// <summary>The mouse movement of this frame, in the units for turning cameras. It also works while the cursor is locked.</summary>
    public static Vector2 MouseAxes => MouseMove * AxisUnitsPerPixel;

    /// <summary>The direction of the arrow keys and W, A, S, D: x to the right and y forward, each -1, 0 or 1.</summary>
    public static Vector2 MoveAxes => new(Held(Key.Right, Key.D) - Held(Key.Left, Key.A), Held(Key.Up, Key.W) - Held(Key.Down, Key.S));

    /// <summary>Returns false for a number that isn't a key code.</summary>
    public static bool IsDown(KeyCode code) => Read(code, s_down, s_mouseDown);

    public static bool WentDown(KeyCode code) => Read(code, s_wentDown, s_mouseWentDown);

    public static bool WentUp(KeyCode code) => Read(code, s_wentUp, s_mouseWentUp);

    private static int Held(Key one, Key other) => IsDown(one) || IsDown(other) ? 1 : 0;

    private static bool Read(KeyCode code, bool[] keys, bool[] buttons)
    {
        if (code is >= KeyCode.Mouse0 and <= KeyCode.Mouse4)
            return buttons[code - KeyCode.Mouse0];
        return s_keysByCode.TryGetValue(code, out var key) && key != Key.None && keys[(int)key];
    }
}
