/*
 * Converts nested objects by way of AuthoredFields. Read creates the object, possibly of a derived
 * class named in the record, and fills it; Fill uses an object that exists already and ignores the
 * class name.
 */
namespace Engine.Assets;

/// <summary>Nested records, that is objects of classes marked as authored.</summary>
internal sealed class RecordField(Type type) : FieldType
{
    public override object? Read(in DataValue value, AssetLinks links)
    {
        if (value.Kind == DataKind.None && !type.IsValueType)
            return null;
        if (value.Kind != DataKind.Record)
            throw Unfit(value);

        var record = value.AsRecord;
        // An empty class name stands for the declared type, as Write stores it. A name is looked
        // up and must give a concrete class that fits the field.
        var made = record.ClassName.Length == 0 ? type : ContentClasses.Find(record.ClassName);
        if (made == null || !type.IsAssignableFrom(made) || made.IsAbstract)
            throw new UnfitValueException($"can't be a {record.ClassName}");
        object target = made.IsValueType ? Activator.CreateInstance(made)! : ContentClasses.Create(made);
        AuthoredFields.Fill(target, record, links);
        return target;
    }

    public override void Fill(object existing, in DataValue value, AssetLinks links)
    {
        if (value.Kind != DataKind.Record)
            throw Unfit(value);
        AuthoredFields.Fill(existing, value.AsRecord, links);
    }

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
        => DataValue.Of(AuthoredFields.Read(value, refer, value.GetType() == type ? "" : value.GetType().FullName!));
}
