/*
 * Turns a `data` item into a record in a bundle. Describe gives the asset's class and name, and
 * Read fills the record from the item's block. Both find the class by its short name, and
 * AssetReferences resolves the fields' references to assets.
 */
using Engine;
using Engine.Assets;

namespace Sample.Builder.Text;

/// <summary>`data ClassName name { field: value … }`</summary>
internal sealed class DataText : AssetText
{
    public override string Word => "data";

    public override AssetInfo Describe(SourceItem item, TextBundle into)
        => item.Words is [_, var name] ? new(Word, FindClass(item).FullName!, name) : throw item.Mistake("data needs a class and a name");

    /// <summary>
    /// Takes the second word unchecked, so the item must have the two-word form that Describe
    /// demands.
    /// </summary>
    public override void Read(SourceItem item, TextBundle into)
    {
        var type = FindClass(item);
        var record = new DataRecord { ClassName = type.FullName! };
        new FieldText(new AssetReferences(into)).AddFields(record, type, item.Value.TakeBlock());
        into.Writer.AddData(item.Words[1], record);
    }

    /// <summary>
    /// Classes with this short name that don't derive from Asset are skipped, and the first that
    /// fits is used.
    /// </summary>
    private static Type FindClass(SourceItem item)
        => ContentClasses.FindByShortName(item.Words[0]).FirstOrDefault(typeof(Asset).IsAssignableFrom) ?? throw item.Mistake($"there is no data class \"{item.Words[0]}\"");
}

/// <summary>References from assets that hold no objects: to other assets only.</summary>
internal sealed class AssetReferences(TextBundle bundle) : ISourceReferences
{
    public DataValue Find(Type type, string reference, SourceValue at) => DataValue.Of(bundle.FindAsset(type, reference, at));

    public DataRecord Complete(DataRecord boundCall, SourceValue at) => throw at.Mistake("calls can only be bound in templates and scenes");
}
