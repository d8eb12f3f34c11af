using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>Keeps the creatures that only this client knows. The scripts name them by their creature rows; of two with one row the first is meant.</summary>
public sealed partial class ClientEntityManager : Singleton<ClientEntityManager>
{
    public const int ENTITY_ID_MAX = 16777215;

    /// <summary>The last id handed out. It never starts anew: stalls and bodies that are fading out still hold theirs.</summary>
    private static int s_AutoEntityID;
    private static int s_ClientEntityID;

    /// <summary>In the order of their making, which is that of the chain of followers.</summary>
    private readonly List<ClientEntity> m_ClientEntityList = [];

    /// <summary>Destroyed ones whose bodies stay until an effect has ended.</summary>
    private readonly List<ClientEntity> m_DelayDestroyEntityList = [];

    private static int SceneID => GameSceneManager.GetInstance().scene_id;

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    public static int CreateNewEntityID()
    {
        if (++s_AutoEntityID >= ENTITY_ID_MAX)
            Log.Warning("client entity id beyond range!!!");
        return s_AutoEntityID;
    }

    /// <summary>A new id of another series, whose ids are negative.</summary>
    public static int BuildNewEntityID()
    {
        if (s_ClientEntityID == 0)
            s_ClientEntityID = (int)DateTime.Now.Ticks & int.MaxValue;
        return ~s_ClientEntityID++;
    }

    public override void OnReConnect()
    {
        m_FightingShowFollowEntity = false;
        Destroy(static _ => true, leavesBodies: true);
        m_LastFollowEntity = null;
    }

    public override void Clear()
    {
        m_FightingShowFollowEntity = false;
        DestoryAllEntity();
    }

    /// <param name="mapIdList">The scenes in which it may follow, with commas between them.</param>
    /// <param name="checkExist">One of this row that is there already is moved instead.</param>
    public ClientEntity CreateClientEntity(int sheetID, string? mapIdList, int mapId, Vector3 position, float angle, bool checkExist)
    {
        if (checkExist && GetClientEntity(sheetID) is { } known)
        {
            ResetClientEntity(sheetID, mapIdList, mapId, position, angle);
            return known;
        }

        var entity = new ClientEntity { m_EntityID = CreateNewEntityID(), m_SheetID = sheetID };
        if (SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(sheetID) is { } row)
        {
            (entity.can_select, entity.element) = (row.can_select, (int)row.element_type);
            entity.m_EntityType = row.creature_type == ECreatureType.ECreature_Teleport ? EEntityType.Teleport_Npc : EEntityType.ClientNPC;
        }

        Place(entity, mapIdList, mapId, position, angle);
        m_ClientEntityList.Add(entity);
        return entity;
    }

    public void ResetClientEntity(int sheetID, string? mapIdList, int sceneID, Vector3 position, float angle)
    {
        if (GetClientEntity(sheetID) is not { } entity)
            return;

        Place(entity, mapIdList, sceneID, position, angle);
        if (sceneID != SceneID)
        {
            Hide(entity);
            return;
        }

        StopPath(entity);
        SendEntityUpdatePosition(entity);
    }

    public void InitClientEntity(int sheetID, string? mapIdList, bool isFollow, int sceneID, Vector3 position, float angle, out int entityID)
    {
        var entity = CreateClientEntity(sheetID, mapIdList, sceneID, position, angle, checkExist: true);
        entity.isFollow = isFollow;
        if (isFollow)
        {
            entity.m_BornSceneID = SceneID;
            entity.SetFollowPosition();
        }

        entity.valid = CheckEntityValid(entity, SceneID);
        HideIfLeftOut(entity);
        entityID = entity.m_EntityID;
        CallLuaMethodManager.InitClientHeadInfo(sheetID, entityID, entity.valid);
    }

