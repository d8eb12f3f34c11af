using System.Numerics;

namespace Solen.Common;

// Gets the art from the resource cache and returns it.
public sealed partial class FxInstance
{
    public delegate void FxResLoadedComplete(FxInstance fxInstance);

    private FxResLoadedComplete? m_FxResLoadedComplete;
    private FxResManager.FxResComplete? m_LoadComplete;
    private FxResManager? m_Source;
    private Routine? m_PendingLoad;
    private SceneObject? m_ParticleObj;
    private FxParticleSystemSpeed? m_FxParticleSystemSpeed;

    /// <summary>The name of the effect; empty while the instance isn't in use.</summary>
    public string m_ParticleKey { get; private set; } = "";

    /// <summary>The settings that belong to the art. Null until the art has been loaded, and for art without settings.</summary>
    public FxSetting? mFxSetting { get; private set; }

    public FxSetting? fx_setting => mFxSetting;

    public SceneObject? particleObj => m_ParticleObj.OrNull();

    /// <summary>Whether the art has been loaded. Only <see cref="FxManager"/> sets this, because it counts the instances by this value.</summary>
    internal EFxArt Art { get; set; }

    /// <summary>
    /// True for an effect that is played until its owner ends it. It is shown even if its files must first be downloaded; other effects are skipped then.
    /// </summary>
    internal bool Lasts { get; set; }

    /// <summary>True when the art has been loaded, or won't be loaded at all.</summary>
    public bool isLoaded => Art is EFxArt.There or EFxArt.HeldBack or EFxArt.Failed;

    /// <summary>True while the art is being loaded from files on the device.</summary>
    public bool IsLoading => Art == EFxArt.Loading;

    public bool loadFailed => Art == EFxArt.Failed;

    /// <summary>True when the instance shows nothing and no art will be loaded. It must still be returned.</summary>
    public bool empty => Art is EFxArt.HeldBack or EFxArt.Failed;

    internal bool IsIdle => Art == EFxArt.None;

    /// <summary>True for an effect that isn't shown because of a limit or a switch, but may be shown later.</summary>
    internal bool AwaitsRoom => Art == EFxArt.HeldBack && Lasts;

    /// <summary>Calls back once when the art has been loaded, or at once if it is already. For an empty instance, never calls back.</summary>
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
        // The art is no longer needed, so it is returned: it was loaded for an earlier use of this instance, or the effect may no longer be shown, or
        // it was loaded twice.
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

        // While its files were being downloaded, the effect didn't count towards the limit. The limit may have been reached since.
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

        // The callback may have returned the instance already.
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

    /// <summary>Returns the art to the cache. The instance keeps its position and its time.</summary>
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

    /// <summary>Hides the instance with its art, so that it can be used again for the same effect.</summary>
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

    /// <summary>Resets the instance, so that it can be returned to the pool.</summary>
    /// <param name="recycle">Whether the art is returned to the resource cache.</param>
    public void Clear(bool recycle = true)
    {
        // When an effect is loaded in advance, its instance is hidden. In this case the load must continue.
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
