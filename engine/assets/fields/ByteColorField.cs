/*
 * Stores a Color32 as four numbers by way of Color, and accepts exactly four when reading.
 */
namespace Engine.Assets;

internal sealed class ByteColorField : FieldType
{
    public override object Read(in DataValue value, AssetLinks links)
    {
        if (value.Kind != DataKind.Numbers || value.AsNumbers is not [var r, var g, var b, var a])
            throw Unfit(value);
        return new Color32(ToByte(r), ToByte(g), ToByte(b), ToByte(a));
    }

    /// <summary>
    /// Clamping comes first so that the cast can't overflow: 1.2 gives 255, and 0.5 gives 127.5,
    /// rounded to 128.
    /// </summary>
    private static byte ToByte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
    {
        Color color = (Color32)value;
        return DataValue.Of([color.R, color.G, color.B, color.A]);
    }
}
