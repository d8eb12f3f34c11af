/*
 * Keeps a record for each street stall, in whatever scene it belongs, and decides when that record
 * has a body. Scripts create, move and destroy stalls by entity id; a new one gets no body at
 * once. Each update then compares the player's distance with two limits and passes through
 * SetInVision when a stall must appear or vanish. A scene load takes the bodies away at its start
 * and works out at its end which stalls belong to the new scene. The bodies report back through
 * ChangeReallyEntityCount, and IsUseFake weighs that count against the device's limit.
 */
using System.Numerics;

namespace Client.Entity;

/// <summary>Keeps the street stalls, gives those near the player their bodies, and lets only so many of these be real models.</summary>
public sealed class BaitanEntityManager : Singleton<BaitanEntityManager>
{
    public const float IN_VISION_DISTANCE = 40;
    public const float OUT_VISION_DISTANCE = 50;

    private const int DefaultLimit = 400;

    private readonly List<BaitanEntity> m_EntityList = [];
    /// <summary>
    /// Real bodies only: BaitanNpcEntity adds itself when it is built as no fake and takes itself
    /// off in its Clear. Clear of this manager therefore leaves the number alone.
    /// </summary>
    private int m_RealEntityCount;

    private static CfgBaitanSetting? Setting => SettingMgr.GetInstance().cfg_setting?.baitan;

    /// <summary>
    /// A missing, zero or negative setting gives 40.
    /// </summary>
    public float GetInVisionDistance() => Setting is { in_vision_distance: > 0 } setting ? setting.in_vision_distance : IN_VISION_DISTANCE;

    /// <summary>Never below the distance at which a stall appears, or one between the two would come and go in turn.</summary>
    public float GetOutVisionDistance()
        => MathF.Max(GetInVisionDistance(), Setting is { out_vision_distance: > 0 } setting ? setting.out_vision_distance : OUT_VISION_DISTANCE);

    public int GetReallyEntityLimit()
        => SolenAdapterSetting.s_HardQuality?.entity_setting is { baitan_max_count: not 0 } device ? device.baitan_max_count : DefaultLimit;

    public float GetEntityDistance(Vector3 entityPos) => ClientEntityManager.GetInstance().GetEntityDistance(entityPos);

    public BaitanEntity? GetEntity(int entityId) => m_EntityList.Find(stall => stall.m_EntityID == entityId);

    /// <summary>
    /// Goes by the scene the stall was placed in, not by its Valid flag. Null gives false.
    /// </summary>
    public bool CheckEntityValid(BaitanEntity? entity, int sceneID) => entity?.IsInScene(sceneID) == true;

    /// <summary>
    /// Asked while a body is built, before it counts itself: with a limit of 400, a count of 399
    /// still gives a real model, and 400 gives a fake.
    /// </summary>
    public bool IsUseFake(BaseEntity? baitanEntity) => baitanEntity == null || m_RealEntityCount >= GetReallyEntityLimit();

    public void ChangeReallyEntityCount(bool add) => m_RealEntityCount += add ? 1 : -1;

    /// <summary>Answers the new stall's entity id.</summary>
    public int CreateBaitanEntity(int sheetID, int mapId, Vector3 position, float angle)
    {
        var stall = new BaitanEntity { m_EntityID = ClientEntityManager.CreateNewEntityID(), m_SheetID = sheetID };
        Place(stall, mapId, position, angle);
        m_EntityList.Add(stall);
        return stall.m_EntityID;
    }

    public void DestroyBaitanEntity(int entityId)
    {
        if (GetEntity(entityId) is { } stall)
            Destroy(stall);
    }

    /// <summary>Answers the id, or 0 when there is no such stall.</summary>
    public int SetEntityPosition(int entityId, int mapId, Vector3 position, float angle)
    {
        if (GetEntity(entityId) is not { } stall)
            return 0;

        Place(stall, mapId, position, angle);
        stall.m_ReallyEntity?.SetPosition(position);
        stall.m_ReallyEntity?.forward = Zk_Utils.RadianToVector3(angle);
        return entityId;
    }

