namespace Engine.Assets;

/// <summary>A type that content can't hold. Its fields keep their defaults.</summary>
internal sealed class UnknownField(Type type) : FieldType
{
    public override object Read(in DataValue value, AssetLinks links) => throw new UnfitValueException($"is a {type.Name}, which content can't hold");

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => throw new NotSupportedException($"Content can't hold a {type}");
}
