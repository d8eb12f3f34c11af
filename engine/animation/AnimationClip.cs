namespace Engine.Animation;

/// <summary>
/// Movement as data: curves for places, rotations, scales and any number, colour or switch of a component below the object that plays it.
/// One clip serves all who play it; its events are called on each of them.
/// </summary>
public sealed class AnimationClip(string name = "") : Asset(name)
{
    private readonly List<ClipCurve> _curves = [];
    private readonly List<ClipEvent> _events = [];
    private ClipTracks? _tracks;
    private float _length;

    /// <summary>Seconds. That of the longest curve, unless it is set to something else.</summary>
    public float Length
    {
        get => _length > 0 ? _length : Tracks.Length;
        set => _length = value;
    }

    /// <summary>Frames a second that the clip was made with.</summary>
    public float FrameRate { get; set; } = 30;

    public bool Loops { get; set; }

    /// <summary>
    /// The curves of the playing object itself are steps that it takes, not places in its parent:
    /// an animator walks them while it applies root motion and leaves them out otherwise.
    /// </summary>
    public bool MovesRoot { get; set; }

    public IReadOnlyList<ClipCurve> Curves => _curves;

    /// <summary>In the order of their time.</summary>
    public IReadOnlyList<ClipEvent> Events => _events;

    /// <summary>Sets a curve of the place of an object: "localPosition", "localRotation" (parts of a quaternion), "localEulerAngles" (degrees) or "localScale", each with ".x" and so on.</summary>
    public void SetCurve(string path, string property, Curve curve) => SetCurve(path, ClipCurve.Transform, property, curve);

    /// <summary>Sets what a member of a component does during the clip, in place of an earlier curve for it.</summary>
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

    /// <summary>Adds an event for everybody who plays this clip, from now on.</summary>
    public void AddEvent(ClipEvent e)
    {
        int at = _events.FindIndex(other => other.Time > e.Time);
        _events.Insert(at < 0 ? _events.Count : at, e);
    }

    /// <summary>The curves in the form in which they are played. Another object after a change of the curves.</summary>
    internal ClipTracks Tracks => _tracks ??= ClipTracks.Build(_curves);
}
