using System.Numerics;
using Engine;

namespace Sample.Characters;

/// <summary>A skeleton as it stands while models are formed around it. All places are in the model's space, in metres.</summary>
public sealed class Rig
{
    /// <summary>The bone that all others hang on. It stands on the ground, so that scaling it keeps the feet there.</summary>
    public const string Root = "Root";

    /// <summary>Stands above the root and gives a model its size, which neither clips nor players' choices touch.</summary>
    public const string Stature = "Stature";

    private readonly Dictionary<string, Bone> _byName = [];
    private readonly List<Bone> _bones = [];

    /// <param name="Axes">How its own axes lie in the model. Poses never need to know.</param>
    public sealed record Bone(string Name, Bone? Parent, Vector3 Place, Quaternion Axes)
    {
        public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

        public Vector3 LocalPlace => Parent == null ? Place : Vector3.Transform(Place - Parent.Place, Quaternion.Inverse(Parent.Axes));

        /// <summary>The local rotation for a turn that is given along the model's axes.</summary>
        public Quaternion LocalRotation(Quaternion turn) => Quaternion.Inverse(Parent?.Axes ?? Quaternion.Identity) * turn * Axes;

        public Matrix4x4 BindPose => Matrix4x4.CreateTranslation(-Place) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Axes));
    }

    public Rig() => Keep(new Bone(Stature, null, Vector3.Zero, Quaternion.Identity)).Add(Root, Stature, 0, 0, 0);

    public Bone this[string name] => _byName[name];

    public Rig Add(string name, string parent, float x, float y, float z, float yaw = 0)
        => Keep(new Bone(name, _byName[parent], new Vector3(x, y, z), Rotations.FromEuler(0, yaw, 0)));

    /// <summary>Adds the bones NAME0, NAME1 and so on, each below the one before.</summary>
    public Rig AddChain(string name, string parent, int count, Vector3 start, Vector3 step)
    {
        for (int i = 0; i < count; i++)
        {
            var place = start + step * i;
            Add(name + i, i == 0 ? parent : name + (i - 1), place.X, place.Y, place.Z);
        }
        return this;
    }

    /// <summary>Makes the bones as objects below a model.</summary>
    public void AddTo(Transform model, Vector3 stature)
    {
        foreach (var bone in _bones)
        {
            var made = new SceneObject(bone.Name, bone.Parent == null ? model : model.Find(bone.Parent.Path)!).Transform;
            made.LocalPosition = bone.LocalPlace;
            made.LocalRotation = bone.LocalRotation(Quaternion.Identity);
        }
        model.Find(Stature)!.LocalScale = stature;
    }

    private Rig Keep(Bone bone)
    {
        _byName.Add(bone.Name, bone);
        _bones.Add(bone);
        return this;
    }
}