    /// <summary>Lets it begin or end following.</summary>
    public void UpdateEntity(int sheetID, bool isFollow)
    {
        if (GetClientEntity(sheetID) is not { } entity || entity.isFollow == isFollow)
            return;

        entity.isFollow = isFollow;
        if (isFollow)
            StartFollowing(entity);
        else if (entity.m_ReallyEntity == null)
            StayBehind(entity);
        else
            entity.UpdateNoBlockPos();
        entity.valid = CheckEntityValid(entity, SceneID);
        HideIfLeftOut(entity);
    }

    /// <summary>Destroys all creatures of this row. With an effect, their bodies stay until it has ended.</summary>
    public void DestoryClientEntity(int sheetID, int playAfxId = 0, float afxDuration = 0)
    {
        bool hasEffect = playAfxId != 0 && afxDuration > 0 && SheetCfgManager.GetInstance().GetSheetConfigByID<ConfAnimationFxSet>(playAfxId) != null;
        Destroy(entity => entity.m_SheetID == sheetID, hasEffect ? playAfxId : 0, afxDuration);
    }

    public void DestoryClientEntityByEntityID(int entityID) => Destroy(entity => entity.m_EntityID == entityID);

    public void DestoryAllEntity()
    {
        Destroy(static _ => true);
        m_LastFollowEntity = null;
    }

    public void SetClientEntityStateID(int sheetID, int stateID, bool force)
    {
        if (GetClientEntity(sheetID) is not { } entity)
            return;
        entity.m_InitStateID = stateID;
        entity.character?.mStateManager.SetState(stateID, force);
    }

    /// <summary>The record takes the place to which its body has been led.</summary>
    public void SetClientEntityRealPosition(int sheetID)
    {
        if (GetClientEntity(sheetID) is { } entity)
            entity.m_Position = PlaceOf(entity);
    }

    public void SetFollowEntityStop() => ChangeFollowers(static follower => (follower.curSpeed, follower.m_Position) = (0, PlaceOf(follower)));

    public void ResetAllFollowNpcForward()
    {
        if (User is { } user)
            ChangeFollowers(follower => follower.Face(user));
    }

    public ClientEntity? GetClientEntity(int sheetID) => m_ClientEntityList.Find(entity => entity.m_SheetID == sheetID);

    public ClientEntity? GetClientEntityByEntityID(int entityID) => m_ClientEntityList.Find(entity => entity.m_EntityID == entityID);

    public bool IsExist(int sheetID) => GetClientEntity(sheetID) != null;

    public bool IsClientEntityBuySheetId(int sheetId) => IsExist(sheetId);

    public bool IsClientEntityBuyEntityId(int entityID) => GetClientEntityByEntityID(entityID) != null;

    public int GetSheetIdBuyEntityId(int entityID) => GetClientEntityByEntityID(entityID)?.m_SheetID ?? -1;

    public int GetEntityIDBySheetID(int sheetID) => GetClientEntity(sheetID)?.m_EntityID ?? 0;

    /// <summary>One slot for each record: the row of a follower, else 0.</summary>
    public int[] GetFollowNpcIdList() => [.. m_ClientEntityList.Select(static entity => entity.isFollow ? entity.m_SheetID : 0)];

    public float GetClientEntityDistance(int sheetID) => GetClientEntity(sheetID) is { } entity ? GetEntityDistance(entity.m_Position) : 0;

    /// <summary>Where to walk to meet it. The player is told when there is none.</summary>
    public bool GetSimpleEntityPos(int sceneID, int sheetID, out Vector3 targetPos, bool autoTarget)
    {
        targetPos = Vector3.Zero;
        if (GetClientEntity(sheetID) is not { } entity)
        {
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SCENE_NPC_NOT_EXIST);
            return false;
        }

