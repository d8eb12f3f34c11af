/*
 * Passes strings through unchanged, reads a missing value as null and refuses values of other
 * kinds.
 */
namespace Engine.Assets;

internal sealed class TextField : FieldType
{
    public override object? Read(in DataValue value, AssetLinks links) => value.Kind switch
    {
        DataKind.None => null,
        DataKind.Text => value.AsText,
        _ => throw Unfit(value),
    };

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => DataValue.Of((string)value);
}
