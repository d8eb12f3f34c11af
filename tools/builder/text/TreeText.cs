using System.Numerics;
using Engine;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>
/// Reads objects from authored files. An object contains its own values (position, rotation, scale, layer, tag, active), its components with
/// their fields, and child objects:
/// <code>
/// object Lamp {
///   position: [0, 3, 0]
///   Light { kind: Point  color: #ffeeaa  range: 12 }
///   object Shade { MeshRenderer { mesh: prefab/mat/forms#cone  materials: [glass] } }
///   copy prefab/normal/moth Moth1 { position: [1, 0, 0] }   // everything that another template contains
/// }
/// </code>
/// An object has the same layer as its parent unless it sets another. Interface elements can be placed with `box: [left, top, width, height]`,
/// measured from the upper left corner of their parent, or with `stretch: margins` to fill the parent. All other values are set in
/// `RectTransform { … }`.
/// </summary>
internal sealed class TreeText(TextBundle bundle, bool isScene)
{
    private readonly TreeData _tree = new();
    private readonly List<(int Object, Type Class, DataRecord Fields, List<SourceItem> Items)> _toFill = [];

    /// <summary>Fields are read last, after all objects and components to which they can refer were added.</summary>
    public TreeData Finish()
    {
        foreach (var (owner, type, fields, items) in _toFill)
            new FieldText(new TreeReferences(_tree, owner, bundle, isScene)).AddFields(fields, type, items);
        return _tree;
    }

    public void AddObject(string name, int parent, IReadOnlyList<SourceItem> items)
    {
        var o = new ObjectData { Name = name, Parent = parent, Layer = parent < 0 ? 0 : _tree.Objects[parent].Layer };
        o.Components.Add(new ComponentData(typeof(Transform).FullName!, true, new DataRecord()));
        _tree.Objects.Add(o);
        AddItems(o, _tree.Objects.Count - 1, items, isCopy: false);
    }

    private void AddItems(ObjectData o, int place, IReadOnlyList<SourceItem> items, bool isCopy)
    {
        // Child objects take over the layer, and "RectTransform" adds to "box" and "stretch". So the values come first, wherever they are written.
        foreach (var item in items.Where(i => i.Value.Block == null))
            SetValue(o, item);
        foreach (var item in items.Where(i => i.Value.Block != null))
            if (isCopy && item.Key == "object" && FindChild(place, item.TakeName()) is >= 0 and var child)
                AddItems(_tree.Objects[child], child, item.Value.TakeBlock(), isCopy: true);
            else if (!TryAddChild(item, place))
                AddComponent(o, place, item, isCopy);
    }

    private int FindChild(int parent, string name) => _tree.Objects.FindIndex(o => o.Parent == parent && o.Name == name);

    /// <summary>Returns false if the item isn't an object.</summary>
    public bool TryAddChild(SourceItem item, int parent)
    {
        if (item.Key == "object")
            AddObject(item.TakeName(), parent, item.Value.TakeBlock());
        else if (item.Key == "copy")
            AddCopy(item, parent);
        else
            return false;
        return true;
    }

    private void AddCopy(SourceItem item, int parent)
    {
        if (item.Words.Length is not (1 or 2))
            throw item.Mistake("a copy needs the template that it is of, and perhaps a name");
        AddCopy(item, item.Words[0], item.Words.ElementAtOrDefault(1), parent);
    }

    /// <summary>Adds everything that a template contains. Values for objects and components that already exist in it change these.</summary>
    public void AddCopy(SourceItem item, string template, string? name, int parent)
    {
        var address = bundle.FindAsset(typeof(SceneObject), template, item.Value);
        int place = _tree.Objects.Count;
        TreeCopy.Append(_tree, bundle.Compiler.Templates.Find(address, item, bundle), parent, address.Bundle);
        var o = _tree.Objects[place];
        o.Name = name ?? o.Name;
        AddItems(o, place, item.Value.TakeBlock(), isCopy: true);
    }

    private static void SetValue(ObjectData o, SourceItem item)
    {
        var value = item.Value;
        switch (item.Key)
        {
            case "position": o.Position = new Vector3(FieldText.ReadNumbers(value, 3)); break;
            case "rotation": o.Rotation = ToQuaternion(FieldText.ReadRotation(value)); break;
            case "scale": o.Scale = new Vector3(FieldText.ReadNumbers(value, 3)); break;
            case "box":
                if (FieldText.ReadNumbers(value, 4) is not [_, _, >= 0, >= 0] box)
                    throw value.Mistake("a box has no width or height below 0");
                RectText.SetBox(o, box);
                break;
            case "stretch": RectText.Stretch(o, FieldText.ReadNumbers(value, 4)); break;
            case "layer": o.Layer = FieldText.ReadLayer(value); break;
            case "tag": o.Tag = value.Take("a tag"); break;
            case "active": o.Active = FieldText.ReadTruth(value); break;
            default: throw item.Mistake($"an object has no value \"{item.Key}\"");
        }
    }

    private static Quaternion ToQuaternion(float[] n) => new(n[0], n[1], n[2], n[3]);

    private void AddComponent(ObjectData o, int place, SourceItem item, bool isCopy)
    {
        var type = FindClass(item);
        var items = item.Value.TakeBlock().ToList();

        // In a copy, the fields are added to the existing component. If a field is set twice, the last value counts.
        int at = typeof(Transform).IsAssignableFrom(type) ? 0 : isCopy ? o.Components.FindIndex(c => c.ClassName == type.FullName) : -1;
        var existing = at >= 0 && o.Components[at].ClassName == type.FullName ? o.Components[at] : null;
        bool enabled = items.Find(i => i.Key == "enabled") is { } wish ? FieldText.ReadTruth(wish.Value) : existing?.Enabled ?? true;
        items.RemoveAll(i => i.Key == "enabled");
        var fields = existing?.Fields ?? new DataRecord();
        var component = new ComponentData(type.FullName!, enabled, fields);
        if (at >= 0)
            o.Components[at] = component;
        else
            o.Components.Add(component);
        _toFill.Add((place, type, fields, items));
    }

    private static Type FindClass(SourceItem item)
    {
        var found = ContentClasses.FindByShortName(item.Key).Where(typeof(Component).IsAssignableFrom).ToArray();
        if (ContentClasses.Find(item.Key) is { } byFullName && typeof(Component).IsAssignableFrom(byFullName))
            found = [byFullName];
        return found switch
        {
            [var only] => only,
            [] => throw item.Mistake($"there is no component class \"{item.Key}\""),
            _ => throw item.Mistake($"\"{item.Key}\" can be {string.Join(" or ", found.Select(type => type.FullName))}"),
        };
    }
}
