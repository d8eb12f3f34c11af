/*
 * Takes its timing from the manager's command and not from the caller. EnterState notes which of
 * the hit states has begun and hands the time left to the base class. TryBreak judges the next
 * state by that note, so it depends on EnterState having run. Update carries the height of the
 * flight over to the move module for as long as the command says so.
 */
using static Client.Combat.EAniStateType;

namespace Client.Combat;

/// <summary>Being knocked up, knocked down, lying and getting up. The entity's <see cref="StateCommand"/> says how long each lasts.</summary>
public sealed class AnimatorHitSpecialState(AnimatorStateManager manager, CharacterEntity entity) : AnimatorStateBase(manager, entity)
{
    private EAniStateType mCurStateId = None;

    /// <summary>Until this game time it rises, and a stun cannot take over.</summary>
    private double mJifeiLockTime;

    public override AnimatorStateType GetStateType() => AnimatorStateType.Hit_Special;

    public override void EnterState(int stateId, EAllowMoveType moveType, float targetDuration, float speed, float beginTime,
        List<ConfAnimationSpeedSet>? speedSets)
    {
        var command = mStateMgr.command;
        mCurStateId = (EAniStateType)stateId;
        // jifei_show_time is a length, whereas the times below are points in game time. Entered at
        // 100 with a length of 0.8, the lock ends at 100.8.
        mJifeiLockTime = mCurStateId == GetHit_Fly ? Time.Now + command.jifei_show_time : 0;
        // With jidao_up_time at 105 and the clock at 103.5, GetHit_Down gets 1.5 s, and
        // targetDuration is ignored.
        float span = mCurStateId switch
        {
            GetHit_Lay => (float)(command.paqi_time - Time.Now),
            GetHit_Down => (float)(command.jidao_up_time - Time.Now),
            GetHit_Fly => (float)(command.jifei_up_time - Time.Now),
            _ => targetDuration,
        };
        base.EnterState(stateId, moveType, span, speed, beginTime, speedSets);
    }

    /// <summary>
    /// The first matching arm decides. Getting up and lying leave unlisted states to the base
    /// rules, while flying and being knocked down refuse them. A stun during the flight needs a
    /// living entity and a passed lock time.
    /// </summary>
    public override bool TryBreak(int nextState) => (mCurStateId, (EAniStateType)nextState) switch
    {
        (GetHit_Fly, JifeiDeath or GetHit_Fly or GetHit_Up or GetHit_Down or GetHit_Lay) => true,
        (GetHit_Fly, XuanYun or FeigningDeath) => !m_Entity.IsDead() && Time.Now > mJifeiLockTime,
        (GetHit_Up, Death or Dead or GetHit_Fly or GetHit_Down) => true,
        (GetHit_Down or GetHit_Lay, GetHit_Fly or GetHit_Up or GetHit_Down) => true,
        (GetHit_Up or GetHit_Lay, _) => base.TryBreak(nextState),
        _ => false,
    };

    public override bool TryForceBreak(int nextState) => false;

    public override void Update()
    {
        if (mStateMgr.command.isJife)
        {
            m_Entity.m_MoveModule.m_JifeiHeight = mStateMgr.command.GetJiFeiHeight();

            // The height step only runs for a character that has moved.
            m_Entity.SetPosChanged();
        }
        base.Update();
    }

    public override void SetNextState(int nextState) => mStateMgr.SetNextState(nextState, forceEnterNext: true);
}
