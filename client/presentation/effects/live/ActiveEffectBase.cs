using System.Numerics;

namespace Client.Presentation;

/// <summary>
/// One running effect from a record: waits for its delays, takes an instance, places it and gives it back at the end. Made, updated and reused by
/// <see cref="AttachedFxManager"/>.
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

    /// <summary>The actor that the effect follows can't be seen.</summary>
    private bool m_IsActorHidden;

    private float m_Alpha = 1;
    private List<long>? m_Sounds;
    private FxInstance.FxResLoadedComplete? m_FxResLoadedComplete;
    private int m_CampId;

    public abstract EEffectType type { get; }

    /// <summary>The game time from which it is updated.</summary>
    public double startTime { get; private set; }

    /// <summary>Milliseconds for which the instance lingers after the end.</summary>
    public float deleteDelay { get; set; }

    public ActorInstance? actorInstance { get; set; }

    /// <summary>An <see cref="EFxType"/>.</summary>
    public int fxType { get; set; }

    /// <summary>-1 leaves the instance on its own layer.</summary>
    public int layer { get; set; } = KeepLayer;

    public int runtime_id { get; set; }

    public Quaternion rotation { get; set; }

    public bool isHit { get; set; }

    /// <summary>Who caused the hit.</summary>
    public int srcEntityId { get; set; }

    public float effect_scale { get; set; }

    /// <summary>The effect plays to its end, even when its actor is gone.</summary>
    public bool isStatic => m_ConfEffect is { is_static: true, fx_RepeatMode: 0 };

    /// <summary>Null also when the instance was destroyed with a scene or a bone.</summary>
    protected FxInstance? instance => m_FxInstance.OrNull();

    /// <param name="delayCreate">In seconds.</param>
    public void Init(ConfEffect confEffect, float delayCreate, int campId)
    {
        m_ConfEffect = confEffect;
        m_CampId = campId;
        m_IsStart = false;
        startTime = Time.Now + delayCreate;
        m_PlayDelay = startTime + confEffect.fx_PlayDelay * SecondsPerMillisecond;
    }

    /// <summary>Ends it. The instance goes back after the delete delay.</summary>
    public virtual void Reset()
    {
        m_PlayDelay = 0;
        m_IsStart = false;
        if (instance is { } fx)
        {
            // A hidden instance is given back at once: it isn't updated, so it would never count its delay down.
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

    /// <summary>The sounds that began together with this effect. Endless ones are stopped with it.</summary>
    public void Accompany(List<long> sounds) => m_Sounds = sounds;

    /// <summary>Called when the actor goes back to the pool. False when the effect can't go on without it and must end.</summary>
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

    /// <summary>Starts it when its time has come.</summary>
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

    /// <summary>The name of the art. Some camps have art of their own.</summary>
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

    /// <summary>For an effect that follows an actor without being a child of its model.</summary>
    protected void HideWithActor(bool isHidden)
    {
        if (isHidden == m_IsActorHidden)
            return;
        m_IsActorHidden = isHidden;
        ShowOrHide();
    }

    /// <summary>At an alpha of 0 the whole object is hidden, because not all art can be drawn transparent.</summary>
    private void ShowOrHide() => instance?.Owner.SetActive(mEnableFx && !m_IsActorHidden && m_Alpha > 0);

    /// <summary>Milliseconds: the delete delay, or what is left of the effect when it has none.</summary>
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

    /// <summary>Hangs the instance below an object, at the record's offset.</summary>
    protected void HangBelow(Transform? parent)
    {
        if (parent == null || instance is not { } fx || m_ConfEffect == null)
            return;
        fx.rootTrans.SetParent(parent, keepWorldPlace: false);
        fx.rootTrans.LocalPosition = m_ConfEffect.stickOffestPos;
    }
}
