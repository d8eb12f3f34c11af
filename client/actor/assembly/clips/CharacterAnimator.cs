using Engine.Animation;

namespace Client.Actor;

/// <summary>
/// Plays clips on the present model of a character view: through its clip control, or as the states of its own controller, or from a
/// motion-capture file. Keeps what is asked while there is no model. Cross-fade times are milliseconds.
/// </summary>
public sealed class CharacterAnimator
{
    private readonly List<QueueAnimationParameter> m_QueueAnimationParameterList = [];

    // The motion-capture clips on the model, each with the object that was counted as its user.
    private readonly List<(string Name, SceneObject User)> m_VizovaClips = [];

    // The models come and go, and each has to be told when its clips are to report.
    private readonly Dictionary<string, AnimationEventInfo> m_AniEvents = [];
    private SceneObject? m_ActorObj;
    private Animator? m_Animator;
    private ClipPlayer? m_Animation;
    private AnimationEventControl? m_CharacterAniEvent;
    private PlayAnimationParameter m_CurLogicPlayAnimParameter;

    /// <summary>The speed of the body's clips and that of the legs'. Also applied to a model that is built later.</summary>
    private (float Upper, float Lower) m_Paces = (1, 1);
    private bool m_DynamicAnimation = true;
    private bool m_IsUseAnimation;

    /// <summary>When the present clip was asked for.</summary>
    private double m_PlayedAt;

    public BrevanControl? brevanControl { get; private set; }

    /// <summary>Null for a model with a clip control, which reports its events itself.</summary>
    public AnimationEventControl? characterAniEvent
    {
        get
        {
            if (m_CharacterAniEvent.IsAlive())
                return m_CharacterAniEvent;
            if (m_DynamicAnimation || !m_ActorObj.IsAlive())
                return null;
            m_CharacterAniEvent = m_ActorObj.GetOrAddComponent<AnimationEventControl>();
            m_CharacterAniEvent.Init();
            return m_CharacterAniEvent;
        }
    }

    private Animator? RunningAnimator => m_Animator.OrNull() is { IsActiveAndEnabled: true, Controller: not null } animator ? animator : null;

    public void Init(SceneObject? model, bool dynamicAnimation, BrevanControl? control, CullingMode cullingMode)
    {
        if (!model.IsAlive())
            return;
        (m_ActorObj, m_DynamicAnimation, brevanControl) = (model, dynamicAnimation, dynamicAnimation ? control : null);
        m_Animator = model.GetComponent<Animator>();
        m_Animator?.CullingMode = cullingMode;
        foreach (var (clip, events) in m_AniEvents)
            TellAniEvent(clip, events);
        brevanControl?.UpdateUpperLowerBodySpeed(m_Paces.Upper, m_Paces.Lower);
        if (!string.IsNullOrEmpty(m_CurLogicPlayAnimParameter.name))
            PlayAnimation(m_CurLogicPlayAnimParameter);
    }

    /// <summary>Hands over what was queued while there was no model. Comes after all replays, for those empty the queue.</summary>
    public void FlushQueue()
    {
        for (int i = 0; i < m_QueueAnimationParameterList.Count; i++)
            brevanControl?.QueueAnimation(m_QueueAnimationParameterList[i]);
        m_QueueAnimationParameterList.Clear();
    }

    /// <summary>Lets go of the model and keeps the last request for the next one.</summary>
    public void Detach()
    {
        // The next model plays the last request again. An end callback that was called already must not be called a second time.
        if (brevanControl != null && brevanControl.PendingEnd != m_CurLogicPlayAnimParameter.onEnd)
            m_CurLogicPlayAnimParameter.onEnd = null;
        GiveModelBackToController();
        foreach (var (name, user) in m_VizovaClips)
        {
            m_Animation.OrNull()?.RemoveClip(name);
            ActorAnimResManager.GetInstance().RemoveActorResRef(name, user);
        }
        m_VizovaClips.Clear();
        m_CharacterAniEvent.OrNull()?.ClearAniEventHandler();
        (m_ActorObj, m_Animator, m_Animation, m_CharacterAniEvent, brevanControl) = (null, null, null, null, null);
    }

