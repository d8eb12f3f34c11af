using Engine.Animation;

namespace Client.Scene;

/// <summary>Hands a text to the scripts whenever a clip of its object's animator comes to a moment.</summary>
public sealed class AnimationPushClientEvent : Component
{
    public static Action<SceneObject, string>? PushClientEventAction;

    [Authored] public string m_Event = "";
    [Authored] public string m_ClipName = "";

    /// <summary>Seconds into the clip.</summary>
    [Authored] public float m_PushTime;

    protected override void OnStarted()
    {
        if (m_Event.Length == 0 || m_ClipName.Length == 0)
            return;
        var clip = GetComponent<Animator>()?.Controller?.Clips.FirstOrDefault(candidate => candidate.Name == m_ClipName);
        var push = new ClipEvent(m_PushTime, nameof(TriggerPushEvent), m_Event);

        // Clips are shared: every further copy of this object would otherwise make all of them tell once more.
        if (clip != null && !clip.Events.Contains(push))
            clip.AddEvent(push);
    }

    /// <summary>Also hears the events that others have put on the same clip, and leaves them alone.</summary>
    [Callable]
    public void TriggerPushEvent(string text)
    {
        if (text.Length > 0 && text == m_Event)
            PushClientEventAction?.Invoke(Owner, text);
    }
}
