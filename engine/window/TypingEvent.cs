namespace Engine.Window;

[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4, Super = 8 }

public enum TypingKind
{
    /// <summary>A key went down or repeats; for the caret and editing keys.</summary>
    Key,

    /// <summary>Finished text to insert.</summary>
    Text,

    /// <summary>Text that the input method is still composing; empty when it gave up.</summary>
    Composing
}

/// <summary>What a text field reads in a frame, in the order in which it was typed.</summary>
public readonly record struct TypingEvent(TypingKind Kind, string Text, Key Key, KeyModifiers Modifiers, int CaretStart, int SelectionLength);