        if (autoTarget)
            UserTargetMgr.GetInstance().SetTargetForUserEntity(entity.m_EntityID);
        targetPos = PlaceOf(entity);
        if (sceneID == SceneID)
            targetPos.Y = Zk_Utils.ComputePosHeight(targetPos, ref CharacterEntity.s_Ray);
        return true;
    }

    /// <summary>One that a ride has left in deep water comes to the player.</summary>
    internal void BringAshore(int sheetID)
    {
        if (GetClientEntity(sheetID) is not { isFollow: false } entity || !ClientEntity.IsInDeepWater(PlaceOf(entity)))
            return;
        StayBehind(entity);
        entity.ForceSetPosition(entity.m_Position.X, entity.m_Position.Y, entity.m_Position.Z);
    }

    /// <summary>Where its body has been led, or where it would appear.</summary>
    internal static Vector3 PlaceOf(ClientEntity entity) => entity.m_ReallyEntity?.position ?? entity.m_Position;

    private static void StopPath(ClientEntity entity) => entity.character?.m_AIController?.Stop(EPathStopType.EPathStop_None);

    private static void StartFollowing(ClientEntity entity)
    {
        (entity.m_BornSceneID, entity.m_Position) = (SceneID, PlaceOf(entity));
        if (User is not { } user)
            return;
        entity.Face(user);
        entity.dirty = true;
    }

    /// <summary>Hides one that begins to follow while followers may not be seen, such as during a ride.</summary>
    private void HideIfLeftOut(ClientEntity entity)
    {
        if (entity is { isFollow: true, valid: false, visible: true })
            Hide(entity);
    }

    /// <summary>Hidden followers are all at the player's own place. When one of them stops following, it gets a free spot beside the player.</summary>
    private void StayBehind(ClientEntity entity)
    {
        if (User is not { } user)
            return;
        var others = m_ClientEntityList.FindAll(other => !other.isFollow && other != entity);
        entity.StandBeside(user, spot => others.Exists(other => Vector3.Distance(PlaceOf(other), spot) < 1));
    }

    private void Place(ClientEntity entity, string? mapIdList, int sceneID, Vector3 position, float angle)
    {
        entity.InitSceneIDInfo(mapIdList);
        (entity.m_BornSceneID, entity.m_Position, entity.m_EntityAngle, entity.m_NeedDestroy) = (sceneID, position, angle, false);
        entity.valid = CheckEntityValid(entity, SceneID);
    }

    private void ChangeFollowers(Action<ClientEntity> change)
    {
        foreach (var follower in m_ClientEntityList.FindAll(static entity => entity.isFollow))
        {
            change(follower);
            SendEntityUpdatePosition(follower);
        }
    }

    /// <summary>All are out of the list before the scripts hear of the first, for these may make and destroy others.</summary>
    private void Destroy(Predicate<ClientEntity> isMeant, int afxID = 0, float afxSeconds = 0, bool leavesBodies = false)
    {
        var gone = m_ClientEntityList.FindAll(isMeant);
        m_ClientEntityList.RemoveAll(isMeant);
        gone.Reverse();
        foreach (var entity in gone)
        {
            StopPath(entity);

            // A marker on the map stays where its creature was last.
            entity.m_Position = PlaceOf(entity);
            if (leavesBodies)
            {
                entity.LeaveBody();
            }
            else if (afxID == 0)
            {
                SendEntityOutVision(entity);
            }
            else
            {
                entity.DestroyTime = Time.Now + afxSeconds;
                m_DelayDestroyEntityList.Add(entity);
                AnimationFxManager.GetInstance().PlayAnimationFxSetByID(entity.m_EntityID, afxID);
            }

            CallLuaMethodManager.DestoryClientHeadInfo(entity.m_EntityID);
        }
    }

    private void UpdateDestroyingEntity()
    {
        for (int i = m_DelayDestroyEntityList.Count - 1; i >= 0; i--)
        {
            var entity = m_DelayDestroyEntityList[i];
            if (Time.Now < entity.DestroyTime)
                continue;
            m_DelayDestroyEntityList.RemoveAt(i);
            SendEntityOutVision(entity);
        }
    }
}
