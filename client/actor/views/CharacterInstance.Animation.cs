using Engine.Animation;

namespace Client.Actor;

// Clips. The view remembers what was asked, so that a model that comes later plays it too.
public sealed partial class CharacterInstance
{
    private readonly CharacterAnimator m_CharacterAnimator = new();
    private readonly string?[] m_CurLogicPlayExtraLayerAnim = new string?[(int)EExtraLayerType.EExtraLayer_Count];
    private string m_CurLogicPlayAnimName = "";
    private float m_CurLogicPlaySpeed = 1;
    private string m_CurLogicPlayAnimName2 = "";
    private bool m_IsLoadVizovaAnim;

    /// <summary>The model holds its pose until the next clip, and so does one that takes its place.</summary>
    private bool m_IsPaused;

    /// <summary>A clip was asked for while the model was hidden.</summary>
    private bool m_HasClipToPlay;
    private SimpleAniFsmManager? mSimpleAniFsm;
    private ClipPlayer? m_SpecialAnimation;

    /// <summary>While set, the action layer keeps its clip.</summary>
    public bool lockLayer2 { get; set; }

    public override bool PlayAnimation(string? animName, float crossFadeTime = 0, float speed = 1, bool restart = false, float beginTime = 0)
    {
        if (!TakeClip(animName, speed))
            return false;
        m_AniCanLookAt = SettingMgr.GetInstance().IsActorLookAtUserAnim(m_CurLogicPlayAnimName);
        SetActorLookAtUserActive(m_AniCanLookAt);
        if (occ != 0)
            CheckDynamicBoneActive(occ, m_CurLogicPlayAnimName);
        PlayAnimationSetUIHeadPosition(animName);
        return m_CharacterAnimator.PlayAnimation(animName, crossFadeTime, speed, restart, beginTime);
    }

    public override bool PlayAnimationByEnd(string? animName, float crossFadeTime, float speed, bool restart, bool clearQueue, float beginTime,
        OnAnimationEnd? onEnd)
    {
        if (!TakeClip(animName, speed))
            return false;
        PlayAnimationSetUIHeadPosition(animName);
        return m_CharacterAnimator.PlayAnimationByEnd(animName, crossFadeTime, speed, restart, clearQueue, beginTime, onEnd);
    }

    public override bool PlayVizovaAnimation(string? animName)
        => TakeClip(animName, speed: 1, isVizova: true) && m_CharacterAnimator.PlayVizovaAnimation(animName);

    /// <summary>Plays a clip on the action layer of a player; an empty name ends it.</summary>
    public void PlayAnimationLayer2(string? animName, bool replay, int crossFadeTime)
    {
        animName ??= "";
        if (lockLayer2 || !replay && animName == m_CurLogicPlayAnimName2)
            return;
        m_CurLogicPlayAnimName2 = animName;
        m_CharacterAnimator.PlayAnimationLayer2(animName, crossFadeTime);
    }

    public void PlayExtraLayerAnimation(EExtraLayerType extraLayerType, string? animName, bool replay, int crossFadeTime)
    {
        int layer = (int)extraLayerType;
        if ((uint)layer >= m_CurLogicPlayExtraLayerAnim.Length || !replay && animName == m_CurLogicPlayExtraLayerAnim[layer])
            return;
        m_CurLogicPlayExtraLayerAnim[layer] = animName;
        m_CharacterAnimator.PlayExtraLayerAnimation(extraLayerType, animName, crossFadeTime);
    }

    /// <summary>Plays the first of the clips that come with the model. In this one it stands.</summary>
    public void PlayFirstAnimation()
    {
        if (m_ActorResInfo?.actorAnimationList is [var first, ..])
            PlayAnimation(first);
    }

    /// <summary>Another shape hides the model. Ends what plays on top of the body's clip, which would be outdated when the model is shown again.</summary>
    public void StopLayers()
    {
        lockLayer2 = false;
        PlayAnimationLayer2("", replay: false, crossFadeTime: 0);
        PlayExtraLayerAnimation(EExtraLayerType.EExtraLayer_Mouth, "", replay: false, crossFadeTime: 0);
    }

    public void PlayHitAnimation(string? animName, int crossFadeTime) => m_CharacterAnimator.PlayHitAnimation(animName, crossFadeTime);

    public void UpdateUpperLowerBodySpeed(float upper, float lower) => m_CharacterAnimator.UpdateUpperLowerBodySpeed(upper, lower);

    public override void PauseAnimation(bool pause)
    {
        m_IsPaused = pause;
        m_CharacterAnimator.PauseAnimation(pause);
    }

    public override void SetAnimationSpeed(float speed)
    {
        if (!m_IsFake)
            m_CharacterAnimator.SetAnimationSpeed(speed);
    }

