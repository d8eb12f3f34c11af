using System.Diagnostics.CodeAnalysis;

namespace Client.Actor;

// The current clip of the base layer, its end, and the queue behind it.
public sealed partial class BrevanControl
{
    private const int MaxQueueLength = 16;
    private const int BaseLayer = 0;

    private readonly List<QueueAnimationParameter> m_Queue = [];
    private AnimationInfo? m_CurrentInfo;
    private PlayAnimationParameter m_CurrentParam;
    private bool mFirstPlay = true;

    /// <summary>The model has shown the current clip for a frame at least.</summary>
    private bool m_HasPose;
    private bool m_RefusesPlays;

    public IReadOnlyList<QueueAnimationParameter> queueAnimParameterList => m_Queue;

    /// <summary>The number of requests so far.</summary>
    public int mPlayAnimationCount { get; private set; }

    /// <summary>The end callback that is still to be called.</summary>
    public OnAnimationEnd? PendingEnd => m_CurrentParam.onEnd;

    private bool IsCurrentValid => m_CurrentInfo is { loadStatus: AnimationInfo.LOAD_STATUS.LOADING or AnimationInfo.LOAD_STATUS.SUCCESS };

    [MemberNotNullWhen(true, nameof(mAnimator))]
    private bool IsAnimating => IsReady && mAnimator.IsActiveAndEnabled;

    /// <summary>Makes a clip the current one. It starts as soon as it is loaded and the model is shown.</summary>
    public void PlayAnimation(PlayAnimationParameter param)
    {
        mPlayAnimationCount++;
        if (!IsReady || m_RefusesPlays || string.IsNullOrEmpty(param.name))
            return;
        if (param.clearQueue)
            m_Queue.Clear();

        bool goesOn = IsCurrentValid && m_CurrentParam.name == param.name && !param.restart;
        if (!goesOn || m_CurrentParam.onEnd != param.onEnd)
            EndReplacedClip();
        if (!IsReady)
            return;

        // The callback may have played something else in between.
        if (goesOn && m_CurrentParam.name == param.name)
        {
            m_CurrentParam = param;
            UpdateSpeed();
            return;
        }
        float fade = Math.Clamp(param.transitionSeconds * m_CurrentParam.speed, 0, m_CurrentInfo?.clip?.Length ?? 0);
        m_CurrentParam = param;
        m_CurrentInfo = FindOrLoad(param.name);
        m_HasPose = false;
        StartCurrent(fade);
    }

    public void QueueAnimation(QueueAnimationParameter param)
    {
        if (!IsReady || string.IsNullOrEmpty(param.name))
            return;
        if (!IsCurrentValid)
        {
            PlayAnimation(new PlayAnimationParameter(param));
            return;
        }
        FindOrLoad(param.name);
        if (param.removeDuplicate && m_Queue is [.., var last] && last.name == param.name)
            m_Queue[^1] = param;
        else if (m_Queue.Count >= MaxQueueLength)
            Log.Error($"Queue animations's count should be less than 16 : {param.name}");
        else
            m_Queue.Add(param);
    }

    /// <summary>The callbacks of the dropped entries are not called.</summary>
    public void ClearQueueAnimation() => m_Queue.Clear();

    public void ClearQueue() => ClearQueueAnimation();

    public void PauseAnimation(bool pause) => mAnimator.OrNull()?.Enabled = !pause;

    /// <summary>Holds until the next clip is played.</summary>
    public void SetAnimationSpeed(float speed) => mAnimator.OrNull()?.Speed = Math.Max(speed, 0);

    public string GetCurrentAnimationName() => m_CurrentParam.name ?? "";

    public bool IsPlaying() => IsAnimating && m_CurrentInfo?.clip is { } clip && (clip.Loops || mAnimator.GetState(BaseLayer).Time < 1);

    /// <param name="loopTimes">Above 0: a looping clip counts as ended after this many rounds.</param>
    public bool IsPlaying(string? name, int loopTimes)
    {
        if (!IsAnimating || m_CurrentInfo is not { } info || info.name != name)
            return false;
        if (info.isLoading || mAnimator.IsInTransition(BaseLayer))
            return true;
        return loopTimes > 0 && info.clip is { Loops: true } ? mAnimator.GetState(BaseLayer).Time < loopTimes : IsPlaying();
    }

