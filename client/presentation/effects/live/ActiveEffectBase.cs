using System.Numerics;

namespace Client.Presentation;

/// <summary>
/// A running effect that is described by a record. After its delays it gets an <see cref="FxInstance"/>, places it, and returns it at the end. Created,
/// updated and reused by <see cref="AttachedFxManager"/>.
/// </summary>
public abstract class ActiveEffectBase
{
    protected const int KeepLayer = -1;

    private const float SecondsPerMillisecond = 0.001f;

    public ConfEffect? m_ConfEffect;
    public FxInstance? m_FxInstance;

    private double m_PlayDelay;
    private bool m_IsStart;
    private bool mEnableFx = true;

    /// <summary>True while the actor that the effect follows is hidden.</summary>
    private bool m_IsActorHidden;

    private float m_Alpha = 1;
    private List<long>? m_Sounds;
    private FxInstance.FxResLoadedComplete? m_FxResLoadedComplete;
    private int m_CampId;

    public abstract EEffectType type { get; }

    /// <summary>The game time at which the updates of this effect begin.</summary>
    public double startTime { get; private set; }

    /// <summary>How many milliseconds the instance is still shown after the end.</summary>
    public float deleteDelay { get; set; }

    public ActorInstance? actorInstance { get; set; }

    /// <summary>The kind of effect, as the number of an <see cref="EFxType"/>.</summary>
    public int fxType { get; set; }

    /// <summary>The layer of the instance; -1 if it isn't changed.</summary>
    public int layer { get; set; } = KeepLayer;

    public int runtime_id { get; set; }

    public Quaternion rotation { get; set; }

    public bool isHit { get; set; }

    /// <summary>The id of the entity that caused the hit.</summary>
    public int srcEntityId { get; set; }

    public float effect_scale { get; set; }

    /// <summary>True when the effect is played to its end even if its actor has disappeared.</summary>
    public bool isStatic => m_ConfEffect is { is_static: true, fx_RepeatMode: 0 };

    /// <summary>The instance. Null if there is none yet, or if it was destroyed together with a scene or a bone.</summary>
    protected FxInstance? instance => m_FxInstance.OrNull();

    /// <param name="delayCreate">The delay in seconds.</param>
    public void Init(ConfEffect confEffect, float delayCreate, int campId)
    {
        m_ConfEffect = confEffect;
        m_CampId = campId;
        m_IsStart = false;
        startTime = Time.Now + delayCreate;
        m_PlayDelay = startTime + confEffect.fx_PlayDelay * SecondsPerMillisecond;
    }

    /// <summary>Ends the effect. Its instance is returned after the delete delay.</summary>
    public virtual void Reset()
    {
        m_PlayDelay = 0;
        m_IsStart = false;
        if (instance is { } fx)
        {
            // A hidden instance is returned at once. It isn't updated, so its delay would never end.
            float delay = fx.Owner.IsActive ? deleteDelay * SecondsPerMillisecond : 0;
            fx.Owner.SetActive(true);
            FxManager.GetInstance().AddCache(fx, delay, unFollow: true);
            if (m_ConfEffect?.fx_StickMode == (int)EAttachModeType.EAttachMode_UserBone)
                actorInstance?.RemoveWaitProcessObject(fx.rootTrans);
        }
        m_FxInstance = null;
        actorInstance = null;
        m_ConfEffect = null;
        m_FxResLoadedComplete = null;
        mEnableFx = true;
        m_IsActorHidden = false;
        m_Alpha = 1;
        m_Sounds?.ForEach(SoundManager.GetInstance().StopEndlessSound);
        m_Sounds = null;
    }

    /// <summary>Sets the sounds that have started together with this effect. When the effect ends, the endless ones are stopped.</summary>
    public void Accompany(List<long> sounds) => m_Sounds = sounds;

    /// <summary>Called when the actor is returned to the pool. Returns false if the effect can't continue without the actor and must end.</summary>
    public virtual bool LeaveActor()
    {
        actorInstance = null;
        return true;
    }

    protected virtual void OnUpdate() { }

    protected abstract void CreateFx();

    protected virtual void Attach() { }

    public void Update()
    {
        Check();
        if (m_IsStart)
            OnUpdate();
    }

