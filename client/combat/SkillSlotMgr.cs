/*
 * Keeps the number of skills, 6, in a static that can be changed; neither Init method touches it.
 */
using PBProto;

namespace Client.Combat;

/// <summary>The slots of the skill bar.</summary>
[Pending("combat")]
public sealed partial class SkillSlotMgr : Singleton<SkillSlotMgr>
{
    public void InitConfig(PBSkillInfoList skills) { }

    public void InitCombo(PBMsgFightComboListNotify combos) { }

    public static int SKILL_COUNT = 6;
}
