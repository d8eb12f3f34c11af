using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Shows one interface effect as its child. It takes the effect from the pool by name and gives it back afterwards.</summary>
public sealed class UIFxController : Component
{
    public enum EPlayMode
    {
        /// <summary>Plays when it is called, and returns the effect to the pool when disabled.</summary>
        Play = 1,

        /// <summary>Plays every time it is enabled, and keeps the effect when disabled.</summary>
        AutoPlay = 2,
    }

    [Authored] public string m_FxName = "";
    [Authored] public EPlayMode m_PlayMode = EPlayMode.Play;
    [Authored] public MaskInteraction m_MaskInteraction;

    /// <summary>The effect's sorting order above the canvas.</summary>
    [Authored] private int m_Depth;
    [Authored] public float m_Scale = 1;

    public Action? OnLoadCompleteEvent;

    private readonly List<(Transform Part, Vector3 Scale)> m_OwnScales = [];
    private bool m_FxLoadComplete;
    private bool m_IsPreloadFx;
    private bool m_Enabled;
    private FxInstance? m_FxInstance;
    private string m_HeldName = "";
    private UIParticleGraphic? m_ParticleGraphic;

    public int depth
    {
        get => m_Depth;
        set
        {
            if (value != m_Depth)
                SetDepth(value);
        }
    }

    public float duration => held?.duration ?? 0;

    /// <summary>True when no effect is shown and none is loading.</summary>
    public bool IsEmpty => held is not { empty: false };

    private FxInstance? held => m_FxInstance.OrNull();

    private bool HoldsLoadedEffect => held?.particleObj != null && m_HeldName == m_FxName;

    /// <summary>Plays the effect that is named in <see cref="m_FxName"/>. Returns false when the name is empty.</summary>
    /// <param name="isClear">Takes a new effect from the pool even when this one is already loaded.</param>
    /// <param name="restart">Restarts the effect even when it is still playing.</param>
    /// <param name="lasts">False for an effect that only makes sense now: it is skipped when it must first be downloaded.</param>
    public bool Play(bool isClear, bool restart, bool lasts = true) => Begin(m_FxName, restart, reloads: isClear || !HoldsLoadedEffect, lasts);

    /// <summary>Changes the effect's name and plays the effect. Returns false when the name is empty.</summary>
    public bool Play(string? fxName, bool restart, bool lasts = true)
        => Begin(fxName, restart, reloads: fxName != m_HeldName || IsEmpty, lasts);

    public bool PreloadFx()
    {
        if (string.IsNullOrEmpty(m_FxName))
            return false;
        if (HoldsLoadedEffect)
            return true;
        m_IsPreloadFx = true;
        LoadFxRes(lasts: true);
        return true;
    }

    public void Stop() => UnLoadFxRes();

    public void Clear()
    {
        UnLoadFxRes();
        m_FxName = "";
    }

    /// <summary>Changes the sorting order of effects that are loaded from now on.</summary>
    public void SetDepth(int depth)
    {
        m_Depth = depth;
        m_ParticleGraphic.OrNull()?.SetDepth(depth);
    }

    /// <summary>Changes the sorting order, also that of the effect that is shown now.</summary>
    public void ChangeDepth(int depth)
    {
        SetDepth(depth);
        if (IsFxLoadComplete() && !m_FxLoadComplete)
            m_ParticleGraphic.OrNull()?.InitParticleSystem(m_MaskInteraction, held?.fx_setting);
    }

    public bool IsFxLoadComplete() => held is not { empty: false, particleObj: null };

    public void UnLoadFxRes()
    {
        var instance = held;
        (m_FxInstance, m_HeldName, m_FxLoadComplete) = (null, "", false);

        // The effect goes back to the pool, so its sorting order and scales are restored first.
        m_ParticleGraphic?.ResetData();
        foreach (var (part, scale) in m_OwnScales)
            part.OrNull()?.LocalScale = scale;
        m_OwnScales.Clear();
        if (instance != null)
            FxManager.GetInstance().AddCache(instance, cache: true);
    }

    protected override void OnCreated()
    {
        m_ParticleGraphic = GetComponent<UIParticleGraphic>();
        if (GetComponent<Graphic>() != null)
            return;
        m_ParticleGraphic = UIParticleGraphic.AddTo(Owner, m_Depth);
    }

    protected override void OnStarted() => SetDepth(m_Depth);

    protected override void OnEnabled() => m_Enabled = true;

    protected override void OnDisabled()
    {
        m_Enabled = false;
        if (m_PlayMode == EPlayMode.Play && ApplicationSetting.is_playing)
            UnLoadFxRes();
    }

    protected override void OnUpdate()
    {
        if (m_Enabled && m_PlayMode == EPlayMode.AutoPlay)
            Play(isClear: false, restart: true);
        m_Enabled = false;
        if (m_FxLoadComplete)
            OnParticleLoadComplete();
    }

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            UnLoadFxRes();
    }

    private bool Begin(string? fxName, bool restart, bool reloads, bool lasts)
    {
        if (string.IsNullOrEmpty(fxName))
            return false;
        bool isHidden = m_IsPreloadFx && !m_FxLoadComplete && HoldsLoadedEffect;
        (m_FxName, m_IsPreloadFx) = (fxName, false);
        if (reloads)
            LoadFxRes(lasts);
        else if (isHidden)
            Show();
        if (held is { } instance && (restart || instance.IsEnd()))
            instance.Restart();
        return true;
    }

    private void LoadFxRes(bool lasts)
    {
        UnLoadFxRes();
        (m_FxInstance, m_HeldName) = (FxManager.GetInstance().GetFxInstance(m_FxName, EFxType.EFx_UI, LayerUtils.UILayer, lasts), m_FxName);
        if (held is not { empty: false } instance)
            return;
        instance.Owner.SetActive(false);
        instance.Transform.SetParent(Transform, keepWorldPlace: false);
        instance.Transform.ResetLocal();
        instance.Owner.Layer = LayerUtils.UILayer;
        instance.AddLoadedCallback(FxLoadedComplete);
    }

    private void FxLoadedComplete(FxInstance instance)
    {
        if (instance != m_FxInstance)
            return;
        m_FxLoadComplete = true;
        if (MathfUtils.Approximately(m_Scale, 1))
            return;
        foreach (var part in instance.Owner.GetComponentsInChildren<Transform>(includeInactive: true))
        {
            m_OwnScales.Add((part, part.LocalScale));
            part.LocalScale = new Vector3(m_Scale);
        }
    }

    private void OnParticleLoadComplete()
    {
        m_FxLoadComplete = false;

        // A preloaded effect stays inactive, because particles start as soon as they are active.
        if (!m_IsPreloadFx)
            Show();
        OnLoadCompleteEvent?.Invoke();
    }

    private void Show()
    {
        if (held is not { } instance)
            return;

        // The object must be active before the renderers are initialised: the effect's setting lists only active ones.
        instance.Owner.SetActive(true);
        instance.Play();

        // The sorting order of the canvas may have changed since this component started.
        SetDepth(m_Depth);
        m_ParticleGraphic.OrNull()?.InitParticleSystem(m_MaskInteraction, instance.fx_setting);
    }
}
