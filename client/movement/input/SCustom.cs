using Engine.Window;

namespace Client.Movement;

/// <summary>A key chord. Each modifier is none, or the left or the right key of its kind.</summary>
public readonly record struct SCustom(KeyCode Key, KeyCode Ctrl = KeyCode.None, KeyCode Alt = KeyCode.None, KeyCode Shift = KeyCode.None)
{
    public bool HasModifiers => !HasExactly(KeyCode.None, KeyCode.None, KeyCode.None);

    /// <summary>It counts as pressed whenever its modifiers are held.</summary>
    public bool IsModifiersOnly => Key == KeyCode.None && HasModifiers;

    /// <summary>False for stored numbers that stand for no key.</summary>
    public bool CanBePressed
        => (IsModifiersOnly || (Key != KeyCode.None && Enum.IsDefined(Key)))
            && Ctrl is KeyCode.None or KeyCode.LeftControl or KeyCode.RightControl
            && Alt is KeyCode.None or KeyCode.LeftAlt or KeyCode.RightAlt
            && Shift is KeyCode.None or KeyCode.LeftShift or KeyCode.RightShift;

    public bool HasExactly(KeyCode ctrl, KeyCode alt, KeyCode shift) => Ctrl == ctrl && Alt == alt && Shift == shift;
}
