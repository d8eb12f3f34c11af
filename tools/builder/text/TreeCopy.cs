/*
 * Appends a template's objects to another tree and adjusts the values that depend on their place.
 * Objects refer to each other by list index, so Append shifts parents and references by the number
 * of objects already present. The two Move overloads call each other to reach values nested in
 * records and lists.
 */
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>Copies the complete content of a template into another object tree.</summary>
internal static class TreeCopy
{
    /// <param name="bundle">The bundle of the template. References within that bundle must name it in the copy.</param>
    public static void Append(TreeData into, TreeData template, int parent, string bundle)
    {
        // Must be read before the loop adds objects. With 5 objects present, a template parent of
        // 2 becomes 7, and a root gets the given parent.
        int first = into.Objects.Count;
        foreach (var original in template.Objects)
        {
            var copy = new ObjectData
            {
                Name = original.Name,
                Parent = original.Parent < 0 ? parent : original.Parent + first,
                Active = original.Active,
                Layer = original.Layer,
                Tag = original.Tag,
                Position = original.Position,
                Rotation = original.Rotation,
                Scale = original.Scale,
            };
            foreach (var component in original.Components)
                copy.Components.Add(component with { Fields = Move(component.Fields, first, bundle) });
            into.Objects.Add(copy);
        }
    }

    private static DataRecord Move(DataRecord record, int by, string bundle)
    {
        // A new record keeps fields that are later added to the copy out of the template.
        var moved = new DataRecord { ClassName = record.ClassName };
        foreach (var (name, value) in record.Fields)
            moved.Add(name, Move(value, by, bundle));
        return moved;
    }

    /// <summary>
    /// Component indexes stay, because components keep their order. Only asset addresses without a
    /// bundle get one.
    /// </summary>
    private static DataValue Move(DataValue value, int by, string bundle) => value.Kind switch
    {
        DataKind.Object => DataValue.OfObject(value.ObjectIndex + by),
        DataKind.Component => DataValue.OfComponent(value.ObjectIndex + by, value.ComponentIndex),
        DataKind.Record => DataValue.Of(Move(value.AsRecord, by, bundle)),
        DataKind.List => DataValue.Of(Array.ConvertAll(value.AsList, item => Move(item, by, bundle))),
        DataKind.Asset when value.AsAsset.Bundle.Length == 0 => DataValue.Of(value.AsAsset with { Bundle = bundle }),
        _ => value,
    };
}
