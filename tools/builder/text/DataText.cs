/*
 * Stores authored values as a record with a class name, without creating an object of that class.
 * Describe announces class and name first, so that other assets can refer to them; Read then finds
 * the class again and lets FieldText fill the record.
 */
using Engine;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>Reads data objects: `data ClassName name { field: value … }`. Some types have their own word, such as `controller name { … }`.</summary>
internal sealed class DataText(string word = "data", Type? type = null) : AssetText
{
    public override string Word => word;

    public override AssetInfo Describe(SourceItem item, TextBundle into)
    {
        // A fixed type leaves only the name in the header; otherwise the first word is the class,
        // as in `data ClassName name`.
        if (item.Words.Length != (type == null ? 2 : 1))
            throw item.Mistake(type == null ? "data needs a class and a name" : $"\"{word}\" needs one name");
        return new("data", FindClass(item).FullName!, item.Words[^1]);
    }

    public override void Read(SourceItem item, TextBundle into)
    {
        var made = FindClass(item);
        var record = new DataRecord { ClassName = made.FullName! };
        new FieldText(new AssetReferences(into)).AddFields(record, made, item.Value.TakeBlock());
        into.Writer.AddData(item.Words[^1], record);
    }

    private Type FindClass(SourceItem item)
        => type ?? ContentClasses.FindByShortName(item.Words[0]).FirstOrDefault(typeof(Asset).IsAssignableFrom) ?? throw item.Mistake($"there is no data class \"{item.Words[0]}\"");
}
