/*
 * Converts values that need no AssetLinks of their own: Read tests the kind of the stored value
 * and throws when it doesn't suit the type, and Write produces a kind that Read accepts. Structs
 * are the exception to standing alone, because they pass links and refer on to the field types of
 * their fields, which they get from FieldType.Of. The field types hold no state that changes after
 * construction, so one object can serve all fields of its type.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Assets;

// The types whose values stand alone: numbers, texts, enumerations, vectors and curves.

internal sealed class TextField : FieldType
{
    public override object? Read(in DataValue value, AssetLinks links) => value.Kind switch
    {
        DataKind.None => null,
        DataKind.Text => value.AsText,
        _ => throw Unfit(value),
    };

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => DataValue.Of((string)value);
}

internal sealed class NumberField(Type type) : FieldType
{
    /// <summary>
    /// Tests go from special to general: bool, then the floating-point types, which also take whole
    /// numbers, then the integers, which take nothing but DataKind.Int.
    /// </summary>
    public override object Read(in DataValue value, AssetLinks links)
    {
        if (type == typeof(bool))
            return value.Kind == DataKind.Bool ? value.AsBool : throw Unfit(value);
        if (!value.IsNumber)
            throw Unfit(value);
        if (type == typeof(float))
            return (float)value.AsFloat;
        if (type == typeof(double))
            return value.AsFloat;
        if (value.Kind != DataKind.Int)
            throw Unfit(value);
        // Spares the common int the slower conversion below. An int that is out of range falls
        // through to it and overflows there.
        if (type == typeof(int) && value.AsInt == (int)value.AsInt)
            return (int)value.AsInt;
        try
        {
            // Large unsigned numbers are stored with their bits unchanged.
            return type == typeof(ulong) ? (ulong)value.AsInt : Convert.ChangeType(value.AsInt, type, CultureInfo.InvariantCulture);
        }
        catch (OverflowException)
        {
            throw Unfit(value);
        }
    }

    /// <summary>
    /// A ulong needs its own case, because Convert.ToInt64 throws above long.MaxValue. The cast
    /// stores ulong.MaxValue as -1, and Read casts that back.
    /// </summary>
    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => value switch
    {
        bool b => DataValue.Of(b),
        float f => DataValue.Of((double)f),
        double d => DataValue.Of(d),
        ulong u => DataValue.Of((long)u),
        _ => DataValue.Of(Convert.ToInt64(value, CultureInfo.InvariantCulture)),
    };
}

/// <summary>Enumerations are stored by name, so that content stays right when a value is inserted.</summary>
internal sealed class EnumField(Type type) : FieldType
{
    /// <summary>
    /// Names must match in case. A stored integer is taken even if no member of the enumeration has
    /// that value.
    /// </summary>
    public override object Read(in DataValue value, AssetLinks links) => value.Kind switch
    {
        DataKind.Text when Enum.TryParse(type, value.AsText, out object? named) => named,
        DataKind.Int => Enum.ToObject(type, value.AsInt),
        _ => throw Unfit(value),
    };

    /// <summary>
    /// A value without a name becomes its digits, such as "7", and combined flags become "A, B".
    /// TryParse reads both forms back.
    /// </summary>
    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => DataValue.Of(value.ToString());
}

/// <summary>Vectors, rotations, colours, rectangles: whatever consists of floats.</summary>
internal sealed class NumbersField<T> : FieldType where T : unmanaged
{
    public override object Read(in DataValue value, AssetLinks links)
    {
        // The byte counts must be equal: too few numbers would leave no element to take below, and
        // surplus ones would be dropped unnoticed.
        if (value.Kind != DataKind.Numbers || value.AsNumbers.Length * sizeof(float) != Unsafe.SizeOf<T>())
            throw Unfit(value);
        return MemoryMarshal.Cast<float, T>(value.AsNumbers)[0];
    }

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
    {
        // Unboxed into a local, so that a span can be laid over its memory. ToArray then copies
        // the floats out before the local is gone.
        T plain = (T)value;
        return DataValue.Of(MemoryMarshal.Cast<T, float>(new ReadOnlySpan<T>(in plain)).ToArray());
    }
}

/// <summary>
/// Stores byte colours as four floats in the order red, green, blue, alpha, the same shape that a
/// float colour has, and scales them back to bytes on reading.
/// </summary>
internal sealed class ByteColorField : FieldType
{
    public override object Read(in DataValue value, AssetLinks links)
    {
        if (value.Kind != DataKind.Numbers || value.AsNumbers is not [var r, var g, var b, var a])
            throw Unfit(value);
        return new Color32(ToByte(r), ToByte(g), ToByte(b), ToByte(a));
    }

    /// <summary>
    /// Clamps first, so that 1.5 gives 255 and doesn't wrap in the cast. Rounding takes 0.5, that
    /// is 127.5, to 128.
    /// </summary>
    private static byte ToByte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
    {
        Color color = (Color32)value;
        return DataValue.Of([color.R, color.G, color.B, color.A]);
    }
}

internal sealed class CurveField : FieldType
{
    public override object? Read(in DataValue value, AssetLinks links) => value.Kind switch
    {
        DataKind.None => null,
        DataKind.Curve => value.AsCurve,
        _ => throw Unfit(value),
    };

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => DataValue.Of((Curve)value);
}

internal sealed class CallArgumentField : FieldType
{
    /// <summary>
    /// Fit reports failure with null, so that callers can test a value without an exception; here
    /// null becomes the exception that FieldType.Read promises.
    /// </summary>
    public override object Read(in DataValue value, AssetLinks links) => Fit(value) ?? throw Unfit(value);

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer) => ToValue((CallArgument)value);

    /// <summary>
    /// None is a valid, empty argument and differs from the null of the last case. The type in
    /// default(CallArgument) matters: a bare default would be null here and mean unfit.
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

/// <summary>Other structs: the values of their fields in order, or the one value of those that have a single field.</summary>
internal sealed class StructField(Type type) : FieldType
{
    /// <summary>
    /// Includes private fields. Their order is the order of the stored list, so adding, removing or
    /// moving a field of the struct changes what its stored values mean.
    /// </summary>
    private readonly System.Reflection.FieldInfo[] _fields = FieldsOf(type);

    public override object Read(in DataValue value, AssetLinks links)
    {
        // No constructor runs. The struct stays boxed while its fields are set, since SetValue on
        // an unboxed variable would change only a copy.
        object made = RuntimeHelpers.GetUninitializedObject(type);
        if (_fields is [var only])
        {
            // The value belongs to the field itself: a struct that wraps the int 5 is stored as 5,
            // not as a list of one.
            only.SetValue(made, Of(only.FieldType).Read(value, links));
            return made;
        }
        if (value.Kind != DataKind.List || value.AsList.Length != _fields.Length)
            throw Unfit(value);
        // Unlike a list, a struct doesn't catch an unfit field. The exception passes to the caller
        // and the whole struct is refused.
        for (int i = 0; i < _fields.Length; i++)
            _fields[i].SetValue(made, Of(_fields[i].FieldType).Read(value.AsList[i], links));
        return made;
    }

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
    {
        // A field that holds null is stored as the default DataValue, which keeps the places of
        // the fields after it.
        var values = Array.ConvertAll(_fields, f => f.GetValue(value) is { } content ? Of(f.FieldType).Write(content, refer) : default);
        return values.Length == 1 ? values[0] : DataValue.Of(values);
    }
}
