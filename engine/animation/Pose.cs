/*
 * Keeps bones and values in buffers that are reused between frames, with only the counted front
 * part valid. CopyFrom fills them and sets both counts; MoveTo then blends a second pose in, index
 * by index. A span taken before a copy can point to a replaced array.
 */
namespace Engine.Animation;

/// <summary>The result of playing clips on one object: the places of its bones and the values of its components.</summary>
internal sealed class Pose
{
    private BonePose[] _bones = [];
    private float[] _values = [];
    private int _boneCount, _valueCount;

    public Span<BonePose> Bones => _bones.AsSpan(0, _boneCount);
    public Span<float> Values => _values.AsSpan(0, _valueCount);

    public void CopyFrom(Pose other) => CopyFrom(other.Bones, other.Values);

    public void CopyFrom(ReadOnlySpan<BonePose> bones, ReadOnlySpan<float> values)
    {
        // The old contents can be discarded because the copy below overwrites the counted part. A
        // first copy of 20 bones allocates 36, so later ones up to 36 reuse the array.
        if (_bones.Length < bones.Length)
            _bones = new BonePose[bones.Length + 16];
        if (_values.Length < values.Length)
            _values = new float[values.Length + 16];
        (_boneCount, _valueCount) = (bones.Length, values.Length);
        bones.CopyTo(_bones);
        values.CopyTo(_values);
    }

    /// <summary>Interpolates towards another pose of the same object.</summary>
    public void MoveTo(Pose other, float part)
    {
        if (part <= 0)
            return;
        if (part >= 1)
        {
            CopyFrom(other);
            return;
        }
        // The other pose needs at least as many bones and values, or its index goes out of range.
        var bones = Bones;
        var others = other.Bones;
        for (int i = 0; i < bones.Length; i++)
            bones[i].MoveTo(others[i], part);
        var values = Values;
        var otherValues = other.Values;
        for (int i = 0; i < values.Length; i++)
            values[i] += (otherValues[i] - values[i]) * part;
    }
}
