/*
 * Passes a curve through as it is; nothing stored reads as null, and any other kind is refused.
 */
namespace Engine.Assets;

internal sealed class CurveField : FieldType
{
    public override object? Read(in DataValue value, AssetLinks links) => value.Kind switch
    {
        DataKind.None => null,
        DataKind.Curve => value.AsCurve,
        _ => throw Unfit(value),
    };

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => DataValue.Of((Curve)value);
}
