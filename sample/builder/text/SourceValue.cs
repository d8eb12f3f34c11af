using System.Globalization;
using Sample.Builder.Tables;

namespace Sample.Builder.Text;

/// <summary>A value in an authored file: a word, a text in quotes, a list in brackets or items in braces.</summary>
internal sealed class SourceValue
{
    public required string File { get; init; }
    public required int Line { get; init; }

    /// <summary>The word or text; null for lists and blocks.</summary>
    public string? Text { get; init; }
    public bool IsQuoted { get; init; }
    public IReadOnlyList<SourceValue>? List { get; init; }
    public IReadOnlyList<SourceItem>? Block { get; init; }

    public TableException Mistake(string what) => new(File, Line, what);

    /// <summary>The word or text; anything else is a mistake.</summary>
    public string Take(string what) => Text ?? throw Mistake($"{what} is missing");

    public double TakeNumber()
        => double.TryParse(Text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && !IsQuoted ? number : throw Mistake($"{this} is no number");

    public IReadOnlyList<SourceItem> TakeBlock() => Block ?? throw Mistake($"{this} stands where '{{' is needed");

    public override string ToString() => Text != null ? $"\"{Text}\"" : List != null ? "a list" : "a block";
}

/// <summary>
/// One item of an authored file: `key: value`, or `key words { items }`. Blocks of the same key in a row are the items of a list.
/// </summary>
internal sealed record SourceItem(string Key, string[] Words, SourceValue Value)
{
    public TableException Mistake(string what) => Value.Mistake(what);

    /// <summary>The one word after the key.</summary>
    public string TakeName() => Words is [var name] ? name : throw Mistake($"\"{Key}\" needs one name");
}
