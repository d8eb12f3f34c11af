/*
 * Copies float-only structs to and from a float array by reinterpreting their memory, so the
 * numbers stand in the order of the struct's fields.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Assets;

/// <summary>Structs that consist only of floats, such as vectors, rotations, colours and rectangles.</summary>
internal sealed class NumbersField<T> : FieldType where T : unmanaged
{
    public override object Read(in DataValue value, AssetLinks links)
    {
        // A struct of three floats needs exactly three numbers, 12 bytes. Cast would silently
        // ignore a fourth.
        if (value.Kind != DataKind.Numbers || value.AsNumbers.Length * sizeof(float) != Unsafe.SizeOf<T>())
            throw Unfit(value);
        return MemoryMarshal.Cast<float, T>(value.AsNumbers)[0];
    }

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
    {
        T plain = (T)value;
        return DataValue.Of(MemoryMarshal.Cast<T, float>(new ReadOnlySpan<T>(in plain)).ToArray());
    }
}
