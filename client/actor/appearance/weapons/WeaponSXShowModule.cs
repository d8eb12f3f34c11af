namespace Client.Actor;

/// <summary>The effect of the gem in a weapon, by occupation and camp.</summary>
public sealed class WeaponSXShowModule(CharacterEntity owner) : WeaponAuraModule(owner)
{
    private int m_ShuXingShowId;

    public int ShuXingShowId => m_ShuXingShowId;

    /// <param name="campChange">The effect is chosen anew also for the same gem.</param>
    public void ChangeWeaponSXShow(int id, bool campChange = false)
    {
        if (id == m_ShuXingShowId && !campChange)
            return;
        m_ShuXingShowId = id;
        ShowOnWeapon(id > 0 ? WeaponSXShowConfigManager.GetInstance().GetWeaponSXFx(id, occupation, camp) : 0);
    }

    public override void Clear()
    {
        base.Clear();
        m_ShuXingShowId = 0;
    }
}
