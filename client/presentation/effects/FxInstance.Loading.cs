using System.Numerics;

namespace Solen.Common;

// How the art comes from the resource cache and goes back to it.
public sealed partial class FxInstance
{
    public delegate void FxResLoadedComplete(FxInstance fxInstance);

    private FxResLoadedComplete? m_FxResLoadedComplete;
    private FxResManager.FxResComplete? m_LoadComplete;
    private FxResManager? m_Source;
    private Routine? m_PendingLoad;
    private bool m_ComesLate;
    private SceneObject? m_ParticleObj;
    private FxParticleSystemSpeed? m_FxParticleSystemSpeed;

    /// <summary>The name of the effect; empty while nobody holds the instance.</summary>
    public string m_ParticleKey { get; private set; } = "";

    /// <summary>There once art with such settings has arrived.</summary>
    public FxSetting? mFxSetting { get; private set; }

    public FxSetting? fx_setting => mFxSetting;

    public SceneObject? particleObj => m_ParticleObj.OrNull();

    /// <summary>The art has come, or none will: the instance is a fake, or its load has failed.</summary>
    public bool isLoaded { get; private set; }

    public bool useFake { get; set; }

    public bool loadFailed { get; private set; }

    /// <summary>It shows nothing, and must be given back all the same.</summary>
    public bool empty => useFake || loadFailed;

    internal bool IsIdle => m_ParticleKey.Length == 0;

    /// <summary>A cap has made it a fake. Since it has no end, it may show once there is room again.</summary>
    internal bool AwaitsRoom => useFake && IsEndless && !m_ComesLate;

    /// <summary>Calls back once when the art is there, now if it is. Never for an empty instance.</summary>
    public void AddLoadedCallback(FxResLoadedComplete? callback)
    {
        m_FxResLoadedComplete = callback;
        if (m_ParticleObj.IsAlive())
            TellLoaded();
    }

    /// <param name="comesLate">The art is still being fetched. An effect that lasts shows when it has come; the moment of others is over by then.</param>
    public void LoadRes(string? fxName, bool useFake, int layer = 0, bool comesLate = false)
    {
        if (string.IsNullOrEmpty(fxName))
            return;
        Owner.Name = m_ParticleKey = fxName;
        Owner.Layer = m_Layer = layer;
        this.useFake = isLoaded = useFake;
        m_ComesLate = comesLate;
        if (useFake && !comesLate)
            return;
        m_Source = FxResManager.GetInstance();
        m_PendingLoad = m_Source.LoadRes(fxName, m_LoadComplete ??= OnLoadComplete);
    }

    private bool OnLoadComplete(string name, SceneObject? art)
    {
        m_PendingLoad = null;
        bool isWanted = name.Length > 0 && name == m_ParticleKey && !loadFailed;
        isLoaded |= isWanted;
        if (isWanted && m_ComesLate && lasts && art.IsAlive() && !FxManager.GetInstance().IsUseFake(fxType))
        {
            useFake = false;
            FxManager.GetInstance().SetFakeToReal(this);
        }
        m_ComesLate = false;
        if (!isWanted || useFake)
        {
            FxResManager.GetInstance().AddCache(name, art);
            return false;
        }
        if (!art.IsAlive())
        {
            loadFailed = true;
            FxManager.GetInstance().SetFxToFailed(this);
            return false;
        }

        UnLoadRes();
        Adopt(art);
        if (m_Playing)
            Play();
        TellLoaded();

        // The callback may have given the instance back already.
        return m_ParticleObj == art;
    }

    private void Adopt(SceneObject art)
    {
        m_ParticleObj = art;
        art.Transform.SetParent(Transform, keepWorldPlace: false);
        art.Transform.ResetLocal();
        art.SetLayerOfTree(m_Layer);
        mFxSetting = art.GetComponent<FxSetting>();
        m_FxDynamicParamList = mFxSetting?.dynamic_param_list;
        m_FxParticleSystemSpeed = art.GetComponent<FxParticleSystemSpeed>();
        FxReuse.StartOver(art);
    }

    private void TellLoaded()
    {
        var callback = m_FxResLoadedComplete;
        m_FxResLoadedComplete = null;
        try
        {
            callback?.Invoke(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"telling that the effect {m_ParticleKey} has loaded");
        }
    }

    /// <summary>Gives the art back; place and clock stay.</summary>
    public void UnLoadRes()
    {
        var art = m_ParticleObj;
        ForgetArt();
        m_Source.OrNull()?.AddCache(m_ParticleKey, art);
    }

    private void ForgetArt()
    {
        m_ParticleObj = null;
        mFxSetting = null;
        m_FxDynamicParamList = null;
        m_FxParticleSystemSpeed = null;
    }

    /// <summary>Hides it with its art, to be used again under the same name.</summary>
    internal void Rest()
    {
        Owner.SetActive(false);
        ForgetUse();
    }

    internal void Reuse(int newLayer)
    {
        layer = newLayer;
        if (particleObj is not { } art)
            return;
        art.SetActive(true);
        Adopt(art);
    }

    /// <summary>Makes it ready for the pool.</summary>
    /// <param name="recycle">The art goes back to the resource cache.</param>
    public void Clear(bool recycle = true)
    {
        // Preloading relies on the load of a hidden carrier going on.
        if (Owner.IsActive)
            m_PendingLoad?.Stop();
        m_PendingLoad = null;
        mFxSetting = null;
        if (IsIdle || !FxResManager.s_IsPlaying || !ApplicationSetting.is_playing)
            return;

        FxManager.GetInstance().RemoveFxResRef(this);
        if (recycle)
            UnLoadRes();
        ForgetArt();
        ForgetUse();
        Owner.Layer = m_Layer = 0;
        m_ParticleKey = "";
        useFake = loadFailed = isLoaded = m_ComesLate = false;
        fxType = EFxType.EFx_Unknown;
        (Transform.LocalScale, Transform.LocalRotation) = (Vector3.One, Quaternion.Identity);
    }

    // The art is destroyed with the carrier, so it is only counted out.
    protected override void OnDestroyed()
    {
        if (m_ParticleObj != null)
            m_Source.OrNull()?.CountOut(m_ParticleKey, m_ParticleObj);
        Clear(recycle: false);
    }
}
