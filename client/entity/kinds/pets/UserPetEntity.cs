using System.Numerics;
using Engine.Physics;

namespace Client.Entity;

/// <summary>The local player's pet. Its mind decides what it does; this class makes the moves, reports them, and knows its skills.</summary>
public sealed partial class UserPetEntity : PetEntity
{
    // Metres from the owner: beyond the forced distance it sets off, below the least it stands, and from the most on it is put beside the owner.
    public float m_MaxFollowDis;
    public float m_MinFollowDis;
    public float m_ForceFollowDis;
    public float m_FightForceFollowDis;

    /// <summary>The game time until which it only stands after it has appeared.</summary>
    public double m_BornLock;

    /// <summary>Its last step was not stopped by an obstacle.</summary>
    public bool m_MoveSuccess = true;

    /// <summary>A mount pet turns with its owner.</summary>
    public bool m_UpdateRotation = true;
    public readonly List<int> m_NormalSkillSequence = [];

    public CfgSkillSheet? m_UltimateSkillCfg;

    private bool m_Deblock;
    private float m_Deblock_time;
    private float m_CircleTimer;
    private Vector3 m_DeblockPos;
    private Vector3 m_DeblockFwd;

    public UserPetEntity()
    {
        m_UseSkillModule = new UseSkillModule(this);
        m_SkillCDModule = new SkillCDModule(this);
        m_StandHandler = _ => m_ReportMoveSpeed = 0;
    }

    public override EEntityType entityType => EEntityType.UserPet;

    public override AIController? AIController => m_AIController;

    /// <summary>It shares its owner's cooldowns.</summary>
    public override SkillCDModule? skillCDModule => EntityManager.GetInstance().userEntity?.m_SkillCDModule;

    public int m_ActiveUltimateSkill { get; private set; }
    public int ultimateSkill => m_ActiveUltimateSkill;
    public bool nextUltimate { get; set; }

    /// <summary>
    /// Whether it plays a state for the player (<see cref="PlayPartnerAction"/>). Its mind rests meanwhile, and afterwards it takes up its
    /// last move again.
    /// </summary>
    public bool GivesShow => m_Deblock;
    public List<int> normalSkillSequence => m_NormalSkillSequence;
    public double bornLock => m_BornLock;
    public bool updateRotation { get => m_UpdateRotation; set => m_UpdateRotation = value; }
    public bool moveSuccess => m_MoveSuccess;
    public float maxFollowDis => m_MaxFollowDis;
    public float minFollowDis => m_MinFollowDis;
    public float forceFollowDis => m_ForceFollowDis;
    public float fightForceFollowDis => m_FightForceFollowDis;

    public override void InitEntity()
    {
        m_AIController = AIControllerManager.GetUserPetAIController(this);
        mStateManager = new UserPetStateManager(this);
    }

    public override int GetAttackTargetID() => UserTargetMgr.GetInstance().mTargetId;

    public override bool BuildEntity()
    {
        // First, for a model that is loaded already sets the alpha during the build.
        m_FadeModule.m_CurAlpha = 0;
        bool isBuilt = base.BuildEntity();
        var pets = UserPetManager.GetInstance();
        (isMount ? ref pets.m_UserMountPetEntityID : ref pets.m_UserPetEntityID) = m_EntityID;
        m_UpdateRotation |= isMount;
        if (isMount && m_CfgMountSheet?.client_info is { } mount)
        {
            (m_MaxFollowDis, m_MinFollowDis, m_ForceFollowDis) = (mount.move_distance, mount.stand_distance, mount.stand_distance);
            m_FightForceFollowDis = MountConfigManager.GetInstance().cfgMountConfig?.force_follow_dis ?? 0;
        }
        else if (!isMount && pets.petConfig is { } config)
        {
            (m_MaxFollowDis, m_MinFollowDis) = (config.max_follow_dis, config.min_follow_dis);
            (m_ForceFollowDis, m_FightForceFollowDis) = (config.force_follow_dis, config.fight_follow_dis);
        }

        return isBuilt;
    }

