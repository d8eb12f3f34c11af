namespace Engine.Assets;

/// <summary>For types that can't be stored. Such fields keep their default values.</summary>
internal sealed class UnknownField(Type type) : FieldType
{
    public override object Read(in DataValue value, AssetLinks links) => throw new UnfitValueException($"is a {type.Name}, which content can't hold");

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => throw new NotSupportedException($"Content can't hold a {type}");
}
