using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Animation;

/// <summary>
/// An object and what clips move on it and below: found by name when a clip is first played, with the values that everything had before.
/// What no playing clip moves goes back to those values.
/// </summary>
internal sealed class PosedTree(SceneObject root)
{
    private readonly List<Transform> _bones = [];
    private readonly List<PoseChannels> _channels = [];
    private readonly List<BonePose> _restBones = [];
    private readonly List<AnimatedValue> _values = [];
    private readonly List<float> _restValues = [];
    private readonly Dictionary<ClipTracks, ClipBinding> _bindings = [];

    /// <summary>False while something is moved whose place may only be set on the main thread.</summary>
    public bool FitsAnyThread { get; private set; } = true;

    public int BoneCount => _bones.Count;

    public ReadOnlySpan<BonePose> RestBones => CollectionsMarshal.AsSpan(_restBones);
    public ReadOnlySpan<float> RestValues => CollectionsMarshal.AsSpan(_restValues);

    /// <summary>The bone's path below the root, for masks.</summary>
    public bool IsBelow(int bone, string path)
    {
        var top = path.Length == 0 ? root.Transform : root.Transform.Find(path);
        return top != null && _bones[bone].IsBelow(top);
    }

    /// <summary>Finds what a clip moves. Tracks for objects or members that are not there are left out.</summary>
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

    /// <summary>Takes the bone's present place as the one before any clip, unless a clip has moved it already. Answers its number.</summary>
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

    /// <summary>Where something below the root stands in relation to it before any clip.</summary>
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

    /// <summary>The pose in which the bones stand now. The values are those from before any clip.</summary>
    public void Read(Pose pose)
    {
        pose.CopyFrom(RestBones, RestValues);
        var bones = pose.Bones;
        for (int i = 0; i < bones.Length; i++)
            bones[i] = BonePose.Of(_bones[i]);
    }

    /// <summary>
    /// Puts all bones to their places. On any thread if <see cref="FitsAnyThread"/>: other trees are posed meanwhile, also some above or below this one.
    /// So nothing may happen here but writing local places and marking what stands below as stale (see <see cref="Transform.WentStale"/>);
    /// no world place may be read.
    /// </summary>
    public void ApplyBones(Pose pose)
    {
        var bones = pose.Bones;
        for (int i = 0; i < bones.Length; i++)
            Apply(_bones[i], bones[i], _channels[i]);
    }

    /// <summary>Sets all members. On the main thread: their components may do anything about it.</summary>
    public void ApplyValues(ReadOnlySpan<float> values)
    {
        for (int i = 0; i < values.Length && i < _values.Count; i++)
            _values[i].Set(values[i]);
    }

    /// <summary>Puts only those bones to their places that one clip moves.</summary>
    public void ApplyBones(Pose pose, ClipBinding binding)
    {
        var bones = pose.Bones;
        for (int i = 0; i < binding.Bones.Length; i++)
            if (binding.Bones[i] is >= 0 and var bone && bone < bones.Length)
                Apply(_bones[bone], bones[bone], binding.Tracks.Transforms[i].Channels);
    }

    /// <summary>Sets only those members that one clip moves.</summary>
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

    /// <summary>Lets go of what has left the tree, with its members as they were before any clip. Clips must be bound anew.</summary>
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

    /// <summary>Puts everything back to where it was before any clip, and forgets it.</summary>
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