    /// <summary>A clip that is still loading has not ended, however long the one before it has run.</summary>
    public bool IsPlayEnd() => !IsAnimating || m_CurrentInfo is not { isLoading: true } && mAnimator.GetState(BaseLayer).Time > 1;

    protected override void OnEnabled() => StartCurrent(fadeSeconds: 0);

    protected override void OnLateUpdate()
    {
        mFirstLayer2 = false;
        if (!IsReady)
            return;
        m_HasPose |= mAnimator.Enabled && m_CurrentInfo?.clip != null;
        if (!HasCurrentEnded())
            return;
        int playsBefore = mPlayAnimationCount;
        m_CurrentParam.End(mModelName, finished: true);
        if (mPlayAnimationCount != playsBefore || m_Queue.Count == 0)
            return;
        var next = m_Queue[0];
        m_Queue.RemoveAt(0);
        if (GetAnimationInfo(next.name) != null)
            PlayAnimation(new PlayAnimationParameter(next));
    }

    // Calls the end callback of the clip that is being replaced. If that callback plays another clip, the new request replaces that one too, and
    // its callback is called. Now nothing can be played: a callback that always plays again would never let the new request through.
    private void EndReplacedClip()
    {
        m_CurrentParam.End(mModelName, finished: false);
        m_RefusesPlays = true;
        try
        {
            m_CurrentParam.End(mModelName, finished: false);
        }
        finally
        {
            m_RefusesPlays = false;
        }
    }

    private void StartCurrent(float fadeSeconds)
    {
        if (!IsReady || m_CurrentInfo is not { clip: { } clip } info || !Owner.IsActive)
            return;
        if (IsTraced)
            StartupLogUtil.Log($"PlayAnimation {info.name}, transition={m_CurrentParam.transitionSeconds}, beginTime={m_CurrentParam.beginTime}");
        info.state ??= GetNextState();
        mOverrideController[info.state] = clip;
        info.accessTime = Time.Now;

        // If the legs play the same clip already, the body joins in at the same moment of it.
        bool takesOverAction = !mFirstLayer2 && mIsPlayer && mAnimator.LayerCount > ActionLayer && info.name == mLayer2Ani;
        double beginTime = takesOverAction ? mAnimator.GetState(ActionLayer).Time : m_CurrentParam.beginTime;
        bool fades = !mFirstPlay && !mAnimator.ApplyRootMotion && mAnimator.Enabled;
        mAnimator.CrossFadeSeconds(info.state, fades ? fadeSeconds : 0, BaseLayer, beginTime);
        mFirstPlay = false;
        UpdateSpeed();

        // A model that was frozen before the clip could start holds its first pose.
        if (!m_HasPose && !mAnimator.Enabled)
            mAnimator.Evaluate();
    }

    private void UpdateSpeed()
    {
        if (m_CurrentInfo?.clip != null)
            SetAnimationSpeed(m_CurrentParam.speed);
    }

    // A clip that failed to load counts as ended.
    private bool HasCurrentEnded()
    {
        if (!IsCurrentValid)
            return true;
        if (m_CurrentInfo is not { clip: { } clip, state: { } stateName } || mAnimator!.IsInTransition(BaseLayer))
            return false;
        var state = mAnimator.GetState(BaseLayer);
        if (m_CurrentParam.playSeconds <= 0)
            return !clip.Loops && state.Time >= 1;

        float end = state.Length > 0 ? m_CurrentParam.playSeconds / state.Length : 1;
        if (state.Time >= end)
            return true;
        if (!clip.Loops && state.Time >= 1)
        {
            mAnimator.Play(stateName, BaseLayer);
            m_CurrentParam.playSeconds -= state.Length;
        }
        return false;
    }

    private void ClearPlaying()
    {
        (m_CurrentInfo, mFirstPlay) = (null, true);
        m_CurrentParam.Clear();
        m_Queue.Clear();
    }
}
