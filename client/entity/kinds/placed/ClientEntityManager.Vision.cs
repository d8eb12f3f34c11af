/*
 * Gives and takes away the bodies of the manager's records, by distance, scene and what the player
 * is doing. The start of a scene load hides them and its end decides anew who appears; in between,
 * OnUpdate walks the list and treats invalid records, followers and placed ones differently. Show
 * and Hide carry out a decision: each sets visible, moves the body in or out and then tells the
 * scripts. Followers are linked through m_LastFollowEntity, which a walk must set to the player
 * before its first JoinChain.
 */
using System.Numerics;

namespace Client.Entity;

// Who has a body: placed ones near the player, and followers wherever they may follow. The scripts hear of each change and may answer it by
// making and destroying records, so every walk reads the list anew at each step.
public sealed partial class ClientEntityManager
{
    public const float IN_VISION_DISTANCE = 40;
    /// <summary>
    /// The gap between the two distances stops flicker at the edge: with 40 and 50, an entity at 45
    /// keeps the body it has, but gets none if it is hidden.
    /// </summary>
    public const float OUT_VISION_DISTANCE = 50;

    /// <summary>The end of the chain so far, during a walk over the list.</summary>
    private CharacterEntity? m_LastFollowEntity;

    /// <summary>Followers stay through the present fight.</summary>
    private bool m_FightingShowFollowEntity;

    public override void OnUpdate(float deltaTime)
    {
        UpdateAllClientEntity(deltaTime);
        // Runs apart from the walk above, which returns early during a scene load or with an empty
        // list, so bodies kept for an effect still go when their time is up.
        UpdateDestroyingEntity();

        // The regular check of this frame came before these bodies were made. Whoever was in sight a moment ago must not be missing in the picture.
        if (ActorAssembleManager.GetInstance() is { IsRestoring: true } assemblies)
            assemblies.DoUpdate(0);
    }

    /// <summary>
    /// The scene's own distance wins when it is above 0; otherwise the constant applies.
    /// </summary>
    public float GetInVisionDistance() => GameSceneManager.GetInstance().show_distance is > 0 and var own ? own : IN_VISION_DISTANCE;

    public float GetOutVisionDistance()
    {
        var scene = GameSceneManager.GetInstance();
        return scene.show_distance + scene.delta_distance is > 0 and var own ? own : OUT_VISION_DISTANCE;
    }

    /// <summary>
    /// Height is ignored: only x and z count, and the result is approximate.
    /// </summary>
    public float GetEntityDistance(Vector3 position)
    {
        Vector3 user = EntityManager.GetInstance().GetUserPosition();
        return Zk_Utils.fastApproxDistance(user.X, user.Z, position.X, position.Z);
    }

    /// <summary>Whether it may appear in a scene. Followers stay away while the player rides, swims, leaps or fights, unless they share its ride.</summary>
    public bool CheckEntityValid(ClientEntity? entity, int sceneID)
    {
        if (entity is not { enableVisible: true })
            return false;
        if (!entity.isFollow)
            return sceneID == entity.m_BornSceneID;
        if (!entity.IsInScene(sceneID))
            return false;
        if (User is not { } user)
            return true;

        // A ride that the player is about to leave no longer counts. Passengers are exempt from
        // this line only; the fight and camera tests below still apply to them.
        bool isOutOfReach = !entity.m_IsTraffic && ((user.isRiding && !user.m_ReadyUnmount) || user.m_IsSwim || user.m_MoveModule.isQingGong);
        return !isOutOfReach && (m_FightingShowFollowEntity || !user.IsReallyFighting()) && CameraControl.instance is not { mumaScript: true };
    }

    public void EnableClientEntityVisible(int entity_id, bool visible)
    {
        if (GetClientEntityByEntityID(entity_id) is not { } entity)
            return;
        entity.enableVisible = visible;
        ResetClientEntityVisible(entity);
    }

    /// <summary>An entity that may appear in the present scene is shown at any distance.</summary>
    public void ResetClientEntityVisible(ClientEntity entity)
    {
        // Distance is not asked here, but the next update does ask it: a placed entity beyond the
        // out distance is hidden again, unless the builder sees it.
        entity.valid = CheckEntityValid(entity, SceneID);
        if (entity.valid)
            Show(entity);
        else
            Hide(entity);
    }

    public void SetFightingShowFollowEntity(bool show)
    {
        if (show == m_FightingShowFollowEntity)
            return;
        m_FightingShowFollowEntity = show;
        ResetClientFollowEntityVisible();
    }

    /// <summary>Builds the chain of followers anew, after something has changed whether they may follow.</summary>
    public void ResetClientFollowEntityVisible()
    {
        m_LastFollowEntity = User;
        for (int i = 0; i < m_ClientEntityList.Count; i++)
        {
            if (m_ClientEntityList[i] is not { isFollow: true } follower)
                continue;

            follower.valid = CheckEntityValid(follower, SceneID);
            if (follower.valid)
                JoinChain(follower, show: true);
            else if (follower.visible)
                Hide(follower);
        }
    }

    public void OnChangeSceneNotify(int sceneID)
    {
        m_LastFollowEntity = User;
        for (int i = 0; i < m_ClientEntityList.Count; i++)
        {
            var entity = m_ClientEntityList[i];
            entity.valid = CheckEntityValid(entity, sceneID);
            // A valid follower joins at any distance and is shown only if it has no body yet.
            // Others must be within the in distance.
            if (entity.valid && entity.isFollow)
                JoinChain(entity, show: entity.m_ReallyEntity == null);
            else if (entity.valid && GetEntityDistance(PlaceOf(entity)) < GetInVisionDistance())
                Show(entity);
            else
                Hide(entity);
        }
    }

