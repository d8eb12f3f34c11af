/*
 * Shows the preparation of a skill before its cast. InitAssist runs after Read and passes the
 * reported skill on through BecomeContext; Action then replaces whatever the caster was showing.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>A caster begins to "sing" a skill, which means to prepare it for a while before it is cast.</summary>
public sealed class SingSkillAction : SkillAction
{
    private const int ShowSinging = 1;

    /// <summary>Milliseconds.</summary>
    public float show_time;

    public override EFightActionType type => EFightAction_SingSkill;

    public override void InitAssist(ZhanbaoAssistInfo? assist) => BecomeContext(assist);

    public override void Action()
    {
        if (AppConst.LogSkill)
            Trace($"{srcID}开始吟唱技能{logicId},吟唱时间{show_time}");
        // The client may already have finished this skill by itself, and a late report must not
        // start it again.
        if (caster is not { } singer || singer.m_UseSkillModule?.Asked.Find(logicId) is { IsOver: true })
            return;

        CallLuaMethodManager.PlaySkillUISpecial(srcID, logicId, ShowSinging, show_time);
        // The local player stops here if the song needs preloading, after the scripts have been
        // told.
        if (singer.IsUser() && singer.NeedPreLoadSing(logicId))
            return;

        // The old song and skill end before the new song starts, or they would end it.
        singer.m_UseSkillModule?.StopSkillSing();
        Skills.EndSkill(srcID);
        Skills.PlaySkillSing(srcID, logicId);
        (singer as UserEntity)?.ClearSkillMoveLock();
    }

    protected override void Read(ActionParameters parameters) => (logicId, show_time) = (parameters.Int(0), parameters.Long(1));
}
