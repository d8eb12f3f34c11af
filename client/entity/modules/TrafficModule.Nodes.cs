using System.Numerics;

namespace Client.Entity;

// What happens along a traffic line: states, effects and camera changes at its nodes, waits for a guide, and an NPC that rides along.
public sealed partial class TrafficModule
{
    private const int NoNode = -1;

    // How a node turns the rider.
    private const int FixedAngles = 1;
    private const int FollowPath = 2;

    /// <summary>A node gives this camera angle back to the player.</summary>
    private const int FreeCameraAngle = 2;

    /// <summary>A node has set the camera's angles.</summary>
    public bool m_IsTrafficModifyCamera { get; private set; }

    /// <summary>A node has set the camera's pitch, and none has given it back yet.</summary>
    private bool m_HasTiltedView;

    /// <summary>The node at which the ride waits for a guide; -1 for none.</summary>
    public int m_WaitGuideNode = NoNode;

    /// <summary>The ride made its passenger, and so destroys it at the end.</summary>
    private bool trafficEndDestoryNpc;

    private readonly List<AnimationFxSetData> m_TrafficAfxData = [];

    /// <summary>The state that the ride has last given its rider.</summary>
    private int m_RideState = CharacterEntity.NoState;

    /// <summary>It joined the ride under way and has yet to take the state of the last node passed.</summary>
    private bool m_NeedCheckState;

    public void RecoverTrafficByGuide()
    {
        if (m_CfgSceneTraffic == null)
            return;

        OnTrafficMoveEvent(m_TrafficID, m_WaitGuideNode, isEnd: false, checkGuide: false);
        m_WaitGuideNode = NoNode;
        PauseTraffic(pause: false);
    }

    /// <summary>
    /// Makes the line's passenger, or seats it. There is one, who goes with the local player. The registry calls this again when its model or the
    /// mount has loaded.
    /// </summary>
    public void CheckTrafficAttachClientNpc()
    {
        if (!m_OwnerEntity.IsUser() || m_SceneTrafficObj.OrNull() is not { m_ClientNpcId: not 0 } line)
            return;

        if (ClientEntityManager.GetInstance().GetClientEntity(line.m_ClientNpcId) is not { } passenger)
        {
            CreatePassenger(line);
            return;
        }

        passenger.m_IsTraffic = true;
        if (passenger is { isFollow: true, visible: false })
            ClientEntityManager.GetInstance().ResetClientEntityVisible(passenger);
        if (passenger.m_ReallyEntity is not { m_EntityDisplay.ActorInstance: { } model } entity)
            return;

        if (PassengerSeatOf(line) is { } seat)
            SeatOn(seat, model.trans, resetRot: true);

        if (entity is CharacterEntity character)
        {
            character.mStateManager.SetState(line.m_ClientNpcState, force: true);
            character.inTraffic = true;
        }
    }

    private void OnTrafficMoveEvent(int trafficId, int pointIndex, bool isEnd, bool checkGuide)
    {
        if (GameSceneManager.GetInstance().GetCfgSceneTraffic(trafficId) is not { } row)
            return;

        if ((uint)pointIndex < row.path_node.Count)
        {
            var node = row.path_node[pointIndex];
            if (checkGuide && node.guide_id > 0)
            {
                WaitForGuide(pointIndex, node);
                return;
            }

            PassNode(node);
        }

        // The scripts or the server end the ride.
        CallLuaMethodManager.EntityTrafficStateChange(m_OwnerEntity.m_EntityID, trafficId, pointIndex, isEnd);
    }

    private void CheckSetTrafficState()
    {
        if (!m_NeedCheckState || m_SceneTrafficObj.OrNull()?.m_MoveRoot.OrNull() is not { Position: > 0 } cart || m_CfgSceneTraffic is not { } row)
            return;

        m_NeedCheckState = false;
        int stateID = 0;
        for (int i = 0; i < row.path_node.Count && i < cart.Position; i++)
        {
            if (row.path_node[i].state_id > 0)
                stateID = row.path_node[i].state_id;
        }

        SetTrafficState(stateID);
    }

    private void WaitForGuide(int pointIndex, CfgTrafficPathNode node)
    {
        m_WaitGuideNode = pointIndex;
        PauseTraffic(pause: true);
        if (m_OwnerEntity.IsUser())
            CallLuaMethodManager.OnTrafficTriggerGuide(node.guide_id, node.guide_index);
    }

    private void PassNode(CfgTrafficPathNode node)
    {
        SetTrafficState(node.state_id);
        PlayOnMoveRoot(m_SceneTrafficObj, node.dollyCartAim);
        if (node.remove_pre_afx)
            ReleaseTrafficAfx();
        if (node.afx_id > 0)
            PlayTrafficAfx(node.afx_id);

        if (node.angle_type is FixedAngles or FollowPath)
            m_SyncTrafficPathRot = node.angle_type == FollowPath;
        if (node.angle_type == FixedAngles)
            m_OwnerEntity.rotation = AnglesOf(node);

        if (m_OwnerEntity.IsUser())
            ApplyNodeToCamera(node);
    }

