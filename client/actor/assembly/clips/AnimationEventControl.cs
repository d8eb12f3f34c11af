using Engine.Animation;

namespace Client.Actor;

/// <summary>Puts timed events on the clips of a model that plays its own controller, and passes them on.</summary>
public sealed class AnimationEventControl : Component
{
    private Animator? m_Animator;

    public Action<string>? aniEventHandler { get; set; }

    public void Init() => m_Animator = GetComponent<Animator>();

    public void RegisterAniEventHandler(string? clipName, float eventStaTime, float eventLoopInterval)
    {
        if (string.IsNullOrEmpty(clipName) || m_Animator.OrNull()?.Controller is not { } controller)
            return;
        foreach (var clip in controller.Clips)
            if (clip.Name == clipName)
                new AnimationEventInfo(eventStaTime, eventLoopInterval).AddTo(clip, nameof(ActionAniEvent), clipName);
    }

    [Callable]
    public void ActionAniEvent(string text) => aniEventHandler?.Invoke(text);

    public void ClearAniEventHandler() => aniEventHandler = null;
}
