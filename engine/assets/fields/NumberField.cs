/*
 * Converts bools, integers and floating-point numbers. Read narrows the stored long or double to
 * the primitive type of the field and refuses what would not fit; Write widens it again.
 */
using System.Globalization;

namespace Engine.Assets;

internal sealed class NumberField(Type type) : FieldType
{
    public override object Read(in DataValue value, AssetLinks links)
    {
        if (type == typeof(bool))
            return value.Kind == DataKind.Bool ? value.AsBool : throw Unfit(value);
        if (!value.IsNumber)
            throw Unfit(value);
        if (type == typeof(float))
            return (float)value.AsFloat;
        if (type == typeof(double))
            return value.AsFloat;
        // From here on only integers are left. A stored 2.0 is refused for an int field, not
        // rounded.
        if (value.Kind != DataKind.Int)
            throw Unfit(value);
        // 3000000000 becomes negative when cast to int, so the comparison fails and ChangeType
        // below raises the overflow that ends as an unfit value.
        if (type == typeof(int) && value.AsInt == (int)value.AsInt)
            return (int)value.AsInt;
        try
        {
            // The bits of large unsigned numbers are stored unchanged in a signed number.
            return type == typeof(ulong) ? (ulong)value.AsInt : Convert.ChangeType(value.AsInt, type, CultureInfo.InvariantCulture);
        }
        catch (OverflowException)
        {
            throw Unfit(value);
        }
    }

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => value switch
    {
        bool b => DataValue.Of(b),
        float f => DataValue.Of((double)f),
        double d => DataValue.Of(d),
        ulong u => DataValue.Of((long)u),
        _ => DataValue.Of(Convert.ToInt64(value, CultureInfo.InvariantCulture)),
    };
}
