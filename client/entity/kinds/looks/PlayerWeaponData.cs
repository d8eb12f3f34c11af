namespace Client.Entity;

/// <summary>
/// The weapon models and weapon effects of one character model, so that they can be hidden, faded and exchanged together.
/// They hang on that model and leave with it.
/// </summary>
public sealed class PlayerWeaponData
{
    /// <summary>The weapon is shown.</summary>
    public bool mEnable = true;

    /// <summary>Its effects are on whenever it is shown.</summary>
    public bool m_WeaponEffectActive = true;
    public int occu;
    public readonly List<ItemInstance> weaponList = [];
    public readonly List<int> weaponEffects = [];

    /// <summary>Further effects, by the module to which they belong: that of the weapon's soul or of its gem.</summary>
    private readonly Dictionary<WeaponAuraModule, IReadOnlyList<int>?> m_DynamicAttachEffectRuntimeId = [];

    /// <summary>Grows with each weapon that is taken away.</summary>
    public int exchanges { get; private set; }

    private bool ShowsEffects => mEnable && m_WeaponEffectActive;

    /// <summary>Only forgets the weapons; nothing leaves the scene.</summary>
    public void Clear()
    {
        exchanges++;
        mEnable = m_WeaponEffectActive = true;
        weaponList.Clear();
        weaponEffects.Clear();
    }

    public void SetWeaponActive(CharacterInstance? playerInstance, bool active)
    {
        if (active == mEnable)
            return;

        mEnable = active;
        RefreshWeaponActive(playerInstance);
    }

    public void RefreshWeaponActive(CharacterInstance? playerInstance)
    {
        if (!playerInstance.IsAlive())
            return;

        SwitchEffects();
        if (weaponList.Count == 0)
        {
            playerInstance.SetElementActive(EActorElementType.EActorElement_Weapon, mEnable);
            return;
        }

        ForEachModel(mEnable, static (model, shown) => model.Owner.SetActive(shown));
    }

    public void SetDynamicAttachEffectRuntimeID(WeaponAuraModule aura, IReadOnlyList<int>? ids)
    {
        m_DynamicAttachEffectRuntimeId[aura] = ids;
        if (!ShowsEffects)
            Switch(ids);
    }

    public void AddWeaponEffect(int runId)
    {
        weaponEffects.Add(runId);
        if (!ShowsEffects)
            AttachedFxManager.GetInstance().SetEfectActive(runId, active: false);
    }

    public void SetWeaponEffectActive(bool active)
    {
        if (active == m_WeaponEffectActive)
            return;

        m_WeaponEffectActive = active;
        if (mEnable)
            SwitchEffects();
    }

    public void RemoveWeaponEffect()
    {
        exchanges++;
        foreach (int runId in weaponEffects)
            AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID(runId);
        weaponEffects.Clear();
    }

    public void RemoveWeapon()
    {
        ForEachModel(ActorManager.GetInstance(), static (model, actors) => actors.RemoveActorInstance(model));
        weaponList.Clear();
        RemoveWeaponEffect();
    }

    public void PlayAlphaEffect(float alpha) => ForEachModel(alpha, static (model, value) => model.PlayAlphaEffect(value));

    public void PlayAddColorEffect(Color color) => ForEachModel(color, static (model, value) => model.PlayAddColorEffect(value));

    public void SetMaxAlpha(float maxAlpha) => ForEachModel(maxAlpha, static (model, value) => model.SetMaxAlpha(value));

    public void PlayerWeaponAni(CfgWeaponAni? ani, CharacterInstance? instance, float speed)
    {
        if (ani != null)
            ForEachModel((ani, instance, speed), static (model, play) => model.PlayWeaponAni(play.ani, play.instance, play.speed));
    }

    private void SwitchEffects()
    {
        Switch(weaponEffects);
        foreach (var ids in m_DynamicAttachEffectRuntimeId.Values)
            Switch(ids);
    }

    private void Switch(IReadOnlyList<int>? runIds)
    {
        for (int i = 0; i < runIds?.Count; i++)
            AttachedFxManager.GetInstance().SetEfectActive(runIds[i], ShowsEffects);
    }

    private void ForEachModel<T>(T argument, Action<ItemInstance, T> action)
    {
        foreach (var model in weaponList)
        {
            if (model.IsAlive() && !model.isInPool)
                action(model, argument);
        }
    }
}
