using Engine.Animation;

namespace Client.Scene;

/// <summary>Sends a text to the scripts when a clip of its object's animator reaches a certain time.</summary>
public sealed class AnimationPushClientEvent : Component
{
    public static Action<SceneObject, string>? PushClientEventAction;

    [Authored] public string m_Event = "";
    [Authored] public string m_ClipName = "";

    /// <summary>The time in the clip, in seconds.</summary>
    [Authored] public float m_PushTime;

    protected override void OnStarted()
    {
        if (m_Event.Length == 0 || m_ClipName.Length == 0)
            return;
        var clip = GetComponent<Animator>()?.Controller?.Clips.FirstOrDefault(candidate => candidate.Name == m_ClipName);
        var push = new ClipEvent(m_PushTime, nameof(TriggerPushEvent), m_Event);

        // Copies of this object use the same clip. Without this check, each new copy would add another event, and the text would be sent several times.
        if (clip != null && !clip.Events.Contains(push))
            clip.AddEvent(push);
    }

    /// <summary>Called by the clip. Texts that other components have added to the clip are ignored.</summary>
    [Callable]
    public void TriggerPushEvent(string text)
    {
        if (text.Length > 0 && text == m_Event)
            PushClientEventAction?.Invoke(Owner, text);
    }
}
