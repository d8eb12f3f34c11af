using Engine.Animation;

namespace Client.Actor;

/// <summary>When a clip is to report: first at a time, then in an interval. Both in seconds.</summary>
public readonly record struct AnimationEventInfo(float eventStartTime, float eventLoopInterval)
{
    private const float ShortestTime = 0.0001f;

    /// <summary>Puts the events on a clip that has none yet. The clip is shared, so they fire for every model that plays it.</summary>
    public void AddTo(AnimationClip clip, string method, string text)
    {
        if (clip.Events.Count > 0 || eventStartTime < ShortestTime && eventLoopInterval < ShortestTime)
            return;
        for (float time = Math.Max(eventStartTime, 0); time < clip.Length; time += eventLoopInterval)
        {
            clip.AddEvent(new ClipEvent(time, method, text));
            if (eventLoopInterval < ShortestTime)
                return;
        }
    }
}
