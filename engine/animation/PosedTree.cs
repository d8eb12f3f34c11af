using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Animation;

/// <summary>
/// The bones and values of an object that clips can move. They are searched by name when a clip is first played, and their original values are
/// stored. Whatever no playing clip moves returns to its original value.
/// </summary>
internal sealed class PosedTree(SceneObject root)
{
    private readonly List<Transform> _bones = [];
    private readonly List<PoseChannels> _channels = [];
    private readonly List<BonePose> _restBones = [];
    private readonly List<AnimatedValue> _values = [];
    private readonly List<float> _restValues = [];
    private readonly Dictionary<ClipTracks, ClipBinding> _bindings = [];

    /// <summary>False when one of the bones may only be moved on the main thread.</summary>
    public bool FitsAnyThread { get; private set; } = true;

    public int BoneCount => _bones.Count;

    public ReadOnlySpan<BonePose> RestBones => CollectionsMarshal.AsSpan(_restBones);
    public ReadOnlySpan<float> RestValues => CollectionsMarshal.AsSpan(_restValues);

    /// <summary>True when the bone is at or below a path. Used for masks.</summary>
    public bool IsBelow(int bone, string path)
    {
        var top = path.Length == 0 ? root.Transform : root.Transform.Find(path);
        return top != null && _bones[bone].IsBelow(top);
    }

    /// <summary>Finds the bones and values that a clip moves. Tracks for missing objects or members are ignored.</summary>
    public ClipBinding Bind(AnimationClip clip)
    {
        var tracks = clip.Tracks;
        if (_bindings.TryGetValue(tracks, out var known))
            return known;

        var binding = new ClipBinding(tracks, new int[tracks.Transforms.Length], new int[tracks.Values.Length]);
        for (int i = 0; i < tracks.Transforms.Length; i++)
            binding.Bones[i] = clip.MovesRoot && tracks.Transforms[i].Path.Length == 0 ? -1 : IndexOfBone(tracks.Transforms[i]);
        for (int i = 0; i < tracks.Values.Length; i++)
            binding.Values[i] = IndexOfValue(tracks.Values[i]);
        if (clip is { Curves.Count: > 0, MovesRoot: false } && !binding.Bones.Concat(binding.Values).Any(index => index >= 0))
            Log.Once(LogLevel.Warning, $"The clip {clip.Name} finds nothing to move in {root.Name}: there is no \"{clip.Curves[0].Path}\"");
        return _bindings[tracks] = binding;
    }

    private int IndexOfBone(TransformTrack track)
    {
        var bone = root.Transform.Find(track.Path);
        if (bone == null)
            return -1;
        int index = Remember(bone);
        _channels[index] |= track.Channels;
        return index;
    }

    /// <summary>Stores the bone's current place as its original one, unless the bone is already known. Returns its index.</summary>
    public int Remember(Transform bone)
    {
        int index = _bones.IndexOf(bone);
        if (index >= 0)
            return index;
        _bones.Add(bone);
        _channels.Add(PoseChannels.None);
        _restBones.Add(BonePose.Of(bone));
        FitsAnyThread &= bone.GetType() == typeof(Transform);
        return _bones.Count - 1;
    }

    private int IndexOfValue(ClipCurve curve)
    {
        var owner = root.Transform.Find(curve.Path)?.Owner;
        if (owner == null)
            return -1;
        int index = _values.FindIndex(v => v.Is(owner, curve));
        if (index >= 0)
            return index;
        if (AnimatedValue.Find(owner, curve) is not { } value)
            return -1;
        _values.Add(value);
        _restValues.Add(value.Get());
        return _values.Count - 1;
    }

