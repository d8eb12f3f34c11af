namespace Engine.Animation;

/// <summary>
/// An animation as data. It contains curves for the positions, rotations and scales of objects, and for numbers, colours and switches of their
/// components. All objects that play the clip share it; its events are called on each of them.
/// </summary>
public sealed class AnimationClip(string name = "") : Asset(name)
{
    private readonly List<ClipCurve> _curves = [];
    private readonly List<ClipEvent> _events = [];
    private ClipTracks? _tracks;
    private float _length;

    /// <summary>The length in seconds. By default that of the longest curve.</summary>
    public float Length
    {
        get => _length > 0 ? _length : Tracks.Length;
        set => _length = value;
    }

    /// <summary>The frames per second for which the clip was made.</summary>
    public float FrameRate { get; set; } = 30;

    public bool Loops { get; set; }

    /// <summary>
    /// When true, the curves for the playing object itself tell how it walks. An animator then moves it by their change since the last frame, and
    /// only while its ApplyRootMotion is set.
    /// </summary>
    public bool MovesRoot { get; set; }

    public IReadOnlyList<ClipCurve> Curves => _curves;

    /// <summary>The events, ordered by time.</summary>
    public IReadOnlyList<ClipEvent> Events => _events;

    /// <summary>Sets a curve of the place of an object: "localPosition", "localRotation" (parts of a quaternion), "localEulerAngles" (degrees) or "localScale", each with ".x" and so on.</summary>
    public void SetCurve(string path, string property, Curve curve) => SetCurve(path, ClipCurve.Transform, property, curve);

    /// <summary>Sets the curve for a member of a component. It replaces an existing one.</summary>
    public void SetCurve(string path, string component, string property, Curve curve)
    {
        _curves.RemoveAll(c => c.Path == path && c.Component == component && c.Property == property);
        _curves.Add(new ClipCurve(path, component, property, curve));
        _tracks = null;
    }

    /// <summary>Replaces all curves.</summary>
    public void SetCurves(IEnumerable<ClipCurve> curves)
    {
        _curves.Clear();
        _curves.AddRange(curves);
        _tracks = null;
    }

    /// <summary>Adds an event. It is called for every object that plays this clip.</summary>
    public void AddEvent(ClipEvent e)
    {
        int at = _events.FindIndex(other => other.Time > e.Time);
        _events.Insert(at < 0 ? _events.Count : at, e);
    }

    /// <summary>The curves in the form that is used for playing. After a change of the curves, this is a new object.</summary>
    internal ClipTracks Tracks => _tracks ??= ClipTracks.Build(_curves);
}
