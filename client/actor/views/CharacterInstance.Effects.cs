using Engine.Rendering;

namespace Client.Actor;

// Transparency, tints, the death look, dyes and exchanged materials.
public sealed partial class CharacterInstance
{
    public static bool s_enableHitEffect = true;

    private readonly List<CharacterColorInfo?> mMaterialColorInfo = [];

    // The colours and the switched off parts, by their slots.
    private readonly Dictionary<EActorElementType, List<ElementColor>> m_Dyes = [];
    private readonly List<EActorElementType> m_HiddenElements = [];

    // The runtime ids of the effects that parts have brought.
    private readonly Dictionary<EActorElementType, List<int>> m_ElementFx = [];

    private Action EndBlink => field ??= OnHitEffectTimeEnd;

    public void PlayWeaponAlphaEffect(float alpha)
    {
        m_WeaponAlphaVal = alpha;
        weapon_data?.PlayAlphaEffect(m_AlphaVal * alpha);
    }

    public void SetWeaponEffectActive(bool active) => weapon_data?.SetWeaponEffectActive(active);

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

    public void OnHitEffectTimeEnd() => SetHitEffectColor(m_AddColorVal);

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

    /// <summary>Dyes the first channel of a part.</summary>
    public override void SetElementMatColor(EActorElementType elementType, Color color) => Dye(elementType, [new ElementColor(1, color)]);

    /// <summary>Dyes the channels of a part in their order; those without a colour lose their dye.</summary>
    public override void SetElementMatColorList(EActorElementType elementType, IReadOnlyList<Color>? colors) => Dye(elementType, DyesOf(colors));

    public override void SetElementMatColorByPart(EActorElementType elementType, int part, Color color)
        => Dye(elementType, [.. m_Dyes.GetValueOrDefault(elementType, []).Where(dye => dye.part != part), new ElementColor(part, color)]);

    /// <summary>Holds also for the parts that later come into this slot, until the whole look changes.</summary>
    public void SetElementActive(EActorElementType elementType, bool active)
    {
        if (active)
            m_HiddenElements.Remove(elementType);
        else if (!m_HiddenElements.Contains(elementType))
            m_HiddenElements.Add(elementType);
        ElementObj(elementType)?.SetActive(active);
    }

    /// <summary>Plays the effects that belong to parts. On a fake they wait until it is shown.</summary>
    public void AddElementFx(IEnumerable<(EActorElementType Element, int FxId)> effects, int layer, EFxType fxType)
    {
        foreach (var (element, fxId) in effects)
        {
            if (!m_ElementFx.TryGetValue(element, out var running))
                m_ElementFx[element] = running = [];
            WhenShown(() =>
            {
                // Another part may have come into this slot meanwhile.
                if (m_ElementFx.GetValueOrDefault(element) == running)
                    running.AddRange(AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(fxId, this, fxType, layer: layer) ?? []);
            });
        }
    }

    /// <summary>Ends the effects of a part that another one replaces.</summary>
    public void RemoveElementFx(EActorElementType elementType)
    {
        if (m_ElementFx.Remove(elementType, out var running))
            running.ForEach(AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID);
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
    }

    protected override void ApplyLook()
    {
        foreach (var element in m_HiddenElements)
            ElementObj(element)?.SetActive(false);
        foreach (var (element, dyes) in m_Dyes)
            m_ActorAssemble?.SetElementRenderMatColor(element, dyes);
        ChangeMaterialColorInfo();
        base.ApplyLook();
        SetAvatar(m_IsAvatar);
        SetWeaponGray(0);
    }

    protected override void ShowAlpha()
    {
        base.ShowAlpha();
        weapon_data?.PlayAlphaEffect(m_WeaponAlphaVal * m_AlphaVal);
    }

    private void Dye(EActorElementType element, List<ElementColor> dyes)
    {
        m_Dyes[element] = dyes;
        m_ActorAssemble?.SetElementRenderMatColor(element, dyes);
    }

    private static List<ElementColor> DyesOf(IReadOnlyList<Color>? colors)
    {
        List<ElementColor> dyes = [];
        for (int i = 0; i < ActorMaterialProperties.DyeSwitches.Count; i++)
            dyes.Add(new ElementColor(i + 1, i < colors?.Count ? colors[i] : ElementColor.NotDyed));
        return dyes;
    }

    private SceneObject? ElementObj(EActorElementType element) => (m_ActorAssemble as CharacterAssemble)?.GetElementObj(element);

    /// <summary>Forgets what was set for single parts, because it only holds for one whole look.</summary>
    private void ForgetElements()
    {
        m_Dyes.Clear();
        m_HiddenElements.Clear();
        m_ElementFx.Clear();
    }

    private void ClearEffects()
    {
        Timers.CancelAll(this);
        mMaterialColorInfo.Clear();
        ForgetElements();
    }
}
