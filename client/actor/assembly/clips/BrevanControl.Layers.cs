namespace Client.Actor;

// What plays on top of the base layer: being hit, the legs of players (on the action layer) and the mouth. Cross-fade times are milliseconds.
public sealed partial class BrevanControl
{
    private const int NoLayer = -1;
    private const int HitLayer = 1;
    private const int ActionLayer = 2;

    /// <summary>Seconds in which the legs go back from a clip of their own to that of the body.</summary>
    private const float ActionFadeOut = 0.1f;

    // Each of these states has a placeholder clip of its own name.
    private const string HitState = "Hit";
    private const string ActionState = "Action";
    private const string MouthState = "Action1";
    private const string EmptyState = "Empty";

    public static int s_PlayExpressionEase = Ease.Linear;

    /// <summary>Seconds in which the mouth layer fades in and out.</summary>
    public static float s_PlayExpressionDuration = 1;

    private string? mLayer2Ani;
    private string? m_MouthAni;
    private bool mFirstLayer2 = true;
    private Tween? m_PlayExpressionTweener;
    private Tween? m_HitAnimationTweener;

    private int MouthLayer => mIsPlayer ? 3 : 2;

    /// <summary>-1 for a layer that the model's controller lacks.</summary>
    public int GetAnimationLayerIndex(EAnimationLayerType layerType) => layerType switch
    {
        EAnimationLayerType.EAnimationLayer_Base => BaseLayer,
        EAnimationLayerType.EAnimationLayer_Hit => HitLayer,
        EAnimationLayerType.EAnimationLayer_Action when mIsPlayer => ActionLayer,
        EAnimationLayerType.EAnimationLayer_Mouth => MouthLayer,
        _ => NoLayer,
    };

    public int GetExtraLayerIndex(EExtraLayerType extraLayerType) => extraLayerType == EExtraLayerType.EExtraLayer_Mouth ? MouthLayer : NoLayer;

    public void UpdateUpperLowerBodySpeed(float upper, float lower)
    {
        if (!IsReady)
            return;
        mAnimator.SetFloat("upperBodySpeed", upper);
        mAnimator.SetFloat("lowerBodySpeed", lower);
    }

    /// <summary>Plays a clip on a player's legs. An empty name ends it, and ends a hit as well.</summary>
    public void PlayAnimationLayer2(string? ani_name, int crossFadeTime)
    {
        mLayer2Ani = ani_name;
        if (!IsReady || !mIsPlayer || mAnimator.LayerCount <= ActionLayer)
            return;
        if (IsTraced)
            StartupLogUtil.Log($"PlayAnimationLayer2 {ani_name} {crossFadeTime}");
        if (string.IsNullOrEmpty(ani_name))
        {
            mOverrideController[ActionState] = null;
            mAnimator.CrossFadeSeconds(ActionState, ActionFadeOut, ActionLayer);
            EmptyLayer(HitLayer);
            return;
        }

        // If the body plays the same clip, the legs join in at the same moment of it.
        double beginTime = m_CurrentInfo is { state: not null } current && current.name == ani_name ? mAnimator.GetState(BaseLayer).Time : 0;
        if (!PlayOnLayer(ActionLayer, ActionState, ani_name, crossFadeTime, beginTime))
            return;
        mAnimator.SetLayerWeight(ActionLayer, 1);
        mFirstLayer2 = true;
    }

    /// <summary>Fades a clip in on the mouth layer; an empty name fades it out.</summary>
    public void PlayExtraLayerAnimation(EExtraLayerType extraLayerType, string? ani_name, int crossFadeTime)
    {
        if (extraLayerType != EExtraLayerType.EExtraLayer_Mouth)
            return;
        m_MouthAni = ani_name;
        if (!IsReady || mAnimator.LayerCount <= MouthLayer)
            return;
        if (IsTraced)
            StartupLogUtil.Log($"PlayExtraLayerAnimation {extraLayerType} {ani_name} {crossFadeTime}");
        if (string.IsNullOrEmpty(ani_name))
            FadeMouth(from: 1, to: 0).OnComplete(() => TakeOff(MouthLayer, MouthState));
        else if (PlayOnLayer(MouthLayer, MouthState, ani_name, crossFadeTime))
            FadeMouth(from: 0, to: 1);
    }

    /// <summary>Plays what the former model of the view played, or what was asked for before there was one.</summary>
    public void ResumeLayers(string? action, string? mouth)
    {
        if (!string.IsNullOrEmpty(action) && action != mLayer2Ani)
            PlayAnimationLayer2(action, crossFadeTime: 0);
        if (!string.IsNullOrEmpty(mouth) && mouth != m_MouthAni)
            PlayExtraLayerAnimation(EExtraLayerType.EExtraLayer_Mouth, mouth, crossFadeTime: 0);
    }

    /// <summary>Lays a clip over whatever plays; it fades out during its second half. One that isn't loaded yet is only loaded.</summary>
    public void PlayHitAnimation(string? animationName, int crossFadeTime)
    {
        if (string.IsNullOrEmpty(animationName) || !IsReady || mAnimator.LayerCount <= HitLayer)
            return;
        if (!PlayOnLayer(HitLayer, HitState, animationName, crossFadeTime))
            return;
        mAnimator.SetLayerWeight(HitLayer, 0);
        m_HitAnimationTweener?.Kill();
        m_HitAnimationTweener = Tweens.Float(0, 1, mOverrideController[HitState]!.Length, t => mAnimator.SetLayerWeight(HitLayer, (1 - t) * 2))
            .Ease(s_PlayExpressionEase)
            .OnComplete(() => TakeOff(HitLayer, HitState));
    }

    private bool PlayOnLayer(int layer, string state, string clipName, int crossFadeTime, double beginTime = 0)
    {
        var clip = mOverrideController![state] = LoadAnimation(clipName)?.clip;
        return clip != null && mAnimator!.CrossFadeSeconds(state, crossFadeTime * 0.001f, layer, beginTime);
    }

    private Tween FadeMouth(float from, float to)
    {
        mAnimator!.SetLayerWeight(MouthLayer, from);
        m_PlayExpressionTweener?.Kill();
        return m_PlayExpressionTweener = Tweens.Float(from, to, s_PlayExpressionDuration, weight => mAnimator.SetLayerWeight(MouthLayer, weight))
            .Ease(s_PlayExpressionEase);
    }

    private void TakeOff(int layer, string state)
    {
        mOverrideController?[state] = null;
        EmptyLayer(layer);
    }

    private void EmptyLayer(int layer)
    {
        mAnimator!.Play(EmptyState, layer);
        mAnimator.SetLayerWeight(layer, 0);
    }

    private void StartLayersWaitingFor(string clipName)
    {
        if (clipName == mLayer2Ani)
            PlayAnimationLayer2(clipName, crossFadeTime: 0);
        if (clipName == m_MouthAni)
            PlayExtraLayerAnimation(EExtraLayerType.EExtraLayer_Mouth, clipName, crossFadeTime: 0);
    }

    private void ClearLayers()
    {
        m_PlayExpressionTweener?.Kill();
        m_HitAnimationTweener?.Kill();
        (m_PlayExpressionTweener, m_HitAnimationTweener, mLayer2Ani, m_MouthAni) = (null, null, null, null);
    }
}
