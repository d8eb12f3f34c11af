using System.Reflection;

namespace Engine.Assets;

/// <summary>Sets the authored fields of an object from data, and reads them for writing. The fields are identified by name.</summary>
internal static class AuthoredFields
{
    /// <summary>A value that doesn't fit is logged, and the field keeps its default value.</summary>
    public static void Fill(object target, DataRecord record, AssetLinks links)
    {
        var rules = AuthoredClass.Of(target.GetType());
        foreach (var (name, value) in record.Fields)
        {
            links.Enter(name);
            try
            {
                if (rules.FindField(name) is { } field)
                    FillOne(target, field, value, links);
                else
                    links.Complain("is left out: the class has no authored field of that name");
            }
            catch (UnfitValueException e)
            {
                links.Complain($"keeps its default: it {e.Message}");
            }
            links.Leave();
        }
    }

    private static void FillOne(object target, FieldInfo field, in DataValue value, AssetLinks links)
    {
        var type = FieldType.Of(field.FieldType);
        if (!IsFilledInPlace(field))
            field.SetValue(target, type.Read(value, links));
        else if (field.GetValue(target) is { } existing)
            type.Fill(existing, value, links);
    }

    private static bool IsFilledInPlace(FieldInfo field) => field.IsInitOnly || typeof(IFilledInPlace).IsAssignableFrom(field.FieldType);

    /// <summary>Reads all authored fields of an object.</summary>
    public static DataRecord Read(object source, Func<EngineObject, DataValue> refer, string className = "")
    {
        var record = new DataRecord { ClassName = className };
        foreach (var field in AuthoredClass.Of(source.GetType()).Fields)
            if (field.GetValue(source) is { } value)
                record.Add(AuthoredClass.NameOf(field), FieldType.Of(field.FieldType).Write(value, refer));
            else
                record.Add(AuthoredClass.NameOf(field), default);
        return record;
    }
}