    public override void LoadedCallback(bool success)
    {
        m_BornLock = 0;
        bool arrives = IsArriving;
        base.LoadedCallback(success);
        if (!success)
            return;

        if (isMount)
        {
            if (arrives)
                PlayIfSummoned(m_CfgClientInfo?.show_afx_id ?? 0);
            return;
        }

        m_BornLock = Time.Now + (m_CfgPetSheet?.pet_client?.born_lock ?? 0);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.GE_Partner_Loaded, isImmediately: true);
    }

    public override void PlayDisappearAlpha(bool destory)
    {
        if (destory && isMount)
            PlayIfSummoned(m_CfgClientInfo?.hide_afx_id ?? 0);
        base.PlayDisappearAlpha(destory);
    }

    public override void OnUpdate(double time, float deltaTime)
    {
        base.OnUpdate(time, deltaTime);
        if (m_IsInPool)
            return;

        if (isMount && m_UpdateRotation && m_PetOwner is { } owner)
            TurnWith(owner);
        if (!m_IsUseFake)
            SendMoveReport(force: false);
        if (m_Deblock && (m_CircleTimer += deltaTime) > m_Deblock_time)
            EndPartnerAction();
    }

    public override bool CanManualMove()
        => !IsDead() && !UILoadingPanel.s_IsLoading && m_UseSkillModule?.IsInCommonCDStaus() != true && m_SkillModule.IsCanMove() && m_BuffModule.IsCanMove()
            && mStateManager.CanMove(EMoveStateType.Normal, only_user: false);

    public override bool MoveToPosition(Vector3 targetPos, Vector3 moveForword, float speed, bool adjustTargetPos = true)
    {
        if (IsDead())
            return false;
        if (!m_Deblock)
            (m_DeblockPos, m_DeblockFwd) = (targetPos, moveForword);
        if (!base.MoveToPosition(targetPos, moveForword, speed, adjustTargetPos: false))
            return false;

        mStateManager.SetState(EAniStateType.Pao);
        return true;
    }

    /// <summary>Where the scene's colliders stop the player, they stop an ordinary pet too.</summary>
    public override void ActionMoveTo()
    {
        m_MoveSuccess |= !isMount;
        if (LedInstance is not { } model || Zk_Utils.Vector3Equal(model.trans.Position, m_Pos))
            return;
        if (isMount || m_InTraffic || (!isFlying && GameSceneManager.GetInstance().user_enable_nav_block))
        {
            model.MoveTo(m_Pos);
            return;
        }

        bool leavesGround = m_MoveModule.isJumping || m_MoveModule.isQingGong || isFlying || m_IsSwim;
        var touched = (CollisionFlags)model.ControllerMoveTo(m_Pos, out m_Pos, leavesGround);
        if ((touched & (CollisionFlags.Sides | CollisionFlags.Above)) == 0)
            return;

        m_MoveSuccess = false;
        m_AIController?.Stop(EPathStopType.EPathStop_StopGather);
        m_MoveModule.curClientWantPos = m_Pos;
        model.MoveTo(m_Pos);
    }

    /// <summary>Reports a stop. As a fake it reports nothing more, and the others would see it run on.</summary>
    public override void OnHideEntityObj()
    {
        SendStopMoveReport();
        base.OnHideEntityObj();
    }

    public void ForceActionMoveTo() => LedInstance?.MoveTo(m_Pos);

    /// <summary>Ends a walk of its own. A mount pet arrives by itself, and a push goes on.</summary>
    public void StopWalking()
    {
        if (!m_AutoFollow || isMount || m_MoveModule.IsPassiveMove() || m_MoveModule.IsLockTargetMove())
            return;
        m_MoveModule.OnStand();
        m_AutoFollow = false;
    }

    /// <summary>Plays a state for so many seconds.</summary>
    public void PlayPartnerAction(int id, float show_time)
    {
        StopWalking();
        (m_Deblock, m_Deblock_time, m_CircleTimer) = (true, show_time, 0);
        mStateManager.SetState(id, force: true);
    }

    /// <summary>Scripts still name it; the pet's row decides, see <see cref="SyncActiveSkill"/>.</summary>
    public void SetActiveSkill(int jie) { }

    public override void SyncActiveSkill()
    {
        (m_ActiveUltimateSkill, m_UltimateSkillCfg) = (0, null);
        if ((isMount ? MountConfigManager.GetInstance().GetMountPet(PetSheetID) : m_CfgPetSheet) is not { } pet)
            return;

        m_ActiveUltimateSkill = CalculatePetUltimateSkillId(pet, SkinIndex);
        m_UltimateSkillCfg = SkillRows.Of(m_ActiveUltimateSkill);
        SyncNormalSkill();
    }

    /// <summary>The skin's order of its skills; all of them in turn where that order names none.</summary>
    public void SyncNormalSkill()
    {
        m_NormalSkillSequence.Clear();
        if (m_CfgPetSheet is not { } pet || SkinOf(pet, SkinIndex) is not { } skin)
            return;

        var known = (skin.pet_skill.Count > 0 ? skin.pet_skill : pet.pet_skill).ConvertAll(static skill => skill.skill_id);
        m_NormalSkillSequence.AddRange(skin.normal_skill_sequence.Where(known.Contains));
        if (m_NormalSkillSequence.Count == 0)
            m_NormalSkillSequence.AddRange(known);
    }

    public override void Clear()
    {
        m_AIController?.Stop(EPathStopType.EPathStop_None);
        base.Clear();

        (m_ActiveUltimateSkill, m_UltimateSkillCfg, m_MoveSuccess) = (0, null, true);
        m_BornLock = m_MaxFollowDis = m_MinFollowDis = m_ForceFollowDis = m_FightForceFollowDis = m_Deblock_time = m_CircleTimer = 0;
        m_UpdateRotation = m_Deblock = nextUltimate = false;
        m_DeblockPos = m_DeblockFwd = Vector3.Zero;
        m_NormalSkillSequence.Clear();
        ResetReports();
    }

    private void PlayIfSummoned(int fxSetID)
    {
        if (m_PBEntityData is { create: true })
            PlayFxSet(fxSetID);
    }

    private void TurnWith(CharacterEntity owner)
    {
        if (owner.mStateManager.curState == EAniStateType.DaoTui)
            LookAt(m_FollowPosition);
        else
            rotation = owner.rotation;
    }

    private void EndPartnerAction()
    {
        // A pet that has never moved has no move to go on with.
        if (m_DeblockFwd != Vector3.Zero)
            MoveToPosition(m_DeblockPos, m_DeblockFwd, CallLuaMethodManager.GetPetSpeed());
        (m_CircleTimer, m_Deblock) = (0, false);
    }
}