    public void ClearAllReallyEntity()
    {
        for (int i = 0; i < m_ClientEntityList.Count; i++)
        {
            if (m_ClientEntityList[i].visible)
                Hide(m_ClientEntityList[i]);
        }
    }

    public void SendEntityInVision(ClientEntity entity)
    {
        // A running fade must stop first, or its end would take away the body that is being shown.
        entity.ClearAlpha();
        // EnterScene answers true only for a body made now, so a follower that already has one is
        // not registered again.
        if (entity.EnterScene(entity.isFollow ? EEntityLogicType.EEntityLogic_CFollowNpc : EEntityLogicType.EEntityLogic_ClientNpc) && entity.isFollow)
            InteractionPosition.Register(entity.character?.trans, force_register: false);
    }

    public void SendEntityOutVision(ClientEntity entity)
    {
        entity.ClearAlpha();
        entity.LeaveScene();
    }

    public void SendEntityUpdatePosition(ClientEntity entity) => entity.Publish();

    protected override void OnInit()
    {
        var events = ClientEventManager.GetInstance();
        events.RegisterEvent(ClientEventID.CE_SceneLoadStart, _ => ClearAllReallyEntity());
        events.RegisterEvent(ClientEventID.CE_SceneLoadFinished, loaded => OnChangeSceneNotify(loaded.GetParameter<int>(0)));
        events.RegisterEvent(ClientEventID.CE_User_FightMode_Change, OnFightModeChange);
    }

    private void OnFightModeChange(ClientEvent change)
    {
        // The permission lasts for one fight: it lapses when the player is no longer fighting,
        // before the followers are judged anew.
        if (User?.IsReallyFighting() == false)
            m_FightingShowFollowEntity = false;
        ResetClientFollowEntityVisible();
    }

    private void UpdateAllClientEntity(float deltaTime)
    {
        if (m_ClientEntityList.Count == 0 || GameSceneManager.GetInstance().isLoadingState || User is not { } user)
            return;

        // The chain is linked anew on each walk, so a follower whose leader has gone gets the one
        // before it.
        m_LastFollowEntity = user;
        (float near, float far) = (GetInVisionDistance(), GetOutVisionDistance());
        for (int i = 0; i < m_ClientEntityList.Count; i++)
        {
            var entity = m_ClientEntityList[i];
            entity.UpdateSetAlpha();

            // The end of a fade may have destroyed it.
            if (i >= m_ClientEntityList.Count || m_ClientEntityList[i] != entity)
                continue;

            // valid is only read here, not worked out again. A change to anything that
            // CheckEntityValid reads takes effect once one of the reset methods or a scene change
            // has run.
            if (!entity.valid)
                entity.UpdatePositionUnderInvalidFollow();
            else if (entity.isFollow && !entity.m_IsTraffic)
                Lead(entity, deltaTime);
            else
                Stream(entity, user, near, far);
        }
    }

    private void Stream(ClientEntity entity, UserEntity user, float near, float far)
    {
        // The passenger's model leads: record and body take its place before the distance is
        // measured.
        if (entity.m_IsTraffic && entity.m_ReallyEntity is { m_EntityDisplay.characterInstance: { } model } passenger)
            passenger.SetPosition(entity.m_Position = model.trans.Position);

        float distance = user.RoughDistanceTo(PlaceOf(entity));
        if (!entity.visible)
        {
            if (distance < near || entity.IsSeenByBuilder)
                Show(entity);
        }
        else if (distance > far && !entity.IsSeenByBuilder)
        {
            if (entity.m_NeedDestroy)
                DestoryClientEntityByEntityID(entity.m_EntityID);
            else
                Hide(entity);
        }
    }

    private void Lead(ClientEntity follower, float deltaTime)
    {
        // Read before JoinChain, because Show sets visible. A follower that has just appeared is
        // therefore not moved until the next update.
        bool wasVisible = follower.visible;
        JoinChain(follower, show: !wasVisible);
        if (!wasVisible)
            return;

        follower.UpdatePosition(deltaTime);
        if (follower.dirty)
            SendEntityUpdatePosition(follower);
        follower.dirty = false;
    }

    /// <summary>
    /// The order matters. The leader is set first because a new body is placed beside it, and the
    /// follower's body is read last because Show may only just have made it. With followers A and
    /// B, A follows the player and B follows A's body.
    /// </summary>
    private void JoinChain(ClientEntity follower, bool show)
    {
        follower.followEntity = m_LastFollowEntity;
        if (show)
            Show(follower);
        m_LastFollowEntity = follower.character;
    }

    private void Show(ClientEntity entity)
    {
        entity.visible = true;
        SendEntityInVision(entity);
        CallLuaMethodManager.ShieldClientEntityHeadInfo(entity.m_EntityID, entity.m_SheetID, shown: true);
    }

    private void Hide(ClientEntity entity)
    {
        entity.visible = false;
        SendEntityOutVision(entity);
        CallLuaMethodManager.ShieldClientEntityHeadInfo(entity.m_EntityID, entity.m_SheetID, shown: false);
    }
}
