namespace Engine.Animation;

/// <summary>What a clip asset can do with the settings of its clip.</summary>
[Flags]
public enum ClipCapabilities
{
    None = 0,

    /// <summary>Repeats when the clip is longer than its content.</summary>
    Looping = 1,

    /// <summary>Can stay at its end until the next clip of the track begins.</summary>
    Extrapolation = 2,

    /// <summary>Can begin within its content.</summary>
    ClipIn = 4,
    SpeedMultiplier = 8,

    /// <summary>Fades into the clips that it overlaps.</summary>
    Blending = 16,
}

/// <summary>A stretch of time on a track during which its asset does something.</summary>
[Authored]
public sealed class TimelineClip
{
    public string Name = "";
    public TimelineClipAsset? Asset;

    /// <summary>Seconds on the timeline.</summary>
    public double Start;

    /// <summary>Seconds. 0: as long as the asset wants to be.</summary>
    public double OwnDuration;

    /// <summary>Seconds of the content that are left out at its beginning.</summary>
    public double ClipIn;
    public double Speed = 1;

    /// <summary>Seconds over which the clip's weight rises and falls.</summary>
    public double EaseIn, EaseOut;

    /// <summary>Stays at its end until the next clip of the track.</summary>
    public bool HoldsEnd;

    private double _blendIn, _blendOut;
    private double _leftAt = double.NaN;

    /// <summary>The track on which the clip lies. Known from the moment a director has the timeline.</summary>
    public TimelineTrack? Track { get; internal set; }

    public double Duration => OwnDuration > 0 ? OwnDuration : Asset?.Duration ?? 0;

    public double End => Start + Duration;

    /// <summary>The moment at which the clip is left.</summary>
    internal double LeftAt => double.IsNaN(_leftAt) ? End : _leftAt;

    internal bool IsActiveAt(double time) => time >= Start && time < LeftAt;

    internal float WeightAt(double time)
    {
        double rise = _blendIn > 0 ? (time - Start) / _blendIn : 1;
        double fall = _blendOut > 0 && time < End ? (End - time) / _blendOut : 1;
        return (float)Math.Clamp(Math.Min(rise, fall), 0, 1);
    }

    /// <summary>Seconds into the content for a time of the timeline.</summary>
    internal double ContentTimeAt(double time)
    {
        double speed = Has(ClipCapabilities.SpeedMultiplier) ? Speed : 1;
        return (Has(ClipCapabilities.ClipIn) ? ClipIn : 0) + (Math.Min(time, End) - Start) * speed;
    }

    private bool Has(ClipCapabilities capability) => Asset != null && (Asset.Capabilities & capability) != 0;

    /// <summary>Works out how the clips of one track fade into each other and how long they hold.</summary>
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
