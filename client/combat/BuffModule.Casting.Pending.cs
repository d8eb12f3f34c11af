namespace Client.Combat;

// What casting and the automatic fight need of it.
public partial class BuffModule
{
    [Pending("combat")] public bool IsCanUseSkill(int mustbe_mask, int canntbe_mask, bool reminder) => true;
    [Pending("combat")] public float GetBuffModifyRange(CfgSkillSheet? skill) => 0;
    [Pending("combat")] public int GetTauntTargetId() => 0;
}
