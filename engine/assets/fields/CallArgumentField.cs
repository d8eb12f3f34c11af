/*
 * Converts call arguments to and from stored values; DataValue.Of shares ToValue, so both routes
 * store an argument alike.
 */
namespace Engine.Assets;

internal sealed class CallArgumentField : FieldType
{
    public override object Read(in DataValue value, AssetLinks links) => Fit(value) ?? throw Unfit(value);

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => ToValue((CallArgument)value);

    /// <summary>
    /// Null means the kind doesn't fit, and Read then throws. Nothing stored is a valid empty
    /// argument, hence the typed default: a bare one would become null here.
    /// </summary>
    public static CallArgument? Fit(in DataValue value) => value.Kind switch
    {
        DataKind.None => default(CallArgument),
        DataKind.Bool => value.AsBool,
        DataKind.Int => (int)value.AsInt,
        DataKind.Float => (float)value.AsFloat,
        DataKind.Text => value.AsText,
        _ => (CallArgument?)null,
    };

    public static DataValue ToValue(CallArgument argument) => argument.Kind switch
    {
        CallArgumentKind.Bool => DataValue.Of(argument.AsBool),
        CallArgumentKind.Int => DataValue.Of((long)argument.AsInt),
        CallArgumentKind.Float => DataValue.Of((double)argument.AsFloat),
        CallArgumentKind.Text => DataValue.Of(argument.AsText),
        _ => default,
    };
}
