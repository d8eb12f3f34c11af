/*
 * Gives the skill module a casting flag that callers may read and set.
 */
namespace Client.Combat;

public partial class SkillModule
{
    [Pending("combat")] public bool isCastingSkill { get; set; }
}