    public void Clear()
    {
        Detach();
        (m_DynamicAnimation, m_Paces) = (true, (1, 1));
        m_CurLogicPlayAnimParameter.Clear();
        m_QueueAnimationParameterList.Clear();
        m_AniEvents.Clear();
    }

    public bool PlayAnimation(string? animName, float crossFadeTime, float speed, bool restart, float beginTime)
        => PlayAnimationByEnd(animName, crossFadeTime, speed, restart, clearQueue: true, beginTime, onEnd: null);

    public bool PlayAnimationByEnd(string? animName, float crossFadeTime, float speed, bool restart, bool clearQueue, float beginTime, OnAnimationEnd? onEnd)
    {
        if (string.IsNullOrEmpty(animName))
            return false;
        var request = new PlayAnimationParameter(animName, crossFadeTime * 0.001f, speed, restart, clearQueue, playSeconds: 0, beginTime, onEnd);
        bool plays = PlayAnimation(request);

        // Stored afterwards: the callback of the replaced clip may have asked for another, which this one has overruled.
        if (!plays || m_ActorObj != null)
            m_CurLogicPlayAnimParameter = request;
        return plays;
    }

    public bool PlayAnimation(PlayAnimationParameter request)
    {
        GiveModelBackToController();
        m_PlayedAt = Time.Now;
        if (m_DynamicAnimation)
        {
            var control = brevanControl;
            control?.PlayAnimation(request);
            return control != null;
        }
        if (RunningAnimator is not { } animator || request.name == null || !animator.HasState(request.name))
            return false;
        animator.Speed = request.speed;
        return animator.CrossFadeSeconds(request.name, request.transitionSeconds);
    }

    /// <summary>Plays a motion-capture clip. The model's controller is off until the next ordinary clip.</summary>
    public bool PlayVizovaAnimation(string? name)
    {
        if (string.IsNullOrEmpty(name) || !m_ActorObj.IsAlive())
            return false;
        m_Animation = m_Animation.OrNull() ?? m_ActorObj.GetOrAddComponent<ClipPlayer>();
        if (m_Animation.GetClip(name) == null)
        {
            var user = m_ActorObj.Transform.Parent?.Owner ?? m_ActorObj;
            if (ActorAnimResManager.GetInstance().LoadVizovaAnim(name, user) is not { } clip)
                return false;
            m_VizovaClips.Add((name, user));
            m_Animation.AddClip(clip, name);
        }
        m_IsUseAnimation = true;
        m_Animation.Enabled = true;
        m_Animator.OrNull()?.Enabled = false;
        m_Animation.Stop();
        return m_Animation.Play(name);
    }

    public bool QueueAnimation(string? animName, float crossFadeTime, float speed)
    {
        if (!m_DynamicAnimation || string.IsNullOrEmpty(animName))
            return false;
        var request = new QueueAnimationParameter(animName, crossFadeTime * 0.001f, speed);
        if (brevanControl != null)
            brevanControl.QueueAnimation(request);
        else
            m_QueueAnimationParameterList.Add(request);
        return true;
    }

    public void ClearQueueAnimation()
    {
        brevanControl?.ClearQueueAnimation();
        m_QueueAnimationParameterList.Clear();
    }

    public void PlayAnimationLayer2(string? name, int crossFadeTime) => brevanControl?.PlayAnimationLayer2(name, crossFadeTime);

    public void PlayExtraLayerAnimation(EExtraLayerType extraLayerType, string? name, int crossFadeTime)
        => brevanControl?.PlayExtraLayerAnimation(extraLayerType, name, crossFadeTime);

    public void ResumeLayers(string? action, string? mouth) => brevanControl?.ResumeLayers(action, mouth);

    public void PlayHitAnimation(string? name, int crossFadeTime) => brevanControl?.PlayHitAnimation(name, crossFadeTime);

