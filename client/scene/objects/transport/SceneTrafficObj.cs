using System.Numerics;
using Engine.Animation;

namespace Client.Scene;

/// <summary>
/// A vehicle on a fixed route. An animation clip moves it along the path and reports each point of the route. The passenger's entity starts, pauses and ends
/// the ride.
/// </summary>
public sealed class SceneTrafficObj : Component
{
    public delegate void OnSceneTrafficEventHandler(int trafficId, int nodeId, bool isEnd, bool ok);

    [Authored] public SmoothPath? m_TrafficPath;
    [Authored] public PathCart? m_MoveRoot;

    /// <summary>Whether the vehicle turns in the direction of the path.</summary>
    [Authored] public bool m_MoveRootSyncDir = true;

    /// <summary>The parent of the passenger; null for the vehicle itself.</summary>
    [Authored] public Transform? m_MoveParent;

    /// <summary>The component that plays the clip which moves the vehicle, and the clip's name.</summary>
    [Authored] public ClipPlayer? m_MoveAnimation;
    [Authored] public string m_AnimatorName = "";

    /// <summary>The visible part of the vehicle, its animator, and the animator's state before the ride begins.</summary>
    [Authored] public Transform? m_MoveRootTrans;
    [Authored] public Animator? m_MoveRootAnimator;
    [Authored] public string m_MoveRootStaAnim = "";

    /// <summary>The id of a mount on which the passenger sits during the ride; 0 if there is none.</summary>
    [Authored] public int m_TrafficMountId;
    [Authored] public int m_TrafficMountStage;
    [Authored] public float m_CameraPivotOffsetY;

    /// <summary>The ends of the navigation link, at the start and at the end of the route.</summary>
    [Authored] public Transform? m_Link1;
    [Authored] public Transform? m_Link2;

    /// <summary>The id of a character who accompanies the passenger; 0 if there is none. The character sits on the vehicle or at a bone of the mount.</summary>
    [Authored] public int m_ClientNpcId;
    [Authored] public Transform? m_ClientNpcAttach;
    [Authored] public string m_ClientNpcMountAttachName = "";
    [Authored] public int m_ClientNpcState;

    private OnSceneTrafficEventHandler? onSceneTrafficEventHandler;
    private int m_TrafficID;
    private bool m_MoveBackward;
    private bool m_Loop;
    private bool m_IsAtNode;

    /// <summary>The time of the clip at which the ride was paused; null if it isn't paused.</summary>
    private float? m_AnimPauseTime;

    private Quaternion m_MoveRootOriginalRot = Quaternion.Identity;
    private Vector3 m_MoveRootOriginalPos;

    /// <summary>The offset from the vehicle to the passenger.</summary>
    public Vector3 moveParentLocalOffset { get; private set; }

    private Transform? Cart => m_MoveRoot.OrNull()?.Transform;

    private ClipState? Ride => m_MoveAnimation.OrNull()?[m_AnimatorName];

    protected override void OnCreated()
    {
        m_TrafficPath ??= Owner.GetComponentInChildren<SmoothPath>();
        m_MoveAnimation ??= GetComponent<ClipPlayer>();
        m_MoveRootAnimator ??= Owner.GetComponentInChildren<Animator>();
        if (m_AnimatorName.Length == 0)
            m_AnimatorName = m_MoveAnimation?.DefaultClip?.Name ?? "";
        if (Cart is not { } cart)
            return;
        (m_MoveRootOriginalPos, m_MoveRootOriginalRot) = (cart.LocalPosition, cart.Rotation);
        if (m_MoveParent.IsAlive())
            moveParentLocalOffset = m_MoveParent.Position - cart.Position;
    }

    protected override void OnLateUpdate()
    {
        if (!m_MoveRootSyncDir)
            Cart?.Rotation = m_MoveRootOriginalRot;
    }

    /// <summary>Begins a ride. Without a clip to play, the ride ends within this call.</summary>
    /// <param name="syncTime">How many seconds ago the ride began.</param>
    public void StartTrafficMove(int trafficId, float syncTime, bool backward, float moveSpeed, OnSceneTrafficEventHandler? handler, bool loop)
    {
        (onSceneTrafficEventHandler, m_TrafficID, m_MoveBackward, m_Loop, m_AnimPauseTime) = (handler, trafficId, backward, loop, null);
        if (Ride is not { } ride)
        {
            handler?.Invoke(trafficId, nodeId: 0, isEnd: true, ok: true);
            return;
        }

        float time = backward ? Math.Max(ride.Length - syncTime, 0) : syncTime;
        if (loop && ride.Length > 0 && time > ride.Length)
            time %= ride.Length;
        m_MoveRootTrans.OrNull()?.LocalEulerAngles = new Vector3(0, backward ? 180 : 0, 0);
        m_MoveAnimation!.Stop();
        SetMoveSpeed(moveSpeed);
        PlayFrom(ride, time);
    }

    /// <summary>Ends the ride. If the vehicle were only switched off, the ride would continue with the next passenger.</summary>
    public void StopTrafficMove()
    {
        (onSceneTrafficEventHandler, m_AnimPauseTime) = (null, null);
        m_MoveAnimation.OrNull()?.Stop();
    }

    public void Pause(bool pause)
    {
        // If the ride is paused twice, the stored time must not be replaced. If it is continued twice, there is no stored time.
        if (Ride is not { } ride || pause == m_AnimPauseTime.HasValue)
            return;
        if (m_AnimPauseTime is { } time)
        {
            m_AnimPauseTime = null;
            PlayFrom(ride, time);
            return;
        }
        // The stored time is slightly after the point of the route. Otherwise the point could be reported again when the ride continues.
        const float PastTheNode = 0.0001f;
        m_AnimPauseTime = ride.Time + (m_IsAtNode ? MathF.CopySign(PastTheNode, ride.Speed) : 0);
        m_MoveAnimation!.Stop();
    }

    public void SetMoveSpeed(float speed) => Ride?.Speed = m_MoveBackward ? -speed : speed;

    public void ResetCarOriginalPos() => Cart?.LocalPosition = m_MoveRootOriginalPos;

    public void ResetTrafficMoveRoot() => m_MoveRoot.OrNull()?.Position = 0;

    [Callable]
    public void MoveToPathNode(int nodeId)
    {
        int goal = m_MoveBackward ? 0 : (m_TrafficPath.OrNull()?.WaypointCount ?? 0) - 1;
        m_IsAtNode = true;
        onSceneTrafficEventHandler?.Invoke(m_TrafficID, nodeId, isEnd: !m_Loop && nodeId == goal, ok: true);
        m_IsAtNode = false;
    }

    private void PlayFrom(ClipState ride, float time)
    {
        ride.Time = time;
        m_MoveAnimation!.Play(ride.Name);
    }
}
