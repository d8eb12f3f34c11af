/*
 * Converts arrays and lists item by item through the field type of their items. Read makes a new
 * array or list, while Fill replaces the content of a list that its owner made. Both hand the
 * stored items to FillItems, which reports an unfit item with its index and goes on with the next.
 */
using System.Collections;

namespace Engine.Assets;

/// <summary>Arrays and lists.</summary>
internal sealed class ListField(Type type, Type itemType) : FieldType
{
    private readonly Lazy<FieldType> _item = new(() => Of(itemType));

    public override object? Read(in DataValue value, AssetLinks links)
    {
        if (value.Kind == DataKind.None)
            return null;
        if (value.Kind != DataKind.List)
            throw Unfit(value);

        if (type.IsArray)
        {
            // A new array already holds defaults, so an item that fails needs no leaveUnset.
            var array = Array.CreateInstance(itemType, value.AsList.Length);
            FillItems(value.AsList, links, (i, item) => array.SetValue(item, i));
            return array;
        }
        var list = (IList)Activator.CreateInstance(type, value.AsList.Length)!;
        Fill(list, value, links);
        return list;
    }

    public override void Fill(object existing, in DataValue value, AssetLinks links)
    {
        // Arrays are IList too, but of fixed size, so they are refused. The test comes before
        // Clear, so an unfit value leaves the old items in place.
        if (value.Kind != DataKind.List || existing is not IList { IsFixedSize: false } list)
            throw Unfit(value);
        list.Clear();
        // A list of a value type refuses null, so it needs a boxed default, such as 0 for ints.
        object? unset = itemType.IsValueType ? Activator.CreateInstance(itemType) : null;
        FillItems(value.AsList, links, (i, item) => list.Add(item), () => list.Add(unset));
    }

    // An item that doesn't fit gets a default value, so that the items after it keep their index.
    private void FillItems(DataValue[] items, AssetLinks links, Action<int, object?> set, Action? leaveUnset = null)
    {
        for (int i = 0; i < items.Length; i++)
        {
            links.Enter($"[{i}]");
            try
            {
                set(i, _item.Value.Read(items[i], links));
            }
            catch (UnfitValueException e)
            {
                links.Complain($"keeps its default: it {e.Message}");
                leaveUnset?.Invoke();
            }
            links.Leave();
        }
    }

    public override DataValue Write(object value, Func<EngineObject, DataValue> refer)
    {
        var list = (IList)value;
        var items = new DataValue[list.Count];
        for (int i = 0; i < items.Length; i++)
            items[i] = list[i] is { } item ? _item.Value.Write(item, refer) : default;
        return DataValue.Of(items);
    }
}
