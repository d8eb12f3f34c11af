namespace Client.Combat;

/// <summary>Looks up the rows of skills.</summary>
public static class SkillRows
{
    public static CfgSkillSheet? Of(int skillId) => skillId == 0 ? null : SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSkillSheet>(skillId);
}
