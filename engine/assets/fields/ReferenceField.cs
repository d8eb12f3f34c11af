namespace Engine.Assets;

/// <summary>References to objects and components of the same tree, and to assets.</summary>
internal sealed class ReferenceField(Type type) : FieldType
{
    public override object? Read(in DataValue value, AssetLinks links)
    {
        EngineObject? found = value.Kind switch
        {
            DataKind.None => null,
            DataKind.Asset => links.FindAsset(value.AsAsset, type),
            DataKind.Object => links.FindObject(value.ObjectIndex),
            DataKind.Component => links.FindComponent(value.ObjectIndex, value.ComponentIndex),
            _ => throw Unfit(value),
        };
        if (found == null || type.IsInstanceOfType(found))
            return found;

        // If the field needs a component, the component of a referenced object is used, and the other way round.
        return found switch
        {
            SceneObject o when o.GetComponent(type) is { } component => component,
            Component c when type == typeof(SceneObject) => c.Owner,
            _ => throw new UnfitValueException($"can't be {found}"),
        };
    }

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => refer((EngineObject)value);
}
