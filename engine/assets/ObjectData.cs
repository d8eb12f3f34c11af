/*
 * Describes one object of a stored tree and converts it to and from the bundle format. Write and
 * Read are mirror images without field tags, so each value must be read in exactly the order in
 * which it was written. TreeData calls them once per object, and TreeBuilder turns the result into
 * a live object.
 */
using System.Numerics;

namespace Engine.Assets;

/// <summary>The data of one object in a stored tree: its position, rotation and scale, and the fields of its components.</summary>
public sealed class ObjectData
{
    internal const int FewestBytes = 8;

    public string Name { get; set; } = "";

    /// <summary>The index of the parent in the tree; -1 for a root.</summary>
    public int Parent { get; set; } = -1;

    public bool Active { get; set; } = true;
    public int Layer { get; set; }
    public string Tag { get; set; } = "";
    public Vector3 Position { get; set; }
    public Quaternion Rotation { get; set; } = Quaternion.Identity;
    public Vector3 Scale { get; set; } = Vector3.One;

    /// <summary>The components. The first one is always the transform.</summary>
    public List<ComponentData> Components { get; } = [];

    /// <summary>
    /// Compares exactly with the property defaults, so an object at its defaults needs no numbers
    /// in the bundle and Read can leave the properties alone.
    /// </summary>
    internal bool IsPlaced => Position != Vector3.Zero || Rotation != Quaternion.Identity || Scale != Vector3.One;

    internal void Write(AssetWriter to)
    {
        to.WriteName(Name);
        to.Write(Parent);
        to.Write(Active);
        to.Write(Layer);
        to.WriteName(Tag);
        to.Write(IsPlaced);
        // Ten numbers: position at 0 to 2, rotation at 3 to 6, scale at 7 to 9. Read refuses any
        // other length.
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
        // Initializers run in the order they are written, so reordering them here would change
        // which bytes go to which property.
        var o = new ObjectData { Name = from.ReadName(), Parent = from.ReadInt(), Active = from.ReadBool(), Layer = from.ReadInt(), Tag = from.ReadName() };
        if (from.ReadBool())
        {
            if (from.ReadArray<float>() is not { Length: 10 } n)
                throw new BrokenDataException($"object \"{o.Name}\" has no whole place");
            o.Position = new(n[0], n[1], n[2]);
            o.Rotation = new(n[3], n[4], n[5], n[6]);
            o.Scale = new(n[7], n[8], n[9]);
        }
        // The arguments are evaluated from left to right, matching the name, enabled flag and
        // fields in Write.
        for (int left = from.ReadCount(3); left > 0; left--)
            o.Components.Add(new ComponentData(from.ReadName(), from.ReadBool(), from.ReadRecord()));
        return o;
    }
}
