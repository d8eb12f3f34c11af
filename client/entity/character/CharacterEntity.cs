using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>
/// An entity with a body and behaviour. It is made of modules, which it builds, updates and clears in a fixed order;
/// the kinds add their models and the modules that only they need.
/// </summary>
public abstract partial class CharacterEntity : BaseEntity
{
    /// <summary>The state manager has yet to be set up for a new record.</summary>
    public bool m_NeedResetStateManager = true;
    public bool mCanAttack = true;

    /// <summary>The download that the model waits for; -1 for none.</summary>
    public long m_uMiniResRegisterID = MiniResWait.None;

    /// <summary>The ground is checked in this frame although nothing moved.</summary>
    public bool mPosForceUpdate;

    /// <summary>States and moves go on while it is a fake.</summary>
    public bool force_update_logic;

    /// <summary>The owner under which the hold manager lists it.</summary>
    private int m_HeldByID;

    protected CharacterEntity()
    {
        m_MoveModule = new MoveModule(this);
        m_BuffModule = new BuffModule(this);
        m_PropertyModule = new PropertyModule(this);
        m_SkillModule = new SkillModule(this);
        m_FadeModule = new FadeModule(this);
        m_TintModule = new TintModule(this);
        m_ScaleModule = new ScaleModule(this);
        m_GroundModule = new GroundModule(this);
        m_CarryModule = new CarryModule(this);
        m_SharedMountModule = new SharedMountModule(this);
        InitEntity();
        m_NeedResetStateManager = false;
    }

    public bool can_attack { get => mCanAttack; set => mCanAttack = value; }

    public virtual int fightType => 0;

    public virtual int extSortType => 0;

    public virtual bool updateMove { set { } }

    public virtual int GetSpecId() => 0;

    public bool CanSelect() => m_PBEntityData?.can_select ?? true;

    /// <summary>Makes the state manager. Runs once, inside the constructor of this class and so before those of the kinds.</summary>
    public virtual void InitEntity() => mStateManager = new StateManager(this);

    /// <summary>Each kind of character calls this before it builds what is its own.</summary>
    public override bool BuildEntity()
    {
        if (m_PBEntityData is not { } record)
            return false;

        m_NeedResetStateManager = false;
        m_PropertyModule.fightMode = record.modes;
        if (IsUser() && !m_PropertyModule.IsFighting)
            GameSceneManager.GetInstance().PlayMusicForUser(record.pos.ToVector3());

        SetEntityState((EEntityStateType)record.state);
        m_HeldByID = record.owner_id;
        EntityHoldManager.GetInstance().AddEntityOwner(m_HeldByID, m_EntityID);
        EntityHoldManager.GetInstance().CheckOwner(this);
        m_IsMoveControl = m_IsDongzuoConterol = false;
        m_StateMapID = 0;
        m_FadeModule.m_AlphaTotalTimer = SettingMgr.GetInstance().client_npc_alpha_time;
        m_AIController?.InitByBuildEntity(this);
        return true;
    }

    /// <summary>A character whom the server announces in motion goes on at once. The local player and its pet move only by themselves.</summary>
    public override void InitEntity3DInfo(Vector3 serverPos, Vector3 serverForword, Vector3 serverMoveForward)
    {
        m_MoveModule.OnStand();
        if (m_PBEntityData is { speed: >= Zk_Utils.C_FLOAT_MIN_VALUE } record && !IsMyEntity())
            m_MoveModule.SetMoveState(serverPos, serverForword, record.speed, Vector3.Zero, serverMoveForward);
    }

    public override bool BuildEntityEnd()
    {
        InitBuffList();
        InitAnimationSpeedInfo();
        if (!IsUser())
            UpdateEntityDistance();
        InitSkillLine();
        EntityManager.GetInstance().CheckUserTalkEntityShowState(this);
        return true;
    }

    /// <summary>The server announces it again before it has faded out. It has missed all changes in between, and takes them over from the new record.</summary>
    public virtual void ComeBack(PBEntityData record)
    {
        record.entity_type = m_PBEntityData?.entity_type ?? record.entity_type;
        m_PBEntityData = record;
        ForceResetPostion(record.pos.ToVector3());
        LoadEntity3DData(record);
        UpdateFightMode(record.modes);
        m_BuffModule.Follow(record.buff_list);
        SkillLineMgr.GetInstance().Follow(m_EntityID, record.skill_line);
    }

    public void InitBuffList()
    {
        if (m_PBEntityData is not { } record)
            return;

        m_BuffModule.InitBuffByList(record.buff_list);
        if (record.buff_effect != null)
            m_BuffModule.InitBuffEffects(record.buff_effect.buff_effect);
    }

    public void InitSkillLine()
    {
        if (m_PBEntityData is not { } record)
            return;

        foreach (var line in record.skill_line)
            SkillLineMgr.GetInstance().AddLine(line);
    }

    /// <summary>True when these resources must be fetched first; <see cref="OnMiniResUpdateComplete"/> tells when they are there.</summary>
    public virtual bool CheckNeedMiniResUpdate(List<string>? miniResList)
        => MiniResWait.Begin(ref m_uMiniResRegisterID, this, miniResList, OnMiniResUpdateComplete);

    public virtual void OnMiniResUpdateComplete(bool isSuccess, object?[]? args) { }
}
