namespace Client.Actor;

/// <summary>
/// The life of a pair of wings: they show for a while, fade out, stay away, and fade in again with their born clip.
/// Owned by whoever shows the wings. All times are seconds.
/// </summary>
/// <param name="show">Shows or hides the model.</param>
/// <param name="longestAway">Above 0: the most seconds that the wings stay away after they have faded out.</param>
public sealed class WingCycle(Action<CharacterInstance, bool> show, float longestAway = 0)
{
    /// <summary>For wings on a model that is there to be looked at, such as in a panel: they should not stay away for long.</summary>
    public const float LongestAwayOnShow = 5;

    /// <summary>The runtime ids of the effects that fade with the model.</summary>
    public List<int> m_EffectList = [];

    public bool m_CanPlayAlpha = true;

    private CharacterInstance? m_WingInstance;
    private CfgWingClientInfo? m_Times;
    private float m_ShowTime;
    private float m_HideTime;
    private float m_Timer;
    private float m_AlphaTimer;
    private float m_ReStart;
    private bool m_IsShow;
    private bool m_IsPlayAppear;
    private bool m_IsPlayingBorn;
    private bool m_FirstFrame;
    private int m_WingLife;

    /// <summary>A fade is running.</summary>
    public bool m_PlayAlphaFlag { get; private set; }

    private CharacterInstance? wing => m_WingInstance.IsAlive() && m_WingInstance.life == m_WingLife ? m_WingInstance : null;

    public void InitAnim(CharacterInstance? wingInstance, CfgWingSheet? sheet, List<int>? effectList)
    {
        (m_WingInstance, m_WingLife, m_Times, m_EffectList) = (wingInstance, wingInstance?.life ?? 0, sheet?.client_info, effectList ?? []);
        BeginShowing();
        DrawShowTime();
        DrawHideTime();
    }

    /// <summary>
    /// Does all that is due in a frame. An owner with conditions of its own calls <see cref="UpdateFades"/> and <see cref="UpdateAnim"/>
    /// instead.
    /// </summary>
    public void Update()
    {
        if (wing == null || m_Times == null)
            return;
        if (m_CanPlayAlpha)
            UpdateFades();
        UpdateAnim();
    }

    public void UpdateFades()
    {
        if (m_ReStart > 0 && (m_ReStart -= Time.Delta) <= 0)
            ResetAnim();
        UpdateAlpha();
        if (m_PlayAlphaFlag)
            PlayAlpha();
    }

    public void ChangeShowAlphaState(bool canPlay)
    {
        if (canPlay == m_CanPlayAlpha)
            return;
        m_CanPlayAlpha = canPlay;
        ResetAnim();
    }

    /// <summary>Whether the wings are there and not fading.</summary>
    public bool IsShownInFull => m_IsShow && !m_PlayAlphaFlag;

    /// <summary>Shows the wings in full, at the beginning of their time.</summary>
    public void ResetAnim()
    {
        BeginShowing();
        PlayAlphaEffect(1);
        ShowWing(isShow: true);
    }

    public void UpdateAlpha()
    {
        m_Timer += Time.Delta;
        if (m_Timer < (m_IsShow ? m_ShowTime : m_HideTime))
            return;
        if (m_IsShow)
            DrawShowTime();
        else
            DrawHideTime();
        (m_Timer, m_IsShow) = (0, !m_IsShow);
        PlayAlphaStart(m_IsShow);
    }

    public void PlayAlphaStart(bool isAppear)
    {
        (m_AlphaTimer, m_IsPlayAppear, m_PlayAlphaFlag) = (0, isAppear, true);
        if (!isAppear)
            return;
        m_ReStart = 0;
        ShowWing(isShow: true);
        PlayAnim(LingqiManager.GetInstance().WingBornAnim, force: true);
        m_FirstFrame = m_IsPlayingBorn = true;
    }

    public void PlayAlpha()
    {
        if (m_Times == null)
            return;
        m_AlphaTimer += Time.Delta;
        float duration = m_IsPlayAppear ? m_Times.appear_anim_time : m_Times.disappear_anim_time;
        bool hasEnded = m_AlphaTimer >= duration;
        float done = hasEnded ? 1 : m_AlphaTimer / duration;
        PlayAlphaEffect(m_IsPlayAppear ? done : 1 - done);
        if (hasEnded)
            PlayAlphaEnd();
    }

    public void PlayAlphaEffect(float alpha)
    {
        alpha = MathF.Min(alpha, wing?.CarrierAlpha ?? 1);
        wing?.PlayAlphaEffect(alpha);
        foreach (int runtimeID in m_EffectList)
            AttachedFxManager.GetInstance().PlayAlphaEffect(runtimeID, alpha);
    }

    public void PlayAlphaEnd()
    {
        (m_AlphaTimer, m_PlayAlphaFlag) = (0, false);
        if (m_IsPlayAppear)
            return;
        ShowWing(isShow: false);
        m_ReStart = longestAway;
    }

    public void UpdateAnim()
    {
        if (!m_IsPlayingBorn)
            return;
        bool isOver = IsBornOver();
        m_FirstFrame = false;
        if (!isOver)
            return;
        m_IsPlayingBorn = false;
        PlayAnim(LingqiManager.GetInstance().WingStandAnim);
    }

    public bool IsBornOver() => !m_FirstFrame && wing?.IsAnimationPlayEnd() != false;

    public void PlayAnim(string animName, float crossFadeTime = 0, float speed = 1, bool force = false)
        => wing?.PlayAnimation(animName, crossFadeTime, speed, restart: force);

    public void ShowWing(bool isShow)
    {
        if (wing is not { } model)
            return;
        show(model, isShow);
        if (isShow)
            PlayAnim(LingqiManager.GetInstance().WingStandAnim);
    }

    /// <summary>Lets go of the model and ends its effects.</summary>
    public void Release()
    {
        foreach (int runtimeID in m_EffectList)
            AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID(runtimeID);
        m_EffectList.Clear();
        (m_WingInstance, m_Times) = (null, null);
        m_IsPlayingBorn = m_FirstFrame = false;
        BeginShowing();
    }

    public void Clear()
    {
        Release();
        m_CanPlayAlpha = true;
    }

    private void BeginShowing()
    {
        m_IsShow = true;
        m_PlayAlphaFlag = false;
        m_Timer = 0;
        m_AlphaTimer = 0;
        m_ReStart = 0;
    }

    private void DrawShowTime() => m_ShowTime = m_Times == null ? 0 : GameRandom.Range(m_Times.min_show_time, m_Times.max_show_time);

    private void DrawHideTime() => m_HideTime = m_Times == null ? 0 : GameRandom.Range(m_Times.min_hide_time, m_Times.max_hide_time);
}
