namespace Tools.Builder.Text;

/// <summary>
/// One item of an authored file: `key: value`, or `key words { items }`. Blocks of the same key in a row are the items of a list.
/// </summary>
internal sealed record SourceItem(string Key, string[] Words, SourceValue Value)
{
    public SourceException Mistake(string what) => Value.Mistake(what);

    /// <summary>The one word after the key.</summary>
    public string TakeName() => Words is [var name] ? name : throw Mistake($"\"{Key}\" needs one name");
}
