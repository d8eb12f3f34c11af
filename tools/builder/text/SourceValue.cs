using System.Globalization;

namespace Tools.Builder.Text;

/// <summary>A value in an authored file: a word, a quoted text, a list in brackets or a block in braces.</summary>
internal sealed class SourceValue
{
    public required string File { get; init; }
    public required int Line { get; init; }

    /// <summary>The word or text. Null for lists and blocks.</summary>
    public string? Text { get; init; }
    public bool IsQuoted { get; init; }
    public IReadOnlyList<SourceValue>? List { get; init; }
    public IReadOnlyList<SourceItem>? Block { get; init; }

    public SourceException Mistake(string what) => new(File, Line, what);

    /// <summary>Returns the word or text. Throws for lists and blocks.</summary>
    public string Take(string what) => Text ?? throw Mistake($"{what} is missing");

    public double TakeNumber()
        => double.TryParse(Text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && !IsQuoted ? number : throw Mistake($"{this} is no number");

    public IReadOnlyList<SourceItem> TakeBlock() => Block ?? throw Mistake($"{this} stands where '{{' is needed");

    public override string ToString() => Text != null ? $"\"{Text}\"" : List != null ? "a list" : "a block";
}
