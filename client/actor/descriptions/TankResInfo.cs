/*
 * Keeps one id for each of the three parts and looks up its row only when that row is read.
 * Changing an id leaves the list of part descriptions as it was, so the caller has to bring that
 * list into line.
 */
using PBProto;

namespace Client.Actor;

/// <summary>Describes a tank by the rows of its body and its two weapons. Only its parts become models.</summary>
public sealed class TankResInfo : ActorResInfo
{
    private CfgTankPartSheet? m_BodySheet, m_MainWeaponSheet, m_SecondaryWeaponSheet;

    public int BodyId { get; set; }

    public int MainWeaponId { get; set; }

    public int SecondaryWeaponId { get; set; }

    public List<TankPartResInfo> ActorElementInfos { get; } = [];

    public CfgTankPartSheet? BodySheet => Find(BodyId, ref m_BodySheet);

    public CfgTankPartSheet? MainWeaponSheet => Find(MainWeaponId, ref m_MainWeaponSheet);

    public CfgTankPartSheet? SecondaryWeaponSheet => Find(SecondaryWeaponId, ref m_SecondaryWeaponSheet);

    public override EAssembleType GetAssembleType() => EAssembleType.EAssemble_Tank;

    /// <summary>
    /// Any other part type is ignored without notice, and GetPartId answers 0 for it.
    /// </summary>
    public void SetPartId(ETankPartType partType, int id)
    {
        if (partType == ETankPartType.ETankPartType_Body)
            BodyId = id;
        else if (partType == ETankPartType.ETankPartType_Main)
            MainWeaponId = id;
        else if (partType == ETankPartType.ETankPartType_Secondary)
            SecondaryWeaponId = id;
    }

    public int GetPartId(ETankPartType partType) => partType switch
    {
        ETankPartType.ETankPartType_Body => BodyId,
        ETankPartType.ETankPartType_Main => MainWeaponId,
        ETankPartType.ETankPartType_Secondary => SecondaryWeaponId,
        _ => 0,
    };

    /// <summary>
    /// The kept row counts only while its id matches, so setting an id needs no reset: after a
    /// change from 5 to 7, the next read finds row 5 and fetches 7. A null result isn't remembered,
    /// and each further read searches again.
    /// </summary>
    private static CfgTankPartSheet? Find(int id, ref CfgTankPartSheet? cached)
        => cached?.id == id ? cached : cached = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgTankPartSheet>(id);
}
