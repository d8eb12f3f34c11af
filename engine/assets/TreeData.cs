/*
 * Flattens live object trees into a list in which objects refer to each other by index, and stores
 * that list in bundles. Of first collects and numbers all objects, then describes them, so that a
 * reference can point forwards as well as backwards. References within the collected trees become
 * indices; those leading outside become asset addresses. Read checks the order of parents, on
 * which TreeBuilder depends.
 */
namespace Engine.Assets;

/// <summary>The data of an object tree, or of several trees in the case of a scene. Every parent comes before its children.</summary>
public sealed class TreeData
{
    public List<ObjectData> Objects { get; } = [];

    /// <summary>Creates the data of trees that belong together. All assets to which they refer must be in bundles.</summary>
    /// <param name="whole">The root objects of the trees.</param>
    public static TreeData Of(params ReadOnlySpan<SceneObject> whole)
        => Of(whole, static asset => AssetAddresses.Find(asset) ?? throw new InvalidOperationException($"{asset} is referred to but lies in no bundle"));

    /// <summary>
    /// The caller decides what happens to a target without an address: a null result is stored as a
    /// value of kind None, while the public overload throws.
    /// </summary>
    internal static TreeData Of(ReadOnlySpan<SceneObject> whole, Func<EngineObject, AssetAddress?> addressOf)
    {
        var objects = new List<SceneObject>();
        foreach (var root in whole)
            Collect(root, objects);
        // Must be complete before the first Describe, because a field may refer to an object that
        // comes later.
        var places = new Dictionary<EngineObject, int>();
        for (int i = 0; i < objects.Count; i++)
            places[objects[i]] = i;

        var tree = new TreeData();
        foreach (var o in objects)
            tree.Objects.Add(Describe(o, places, addressOf));
        return tree;
    }

    /// <summary>
    /// Adds an object before its descendants. A root A with children B and D, where B has a child
    /// C, gives A 0, B 1, C 2, D 3 and the parents -1, 0, 1, 0.
    /// </summary>
    private static void Collect(SceneObject o, List<SceneObject> into)
    {
        into.Add(o);
        for (int i = 0; i < o.Transform.ChildCount; i++)
            Collect(o.Transform.GetChild(i).Owner, into);
    }

    private static ObjectData Describe(SceneObject o, Dictionary<EngineObject, int> places, Func<EngineObject, AssetAddress?> addressOf)
    {
        // A parent that wasn't collected counts as none, so a branch taken out of a larger tree
        // becomes a root with -1.
        var data = new ObjectData
        {
            Name = o.Name,
            Parent = o.Transform.Parent is { } parent && places.TryGetValue(parent.Owner, out int at) ? at : -1,
            Active = o.ActiveSelf,
            Layer = o.Layer,
            Tag = o.Tag,
            Position = o.Transform.LocalPosition,
            Rotation = o.Transform.LocalRotation,
            Scale = o.Transform.LocalScale,
        };
        // Keeps the order of the live components, since OfComponent stores positions in that same
        // order.
        for (int i = 0; i < o.ComponentCount; i++)
        {
            var component = o.GetComponentAt(i);
            var fields = AuthoredFields.Read(component, target => Refer(target, places, addressOf));
            data.Components.Add(new ComponentData(component.GetType().FullName!, component.Enabled, fields));
        }
        return data;
    }

    private static DataValue Refer(EngineObject target, Dictionary<EngineObject, int> places, Func<EngineObject, AssetAddress?> addressOf)
    {
        if (target is SceneObject o && places.TryGetValue(o, out int place))
            return DataValue.OfObject(place);
        // Neither a collected object nor a component, so it is referred to by its own address.
        if (target is not Component component)
            return DataValue.Of(addressOf(target));
        // For a component outside the trees, the address of its object is stored, not which
        // component it was.
        if (!places.TryGetValue(component.Owner, out int owner))
            return DataValue.Of(addressOf(component.Owner));
        // Needs no upper bound as long as the component is still listed by its owner; the match
        // ends the loop.
        for (int i = 0; ; i++)
            if (component.Owner.GetComponentAt(i) == component)
                return DataValue.OfComponent(owner, i);
    }

    internal void Write(AssetWriter to)
    {
        to.Write(Objects.Count);
        foreach (var o in Objects)
            o.Write(to);
    }

    internal static TreeData Read(AssetReader from)
    {
        var tree = new TreeData();
        int count = from.ReadCount(ObjectData.FewestBytes);
        for (int i = 0; i < count; i++)
        {
            var o = ObjectData.Read(from);
            // Object 0 must be a root, and object 2 may have the parent -1, 0 or 1. A later index
            // would make TreeBuilder look up an object that doesn't exist yet.
            if (o.Parent < -1 || o.Parent >= i)
                throw new BrokenDataException($"object {i} stands before its parent {o.Parent}");
            tree.Objects.Add(o);
        }
        return tree;
    }
}
