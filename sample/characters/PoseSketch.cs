using Engine;
using Engine.Animation;

namespace Sample.Characters;

/// <summary>Collects the angles of a figure's bones over time and writes them into a clip. Positive x angles bend forwards, down the legs backwards.</summary>
internal sealed class PoseSketch
{
    private readonly Dictionary<(string Bone, string Property), List<(float, float)>> _points = [];
    private float _time;

    public void Begin(float time) => _time = time;

    public void Turn(string bone, float x, float y, float z)
    {
        string path = FigureBones.PathOf("Bip001 " + bone);
        Set(path, "localEulerAngles.x", x);
        Set(path, "localEulerAngles.y", y);
        Set(path, "localEulerAngles.z", z);
    }

    /// <summary>Raises the whole body by metres.</summary>
    public void Lift(float height) => Set(FigureBones.Root, "localPosition.y", FigureBones.PlaceOf(FigureBones.Root).Y + height);

    /// <param name="swing">Degrees backwards.</param>
    /// <param name="down">Degrees from half spread towards the body.</param>
    /// <param name="elbow">How far the elbow is bent.</param>
    public void Arm(string side, float swing, float down, float elbow)
    {
        float outwards = side == "R" ? 1 : -1;
        Turn(side + " UpperArm", swing, 0, -down * outwards);
        Turn(side + " Forearm", -elbow, 0, -8 * outwards);
    }

    /// <summary>Arms hang, legs stand.</summary>
    public void Rest(float breath)
    {
        foreach (var (side, outwards) in new[] { ("L", -1f), ("R", 1f) })
        {
            Arm(side, 2, 29 - breath, 14 + breath * 2);
            Turn(side + " Thigh", -2, 0, -0.8f * outwards);
            Turn(side + " Calf", 4, 0, 0);
            Turn(side + " Foot", -2, 6 * outwards, 0.8f * outwards);
        }
    }

    /// <summary>One double step of walking or running.</summary>
    public void Stride(float t, float reach, float lift, float armReach, float elbow)
    {
        foreach (var (side, shift) in new[] { ("L", 0f), ("R", 0.5f) })
        {
            float forwards = FigureClips.Wave(t + shift), coming = FigureClips.Wave(t + shift + 0.3f);
            float raised = MathF.Pow(Math.Max(coming + 0.2f, 0) / 1.2f, 1.4f);
            Turn(side + " Thigh", -reach * forwards - reach * 0.18f, 0, 0);
            Turn(side + " Calf", 7 + lift * raised, 0, 0);
            Turn(side + " Foot", -9 * forwards + 16 * Math.Max(-forwards, 0), 0, 0);
            Arm(side, armReach * forwards, 27, elbow - armReach * 0.35f * forwards);
        }
    }

    private void Set(string path, string property, float value)
    {
        if (!_points.TryGetValue((path, property), out var points))
            _points[(path, property)] = points = [];
        if (points.Count > 0 && points[^1].Item1 == _time)
            points.RemoveAt(points.Count - 1);
        points.Add((_time, value));
    }

    public void WriteTo(AnimationClip clip)
    {
        foreach (var ((path, property), points) in _points)
            clip.SetCurve(path, property, Curve.Through(points.ToArray()));
    }
}