    public void SetEntityStateID(int entityId, int stateID, bool force)
    {
        if (GetEntity(entityId) is not { } stall)
            return;
        // Kept on the record as well, because a body reads its wanted state from there; a stall
        // out of sight thus shows it once it appears.
        stall.InitStateType = (EAniStateType)stateID;
        stall.character?.mStateManager.SetState(stateID, force);
    }

    public override void OnUpdate(float deltaTime) => UpdateAllBaitanEntity();

    public override void OnReConnect()
    {
        m_EntityList.ForEach(static stall => stall.LeaveBody());
        Clear();
    }

    public override void Clear()
    {
        // Ends only because Destroy takes the stall off the list. A foreach would throw on that
        // change.
        while (m_EntityList is [.., var last])
            Destroy(last);
    }

    protected override void OnInit()
    {
        var events = ClientEventManager.GetInstance();
        events.RegisterEvent(ClientEventID.CE_SceneLoadStart, OnSceneLoadStart);
        events.RegisterEvent(ClientEventID.CE_SceneLoadFinished, OnSceneLoadFinished);
    }

    private static void Place(BaitanEntity stall, int mapId, Vector3 position, float angle)
    {
        (stall.m_BornSceneID, stall.m_Position, stall.m_EntityAngle) = (mapId, position, angle);
        stall.Valid = stall.IsInScene(GameSceneManager.GetInstance().scene_id);
    }

    private static void SetInVision(BaitanEntity stall, bool isInVision)
    {
        stall.Visible = isInVision;
        if (isInVision)
            stall.EnterScene(EEntityLogicType.EEntityLogic_ClientNpc);
        else
            stall.LeaveScene();
        CallLuaMethodManager.ShieldStallHeadInfo(stall.m_EntityID, stall.m_SheetID, isInVision);
    }

    private void Destroy(BaitanEntity stall)
    {
        // Off the list first, so GetEntity no longer finds the stall while its body leaves.
        m_EntityList.Remove(stall);
        stall.character?.m_AIController?.Stop(EPathStopType.EPathStop_None);
        stall.LeaveScene();
        CallLuaMethodManager.DestoryClientHeadInfo(stall.m_EntityID);
    }

    private void UpdateAllBaitanEntity()
    {
        // During a load the two scene events decide what is seen.
        if (m_EntityList.Count == 0 || GameSceneManager.GetInstance().isLoadingState || EntityManager.GetInstance().userEntity is not { } user)
            return;

        (float near, float far) = (GetInVisionDistance(), GetOutVisionDistance());
        // By index, since Destroy may shorten the list on the way.
        for (int i = 0; i < m_EntityList.Count; i++)
        {
            if (m_EntityList[i] is not { Valid: true } stall)
                continue;

            // With 40 and 50, a stall at 45 keeps its state: a visible one stays, a hidden one
            // stays hidden.
            float distance = user.RoughDistanceTo(stall.m_Position);
            // Must be asked before the next branch, which would match too and only hide the stall.
            if (stall.Visible && distance > far && stall.m_NeedDestroy)
                Destroy(stall);
            else if (stall.Visible ? distance > far : distance < near)
                SetInVision(stall, !stall.Visible);
        }
    }

    private void OnSceneLoadStart(ClientEvent start)
    {
        for (int i = 0; i < m_EntityList.Count; i++)
        {
            if (m_EntityList[i].Visible)
                SetInVision(m_EntityList[i], isInVision: false);
        }
    }

    private void OnSceneLoadFinished(ClientEvent loaded)
    {
        int sceneID = loaded.GetParameter<int>(0);
        for (int i = 0; i < m_EntityList.Count; i++)
        {
            var stall = m_EntityList[i];
            // Before the distance is asked, so that stalls of other scenes are hidden without
            // measuring.
            stall.Valid = stall.IsInScene(sceneID);
            SetInVision(stall, stall.Valid && GetEntityDistance(stall.m_Position) < GetInVisionDistance());
        }
    }
}
