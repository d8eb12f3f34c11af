/*
 * Stores a signal as the list of its bound calls, using the field type of that list. Read refuses,
 * because a signal can only be filled in place, on an object its owner made.
 */
namespace Engine.Assets;

/// <summary>The method calls that content connects to a signal.</summary>
internal sealed class SignalField : FieldType
{
    public override object Read(in DataValue value, AssetLinks links) => throw new UnfitValueException("must exist on its component to be filled");

    public override void Fill(object existing, in DataValue value, AssetLinks links)
        => Of(typeof(List<BoundCall>)).Fill(((IHoldsBoundCalls)existing).Bound, value, links);

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
        => Of(typeof(List<BoundCall>)).Write(((IHoldsBoundCalls)value).Bound, refer);
}
