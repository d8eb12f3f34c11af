using System.Numerics;

namespace Client.Combat;

/// <summary>Shows the skills that a character sings, casts and stops, and knows what the running one lets the character do.</summary>
public sealed partial class SkillModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    private const int BrokenByMoving = 1;

    public static bool s_EnabelSkillUIEffect = true;

    public Vector3 m_SkillTargetPosition;

    /// <summary>When the cast ends, on the unscaled clock.</summary>
    public double m_SkillEndTime;

    private bool mAllowBreakByMove;
    private bool mRefreshZhanHunMode;
    private double mZhanHunRefTime;

    public enum ESkillCastStateType
    {
        None,
        ESkillSingState,
        ESkillCastState,
    }

    /// <summary>The skill that is shown, or 0. It stays here while a stopped one plays out.</summary>
    public int m_SkillLogicID { get; private set; }

    /// <summary>How far the cast of that skill is; none while a stopped skill plays out.</summary>
    public ESkillCastStateType eSkillCastState { get; private set; }

    /// <summary>The skill still keeps its caster busy. The server may free the caster while it is shown (<see cref="SetSkillEnd"/>).</summary>
    public bool isCastingSkill { get; private set; }

    public bool m_SkillCanMove { get; private set; }

    public int m_MainTargetID { get; private set; }

    public float m_AttackSpeed { get; private set; } = 1;

    public bool m_NextSkillClearExpress { get; private set; }

    /// <summary>The game time at which a presentation was last asked for.</summary>
    public double startTime { get; private set; }

    private CfgSkillSheet? SkillRow => m_SkillLogicID == 0 ? null : Fight.Row<CfgSkillSheet>(m_SkillLogicID);

    public void PlaySkillExpress(int skillLogicId, int skillExpressId, int main_target_id, float attackSpeed)
    {
        (m_MainTargetID, startTime, m_AttackSpeed) = (main_target_id, Time.Now, attackSpeed);
        if (Fight.Row<CfgSkillSheet>(skillLogicId) is not { } skill || Fight.Row<CfgSkillExpressSheet>(skillExpressId) is not { } express)
            return;

        Begin(skill, ESkillCastStateType.ESkillCastState);
        if (express.refresh_zhanhun_time > 0)
            (mRefreshZhanHunMode, mZhanHunRefTime) = (true, Time.Now + express.refresh_zhanhun_time);
        SetExpress(express.hit_cast_animationFx is { ani_list.Count: > 0 } && CheckHasTargetNow() ? express.hit_cast_animationFx : express.cast_animationFx);
        if (skill.client_move is { distance: > 0 } move)
            Dash(move, express);
        if (express.hide is { hide: true } hide)
            HideLater(hide.delay_time, hide.duration);
    }

    public void PlaySingSkillExpress(int skillLogicId, int skillExpressId)
    {
        startTime = Time.Now;
        if (Fight.Row<CfgSkillSheet>(skillLogicId) is not { } skill || Fight.Row<CfgSkillExpressSheet>(skillExpressId)?.sing_animationFx is not { } set)
            return;

        Begin(skill, ESkillCastStateType.ESkillSingState);
        SetExpress(set);
    }

    /// <summary>The skill stays set until the events of its ending have played.</summary>
    public void PlayStopSkillExpress(int skillLogicId, int skillExpressId)
    {
        if (skillLogicId != m_SkillLogicID)
            return;

        (m_MainTargetID, startTime) = (0, Time.Now);
        if (SkillRow is { } skill)
            Enter(skill, ESkillCastStateType.None);
        if (!SetExpress(Fight.Row<CfgSkillExpressSheet>(skillExpressId)?.stop_animationFx))
            EndSkill(force: false);
    }

    public void PlayAbortSkillExpress(int skillLogicId)
    {
        (m_MainTargetID, startTime) = (0, Time.Now);
        if (Fight.Row<CfgSkillSheet>(skillLogicId) is not { } skill)
            return;

        if (m_SkillLogicID == 0 || m_SkillLogicID == skillLogicId)
            EndHiding();
        Enter(skill, ESkillCastStateType.None);
        SetExpressReset();
        EndSkill(force: m_OwnerEntity.mStateManager.curState is not (EAniStateType.XuanYun or EAniStateType.FeigningDeath));
    }

    public void ForceStopSkillExpress()
    {
        EndHiding();
        SetExpressReset();
        EndSkill(force: false);
    }

    public void StopSkill() => EndSkill(force: false);

    /// <summary>Ends the skill that is set. When none is, drops the events that the last one has left; what these have started plays on.</summary>
    public void EndSkill(bool force)
    {
        if (m_SkillLogicID == 0)
        {
            Forget();
            return;
        }

        if (m_OwnerEntity is { m_MoveModule: { isJumping: false, isQingGong: false }, trafficMount: false })
            SetZhanLiState(force);
        (m_SkillLogicID, isCastingSkill) = (0, false);
    }

    public void Clear()
    {
        EndSkill(force: false);
        Forget();
        ForgetHiding();
        isCastingSkill = false;
        startTime = 0;
        m_AttackSpeed = 1;
        m_MainTargetID = 0;
        mRefreshZhanHunMode = false;
    }

    public void OnUpdate()
    {
        if (mRefreshZhanHunMode && Time.Now > mZhanHunRefTime)
        {
            mRefreshZhanHunMode = false;
            return;
        }

        if (m_SkillLogicID < 1)
            return;

        UpdateTimeLine();
        CheckSkillEnd();
        if (eSkillCastState == ESkillCastStateType.None && !m_Pending.HoldsSkillOpen)
            EndSkill(force: false);
    }

    private void Begin(CfgSkillSheet skill, ESkillCastStateType state)
    {
        if (m_SkillLogicID != 0 && m_SkillLogicID != skill.id)
            EndSkill(force: false);
        m_SkillCanMove = skill.can_move;
        Enter(skill, state);
    }

    private void Enter(CfgSkillSheet skill, ESkillCastStateType state)
    {
        (eSkillCastState, m_SkillLogicID, runTime) = (state, skill.id, Time.Now);
        mAllowBreakByMove = (skill.break_mask_player_action & BrokenByMoving) != 0;
        isCastingSkill = state != ESkillCastStateType.None;
    }

    private void Forget()
    {
        (eSkillCastState, mAllowBreakByMove) = (ESkillCastStateType.None, false);
        m_Pending.Clear();
        ForgetStarted();
    }

    private void SetZhanLiState(bool force) => m_OwnerEntity.mStateManager.SetState(EAniStateType.ZhanLi, force);

    private void CheckSkillEnd()
    {
        if (eSkillCastState != ESkillCastStateType.ESkillCastState || m_SkillLogicID == 0 || Time.UnscaledNow <= m_SkillEndTime)
            return;

        int skill = m_SkillLogicID;
        if (m_OwnerEntity is UserPetEntity pet && pet.ultimateSkill == skill)
            CallLuaMethodManager.UserPetSkillEnd(skill, Fight.Entities.userEntity is { m_IsHidePet: true });
        SkillMgr.GetInstance().PlayStopSkill(m_OwnerEntity.m_EntityID, skill);
    }
}
