namespace Engine.Assets;

/// <summary>Enum values are stored by name, so that content stays correct when a value is inserted.</summary>
internal sealed class EnumField(Type type) : FieldType
{
    public override object Read(in DataValue value, AssetLinks links) => value.Kind switch
    {
        DataKind.Text when Enum.TryParse(type, value.AsText, out object? named) => named,
        DataKind.Int => Enum.ToObject(type, value.AsInt),
        _ => throw Unfit(value),
    };

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => DataValue.Of(value.ToString());
}
