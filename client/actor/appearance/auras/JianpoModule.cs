using System.Numerics;

namespace Client.Actor;

/// <summary>The aura of a player's sword-break level, and a second one that spouses of one group share while they are near.</summary>
public sealed class JianpoModule(CharacterEntity owner) : AuraModule(owner)
{
    public int m_JianPoID;
    private int m_CoupleFxId;

    public int jianpoID => m_JianPoID;

    public int jianpoFxID => m_AttachAfxId;

    private CfgJianpoSheet? sheet => m_JianPoID == 0 ? null : SheetCfgManager.GetInstance().GetSheetConfigByID<CfgJianpoSheet>(m_JianPoID);

    public void ChangeJianpoFxID(int jianpoID)
    {
        if (jianpoID == m_JianPoID)
            return;
        m_JianPoID = jianpoID;
        Show(sheet?.fx_id ?? 0);
        if (sheet != null)
            UpdateCoupleFx();
    }

    /// <summary>Looks whether the spouse has come or gone. Not meant for every frame.</summary>
    public void Update() => UpdateCoupleFx();

    public void UpdateCoupleFx()
    {
        int fxID = GetCoupleFxId();
        if (fxID == m_CoupleFxId)
            return;
        m_OwnerEntity.RemoveAttachFxByID(m_CoupleFxId);
        m_CoupleFxId = fxID;
        m_OwnerEntity.AddAttachFx(fxID, AppearanceModels.CoupleFxTypeOf(m_OwnerEntity));
    }

    /// <summary>The effect of the lower of the two levels; 0 for none.</summary>
    public int GetCoupleFxId()
    {
        if (sheet?.couple_fx is not { fx_id: not 0 } own || AppearanceModels.SpouseOf(m_OwnerEntity) is not { } spouse)
            return 0;
        if (spouse.m_JianpoModule?.sheet?.couple_fx is not { } other || other.group_id != own.group_id)
            return 0;
        var lower = own.group_level < other.group_level ? own : other;
        return Vector3.Distance(m_OwnerEntity.position, spouse.position) <= lower.fx_distance ? lower.fx_id : 0;
    }

    public void AttachJianpoFx() => AttachFx();

    public override void Clear()
    {
        base.Clear();
        m_JianPoID = m_CoupleFxId = 0;
    }
}
