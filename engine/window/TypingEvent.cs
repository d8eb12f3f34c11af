namespace Engine.Window;

[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4, Super = 8 }

public enum TypingKind
{
    /// <summary>A key was pressed or repeats. For moving the caret and editing.</summary>
    Key,

    /// <summary>Finished text to insert.</summary>
    Text,

    /// <summary>Unfinished text from an input method. Empty if the input was cancelled.</summary>
    Composing
}

/// <summary>Input for a text field. A field reads these in the order in which they were typed.</summary>
/// <param name="Key">For letters, the key of this letter and not the place on the keyboard, so that Ctrl+C is where the player's layout has it.</param>
public readonly record struct TypingEvent(TypingKind Kind, string Text, Key Key, KeyModifiers Modifiers, int CaretStart, int SelectionLength);
