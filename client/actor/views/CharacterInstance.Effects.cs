using Engine.Rendering;

namespace Client.Actor;

// Transparency, tints, the death look, dyes and exchanged materials.
public sealed partial class CharacterInstance
{
    private const float GrayPerSecondDead = 2.5f;

    public static bool s_enableHitEffect = true;

    private readonly List<CharacterColorInfo?> mMaterialColorInfo = [];
    private Tween? m_Tweener;

    // How far a dead model has turned grey and dissolved. One that comes later is as dead; null for the living.
    private float? m_Gray;
    private float m_Dissolved;
    private (float Goal, double Begin, float Seconds) m_Dissolving;
    private bool m_ChangeMaterialOnce;

    private Action EndBlink => field ??= OnHitEffectTimeEnd;

    public override void PlayAlphaEffect(float alpha, bool force = false)
    {
        if (!TakeAlpha(alpha, force))
            return;
        m_ActorAssemble?.SetMaterialFloat(ActorMaterialProperties.Alpha, m_MaxAlphaVal * alpha);
        TellAttached(alpha, static (attached, value) => attached.PlayAlphaEffect(value));
        weapon_data?.PlayAlphaEffect(m_WeaponAlphaVal * alpha);
    }

    public void PlayWeaponAlphaEffect(float alpha)
    {
        m_WeaponAlphaVal = alpha;
        weapon_data?.PlayAlphaEffect(m_AlphaVal * alpha);
    }

    public override void SetMaxAlpha(float maxAlpha)
    {
        base.SetMaxAlpha(maxAlpha);
        weapon_data?.SetMaxAlpha(maxAlpha);
        TellAttached(maxAlpha, static (attached, value) => attached.SetMaxAlpha(value));
    }

    public void SetWeaponEffectActive(bool active) => weapon_data?.SetWeaponEffectActive(active);

    public override void PlayAddColorEffect(Color color)
    {
        if (HasAddColor(color))
            return;
        m_AddColorVal = color;
        m_ActorAssemble?.SetMaterialColor(ActorMaterialProperties.AddColor, color);
        TellAttached(color, static (attached, value) => attached.PlayAddColorEffect(value));
        weapon_data?.PlayAddColorEffect(color);
    }

    public void SetHitEffectColor(Color color)
    {
        if (s_enableHitEffect)
            m_ActorAssemble?.SetMaterialColor(ActorMaterialProperties.AddColor, color);
    }

    /// <param name="time">Seconds.</param>
    public override void PlayHitBlinkEffect(Color color, float time)
    {
        SetHitEffectColor(color);
        Timers.After(time, EndBlink, owner: this);
    }

    public void OnHitEffectTimeEnd() => SetHitEffectColor(ActorMaterialProperties.NoTint);

    public override void PlayDieEffect(float elapsedTime, float delay, float duration, bool reverse)
    {
        var settings = SettingMgr.GetInstance();
        SetHitEffectColor(ActorMaterialProperties.NoTint);
        (m_Gray, m_Dissolved) = (Math.Clamp(elapsedTime * GrayPerSecondDead, 0, 1), reverse ? 1 : 0);
        m_Dissolving = (reverse ? 0 : 1, Time.Now + (delay == 0 ? settings.dissolve_delay : delay), duration == 0 ? settings.dissolve_duration : duration);
        RestoreDeathLook();
        Dissolve();
    }

    /// <summary>For a model that takes another one's place: it is as dead or alive as that one, and dissolves on from there.</summary>
    public void TakeDeathLookOf(CharacterInstance former)
    {
        ClearDieEffect();
        (m_Gray, m_Dissolved, m_Dissolving) = (former.m_Gray, former.m_Dissolved, former.m_Dissolving);
        if (m_Gray == null)
            return;
        RestoreDeathLook();
        Dissolve();
    }

    public void OnPlaDieEffectTween(float value)
    {
        m_Dissolved = value;
        m_ActorAssemble?.SetMaterialFloat(ActorMaterialProperties.DissolveThreshold, value);
    }

    public override void ClearDieEffect()
    {
        (m_Gray, m_Dissolved) = (null, 0);
        m_ActorAssemble?.SetMaterialFloat(ActorMaterialProperties.GrayFactor, 0);
        m_ActorAssemble?.SetMaterialFloat(ActorMaterialProperties.DissolveThreshold, 0);
        m_Tweener?.Kill();
    }

