using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>
/// A character's ride on a traffic line: a boat, a cart or a mount on rails. The scene's object drives; the character glides to it and sits on it
/// until the scripts, the server or a change of scene end the ride. Made on first use, for few characters ever ride.
/// </summary>
public sealed partial class TrafficModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>The model sits on the moving root; before that it glides towards it.</summary>
    public bool m_InTrafficPath { get; private set; }

    /// <summary>Added to the height of the local player's camera pivot.</summary>
    public float trafficCameraPivotOffsetY { get; private set; }

    private bool m_InTraffic;
    private bool m_SyncTrafficPathRot;
    private int m_TrafficID;
    private CfgSceneTraffic? m_CfgSceneTraffic;
    private SceneTrafficObj? m_SceneTrafficObj;

    /// <summary>Earlier rides whose objects run on until their own stop.</summary>
    private readonly Dictionary<int, SceneTrafficObj> m_WaitEndTrafficMap = [];
    private Tween? m_TrafficTweener;

    /// <summary>The line places the character, so nothing else does.</summary>
    public bool inTraffic
    {
        get => m_InTraffic;
        set
        {
            if (m_InTraffic != value)
                m_InTraffic = m_OwnerEntity.m_IsDongzuoConterol = value;
        }
    }

    /// <param name="staTime">Seconds of the ride that have passed already.</param>
    public void StartTrafficMove(int traffic_id, bool backward, float staTime)
    {
        if (m_InTraffic && traffic_id == m_TrafficID)
            return;
        if (m_InTraffic && m_CfgSceneTraffic is { end_remove_last_afx: true })
            ReleaseTrafficAfx();
        if (GameSceneManager.GetInstance().GetCfgSceneTraffic(traffic_id) is not { } row || SceneTrafficInfo.GetSceneTrafficObj(row.traffic_id) is not { } line)
            return;

        // On the line nothing would end a jump or leap, and nothing else may hold the model.
        m_OwnerEntity.m_MoveModule.EndAirborne();
        m_OwnerEntity.SetForceInMobileGround(inMobileGround: false, groundTran: null);
        m_OwnerEntity.LeaveHolder();
        EndWaitingRide(traffic_id);
        var former = m_SceneTrafficObj.OrNull();
        if (m_TrafficID > 0 && former != null)
            m_WaitEndTrafficMap[m_TrafficID] = former;
        (m_CfgSceneTraffic, m_TrafficID, m_SceneTrafficObj) = (row, traffic_id, line);
        m_SyncTrafficPathRot = m_IsTrafficModifyCamera = m_NeedCheckState = false;
        StopApproach();
        if (former != null)
            LeaveBehind(former, line);
        TakeSeat(line);

        inTraffic = true;
        if (staTime < row.prepare_time)
        {
            Approach(row, line, backward, staTime);
        }
        else
        {
            m_NeedCheckState = true;
            Depart(row, line, backward, staTime);
        }

        if (m_OwnerEntity is UserEntity { TankMoveActive: true } user)
            user.KartMoveModule?.Clear();
        m_OwnerEntity.DisposeShadowModule();
    }

    /// <param name="traffic_id">Below 0 for the present ride, whichever it is.</param>
    /// <param name="setPos">The local player is put at the line's end.</param>
    public void StopTrafficMove(int traffic_id, bool setPos)
    {
        if (traffic_id > 0 && traffic_id != m_TrafficID)
        {
            EndWaitingRide(traffic_id);
            return;
        }

        if (traffic_id == 0 || !m_InTraffic)
            return;

        // The character may have sat down in this very frame, and its place is still the one from before.
        if (m_InTrafficPath && m_OwnerEntity.trans is { } seated)
            GoWithSeat(seated);
        var row = m_CfgSceneTraffic;
        inTraffic = false;
        SetInTrafficPath(traffic: false, trafficRoot: null, resetRot: false);
        StandUp();
        GiveCameraBack();
        ForgetRide();
        if (m_SceneTrafficObj.OrNull() is { } line)
            LeaveLine(line, setPos ? row?.path_node.LastOrDefault() : null);

        m_SceneTrafficObj = null;
        if (row is { end_remove_last_afx: true })
            ReleaseTrafficAfx();
        if (m_OwnerEntity.trans is { } model)
            m_OwnerEntity.forward = model.Forward.WithY(0);

        // The model still leans as the ride left it, also when the facing stays the same.
        m_OwnerEntity.m_RotationModify = true;
        m_OwnerEntity.RecoverShadowModule();
    }

    /// <summary>Ends the present ride where it is.</summary>
    public void GetOff() => StopTrafficMove(m_TrafficID, setPos: false);

    public void PauseTraffic(bool pause) => m_SceneTrafficObj.OrNull()?.Pause(pause);

    /// <summary>Takes the entity along with its seat.</summary>
    public void UpdateInTraffic(float deltaTime)
    {
        if (!m_InTraffic || m_OwnerEntity.trans is not { } model)
            return;

        CheckSetTrafficState();
        GoWithSeat(model);
        if (m_SyncTrafficPathRot && model.Parent is { } carrier)
            m_OwnerEntity.rotation = carrier.Rotation;

        m_OwnerEntity.UpdateAngle(deltaTime);
        if (m_OwnerEntity.IsUser())
            m_OwnerEntity.SendMoveReport(force: true);
    }

    public void Clear()
    {
        ForgetRide();
        m_InTraffic = trafficEndDestoryNpc = false;
        trafficCameraPivotOffsetY = 0;
        foreach (var waiting in m_WaitEndTrafficMap.Values)
            PutAway(waiting);
        m_WaitEndTrafficMap.Clear();
        PutAway(m_SceneTrafficObj);
        m_SceneTrafficObj = null;
        ReleaseTrafficAfx();
    }

    private void GoWithSeat(Transform model)
    {
        var seat = m_InTrafficPath ? m_SceneTrafficObj.OrNull()?.m_MoveParent.OrNull() : null;
        m_OwnerEntity.SetPosition((seat ?? model).Position);
    }

    /// <summary>Puts the model on the ride's moving root, or takes it off.</summary>
    private void SetInTrafficPath(bool traffic, Transform? trafficRoot, bool resetRot)
    {
        if (m_OwnerEntity.trans is not { } model)
            return;

        m_InTrafficPath = traffic;
        if (m_OwnerEntity.IsUser())
            ClientEntityManager.GetInstance().ResetClientFollowEntityVisible();

        if (!traffic)
        {
            m_OwnerEntity.RecoverActorParent();
            m_OwnerEntity.SmoothCamera(smooth: true);
            return;
        }

        m_OwnerEntity.ChangeMoveZone("");
        if (!trafficRoot.IsAlive())
            return;

        var mount = m_OwnerEntity.trafficMount ? m_OwnerEntity.m_MountModule?.m_MountInstance.OrNull() : null;
        SeatOn(trafficRoot, mount?.trans ?? model, resetRot || mount != null);
        if (m_OwnerEntity is UserEntity { m_CameraFollowUser: true })
            m_OwnerEntity.SmoothCamera(smooth: false);
    }

    private void TakeSeat(SceneTrafficObj line)
    {
        if (line.m_TrafficMountId == 0)
        {
            CheckTrafficAttachClientNpc();
        }
        else if (m_OwnerEntity.m_MountModule is { } mount)
        {
            mount.SetRiding(line.m_TrafficMountId, line.m_TrafficMountStage, silence: false, seatId: 0, rideRoleCount: 0, trafficMount: true);

            // The companion is seated when the mount has loaded. One that is ridden already does not load again.
            if (mount.realRiding)
                CheckTrafficAttachClientNpc();
            m_OwnerEntity.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: false);
            m_OwnerEntity.SmoothCamera(smooth: false);
        }

        if (!m_OwnerEntity.IsUser() || line.m_CameraPivotOffsetY <= 0)
            return;

        trafficCameraPivotOffsetY = line.m_CameraPivotOffsetY;
        CameraControl.instance?.UpdateCameraPivot(force: false);
    }

    /// <summary>Glides to the line's first node in the time that is left before the departure.</summary>
    private void Approach(CfgSceneTraffic row, SceneTrafficObj line, bool backward, float staTime)
    {
        (Vector3 from, Quaternion fromRotation) = (m_OwnerEntity.m_Pos, m_OwnerEntity.rotation);
        (Vector3 to, Quaternion toRotation) = (from, fromRotation);
        if (row.path_node is [var first, ..])
        {
            to = PlaceOf(first) + (line.m_MoveParent.IsAlive() ? line.moveParentLocalOffset : Vector3.Zero);
            toRotation = first.angle_type == FixedAngles ? AnglesOf(first) : line.m_TrafficPath.OrNull()?.RotationAt(0) ?? fromRotation;
        }

        // An earlier ride must not carry the model off while it glides.
        if (m_InTrafficPath)
            SetInTrafficPath(traffic: false, trafficRoot: null, resetRot: false);

        SetTrafficState(row.sta_state);
        if (row.sta_afx_id > 0)
        {
            ReleaseTrafficAfx();
            PlayTrafficAfx(row.sta_afx_id);
        }

        PlayOnMoveRoot(line, line.m_MoveRootStaAnim);
        m_TrafficTweener = Tweens.Float(0, 1, row.prepare_time - staTime, Glide).Ease(Ease.Linear).OnComplete(() => Depart(row, line, backward, staTime));

        void Glide(float done)
        {
            m_OwnerEntity.rotation = Rotations.Slerp(fromRotation, toRotation, done);
            m_OwnerEntity.SetPosition(Vector3.Lerp(from, to, Math.Clamp(done, 0, 1)));
            m_OwnerEntity.ActionMoveTo();
            if (m_OwnerEntity.IsUser())
                m_OwnerEntity.SendMoveReport(force: true);
        }
    }

    private void Depart(CfgSceneTraffic row, SceneTrafficObj line, bool backward, float staTime)
    {
        if (!line.IsAlive())
            return;

        var seat = line.m_MoveParent.OrNull();
        SetInTrafficPath(traffic: true, seat ?? line.m_MoveRoot.OrNull()?.Transform, resetRot: seat != null);
        int thisLife = m_OwnerEntity.life;
        line.StartTrafficMove(m_TrafficID, staTime, backward, 1, (trafficId, pointIndex, isEnd, checkGuide) =>
        {
            if (m_OwnerEntity.life == thisLife)
                OnTrafficMoveEvent(trafficId, pointIndex, isEnd, checkGuide);
        }, row.loop);
    }

    private void LeaveLine(SceneTrafficObj line, CfgTrafficPathNode? end)
    {
        LeaveMountOf(line);
        DismissPassenger(line);
        LowerCameraPivot();
        m_OwnerEntity.SmoothCamera(smooth: true);
        PutAway(line);
        if (end == null || !m_OwnerEntity.IsUser())
            return;

        m_OwnerEntity.ForceResetPostion(PlaceOf(end), checkJump: true);
        m_OwnerEntity.SendMoveReport(force: true);
        ClientEntityManager.GetInstance().BringAshore(line.m_ClientNpcId);
    }

    /// <summary>Takes away what belonged to the former line (mount, passenger, height of the camera) unless the next line brings the same.</summary>
    private void LeaveBehind(SceneTrafficObj former, SceneTrafficObj next)
    {
        if (next.m_TrafficMountId == 0)
            LeaveMountOf(former);
        if (next.m_ClientNpcId != former.m_ClientNpcId)
            DismissPassenger(former);
        if (next.m_CameraPivotOffsetY <= 0)
            LowerCameraPivot();
    }

    private void LowerCameraPivot()
    {
        if (!m_OwnerEntity.IsUser())
            return;

        trafficCameraPivotOffsetY = 0;

        // A character that came on a mount of its own still sits on it, and the pivot is that of the mount.
        if (!m_OwnerEntity.isRiding)
            CameraControl.instance?.UpdateCameraPivot(force: true);
    }

    private void LeaveMountOf(SceneTrafficObj line)
    {
        if (line.m_TrafficMountId == 0 || m_OwnerEntity.m_MountModule is not { } mount)
            return;

        mount.SetRiding(0, 0, silence: false, seatId: 0, rideRoleCount: 0, trafficMount: false);
        m_OwnerEntity.SetFlyStatus(EFlyStateType.EFlyState_Normal, markServer: false);
    }

    private void StopApproach()
    {
        m_TrafficTweener?.Kill();
        m_TrafficTweener = null;
    }

    private void ForgetRide()
    {
        StopApproach();
        m_InTrafficPath = m_SyncTrafficPathRot = m_IsTrafficModifyCamera = m_HasTiltedView = m_NeedCheckState = false;
        m_TrafficID = 0;
        m_CfgSceneTraffic = null;
        m_WaitGuideNode = NoNode;
        m_RideState = CharacterEntity.NoState;
    }

    private void EndWaitingRide(int trafficID)
    {
        if (m_WaitEndTrafficMap.Remove(trafficID, out var waiting))
            PutAway(waiting);
    }

    /// <summary>Each rider has a copy of the vehicle, which serves the next one once it is inactive.</summary>
    private static void PutAway(SceneTrafficObj? line)
    {
        if (!line.IsAlive())
            return;

        line.StopTrafficMove();
        line.ResetCarOriginalPos();
        line.ResetTrafficMoveRoot();
        line.Owner.SetActive(false);
    }

    private static void SeatOn(Transform seat, Transform rider, bool resetRot)
    {
        rider.SetParent(seat, keepWorldPlace: true);
        rider.LocalPosition = Vector3.Zero;
        if (resetRot)
            rider.LocalRotation = Quaternion.Identity;
    }
}
