using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Assets;

/// <summary>Converts values of one type between their stored form and the type of a field. There is one object for each type.</summary>
internal abstract class FieldType
{
    private static readonly ConcurrentDictionary<Type, FieldType> s_types = new();

    /// <summary>Converts a stored value. Throws <see cref="UnfitValueException"/> when that is impossible.</summary>
    public abstract object? Read(in DataValue value, AssetLinks links);

    /// <param name="refer">Returns how a reference to an object, component or asset is stored.</param>
    public abstract DataValue Write(object value, Func<EngineObject, DataValue> refer);

    /// <summary>Sets the content of an existing object, for fields whose object is created by its owner.</summary>
    public virtual void Fill(object existing, in DataValue value, AssetLinks links) => throw Unfit(value);

    protected static UnfitValueException Unfit(in DataValue value) => new($"can't be {value}");

    public static FieldType Of(Type type) => s_types.GetOrAdd(type, Choose);

    private static FieldType Choose(Type type)
    {
        if (type == typeof(string))
            return new TextField();
        if (type == typeof(Curve))
            return new CurveField();
        if (type == typeof(CallArgument))
            return new CallArgumentField();
        if (type == typeof(Color32))
            return new ByteColorField();
        if (type.IsEnum)
            return new EnumField(type);
        if (type.IsPrimitive)
            return new NumberField(type);
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Of(inner);
        if (typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface)
            return new ReferenceField(type);
        if (typeof(IHoldsBoundCalls).IsAssignableFrom(type))
            return new SignalField();
        if (type.IsArray)
            return new ListField(type, type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return new ListField(type, type.GetGenericArguments()[0]);
        if (type.IsDefined(typeof(AuthoredAttribute), inherit: false))
            return new RecordField(type);
        if (IsAllFloats(type))
            return (FieldType)Activator.CreateInstance(typeof(NumbersField<>).MakeGenericType(type))!;
        return type.IsValueType ? new StructField(type) : new UnknownField(type);
    }

    private static bool IsAllFloats(Type type)
        => type.IsValueType && FieldsOf(type).All(f => f.FieldType == typeof(float) || f.FieldType != type && IsAllFloats(f.FieldType));

    public static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
}
