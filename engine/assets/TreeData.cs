using System.Numerics;

namespace Engine.Assets;

/// <summary>The data of a tree of objects, or of several trees side by side (a scene). Parents stand before their children.</summary>
public sealed class TreeData
{
    public List<ObjectData> Objects { get; } = [];

    /// <summary>The data of trees that belong together. The assets that they refer to must lie in bundles.</summary>
    /// <param name="whole">The first object of each.</param>
    public static TreeData Of(params ReadOnlySpan<SceneObject> whole)
        => Of(whole, static asset => AssetAddresses.Find(asset) ?? throw new InvalidOperationException($"{asset} is referred to but lies in no bundle"));

    internal static TreeData Of(ReadOnlySpan<SceneObject> whole, Func<EngineObject, AssetAddress?> addressOf)
    {
        var objects = new List<SceneObject>();
        foreach (var root in whole)
            Collect(root, objects);
        var places = new Dictionary<EngineObject, int>();
        for (int i = 0; i < objects.Count; i++)
            places[objects[i]] = i;

        var tree = new TreeData();
        foreach (var o in objects)
            tree.Objects.Add(Describe(o, places, addressOf));
        return tree;
    }

    private static void Collect(SceneObject o, List<SceneObject> into)
    {
        into.Add(o);
        for (int i = 0; i < o.Transform.ChildCount; i++)
            Collect(o.Transform.GetChild(i).Owner, into);
    }

    private static ObjectData Describe(SceneObject o, Dictionary<EngineObject, int> places, Func<EngineObject, AssetAddress?> addressOf)
    {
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
        if (target is not Component component)
            return DataValue.Of(addressOf(target));
        if (!places.TryGetValue(component.Owner, out int owner))
            return DataValue.Of(addressOf(component.Owner));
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
            if (o.Parent < -1 || o.Parent >= i)
                throw new BrokenDataException($"object {i} stands before its parent {o.Parent}");
            tree.Objects.Add(o);
        }
        return tree;
    }
}

public sealed class ObjectData
{
    internal const int FewestBytes = 8;

    public string Name { get; set; } = "";

    /// <summary>The place of the parent in the tree, -1 for a root.</summary>
    public int Parent { get; set; } = -1;

    public bool Active { get; set; } = true;
    public int Layer { get; set; }
    public string Tag { get; set; } = "";
    public Vector3 Position { get; set; }
    public Quaternion Rotation { get; set; } = Quaternion.Identity;
    public Vector3 Scale { get; set; } = Vector3.One;

    /// <summary>The transform always stands first.</summary>
    public List<ComponentData> Components { get; } = [];

    internal bool IsPlaced => Position != Vector3.Zero || Rotation != Quaternion.Identity || Scale != Vector3.One;

    internal void Write(AssetWriter to)
    {
        to.WriteName(Name);
        to.Write(Parent);
        to.Write(Active);
        to.Write(Layer);
        to.WriteName(Tag);
        to.Write(IsPlaced);
        if (IsPlaced)
            to.WriteArray<float>([Position.X, Position.Y, Position.Z, Rotation.X, Rotation.Y, Rotation.Z, Rotation.W, Scale.X, Scale.Y, Scale.Z]);
        to.Write(Components.Count);
        foreach (var component in Components)
        {
            to.WriteName(component.ClassName);
            to.Write(component.Enabled);
            to.Write(component.Fields);
        }
    }

    internal static ObjectData Read(AssetReader from)
    {
        var o = new ObjectData { Name = from.ReadName(), Parent = from.ReadInt(), Active = from.ReadBool(), Layer = from.ReadInt(), Tag = from.ReadName() };
        if (from.ReadBool())
        {
            if (from.ReadArray<float>() is not { Length: 10 } n)
                throw new BrokenDataException($"object \"{o.Name}\" has no whole place");
            o.Position = new(n[0], n[1], n[2]);
            o.Rotation = new(n[3], n[4], n[5], n[6]);
            o.Scale = new(n[7], n[8], n[9]);
        }
        for (int left = from.ReadCount(3); left > 0; left--)
            o.Components.Add(new ComponentData(from.ReadName(), from.ReadBool(), from.ReadRecord()));
        return o;
    }
}

/// <param name="ClassName">With its name space.</param>
public sealed record ComponentData(string ClassName, bool Enabled, DataRecord Fields);
