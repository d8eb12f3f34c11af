using Engine.Rendering;

namespace Client.Actor;

// How the model is drawn: alpha, tint, the look of death, and a material in place of its own. All of it is remembered here and nowhere else.
// A change is shown at once, on the model and on the views that hang on this one. A model that is built later gets it from ApplyLook.
public partial class ActorInstance
{
    private const float GrayPerSecondDead = 2.5f;

    protected float m_AlphaVal = 1;
    protected float m_MaxAlphaVal = 1;
    protected Color m_AddColorVal = ActorMaterialProperties.NoTint;

    /// <summary>Drawn in place of the model's own materials.</summary>
    protected Material? m_ChangedMaterial;

    private bool m_HasNewMaxAlpha;

    /// <summary>The present alpha was set because the camera has come too close.</summary>
    private bool m_IsLookedThrough;

    // How far a dead model has turned grey and dissolved; null for the living.
    private float? m_Gray;
    private float m_Dissolved;
    private (float Goal, double Begin, float Seconds) m_Dissolving;
    private Tween? m_Tweener;

    public float alpha_val { get => m_AlphaVal; set => m_AlphaVal = value; }

    public Color add_color_val { get => m_AddColorVal; set => m_AddColorVal = value; }

    /// <summary>What builds the model; null while there is nothing to build.</summary>
    protected virtual ActorAssemble? assembly => null;

    /// <summary>The alpha of the view that carries this one; 1 without a carrier.</summary>
    public float CarrierAlpha => m_Carrier.OrNull()?.m_AlphaVal ?? 1;

    /// <summary>How much of the model is there to be seen, from 0 to 1: it can be transparent, and the dead dissolve.</summary>
    public float Presence => m_MaxAlphaVal * m_AlphaVal * (1 - m_Dissolved);

    /// <summary>Whether it casts a shadow. It does so too when it is transparent only because the camera has come too close.</summary>
    public bool CastsShadow => m_MaxAlphaVal > 0 && m_Dissolved < 1 && (m_AlphaVal > 0 || IsLookedThrough);

    /// <summary>Whether it is transparent because the camera has come too close, be it to its carrier. Riders go only by their own alpha.</summary>
    public bool IsLookedThrough => m_IsLookedThrough || (!m_IsRider && m_Carrier.OrNull() is { IsLookedThrough: true });

    public float GetMaxAlpha() => m_MaxAlphaVal;

    /// <summary>Shows the model with this alpha. The one that it has already is applied again after the maximum has changed.</summary>
    public void PlayAlphaEffect(float alpha, bool force = false) => SetAlpha(alpha, isLookedThrough: false, force);

    /// <summary>Sets the alpha for a model that is so close to the camera that it would fill the picture.</summary>
    public void LookThrough(float alpha) => SetAlpha(alpha, isLookedThrough: true, force: false);

    /// <summary>Counts from the next <see cref="PlayAlphaEffect"/> on.</summary>
    public void SetMaxAlpha(float maxAlpha)
    {
        m_HasNewMaxAlpha |= maxAlpha != m_MaxAlphaVal;
        m_MaxAlphaVal = maxAlpha;
        TellAttached(maxAlpha, static (attached, value) => attached.SetMaxAlpha(value));
    }

    public void PlayAddColorEffect(Color color)
    {
        if (HasAddColor(color))
            return;
        m_AddColorVal = color;
        assembly?.SetMaterialColor(ActorMaterialProperties.AddColor, color);
        TellAttached(color, static (attached, value) => attached.PlayAddColorEffect(value));
    }

    public void ChangeMaterial(Material? material)
    {
        m_ChangedMaterial = material;
        ApplyLook();
        TellAttached(material, static (attached, value) => attached.ChangeMaterial(value));
    }

    /// <param name="destroy">The model is about to be given back.</param>
    public void ClearChangeMaterial(bool destroy = false)
    {
        m_ChangedMaterial = null;
        assembly?.RecoverMaterial(destroy);
        ShowOwnAlpha();
        TellAttached(destroy, static (attached, value) => attached.ClearChangeMaterial(value));
    }

    /// <summary>Turns the model grey and dissolves it. A delay or duration of 0 seconds means that of the settings.</summary>
    public void PlayDieEffect(float elapsedTime, float delay, float duration, bool reverse)
    {
        var settings = SettingMgr.GetInstance();
        assembly?.SetMaterialColor(ActorMaterialProperties.AddColor, ActorMaterialProperties.NoTint);
        m_Dissolving = (reverse ? 0 : 1, Time.Now + (delay == 0 ? settings.dissolve_delay : delay), duration == 0 ? settings.dissolve_duration : duration);
        ShowDeath(Math.Clamp(elapsedTime * GrayPerSecondDead, 0, 1), reverse ? 1 : 0);
        Dissolve();
    }

    /// <summary>Takes over the look of death from the model that this one replaces, and goes on dissolving from there.</summary>
    public void TakeDeathLookOf(ActorInstance former)
    {
        ClearDieEffect();
        m_Dissolving = former.m_Dissolving;
        if (former.m_Gray == null)
            return;
        ShowDeath(former.m_Gray, former.m_Dissolved);
        Dissolve();
    }

