using PBProto;

namespace Client.Entity;

public delegate void EntityDoFunc(BaseEntity entity);

/// <summary>
/// Anything that stands in a scene under an id of its own: the server's record, a logical place, and a display that leads to the model.
/// The registry owns it and the pool uses the object again for other records. Main thread only.
/// </summary>
public abstract partial class BaseEntity
{
    public int m_EntityID;

    /// <summary>Shared with the message it came in; handlers write into it.</summary>
    public PBEntityData? m_PBEntityData;
    public EEntityStateType m_StateType;
    public readonly EntityDisplay m_EntityDisplay;

    /// <summary>The ids of the pets, summons and companions of this entity. The list belongs to <see cref="EntityHoldManager"/>.</summary>
    public List<int>? m_HolderIDList;
    public int m_CreateEntityType;
    public bool m_IsInPool;
    public bool mInited;
    public EEntityLogicType m_CurEntityLogicType;

    /// <summary>The registry is in the middle of taking this entity out.</summary>
    internal bool m_IsBeingReleased;

    /// <summary>The id under which the registry keeps it.</summary>
    internal int m_RegisteredID;

    private ERelationType m_RelationType = ERelationType.ERelation_None;
    private long m_GetRelationTypeFrameCount;

    protected BaseEntity()
    {
        m_EntityDisplay = new EntityDisplay(this);
        m_WornEffects = new WornEffects(this);
        m_ShowCount = new ShowCount(this);
    }

    /// <summary>Grows with each <see cref="Clear"/>. Work that ends later remembers it, and does nothing when it has changed.</summary>
    public int life { get; private set; }

    public int entityID { get => m_EntityID; set => m_EntityID = value; }

    public PBEntityData? pbEntityData => m_PBEntityData;

    public EEntityStateType entityStateType => m_StateType;

    public EEntityLogicType entityLogicType { get => m_CurEntityLogicType; set => m_CurEntityLogicType = value; }

    public int Camp => (int?)m_PBEntityData?.role_main_data?.role_camp ?? 0;

    public int RaceID => m_PBEntityData?.race_id ?? 0;

    public int ownerID => m_PBEntityData?.owner_id ?? 0;

    public virtual EntityDisplay entityDisplay => m_EntityDisplay;

    /// <summary>The navigation areas that its paths may cross.</summary>
    public virtual int pathLayer => LayerUtils.MaskOf(LayerUtils.AreaWalkable, LayerUtils.AreaCenterWalkable, LayerUtils.AreaWater);

    /// <summary>The kind as which the game's rules treat the entity. This is not always the kind that the pool made it as: a teleport answers NPC.</summary>
    public abstract EEntityType entityType { get; }

    /// <summary>The number of the layer on which its model is drawn.</summary>
    public abstract int layerMask { get; }

    public EElementType GetElementType() => m_PBEntityData?.element ?? 0;

    /// <summary>Builds and places the entity. False for a record that is missing or has no position.</summary>
    public bool CreateEntity(PBEntityData? pbEntityData)
    {
        m_PBEntityData = pbEntityData;
        if (pbEntityData == null)
            return false;

        m_EntityID = pbEntityData.entity_id;
        if (pbEntityData.pos == null)
            return false;

        BuildEntity();
        LoadEntity3DData(pbEntityData);
        return true;
    }

    public abstract bool BuildEntity();

    /// <summary>The part of the build that waits for the first update.</summary>
    public virtual bool BuildEntityEnd() => true;

    public virtual int GetSheetID() => 0;

    public virtual int GetBeHitAudioType() => 0;

    public virtual void OnUpdate(double time, float deltaTime) => FinishBuild();

    public virtual void OnFixedUpdate(double fixedTime, float fixedDeltaTime) { }

    public virtual void OnLateUpdate(double time, float deltaTime) { }

    /// <summary>Ends this life: the object is left as a new one would be. Kinds clear their own fields first.</summary>
    public virtual void Clear()
    {
        life++;
        ClearShowState();
        m_WornEffects.Clear();
        m_EntityDisplay.Dispose();
        ClearPlace();

        m_EntityID = 0;
        m_PBEntityData = null;
        m_StateType = EEntityStateType.EEntityState_Normal;
        m_HolderIDList = null;
        m_IsInPool = false;
        mInited = false;
        m_CurEntityLogicType = EEntityLogicType.EEntityLogic_None;
        m_RelationType = ERelationType.ERelation_None;
        m_GetRelationTypeFrameCount = 0;
    }

    /// <summary>Friend or foe of the local player. The scripts are asked at most once a frame.</summary>
    public ERelationType GetRelationType()
    {
        if (m_GetRelationTypeFrameCount != Time.Frame)
        {
            m_GetRelationTypeFrameCount = Time.Frame;
            m_RelationType = (ERelationType)CallLuaMethodManager.GetUserRelationType(m_EntityID);
        }

        return m_RelationType;
    }

    public void AllHoldersDoFunc(EntityDoFunc? func)
    {
        if (func != null)
            ForEachHeld<BaseEntity, EntityDoFunc>(func, static (held, call) => call(held));
    }

    protected void ForEachHeld<T, TArgument>(TArgument argument, Action<T, TArgument> action) where T : BaseEntity
    {
        for (int i = 0; i < m_HolderIDList?.Count; i++)
        {
            if (EntityManager.GetInstance().GetEntity<T>(m_HolderIDList[i]) is { } held)
                action(held, argument);
        }
    }

    protected void FinishBuild()
    {
        if (mInited)
            return;

        mInited = true;
        BuildEntityEnd();
    }
}