    /// <summary>The original place of an object relative to the root, before any clip moved it.</summary>
    public (Vector3 Position, Quaternion Rotation) AtRest(Transform part)
    {
        var (position, rotation) = (Vector3.Zero, Quaternion.Identity);
        for (var above = part; above != root.Transform && above != null; above = above.Parent)
        {
            var pose = BonePose.Of(above);
            if (_bones.IndexOf(above) is >= 0 and var index)
                pose.Take(_restBones[index], _channels[index]);
            position = pose.Position.AsVector3() + Vector3.Transform(position * pose.Scale.AsVector3(), pose.Rotation);
            rotation = pose.Rotation * rotation;
        }
        return (position, rotation);
    }

    /// <summary>Reads the current places of the bones. The values are the original ones.</summary>
    public void Read(Pose pose)
    {
        pose.CopyFrom(RestBones, RestValues);
        var bones = pose.Bones;
        for (int i = 0; i < bones.Length; i++)
            bones[i] = BonePose.Of(_bones[i]);
    }

    /// <summary>
    /// Moves all bones. When <see cref="FitsAnyThread"/> is true, this runs on several threads at once, also for trees above or below this one. So it
    /// may only write local places and mark what is below as outdated (see <see cref="Transform.WentStale"/>); it must not read any world position.
    /// </summary>
    public void ApplyBones(Pose pose)
    {
        var bones = pose.Bones;
        for (int i = 0; i < bones.Length; i++)
            Apply(_bones[i], bones[i], _channels[i]);
    }

    /// <summary>Sets the values of all components. Runs on the main thread, because the components may react in any way.</summary>
    public void ApplyValues(ReadOnlySpan<float> values)
    {
        for (int i = 0; i < values.Length && i < _values.Count; i++)
            _values[i].Set(values[i]);
    }

    /// <summary>Moves only the bones that belong to one clip.</summary>
    public void ApplyBones(Pose pose, ClipBinding binding)
    {
        var bones = pose.Bones;
        for (int i = 0; i < binding.Bones.Length; i++)
            if (binding.Bones[i] is >= 0 and var bone && bone < bones.Length)
                Apply(_bones[bone], bones[bone], binding.Tracks.Transforms[i].Channels);
    }

    /// <summary>Sets only the values that belong to one clip.</summary>
    public void ApplyValues(Pose pose, ClipBinding binding)
    {
        foreach (int value in binding.Values)
            if (value >= 0 && value < pose.Values.Length && value < _values.Count)
                _values[value].Set(pose.Values[value]);
    }

    private static void Apply(Transform bone, in BonePose pose, PoseChannels channels)
    {
        if ((channels & PoseChannels.Rotation) != 0)
            bone.LocalRotation = pose.Rotation;
        if ((channels & PoseChannels.Position) != 0)
            bone.LocalPosition = pose.Position.AsVector3();
        if ((channels & PoseChannels.Scale) != 0)
            bone.LocalScale = pose.Scale.AsVector3();
    }

    /// <summary>
    /// Removes the bones and values that are no longer below the root, after restoring their values. The clips must be bound again afterwards.
    /// </summary>
    public void DropDeparted()
    {
        for (int i = _bones.Count - 1; i >= 0; i--)
        {
            if (Holds(_bones[i]))
                continue;
            _bones.RemoveAt(i);
            _channels.RemoveAt(i);
            _restBones.RemoveAt(i);
        }

        for (int i = _values.Count - 1; i >= 0; i--)
        {
            if (Holds(_values[i].Owner.Transform))
                continue;
            _values[i].Set(_restValues[i]);
            _values.RemoveAt(i);
            _restValues.RemoveAt(i);
        }
        _bindings.Clear();
    }

    private bool Holds(Transform part) => part.IsAlive() && part.IsBelow(root.Transform);

    /// <summary>Restores all original places and values and removes all bones.</summary>
    public void Release()
    {
        for (int i = 0; i < _bones.Count; i++)
            if (_bones[i].IsAlive())
                Apply(_bones[i], _restBones[i], _channels[i]);
        ApplyValues(RestValues);
        _bones.Clear();
        _channels.Clear();
        _restBones.Clear();
        _values.Clear();
        _restValues.Clear();
        _bindings.Clear();
        FitsAnyThread = true;
    }
}
