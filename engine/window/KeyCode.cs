namespace Engine.Window;

/// <summary>
/// A key or mouse button by the number that key bindings and scripts use. For keys that type a character, it is the character's code.
/// </summary>
public enum KeyCode
{
    None = 0,
    Backspace = 8, Tab = 9, Enter = 13, Pause = 19, Escape = 27, Space = 32, Quote = 39,
    Comma = 44, Minus, Period, Slash,
    Digit0 = 48, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Semicolon = 59, Equals = 61, LeftBracket = 91, Backslash, RightBracket, Backquote = 96,
    A = 97, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Delete = 127,
    Pad0 = 256, Pad1, Pad2, Pad3, Pad4, Pad5, Pad6, Pad7, Pad8, Pad9, PadPeriod, PadDivide, PadMultiply, PadMinus, PadPlus, PadEnter,
    Up = 273, Down, Right, Left, Insert, Home, End, PageUp, PageDown,
    F1 = 282, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    NumLock = 300, CapsLock, ScrollLock, RightShift, LeftShift, RightControl, LeftControl, RightAlt, LeftAlt, RightSuper, LeftSuper,
    PrintScreen = 316, Menu = 319,

    /// <summary>Left, right and middle mouse button, then the side buttons.</summary>
    Mouse0 = 323, Mouse1, Mouse2, Mouse3, Mouse4
}
