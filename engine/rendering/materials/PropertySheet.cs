/*
 * Keeps ids and values in two parallel arrays, where one index serves both, and finds an id by
 * searching from the start. PropertySets writes through Set, and ShaderProgram reads through Find.
 * ShaderProgram also compares Version with the number it saw at its last send, so a change that
 * leaves Version alone doesn't reach the device.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Rendering;

public enum PropertyKind { Float, Int, Range, Vector, Color, Matrix, Texture, VectorArray }

/// <summary>Stores the values of shader properties. The version grows with each change, so that shaders know when to send the values again.</summary>
public sealed class PropertySheet
{
    private int[] _ids = new int[8];
    private Value[] _values = new Value[8];
    private int _count;

    internal struct Value
    {
        public PropertyKind Kind;
        public Vector4 Numbers;
        public object? Reference;
    }

    public int Version { get; private set; } = 1;

    public int Count => _count;

    internal ReadOnlySpan<int> Ids => _ids.AsSpan(0, _count);

    internal ReadOnlySpan<Value> Values => _values.AsSpan(0, _count);

    internal void Set(PropertyId id, PropertyKind kind, Vector4 numbers, object? reference = null)
    {
        int index = IndexOf(id);
        if (index < 0)
            index = Add(id.Number);

        ref Value value = ref _values[index];
        // Matrices and vector arrays count as changed even when the reference is the same, because
        // PropertySets refills the array that is already stored and this test couldn't see the new
        // contents.
        if (value.Kind == kind && value.Numbers == numbers && ReferenceEquals(value.Reference, reference) && kind is not (PropertyKind.Matrix or PropertyKind.VectorArray))
            return;

        value.Kind = kind;
        value.Numbers = numbers;
        value.Reference = reference;
        Version++;
    }

    /// <summary>
    /// Returns a null reference for an id that isn't set, so test it with Unsafe.IsNullRef before
    /// reading. It points into _values, which Add replaces when it grows, so read it before the
    /// next Set.
    /// </summary>
    internal ref readonly Value Find(PropertyId id)
    {
        int index = IndexOf(id);
        return ref index < 0 ? ref Unsafe.NullRef<Value>() : ref _values[index];
    }

    internal bool Has(PropertyId id) => IndexOf(id) >= 0;

    public void Clear()
    {
        Array.Clear(_values, 0, _count);
        _count = 0;
        Version++;
    }

    internal void CopyFrom(PropertySheet other)
    {
        Clear();
        for (int i = 0; i < other._count; i++)
        {
            ref readonly Value value = ref other._values[i];
            // Arrays are cloned because PropertySets.SetMatrix and SetVectorArray write into the
            // stored array; a shared one would change both sheets. Textures stay shared.
            Set(other._ids[i], value.Kind, value.Numbers, value.Reference is Array array ? array.Clone() : value.Reference);
        }
    }

    /// <summary>Numbers are interpolated. Textures, and values that only one side has, change over at the middle.</summary>
    internal void Mix(PropertySheet from, PropertySheet to, float part)
    {
        for (int i = 0; i < to._count; i++)
        {
            ref readonly Value end = ref to._values[i];
            ref readonly Value start = ref from.Find(to._ids[i]);
            // With 2 in from, 4 in to and a part of 0.25, a float becomes 2.5, while a texture
            // stays that of from until part reaches 0.5. Without a start value there is nothing to
            // blend, so the end value is set at once.
            bool mixes = !Unsafe.IsNullRef(in start) && end.Kind is not (PropertyKind.Texture or PropertyKind.Matrix or PropertyKind.VectorArray);
            if (mixes)
                Set(to._ids[i], end.Kind, Vector4.Lerp(start.Numbers, end.Numbers, part));
            else if (part >= 0.5f || Unsafe.IsNullRef(in start))
                Set(to._ids[i], end.Kind, end.Numbers, end.Reference);
            else
                Set(to._ids[i], start.Kind, start.Numbers, start.Reference);
        }
    }

    private int IndexOf(PropertyId id)
    {
        int[] ids = _ids;
        for (int i = 0; i < _count; i++)
            if (ids[i] == id.Number)
                return i;
        return -1;
    }

    private int Add(int id)
    {
        if (_count == _ids.Length)
        {
            Array.Resize(ref _ids, _count * 2);
            Array.Resize(ref _values, _count * 2);
        }

        _ids[_count] = id;
        _values[_count] = default;
        return _count++;
    }
}