    /// <summary>Starts the effect when its delay is over.</summary>
    public void Check()
    {
        if (m_IsStart || m_ConfEffect is not { } conf || Time.Now < m_PlayDelay || GameSceneManager.GetInstance().isLoadingState)
            return;
        m_IsStart = true;
        deleteDelay = conf.deleteDelay;
        CreateFx();
        if (m_FxResLoadedComplete != null)
            instance?.AddLoadedCallback(m_FxResLoadedComplete);
        Attach();
        SetEffectActive(mEnableFx, force: true);
        if (instance is not { } fx)
            return;

        fx.SetAlpha(m_Alpha);
        SetTimes(fx, conf);
        if (conf.fx_show_type > 0)
            fx.SetDynamicShowInfo(conf.fx_show_type, conf.dynamicShowParam, StandardSize(conf.fx_show_type));
        fx.Play();
    }

    private static void SetTimes(FxInstance fx, ConfEffect conf)
    {
        if (conf.fx_RepeatMode != 0)
            fx.SetDuration(isLoop: true, 0);
        else if (conf.fx_Duration > 0)
            fx.SetDuration(isLoop: false, conf.fx_Duration * SecondsPerMillisecond);
        if (conf.fx_once_duration > 0)
            fx.playOnceDuration = conf.fx_once_duration * SecondsPerMillisecond;
    }

    private static Vector3 StandardSize(int showType) => (showType, SettingMgr.GetInstance().fixed_setting) switch
    {
        (FxInstance.ShowRectangle, { } sizes) => new Vector3(sizes.rect_fx_width, 1, sizes.rect_fx_length),
        (FxInstance.ShowCircle, { } sizes) => new Vector3(sizes.circle_fx_size),
        _ => Vector3.One,
    };

    /// <summary>Returns the name of the art. A record can have different art for some camps.</summary>
    public string GetFxName()
    {
        if (m_ConfEffect == null)
            return "";
        foreach (var variant in m_ConfEffect.camp)
            if (variant.camp_id == m_CampId)
                return variant.fx_Name;
        return m_ConfEffect.fx_Name;
    }

    public void SetEffectActive(bool active, bool force = false)
    {
        if (active == mEnableFx && !force)
            return;
        mEnableFx = active;
        ShowOrHide();
    }

    /// <summary>Hides the effect together with its actor. Needed for effects that follow an actor but aren't children of its model.</summary>
    protected void HideWithActor(bool isHidden)
    {
        if (isHidden == m_IsActorHidden)
            return;
        m_IsActorHidden = isHidden;
        ShowOrHide();
    }

    /// <summary>At an alpha of 0 the whole object is hidden, because not all art can be drawn transparent.</summary>
    private void ShowOrHide() => instance?.Owner.SetActive(mEnableFx && !m_IsActorHidden && m_Alpha > 0);

    /// <summary>Returns the delete delay in milliseconds, or the remaining time of the effect if it has no delete delay.</summary>
    public float FxDeleteDelay()
    {
        if (instance is not { } fx)
            return 0;
        return deleteDelay > 0 ? deleteDelay : fx.GetLeftTime() / SecondsPerMillisecond;
    }

    public void AddLoadedCallback(FxInstance.FxResLoadedComplete? callback)
    {
        if (instance is { } fx)
            fx.AddLoadedCallback(callback);
        else
            m_FxResLoadedComplete = callback;
    }

    public void Play() => instance?.Play();

    public void Stop() => instance?.Stop();

    public bool IsEnd() => m_IsStart && (instance?.IsEnd() ?? true);

    public void SetAlpha(float alpha)
    {
        m_Alpha = Math.Clamp(alpha, 0, 1);
        instance?.SetAlpha(m_Alpha);
        ShowOrHide();
    }

    public void ResetTime()
    {
        startTime = Time.Now;
        instance?.ResetTime();
    }

    protected FxInstance? TakeInstance(EFxType kind)
        => m_FxInstance = FxManager.GetInstance().GetFxInstance(GetFxName(), kind, lasts: m_ConfEffect is { fx_RepeatMode: not 0 });

    /// <summary>Makes the instance a child of an object, with the offset from the record.</summary>
    protected void HangBelow(Transform? parent)
    {
        if (parent == null || instance is not { } fx || m_ConfEffect == null)
            return;
        fx.rootTrans.SetParent(parent, keepWorldPlace: false);
        fx.rootTrans.LocalPosition = m_ConfEffect.stickOffestPos;
    }
}