    public void OnPlaDieEffectTween(float value) => ShowDeath(m_Gray, value);

    public void ClearDieEffect()
    {
        m_Tweener?.Kill();
        m_Tweener = null;
        if (m_Gray != null)
            ShowDeath(gray: null, dissolved: 0);
    }

    /// <summary>Gives a model that was just built, whole or in part, or that got another material, the look that the view has by now.</summary>
    protected virtual void ApplyLook()
    {
        if (m_ChangedMaterial.IsAlive())
            assembly?.ChangeMaterial(m_ChangedMaterial);
        if (!HasAddColor(ActorMaterialProperties.NoTint))
            assembly?.SetMaterialColor(ActorMaterialProperties.AddColor, m_AddColorVal);
        ShowOwnAlpha();
        if (m_Gray != null)
            ShowDeath(m_Gray, m_Dissolved);
    }

    private void SetAlpha(float alpha, bool isLookedThrough, bool force)
    {
        bool isNews = force || m_HasNewMaxAlpha || alpha != m_AlphaVal || isLookedThrough != m_IsLookedThrough;
        (m_AlphaVal, m_IsLookedThrough, m_HasNewMaxAlpha) = (alpha, isLookedThrough, false);
        if (isNews)
            ShowAlpha();
    }

    protected virtual void ShowAlpha()
    {
        ShowOwnAlpha();
        TellAttached(m_AlphaVal, static (attached, value) => attached.PlayAlphaEffect(value));
    }

    /// <summary>A replacement material that is transparent by itself stays so.</summary>
    private void ShowOwnAlpha()
    {
        var material = m_ChangedMaterial.OrNull();
        float own = material?.HasProperty(ActorMaterialProperties.Alpha) == true ? material.GetFloat(ActorMaterialProperties.Alpha) : 1;
        assembly?.SetMaterialFloat(ActorMaterialProperties.Alpha, own * m_MaxAlphaVal * m_AlphaVal);
        ShowPresence();
    }

    /// <summary>Fades the lasting effects along with the model. A model that can't be seen isn't drawn at all, not even into a shadow map.</summary>
    private void ShowPresence()
    {
        assembly?.SetDrawn(CastsShadow);
        AttachedFxManager.GetInstance().FadeEndlessFx(this, Presence);
    }

    /// <summary>Makes the same call on every attached view that is a part of this one's look.</summary>
    protected void TellAttached<T>(T value, Action<ActorInstance, T> call, bool withRiders = false)
    {
        for (int i = 0; i < m_AttachingInstanceList.Count; i++)
            if (m_AttachingInstanceList[i] is var attached && attached.IsAlive() && (withRiders || !attached.m_IsRider))
                call(attached, value);
    }

    private bool HasAddColor(Color color) => System.Numerics.Vector4.DistanceSquared(color, m_AddColorVal) < 1e-10f;

    private void ShowDeath(float? gray, float dissolved)
    {
        (m_Gray, m_Dissolved) = (gray, dissolved);
        assembly?.SetMaterialFloat(ActorMaterialProperties.GrayFactor, gray ?? 0);
        assembly?.SetMaterialFloat(ActorMaterialProperties.DissolveThreshold, dissolved);
        ShowPresence();
        TellAttached((gray, dissolved), static (attached, death) => attached.DieAlong(death.gray, death.dissolved));
    }

    private void Dissolve()
    {
        double left = m_Dissolving.Begin + m_Dissolving.Seconds - Time.Now;
        m_Tweener?.Kill();
        m_Tweener = Tweens.Float(m_Dissolved, m_Dissolving.Goal, (float)Math.Min(left, m_Dissolving.Seconds), OnPlaDieEffectTween)
            .Delay((float)(m_Dissolving.Begin - Time.Now));
    }

    /// <summary>Looks like the carrier does. Only an alpha that is lower than the carrier's stays, such as that of wings which have yet to appear.</summary>
    private void TakeLookOf(ActorInstance carrier)
    {
        SetMaxAlpha(carrier.m_MaxAlphaVal);
        PlayAlphaEffect(MathF.Min(m_AlphaVal, carrier.m_AlphaVal));
        PlayAddColorEffect(carrier.m_AddColorVal);
        if (carrier.m_ChangedMaterial != null)
            ChangeMaterial(carrier.m_ChangedMaterial);
        DieAlong(carrier.m_Gray, carrier.m_Dissolved);
    }

    /// <summary>Ornaments and weapons go with their wearer. Another entity that is carried has a life of its own.</summary>
    private void DieAlong(float? gray, float dissolved)
    {
        if (m_EntityID == 0 && (gray != null || m_Gray != null))
            ShowDeath(gray, dissolved);
    }

    private void ForgetLook()
    {
        m_Tweener?.Kill();
        (m_Tweener, m_Gray, m_Dissolved) = (null, null, 0);
        (m_AlphaVal, m_MaxAlphaVal, m_HasNewMaxAlpha, m_IsLookedThrough) = (1, 1, false, false);
        (m_AddColorVal, m_ChangedMaterial) = (ActorMaterialProperties.NoTint, null);
    }
}
