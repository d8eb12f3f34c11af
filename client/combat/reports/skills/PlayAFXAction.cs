/*
 * Plays one effect set on an entity, with srcID passed as its source. Action finds the entity and
 * the set only when it plays.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>An effect set plays on an entity.</summary>
public sealed class PlayAFXAction : ZhanbaoAction
{
    public int targetId;
    public int afxId;
    public bool playAudio = true;

    public override EFightActionType type => EFightAction_PlayAFX;

    public override int LeastParameters => 2;

    public override void Action()
    {
        var target = Fight.Character(targetId);
        if (AppConst.LogSkill)
            Trace(target != null ? $"{targetId}播放技能表现{afxId}" : $"{targetId} 实体未找到，无法播放表现");
        // Skipped for entities that are not shown, while saving power, and for an afxId without a
        // row.
        if (target is { IsVisible: true } && target.IsShow() && !PowerSaving.IsPowerSaving && Fight.Row<ConfAnimationFxSet>(afxId) is { } set)
            AnimationFxManager.GetInstance().AddAnimationFxSet(targetId, set, playSound: playAudio, srcEntityId: srcID);
    }

    /// <summary>
    /// A missing third parameter counts as 1, so the sound plays unless the report turns it off.
    /// </summary>
    protected override void Read(ActionParameters parameters)
        => (targetId, afxId, playAudio) = (parameters.Int(0), parameters.Int(1), parameters.Long(2, absent: 1) > 0);
}
