using System.Numerics;

namespace Client.Entity;

/// <summary>A short scripted flight of an entity's position, in game time. Owned and pooled by <see cref="MoveTrackManager"/>.</summary>
public abstract class MoveTrack
{
    public const float DefaultGravity = -120;
    public const float DefaultPopHeightMin = 1;
    public const float DefaultPopHeightMax = 1.5f;
    public const float DefaultSpeedAcc = 60;

    /// <summary>Radians by which a curved way sets off to the side.</summary>
    private const float FirstSwerve = 0.75f * 0.4712389f;

    protected BaseEntity? m_SrcEntity;
    protected BaseEntity? m_TargetEntity;
    protected Vector3 m_StartPos;
    protected Vector3 m_TargetPos;
    protected double m_StartTime;
    protected float m_Gravity = DefaultGravity;
    protected float m_PopHeightMin = DefaultPopHeightMin;
    protected float m_PopHeightMax = DefaultPopHeightMax;
    protected float m_SpeedAcc = DefaultSpeedAcc;
    protected bool m_IsDone;

    private int m_SrcLife;
    private int m_TargetLife;
    private Action? m_TrackDoneCallback;

    public abstract EMoveTrackType moveTrackType { get; }

    public bool isDone => m_IsDone;

    // Entity objects are pooled: one that was removed meanwhile may be somebody else by now.
    protected BaseEntity? source => m_SrcEntity?.life == m_SrcLife ? m_SrcEntity : null;

    protected BaseEntity? target => m_TargetEntity?.life == m_TargetLife ? m_TargetEntity : null;

    public void Init(Vector3 startPos, Vector3 targetPos, BaseEntity? srcEntity, BaseEntity? targetEntity, Action? callback, float dropGravity,
        float dropHeightMin, float dropHeightMax, float pickSpeed)
    {
        (m_SrcEntity, m_SrcLife, m_TargetEntity, m_TargetLife) = (srcEntity, srcEntity?.life ?? 0, targetEntity, targetEntity?.life ?? 0);
        (m_StartPos, m_TargetPos, m_StartTime) = (startPos, targetPos, Time.Now);
        (m_Gravity, m_PopHeightMin, m_PopHeightMax, m_SpeedAcc) = (dropGravity, dropHeightMin, dropHeightMax, pickSpeed);
        (m_IsDone, m_TrackDoneCallback) = (false, callback);
        OnInit();
    }

    public abstract void OnUpdate(double time);

    public bool Moves(BaseEntity? entity) => entity != null && source == entity;

    /// <summary>Lands the entity and tells who started the flight. The flight of an entity that has gone ends silently.</summary>
    public void ActionTrackDone()
    {
        var callback = m_TrackDoneCallback;
        m_TrackDoneCallback = null;
        if (m_SrcEntity != null && source == null)
            return;

        source?.SetPosition(m_TargetPos);
        callback?.Invoke();
    }

    public void Dispose()
    {
        (m_SrcEntity, m_TargetEntity, m_TrackDoneCallback) = (null, null, null);
        (m_StartPos, m_TargetPos, m_IsDone) = (Vector3.Zero, Vector3.Zero, false);
    }

    protected virtual void OnInit() { }

    /// <summary>A step towards the end point on a way that is curved at first, and straight when <paramref name="progress"/> reaches 1.</summary>
    protected Vector3 CurvedStep(Vector3 from, float length, float progress)
    {
        float heading = MathF.Atan2(m_TargetPos.Z - from.Z, m_TargetPos.X - from.X) + FirstSwerve * (1 - progress);
        return from + Zk_Utils.RadianToVector3(heading) * length;
    }
}
