/*
 * Hands the missiles of a skill to SkillFlyMgr, one for each flight set in the skill's
 * presentation. Read supplies target, time and missile type, while InitAssist supplies the current
 * skill for reports that name no presentation. What a missile then does depends on missileType,
 * which is passed on unchanged.
 */
using System.Numerics;
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>The missiles of a skill are thrown, held in the hand, launched from there or taken away.</summary>
public sealed class MissileAction : ZhanbaoAction
{
    public int target;
    public float flyTime;
    public Vector3 targetPosition;

    /// <summary>0 takes the presentation of the current skill.</summary>
    public int skillExpressId;
    public int campId;
    public EMissileType missileType;
    public int skillLogicId;

    public override EFightActionType type => EFightAction_Missile;

    public override int LeastParameters => 1;

    public override void InitAssist(ZhanbaoAssistInfo? assist) => skillLogicId = assist?.skill_id ?? 0;

    public override void Action()
    {
        if (AppConst.LogSkill)
            Trace($"{srcID}朝{target}释放了导弹，目标坐标[{targetPosition}],飞行时间{flyTime}");

        // A named presentation is used as it is; only the current skill's has a moving and a
        // standing form, chosen by the caster's state now.
        var express = skillExpressId != 0
            ? Fight.Row<CfgSkillExpressSheet>(skillExpressId)
            : SkillMgr.GetSkillExpressConfig(skillLogicId, moving: caster?.IsMoving() == true);
        if (express == null)
            return;
        // A presentation without flight sets adds nothing.
        foreach (var set in express.fly_animationFx)
            SkillFlyMgr.GetInstance().Add(srcID, target, targetPosition, set, flyTime, set.parabolaHeight, campId, missileType);
    }

    protected override void Read(ActionParameters parameters)
    {
        (target, flyTime, targetPosition) = (parameters.Int(0), parameters.Thousandths(1), parameters.Point(2));
        (skillExpressId, campId, missileType) = (parameters.Int(5), parameters.Int(6), (EMissileType)parameters.Int(7));
    }
}
