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
    private SceneObject? m_ParticleObj;
    private FxParticleSystemSpeed? m_FxParticleSystemSpeed;

    /// <summary>The name of the effect; empty while nobody holds the instance.</summary>
    public string m_ParticleKey { get; private set; } = "";

    /// <summary>The settings on the art; null until art that has some is loaded.</summary>
    public FxSetting? mFxSetting { get; private set; }

    public FxSetting? fx_setting => mFxSetting;

    public SceneObject? particleObj => m_ParticleObj.OrNull();

    /// <summary>Written by <see cref="FxManager"/>, which counts the instance by it.</summary>
    internal EFxArt Art { get; set; }

    /// <summary>
    /// True for an effect that plays until somebody gives it back. It is shown even if its art comes late; any other effect is then left out.
    /// </summary>
    internal bool Lasts { get; set; }

    /// <summary>True when the art is loaded, or none will be.</summary>
    public bool isLoaded => Art is EFxArt.There or EFxArt.HeldBack or EFxArt.Failed;

    /// <summary>True when the art will be there, or known to be missing, within moments.</summary>
    public bool IsLoading => Art == EFxArt.Loading;

    public bool loadFailed => Art == EFxArt.Failed;

    /// <summary>The instance shows nothing and no art is on its way. It must be given back all the same.</summary>
    public bool empty => Art is EFxArt.HeldBack or EFxArt.Failed;

    internal bool IsIdle => Art == EFxArt.None;

    /// <summary>True for a lasting effect that a limit or switch holds back. It may be shown once there is room again.</summary>
    internal bool AwaitsRoom => Art == EFxArt.HeldBack && Lasts;

    /// <summary>Calls back once when the art is there, now if it is. Never for an empty instance.</summary>
    public void AddLoadedCallback(FxResLoadedComplete? callback)
    {
        m_FxResLoadedComplete = callback;
        if (m_ParticleObj.IsAlive())
            TellLoaded();
    }

    internal void LoadRes(string fxName, int layer)
    {
        Owner.Name = m_ParticleKey = fxName;
        Owner.Layer = m_Layer = layer;
        if (Art == EFxArt.HeldBack)
            return;
        m_Source = FxResManager.GetInstance();
        m_PendingLoad = m_Source.LoadRes(fxName, m_LoadComplete ??= OnLoadComplete);
    }

    private bool OnLoadComplete(string name, SceneObject? art)
    {
        // Art that isn't wanted any more goes back: it was loaded for an earlier use of this instance, or for an effect that is now held back, or it
        // came twice.
        if (name != m_ParticleKey || Art is not (EFxArt.Loading or EFxArt.Awaited))
        {
            FxResManager.GetInstance().AddCache(name, art);
            return false;
        }

        m_PendingLoad = null;
        var effects = FxManager.GetInstance();
        if (!art.IsAlive())
        {
            effects.SetFxToFailed(this);
            return false;
        }

        // The effect didn't count towards the limit while its files were being fetched, and now there may be no room for it.
        if (Art == EFxArt.Awaited && effects.IsUseFake(fxType))
        {
            effects.SetArt(this, EFxArt.HeldBack);
            FxResManager.GetInstance().AddCache(name, art);
            return false;
        }

        effects.SetArt(this, EFxArt.There);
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

    /// <summary>Hides the instance together with its art, to be used again for the same effect.</summary>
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
    /// <param name="recycle">Whether the art is returned to the resource cache.</param>
    public void Clear(bool recycle = true)
    {
        // Preloading hides the instance and relies on its load going on.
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
        Lasts = false;
        fxType = EFxType.EFx_Unknown;
        (Transform.LocalScale, Transform.LocalRotation) = (Vector3.One, Quaternion.Identity);
    }

    // The art is destroyed together with this object, so the cache only stops counting it.
    protected override void OnDestroyed()
    {
        if (m_ParticleObj != null)
            m_Source.OrNull()?.CountOut(m_ParticleKey, m_ParticleObj);
        Clear(recycle: false);
    }
}
