/*
 * Supplies the action object for a reported type, taking an idle one from that type's queue before
 * it builds a new one. The manager calls GetAction while it reads a report, and Cache once the
 * action has played or turned out too short. Between those calls the object belongs to the
 * manager, so hand it back once and do not use it afterwards. The queues have no lock, so calls
 * must not overlap on several threads.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>Makes the object for each type of action, and keeps used ones for the next report.</summary>
public static class ZhanbaoActionFactory
{
    private static readonly Dictionary<EFightActionType, Queue<ZhanbaoAction>> s_CachePool = [];

    /// <summary>Null for a type that the client does not show.</summary>
    public static ZhanbaoAction? GetAction(EFightActionType type)
        => s_CachePool.TryGetValue(type, out var idle) && idle.TryDequeue(out var action) ? action : Create(type);

    /// <summary>
    /// Takes null without effect.
    /// </summary>
    public static void Cache(ZhanbaoAction? action)
    {
        if (action == null)
            return;

        // Cleared before it is queued, so that an idle object does not keep references alive, such
        // as the PropertyModule that a HitPointAction holds.
        action.Clear();
        // The key is the object's own type, so each class must return the same value that selects
        // it in Create, or it would later be handed out for another type.
        if (!s_CachePool.TryGetValue(action.type, out var idle))
            s_CachePool[action.type] = idle = [];
        idle.Enqueue(action);
    }

    private static ZhanbaoAction? Create(EFightActionType type) => type switch
    {
        EFightAction_SingSkill => new SingSkillAction(),
        EFightAction_CastSkillBegin => new CastSkillStartAction(),
        EFightAction_CastSkillEnd => new CastSkilEndAction(),
        EFightAction_Damage => new DamageAction(),
        EFightAction_BuffAdd => new AddBuffAction(),
        EFightAction_BuffRemove => new RemoveBuffAction(),
        EFightAction_ChangePosition => new ChangePosAction(),
        EFightAction_AbortSkill => new AbortSkillAction(),
        EFightAction_TakeMedicine => new TakeMedicineAction(),
        EFightAction_HpRestore => new HpRestoreAction(),
        EFightAction_HpChange => new HpChangeAction(),
        EFightAction_BuffChange => new ChangeBuffAction(),
        EFightAction_Show => new SkillClientAction(),
        EFightAction_Missile => new MissileAction(),
        EFightAction_DestroyBlock => new DestroyBlockAction(),
        EFightAction_EarlyWarning => new EarlyWarningAction(),
        EFightAction_CanMove => new CanMoveAction(),
        EFightAction_StopSkill => new StopSkillAction(),
        EFightAction_LockTargetMove => new LockTargetChargeAction(),
        EFightAction_PlayAFX => new PlayAFXAction(),
        EFightAction_ShowHead => new ShowHeadAction(),
        _ => null,
    };
}