    /// <summary>Colours by property name, for this model and all later ones.</summary>
    public void SetMaterialColorInfo(IEnumerable<CharacterColorInfo?>? colorInfos)
    {
        mMaterialColorInfo.Clear();
        mMaterialColorInfo.AddRange(colorInfos ?? []);
        if (m_ActorAssemble is { isLoaded: true })
            ChangeMaterialColorInfo();
    }

    public void ChangeMaterialColorInfo()
    {
        foreach (var info in mMaterialColorInfo)
            if (!string.IsNullOrEmpty(info?.propertyName))
                m_ActorAssemble?.SetMaterialColor(info.propertyName, info.color);
    }

    public void SetMaterialFloat(string name, float value) => m_ActorAssemble?.SetMaterialFloat(name, value);

    public void SetMaterialFloat(string? materialName, string name, float value) => m_ActorAssemble?.SetMaterialFloat(materialName, name, value);

    public override void SetElementMatColor(EActorElementType elementType, Color color)
        => TellAssembly(assemble => assemble.SetElementMatColor(elementType, color));

    public override void SetElementMatColorList(EActorElementType elementType, IReadOnlyList<Color>? colors)
        => TellAssembly(assemble => assemble.SetElementMatColor(elementType, colors));

    public override void SetElementMatColorByPart(EActorElementType elementType, int part, Color color)
        => TellAssembly(assemble => assemble.SetElementMatColorByPart(elementType, part, color));

    public override void ChangeMaterial(Material? material)
    {
        if (m_ChangeMaterialOnce)
            return;
        m_ChangeMaterialOnce = true;
        m_ChangedMaterial = material;
        m_ActorAssemble?.ChangeMaterial(material);
        TellAttached(material, static (attached, value) => attached.ChangeMaterial(value));
        m_ChangeMaterialOnce = false;
    }

    public override void ClearChangeMaterial(bool destroy = false)
    {
        if (m_ChangeMaterialOnce)
            return;
        m_ChangeMaterialOnce = true;
        m_ChangedMaterial = null;
        m_ActorAssemble?.RecoverMaterial(destroy);
        TellAttached(destroy, static (attached, value) => attached.ClearChangeMaterial(value));
        m_ChangeMaterialOnce = false;
    }

    public void SetWeaponGray(float value) => m_ActorAssemble?.SetMaterialFloat(ActorMaterialProperties.GrayWeaponFactor, value);

    public override void SetAvatar(bool isAvatar)
    {
        m_IsAvatar = isAvatar;
        m_ActorAssemble?.SetMaterialFloat(ActorMaterialProperties.IsAvatar, isAvatar ? 1 : 0);
    }

    public void ClearAllSpecialEffect()
    {
        if (m_ActorAssemble is not { } assemble)
            return;
        assemble.SetMaterialColor(ActorMaterialProperties.AddColor, ActorMaterialProperties.NoTint);
        assemble.SetMaterialFloat(ActorMaterialProperties.Alpha, 1);
        if (assemble.actorRenderStyle != EActorRenderType.EActorRender_FadeOut)
            return;
        assemble.actorRenderStyle = EActorRenderType.EActorRender_Normal;
        assemble.SetMaterialFloat(ActorMaterialProperties.GrayFactor, 0);
        assemble.SetMaterialFloat(ActorMaterialProperties.DissolveThreshold, 0);
    }

    private void RestoreTint()
    {
        if (!HasAddColor(ActorMaterialProperties.NoTint))
            m_ActorAssemble?.SetMaterialColor(ActorMaterialProperties.AddColor, m_AddColorVal);
    }

    private void RestoreDeathLook()
    {
        if (m_Gray is not { } gray || m_ActorAssemble is not { } assemble)
            return;
        assemble.actorRenderStyle = EActorRenderType.EActorRender_FadeOut;
        assemble.SetMaterialFloat(ActorMaterialProperties.GrayFactor, gray);
        assemble.SetMaterialFloat(ActorMaterialProperties.DissolveThreshold, m_Dissolved);
    }

    private void Dissolve()
    {
        double left = m_Dissolving.Begin + m_Dissolving.Seconds - Time.Now;
        m_Tweener?.Kill();
        m_Tweener = Tweens.Float(m_Dissolved, m_Dissolving.Goal, (float)Math.Min(left, m_Dissolving.Seconds), OnPlaDieEffectTween)
            .Delay((float)(m_Dissolving.Begin - Time.Now));
    }

    private void ClearEffects()
    {
        (m_Gray, m_Dissolved) = (null, 0);
        Timers.CancelAll(this);
        m_Tweener?.Kill();
        m_Tweener = null;
        mMaterialColorInfo.Clear();
    }
}