    public override bool QueueAnimation(string? animName, float crossFadeTime = 0, float speed = 1)
        => !m_IsFake && m_CharacterAnimator.QueueAnimation(animName, crossFadeTime, speed);

    public void ClearQueueAnimation() => m_CharacterAnimator.ClearQueueAnimation();

    public override bool IsAnimationPlaying() => !m_IsFake && m_CharacterAnimator.IsAnimationPlaying();

    public override bool IsAnimationPlaying(string? animName, int loopTimes = 0) => !m_IsFake && m_CharacterAnimator.IsAnimationPlaying(animName, loopTimes);

    /// <summary>Whether a clip plays on the body or on the legs. One that only fades out doesn't.</summary>
    public bool IsStepping(string clip) => IsAnimationPlaying(clip) || (clip.Length > 0 && clip == m_CurLogicPlayAnimName2);

    public bool IsAnimationPlayEnd() => m_IsFake || m_CharacterAnimator.IsAnimationPlayEnd();

    public string GetCurPlayAnimationName() => m_IsFake ? "" : m_CharacterAnimator.GetCurPlayAnimationName();

    public string GetCurPlayAnimationInfo() => m_IsFake ? "" : m_CharacterAnimator.GetCurPlayAnimationInfo();

    public override void RegisterAniEvent(string? aniName, float eventStartTime, float eventLoopInterval)
    {
        if (!string.IsNullOrEmpty(aniName))
            m_CharacterAnimator.RegisterAniEvent(aniName, eventStartTime, eventLoopInterval);
    }

    public override void SetAnimationEventNotify(Action<string>? callback) => m_AniEventNotify = callback;

    public void AnimationEventNotify(string text) => m_AniEventNotify?.Invoke(text);

    public void ClearAnimationEvent() => m_CharacterAnimator.ClearAnimationEvent();

    /// <summary>Moves the whole model by a shared clip, which plays on its root.</summary>
    public override void PlayAnimationClip(string? animName)
    {
        if (m_IsFake || !m_RootObj.IsAlive())
            return;
        m_SpecialAnimation = m_SpecialAnimation.OrNull() ?? m_RootObj.AddComponent<ClipPlayer>();
        GameAnimResManager.GetInstance().PlayOn(m_SpecialAnimation, animName);
    }

    public override void InitSimpleAniFsm(int id) => InitVizovaSimpleAniFsm(id, "");

    public override void InitVizovaSimpleAniFsm(int id, string? animName)
    {
        ClearSimpleAniFsm();
        mSimpleAniFsm = SimpleAniFsmManager.Init(id, this, animName);
    }

    public override void PlaySimpleAni(string? ani) => mSimpleAniFsm?.PlayAni(ani);

    public override bool TryPlaySimpleAni(string? ani) => mSimpleAniFsm?.TryPlayAni(ani) ?? false;

    public override void ClearSimpleAniFsm()
    {
        mSimpleAniFsm?.Clear();
        mSimpleAniFsm = null;
    }

    // False while the model is hidden: the clip plays when it is shown.
    private bool TakeClip(string? animName, float speed, bool isVizova = false)
    {
        (m_CurLogicPlayAnimName, m_CurLogicPlaySpeed, m_IsLoadVizovaAnim, m_HasClipToPlay) = (animName ?? "", speed, isVizova, m_IsFake);
        m_IsPaused = false;
        return !m_IsFake;
    }

    // A model that has shown no frame yet needs the first one of its clip, or it would stand there without a pose.
    private void ResumePose()
    {
        bool wasPaused = m_IsPaused;
        ReplayLogicAnimation();
        if (!wasPaused)
            return;
        animator?.Evaluate();
        PauseAnimation(pause: true);
    }

    // The model goes on with its clip, and a part that is new takes the same pose.
    private void PoseNewPart()
    {
        if (occ != 0)
            CheckDynamicBoneActive(occ, m_CurLogicPlayAnimName);
        if (m_IsPaused)
            animator?.Evaluate();
    }

    private void ReplayLogicAnimation()
    {
        if (m_CurLogicPlayAnimName.Length == 0)
            PlayFirstAnimation();
        else if (m_IsLoadVizovaAnim)
            PlayVizovaAnimation(m_CurLogicPlayAnimName);
        else
            PlayAnimation(m_CurLogicPlayAnimName, speed: m_CurLogicPlaySpeed);
    }

    private void ClearAnimation()
    {
        m_CharacterAnimator.Clear();
        m_SpecialAnimation.OrNull()?.DestroyNow();
        (mSimpleAniFsm, m_SpecialAnimation) = (null, null);
        m_CurLogicPlayAnimName = "";
        m_CurLogicPlayAnimName2 = "";
        m_IsLoadVizovaAnim = m_HasClipToPlay = m_IsPaused = false;
        lockLayer2 = false;
        Array.Clear(m_CurLogicPlayExtraLayerAnim);
    }
}
