namespace Tools.Builder.Text;

/// <summary>An item of an authored file: `key: value`, or `key words { items }`. Several blocks with the same key are the items of a list.</summary>
internal sealed record SourceItem(string Key, string[] Words, SourceValue Value)
{
    public SourceException Mistake(string what) => Value.Mistake(what);

    /// <summary>Returns the word after the key. There must be exactly one.</summary>
    public string TakeName() => Words is [var name] ? name : throw Mistake($"\"{Key}\" needs one name");
}
