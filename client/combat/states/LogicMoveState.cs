/*
 * Works through early exits: dead, jumping or leaping characters are left alone, then come a held
 * state and the end of a fight, and only then standing or moving. UpdateStand and UpdateMove
 * compare the remembered direction and fighting flag with the present ones. Both go through Ask,
 * which stores the two values, sets the legs and, unless legsOnly is set, requests the whole
 * state.
 */
using static Client.Combat.EAniStateType;

namespace Client.Combat;

/// <summary>
/// Asks for standing or for the run that fits the way a character moves, or for the state in which a buff holds it. During an action it
/// steers only the legs.
/// </summary>
public sealed class LogicMoveState(CharacterEntity entity, StateManager stateManager, AnimatorStateManager animatorManager)
    : LogicStateBase(entity, stateManager, animatorManager)
{
    // What the last decision was based on.
    private EntityMoveDir mOldMoveDir;
    private bool mOldFighting;

    public override void OnUpdate()
    {
        var move = mEntity.m_MoveModule;
        if (mEntity.IsDead() || move.isJumping || move.isQingGong)
            return;

        if (mEntity.m_BuffModule.HeldState is not None and var held && _AnimatorMgr.IfHasState((int)held))
        {
            // A running action is not cut by the hold, yet the return below still keeps standing
            // and moving from being asked for.
            if (_StateMgr.curStateLayer is EAnimatorStateLayer.None or EAnimatorStateLayer.Stand or EAnimatorStateLayer.Move)
                _StateMgr.SetState(held, force: true);
            return;
        }

        bool isPassenger = mEntity is { m_InTraffic: true, trafficMount: false } || mEntity.IsUnderControlDrive();
        bool stands = isPassenger || !move.IsClientMoving() || mEntity.IsShufu() || mEntity.IsShiHua()
            || (mEntity.IsUser() && !mEntity.m_BuffModule.IsCanMove());
        if (stands && _StateMgr.curState is Pao or PaoEx or FightPao or DaoTui or ZouLeft or ZouRight)
            UpdateStand(legsOnly: false, force: true);

        // The state TuoZhan leads out of a fight. Whoever has none goes straight back to standing.
        if (mOldFighting && !mEntity.IsFighting() && _StateMgr.GetStateInfoByID((int)TuoZhan) != null)
        {
            // Cleared before the request, so that the next frame does not ask for TuoZhan again.
            mOldFighting = false;
            _StateMgr.SetState(TuoZhan);
            return;
        }

        // Read only now, because the forced stand above may have changed the running state.
        bool legsOnly = !_AnimatorMgr.canBeBreakByStand;
        if (stands && !mEntity.trafficMount)
            UpdateStand(legsOnly, force: false);
        else
            UpdateMove(legsOnly);
    }

    public override void Clear()
    {
        (mOldMoveDir, mOldFighting) = (EntityMoveDir.Forward, false);
        base.Clear();
    }

    private void UpdateStand(bool legsOnly, bool force)
    {
        // A change of fighting matters even on the Stand layer, since ZhanLi becomes BeiZhan in a
        // fight.
        if (_StateMgr.curStateLayer != EAnimatorStateLayer.Stand || mOldFighting != mEntity.IsFighting())
            Ask(ZhanLi, legsOnly, force);
    }

    private void UpdateMove(bool legsOnly)
    {
        if (_StateMgr.curStateLayer == EAnimatorStateLayer.Move && mOldMoveDir == mEntity.moveDir && mOldFighting == mEntity.IsFighting())
            return;
        if (mEntity.IsUser() && !mEntity.CanManualMove())
            return;

        var state = mEntity.moveDir switch
        {
            EntityMoveDir.Back => DaoTui,
            EntityMoveDir.Left => ZouLeft,
            EntityMoveDir.Right => ZouRight,
            _ => mEntity.m_SkillModule.isCastingSkill ? FightPao : Pao,
        };
        Ask(state, legsOnly, force: !legsOnly && RunBreaksAction());
    }

    /// <summary>
    /// For the user, a run whose legs can play on their own layer needs no force. Characters that
    /// are neither user nor robot never force it.
    /// </summary>
    private bool RunBreaksAction() => mEntity.IsUser()
        ? !mEntity.isFlyingSkill && !_AnimatorMgr.run_layer_mask && mEntity.m_SkillModule.IsForceMoveState()
        : mEntity.IsRobot() && mEntity.m_MoveModule.curRealSpeed > 0 && !mEntity.m_SkillModule.isCastingSkill;

    /// <summary>
    /// The basis is stored on asking, not on entering; a refused request is repeated because the
    /// layer still differs.
    /// </summary>
    private void Ask(EAniStateType state, bool legsOnly, bool force)
    {
        (mOldMoveDir, mOldFighting) = (mEntity.moveDir, mEntity.IsFighting());
        _AnimatorMgr.SetLayer2((int)state);
        if (!legsOnly)
            _StateMgr.SetState(state, force);
    }
}
