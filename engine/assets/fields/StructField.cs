using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Assets;

/// <summary>All other structs. The values of the fields are stored as a list; a struct with a single field is stored as that field's value.</summary>
internal sealed class StructField(Type type) : FieldType
{
    private readonly FieldInfo[] _fields = FieldsOf(type);

    public override object Read(in DataValue value, AssetLinks links)
    {
        object made = RuntimeHelpers.GetUninitializedObject(type);
        if (_fields is [var only])
        {
            only.SetValue(made, Of(only.FieldType).Read(value, links));
            return made;
        }
        if (value.Kind != DataKind.List || value.AsList.Length != _fields.Length)
            throw Unfit(value);
        for (int i = 0; i < _fields.Length; i++)
            _fields[i].SetValue(made, Of(_fields[i].FieldType).Read(value.AsList[i], links));
        return made;
    }

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
    {
        var values = Array.ConvertAll(_fields, f => f.GetValue(value) is { } content ? Of(f.FieldType).Write(content, refer) : default);
        return values.Length == 1 ? values[0] : DataValue.Of(values);
    }
}
