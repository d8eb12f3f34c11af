namespace Solen.Common.Config;

public partial class CfgSkillSheet
{
    private const int SameAsSkill = -1;

    /// <summary>The cooldown id of the skill itself; 0 when it has none.</summary>
    public int self_cdid => cd_info?.need_cdinfo switch
    {
        null => 0,
        { self_cd_id: SameAsSkill } => id,
        { self_cd_id: var own } => own,
    };

    /// <summary>The cooldown in milliseconds that the skill shows.</summary>
    public float show_cd_time => cd_info?.trigger_cdinfo?.self_cd_ms ?? 0;
}
