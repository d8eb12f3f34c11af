/*
 * Starts a cast and reconciles it with what the local client has already shown. Action looks up
 * logicId among the skills the client asked for: one that is over ends the action, one already
 * shown only updates scripts, end time and targets, and any other is played in full.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>The cast of a skill begins. What the local player's client has begun to show by itself is not shown again.</summary>
public sealed class CastSkillStartAction : SkillAction
{
    private const int ShowCasting = 2;
    /// <summary>
    /// The scale of the reported speed: 12500 gives 1.25, and a missing value gives 1.
    /// </summary>
    private const int NormalSpeed = 10000;

    public int main_target_id;

    /// <summary>Milliseconds.</summary>
    public float show_time;
    public float attackSpeed = 1;

    public override EFightActionType type => EFightAction_CastSkillBegin;

    private float ShowSeconds => show_time * Fight.SecondsPerMillisecond;

    public override void InitAssist(ZhanbaoAssistInfo? assist)
    {
        BecomeContext(assist);
        if (assist != null && caster is { } character && !character.NeedPreLoad(logicId))
            character.SetEntitySkillCast(logicId);
    }

    public override void Action()
    {
        if (AppConst.LogSkill)
            Trace($"{srcID}对{main_target_id}释放了技能{logicId}");

        if (caster is { } character)
        {
            var asked = character.m_UseSkillModule?.Asked.Take(logicId);
            if (asked is { IsOver: true })
                return;

            CallLuaMethodManager.PlaySkillUISpecial(srcID, logicId, ShowCasting, show_time);
            bool isShown = asked is { IsShown: true };
            // Counts from the client's own start if it has shown the skill: begun at 10.0 with
            // 1500 ms, it ends at 11.5, however late the report arrives.
            character.m_SkillModule.m_SkillEndTime = (isShown ? asked!.Begin : Time.UnscaledNow) + ShowSeconds;
            if (character is UserEntity user)
                PrepareUser(user);
            if (isShown)
                return;

            character.m_UseSkillModule?.SetClientShowInfo(skill);
            character.m_UseSkillModule?.StopSkillSing();
        }

        // Reached without a caster too. The previous skill must end first, or this call would end
        // the new cast.
        Skills.EndSkill(srcID);
        Skills.PlayCastSkill(srcID, logicId, main_target_id, attackSpeed);
    }

    protected override void Read(ActionParameters parameters)
    {
        (logicId, main_target_id, show_time) = (parameters.Int(0), parameters.Int(1), parameters.Long(2));
        attackSpeed = (float)parameters.Long(3, absent: NormalSpeed) / NormalSpeed;
    }

    private void PrepareUser(UserEntity user)
    {
        var row = skill;
        user.skillMoveLockTimer = 0;
        Skills.HideFollowMountFor(row);
        user.ClearSkillMoveLock();

        var targets = UserTargetMgr.GetInstance();
        // With no reported target, a skill that forces a look uses the player's current target;
        // otherwise the reported value is passed on, even 0.
        targets.SetLookTargetId(main_target_id == 0 && row is { force_look_target: true } ? targets.mTargetId : main_target_id, ShowSeconds);
    }
}
