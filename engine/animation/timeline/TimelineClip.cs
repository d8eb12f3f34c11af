namespace Engine.Animation;

/// <summary>Which settings of a clip its asset supports.</summary>
[Flags]
public enum ClipCapabilities
{
    None = 0,

    /// <summary>The content repeats when the clip is longer than it.</summary>
    Looping = 1,

    /// <summary>The content can stay at its end until the next clip of the track.</summary>
    Extrapolation = 2,

    /// <summary>The clip can start in the middle of its content.</summary>
    ClipIn = 4,
    SpeedMultiplier = 8,

    /// <summary>The clip is cross-faded with clips that overlap it.</summary>
    Blending = 16,
}

/// <summary>A section of a track in which its asset is played.</summary>
[Authored]
public sealed class TimelineClip
{
    public string Name = "";
    public TimelineClipAsset? Asset;

    /// <summary>The start on the timeline, in seconds.</summary>
    public double Start;

    /// <summary>The length in seconds. When 0, the asset's own length is used.</summary>
    public double OwnDuration;

    /// <summary>How many seconds at the beginning of the content are skipped.</summary>
    public double ClipIn;
    public double Speed = 1;

    /// <summary>The seconds over which the clip's weight rises at its start and falls at its end.</summary>
    public double EaseIn, EaseOut;

    /// <summary>When true, the clip stays at its end until the next clip of the track begins.</summary>
    public bool HoldsEnd;

    private double _blendIn, _blendOut;
    private double _leftAt = double.NaN;

    /// <summary>The track that contains the clip. It is set when a director plays the timeline.</summary>
    public TimelineTrack? Track { get; internal set; }

    public double Duration => OwnDuration > 0 ? OwnDuration : Asset?.Duration ?? 0;

    public double End => Start + Duration;

    /// <summary>The time at which the clip stops being active.</summary>
    internal double LeftAt => double.IsNaN(_leftAt) ? End : _leftAt;

    internal bool IsActiveAt(double time) => time >= Start && time < LeftAt;

    internal float WeightAt(double time)
    {
        double rise = _blendIn > 0 ? (time - Start) / _blendIn : 1;
        double fall = _blendOut > 0 && time < End ? (End - time) / _blendOut : 1;
        return (float)Math.Clamp(Math.Min(rise, fall), 0, 1);
    }

    /// <summary>Converts a time on the timeline to seconds within the clip's content.</summary>
    internal double ContentTimeAt(double time)
    {
        double speed = Has(ClipCapabilities.SpeedMultiplier) ? Speed : 1;
        return (Has(ClipCapabilities.ClipIn) ? ClipIn : 0) + (Math.Min(time, End) - Start) * speed;
    }

    private bool Has(ClipCapabilities capability) => Asset != null && (Asset.Capabilities & capability) != 0;

    /// <summary>Calculates how the clips of a track are cross-faded and how long they stay active.</summary>
    internal static void Arrange(List<TimelineClip> clips)
    {
        foreach (var clip in clips)
        {
            (clip._blendIn, clip._blendOut, clip._leftAt) = (clip.EaseIn, clip.EaseOut, double.NaN);
            double next = double.PositiveInfinity;
            foreach (var other in clips)
            {
                if (other != clip && other.Start >= clip.End)
                    next = Math.Min(next, other.Start);
                if (other == clip || !clip.Has(ClipCapabilities.Blending) || !other.Has(ClipCapabilities.Blending))
                    continue;
                if (other.Start > clip.Start && other.Start < clip.End)
                    clip._blendOut = Math.Max(clip._blendOut, clip.End - other.Start);
                if (other.Start < clip.Start && other.End > clip.Start)
                    clip._blendIn = Math.Max(clip._blendIn, other.End - clip.Start);
            }
            if (clip.HoldsEnd && clip.Has(ClipCapabilities.Extrapolation))
                clip._leftAt = next;
        }
    }
}
