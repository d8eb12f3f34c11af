using System.Numerics;
using Engine;

namespace Sample.Characters;

/// <summary>A skeleton in the pose in which models are created around it. All positions are in metres and relative to the model.</summary>
public sealed class Rig
{
    /// <summary>The bone above all others. It is on the ground, so that the feet stay there when it is scaled.</summary>
    public const string Root = "Root";

    /// <summary>An object above the root bone that sets the size of the model. Neither animations nor the players' settings change it.</summary>
    public const string Stature = "Stature";

    private readonly Dictionary<string, Bone> _byName = [];
    private readonly List<Bone> _bones = [];

    /// <param name="Axes">The rotation of the bone's own axes within the model. Poses are independent of it.</param>
    public sealed record Bone(string Name, Bone? Parent, Vector3 Place, Quaternion Axes)
    {
        public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

        public Vector3 LocalPlace => Parent == null ? Place : Vector3.Transform(Place - Parent.Place, Quaternion.Inverse(Parent.Axes));

        /// <summary>Returns the bone's local rotation for a rotation that is given along the axes of the model.</summary>
        public Quaternion LocalRotation(Quaternion turn) => Quaternion.Inverse(Parent?.Axes ?? Quaternion.Identity) * turn * Axes;

        public Matrix4x4 BindPose => Matrix4x4.CreateTranslation(-Place) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Axes));
    }

    public Rig() => Keep(new Bone(Stature, null, Vector3.Zero, Quaternion.Identity)).Add(Root, Stature, 0, 0, 0);

    public Bone this[string name] => _byName[name];

    public Rig Add(string name, string parent, float x, float y, float z, float yaw = 0)
        => Keep(new Bone(name, _byName[parent], new Vector3(x, y, z), Rotations.FromEuler(0, yaw, 0)));

    /// <summary>Adds a chain of bones with the names NAME0, NAME1 and so on.</summary>
    public Rig AddChain(string name, string parent, int count, Vector3 start, Vector3 step)
    {
        for (int i = 0; i < count; i++)
        {
            var place = start + step * i;
            Add(name + i, i == 0 ? parent : name + (i - 1), place.X, place.Y, place.Z);
        }
        return this;
    }

    /// <summary>Creates the bones as objects below a model.</summary>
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
