using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>A skill is broken off.</summary>
public sealed class AbortSkillAction : SkillAction
{
    public override EFightActionType type => EFightAction_AbortSkill;

    public override void Action()
    {
        if (AppConst.LogSkill)
            Trace($"{srcID}技能{logicId}被打断");

        EarlyWarningManager.GetInstance().RemoveEarlyWarning(srcID);

        // The local player and its pet may have begun the next skill while the report was on its way.
        if (!EndSong() || (caster is { m_UseSkillModule: not null } character && character.m_SkillModule.m_SkillLogicID != logicId))
            return;

        Skills.PlayAbortSkill(srcID, logicId);
    }
}
