using System.Numerics;

namespace Client.Entity;

/// <summary>Steps the flights of drops each frame, and keeps the finished ones for the next.</summary>
public sealed class MoveTrackManager : ComponentSingleton<MoveTrackManager>
{
    private readonly Queue<MoveTrack> m_DropItemTrackPool = [];
    private readonly Queue<MoveTrack> m_DropItemMoveTrackPool = [];
    private readonly Queue<MoveTrack> m_PickupTrackPool = [];
    private readonly List<MoveTrack> m_ActiveTrackList = [];

    /// <summary>Takes the place of the flight that the entity is on, which ends without landing.</summary>
    /// <param name="pickSpeed">The acceleration along the ground.</param>
    public void PlayMoveTrack(EMoveTrackType trackType, BaseEntity? srcEntity, BaseEntity? targetEntity, Vector3 staPos, Vector3 targetPos,
        Action? trackDoneCallback, float dropGravity = MoveTrack.DefaultGravity, float dropHeightMin = MoveTrack.DefaultPopHeightMin,
        float dropHeightMax = MoveTrack.DefaultPopHeightMax, float pickSpeed = MoveTrack.DefaultSpeedAcc)
    {
        if (CreateMoveTrack(trackType) is not { } track)
        {
            trackDoneCallback?.Invoke();
            return;
        }

        m_ActiveTrackList.Find(other => other.Moves(srcEntity))?.Dispose();
        track.Init(staPos, targetPos, srcEntity, targetEntity, trackDoneCallback, dropGravity, dropHeightMin, dropHeightMax, pickSpeed);
        m_ActiveTrackList.Add(track);
    }

    public MoveTrack? CreateMoveTrack(EMoveTrackType trackType) => PoolOf(trackType) is { Count: > 0 } pool ? pool.Dequeue() : trackType switch
    {
        EMoveTrackType.EMoveTrack_DropItem => new DropItemTrack(),
        EMoveTrackType.EMoveTrack_DropItemMove => new DropItemMoveTrack(),
        EMoveTrackType.EMoveTrack_Pickup => new PickupTrack(),
        _ => null,
    };

    public void ReclaimMoveTrack(MoveTrack moveTrack) => PoolOf(moveTrack.moveTrackType)?.Enqueue(moveTrack);

    /// <summary>A flight that the end of another one starts gets its first step in the same frame.</summary>
    public override void OnUpdate(float deltaTime)
    {
        for (int i = 0; i < m_ActiveTrackList.Count; i++)
        {
            var track = m_ActiveTrackList[i];
            track.OnUpdate(Time.Now);
            if (!track.isDone)
                continue;

            m_ActiveTrackList.RemoveAt(i--);
            track.ActionTrackDone();
            track.Dispose();
            ReclaimMoveTrack(track);
        }
    }

    private Queue<MoveTrack>? PoolOf(EMoveTrackType trackType) => trackType switch
    {
        EMoveTrackType.EMoveTrack_DropItem => m_DropItemTrackPool,
        EMoveTrackType.EMoveTrack_DropItemMove => m_DropItemMoveTrackPool,
        EMoveTrackType.EMoveTrack_Pickup => m_PickupTrackPool,
        _ => null,
    };
}