    public void UpdateUpperLowerBodySpeed(float upper, float lower)
    {
        m_Paces = (upper, lower);
        brevanControl?.UpdateUpperLowerBodySpeed(upper, lower);
    }

    public void PauseAnimation(bool pause) => brevanControl?.PauseAnimation(pause);

    public void SetAnimationSpeed(float speed) => brevanControl?.SetAnimationSpeed(speed);

    public bool IsAnimationPlaying()
    {
        if (m_DynamicAnimation)
            return brevanControl?.IsPlaying() ?? false;
        return RunningAnimator is { } animator && (animator.IsInTransition(0) || animator.GetState(0) is { Loops: true } or { Time: < 1 });
    }

    public bool IsAnimationPlaying(string? name, int loopTimes)
    {
        if (string.IsNullOrEmpty(name))
            return false;
        if (m_IsUseAnimation)
            return m_Animation.IsAlive() && m_Animation.IsPlayingClip(name);
        if (HasRestedThrough(loopTimes))
            return false;
        if (m_DynamicAnimation)
            return brevanControl?.IsPlaying(name, loopTimes) ?? false;
        if (RunningAnimator is not { } animator)
            return false;
        var state = animator.GetState(0);
        return animator.IsInTransition(0) || state.IsName(name) && state.Time < (state.Loops && loopTimes > 0 ? loopTimes : 1);
    }

    public bool IsAnimationPlayEnd()
    {
        if (m_DynamicAnimation)
            return brevanControl?.IsPlayEnd() ?? true;
        return RunningAnimator is not { } animator || animator.GetState(0).Time > 1;
    }

    public string GetCurPlayAnimationName() => brevanControl?.GetCurrentAnimationName() ?? "";

    /// <summary>A line for debugging.</summary>
    public string GetCurPlayAnimationInfo()
    {
        if (brevanControl is not { } control)
            return "";
        string playing = $"{control.GetCurrentAnimationName()} {control.mPlayAnimationCount}";
        return control.queueAnimParameterList.Count == 0 ? playing : $"{playing} queue: {string.Join(' ', control.queueAnimParameterList)} ";
    }

    public void SetAnimationEventNotify(Action<string>? callback)
    {
        brevanControl?.AnimationEventNotify = callback;
        characterAniEvent?.aniEventHandler = callback;
    }

    public void RegisterAniEvent(string clipName, float eventStartTime, float eventLoopInterval)
        => TellAniEvent(clipName, m_AniEvents[clipName] = new AnimationEventInfo(eventStartTime, eventLoopInterval));

    public void ClearAnimationEvent()
    {
        m_AniEvents.Clear();
        brevanControl?.ClearAniEvent();
        m_CharacterAniEvent.OrNull()?.ClearAniEventHandler();
    }

    /// <summary>
    /// Whether the clip would be over by now. On a model that no camera sees it stands still, and the state that waits for its end would
    /// otherwise last until somebody looks.
    /// </summary>
    private bool HasRestedThrough(int loopTimes)
    {
        if (m_Animator.OrNull() is not { IsResting: true } animator || animator.GetState(0) is not { Length: > 0 } state)
            return false;
        int rounds = state.Loops ? loopTimes : 1;
        return rounds > 0 && (Time.Now - m_PlayedAt) * animator.Speed > rounds * state.Length;
    }

    private void TellAniEvent(string clipName, AnimationEventInfo events)
    {
        brevanControl?.RegisterAniEvent(clipName, events.eventStartTime, events.eventLoopInterval);
        characterAniEvent?.RegisterAniEventHandler(clipName, events.eventStartTime, events.eventLoopInterval);
    }

    private void GiveModelBackToController()
    {
        m_IsUseAnimation = false;
        if (m_Animation.OrNull() is { Enabled: true } player)
        {
            player.Stop();
            player.Enabled = false;
        }
        m_Animator.OrNull()?.Enabled = true;
    }
}
