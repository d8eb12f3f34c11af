using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Rendering;

/// <summary>Something that holds values for shader properties: a material, a property block, or the globals that all shaders share.</summary>
public interface IPropertySet
{
    PropertySheet Sheet { get; }
}

/// <summary>
/// Methods to set and read shader properties, the same for materials, property blocks and globals. Colours are given as they look (sRGB).
/// </summary>
public static class PropertySets
{
    public static void SetFloat(this IPropertySet set, PropertyId id, float value) => set.Sheet.Set(id, PropertyKind.Float, new Vector4(value, 0, 0, 0));

    public static void SetInt(this IPropertySet set, PropertyId id, int value) => set.Sheet.Set(id, PropertyKind.Int, new Vector4(value, 0, 0, 0));

    public static void SetVector(this IPropertySet set, PropertyId id, Vector4 value) => set.Sheet.Set(id, PropertyKind.Vector, value);

    public static void SetColor(this IPropertySet set, PropertyId id, Color value) => set.Sheet.Set(id, PropertyKind.Color, value);

    /// <summary>With null the shader uses the property's default texture.</summary>
    public static void SetTexture(this IPropertySet set, PropertyId id, Texture? value) => set.Sheet.Set(id, PropertyKind.Texture, default, value);

    public static void SetMatrix(this IPropertySet set, PropertyId id, in Matrix4x4 value)
    {
        ref readonly var old = ref set.Sheet.Find(id);
        var rows = !Unsafe.IsNullRef(in old) && old.Reference is Vector4[] { Length: 4 } kept ? kept : new Vector4[4];
        for (int i = 0; i < 4; i++)
            rows[i] = value[i];
        set.Sheet.Set(id, PropertyKind.Matrix, default, rows);
    }

    public static void SetVectorArray(this IPropertySet set, PropertyId id, ReadOnlySpan<Vector4> values)
    {
        ref readonly var old = ref set.Sheet.Find(id);
        var array = !Unsafe.IsNullRef(in old) && old.Reference is Vector4[] kept && kept.Length == values.Length ? kept : new Vector4[values.Length];
        values.CopyTo(array);
        set.Sheet.Set(id, PropertyKind.VectorArray, default, array);
    }

    public static float GetFloat(this IPropertySet set, PropertyId id) => set.GetVector(id).X;

    public static Color GetColor(this IPropertySet set, PropertyId id) => (Color)set.GetVector(id);

    /// <summary>Returns the value that was set, otherwise the shader's default, otherwise zeros.</summary>
    public static Vector4 GetVector(this IPropertySet set, PropertyId id)
    {
        ref readonly var value = ref set.Sheet.Find(id);
        if (!Unsafe.IsNullRef(in value))
            return value.Numbers;
        return set is Material { Shader: { } shader } && shader.FindProperty(id) is { } property ? property.Default : default;
    }

    public static Texture? GetTexture(this IPropertySet set, PropertyId id)
    {
        ref readonly var value = ref set.Sheet.Find(id);
        return Unsafe.IsNullRef(in value) ? null : (value.Reference as Texture).OrNull();
    }
}
