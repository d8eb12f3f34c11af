namespace Engine.Animation;

/// <summary>Several tracks with clips that play together, as data. A <see cref="TimelineDirector"/> plays it on the objects of a scene.</summary>
public sealed class Timeline(string name = "") : Asset(name)
{
    [Authored] public List<TimelineTrack> Tracks = [];

    /// <summary>The length in seconds. When 0, the timeline lasts until the end of its last clip.</summary>
    [Authored] public double FixedDuration;

    public double Duration => FixedDuration > 0 ? FixedDuration : EndOf(Tracks);

    private static double EndOf(List<TimelineTrack> tracks)
    {
        double end = 0;
        foreach (var track in tracks)
        {
            foreach (var clip in track.Clips)
                end = Math.Max(end, clip.End);
            end = Math.Max(end, EndOf(track.Children));
        }
        return end;
    }
}
