/*
 * Decides once per update what the pet does: Think leaves early while the pet must not act,
 * otherwise picks a state with ChooseState and runs that state's method. Movement goes through
 * StepTowards, which sets m_HasStepped, and OnUpdate stops the walk if nobody set it. State
 * changes go through ChangeState, which does the stopping and preparing that a change needs; only
 * Clear sets the state directly.
 */
using System.Numerics;
using PBProto;

namespace Client.Combat;

/// <summary>The mind of the local player's pet: it follows its owner, strolls about it, makes room, and joins its fights.</summary>
public sealed partial class LogicUserPetAIState : LogicStateBase
{
    /// <summary>
    /// Stands in while no configuration is loaded. With both crowding distances at 0 nobody counts
    /// as too near, because the comparison is a strict less-than.
    /// </summary>
    private static readonly CfgPetConfig s_NoConfig = new() { far_distance = 0, near_distance = 0, dragon_skill_range = 0 };

    private readonly UserPetEntity m_Pet;
    /// <summary>
    /// The type seen at the last update, by which Think notices that the pet has become another
    /// kind.
    /// </summary>
    private EPetEntityType m_PetType;
    private bool m_HasStepped;

    public LogicUserPetAIState(UserPetEntity pet, StateManager stateManager, AnimatorStateManager animatorManager) : base(pet, stateManager, animatorManager)
        => m_Pet = pet;

    public enum ePetAIState
    {
        Idle = 1,
        Follow = 2,
        Fight = 3,
        Patrol = 4,
        Crowd = 5,
    }

    public ePetAIState mCurState { get; private set; } = ePetAIState.Idle;
    public PlayerEntity? m_PetOwner => m_Pet.m_PetOwner as PlayerEntity;
    public int m_TargetId => m_Pet.GetAttackTargetID();

    private static CfgPetConfig Config => UserPetManager.GetInstance().petConfig ?? s_NoConfig;
    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    private bool IsMountPet => m_PetType == EPetEntityType.EPetEntity_Mount;

    public override void OnUpdate()
    {
        m_HasStepped = false;
        Think();

        // No step was taken in this frame, for whatever reason. Without a stop the pet would run on the spot here, and run on for the others.
        if (!m_HasStepped)
            m_Pet.StopWalking();
    }

    private void Think()
    {
        // Each of these leaves the state as it is, so the pet goes on from there later; OnUpdate
        // still stops its walk.
        if (!UserPetManager.GetInstance().m_AIState || m_Pet.GivesShow || Time.Now < m_Pet.m_BornLock || m_PetOwner is not { } owner)
            return;
        // Stands before the check for casting, so that a dead pet can be replaced even if it still
        // counts as casting.
        if (m_Pet.IsDead())
        {
            AutoChangePet();
            return;
        }
        if (m_Pet.m_SkillModule.isCastingSkill)
            return;

        // A state chosen for the old kind must not go on under the new one, because mounts have
        // other places and limits.
        if (m_PetType != m_Pet.m_EPetEntityType)
        {
            m_PetType = m_Pet.m_EPetEntityType;
            ChangeState(ePetAIState.Idle);
        }
        // Following is left only by its own methods, through StandIdle. If it starts beyond 6 and
        // ends below 2, the pet does not flicker between states at 6.
        if (mCurState != ePetAIState.Follow)
            ChangeState(ChooseState(owner));

        // Idle has no case and does nothing. A state that one of these methods changes to is run
        // at the next update.
        switch (mCurState)
        {
            case ePetAIState.Follow when IsMountPet:
                FollowAsMount(owner);
                break;
            case ePetAIState.Follow:
                Follow(owner);
                break;
            case ePetAIState.Fight:
                Fight(owner);
                break;
            case ePetAIState.Patrol:
                Patrol(owner);
                break;
            case ePetAIState.Crowd:
                MakeRoom();
                break;
        }
    }

    public override void Clear()
    {
        mCurState = ePetAIState.Idle;
        changePetTime = 0;
        base.Clear();
    }

    private ePetAIState ChooseState(PlayerEntity owner)
    {
        // A mount's place is used only once the owner's display is ready; until then the owner's
        // own position serves.
        Vector3 home = IsMountPet && owner.m_EntityDisplay.isReady ? m_Pet.GetMountPetFollowPosition() : owner.position;
        if (IsMountPet && !IsLevelWith(home))
            return ePetAIState.Follow;

        // A fighting pet, or one making room, is measured by the other limit. With limits of 6 and
        // 12, a pet at 8 follows when idle but goes on when fighting.
        bool hasLongLeash = mCurState == ePetAIState.Fight || (mCurState == ePetAIState.Crowd && !IsMountPet);
        if (m_Pet.RoughDistanceTo(home) > (hasLongLeash ? m_Pet.m_FightForceFollowDis : m_Pet.m_ForceFollowDis))
            return ePetAIState.Follow;
        // While it makes room the pet starts no fight; MakeRoom has to bring it back to Idle
        // first.
        if (mCurState != ePetAIState.Crowd && CanFight(owner))
            return ePetAIState.Fight;

        // Strolling starts only from Idle and on steady ground; in all other cases the present
        // state goes on.
        bool mayStroll = mCurState == ePetAIState.Idle && !IsMountPet && !m_Pet.mInMobileGround && m_Pet.m_MoveSuccess;
        return mayStroll ? ePetAIState.Patrol : mCurState;
    }

    private void ChangeState(ePetAIState state)
    {
        // Returning here keeps the skill index and the stroll's goal, which a repeated request
        // would otherwise reset.
        if (state == mCurState)
            return;

        // Leaving a fight does not break off the skill or the controller's action; leaving any
        // other state does.
        if (mCurState != ePetAIState.Fight)
        {
            m_Pet.m_UseSkillModule?.StopSkill();
            m_Pet.m_AIController?.Stop(EPathStopType.EPathStop_StopAI);
        }
        mCurState = state;
        m_Pet.m_UpdateRotation = state != ePetAIState.Fight;
        // A fight begins with the first normal skill. A stroll begins with the pet's own place as
        // its goal, so it stands until the first interval is over.
        if (state == ePetAIState.Fight)
            m_NormalSkillSequnceIndex = 0;
        else if (state == ePetAIState.Patrol)
            StrollTo(m_Pet.position);
    }

    private bool IsLevelWith(Vector3 place) => MathF.Abs(m_Pet.m_Pos.Y - place.Y) < PetEntity.S_FOLLOW_HEIGHT_OFFSET;

    /// <summary>This frame's step at the given speed, which ends on the goal at the farthest.</summary>
    private void StepTowards(Vector3 goal, float speed)
    {
        // Returning before the flag is set makes OnUpdate stop the walk.
        if (!m_Pet.CanManualMove())
            return;

        Vector3 way = goal - m_Pet.position;
        m_Pet.m_MoveModule.moveSpeed = speed;
        // At speed 4 and 0.05 seconds the step is 0.2 long; with the goal only 0.1 away it is cut
        // to 0.1, so the pet does not overshoot and turn back.
        m_Pet.MoveToPosition(m_Pet.position + way.ClampLength(speed * Time.Delta), way.Normalized(), speed);
        m_Pet.m_AutoFollow = m_HasStepped = true;
    }

    private void Rest()
    {
        _StateMgr.SetState(EAniStateType.ZhanLi);
        m_Pet.m_AutoFollow = false;
    }
}
