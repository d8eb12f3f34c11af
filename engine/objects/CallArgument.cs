/*
 * Carries one bool, int, float or text to a method that is called by name. Bools and numbers share
 * one double, which holds every int and float exactly.
 */
namespace Engine;

/// <summary>
/// CallableMethods builds a property name from these names, so Int needs AsInt and Text needs
/// AsText.
/// </summary>
public enum CallArgumentKind : byte
{
    None,
    Bool,
    Int,
    Float,
    Text,
}

/// <summary>The argument of a method that is called by name.</summary>
public readonly struct CallArgument
{
    private readonly double _number;
    private readonly string? _text;

    private CallArgument(CallArgumentKind kind, double number, string? text)
    {
        Kind = kind;
        _number = number;
        _text = text;
    }

    public CallArgumentKind Kind { get; }

    public bool AsBool => _number != 0;
    /// <summary>
    /// Cuts off the fraction: 2.9 becomes 2 and -2.9 becomes -2.
    /// </summary>
    public int AsInt => (int)_number;
    public float AsFloat => (float)_number;
    public string AsText => _text ?? "";

    public static implicit operator CallArgument(bool value) => new(CallArgumentKind.Bool, value ? 1 : 0, null);
    public static implicit operator CallArgument(int value) => new(CallArgumentKind.Int, value, null);
    public static implicit operator CallArgument(float value) => new(CallArgumentKind.Float, value, null);
    public static implicit operator CallArgument(string value) => new(CallArgumentKind.Text, 0, value);
}