    private void ApplyNodeToCamera(CfgTrafficPathNode node)
    {
        if (CameraControl.instance is not { } camera || node is { modifyCameraAngelXType: 0, modifyCameraAngelYType: 0, modifyCameraDisType: 0 })
            return;

        if (node.modifyCameraAngelXType != 0)
            m_HasTiltedView = node.modifyCameraAngelXType != FreeCameraAngle;
        m_IsTrafficModifyCamera = node.modifyCameraAngelXType != FreeCameraAngle || node.modifyCameraAngelYType != FreeCameraAngle;
        camera.ChangeCameraStateByNameByParam("", (EModifyParamType)node.modifyCameraAngelXType, (EModifyParamType)node.modifyCameraAngelYType,
            (EModifyParamType)node.modifyCameraDisType, isSmooth: true, EModifyCameraPriorityType.EModifyCameraPriority_Special,
            angle_x: node.camera_angle_x, angle_y: node.camera_angle_y, dis: node.camera_dis, angle_speed: node.angle_speed);
    }

    /// <summary>The pitch that a node has set would otherwise stay until the player drags the view.</summary>
    private void GiveCameraBack()
    {
        if (m_HasTiltedView && m_OwnerEntity.IsUser())
            CameraControl.instance?.ChangeCameraStateByNameByParam(GameSceneManager.GetInstance().cur_camera_name, EModifyParamType.EModifyParam_Def,
                EModifyParamType.EModifyParam_None, EModifyParamType.EModifyParam_None, isSmooth: true, EModifyCameraPriorityType.EModifyCameraPriority_Special);
    }

    private void CreatePassenger(SceneTrafficObj line)
    {
        if (m_CfgSceneTraffic?.path_node is not [var first, ..])
            return;

        int sceneID = GameSceneManager.GetInstance().scene_id;
        if (ClientEntityManager.GetInstance().CreateClientEntity(line.m_ClientNpcId, $"{sceneID}", sceneID, PlaceOf(first), 0, checkExist: false)
            is not { } made)
            return;

        made.m_IsTraffic = true;
        made.m_InitStateID = line.m_ClientNpcState;
        trafficEndDestoryNpc = true;
    }

    private static Transform? PassengerSeatOf(SceneTrafficObj line)
    {
        var mount = EntityManager.GetInstance().userEntity?.m_MountModule?.m_MountInstance.OrNull();
        var onMount = string.IsNullOrEmpty(line.m_ClientNpcMountAttachName)
            ? null
            : ObjectCommonUtils.GetChild(mount?.Owner, line.m_ClientNpcMountAttachName, includeSelf: false);
        return onMount?.Transform ?? line.m_ClientNpcAttach.OrNull();
    }

    private void DismissPassenger(SceneTrafficObj line)
    {
        if (!m_OwnerEntity.IsUser() || line.m_ClientNpcId == 0 || ClientEntityManager.GetInstance().GetClientEntity(line.m_ClientNpcId) is not { } passenger)
            return;

        if (passenger.m_ReallyEntity is CharacterEntity { m_EntityDisplay.ActorInstance: { } model } character)
        {
            ActorManager.GetInstance().AddToRoot(model);
            character.mStateManager.SetState(EAniStateType.ZhanLi, force: true);
            character.inTraffic = false;
            character.ActionMoveTo();
        }

        passenger.LeaveRide();
        if (trafficEndDestoryNpc)
            ClientEntityManager.GetInstance().DestoryClientEntityByEntityID(passenger.m_EntityID);
        trafficEndDestoryNpc = false;

        // The player may still sit on a mount of its own, where nobody can follow.
        ClientEntityManager.GetInstance().ResetClientFollowEntityVisible();
    }

    private void SetTrafficState(int stateID)
    {
        if (stateID <= 0)
            return;
        m_RideState = stateID;
        m_OwnerEntity.mStateManager.SetState(stateID, force: true);
    }

    /// <summary>Ends the state that the ride has given its rider, such as sitting, unless another has replaced it.</summary>
    private void StandUp()
    {
        if ((int)m_OwnerEntity.mStateManager.curState == m_RideState && !m_OwnerEntity.IsDead())
            m_OwnerEntity.mStateManager.SetState(EAniStateType.ZhanLi, force: true);
        m_RideState = CharacterEntity.NoState;
    }

    private void PlayTrafficAfx(int afxID)
    {
        var played = new AnimationFxSetData();
        AnimationFxManager.GetInstance().PlayAnimationFxSetByID(m_OwnerEntity.m_EntityID, afxID, data: played);
        m_TrafficAfxData.Add(played);
    }

    private void ReleaseTrafficAfx()
    {
        foreach (var played in m_TrafficAfxData)
            AnimationFxManager.GetInstance().ReleaseAnimFxSetData(played, removeImmediately: true);
        m_TrafficAfxData.Clear();
    }

    private static void PlayOnMoveRoot(SceneTrafficObj? line, string? animation)
    {
        if (!string.IsNullOrEmpty(animation))
            line.OrNull()?.m_MoveRootAnimator.OrNull()?.Play(animation);
    }

    private static Vector3 PlaceOf(CfgTrafficPathNode node) => new(node.x, node.y, node.z);

    private static Quaternion AnglesOf(CfgTrafficPathNode node) => Rotations.FromEuler(node.angle_x, node.angle_y, node.angle_z);
}
