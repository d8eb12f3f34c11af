using PBProto;

namespace Client.Actor;

/// <summary>An effect on a player's weapon, which comes and goes with the weapon.</summary>
public abstract class WeaponAuraModule(CharacterEntity owner) : AuraModule(owner)
{
    protected override EFxType fxType => AppearanceModels.FxTypeOf(m_OwnerEntity, EFxType.EFx_User, EFxType.EFx_Player);

    protected PBRoleMainData? role => m_OwnerEntity is PlayerEntity or PlayerNPCEntity ? m_OwnerEntity.m_PBEntityData?.role_main_data : null;

    protected int occupation => (int?)role?.occup_type ?? 0;

    protected int camp => role?.role_camp ?? 0;

    /// <summary>The owner has attached its effects anew, under other runtime ids.</summary>
    public void UpdateAttachEffectRuntimeID()
    {
        if (m_AttachAfxId != 0)
            TellWeapons();
    }

    protected void ShowOnWeapon(int fxID)
    {
        Show(fxID);
        TellWeapons()?.RefreshWeaponActive(m_OwnerEntity.m_EntityDisplay.characterInstance!);
    }

    private PlayerWeaponData? TellWeapons()
    {
        var weapons = m_OwnerEntity.m_EntityDisplay.characterInstance?.weapon_data;
        weapons?.SetDynamicAttachEffectRuntimeID(this, m_OwnerEntity.GetAttachEffectRuntimeID(m_AttachAfxId));
        return weapons;
    }
}
