/*
 * Turns an activity level into the effect of its sheet row and lets the base class swap it on the
 * owner; a level without a row gives effect 0, which stands for none.
 */
namespace Client.Actor;

/// <summary>The aura of a player's activity level.</summary>
public sealed class HuoyueduModule(CharacterEntity owner) : AuraModule(owner)
{
    public int m_HuoyueduID;

    public int huoyueduID => m_HuoyueduID;

    public int huoyueduFxID => m_AttachAfxId;

    protected override EFxType fxType => AppearanceModels.FxTypeOf(m_OwnerEntity, EFxType.EFx_UserFacade, EFxType.EFx_PlayerFacade);

    public void ChangeHuoyueduFxID(int huoyueduId, bool force = false)
    {
        if (huoyueduId == m_HuoyueduID && !force)
            return;
        m_HuoyueduID = huoyueduId;
        Show(SheetCfgManager.GetInstance().GetSheetConfigByID<CfgHuoyueduSheet>(huoyueduId)?.fx_id ?? 0);
    }

    public void AttachHuoyueduFx() => AttachFx();

    public override void Clear()
    {
        base.Clear();
        // Reset along with the effect, or choosing the same level after a clear would return early
        // and show nothing.
        m_HuoyueduID = 0;
    }
}
